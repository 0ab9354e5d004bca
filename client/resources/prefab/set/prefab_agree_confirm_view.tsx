/*
 * Asks the player to confirm a changed agreement, with the present value on one side and the new
 * one on the other. The labels are empty here and are handed to the component; the new amount is
 * orange to stand out.
 */
import { AgreeConfirmView } from '#fish/View/Hall/HealthyPlay/AgreeConfirmView';
import { Body, Dialog, Heading, YellowButton } from '#kit';
import { Change } from '../../hall/agreement.tsx';

export default () => {
  const dlg = new AgreeConfirmView();
  return (
    <Dialog name="prefab_agree_confirm_view" components={[dlg]} title="约定确认" size={[680, 420]}>
      <Change
        from={[<Body size={22} ref={l => (dlg.nowText = l)} />, <Heading size={32} ref={l => (dlg.nowAmount = l)} />]}
        to={[
          <Body size={22} ref={l => (dlg.newText = l)} />,
          <Heading size={32} fill={0xe0661e} ref={l => (dlg.newAmount = l)} />,
        ]}
      />
      <Body y={-62} size={22} ref={l => (dlg.note = l)} />
      <YellowButton name="confirm" text="确 认" y={-132} width={190} onClick={dlg.onConfirmBtnClick} />
    </Dialog>
  );
};

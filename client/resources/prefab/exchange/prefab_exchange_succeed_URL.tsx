/*
 * Builds the success message for awards that need more details from the player. The component
 * writes the award into the rich text at the top, and the button asks the player to fill in the
 * details.
 */
import { Sprite } from '#engine';
import { FishExchangeSucceedUrl } from '#fish/View/Exchange/results';
import { Body, Dialog, Light, Note, YellowButton } from '#kit';

export default () => {
  const dlg = new FishExchangeSucceedUrl();
  return (
    <Dialog name="prefab_exchange_succeed_URL" components={[dlg]} title="领取成功" size={[560, 340]}>
      <Sprite frame="kit/row_head" y={70} width={476} height={56}>
        <Light rich size={26} fill={0xffffff} ref={l => (dlg.text = l)} />
      </Sprite>
      <Body text="点击下方按钮，填写领取信息" size={23} y={10} />
      <YellowButton text="填写信息" y={-54} width={200} onClick={dlg.onMenuClick} />
      <Note text="可在兑换中心查看领取记录" y={-114} />
    </Dialog>
  );
};

/*
 * Tells players who have run out of draws how to get more; its button just calls the component's
 * close handler.
 */
import { AnnualNafuTip } from '#fish/View/Active/ActiveAnnual/AnnualNafu';
import { Body, Dialog, Note, YellowButton } from '#kit';

export default () => {
  const dlg = new AnnualNafuTip();
  return (
    <Dialog name="prefab_nafu_tip" components={[dlg]} title="提示" size={[600, 270]}>
      <Body text="纳福次数不足，消耗Tamsu币可获得纳福机会" y={42} size={23} />
      <Note text="（每消耗500Tamsu币可获得一次纳福机会）" y={4} size={21} />
      <YellowButton text="知道了" y={-66} onClick={dlg.onClose} />
    </Dialog>
  );
};

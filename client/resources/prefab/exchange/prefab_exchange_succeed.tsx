/*
 * Builds the message for a successful exchange. Both buttons call onMenuClick, which tells them
 * apart by data: "0" opens the way to the records and "1" confirms.
 */
import { FishShopExchangeSucceed } from '#fish/View/Exchange/results';
import { BlueButton, Dialog, Heading, Note, YellowButton } from '#kit';

export default () => {
  const dlg = new FishShopExchangeSucceed();
  return (
    <Dialog name="prefab_exchange_succeed" components={[dlg]} title="兑换成功" size={[520, 310]}>
      <Heading text="恭喜您，商品兑换成功!" y={62} />
      <Note text="您可以在兑换记录中查看商品状态，" size={21} y={16} />
      <Note text="如有疑问请联系游戏客服。" size={21} y={-14} />
      <BlueButton text="查看记录" x={-104} y={-84} data="0" onClick={dlg.onMenuClick} />
      <YellowButton text="确认" x={104} y={-84} data="1" onClick={dlg.onMenuClick} />
    </Dialog>
  );
};

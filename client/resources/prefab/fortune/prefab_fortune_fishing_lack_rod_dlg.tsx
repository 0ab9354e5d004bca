import { FortuneFishingLackRod } from '#fish/View/Fortune/Angling/shortages';
import { ConfirmDialog } from '#kit';

export default () => {
  const dlg = new FortuneFishingLackRod();
  return (
    <ConfirmDialog
      name="prefab_fortune_fishing_lack_rod_dlg"
      components={[dlg]}
      title="兑换提示"
      text={'鱼竿不足，无法抛竿钓鱼\n可以前往商城购买鱼竿道具'}
      lines={2}
      no="获取方式"
      onNo={dlg.onClickGetWay}
      yes="前往商城"
      onYes={dlg.onClickShop}
    />
  );
};

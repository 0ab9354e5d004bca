import { Sprite } from '#engine';
import { LuckDrawTMBNotEnough } from '#fish/View/LuckDraw/hindrances';
import { AwardCell, Body, Caption, Dialog, YellowButton } from '#kit';
import { propPicture } from '../../fortune/parts.tsx';

export default () => {
  const dlg = new LuckDrawTMBNotEnough();
  return (
    <Dialog name="prefab_TMB_not_enought_dlg" components={[dlg]} title="道具不足" size={[620, 390]}>
      <Body text="由于Tamsu币不足,无法兑换幸运币,请前往商城购买" y={108} size={23} />
      <AwardCell picture="common/iconVORN/icon_money_vorn" x={-110} y={22} number={l => (dlg.priceLabel = l)} />
      <Sprite frame="kit/arrow_right" y={22} />
      <AwardCell picture={propPicture('lc')} x={110} y={22}>
        <Caption y={-37} size={24} ref={l => (dlg.countLabel = l)} />
      </AwardCell>
      <Body text="Tamsu币" x={-110} y={-56} />
      <Body text="幸运币" x={110} y={-56} />
      <YellowButton text="去商城" y={-124} onClick={dlg.onConfrim} />
    </Dialog>
  );
};

/*
 * Builds the gift pack dialog around one `NoviceGiftPack`. The component gets the award prefab as
 * `awardItem` and, through refs, the award layout, the tip label and the nodes of both buttons.
 */
import { Layout, Sprite } from '#engine';
import { NoviceGiftPack } from '#fish/View/Hall/GiftPack/NoviceGiftPack';
import { Caption, Dialog, Gold, GreyButton, YellowButton } from '#kit';
import { Shelf } from '../../prefab/giftPack/parts.tsx';
import Award from './prefab_novice_gift_pack_award_item.tsx';

/** Centre of the right part. */
const X = 136;
/**
 * Shared by both buttons, so that the grey one lies exactly over the yellow one. Both also call
 * the same handler.
 */
const BUTTON = { x: X, y: -158, width: 220, height: 58 };

export default () => {
  const dlg = new NoviceGiftPack();
  dlg.awardItem = Award;
  return (
    <Dialog name="prefab_novice_gift_pack_layer" components={[dlg]} title="新手福利" size={[900, 460]} well={false}>
      <Sprite frame="giftPack/novice_stage" y={-14} />
      <Caption text="恭喜您获得了一份新手福利,记得领取噢！" x={X} y={134} size={27} />
      <Shelf x={X} y={12} width={548} height={176} />
      <Layout x={X} y={26} ref={l => (dlg.awardLayout = l.node)} />
      <Gold x={X} y={-102} ref={l => (dlg.receiveTip = l)} />
      <YellowButton text="立即领取" {...BUTTON} onClick={dlg.onClick} ref={b => (dlg.receiveBtn = b.node)} />
      <GreyButton text="明日领取" {...BUTTON} onClick={dlg.onClick} ref={b => (dlg.receiveGrayImg = b.node)} />
    </Dialog>
  );
};

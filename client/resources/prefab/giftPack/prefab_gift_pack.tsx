/*
 * Builds the gift pack button of the hall, with its icon, caption, time strip and red dot. The
 * time strip and the dot start inactive, and GiftPackItem holds refs to switch them.
 */
import { Button, Sprite } from '#engine';
import { beat } from '#fish/View/Hall/Beat';
import { GiftPackItem } from '#fish/View/Hall/GiftPackItem';
import { Dot, Light } from '#kit';

export default () => {
  const item = new GiftPackItem();
  // The dot is made before the tree because item.redDot, the icon's beat and the tree must all
  // share this one node.
  const dot = <Dot x={28} y={40} active={false} components={[beat()]} />;
  item.redDot = dot;
  return (
    <Button name="prefab_gift_pack" width={92} height={110} press="scale" onClick={item.onClick} components={[item]}>
      <Sprite name="giftIcon" y={14} components={[beat(dot)]} ref={s => (item.giftIcon = s)} />
      <Sprite name="giftTxt" y={-19} ref={s => (item.giftTxt = s)} />
      <Sprite
        name="timeBg"
        frame="hall/hallVORN/fish_hall_gift_pack_time_bg"
        y={-43}
        width={92}
        height={22}
        active={false}
        ref={s => (item.timeBg = s.node)}
      >
        <Light name="time" text="" size={18} ref={l => (item.timeTxt = l)} />
      </Sprite>
      {dot}
    </Button>
  );
};

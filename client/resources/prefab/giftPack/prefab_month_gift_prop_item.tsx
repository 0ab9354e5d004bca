/*
 * Builds one daily reward slot of the month card: a framed icon on the left with name and number
 * beside it.
 */
import { Sprite } from '#engine';
import { GiftPackMonthCardPropItem } from '#fish/View/Hall/GiftPack/GiftPackMonthCardPropItem';
import { Caption, Icon } from '#kit';

export default () => {
  const item = new GiftPackMonthCardPropItem();
  // Text starts at x -14 and may run to 86, just inside the slot's right edge at 90; longer text
  // shrinks.
  const text = { x: -14, width: 100, height: 30, align: 'left', overflow: 'shrink' } as const;
  return (
    <node name="prefab_month_gift_prop_item" width={180} height={88} components={[item]}>
      <Sprite frame="kit/frame_rare" x={-54} scale={0.68} />
      <Icon name="icon" x={-54} size={52} ref={s => (item.propIcon = s)} />
      <Caption name="name" {...text} y={16} ref={l => (item.propName = l)} />
      <Caption grouped name="num" {...text} y={-16} size={23} fill={0xffe27a} ref={l => (item.propNum = l)} />
    </node>
  );
};

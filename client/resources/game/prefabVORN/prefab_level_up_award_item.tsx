/*
 * Builds one line of the level-up reward list, an icon and a text on a pill.
 */
import { Sprite } from '#engine';
import { LeaveUpAwardItem } from '#fish/View/Game/LeaveUp/LeaveUpAwardItem';
import { Icon, Light } from '#kit';

export default () => {
  // Gets the icon and the label through refs; the text in the label is only a first value.
  const item = new LeaveUpAwardItem();
  return (
    <node name="prefab_level_up_award_item" width={330} height={56} components={[item]}>
      <Sprite frame="kit/pill" width={330} height={50} />
      <Icon name="icon" size={50} x={-124} ref={s => (item.icon = s)} />
      <Light name="des" text="瞄准卡x1" rich size={24} x={-84} align="left" ref={l => (item.des = l as never)} />
    </node>
  );
};

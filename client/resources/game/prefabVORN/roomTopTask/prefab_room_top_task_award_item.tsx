/*
 * Builds one award cell, an icon above a number, and gives both to `RoomTopTaskAwardItem` by ref.
 */
import { RoomTopTaskAwardItem } from '#fish/View/Game/Task/RoomTopTaskAwardItem';
import { Icon, Num } from '#kit';

export default () => {
  const item = new RoomTopTaskAwardItem();
  return (
    <node name="prefab_room_top_task_award_item" width={64} height={76} components={[item]}>
      <Icon name="icon" y={12} size={44} ref={s => (item.icon = s)} />
      <Num name="num" y={-22} size={18} ref={l => (item.num = l)} />
    </node>
  );
};

/*
 * Builds the room guide, with one tab for each ROOM_NAME value and a scrolling area.
 * HallRoomDesView gets factories for the titles and cards it places there.
 */
import { ScrollView } from '#engine';
import { ROOM_NAME } from '#fish/Core/AppDef';
import { HallRoomDesView } from '#fish/View/Hall/RoomDes/HallRoomDesView';
import { TabbedDialog } from '#kit';
import Item from './prefab_room_des_item.tsx';
import Title from './prefab_room_des_title.tsx';

const WIDTH = 866;

export default () => {
  const dlg = new HallRoomDesView();
  dlg.desTitle = Title;
  dlg.desItem = Item;
  // The content node is anchored at its top left and starts at x -433, the view's left edge.
  return (
    <TabbedDialog
      name="prefab_hall_room_des_dlg"
      components={[dlg]}
      title="房间介绍"
      size="L"
      texts={Object.values(ROOM_NAME)}
      tabs={tabs => (dlg.leftBtns = tabs)}
    >
      <ScrollView
        name="contentList"
        width={WIDTH}
        height={504}
        content={<node name="content" anchorX={0} anchorY={1} x={-WIDTH / 2} />}
        ref={s => (dlg.contentList = s)}
      />
    </TabbedDialog>
  );
};

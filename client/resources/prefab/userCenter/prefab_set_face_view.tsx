/*
 * Builds the dialog for choosing a portrait. The dialog component receives a cell factory and an
 * empty five-column grid, and each cell has its own FaceItem that handles its click and holds its
 * selection mark.
 */
import { Button, Layout, Sprite } from '#engine';
import { FaceItem } from '#fish/View/Hall/UserCenter/FaceItem';
import { SetFaceView } from '#fish/View/Hall/UserCenter/SetFaceView';
import { Dialog, Portrait } from '#kit';

const Cell = () => {
  const item = new FaceItem();
  return (
    <Button name="face" width={120} height={120} press="scale" onClick={item.onClick} components={[item]}>
      <Portrait size={108} rim="steel" avatar={a => (item.face = a)} />
      <Sprite name="selected" frame="kit/rim_gold" width={114} height={114} active={false} ref={s => (item.selected = s.node)}>
        <Sprite frame="kit/check_on" x={38} y={-38} scale={1.2} />
      </Sprite>
    </Button>
  );
};

export default () => {
  const dlg = new SetFaceView();
  // Passes the function, not a finished node, so that each call yields a new cell with its own
  // FaceItem.
  dlg.item = Cell;
  return (
    <Dialog name="prefab_set_face_view" components={[dlg]} title="选择头像" size={[716, 470]}>
      <Layout flow="grid" columns={5} gap={8} gapY={2} y={-14} ref={l => (dlg.grid = l.node)} />
    </Dialog>
  );
};

/*
 * Builds the dialog about unlocking a room, whose title, body and button text are set by
 * FishUnLockRoom.
 */
import { Sprite } from '#engine';
import { FishUnLockRoom } from '#fish/View/Hall/FishUnLockRoom';
import { Dialog, Plaque, YellowButton } from '#kit';

const [WIDTH, HEIGHT] = [684, 340];
const BODY = 172;
/** Vertical centre of the text. */
const ROWS = 33;

export default () => {
  const dlg = new FishUnLockRoom();
  // The anchor shifts the body's origin, not its box: the origin lies at y -9, 33 below the box's
  // centre at 24.
  return (
    <Dialog name="prefab_unlock_room" components={[dlg]} size={[WIDTH, HEIGHT]} well={false} y={-10}>
      <Plaque text="提示" width={230} y={HEIGHT / 2 - 10} caption={l => (dlg.titleText = l)} />
      <Sprite
        name="bg"
        frame="kit/inset"
        y={24 - ROWS}
        anchorY={0.5 - ROWS / BODY}
        width={WIDTH - 48}
        height={BODY}
        ref={s => (dlg.bg = s)}
      />
      <YellowButton name="confirm" y={-112} width={190} onClick={dlg.onClickBtn} caption={l => (dlg.btnText = l)} />
    </Dialog>
  );
};

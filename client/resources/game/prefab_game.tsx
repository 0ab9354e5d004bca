/*
 * Assembles the game room at the size of the view, with its origin at the lower left. MainLayer
 * receives most layers through refs and can switch them; the team strip and the fire guide start
 * inactive.
 */
import { view } from '#engine';
import { MainLayer } from '#fish/MainLayer';
import { Effects } from './effects/effects.tsx';
import { Field } from './room/field.tsx';
import { FireGuide } from './room/guide.tsx';
import { Horn } from './room/horn.tsx';
import { Menu } from './room/menu.tsx';
import { Seats } from './room/seats.tsx';
import { TeamStrip } from './room/team.tsx';

/** The room's layers, from bottom to top. Each has its own file in `room/`. */
export default () => {
  const room = new MainLayer();
  // Created in advance because Effects fills it from a higher layer, while the node itself must
  // lie between field and seats.
  const flights = <node name="flights" />;
  return (
    <node name="prefab_game" anchorX={0} anchorY={0} width={view.width} height={view.height} components={[room]}>
      <Field ref={n => (room.gameLayer = n)} />
      {flights}
      <Seats ref={n => (room.roleLayer = n)} />
      <Menu ref={n => (room.navigateLayer = n)} />
      <TeamStrip active={false} ref={n => (room.teamRoomLayer = n)} />
      <Horn />
      <Effects flights={flights} ref={n => (room.actionLayer = n)} />
      <FireGuide active={false} ref={n => (room.fireGuideLayer = n)} />
    </node>
  );
};

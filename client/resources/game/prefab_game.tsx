import { view } from '#engine';
import { MainLayer } from '#fish/MainLayer';
import { Effects } from './effects/effects';
import { Field } from './room/field';
import { FireGuide } from './room/guide';
import { Horn } from './room/horn';
import { Menu } from './room/menu';
import { Seats } from './room/seats';
import { TeamStrip } from './room/team';

/** The room, from the bottom up. Each layer has a file of its own in `room/`. */
export default () => {
  const room = new MainLayer();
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

import { type NodeProps, Sprite, view } from '#engine';
import { GameScene } from '#fish/GameScene';
import { ScaleFitComponent } from '#main/Common/ScaleFitComponent';
import { BaseMediator } from '#main/Mediators/BaseMediator';

const whole: NodeProps = { anchorX: 0, anchorY: 0, width: view.width, height: view.height };

export default () => {
  const room = new GameScene();
  const host = new BaseMediator();
  return (
    <node name="game" {...whole} components={[room, host, new ScaleFitComponent()]}>
      <Sprite
        name="bgSprite"
        frame="room/reef/water"
        x={view.width / 2}
        y={view.height / 2}
        ref={s => (room.bgSprite = s.node)}
      />
      <node name="otherBg" x={view.width / 2} y={view.height / 2} ref={n => (room.otherBg = n)} />
      <node name="mainLayer" {...whole} ref={n => (room.mainLayer = n)} />
      <node name="dialogLayer" {...whole} ref={n => (host.dialogLayer = n)} />
    </node>
  );
};

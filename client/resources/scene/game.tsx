/*
 * Builds the node tree of the game room and connects it to its components. The backdrop comes
 * first, then the main layer, the cover and the dialog layer, so later ones are drawn above
 * earlier ones.
 */
import { type NodeProps, Sprite, view } from '#engine';
import { GameScene } from '#fish/GameScene';
import { GameMediator } from '#fish/Mediators/GameMediator';
import { Backdrop } from '#fish/View/Game/Backdrop';
import { LoginMediator } from '#main/Mediators/LoginMediator';

export default () => {
  const room = new GameScene();
  const dialogs = new GameMediator();
  const login = new LoginMediator();
  const sea = new Backdrop();
  room.backdrop = sea;
  const window: NodeProps = { anchorX: 0, anchorY: 0, width: view.width, height: view.height };
  // Centres a layer and stretches it sideways only: a window 1600 wide gives scaleX 1.25, so the
  // 1280 wide water fills it.
  const middle: NodeProps = { x: view.width / 2, y: view.height / 2, scaleX: view.width / 1280 };
  // A function, because bgSprite and cover each need a sprite of their own.
  const Water = () => <Sprite frame="room/reef/water" width={1280} height={720} color={0x4a6a9a} />;
  return (
    <node name="game" {...window} components={[room, dialogs, login]}>
      <node name="backdrop" components={[sea]}>
        <node name="bgSprite" {...middle} ref={n => (sea.bgSprite = n)}>
          <Water />
        </node>
        <node name="otherBg" {...middle} ref={n => (sea.otherBg = n)} />
      </node>
      <node name="mainLayer" {...window} ref={n => (room.mainLayer = n)} />
      <node name="cover" {...middle} ref={n => (sea.cover = n)}>
        <Water />
      </node>
      <node name="dialogLayer" {...window} ref={n => (dialogs.dialogLayer = login.dialogLayer = n)} />
    </node>
  );
};

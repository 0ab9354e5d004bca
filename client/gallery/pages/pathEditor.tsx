/*
 * Puts together the path editor's page: the game field at reduced size, a bar with status and
 * buttons, and a builder for the fish picker. The editing itself is left to `FishToolScene` and
 * `FishChooseLayer`; the code here creates those objects first, then hands them their nodes
 * through refs and their smaller parts as functions. The tool therefore has its main layer, status
 * line and file name only once the tree is built.
 */
import { Button, Layout, mouse, ScrollView, Sprite, view } from '#engine';
import { FishChooseLayer, FishItem } from '#fish/Tools/FishChooseLayer';
import { FishToolScene } from '#fish/Tools/FishToolScene';
import { GameLayer } from '#fish/View/Game/GameLayer';
import { BlueButton, Body, Hud, InputField, Panel, RedButton, Shade, YellowButton } from '#kit';
import { Field } from '../../resources/game/room/field.tsx';

const Picker = () => {
  const layer = new FishChooseLayer();
  layer.container = <Layout flow="grid" columns={8} gap={4} margin={10} anchorY={1} />;
  // A function and not a node, so each call gives a new button with its own `FishItem`.
  // `Object.assign` returns the sprite itself, so the ref sets `fixedSize` and stores the sprite
  // in one go.
  layer.item = () => {
    const item = new FishItem();
    return (
      <Button name="fish_item" frame="kit/row" width={112} height={124} onClick={layer.onClick} components={[item]}>
        <Sprite y={12} width={84} height={84} ref={s => (item.fishSp = Object.assign(s, { fixedSize: true }))} />
        <Body y={-40} ref={l => (item.fishRes = l)} />
      </Button>
    );
  };
  return (
    <node name="prefab_choose_fish_layer" width={view.width} height={view.height} components={[layer]}>
      <Shade opacity={153} />
      <Panel size={[1010, 580]} title="选一条鱼" ref={n => (layer.bg = n)}>
        <ScrollView y={-14} width={956} height={496} content={layer.container} />
      </Panel>
    </node>
  );
};

const HELP = '左键：加点、拖动   右键：删点   滚轮：缩放   Y：试游   C：清除';

/** The editor for swim paths. It saves them in the folder `paths` next to the game server's database. */
export default () => {
  const tool = new FishToolScene();
  const field = <Field />;
  // `get` finds the layer in the field just built, and `toolsModel` is set on that same object
  // before the page is returned.
  tool.gameLayer = Object.assign(field.get(GameLayer)!, { toolsModel: true });
  tool.redPoint = () => <Sprite frame="kit/dot" width={34} height={34} />;
  tool.whitePoint = () => <Sprite frame="kit/white" width={4} height={4} />;
  // Passed without calling it, so no picker is built along with the page.
  tool.chooseLayer = Picker;
  // The bar at the bottom stops `down` events, so a press on it doesn't travel on to the nodes
  // that contain it.
  return (
    <node name="pathEditor" width={view.width} height={view.height} components={[tool]}>
      <node scale={0.7} ref={n => (tool.mainLayer = n)}>
        <Sprite frame="room/reef/water" anchorX={0} anchorY={0} width={view.width} height={view.height} />
        {field}
      </node>
      <Hud text={HELP} y={332} />
      <Sprite
        frame="kit/inset"
        y={-324}
        width={view.width - 24}
        height={64}
        ref={({ node }) => mouse.on(node, 'down', event => event.stopPropagation())}
      >
        <Hud x={-610} size={18} font="font/plain" align="left" ref={l => (tool.status = l)} />
        <RedButton text="清除" x={0} width={110} height={46} onClick={tool.onClear} />
        <BlueButton text="试游" x={124} width={110} height={46} onClick={tool.onPreview} />
        <InputField name="file" text="path900" x={340} width={220} maxLength={40} ref={box => (tool.fileName = box)} />
        <YellowButton text="保存" x={530} width={130} height={46} onClick={tool.onSave} />
      </Sprite>
    </node>
  );
};

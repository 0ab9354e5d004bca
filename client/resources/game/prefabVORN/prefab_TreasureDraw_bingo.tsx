/*
 * Builds a small panel with a caption on top and three masked wheels below it. One FoCardComing
 * component controls the panel, and its wheelList collects a FoCardWheel from each Wheel element.
 */
import { Mask, resources, Sprite } from '#engine';
import { FoCardComing } from '#fish/View/Game/Binggo/FoCardComing';
import { FoCardWheel } from '#fish/View/Game/Binggo/FoCardWheel';
import { Caption, Icon } from '#kit';

/** The number of tickets from a catch. Its three wheels stop one after another. */
export default () => {
  // The panel must exist before Wheel runs, because Wheel pushes into its wheelList. The Wheel
  // elements stand from left to right, at -84, 0 and 84, and their order decides the order of the
  // list.
  const panel = new FoCardComing();
  // The two sprites of a wheel stand 95 apart (-5 and -100), which is more than the mask's height
  // of 92. The wheel holds both, so one can follow the other through the window.
  const Wheel = ({ x }: { x: number }) => {
    // The digit atlas has to be loaded before this point: the "!" only satisfies the type checker
    // and tests nothing at run time.
    const wheel = new FoCardWheel();
    wheel.disAtlas = resources.atlas('game/numVORN/upgrade_fuca')!;
    panel.wheelList.push(wheel);
    return (
      <Mask x={x} width={70} height={92}>
        <node components={[wheel]}>
          <Sprite frame={null} y={-5} ref={s => (wheel.spriteTop = s)} />
          <Sprite frame={null} y={-100} ref={s => (wheel.spriteBottom = s)} />
        </node>
      </Mask>
    );
  };
  return (
    <node name="prefab_TreasureDraw_bingo" components={[panel]}>
      <Sprite frame="kit/burst" blend="screen" scale={0.7} />
      <Sprite frame="kit/panel" width={340} height={176} y={-8} />
      <Sprite frame="kit/plaque_coral_small" width={230} height={76} y={74} />
      <Icon frame="icon/card" size={42} x={-34} y={76} />
      <Caption text="奖券" size={28} x={22} y={75} />
      {[-84, 0, 84].map(x => (
        <Sprite frame="kit/well" width={80} height={104} x={x} y={-12} />
      ))}
      <node y={-12}>
        <Wheel x={-84} />
        <Wheel x={0} />
        <Wheel x={84} />
      </node>
    </node>
  );
};

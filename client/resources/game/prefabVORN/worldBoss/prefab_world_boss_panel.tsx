/*
 * Builds the boss fight's panel: life bars, the player's own rank, the collected stones and a list
 * of other ranks that folds out below. WorldBossPanel gets the parts through refs and handles the
 * clicks and the rendering of rows. The own rank and the list rows share the Cell layout but
 * differ in their spots.
 */
import { Button, List, Mask, type Node, Sprite } from '#engine';
import { WorldBossCell } from '#fish/View/Game/WorldBoss/WorldBossCell';
import { WorldBossPanel } from '#fish/View/Game/WorldBoss/WorldBossPanel';
import { WorldBossProgress } from '#fish/View/Game/WorldBoss/WorldBossProgress';
import { Gold, Light, Num } from '#kit';

/**
 * The panel hangs from its top edge, so its content lies between y 0 and -78.
 */
const PANEL = { width: 316, height: 78 };
/**
 * The mask's centre is at 4 - 78 - 47.5 = -121.5, so its top edge at -74 reaches 4 under the
 * panel. The offsets 50 and -50 inside it cancel out.
 */
const LIST = { width: 292, height: 95 };
const LIFE = { width: 252, height: 14 };
/**
 * The names are fields of the panel, and as const keeps them literal so that panel[slot]
 * type-checks. The position is the colour number in the picture names: stoneY uses stone_1 and
 * socket_1.
 */
const SLOTS = [
  ['stoneR', 58],
  ['stoneY', 93],
  ['stoneB', 128],
] as const;

type Spot = { x: number; y: number };
/** A cell for rank, name or damage. */
const Cell = ({
  rank,
  nick,
  money,
  width,
  ref,
}: {
  rank: Spot;
  nick: Spot;
  money: Spot;
  width: number;
  ref?: (cell: WorldBossCell) => void;
}): Node => {
  // Rank icon and rank number share one spot.
  const cell = new WorldBossCell();
  // Hands out the component, not the node, and runs before its labels are set, so the callback
  // should just store it.
  ref?.(cell);
  // For the rank number, align="center" comes after the spread and therefore wins.
  const line = { size: 18, height: 22, overflow: 'shrink', align: 'left' } as const;
  return (
    <node width={LIST.width} height={30} components={[cell]}>
      <Sprite name="rankIcon" frame="kit/medal_1" scale={0.42} {...rank} ref={s => (cell.rankIcon = s)} />
      <Light name="rankNum" {...line} align="center" width={40} {...rank} ref={l => (cell.rankNum = l)} />
      <Light name="nick" {...line} width={width} {...nick} ref={l => (cell.nick = l)} />
      <Gold name="money" {...line} width={92} {...money} ref={l => (cell.money = l)} />
    </node>
  );
};
const OtherRank = () => <Cell rank={{ x: -120, y: 0 }} nick={{ x: -94, y: 0 }} money={{ x: 46, y: 0 }} width={134} />;

/** The panel at the top of the fight. There is one life bar for each of the three phases; the first one is on top. */
export default () => {
  const panel = new WorldBossPanel();
  // Called by map with a colour and its index. Green gets z 0, yellow -1 and red -2, all in front
  // of the frame at -3.
  const life = (tone: string, phase: number) => {
    const bar = new WorldBossProgress();
    // Stored by index, so progress[0] is the green bar on top.
    panel.progress[phase] = bar;
    const node = (
      <node z={-phase} {...LIFE} components={[bar]}>
        <Sprite frame="fx/dot" blend="add" z={1} scaleY={1.2} ref={s => (bar.light = s.node)} />
      </node>
    );
    // The coloured picture goes to the component through reveal and is not a child in the markup;
    // the light is.
    bar.reveal = <Sprite frame={`kit/progress_thin_${tone}`} {...LIFE} />;
    return node;
  };
  return (
    <node name="prefab_world_boss_panel" anchorY={1} {...PANEL} components={[panel]}>
      <Mask y={4 - PANEL.height - LIST.height / 2} {...LIST}>
        <node y={50}>
          <node name="listNode" y={-50} ref={n => (panel.listNode = n)}>
            <Sprite frame="worldBoss/plate" y={15} width={LIST.width} height={LIST.height + 30} opacity={230} />
            <List
              y={2}
              width={LIST.width}
              height={LIST.height - 12}
              row={OtherRank}
              onRender={panel.onUpdateItem}
              ref={l => (panel.scrollView = l)}
            />
          </node>
        </node>
      </Mask>
      <Button name="panel" frame="worldBoss/panel" y={-PANEL.height / 2} onClick={panel.onPanelClick} />
      <node x={-19} y={-16}>
        <Sprite frame="kit/progress_thin" z={-3} width={LIFE.width + 6} height={LIFE.height + 6} />
        {['green', 'yellow', 'red'].map(life)}
      </node>
      <Num name="count" text="x3" tone="gold" size={20} x={130} y={-16} ref={l => (panel.count = l)} />
      <Cell
        rank={{ x: -128, y: -49 }}
        nick={{ x: -104, y: -38 }}
        money={{ x: -104, y: -59 }}
        width={104}
        ref={cell => (panel.myRankInfo = cell)}
      />
      <Button name="fold" x={18} y={-52} width={48} height={56} press="scale" onClick={panel.onClick}>
        <Sprite name="arrow" frame="kit/arrow_down" scale={0.5} ref={s => (panel.arrow = s.node)} />
      </Button>
      <Light text="收集三晶石" size={18} x={93} y={-35} />
      {SLOTS.map(([slot, x], colour) => (
        <node name={slot} x={x} y={-57} scale={0.42} ref={n => (panel[slot] = n)}>
          <Sprite frame={`seaGod/stone_${colour}`} />
          <Sprite name="stone" frame={`worldBoss/socket_${colour}`} />
        </node>
      ))}
    </node>
  );
};

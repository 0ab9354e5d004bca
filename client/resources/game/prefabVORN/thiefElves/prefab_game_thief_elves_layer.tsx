/*
 * Builds the layer of a mini-game over the whole window: scenery, two elves, panels for awards and
 * time, a turret and an opening hint. `GameThiefElvesLayer` gets the changing nodes by ref, and
 * the functions `Target` and `Drop` to make its items. The nodes inside the shifted container
 * count from the lower left corner of the window, while the hint, the countdown and the final word
 * count from the centre.
 */
import { Align, type Node, Particles, Sprite, view } from '#engine';
import { ElvesDrop } from '#fish/View/Game/ThiefElves/awardFlight';
import { GameThiefElvesLayer, TALLIED } from '#fish/View/Game/ThiefElves/GameThiefElvesLayer';
import { ThiefElvesItem } from '#fish/View/Game/ThiefElves/ThiefElvesItem';
import { Gold, Icon, Light, Num, Progress } from '#kit';
import { flashes, pops } from '../../effects/celebration.tsx';
import { moving, swing } from '../../games/moves.ts';
import { sparks } from '../../worldBoss/sparks.ts';

/**
 * Returns a function, so that each call makes a new pair: the swinging whole picture and the
 * broken one, which plays once. The added key at 0.35 keeps the broken picture fully opaque until
 * then. It is put in front of the keys from `flashes`, so the list must be sorted by time
 * afterwards.
 */
const states = (whole: string, broken: string, grows: number) => (): [Node, Node] => [
  <Sprite frame={whole} components={[moving(swing('angle', 0, 12, 1.2))]} />,
  <Sprite
    frame={broken}
    components={[
      moving(
        [{ at: 0.35, opacity: 255 }, ...flashes(0, 0.9, grows, 0.8)].sort((a, b) => a.at - b.at),
        1,
      ),
    ]}
  />,
];

function Target() {
  // `looks` holds functions, not nodes, so the two pictures of a kind exist only after its
  // function is called.
  const item = new ThiefElvesItem();
  item.looks = {
    coin: states('elves/coin', 'elves/coin_broken', 1.8),
    box: states('elves/box', 'elves/box_broken', 1.3),
    boom: states('elves/boom', 'fx/explosion', 1.6),
  };
  return (
    <node name="giftItem" components={[item]}>
      <Progress thin y={66} width={90} ref={p => (item.progress = p)} />
    </node>
  );
}

/**
 * The red label lies at the centre, on top of the icon, and the gold number 40 below it.
 * `ElvesDrop` gets all three by ref.
 */
function Drop() {
  const drop = new ElvesDrop();
  return (
    <node name="awardIocn" components={[drop]}>
      <Icon size={64} ref={s => (drop.icon = s)} />
      <Num name="awardnum" tone="gold" size={28} y={-40} ref={l => (drop.awardnum = l)} />
      <Num name="boomLable" tone="red" size={52} ref={l => (drop.boomLable = l)} />
    </node>
  );
}

/** An elf on a swing. `side` is the direction in which he looks. */
const Elf = ({ x, side }: { x: number; side: number }) => (
  <node x={x} y={view.height + 12} scaleX={side * 0.95} scaleY={0.95}>
    <node components={[moving(swing('angle', 0, 3, 2.6 + side / 5))]}>
      <Sprite frame="elves/arm" x={24} y={-170} components={[moving(swing('angle', 20, 42, 0.7))]} />
      <Sprite frame="elves/elf" y={-138} />
    </node>
  </node>
);

export default () => {
  const layer = new GameThiefElvesLayer();
  // Passes the functions themselves. Calling them here would give a single node instead of a
  // source of new ones.
  Object.assign(layer, { giftItem: Target, awardIocn: Drop });
  const { width, height } = view;
  // Shrinks the turret and its base in narrow windows but never enlarges them: a width of 960
  // gives 0.75 and lowers them from 60 to 45. The cave does the opposite and is only stretched, by
  // 1.25 at a width of 1600.
  const fit = Math.min(width / 1280, 1);
  // keep clear of the camera of wide phones
  const panelX = 100 + Math.max(width - 1280, 0) / 4;
  // At a width of 1600 `panelX` is 180, so the panels are centred at 180 and 1420; up to 1280 they
  // keep 100 from the sides. The tally labels are pushed in the order of `TALLIED`, so an index in
  // `scoreLable` means the same award as in that list.
  return (
    <Align fill name="prefab_game_thief_elves_layer" components={[layer]}>
      <Sprite frame="elves/cave" scaleX={Math.max(width / 1280, 1)} />
      <Particles asset={sparks({ area: [width / 2, 300], rate: 8, life: [1.5, 2.5], colors: ['#8FD8FF', '#FFE27A'] })} />
      <node x={-width / 2} y={-height / 2}>
        <Elf x={112} side={1} />
        <Elf x={width - 112} side={-1} />
        <Sprite frame="room/drawer" x={panelX} y={300} width={180} height={196}>
          <Gold text="奖励" y={68} />
          {TALLIED.map((key, i) => (
            <node y={24 - 44 * i}>
              <Icon frame={`common/propVORN/prop_${key}_vorn`} size={42} x={-54} />
              <Num
                text="x0"
                size={22}
                align="left"
                x={-30}
                width={106}
                height={36}
                overflow="shrink"
                ref={l => layer.scoreLable.push(l)}
              />
            </node>
          ))}
        </Sprite>
        <Sprite frame="room/drawer" x={width - panelX} y={340} width={180} height={116}>
          <Gold text="时间" y={28} />
          <Num name="time" tone="gold" text="30秒" size={44} y={-18} ref={l => (layer.time = l)} />
        </Sprite>
        <node name="bulletLayer" ref={n => (layer.bulletLayer = n)} />
        <Sprite frame="turret/base" x={width / 2} y={60 * fit} scale={fit} />
        <node name="turret" x={width / 2} y={60 * fit} scale={fit} ref={n => (layer.turret = n)} />
        <Sprite frame="room/multiple_own" x={width / 2} y={18 * fit} scale={fit} ref={s => (layer.mulNode = s.node)} />
      </node>
      <node name="hintBg" active={false} ref={n => (layer.hintBg = n)}>
        <Sprite frame="kit/award_band" scaleX={1.2} />
        <Sprite frame="elves/word" y={116} />
        <Sprite frame="elves/boom" x={-330} scale={0.8} />
        <Sprite frame="elves/box" x={330} scale={0.8} />
        <Gold text="躲避丢出的炸弹，击中宝藏即可获得奖励" size={30} y={22} />
        <Light text="小游戏期间发射子弹不消耗鱼币" size={24} y={-26} />
      </node>
      <node scale={1.6}>
        <Num name="hintCountDown" tone="gold" ref={l => (layer.hintCountDown = l)} />
      </node>
      <Sprite frame="word/time_up" y={220} active={false} components={[moving(pops(), 1)]} ref={s => (layer.timeUp = s.node)} />
    </Align>
  );
};

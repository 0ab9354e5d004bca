/*
 * Builds the page where map pieces fill in and a spade then walks over the finished map to dig at
 * fixed spots. Points and spots come from shared lists, and the walk clip turns them into movement
 * keys and dig events. PirTreSeekView gets the nodes through refs, plus two functions that build
 * mounds and reward cells on demand. The start button, the hint and the reward strip share the
 * line at FOOT, so they take turns in one place.
 */
import { type Clip, Clips, Mask, Particles, Sprite } from '#engine';
import { PirTreSeekAwardItem } from '#fish/View/Game/pirateTreasure/PirTreSeekAwardItem';
import { PirateSeekActionEvent, PirTreSeekView } from '#fish/View/Game/pirateTreasure/PirTreSeekView';
import { SPOTS, WAY } from '#fish/View/Game/pirateTreasure/spots';
import { PIECES } from '#fish/View/Game/pirateTreasure/treasureMap';
import { beat } from '#fish/View/Hall/Beat';
import { BlueButton, Caption, GreenButton, Heading, Icon, YellowButton } from '#kit';
import { pops } from '../../effects/celebration.tsx';
import { moving, swing } from '../../games/moves.ts';
import { Glow } from '../../worldBoss/actor.tsx';
import { sparks } from '../../worldBoss/sparks.ts';

const PIECE = { width: 272, height: 128 };
/**
 * Height of the bottom line shared by the hint, the start button and the reward strip.
 */
const FOOT = -229;
/** Frames between two points of the path. Every second point is a place where the player can dig. */
const LEG = 4;

/**
 * Keys are in seconds and events in frames, so both must use the same rate: point 2 is at 2 * 4 /
 * 10 = 0.8 s, which is frame 8, the event of spot 0. Spot 1 follows at frame 16. The last event is
 * at the end of the clip and has the value SPOTS.length, one above the last spot index. The last
 * point is reached one leg earlier, so the spade rests there for 0.4 s. The empty track name moves
 * the clip's own node.
 */
const walk: Clip = {
  rate: 10,
  length: WAY.length * LEG,
  tracks: { '': WAY.map((point, i) => ({ at: (i * LEG) / 10, ...point })) },
  events: [...SPOTS.map((_, i) => 2 * (i + 1) * LEG), WAY.length * LEG].map((frame, value) => ({
    frame,
    value,
    method: 'seekTreasureAction',
  })),
};

/**
 * One dug spot. The pit stays still, while the reward and the empty notice sit in a shared node
 * with the pop motion, so either result appears in the same way.
 */
function Cell() {
  const cell = new PirTreSeekAwardItem();
  return (
    <node name="prefab_bztm_light" components={[cell]}>
      <Sprite frame="pirates/pit" />
      <node components={[moving(pops(), 1)]}>
        <node ref={n => (cell.awardContainer = n)}>
          <Glow frame="kit/glow_gold" y={38} scale={0.8} />
          <Sprite frame="kit/ring_dark" y={38} scale={1.1} />
          <Icon size={70} y={38} ref={s => (cell.propIcon = s)} />
          <Caption size={24} y={-28} ref={l => (cell.propNum = l)} />
        </node>
        <node ref={n => (cell.noAwardContainer = n)}>
          <Caption text="空空如也" y={-30} />
        </node>
      </node>
    </node>
  );
}

export default () => {
  const view = new PirTreSeekView();
  // These are functions, not nodes: each call gives a new mound or cell, so one view can place
  // several.
  view.tubaoItem = () => <Sprite name="tubaoItem" frame="pirates/mound" />;
  view.awardItem = Cell;
  // Pieces run in rows of three from the top left: piece 5 gets x = 272, y = 0. They start hidden,
  // and lightMaps keeps their order, so its index is the piece number. The order of the children
  // is also the drawing order, which puts the rewards and the spade above the map.
  return (
    <node name="prefab_pirTre_seek_view" components={[view]}>
      <Sprite frame="pirates/blank" />
      {Array.from({ length: PIECES }, (_, i) => (
        <Sprite
          frame={`pirates/piece_${i}`}
          x={((i % 3) - 1) * PIECE.width}
          y={(1 - Math.floor(i / 3)) * PIECE.height}
          active={false}
          ref={s => view.lightMaps.push(s.node)}
        />
      ))}
      <Heading align="left" x={-406} y={226} ref={l => (view.score = l)} />
      <Heading y={FOOT} ref={l => (view.hint = l)} />
      <node name="tubaoLayer" ref={n => (view.tubaoLayer = n)} />
      <node name="prefab_bztm_butter" y={FOOT} components={[beat()]}>
        <YellowButton
          name="seekBtn"
          text="开始探秘"
          width={220}
          active={false}
          onClick={view.onClicSeekTreasure}
          ref={b => (view.seekBtn = b)}
        />
      </node>
      <BlueButton text="规则说明" x={340} y={227} width={140} height={46} onClick={view.onClickRule} />
      <node name="actionMask" width={866} height={400} active={false} ref={n => (view.actionMask = n)} />
      <node name="awardLayer" ref={n => (view.awardLayer = n)} />
      <Clips
        name="actionNode"
        active={false}
        clips={{ walk }}
        components={[new PirateSeekActionEvent()]}
        ref={c => (view.pathAni = c)}
      >
        <Particles asset={sparks({ colors: ['#FFE65C'], rate: 30, scale: [0.8, 0.2] })} />
        <Sprite frame="pirates/spade" x={44} components={[moving([...swing('y', 50, 8, 0.4), ...swing('angle', -8, -8, 0.4)])]} />
      </Clips>
      <Mask name="blockMask" y={FOOT} width={866} height={66} active={false} ref={m => (view.content = m.node)}>
        <node name="blockBg" height={66} ref={n => (view.blockBg = n)}>
          <Heading align="left" x={-406} ref={l => (view.leftTimes = l)} />
          <GreenButton name="reSeekBtn" text="不收重探" x={140} onClick={view.onClicReSeek} ref={b => (view.reSeekBtn = b)} />
          <YellowButton text="收下奖励" x={328} onClick={view.onClicReceiveAward} />
        </node>
      </Mask>
    </node>
  );
};

/*
 * Builds the game in which the player picks one of two boxes to double a reward or lose.
 * FortuneCatDlg receives the cat, the boxes, their buttons and the labels through refs, so it can
 * answer a click by switching animations. An entrance figure lies outside the container, which
 * lets it be shown apart from the game itself.
 */
import { Align, type Armature, Button, Layout, Sprite } from '#engine';
import { FortuneCatDlg } from '#fish/View/Game/FortuneCat/FortuneCatDlg';
import { CloseButton, Gold, GreenButton, Icon, Light, Num, Shade } from '#kit';
import { drops, Figure, fades, flashes, type Keys, pops, turns } from '../effects/celebration.tsx';
import { acting, catParts } from '../games/cat.tsx';
import { swing } from '../games/moves.ts';
import Tip from './prefab_fortuneCat_tip.tsx';

/**
 * The lid's height when the box is closed. Every movement of the lid starts from it or swings near
 * it.
 */
const LID = 58;
/**
 * Throws the lid up and to the right while it turns. It is transparent from 0.5 seconds on, so it
 * stays out of sight for the rest of the 1.4 seconds.
 */
const lidFlies: Keys = [
  { at: 0, x: 0, y: LID, angle: 0, opacity: 255 },
  { at: 0.25, x: 50, y: 190, angle: -35, opacity: 255 },
  { at: 0.5, x: 100, y: 220, angle: -70, opacity: 0 },
];
/**
 * Lifts what was in the box to 112 and lets it settle at 92. Its first key also makes the part
 * visible, as both ingot and bones are hidden at rest.
 */
const rises: Keys = [
  { at: 0, y: 10, opacity: 255 },
  { at: 0.25, y: 112 },
  { at: 0.4, y: 92 },
];

/**
 * One box with its four states: waiting, shaking, opened with an ingot, and opened with bones and
 * smoke. The number picks the pictures and the direction of the bobbing, 5 for box 1 and -5 for
 * the other, so the two move against each other. Only box and lid belong to the part "all", so the
 * shaking leaves the glow and the contents still.
 */
const Box = ({ no, ref }: { no: number; ref: (box: Armature) => void }) => (
  <Figure
    first="FortuneCat_game_box_ready"
    parts={[
      { name: 'glow', picture: 'kit/glow_gold', blend: 'add', scale: 1.1, y: 16, opacity: 130 },
      { name: 'rays', picture: 'kit/burst', blend: 'screen', y: 80, scale: 0.7, opacity: 0 },
      { name: 'ingot', picture: 'cat/ingot', opacity: 0 },
      { name: 'bones', picture: 'cat/fishbone', angle: 14, opacity: 0 },
      { name: 'all' },
      { name: 'box', parent: 'all', picture: `cat/box_${no}` },
      { name: 'lid', parent: 'all', picture: `cat/lid_${no}`, y: LID },
      { name: 'smoke', picture: 'fx/smoke', y: 70, opacity: 0 },
    ]}
    animations={{
      FortuneCat_game_box_ready: {
        seconds: 1.4,
        tracks: { all: swing('y', 4, no === 1 ? 5 : -5, 1.4), lid: swing('angle', 0, 2.5, 1.4, 2) },
      },
      FortuneCat_game_box_start: {
        seconds: 1.1,
        tracks: { all: swing('angle', 0, 9, 1.1, 5), lid: swing('y', LID + 6, 6, 1.1, 7) },
      },
      FortuneCat_game_box_boxopen: {
        seconds: 1.4,
        tracks: { lid: lidFlies, ingot: rises, rays: [...turns(1.4, 40), ...fades(0)] },
      },
      FortuneCat_game_box_boxerror: {
        seconds: 1.4,
        tracks: { lid: lidFlies, bones: rises, smoke: flashes(0, 1, 3.4, 0.8), glow: [{ at: 0, opacity: 0 }] },
      },
    }}
    ref={ref}
  />
);

/**
 * The cat and the title come in, stay until 1.5 seconds, and fade together by 2.2, the end of the
 * animation, because all the parts hang on "all".
 */
const entrance = acting('glad', 2.2, {
  all: [
    { at: 1.5, opacity: 255 },
    { at: 2.2, opacity: 0 },
  ],
  rays: turns(2.2, 40),
  cat: pops(0, 1.3),
  word: drops(0.3, -170),
});

export default () => {
  const dlg = new FortuneCatDlg();
  // Hands over the function that builds the leave question, not a finished dialog, so nothing of
  // it is created until the function is called.
  dlg.tip = Tip;
  // Buttons and boxes are pushed in the same pass over 1 and 2, so equal positions in boxBtns and
  // boxes belong together: position 0 is box 1 in both. The click handler can tell the boxes apart
  // by data, "box1" or "box2". Both exits call onClose. The entrance starts inactive and has to be
  // switched on through startAction.
  return (
    <Align fill name="prefab_fortune_cat_dlg" components={[dlg]}>
      <Shade opacity={170} />
      <node name="container" y={-8} width={960} height={620} ref={n => (dlg.container = n)}>
        <Sprite frame="cat/shrine" />
        <Sprite frame="cat/word" y={268} />
        <Sprite frame="kit/pill" color={0xff3020} y={165} width={470} height={34}>
          <Gold text="免费招财游戏 猜对奖励翻倍，猜错游戏结束" size={23} />
        </Sprite>
        <Figure
          first="FortuneCat_ingame"
          parts={catParts({ y: -6, scale: 0.94 })}
          animations={{ FortuneCat_ingame: acting('calm', 1.2), glad: acting('glad', 0.4), sad: acting('sad', 1.6) }}
          ref={cat => (dlg.cat = cat)}
        />
        {[1, 2].map(no => (
          <Button
            name={`box${no}`}
            x={no === 1 ? -262 : 262}
            y={-80}
            width={210}
            height={230}
            scale={1.15}
            onClick={dlg.onClickBox}
            data={`box${no}`}
            ref={b => dlg.boxBtns.push(b)}
          >
            <Box no={no} ref={box => dlg.boxes.push(box)} />
          </Button>
        ))}
        <Light name="curAward" size={24} x={-190} y={-196} ref={l => (dlg.curAward = l)} />
        <Layout countScale gap={8} x={-190} y={-250}>
          <Icon frame="icon/coin" size={54} />
          <Num name="money" tone="gold" size={54} ref={l => (dlg.money = l)} />
        </Layout>
        <Light grouped name="exitAward" size={24} x={240} y={-196} ref={l => (dlg.exitAward = l)} />
        <GreenButton name="exit2" text="撤 退" x={240} y={-252} onClick={dlg.onClose} />
        <CloseButton name="exit1" x={446} y={236} onClick={dlg.onClose} />
      </node>
      <Figure
        name="startAction"
        active={false}
        first="FortuneCat_gamestart"
        parts={[
          { name: 'all' },
          { name: 'rays', parent: 'all', picture: 'kit/burst', blend: 'screen', scale: 1.7 },
          ...catParts({ parent: 'all', y: 40 }),
          { name: 'word', parent: 'all', picture: 'cat/word', scale: 1.4 },
        ]}
        animations={{ FortuneCat_gamestart: entrance }}
        ref={start => (dlg.startAction = start)}
      />
    </Align>
  );
};

/*
 * Builds the banner for events in the room from one Figure with many animations, and lays a
 * picture, a number and a row of icons over it for FishComing to fill. Small functions write the
 * animations: one opens the band with a word, one keeps the word moving, and one lets it stand.
 * For a boss, warns rewrites the first two with a wider band and moving tape. Tracks find their
 * parts by name, so a name used in a track must also stand in the parts list.
 */
import { type ArmatureData, Clips, Layout, Sprite, view } from '#engine';
import { FishComing } from '#fish/View/Game/Binggo/FishComing';
import { Caption } from '#kit';
import { Figure, fades, flashes } from '../effects/celebration.tsx';

/**
 * Animations[string] is the type of one single animation, taken from the engine's own type.
 */
type Animations = ArmatureData['animations'];
/**
 * Each key is the name of a part as well as of its track, and each value is the picture of that
 * part. A new key must not equal another track such as band, edge, light or sweep: the word's
 * track comes last in the object and would replace it.
 */
const WORDS = {
  boss: 'word/boss',
  arrays: 'word/tide',
  task: 'word/task',
  rate: 'word/rate',
  end: 'word/complete',
  fail: 'word/failed',
};
/**
 * Taken from the keys of WORDS, so start, loop and stays accept only words that have a part.
 */
type Word = keyof typeof WORDS;
/** Opacity of the band, so that shots, fish and wins stay visible behind it. */
const CLEAR = 215;
/** The band while nothing moves. */
const calm = { band: [{ at: 0, opacity: CLEAR, scaleY: 1 }], edge: [{ at: 0, opacity: 255 }] };

/** The band opens, and the word falls down. */
const start = (word: Word, seconds = 0.8): Animations[string] => ({
  seconds,
  times: 1,
  tracks: {
    band: [
      { at: 0, opacity: 0, scaleY: 0 },
      { at: 0.12, opacity: CLEAR, scaleY: 1.15 },
      { at: 0.2, scaleY: 1 },
    ],
    edge: fades(0.1),
    light: flashes(0.2, 0.6, 2.4, 0.5),
    [word]: [
      { at: 0.1, opacity: 0, scaleX: 2.4, scaleY: 2.4 },
      { at: 0.16, opacity: 255 },
      { at: 0.3, scaleX: 0.94, scaleY: 0.94 },
      { at: 0.4, scaleX: 1, scaleY: 1 },
    ],
  },
});
/** The word grows and shrinks once, and a light moves over the band. */
const loop = (word: Word, seconds = 0.9): Animations[string] => ({
  seconds,
  times: 1,
  tracks: {
    ...calm,
    sweep: [
      { at: 0, x: -220, opacity: 0 },
      { at: 0.1, opacity: 90 },
      { at: seconds * 0.8, x: 220, opacity: 90 },
      { at: seconds, opacity: 0 },
    ],
    [word]: [
      { at: 0, opacity: 255, scaleX: 1, scaleY: 1 },
      { at: seconds / 2, scaleX: 1.08, scaleY: 1.08 },
      { at: seconds, scaleX: 1, scaleY: 1 },
    ],
  },
});
/**
 * For results that stand still after they have appeared. The word reaches its place at 0.4 seconds
 * and has no key that hides it, so it remains for the rest of the 2.2 seconds.
 */
const stays = (word: Word): Animations[string] => {
  const opening = start(word);
  // The tracks object is copied, but the key lists inside it are still those of the opening.
  return { ...opening, seconds: 2.2, tracks: { ...opening.tracks } };
};
/** The band of a boss is as wide as the window, with warning tape along its edges. */
const alarm = { height: 132, tape: 400, pitch: 40 };
/**
 * Gives the names and resting places of the tape pieces. Both warns and the parts list call it,
 * and they must get the same names, so the result depends on nothing but the window's width.
 */
const tapes = (): { name: string; x: number; y: number }[] => {
  // The count is odd, so one piece is in the middle. For a width of 1280 it is 2 * 4 + 1 = 9, with
  // centres from -1600 to 1600. At the figure's scale of 0.8 that is still 1280 to each side,
  // while the window ends at 640, so the sideways motion bares no end.
  const count = 2 * Math.ceil(view.width / alarm.tape) + 1;
  // Edge 1 is the upper row and -1 the lower one. Their y is 62 and -62, which is half of 132 - 8.
  return [1, -1].flatMap(edge =>
    Array.from({ length: count }, (_, i) => ({
      name: `tape${edge}_${i}`,
      x: (i - (count - 1) / 2) * alarm.tape,
      y: (edge * (alarm.height - 8)) / 2,
    })),
  );
};
/**
 * Turns the animation of a word into the one for a boss. Pass true for opens when the band has to
 * unfold, and false when it is already open, as in the loop; the loop's first keys equal the state
 * in which the opening ends, apart from the tape's shift.
 */
const warns = (word: Animations[string], opens: boolean): Animations[string] => {
  // For a width of 1280, across is 200 and up about 1.14.
  const [across, up] = [(2.5 * view.width) / 16, alarm.height / 116];
  // The word's own tracks come first, so that the band key after them hides the ordinary band and
  // alarm takes its place. The upper tape moves 80 to the right and the lower 80 to the left, two
  // whole pitches, and the last key is at word.seconds, so the motion lasts as long as the
  // animation.
  return {
    ...word,
    tracks: {
      ...word.tracks,
      band: [{ at: 0, opacity: 0 }],
      alarm: opens
        ? [
            { at: 0, opacity: 0, scaleX: across, scaleY: 0 },
            { at: 0.12, opacity: 255, scaleY: 1.15 * up },
            { at: 0.2, scaleY: up },
          ]
        : [{ at: 0, opacity: 255, scaleX: across, scaleY: up }],
      ...Object.fromEntries(
        tapes().map(({ name, x, y }) => [
          name,
          [
            { at: 0, x, opacity: opens ? 0 : 255, y: opens ? 0 : y },
            ...(opens ? [{ at: 0.2, opacity: 255, y }] : []),
            { at: word.seconds, x: x + (y > 0 ? 1 : -1) * alarm.pitch * 2 },
          ],
        ]),
      ),
    },
  };
};

/** The countdown from three. */
const count: Animations[string] = {
  seconds: 3,
  times: 1,
  tracks: {
    ...calm,
    ...Object.fromEntries(
      [3, 2, 1].map((digit, i) => [
        `count${digit}`,
        [
          { at: i, opacity: 0, scaleX: 2.2, scaleY: 2.2 },
          { at: i + 0.08, opacity: 255 },
          { at: i + 0.2, scaleX: 1, scaleY: 1 },
          { at: i + 0.8, opacity: 255 },
          { at: i + 0.97, opacity: 0, scaleX: 0.7, scaleY: 0.7 },
        ],
      ]),
    ),
  },
};

/** A band that announces a boss, a countdown or another event. */
export default () => {
  const banner = new FishComing();
  // The come clip slides everything in from x 90 within 0.25 seconds, and its 12 frames at a rate
  // of 45 last 0.27, just long enough. In the parts list, the spread for words other than boss
  // adds nothing, because spreading false gives no properties.
  return (
    <node name="prefab_boss_coming" components={[banner]}>
      <Clips
        name="animNode"
        clips={{
          come: {
            rate: 45,
            length: 12,
            tracks: {
              '': [
                { at: 0, x: 90 },
                { at: 0.25, x: 0 },
              ],
            },
          },
        }}
        ref={c => (banner.animNode = c.node)}
      >
        <Sprite name="shadow" frame="kit/vignette" width={520} height={170} opacity={90} ref={s => (banner.shadow = s.node)} />
        <Figure
          scale={0.8}
          first="Ani_boss_start"
          animations={{
            Ani_boss_start: warns(start('boss'), true),
            Ani_boss_loop: warns(loop('boss'), false),
            Ani_arrays_start: start('arrays'),
            Ani_arrays_loop: loop('arrays'),
            Ani_rate_start: start('rate'),
            Ani_rate_loop: loop('rate', 1.6),
            Ani_task_start: start('task', 3),
            Ani_task_start_end: count,
            Ani_task_end: stays('end'),
            Ani_task_fail: stays('fail'),
          }}
          parts={[
            { name: 'alarm', picture: 'fx/alarm', opacity: 0 },
            ...tapes().map(tape => ({ ...tape, picture: 'fx/tape', opacity: 0 })),
            { name: 'band', picture: 'kit/award_band', opacity: 0, scale: 0.8 },
            { name: 'sweep', picture: 'kit/glow_white', blend: 'add', opacity: 0, scale: 0.6 },
            { name: 'edge', opacity: 0 },
            { name: 'light', picture: 'kit/glow_white', blend: 'add', opacity: 0 },
            // the word is moved aside, because the boss's picture and multiple need space
            { name: 'aside', x: 76, y: 28 },
            ...Object.entries(WORDS).map(([name, picture]) => ({
              name,
              picture,
              opacity: 0,
              ...(name === 'boss' && { parent: 'aside' }),
            })),
            ...[3, 2, 1].map(digit => ({ name: `count${digit}`, picture: `fx/count_${digit}`, opacity: 0 })),
          ]}
          ref={a => (banner.action = a)}
        />
        <Sprite name="icon" frame={null} width={190} height={190} x={-150} ref={s => (banner.icon = s)} />
        <node name="number" x={44} y={-29} scale={0.66} ref={n => (banner.number = n)}>
          <Caption text="倍" size={38} x={26} />
        </node>
        <Layout name="icons" anchorX={0} x={80} y={-29} gap={2} countScale ref={l => (banner.icons = l.node)} />
      </Clips>
    </node>
  );
};

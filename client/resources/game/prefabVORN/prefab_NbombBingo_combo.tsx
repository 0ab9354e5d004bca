/*
 * Builds the warhead win with three coloured star fountains on each side. The fountains start
 * inactive and are handed to the panel by name. After the tree is built, an empty clip is added to
 * the panel's dragAction node to mark the end of the count.
 */
import { Clips, type ParticleData, Particles } from '#engine';
import { FishBinggoWarheadAward } from '#fish/View/Game/Binggo/FishBinggoWarheadAward';
import { Blast } from '../effects/blastWin.tsx';
import { Grand } from '../effects/grand.tsx';

/**
 * Throws stars within 14 degrees of the given angle. At 17 a second and at most 1.2 s of life,
 * about 20 are alive, below the limit of 30.
 */
const fountain = (colour: string, angle: number): ParticleData => ({
  picture: 'fx/star',
  duration: -1,
  max: 30,
  rate: 17,
  life: [0.7, 1.2],
  speed: [330, 560],
  angle: [angle - 14, angle + 14],
  gravity: 420,
  scale: [0.8, 0.3],
  opacity: [255, 0],
  spin: [-200, 200],
  colors: [colour],
});

/** At this time, the amount has been counted up. */
const COUNTED = 130;

/** The win of a warhead with an additional award. */
export default () => {
  const panel = new FishBinggoWarheadAward();
  const side = (left: boolean) => {
    // Both sides lean inwards: 74 degrees tilts right from the left edge, and 106 tilts left from
    // the right edge.
    const [x, lean] = left ? [-250, 74] : [250, 106];
    // Same order as the colours below, since both are read with the index i.
    const bound = left
      ? (['effectYellowL', 'effectGreenL', 'effectBuleL'] as const)
      : (['effectYellowR', 'effectGreenR', 'effectBuleR'] as const);
    return ['#FFE04A', '#B4F57A', '#93E2FF'].map((colour, i) => (
      <Particles active={false} x={x + (i - 1) * 26} y={-90} asset={fountain(colour, lean)} ref={p => (panel[bound[i]] = p)} />
    ));
  };
  const tree = (
    <Grand name="prefab_NbombBingo_combo" panel={panel} seconds={4.4} stays={4.4} digits={1} holds={<Blast />} size={1.3}>
      {side(true)}
      {side(false)}
    </Grand>
  );
  const counted = { clips: { counted: { rate: 45, length: COUNTED } }, playOnLoad: true };
  // Needs the finished tree, because dragAction is set while it is built. The clip has no tracks
  // and only lasts 130 / 45, about 2.9 s. Its settings are assigned first, so playOnLoad is in
  // place when it is added.
  panel.dragAction.node.addComponent(Object.assign(new Clips(), counted));
  return tree;
};

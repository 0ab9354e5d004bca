import { type Node, type ParticleData, Particles } from '#engine';
import { PlayOnceRemove } from '#fish/View/Game/FishEffect/PlayOnceRemove';
import { Figure, flashes, type Keys, type Part } from './celebration.tsx';

const GRAVITY = 620;
/** Seconds for each frame of a turning coin. */
const FRAME = 0.06;

interface Throw {
  /** The frames of a turn. A single picture is rotated instead. */
  pictures: string[];
  count: number;
  /** Initial speed. */
  speed: number;
  seconds: number;
  /** Maximum angle from straight up, in degrees. */
  spread?: number;
  size?: number;
}

/** The path of one thrown coin, with a key for each tenth of a second. */
function flight(index: number, { count, speed, seconds, spread = 75, size = 0.8 }: Throw): Keys {
  const angle = ((90 + (((index + 0.5) / count) * 2 - 1) * spread) * Math.PI) / 180;
  const force = speed * (0.72 + ((index * 7) % 10) / 24);
  const steps = Math.round(seconds * 10);
  return Array.from({ length: steps + 1 }, (_, i) => {
    const at = (i * seconds) / steps;
    return {
      at,
      x: Math.cos(angle) * force * at,
      y: Math.sin(angle) * force * at - (GRAVITY * at * at) / 2,
      scaleX: size * Math.min(1, 0.4 + at * 4),
      scaleY: size * Math.min(1, 0.4 + at * 4),
      angle: (index % 2 ? 200 : -200) * at,
      opacity: i === steps ? 0 : i === steps - 1 ? 160 : 255,
    };
  });
}

/** Coins or shells that fly up and fall down again. */
export const CoinBoom = ({
  name,
  animation,
  sparks,
  light = 'kit/glow_gold',
  ...thrown
}: Throw & { name: string; animation: string; sparks?: ParticleData; light?: string }) => {
  const { pictures, count, seconds, speed } = thrown;
  const effect = new PlayOnceRemove();
  const strip = (offset: number) =>
    Array.from({ length: Math.ceil(seconds / FRAME) }, (_, i) => ({
      at: i * FRAME,
      picture: pictures[(i + offset) % pictures.length],
    }));
  const coins: Part[] = Array.from({ length: count }, (_, i) => ({
    name: `coin${i}`,
    picture: pictures[i % pictures.length],
    keys: flight(i, thrown),
  }));
  const parts: Part[] = [
    { name: 'light', picture: light, blend: 'add', opacity: 0, keys: flashes(0, 0.4, 1.8, 0.5) },
    { name: 'wave', picture: 'fx/wave', blend: 'add', opacity: 0, keys: flashes(0, 0.3, speed / 330, 0.45) },
    ...coins,
  ];
  const tracks = Object.fromEntries(parts.map(part => [part.name, part.keys!]));
  const turning = pictures.length > 1 ? Object.fromEntries(coins.map((coin, i) => [coin.name, strip(i)])) : undefined;
  return (
    <node name={name} components={[effect]}>
      {sparks && <Particles asset={sparks} />}
      <Figure
        first={animation}
        animations={{ [animation]: { seconds, times: 1, tracks, pictures: turning } }}
        parts={parts}
        ref={a => (effect.action = a)}
      />
    </node>
  ) as Node;
};

const turnOf = (metal: 'gold' | 'silver'): string[] => [0, 1, 2, 3, 2, 1].map(i => `coin/${metal}_${i}`);
/** 1 is gold, for the player; 2 is silver, for others. */
export const METALS = { 1: turnOf('gold'), 2: turnOf('silver') };

export const SPARKS: ParticleData = {
  picture: 'fx/spark',
  duration: 0.1,
  max: 40,
  rate: 0,
  life: [0.5, 1],
  speed: [90, 360],
  angle: [0, 360],
  gravity: 200,
  scale: [0.55, 0.1],
  opacity: [230, 0],
  spin: [-200, 200],
  colors: ['#FFE04A', '#FFFFFF', '#FFC93C'],
  blend: 'add',
};

/** Small lights that rise from a chest. */
export const GLINTS = {
  picture: 'fx/spark',
  duration: -1,
  scale: [0.7, 0.1],
  opacity: [255, 0],
  colors: ['#FFE04A', '#FFFFFF'],
  blend: 'add',
} satisfies Partial<ParticleData>;

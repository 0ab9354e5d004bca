/*
 * Sends two streams of bubbles up from below the centre, many small ones and fewer large ones.
 */
import { Align, type ParticleData, Particles } from '#engine';
import { ThiefElvesBubble } from '#fish/View/Game/ThiefElves/ThiefElvesBubble';

/**
 * At a rate of 130, 1.2 seconds give about 156 bubbles, which stays under the limit of 200.
 */
const rush = (size: number, rate: number): ParticleData => ({
  picture: 'kit/bubble',
  duration: 1.2,
  max: 200,
  rate,
  life: [1.5, 1.7],
  area: [880, 40],
  speed: [600, 1000],
  angle: [84, 96],
  scale: [size, 1.4 * size],
  opacity: [255, 200],
});

export default () => (
  <Align fill name="prefab_hdgc_effect" components={[new ThiefElvesBubble()]}>
    <Particles y={-520} asset={rush(0.7, 130)} />
    <Particles y={-560} asset={rush(2, 50)} />
  </Align>
);

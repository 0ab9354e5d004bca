/*
 * Builds the relief chest in two stages that share one position: an entrance played once, and an
 * idle stage with glints, turning rays and a caption. Only the first is active at the start, and
 * Amsl holds both nodes so that it can swap them. The click area is separate from both, so it
 * stays the same through the change.
 */
import { Button, Particles, Sprite } from '#engine';
import { Amsl } from '#fish/View/Game/FishEffect/Amsl';
import { Figure, flashes, pops, turns } from '../effects/celebration.tsx';
import { GLINTS } from '../effects/coinBoom.tsx';

/** A chest with relief money for a player who has run out of chips. */
export default () => {
  const relief = new Amsl();
  // The idle chest starts and ends its bounce at 0.9, the size also given to the entrance, so the
  // swap shows no jump. It stretches between 0.2 and 0.4 s and then rests from 0.6 to 1.6 s. The
  // glints take GLINTS as a base, and the fields after the spread replace its values. The button
  // has no picture and comes last, so it lies over the chest; its node, not the button itself,
  // goes to the script.
  return (
    <node name="prefab_ReliefMoney" components={[relief]}>
      <node name="actionStart" y={34} ref={n => (relief.actionStart = n)}>
        <Figure
          first="show"
          animations={{ show: { seconds: 0.5, times: 1, tracks: { light: flashes(0, 0.3, 1.4, 0.5), chest: pops(0, 0.9) } } }}
          parts={[
            { name: 'light', picture: 'kit/glow_gold', blend: 'add', opacity: 0 },
            { name: 'chest', picture: 'fx/chest' },
          ]}
        />
      </node>
      <node name="actionMove" y={34} active={false} ref={n => (relief.actionMove = n)}>
        <Particles
          asset={{
            ...GLINTS,
            max: 14,
            rate: 9,
            life: [0.6, 1.2],
            speed: [30, 90],
            angle: [40, 140],
            area: [46, 10],
          }}
        />
        <Figure
          first="idle"
          animations={{
            idle: {
              seconds: 1.6,
              tracks: {
                rays: turns(1.6, 22.5),
                chest: [
                  { at: 0, scaleX: 0.9, scaleY: 0.9 },
                  { at: 0.2, scaleX: 0.98, scaleY: 0.86 },
                  { at: 0.4, scaleX: 0.87, scaleY: 0.98 },
                  { at: 0.6, scaleX: 0.9, scaleY: 0.9 },
                ],
              },
            },
          }}
          parts={[
            { name: 'rays', picture: 'kit/burst', blend: 'screen', scale: 0.42 },
            { name: 'chest', picture: 'fx/chest' },
          ]}
        />
        <Sprite frame="word/relief" scale={0.5} y={-62} />
      </node>
      <Button
        name="getAwardBtn"
        y={10}
        width={150}
        height={150}
        onClick={relief.onClick}
        ref={b => (relief.getAwardBtn = b.node)}
      />
    </node>
  );
};

/*
 * Shows a four-second banner with a bust, a winged plate for the amount and a word that drops in.
 * WorldBossBingo gets the animation and both number labels.
 */
import { Sprite } from '#engine';
import { WorldBossBingo } from '#fish/View/Game/WorldBoss/WorldBossBingo';
import { Num } from '#kit';
import { drops } from '../../effects/celebration.tsx';
import { Glow } from '../../worldBoss/actor.tsx';
import { Show, Winged } from '../../worldBoss/show.tsx';

/** The win of a player's draw, in front of the turret. */
export default () => {
  // The black label lies 4 lower and behind the gold one as its shadow. Both start without text,
  // so an amount has to be written to both.
  const bingo = new WorldBossBingo();
  return (
    <Show
      name="prefab_hs_Bingo"
      components={[bingo]}
      seconds={4}
      tracks={{ word: drops(0.2, 34) }}
      clips={c => (bingo.animation = c)}
    >
      <Glow frame="kit/burst" y={40} scale={0.8} spin={20} />
      <Sprite frame="worldBoss/bust" y={112} scale={0.55} />
      <Winged y={-30} width={300} height={84}>
        <Sprite frame="icon/bean" x={-112} scale={0.85} />
        <Num
          name="numShadow"
          tone="white"
          size={42}
          x={22}
          y={-4}
          color={0x000000}
          opacity={110}
          ref={l => (bingo.numShadow = l)}
        />
        <Num name="num" tone="gold" size={42} x={22} ref={l => (bingo.num = l)} />
      </Winged>
      <Sprite name="word" frame="worldBoss/word_award" />
    </Show>
  );
};

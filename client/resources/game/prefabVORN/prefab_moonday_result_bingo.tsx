/*
 * Builds the result of a lantern riddle: five badges on one spot, which all start hidden, and an
 * amount below them. MidAutumnBingo holds the badges and the label.
 */
import { Sprite } from '#engine';
import { MidAutumnBingo } from '#fish/View/Active/ActiveMidAutumn/MidAutumnBingo';
import { Num } from '#kit';
import { pops } from '../effects/celebration.tsx';
import { moving } from '../games/moves.ts';
import { Glow } from '../worldBoss/actor.tsx';

/**
 * The lantern at x = 0 is larger and hangs higher than those at the sides. The glow grows with
 * their number, to 0.55 for one and 0.75 for three, and is left out when the lanterns are unlit.
 */
const Badge = ({ word, lanterns, isLit = true }: { word: string; lanterns: number[]; isLit?: boolean }) => (
  <node active={false}>
    {isLit && <Glow frame="kit/burst" y={36} scale={0.45 + 0.1 * lanterns.length} spin={24} />}
    {lanterns.map(x => (
      <Sprite frame={`riddle/lantern_${isLit ? 'lit' : 'out'}`} x={x} y={x ? 54 : 66} scale={x ? 0.55 : 0.72} />
    ))}
    <Sprite frame={`riddle/word_${word}`} y={12} />
  </node>
);

export default () => {
  // The pool badges are stored by level minus one. The same nodes are then placed in the tree.
  const bingo = new MidAutumnBingo();
  bingo.poolBingoList = [1, 2, 3].map(level => <Badge word={String(level)} lanterns={[-78, 78, 0]} />);
  bingo.norBingo = <Badge word="right" lanterns={[0]} />;
  bingo.faildBingo = <Badge word="wrong" lanterns={[0]} isLit={false} />;
  return (
    <node name="prefab_moonday_result_bingo" components={[bingo]}>
      <node components={[moving(pops(), 1)]}>
        {[...bingo.poolBingoList, bingo.norBingo, bingo.faildBingo]}
        <Num tone="gold" size={42} y={-36} ref={l => (bingo.amount = l)} />
      </node>
    </node>
  );
};

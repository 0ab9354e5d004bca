/*
 * Fills the Grand layout with an empty node for the boss and a line about the winner, and gives
 * FishBinggoBoss the references to complete both.
 */
import { Layout } from '#engine';
import { FishBinggoBoss } from '#fish/View/Game/Binggo/FishBinggoBoss';
import { Caption, Gold } from '#kit';
import { Grand } from '../effects/grand.tsx';
import { living } from '../sea/living.tsx';

/** Shows the whole table who has caught a boss. */
export default () => {
  const panel = new FishBinggoBoss();
  // The panel gets its drawing function from here, so it only has to pass a type; the 410 and 220
  // are fixed.
  panel.draw = type => living(type, 410, 220);
  // The empty labels are filled in reading order: player, multiplier, fish. Layout keeps them in a
  // row at any length.
  const winner = (
    <Layout gap={8} height={30}>
      <Caption text="恭喜：" />
      <Gold text="" ref={l => (panel.nick = l)} />
      <Caption text="捕获" />
      <Gold text="" ref={l => (panel.score = l)} />
      <Caption text="倍" />
      <Gold text="" ref={l => (panel.fishName = l)} />
    </Layout>
  );
  return (
    <Grand
      name="prefab_bingo3_A"
      panel={panel}
      seconds={3.5}
      stays={2.6}
      holds={<node ref={n => (panel.animal = n)} />}
      winner={winner}
    />
  );
};

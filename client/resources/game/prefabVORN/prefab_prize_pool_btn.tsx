/*
 * Builds a sign button with two captions and two numbers that take turns on one line.
 * `PrizePoolNode` gets all four by ref, together with the figure that lights the sign, and its
 * `clickBtn` handles the click.
 */
import { Button, type Label } from '#engine';
import { PrizePoolNode } from '#fish/View/PrizePool/PrizePoolNode';
import { Gold, Light, Num } from '#kit';
import { Figure, flashes } from '../effects/celebration.tsx';

/**
 * One position for all four labels, so that the text doesn't move when another one is shown.
 */
const LINE = { y: -11 };

const Chips = (props: { tone: 'gold' | 'ice'; ref: (label: Label) => void }) => (
  <Num {...LINE} size={32} width={360} height={60} overflow="shrink" active={false} {...props} />
);

export default () => {
  // The figure begins with `rest`, which has no tracks. The light therefore keeps its opacity of 0
  // until `vorn_jackpot_framelight` is played.
  const pool = new PrizePoolNode();
  return (
    <node name="prefab_prize_pool_btn" components={[pool]}>
      <Button frame="prizePool/sign" y={9} scale={0.85} onClick={pool.clickBtn}>
        <Gold text="已参与奖池抽奖" size={27} {...LINE} ref={l => (pool.joinTex = l.node)} />
        <Light text="点击参与 赢巨奖" size={27} {...LINE} ref={l => (pool.unJoinTex = l.node)} />
        <Chips tone="gold" ref={l => (pool.moneyNum1 = l)} />
        <Chips tone="ice" ref={l => (pool.moneyNum2 = l)} />
        <Figure
          first="rest"
          animations={{
            rest: { seconds: 1, times: 1, tracks: {} },
            vorn_jackpot_framelight: { seconds: 0.7, tracks: { light: flashes(0, 1, 1.12, 0.7) } },
          }}
          parts={[{ name: 'light', picture: 'prizePool/sign_light', blend: 'add', opacity: 0 }]}
          ref={a => (pool.joinPrizeAction = a)}
        />
      </Button>
    </node>
  );
};

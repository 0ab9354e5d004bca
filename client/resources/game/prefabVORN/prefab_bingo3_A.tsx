import { Layout, Sprite } from '#engine';
import { FishBinggoBoss } from '#fish/View/Game/Binggo/FishBinggoBoss';
import { Caption, Gold, Title } from '#kit';
import { Celebration, drops, fades, glints, IN_MIDDLE, pops, turns } from '../effects/celebration.tsx';

/** A boss: the whole table sees who caught it. */
export default () => {
  const panel = new FishBinggoBoss();
  panel.removeFinish = true;
  return (
    <Celebration
      name="prefab_bingo3_A"
      panel={panel}
      seconds={3.5}
      place={IN_MIDDLE}
      parts={[
        {
          name: 'night',
          parent: '',
          picture: 'kit/vignette',
          scale: 8,
          keys: [...fades(0, 150), { at: 2.4, opacity: 150 }, { at: 2.6, opacity: 0 }],
        },
        { name: 'rays', picture: 'kit/burst', blend: 'screen', scale: 1.35, y: 40, keys: [...turns(3.5), ...fades(0)] },
        { name: 'glass', picture: 'fx/porthole', y: 40, keys: pops() },
        {
          name: 'animal',
          y: 50,
          keys: pops(0.1),
          holds: (
            <Sprite
              name="fishIcon"
              frame="game/binggoVORN/fish_bingo_boss_402_vorn"
              width={270}
              height={270}
              ref={s => (panel.fishIcon = s)}
            />
          ),
        },
        { name: 'word', picture: 'word/harvest', keys: drops(0.2, 196) },
        {
          name: 'plaque',
          y: -68,
          keys: pops(0.25),
          holds: (
            <Sprite frame="kit/plaque_coral" width={300} height={88}>
              <Title text="" size={30} y={2} width={200} height={44} overflow="shrink" ref={l => (panel.fishName = l)} />
            </Sprite>
          ),
        },
        { name: 'amount', y: -142, keys: pops(0.3, 1.27), holds: <node name="numNode" ref={n => (panel.numNode = n)} /> },
        {
          name: 'winner',
          y: -208,
          scale: 1.35,
          keys: fades(0.45),
          holds: (
            <Layout gap={8} height={30}>
              <Caption text="恭喜：" />
              <Gold text="" ref={l => (panel.nick = l)} />
              <Caption text="捕获" />
              <Gold text="" ref={l => (panel.score = l)} />
              <Caption text="倍" />
            </Layout>
          ),
        },
        ...glints([
          [-150, 120],
          [164, 90],
          [-170, -30],
          [150, -50],
        ]),
      ]}
    />
  );
};

import { Clips, Sprite } from '#engine';
import { FishBinggo } from '#fish/View/Game/Binggo/FishBinggo';
import { drops, pops, turns } from '../../effects/celebration.tsx';

/** What a harpoon has brought home. */
export default () => {
  const panel = new FishBinggo();
  const tracks = { rays: turns(4), hook: pops(), word: drops(0.2, 110), amount: pops(0.3) };
  return (
    <Clips
      name="prefab_fish312_harpoon_bingo"
      clips={{ show: { rate: 45, length: 180, tracks } }}
      playOnLoad
      components={[panel]}
    >
      <Sprite name="rays" frame="kit/burst" blend="screen" scale={0.66} y={30} />
      <Sprite name="hook" frame="game/binggoVORN/fish_bingo_312_vorn" width={150} height={150} y={36} scale={0} />
      <Sprite name="word" frame="word/harvest" scale={0.6} y={110} opacity={0} />
      <node name="amount" y={-40} scale={0}>
        <node name="numNode" ref={n => (panel.numNode = n)} />
      </node>
    </Clips>
  );
};

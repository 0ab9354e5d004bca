import { Layout, Sprite } from '#engine';
import { ThiefElvesAward } from '#fish/View/Game/ThiefElves/ThiefElvesAward';
import { Icon, Num } from '#kit';

/** Order of the awards from the left. The third one is above the gap between the others. */
const PLACES = [0, 2, 1];

export default () => {
  const award = new ThiefElvesAward();
  return (
    <node name="prefab_thief_evles_award_item" components={[award]}>
      <Layout ref={l => (award.layoOut = l)}>
        {PLACES.map(slot => (
          <node width={slot === 2 ? 0 : 170} active={false} ref={n => (award.itemList[slot] = n)}>
            <Sprite frame="kit/glow_gold" blend="add" scale={0.6} />
            <Icon size={84} ref={s => (award.icon[slot] = s)} />
            <Num tone="gold" size={30} y={-46} ref={l => (award.countNum[slot] = l)} />
          </node>
        ))}
      </Layout>
    </node>
  );
};

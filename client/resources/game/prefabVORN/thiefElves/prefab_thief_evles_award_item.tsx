import { Layout, Sprite } from '#engine';
import { ThiefElvesAward } from '#fish/View/Game/ThiefElves/ThiefElvesAward';
import { Icon, Num } from '#kit';

export default () => {
  const award = new ThiefElvesAward();
  return (
    <node name="prefab_thief_evles_award_item" components={[award]}>
      <Layout ref={l => (award.layoOut = l)}>
        {[0, 1, 2].map(() => (
          <node width={130} active={false} ref={n => award.itemList.push(n)}>
            <Sprite frame="kit/glow_gold" blend="add" scale={0.6} />
            <Icon size={84} ref={s => award.icon.push(s)} />
            <Num tone="gold" size={30} y={-46} ref={l => award.countNum.push(l)} />
          </node>
        ))}
      </Layout>
    </node>
  );
};

import { Sprite } from '#engine';
import { CARRIERS, PirTreCallRule } from '#fish/View/Game/pirateTreasure/PirTreCallRule';
import { Body } from '#kit';
import { Numbered, PirateRules } from '../../pirates/rules.tsx';

const RULES = [
  '攒够船舵，就可以在房间里召唤海盗船出航。',
  '海盗船会炮轰当前场景里的鱼，为您带回奖励。',
  '每次出航还会获得海盗积分，积分每天清零。',
  '凭海盗积分可以登上海盗宝藏榜。',
  '一天内多次出航，只计算最高的一次海盗积分。',
];

export default () => {
  const dlg = new PirTreCallRule();
  return (
    <PirateRules name="prefab_pirTre_call_rule" components={[dlg]} size={[720, 530]} heading="开船说明:">
      <Numbered lines={['在沿海码头捕获下面的鱼，有几率掉落船舵。']} />
      <node height={118}>
        {CARRIERS.map((_, i) => (
          <node x={150 * i - 225}>
            <Sprite frame={null} y={16} width={88} height={88} ref={s => dlg.icons.push(Object.assign(s, { fixedSize: true }))} />
            <Body y={-44} ref={l => dlg.names.push(l)} />
          </node>
        ))}
      </node>
      <Numbered lines={RULES} from={2} />
    </PirateRules>
  );
};

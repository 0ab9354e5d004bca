/*
 * Shows the treasure hunt rules in the shared pirate rules panel, one array entry per rule.
 */
import { Numbered, PirateRules } from '../../pirates/rules.tsx';

const RULES = [
  '海盗船出现在房间里时，击中它就有几率掉落藏宝图碎片。',
  '集齐9张碎片即可开启宝藏，获得丰厚奖励。',
  '开启宝藏还会获得宝藏积分，计入海盗宝藏榜。',
  '炮台倍率越高，击中时掉落碎片的几率越大。',
];

export default () => (
  <PirateRules name="prefab_pirTre_seek_rule" size={[720, 330]} heading="宝藏说明:">
    <Numbered lines={RULES} />
  </PirateRules>
);

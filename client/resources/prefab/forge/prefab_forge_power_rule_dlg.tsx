import { Sprite } from '#engine';
import { ForgePowerRuleView } from '#fish/View/Forge/ForgePowerRuleView';
import { BlueButton, Body, Caption, Dialog, Icon, Num } from '#kit';
import { Plate } from '../../fortune/parts.tsx';

const PICTURE = { y: 70, width: 640, height: 220 };
const WORDS = { y: -86, size: 22, lineHeight: 32, stress: true };

export default () => {
  const dlg = new ForgePowerRuleView();
  const page = { y: -168, onClick: dlg.onClickPage };
  return (
    <Dialog name="prefab_forge_power_rule_dlg" components={[dlg]} title="威力说明" size={[720, 480]}>
      <node ref={n => (dlg.icon1 = n)}>
        <Plate {...PICTURE}>
          {[1, 2, 3].map(power => (
            <node x={(power - 2) * 200}>
              <Sprite frame={`net/1_${power}`} y={24} />
              <Sprite frame={`bullet/1_${power}`} y={24} />
              <Caption text={`${power}倍威力`} y={-76} size={24} />
            </node>
          ))}
        </Plate>
        <Body {...WORDS} text={'威力越高，越容易捕获，最高可锻造至[3倍]。\n每发炮弹消耗[倍率×威力]鱼币，奖励不变。'} />
      </node>
      <node ref={n => (dlg.icon2 = n)}>
        <Plate {...PICTURE}>
          <Sprite frame="turret/base" x={-190} y={-30} />
          <Sprite frame="turret/gun_1" x={-190} y={-30} />
          <Sprite frame="kit/arrow_right" x={-90} />
          <Sprite frame="kit/ring_blue" scale={1.3}>
            <Icon frame="icon/power" size={50} />
          </Sprite>
          <Sprite frame="kit/arrow_right" x={90} />
          <Num tone="gold" text="x3" x={190} size={72} />
        </Plate>
        <Body {...WORDS} text={'在渔场中点击自己的[炮台]，再点击[威力]按钮，\n即可在已锻造的威力之间切换。'} />
      </node>
      <BlueButton text="上一页" x={-110} data="1" {...page} ref={b => (dlg.upPageBtn = b)} />
      <BlueButton text="下一页" x={110} data="2" {...page} ref={b => (dlg.nextPageBtn = b)} />
    </Dialog>
  );
};

import { Align, type Node, type NodeProps, Sprite, toNodes, view } from '#engine';
import { GuideSecondLayer } from '#fish/View/Game/Tips/GuideSecondLayer';
import { Caption, Hud, Icon, Num, Shade } from '#kit';
import { HANDLE, handleInset } from '../../room/menu.tsx';

type MarkProps = NodeProps & { ref: (node: Node) => void };

const Mark = ({ children, ...props }: MarkProps) => (
  <node active={false} {...props}>
    {toNodes(children)}
  </node>
);

/** A numbered hint. */
const Hint = ({ step, text, width, x = 0, y = 0 }: { step: number; text: string; width: number; x?: number; y?: number }) => (
  <Sprite frame="room/drawer" anchorX={0} x={x} y={y} width={width} height={92}>
    <Sprite frame="kit/ring_coral" x={6} y={30} width={54} height={54}>
      <Num text={step} y={1} />
    </Sprite>
    <Hud stress text={text} size={23} lineHeight={30} x={width / 2 + 4} />
  </Sprite>
);

const Round = ({ face, icon, text, x = 0, y = 0 }: { face: string; icon: string; text?: string; x?: number; y?: number }) => (
  <Sprite frame={`kit/ring_${face}`} x={x} y={y} width={80} height={80}>
    <Icon frame={icon} size={46} y={text ? 4 : 0} />
    {text && <Caption text={text} y={-30} />}
  </Sprite>
);
const Glow = () => <Sprite frame="kit/glow_gold" blend="add" width={190} height={190} />;

const SKILLS = [
  ['coral', 'icon/aim', '瞄准'],
  ['sky', 'icon/freeze', '冰冻'],
  ['green', 'icon/summon', '召唤'],
  ['violet', 'icon/speed', '狂暴'],
];

export default () => {
  const guide = new GuideSecondLayer();
  const inset = handleInset();
  return (
    <Align fill name="prefab_game_second_guide_layer" components={[guide]}>
      <Shade opacity={185} />
      <Hud text="点击任意位置继续" fill={0xbff0ff} y={view.height / 2 - 110} />
      <node x={-view.width / 2} y={-view.height / 2}>
        <Mark ref={n => (guide.firstStepIcon = n)}>
          <Hint step={1} text={'[点击]海面开炮\n[按住]可以连续开炮'} width={290} x={-145} />
          <Icon frame="icon/hand" x={170} y={-20} size={88} />
        </Mark>
        <Mark ref={n => (guide.secondStepIcon = n)}>
          <Hint step={2} text={'用贝壳[升级]炮台\n倍率越高，收获越多'} width={290} />
        </Mark>
        <Mark ref={n => (guide.secondStepUpItem = n)}>
          <Glow />
          <Round face="violet" icon="icon/guns" text="升级" />
        </Mark>
        <Mark ref={n => (guide.secondStepChangeTurret = n)}>
          <Hud stress text="[点击炮台]切换倍率" size={23} y={42} />
          <Sprite frame="kit/arrow_down" />
        </Mark>
        <Mark ref={n => (guide.thirdStepIcon = n)}>
          <Hint step={3} text={'捕获[黄金鱼]积攒积分\n可以寻宝赢大奖'} width={300} />
          <Icon frame="fish/icon/551" x={316} y={6} size={84} />
        </Mark>
        <Mark ref={n => (guide.fourthStepIcon = n)}>
          <Hint step={4} text={'使用[技能]\n大鱼更容易到手'} width={250} x={-125} y={128} />
          {SKILLS.map(([face, icon, text], i) => (
            <Round face={face} icon={icon} text={text} x={(i - 1.5) * 80} y={42} />
          ))}
        </Mark>
        <Mark ref={n => (guide.fifthStepIcon = n)}>
          <Hint step={5} text={'商城、图鉴和退出\n都在[菜单]里'} width={270} x={70} />
          <Sprite frame="kit/arrow_right" x={376} />
        </Mark>
        <Mark width={HANDLE} ref={n => (guide.fifthStepNaviItem = n)}>
          <Glow />
          <Sprite frame="room/handle" x={inset / 2} width={HANDLE + inset} />
          <Sprite frame="kit/arrow_left" x={4} scale={0.8} />
          {inset > 0 && <Sprite frame="room/menu" x={26 + inset / 2} />}
        </Mark>
      </node>
    </Align>
  );
};

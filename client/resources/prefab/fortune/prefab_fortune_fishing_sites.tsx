import { Armature, type ArmatureData, Button, forever, moveBy, Sprite, sequence } from '#engine';
import { FortuneFishingSites } from '#fish/View/Fortune/Angling/FortuneFishingSites';
import { BlueButton, Caption, Hud, Icon, Lock, Num, YellowButton } from '#kit';
import { propPicture } from '../../fortune/parts.tsx';

const ROD: ArmatureData = {
  first: 'GoFishing_float',
  parts: [
    { name: 'ripple', picture: 'fortune/angling/ripple', x: 46, y: -8, opacity: 0 },
    { name: 'rod', picture: 'fortune/angling/frb', x: -76, y: 0, anchorX: 10 / 140, anchorY: 10 / 110 },
    { name: 'float', parent: 'rod', picture: 'fortune/angling/float', x: 122, y: 86, anchorY: 1 },
  ],
  animations: {
    GoFishing_start: {
      seconds: 0.5,
      tracks: {
        rod: [
          { at: 0, angle: 55 },
          { at: 0.3, angle: -8 },
          { at: 0.5, angle: 0 },
        ],
        float: [
          { at: 0, angle: -110 },
          { at: 0.3, angle: 35 },
          { at: 0.5, angle: 0 },
        ],
      },
    },
    GoFishing_float: {
      seconds: 2,
      tracks: {
        rod: [
          { at: 0, angle: 0 },
          { at: 1, angle: -2.5 },
          { at: 2, angle: 0 },
        ],
        ripple: [
          { at: 0, scaleX: 0.3, scaleY: 0.3, opacity: 230 },
          { at: 2, scaleX: 1.3, scaleY: 1.3, opacity: 0 },
        ],
      },
    },
  },
};

const BUTTON = { y: -76, width: 150, height: 46, takesTurns: true };
const wriggle = () => forever(sequence(moveBy(0.25, 0, 10), moveBy(0.25, 0, -10)));

export default () => {
  const site = new FortuneFishingSites();
  return (
    <Button name="site" width={230} height={214} onClick={site.onClickSite} components={[site]}>
      <Sprite frame="fortune/angling/site" y={16} />
      <node ref={n => (site.contentNoOpen = n)}>
        <Lock x={36} y={12} scale={0.8} />
        <Hud text="提升炮台倍率后开放" y={-68} size={19} />
      </node>
      <node ref={n => (site.freeContainer = n)}>
        <YellowButton text="抛竿" {...BUTTON} onClick={site.onClickCast} />
      </node>
      <node ref={n => (site.waitContainer = n)}>
        <Armature figure={ROD} y={6} ref={a => (site.rod = a)} />
        <Caption x={-62} y={-10} size={19} ref={l => (site.rodName = l)} />
        <node ref={n => (site.fishing = n)}>
          <Icon frame="icon/time" x={-4} y={-37} size={24} />
          <Hud x={12} y={-37} size={20} align="left" ref={l => (site.timeLeft = l)} />
          <BlueButton name="quick" {...BUTTON} onClick={site.onClickCollect}>
            <Caption text="加速" x={-38} y={2} />
            <Icon frame={propPicture('fl')} x={6} y={3} size={32} />
            <Num x={22} y={2} size={20} align="left" ref={l => (site.fishLureNum = l)} />
          </BlueButton>
        </node>
        <node ref={n => (site.ready = n)}>
          <Sprite frame="fortune/angling/fish" x={46} y={14} ref={s => s.node.run(wriggle())} />
          <Hud text="鱼儿上钩了" x={46} y={-37} size={20} fill={0xffe27a} />
          <YellowButton text="收竿" {...BUTTON} onClick={site.onClickCollect} />
        </node>
      </node>
      <node y={BUTTON.y} ref={n => (site.handPlace = n)} />
    </Button>
  );
};

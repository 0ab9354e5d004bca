import { Button, Label, type Node, Sprite } from '#engine';
import { FishNobilityLevel } from '#fish/View/Nobility/FishNobilityLevel';
import { Body, Caption, Heading, Light, Progress, RoundButton, Row, STRIPES, YellowButton } from '#kit';
import { PropCells } from '../../common/awards.tsx';
import { Claim } from './claim.tsx';

const ROWS = 7;

export default () => {
  const page = new FishNobilityLevel();
  const Privilege = ({ at }: { at: number }) => {
    const text = <Body x={-250} align="left" size={22} />;
    const value = <Heading x={250} align="right" size={23} fill={0xe0700a} />;
    const row = (
      <node y={53 - 31 * at}>
        <Sprite frame="kit/stripe" width={560} height={30} color={at % 2 ? STRIPES.even : STRIPES.odd} />
        {[text, value]}
      </node>
    );
    page.privileges.push({ row, text: text.get(Label)!, value: value.get(Label)! });
    return row;
  };
  const Arrow = ({ step, ref }: { step: number; ref: (node: Node) => void }) => (
    <Button
      name={step < 0 ? 'before' : 'next'}
      x={step * 362}
      y={-36}
      width={90}
      height={140}
      press="scale"
      onClick={page.onArrow}
      data={String(step)}
      ref={b => ref(b.node)}
    >
      <Sprite frame={step < 0 ? 'kit/arrow_left' : 'kit/arrow_right'} />
    </Button>
  );
  return (
    <node name="prefab_nobility_level" components={[page]}>
      <node y={188}>
        <Sprite frame="nobility/velvet" width={846} height={128} />
        <Sprite frame="kit/glow_gold" x={-332} scale={0.6} blend="screen" opacity={150} />
        <Sprite x={-332} scale={0.7} ref={s => (page.icon = s)} />
        <Light rich x={-238} y={24} size={23} align="left" ref={l => (page.progressLabel = l)} />
        <Progress tone="yellow" x={-68} y={-22} width={344} ref={p => (page.bar = p)} />
        <Caption grouped x={-68} y={-22} size={19} ref={l => (page.expLabel = l)} />
        <YellowButton text="去充值" x={250} width={156} onClick={page.onCharge} />
        <RoundButton name="rule" icon="icon/question" r={24} x={376} onClick={page.onLevelRule} />
      </node>
      <Heading y={95} size={28} ref={l => (page.title = l)} />
      {Array.from({ length: ROWS }, (_, at) => (
        <Privilege at={at} />
      ))}
      <Arrow step={-1} ref={n => (page.leftArrow = n)} />
      <Arrow step={1} ref={n => (page.rightArrow = n)} />
      <Row y={-204} width={840} height={92} selected>
        <Heading text="解锁奖励：" x={-400} size={24} align="left" />
        <PropCells x={-272} anchorX={0} scale={0.72} ref={s => (page.awards = s)} />
        <Claim x={316} onClick={page.onGetAward} ref={c => (page.claim = c)} />
      </Row>
    </node>
  );
};

import { Sprite } from '#engine';
import { FortuneTaskItem } from '#fish/View/Fortune/Tasks/FortuneTaskItem';
import { Heading, Icon, Note, Num, Progress, Row, YellowButton } from '#kit';

export default () => {
  const item = new FortuneTaskItem();
  return (
    <Row name="prefab_fortune_task_item" width={838} height={76} components={[item]}>
      <Sprite frame="kit/frame_common" x={-372} y={1} scale={0.6} />
      <Icon x={-372} y={7} size={46} ref={s => (item.icon = s)} />
      <Num x={-372} y={-20} size={17} ref={l => (item.num = l)} />
      <Heading x={-322} y={17} size={23} align="left" ref={l => (item.des = l)} />
      <Progress x={-134} y={-15} width={380} label={l => (item.progressDes = l)} ref={p => (item.progressBar = p)} />
      <Icon frame="icon/power" x={120} y={1} size={44} />
      <Note text="活跃度" x={148} y={15} size={18} align="left" />
      <Heading x={148} y={-11} align="left" fill={0xe8640a} ref={l => (item.activeNum = l)} />
      <Note text="进行中" x={330} size={23} ref={l => (item.taskState = l.node)} />
      <YellowButton text="领取奖励" x={330} width={148} onClick={item.onClickAward} ref={b => (item.awardBtn = b)} />
    </Row>
  );
};

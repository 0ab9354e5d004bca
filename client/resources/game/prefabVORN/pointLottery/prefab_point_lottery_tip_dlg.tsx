/*
 * Builds a question dialog whose question, advice and button captions are filled in by its script.
 * This lets one dialog serve different questions. A long question shrinks to fit 620 by 36 instead
 * of running over the advice below it.
 */
import { PointLotteryTip } from '#fish/View/Game/PointLottery/PointLotteryTip';
import { Body, CheckBox, Dialog, GreenButton, Note, YellowButton } from '#kit';

export default () => {
  const dlg = new PointLotteryTip();
  return (
    <Dialog name="prefab_point_lottery_tip_dlg" title="温馨提示" size={[700, 310]} components={[dlg]}>
      <Body rich text="" size={23} y={58} width={620} height={36} overflow="shrink" ref={l => (dlg.question = l)} />
      <Note text="" size={21} y={20} ref={l => (dlg.advice = l)} />
      <CheckBox name="check" text="今天不再提示" x={-62} y={-26} ref={t => (dlg.toggle = t)} />
      <GreenButton name="no" x={-110} y={-88} onClick={dlg.onClose} caption={l => (dlg.noText = l)} />
      <YellowButton name="yes" x={110} y={-88} onClick={dlg.onConfirm} caption={l => (dlg.yesText = l)} />
    </Dialog>
  );
};

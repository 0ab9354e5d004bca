/*
 * Shows the lottery rules as one text joined with line breaks. The numbers are part of the
 * strings, so moving a rule means renumbering by hand.
 */
import { Dialog, Heading, LongText } from '#kit';
import { BaseDialog } from '#main/Common/BaseDialog';

const RULES = [
  '1.捕获黄金鱼可以额外获得黄金积分',
  '2.积攒一定数量的积分可以参与寻宝',
  '3.积分积攒的越多，可开启的宝藏等级越高',
  '4.积分不会清零，各场次之间可共享',
  '5.黄金鱼数量和积分同时满足条件才可以参与寻宝',
  '6.黄金鱼种类可在游戏中【帮助-图鉴】查看',
  '7.抽中奖券时，会100%返还消耗的黄金积分',
];

export default () => (
  <Dialog name="prefab_point_lottery_help" title="提示" size={[600, 430]} components={[new BaseDialog()]}>
    <Heading text="规则说明" y={126} />
    <LongText text={RULES.join('\n')} x={-240} y={96} width={490} size={21} lineHeight={38} />
  </Dialog>
);

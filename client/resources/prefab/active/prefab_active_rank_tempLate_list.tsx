/*
 * Builds a ranking page that has two faces: a ranked list under a header, and a class invitation.
 * The page component is created first and handed to the header and the invitation, which register
 * their own components on it as they are built. Rows are made separately by a factory, and the
 * page's render callback works with the list. The header and rows share one table of column
 * positions.
 */
import { List, Sprite } from '#engine';
import { CheckBox } from '#fish/Common/Controls/CheckBox';
import { FISH_ACTIVE_AVATAR_DEFAULT } from '#fish/Core/AppRes';
import { AnnualNafuRankPool } from '#fish/View/Active/nafuPools';
import { ActiveRanktemplateClass } from '#fish/View/Active/Rank/ActiveRanktemplateClass';
import { ActiveRanktemplateHeadCell } from '#fish/View/Active/Rank/ActiveRanktemplateHeadCell';
import { ActiveRanktemplateNorCell } from '#fish/View/Active/Rank/ActiveRanktemplateNorCell';
import { RankTempLate } from '#fish/View/Active/Rank/RankTempLate';
import { beat } from '#fish/View/Hall/Beat';
import { Body, Caption, GreenButton, Heading, Icon, Light, Medal, Note, Num, Plaque, Portrait, Row, YellowButton } from '#kit';
import { BANNER, PAGE, Pill, ROW, RuleButton, TimePill } from '../../active/parts.tsx';
import { PropCells } from '../../common/awards.tsx';
import Selector from '../common/prefab_check_box.tsx';

const BEAN = 'icon/bean';
/**
 * Column positions used by both the header titles and the row cells, so a change here moves the
 * two together. The player column is left-aligned, so -206 is its left edge; the other values are
 * centres.
 */
const X = { place: -368, face: -268, player: -206, rate: 104, awards: 300 };

const Head = ({ page }: { page: RankTempLate }) => {
  // The inner assignment stores the component on the page and in head at once, so the page and
  // this markup work with the same instance.
  const head = (page.headCell = new ActiveRanktemplateHeadCell());
  const pool = new AnnualNafuRankPool();
  // The selector is called as a plain function because its node is needed before the header
  // markup: the CheckBox component is read from it first, and the node is then placed as the
  // header's last child.
  const selector = Selector({ x: 318, y: -30 });
  // The assertion holds because the check box prefab puts a CheckBox on its root node.
  head.checkBox = selector.get(CheckBox)!;
  const fact = { size: 19, align: 'left', height: 30, overflow: 'shrink' } as const;
  // With y at minus half of 213, the header's top edge lies at y 0. The z of 1 keeps it above the
  // rows, which matters for the drop-down: its list reaches 199 below the selector's centre at
  // -30, so to -229, while the header ends at -106.5. Without it, rows could cover the open
  // choices. The bean pool pill starts inactive and lies where the prop button and its timer are.
  return (
    <node name="headCell" y={-106.5} z={1} width={PAGE.width} height={213} components={[head]}>
      <Sprite {...BANNER} y={24.5} ref={s => (head.sprite = s)} />
      <Pill x={-106} y={-33} width={618}>
        <Light {...fact} x={-294} width={176} ref={l => (head.time = l)} />
        <Light {...fact} x={-108} width={136} text="排名:未上榜" fill={0xffe27a} ref={l => (head.rank = l)} />
        <Light {...fact} x={40} width={256} fill={0xffe27a} ref={l => (head.score = l)} />
      </Pill>
      <RuleButton y={76} onClick={page.onClickRule} ref={n => (head.ruleBtn = n)} />
      <GreenButton
        text="使用道具>>"
        x={343}
        y={24}
        width={150}
        height={44}
        onClick={head.onClickUseProp}
        ref={b => (head.doubleCardBtn = b.node)}
      />
      <Caption x={424} y={24} size={18} align="right" ref={l => (head.doubleCradTime = l)} />
      <Pill x={318} y={24} width={200} height={38} active={false} components={[pool]} ref={n => (head.nafuRankPool = n)}>
        <Icon frame={BEAN} x={-80} size={40} />
        <Num text="0" x={86} align="right" tone="gold" size={28} ref={l => (pool.num = l)} />
      </Pill>
      <Sprite frame="kit/row_head" y={-83} width={ROW + 4} height={40}>
        <Light text="排名" x={X.place} />
        <Light text="头像" x={X.face} />
        <Light text="玩家信息" x={X.player} align="left" />
        <Light x={X.rate} ref={l => (head.txt5 = l)} />
        <Light text="奖励" x={X.awards} />
      </Sprite>
      {selector}
    </node>
  );
};

const row = () => {
  const cell = new ActiveRanktemplateNorCell();
  // The index is the place minus one, so badges[0] is the medal for first place. The medals share
  // their x with the RankNor heading, so a row has to show either one medal or the number.
  cell.badges = ([1, 2, 3] as const).map(place => <Medal place={place} x={X.place} />);
  // The cell component sits on the inner Row, not on the outer node, which only adds 10 of spacing
  // to the 114 height. The prop awards and the bean share take the same column, as two ways to
  // show a reward.
  return (
    <node width={PAGE.width} height={124}>
      <Row name="norCell" width={ROW} height={114} components={[cell]}>
        {cell.badges}
        <Heading x={X.place} size={36} ref={l => (cell.RankNor = l)} />
        <Portrait x={X.face} size={88} rim="steel" face={FISH_ACTIVE_AVATAR_DEFAULT} avatar={a => (cell.avatar = a)} />
        <Heading x={X.player} y={18} width={210} height={38} overflow="shrink" align="left" ref={l => (cell.nick = l)} />
        <Note grouped x={X.player} y={-20} size={22} align="left" ref={l => (cell.value = l)} />
        <Heading grouped x={X.rate} size={24} fill={0x1270d4} ref={l => (cell.rate = l)} />
        <PropCells x={X.awards} scale={0.78} ref={s => (cell.layOut = s)} />
        <node x={X.awards} ref={n => (cell.nafuBean = n)}>
          <Icon frame={BEAN} y={18} size={52} />
          <Body y={-28} ref={l => (cell.nafuPer = l)} />
        </node>
      </Row>
    </node>
  );
};

const Class = ({ page }: { page: RankTempLate }) => {
  // Registered on the page in the same step, so Class must be given a page that already exists.
  const invitation = (page.midAutumnClass = new ActiveRanktemplateClass());
  // The three period plaques overlap and start inactive. Index 0 stands for the first period, so
  // the third one is timeList[2].
  invitation.timeList = ['第一期', '第二期', '第三期'].map(text => <Plaque small text={text} x={-226} y={-10} active={false} />);
  return (
    <Sprite frame="active/class" active={false} components={[invitation]}>
      {invitation.timeList}
      <TimePill x={-226} y={-78} label={l => (invitation.timeTxt = l)} />
      <YellowButton text="进入学堂" x={-226} y={-160} width={220} height={64} components={[beat()]} onClick={page.onClickJoin} />
      <RuleButton x={-357} y={232} onClick={page.onClickRule} />
    </Sprite>
  );
};

export default () => {
  const page = new RankTempLate();
  // The list and the invitation both start inactive, so the page is blank until RankTempLate
  // activates one. The header is a child of the list, so it is hidden and shown with it.
  return (
    <node name="prefab_active_rank_tempLate_list" {...PAGE} components={[page]}>
      <List {...PAGE} active={false} row={row} onRender={page.onRefreshItem} ref={l => (page.scrollView = l)}>
        <Head page={page} />
      </List>
      <Class page={page} />
    </node>
  );
};

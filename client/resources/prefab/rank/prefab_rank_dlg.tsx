/*
 * Builds the ranking dialog: tabs on the left, a title row with two alternative lists beside them,
 * and the player's own rank with two buttons at the bottom. The dialog component receives the
 * nodes through refs, and gets functions that make tabs, the pool panel and lines. Both lists use
 * the same row function and render handler.
 */
import { Button, Layout, List, Sprite } from '#engine';
import { RankDialog } from '#fish/View/Rank/RankDialog';
import { RankItem } from '#fish/View/Rank/RankItem';
import { BlueButton, Caption, type Columns, Dialog, Gold, Hud, Light, TabButton, YellowButton } from '#kit';
import { EmptyNotice, RankLine } from '../../common/lists.tsx';
import { PlayerCard } from '../../common/userPanel.tsx';
import Pool from './prefab_rank_pool_panel.tsx';

const WIDTH = 840;
/**
 * The widths add up to WIDTH. The titles are empty because the header is placed by hand: its
 * labels at -360 and 185 are the centres of the first and third columns, so move them when a width
 * changes.
 */
const COLUMNS: Columns = [
  ['', 120],
  ['', 390],
  ['', 190],
  ['', 140],
];
const ARROW = 'hall/rankingListVORN/fish_ranking_list';

/**
 * The whole line is a button. The up and down arrows share x 322 in the last column, and the item
 * component holds both to show the one that applies.
 */
function Line() {
  const item = new RankItem();
  return (
    <Button width={WIDTH} height={52} onClick={item.onClick} components={[item]}>
      <RankLine columns={COLUMNS} ref={row => (item.line = row)}>
        <Sprite frame={`${ARROW}_green_up_vorn`} x={322} ref={s => (item.up = s.node)} />
        <Sprite frame={`${ARROW}_red_down_vorn`} x={322} ref={s => (item.down = s.node)} />
        <Hud x={344} size={25} align="left" ref={l => (item.changeLabel = l)} />
      </RankLine>
    </Button>
  );
}

export default () => {
  const dlg = new RankDialog();
  // Passed as functions, so a call builds a new tab or panel.
  dlg.labelBtn = () => <TabButton />;
  dlg.poolPanel = Pool;
  // Shared by both lists, which start inactive. They hang from y 196; the pool list is 78 shorter
  // and ends at -126, above rightContainer at -166. A 70-high panel centred there reaches up to
  // -131.
  const list = { width: WIDTH, anchorY: 1, gap: 2, row: Line, onRender: dlg.onUpdateItem, active: false };
  return (
    <Dialog name="prefab_rank_dlg" components={[dlg]} title="排行榜" size="L" well={{ left: 190, bottom: 92 }}>
      <Sprite frame="rank/cup" x={-438} y={-208} />
      <Layout flow="down" gap={10} x={-438} y={238} anchorY={1} ref={l => (dlg.leftContainer = l.node)} />
      <node x={83}>
        <Sprite frame="kit/row_head" y={218} width={WIDTH} height={40} ref={s => (dlg.titleNode = s.node)}>
          <Light text="排名" x={-360} size={20} />
          <Light text="头像" x={-274} size={20} />
          <Light text="昵称" x={-206} size={20} />
          <Light x={185} size={20} ref={l => (dlg.titleDes = l)} />
        </Sprite>
        <List {...list} y={196} height={400} ref={l => (dlg.scrollView = l)} />
        <List {...list} y={196} height={322} ref={l => (dlg.poolScrollView = l)} />
        <node y={-166} ref={n => (dlg.rightContainer = n)} />
        <EmptyNotice text="排行榜数据统计中..." y={20} ref={n => (dlg.noneNode = n)} />
        <node y={-247}>
          <Caption text="我的排名:" x={-424} size={25} align="left" />
          <Gold x={-308} size={28} align="left" ref={l => (dlg.rankLabel = l)} />
          <Light x={36} size={19} fill={0xbfe6ff} ref={l => (dlg.updateLabel = l)} />
          <Layout x={436} anchorX={1}>
            <BlueButton text="奖池规则" width={150} onClick={dlg.onClickRule} ref={b => (dlg.ruleBtn = b.node)} />
            <YellowButton text="查看奖励" width={150} onClick={dlg.onClickAward} ref={b => (dlg.awardBtn = b.node)} />
          </Layout>
        </node>
      </node>
      <PlayerCard z={1} ref={p => (dlg.userPanel = p)} />
    </Dialog>
  );
};

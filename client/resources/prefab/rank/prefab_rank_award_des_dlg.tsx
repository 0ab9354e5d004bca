/*
 * Builds the dialog that explains which ranks win which awards. Three levels nest here: the
 * dialog's list makes prize rows, and a prize row gets a function that makes its awards. Each
 * level has its own component, which holds the labels and icons to fill.
 */
import { Layout, List } from '#engine';
import { RankAwardDesDlg } from '#fish/View/Rank/RankAwardDesDlg';
import { RankAwardDlgItem, RankAwardItem } from '#fish/View/Rank/RankAwardDlgItem';
import { Body, Dialog, Heading, Icon, Medal, Plaque, Row, TableHead } from '#kit';

const WIDTH = 690;

/**
 * One icon with its count; a call makes a new component, so awards don't share state.
 */
function Award() {
  const item = new RankAwardItem();
  return (
    <node width={164} height={60} components={[item]}>
      <Icon x={-50} size={52} ref={s => (item.icon = s)} />
      <Heading grouped x={-18} size={23} align="left" ref={l => (item.count = l)} />
    </node>
  );
}

/**
 * The medals for places 1 to 3 and the range label share x -260, the centre of the 170-wide first
 * column: -345 + 85. The row component holds them all, so it can choose what is visible.
 */
function Prize() {
  const item = new RankAwardDlgItem();
  item.awardItem = Award;
  item.crowns = ([1, 2, 3] as const).map(place => <Medal place={place} x={-260} scale={0.76} />);
  return (
    <node width={WIDTH} height={70} components={[item]}>
      <Row width={WIDTH - 8} height={62} />
      {item.crowns}
      <Heading x={-260} size={24} ref={l => (item.range = l)} />
      <Layout x={-166} anchorX={0} ref={l => (item.awards = l.node)} />
    </node>
  );
}

export default () => {
  const dlg = new RankAwardDesDlg();
  return (
    <Dialog name="prefab_rank_award_des_dlg" components={[dlg]} size={[760, 540]}>
      <Plaque text="提示" width={270} y={260} caption={l => (dlg.titile = l)} />
      <Body y={190} ref={l => (dlg.text = l)} />
      <TableHead
        y={146}
        columns={[
          ['名次', 170],
          ['奖励', WIDTH - 170],
        ]}
      />
      <List
        y={122}
        anchorY={1}
        width={WIDTH}
        height={362}
        row={Prize}
        onRender={dlg.onUpdateItem}
        ref={l => (dlg.listNode = l)}
      />
    </Dialog>
  );
};

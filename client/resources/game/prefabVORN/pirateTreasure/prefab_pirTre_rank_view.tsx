/*
 * Builds the treasure leaderboard page and the row that its list repeats. The list calls Band for
 * its rows and passes them to view.onUpdateItem, so the rank data arrives after the nodes exist.
 * The refs hand each label, button and container to the view or row script while the tree is
 * built. The three column widths, 150 + 400 + 290, add up to the 840 of the list and the row, so
 * change them together.
 */
import { Button, List, Sprite } from '#engine';
import { PirTreRankItem, PirTreRankView } from '#fish/View/Game/pirateTreasure/PirTreRankView';
import { BlueButton, Body, Heading, Light, Medal, Portrait, RoundButton, Row, TableHead } from '#kit';
import { PropCells } from '../../../common/awards.tsx';
import { EmptyNotice } from '../../../common/lists.tsx';
import { PlayerCard } from '../../../common/userPanel.tsx';

function Band() {
  const item = new PirTreRankItem();
  // Index 0 is first place. The medals and the rank number share x = -345, so only one of them can
  // be readable in a row.
  item.crowns = ([1, 2, 3] as const).map(place => <Medal place={place} x={-345} />);
  // Shared by both score labels. The row has two name and score pairs at the same heights: one at
  // x = -150, beside the portrait, and one at x = -234, over the portrait's place.
  const score = { align: 'left', y: -18, fill: 0x1270d4 } as const;
  return (
    <node name="prefab_pirTre_rank_item" width={840} height={100} components={[item]}>
      <Row width={830} height={90} />
      {item.crowns}
      <Heading x={-345} size={28} ref={l => (item.RankNor = l)} />
      <Button name="headBtn" x={-200} width={76} height={76} onClick={item.onClick} ref={b => (item.headBtn = b)}>
        <Sprite frame="room/ghost" scale={0.85} y={-2} />
        <Portrait avatar={a => (item.headIcon = a)} />
      </Button>
      <Heading align="left" x={-150} y={16} width={270} height={36} overflow="shrink" ref={l => (item.nick = l)} />
      <Body x={-150} {...score} ref={l => (item.allScore = l)} />
      <Heading align="left" x={-234} y={16} ref={l => (item.rankTxt = l)} />
      <Body x={-234} {...score} ref={l => (item.rankAllScore = l)} />
      <PropCells x={275} scale={0.72} ref={strip => (item.layOut = strip)} />
    </node>
  );
}

/**
 * The refs for desScores push in order, so index 0 is the top line: y = 32, then 0, then -32.
 */
export default () => {
  const view = new PirTreRankView();
  return (
    <node name="prefab_pirTre_rank_view" components={[view]}>
      <TableHead
        columns={[
          ['排名', 150],
          ['玩家信息', 400],
          ['奖励内容', 290],
        ]}
        y={230}
      />
      <List y={12} width={840} height={388} row={Band} onRender={view.onUpdateItem} ref={l => (view.listNode = l)} />
      <EmptyNotice text="排行榜数据统计中..." y={20} ref={n => (view.noneNode = n)} />
      <RoundButton name="help" icon="icon/question" r={23} x={-386} y={-222} onClick={view.onClickHelp} />
      <Heading align="left" x={-350} y={-222} ref={l => (view.curRank = l)} />
      <BlueButton text="规则说明" x={330} y={-222} onClick={view.onClickRule} />
      <Sprite
        name="desBg"
        frame="room/drawer"
        x={-256}
        y={-128}
        width={320}
        height={124}
        active={false}
        ref={s => (view.desBg = s.node)}
      >
        {[0, 1, 2].map(i => (
          <Light align="left" x={-138} y={32 - 32 * i} ref={l => view.desScores.push(l)} />
        ))}
      </Sprite>
      <PlayerCard x={-83} ref={card => (view.userPanel = card)} />
    </node>
  );
};

/*
 * Builds a ranking page and connects it with its controller `page`. The refs store the list, the
 * notice for an empty ranking and the label with the player's rank in `page`, while `List` creates
 * its rows with `row` and has them filled by `page.onUpdateItem`. The header and the rows share
 * `columns`, so they line up.
 */
import { List } from '#engine';
import { type WorldBossRankList, WorldBossRankListItem } from '#fish/View/Game/WorldBoss/rankLists';
import { BlueButton, type Columns, Heading, Icon, Note, TableHead } from '#kit';
import { EmptyNotice, RankLine } from '../../common/lists.tsx';

/** A page with a ranking. `awardAt` is the position of the award's picture in each row. */
export const RankPage = ({
  name,
  page,
  columns,
  awardAt,
}: {
  name: string;
  page: WorldBossRankList;
  columns: Columns;
  awardAt?: number;
}) => {
  const row = () => {
    // Created before the line, because the ref of the icon writes into it. Without `awardAt`, its
    // `icon` isn't set here.
    const item = new WorldBossRankListItem();
    const line = (
      <RankLine columns={columns}>
        {awardAt !== undefined && <Icon x={awardAt} size={40} width={40} height={40} ref={s => (item.icon = s)} />}
      </RankLine>
    );
    line.addComponent(item);
    return line;
  };
  // `onUpdateItem` and `onClick` are handed over as bare functions, so they can't rely on being
  // called on `page`.
  return (
    <node name={name} components={[page]}>
      <TableHead columns={columns} y={230} />
      <List y={14} width={840} height={388} row={row} onRender={page.onUpdateItem} ref={l => (page.scrollView = l)} />
      <EmptyNotice text="排行榜数据统计中..." y={20} ref={n => (page.noneNode = n)} />
      <Heading text="我的排名:" align="left" x={-410} y={-220} />
      <Heading name="myRank" align="left" x={-286} y={-220} fill={0x1270d4} ref={l => (page.myRank = l)} />
      <Note text="榜单每30分钟刷新，00:00:00重置榜单" align="right" x={236} y={-220} />
      <BlueButton name="rule" text="规则说明" x={334} y={-220} onClick={page.onClick} />
    </node>
  );
};

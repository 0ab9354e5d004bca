/*
 * Builds the page for creating a team: a scrolling list of rooms above a bar with the duration and
 * the create button. The list starts empty; TeamCreateView gets the content layout and the Room
 * function to fill it with.
 */
import { Button, Layout, ScrollView, Sprite } from '#engine';
import { TeamCreateRoomItem } from '#fish/View/Team/TeamCreateRoomItem';
import { TeamCreateView } from '#fish/View/Team/TeamCreateView';
import { Body, Heading, Icon, Note, RoundButton, Row, Tag, YellowButton } from '#kit';

/**
 * Creates a room entry with its own TeamCreateRoomItem. The selected row lies over the plain one
 * and starts hidden, so selecting means activating selectFrame. The button is 112 high but its
 * rows 100, which leaves 12 between entries, as the list layout sets no gap.
 */
function Room() {
  const item = new TeamCreateRoomItem();
  return (
    <Button width={810} height={112} onClick={item.onClickItem} components={[item]}>
      <Row width={810} height={100} />
      <Row width={810} height={100} selected active={false} ref={s => (item.selectFrame = s.node)}>
        <Sprite frame="kit/check_on" x={366} scale={1.3} />
      </Row>
      <Sprite x={-310} ref={s => (item.icon = s)} />
      <Heading x={-200} y={18} size={30} align="left" ref={l => (item.roomName = l)} />
      <Note x={-200} y={-22} size={22} align="left" ref={l => (item.multiple = l)} />
      <Note text="推荐" x={60} size={22} />
      <Icon frame="icon/coin" x={110} size={36} />
      <Heading x={136} size={25} align="left" ref={l => (item.money = l)} />
    </Button>
  );
}

export default () => {
  const page = new TeamCreateView();
  page.roomItem = Room;
  // Anchored at the top, so that the list grows downwards as rooms are added.
  page.content = <Layout flow="down" anchorY={1} />;
  return (
    <node name="prefab_team_create_view" components={[page]}>
      <ScrollView y={38} width={850} height={450} content={page.content} />
      <node y={-228}>
        <Layout x={-400} anchorX={0} gap={10}>
          <Body text="房间持续" size={24} />
          <Heading fill={0x1270d4} ref={l => (page.durationLabel = l)} />
          <RoundButton name="more" icon="icon/question" r={22} onClick={page.onClickMoreDetail} />
        </Layout>
        <Tag text="限时免费创建" tone="green" x={110} />
        <YellowButton name="create" text="创建小队" x={304} width={200} onClick={page.onClickCreateTeam} />
      </node>
    </node>
  );
};

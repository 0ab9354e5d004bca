/*
 * Builds the team dialog with four member places, a tip and a time label. Each place has its own
 * GameTeamMemberItem, and the GameTeamDetail collects these items in slots, so it works with
 * members as objects and not with their nodes.
 */
import { Button, type NodeProps, Sprite } from '#engine';
import { GameTeamDetail } from '#fish/View/Team/GameTeamDetail';
import { GameTeamMemberItem } from '#fish/View/Team/GameTeamMemberItem';
import { Dialog, Heading, Icon, Light, Note, Plaque, Portrait, Row } from '#kit';

/**
 * ref is taken out of the props because it must receive the item; passed on with the rest, it
 * would be given the node instead. Both states are built at once: the vacant one with the invite
 * button is shown first and playerNode starts hidden.
 */
function Member({ ref, ...props }: NodeProps & { ref: (item: GameTeamMemberItem) => void }) {
  const item = new GameTeamMemberItem();
  // Runs before the tree below exists, so the callback may store the item but can't yet use its
  // nodes or labels.
  ref(item);
  return (
    <node {...props} components={[item]}>
      <Row width={186} height={270} />
      <node ref={n => (item.emptyNode = n)}>
        <Button name="invite" y={40} width={110} height={110} press="scale" onClick={item.onClickInviteBtn}>
          <Sprite frame="team/vacant" />
        </Button>
        <Note text="位置空缺..." y={-52} size={22} />
      </node>
      <node active={false} ref={n => (item.playerNode = n)}>
        <Portrait y={66} size={104} avatar={a => (item.avatar = a)} />
        <Heading y={-10} size={23} width={170} height={34} overflow="shrink" ref={l => (item.nick = l)} />
        <Note y={-40} ref={l => (item.tamsuId = l)} />
        <Sprite frame="kit/money_bar" y={-94} width={174} height={42}>
          <Light text="获得" x={-52} size={19} />
          <Light grouped x={22} size={24} width={104} height={32} overflow="shrink" ref={l => (item.winnings = l)} />
        </Sprite>
      </node>
    </node>
  );
}

export default () => {
  const dlg = new GameTeamDetail();
  // The places are centred at -297, -99, 99 and 297; with rows 186 wide that leaves 12 between
  // neighbours.
  return (
    <Dialog name="prefab_team_detail_dlg" components={[dlg]} size={[860, 440]}>
      <Plaque text="小队号：" width={370} y={210} caption={l => (dlg.title = l)} />
      {[0, 1, 2, 3].map(i => (
        <Member x={(i - 1.5) * 198} y={12} ref={item => dlg.slots.push(item)} />
      ))}
      <Note x={-386} y={-162} size={21} align="left" ref={l => (dlg.tip = l)} />
      <Icon frame="icon/rest" x={246} y={-162} size={38} />
      <Heading x={274} y={-162} align="left" ref={l => (dlg.timeLabel = l)} />
    </Dialog>
  );
};

/*
 * Builds a card with a player's portrait, name and ID, and a row for emoji buttons that starts
 * empty. RoleInfoDetail gets these nodes through refs, together with the Emoji function for the
 * buttons. The card starts hidden.
 */
import { Button, Layout } from '#engine';
import { RoleEiItem } from '#fish/View/Game/Role/RoleEiItem';
import { RoleInfoDetail } from '#fish/View/Game/Role/RoleInfoDetail';
import { Body, Heading, Icon, Note, Panel, Portrait } from '#kit';

/** A button for an emoji, with the number of cards or the price in shells. */
const Emoji = () => {
  // Each emoji has its own RoleEiItem. The price with its shell and the card count share the line
  // at y = -31 and would overlap, so only one of them should be visible at a time.
  const item = new RoleEiItem();
  return (
    <node width={64} height={84} components={[item]}>
      <Button frame="kit/ring_sky" y={12} width={66} height={66} press="scale" onClick={item.onClick}>
        <Icon size={44} ref={s => (item.eiIcon = s)} />
      </Button>
      <Icon frame="icon/shell" x={-12} y={-31} size={24} ref={s => (item.conchIcon = s.node)} />
      <Body text="2" x={12} y={-31} ref={l => (item.eiCostNum = l)} />
      <Body text="0" y={-31} ref={l => (item.eiNum = l)} />
    </node>
  );
};

/** Information about a player, with emojis to throw at them. */
export default () => {
  // The portrait is built before the tree because the same node is both stored in nodeHead and
  // placed in the panel.
  const detail = new RoleInfoDetail();
  detail.eiItem = Emoji;
  const portrait = <Portrait size={66} x={-112} y={46} />;
  detail.nodeHead = portrait;
  return (
    <node name="prefab_game_userinfo" width={330} height={204} active={false} components={[detail]}>
      <Panel size={[330, 204]} well={{ left: 14, top: 14, right: 14, bottom: 14 }} ref={n => (detail.nodeBg = n)}>
        {portrait}
        <Heading
          text=""
          x={-68}
          y={58}
          size={23}
          align="left"
          width={206}
          height={32}
          overflow="shrink"
          ref={l => (detail.lblNick = l)}
        />
        <Note text="ID" x={-68} y={32} align="left" />
        <Note text="" x={-44} y={32} align="left" ref={l => (detail.lblId = l)} />
        <Layout gap={8} y={-40} ref={l => (detail.eiLayout = l.node)} />
      </Panel>
    </node>
  );
};

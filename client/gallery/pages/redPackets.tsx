/*
 * Builds a strategy list and two red packets from the game's own view classes and gives them
 * made-up data. Each builder creates the component first, and refs in its tree then fill in the
 * nodes that the component works on. Data is handed over after the tree stands, when those refs
 * are set.
 */
import { Button, Clips, type Key, List, Sprite } from '#engine';
import { RedPacketItem } from '#fish/View/RedPacket/RedPacketItem';
import { RedPacketStrategy, RPStrategyItem } from '#fish/View/RedPacket/RedPacketStrategy';
import { Gold, Heading, Icon, Note, Panel, Row, Tag, YellowButton } from '#kit';

/** Red-packet views that the game doesn't open from a prefab. */

function way() {
  // `way` is the list's row builder, so each row it makes has its own item and shares no state
  // with the others.
  const item = new RPStrategyItem();
  return (
    <node width={540} height={84} components={[item]}>
      <Row width={530} />
      <Icon x={-220} size={56} ref={s => (item.icon = s)} />
      <Heading x={-176} y={14} size={23} align="left" ref={l => (item.title = l)} />
      <Note text="剩余：" x={-176} y={-14} align="left" ref={l => (item.des = l)} />
      <Note y={-14} align="left" fill={0xde2b34} ref={l => (item.times = l)} />
      <YellowButton text="前往" x={196} width={110} height={46} onClick={item.onClick} ref={b => (item.btn = b.node)} />
      <node x={196} ref={n => (item.state = n)}>
        <Tag text="已领完" tone="green" />
      </node>
    </node>
  );
}

/**
 * `AWAY` narrows a side to nothing by 0.15 and `BACK` widens one from 0.15 to 0.3, so the sides
 * swap at the moment when neither has any width. A length of 9 at rate 30 gives the same 0.3.
 */
const AWAY: Key[] = [
  { at: 0, scaleX: 1 },
  { at: 0.15, scaleX: 0 },
];
const BACK: Key[] = [
  { at: 0.15, scaleX: 0 },
  { at: 0.3, scaleX: 1 },
];

function packet(x: number, amount?: number) {
  const item = new RedPacketItem();
  const clips = new Clips();
  // The tracks go by the names `front` and `rear` of the sprites below. Closing uses the same keys
  // with the sides exchanged.
  clips.clips = {
    red_packet: { rate: 30, length: 9, tracks: { front: AWAY, rear: BACK } },
    red_packet_close: { rate: 30, length: 9, tracks: { front: BACK, rear: AWAY } },
  };
  const node = (
    <Button x={x} width={150} height={170} components={[clips, item]} onClick={item.showFront}>
      <Sprite
        name="front"
        frame="common/redPacketVORN/fish_red_packet_common_icon_vorn"
        width={222}
        height={170}
        ref={s => (item.front = s.node)}
      />
      <Sprite name="rear" frame="kit/frame_precious" scaleX={0} ref={s => (item.rear = s.node)}>
        <Gold size={34} ref={l => (item.label = l)} />
      </Sprite>
    </Button>
  );
  // Has to follow the tree, whose refs set the label and both sides. Without an amount the packet
  // stays as built, with the rear hidden by `scaleX={0}`.
  if (amount) item.showMoney(amount, 0.05);
  return node;
}

export default () => {
  const strategy = new RedPacketStrategy();
  const page = (
    <node>
      <Panel x={-240} size={[620, 370]} title="红包攻略" components={[strategy]}>
        <List y={-14} width={540} height={270} row={way} onRender={strategy.onUpdateItem} ref={l => (strategy.list = l)} />
      </Panel>
      {packet(240)}
      {packet(440, 8.8)}
    </node>
  );
  strategy.info = {
    list: [
      { type: 1, name: '捕获红包鱼', room: [3101], lt: 3 },
      { type: 1, name: '挑战海神', room: [1103], lt: 0 },
      { type: 2, name: '新手嘉年华', aid: 1, lm: 1250 },
    ],
  };
  return page;
};

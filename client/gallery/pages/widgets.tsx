/*
 * Shows a scrolling list of records, a ring of three cards and a panel of settings widgets. One
 * component owns the helpers behind the list and the ring. The page creates that component first,
 * the JSX then fills in the helpers' fields through ref callbacks, and the component's lifecycle
 * methods set the row count and the starting scroll positions.
 */
import { Align, Component, Label, ScrollView, Sprite } from '#engine';
import { ScrollHelper } from '#fish/Common/Lists/ScrollHelper';
import { UIScrollSelect } from '#fish/Common/Lists/UIScrollSelect';
import { Body, Caption, Heading, Note, Panel, Row, TwoLines } from '#kit';
import { OnOff, TargetBar } from '../../resources/common/widgets.tsx';
import Slider from '../../resources/prefab/common/prefab_custom_slider.tsx';

/** Widgets that need a view around them. */
class Owner extends Component {
  list = new ScrollHelper();
  ring = new UIScrollSelect();

  override onLoad(): void {
    super.onLoad();
    const { list } = this;
    list.Num = 40;
    list.ItemNum = 6;
    // The index counts from zero, so index 0 writes 记录 1 and the last of the 40 rows writes 记录 40.
    list.setOnScrollFun((node, index) => {
      node.child('lines')!.child('title')!.get(Label)!.text = `记录 ${index + 1}`;
    });
  }
  override start(): void {
    super.start();
    // The 82 is the row distance given to the list in Records, so this scrolls by 12.5 rows, or
    // 1025 units, and stops halfway through a row. Change both numbers together. Scheduling it
    // puts the scroll after start has returned.
    this.scheduleOnce(() => this.list.Scroll!.scrollTo({ x: 0, y: 82 * 12.5 }));
    this.ring.scrollToRight();
  }
}

const Records = ({ owner: { list } }: { owner: Owner }) => (
  <Panel size={[420, 420]} title="记录" x={-390} y={120}>
    <ScrollView
      width={372}
      height={344}
      y={-14}
      components={[list]}
      ref={s => {
        // These fields can only be set here, since the scroll view and its content do not exist
        // until the element is made.
        Object.assign(list, { Scroll: s, content: s.content, maskNode: s.node, distance: 82 });
        // A factory, so each call makes a new row. The scroll callback in Owner finds the text by
        // the child name "lines", and renaming it here breaks that lookup.
        list.item = () => (
          <Row width={348}>
            <TwoLines name="lines" x={-150} note="今天 09:00" />
          </Row>
        );
      }}
    />
  </Panel>
);

/**
 * The assignment inside the braces also yields the array, so the same three card nodes become the
 * children of the sprite and the entries of childSelects.
 */
const Ring = ({ owner: { ring } }: { owner: Owner }) => (
  <Sprite frame="kit/inset" x={240} y={240} width={620} height={170} components={[ring]} ref={s => (ring.content = s.node)}>
    {
      (ring.childSelects = ['房间任务', '海盗宝藏', '世界首领'].map(text => (
        <Sprite frame="kit/card_rare" width={190} height={130}>
          <Caption text={text} />
        </Sprite>
      )))
    }
  </Sprite>
);

export default () => {
  const owner = new Owner();
  Object.assign(owner.ring, { deltaX: 210, minScale: 0.8 });
  return (
    <Align fill components={[owner]}>
      <Sprite frame="room/reef/water" width={1280} height={720} />
      <Records owner={owner} />
      <Ring owner={owner} />
      <Panel size={[620, 330]} title="设置" x={240} y={-60}>
        <Heading text="音乐" size={22} x={-260} y={60} align="left" />
        <OnOff x={-150} y={60} />
        <OnOff x={-40} y={60} ref={t => t.init(false)} />
        <Body text="回收数量" x={-260} y={-4} align="left" />
        <Slider x={20} y={-4} ref={s => (s.percent = 40)} />
        <TargetBar
          x={0}
          y={-70}
          ref={b => {
            b.setMinNum(120000);
            b.setMaxNum(256655);
          }}
        />
        <Note text="已约定" x={240} y={-70} />
      </Panel>
    </Align>
  );
};

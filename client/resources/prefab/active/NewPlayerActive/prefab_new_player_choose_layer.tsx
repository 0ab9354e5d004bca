/*
 * Builds the dialog of the seven-day welcome gifts, which has two tabs: daily login gifts and
 * growth activities. The dialog component gets a function for each page instead of a finished
 * page, and a `TabPages` component that shares the node where pages belong. The tab buttons are
 * handed to that component while the dialog is built. The welcome page in turn gets a function for
 * its day cards.
 */
import { Layout, Mask, ScrollView, Sprite } from '#engine';
import { TabPages } from '#fish/Common/Controls/TabPages';
import { NewPlayerActive } from '#fish/View/Carnival/NewPlayerActive';
import { NewPlayerChoose } from '#fish/View/Carnival/NewPlayerChoose';
import { NewPlayerWeclome, NewPlayerWeclomeItem } from '#fish/View/Carnival/NewPlayerWeclome';
import { beat } from '#fish/View/Hall/Beat';
import { Caption, Gold, Light, Row, YellowButton } from '#kit';
import { ActivityDialog, Browser } from '../../../active/frame.tsx';
import { PropCells } from '../../../common/awards.tsx';
import Gift from './prefab_new_player_award_icon.tsx';

/**
 * Makes the card of one day. The glow is 8 larger than the card in both directions, so it shows as
 * a rim of 4 around it. The title is a start value, and the component holds its label along with
 * the button and its caption.
 */
const dayItem = () => {
  const card = new NewPlayerWeclomeItem();
  return (
    <Row name="prefab_new_player_dayItem" width={174} height={440} components={[card]}>
      <Sprite frame="kit/row_on" width={182} height={448} ref={s => (card.glow = s.node)} />
      <Sprite frame="kit/row_head" y={188} width={158} height={48}>
        <Light text="第一天" size={28} ref={l => (card.title = l)} />
      </Sprite>
      <PropCells cell={Gift} named flow="down" y={20} gap={36} ref={s => (card.iconLayOut = s)} />
      <Sprite frame="active/claimed" y={16} ref={s => (card.hadComplete = s.node)} />
      <YellowButton
        y={-178}
        width={150}
        size={23}
        onClick={card.onGetTodayAward}
        caption={l => (card.day = l)}
        ref={b => (card.awardBtn = b)}
      />
    </Row>
  );
};

/**
 * The strip starts empty and is anchored on the left, so added cards extend to the right and
 * scroll. It covers x −300 to 540, which leaves the left side free for the picture and captions
 * around −422.
 */
const welcome = () => {
  const page = new NewPlayerWeclome();
  page.dayItem = dayItem;
  return (
    <node components={[page]}>
      <ScrollView
        horizontal
        x={120}
        width={840}
        height={480}
        content={<Layout anchorX={0} gap={8} margin={[6, 0, 10, 0]} />}
        ref={s => (page.scrollow = s)}
      />
    </node>
  );
};

/**
 * The browser is passed to the page component, which has no other link to the view here.
 */
const activities = () => {
  const page = new NewPlayerActive();
  return (
    <node name="prefab_active_new_player" components={[page]}>
      <Browser ref={b => (page.browser = b)} />
    </node>
  );
};

export default () => {
  const dlg = new NewPlayerChoose();
  // `childNode` must exist before the JSX, because the `tabs` callback writes into it and the node
  // inside the mask uses it as a component. The two page functions are stored without being
  // called, so opening the dialog doesn't build either page at this point.
  Object.assign(dlg, { childNode: new TabPages(), weclomePrefab: welcome, activePrefab: activities });
  return (
    <ActivityDialog
      name="prefab_new_player_choose_layer"
      components={[dlg]}
      title="七日福利"
      texts={['恭贺驾到', '成长有礼']}
      tabs={t => (dlg.childNode.tabs = t)}
    >
      <Sprite frame="active/welcome" ref={s => (dlg.liftBg = s.node)}>
        <Sprite frame="active/welcome_gift" x={-422} y={80} components={[beat()]} />
        <Caption text="累计登录7天" x={-422} y={-90} size={32} />
        <Gold text="送贵族2" x={-422} y={-152} size={52} />
      </Sprite>
      <Mask width={1108} height={544}>
        <node components={[dlg.childNode]} />
      </Mask>
    </ActivityDialog>
  );
};

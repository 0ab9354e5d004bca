/*
 * Builds the page of the annual duel: a notice before the start, a ladder of score rewards on the
 * left, and on the right either the invitation to join or the running duel. These four parts start
 * hidden, so nothing but the banner page itself shows until they are activated. The page component
 * receives the nodes, labels and buttons through `ref` callbacks and handles the taps. It also
 * gets a function for ladder rows and one component for each side of the duel.
 */
import { Layout, ScrollView, Sprite } from '#engine';
import { FISH_ACTIVE_AVATAR_DEFAULT } from '#fish/Core/AppRes';
import { AnnualDualMeet, AnnualDualMeetItem, DuelSide } from '#fish/View/Active/ActiveAnnual/AnnualDualMeet';
import { BlueButton, Body, Caption, Gold, Heading, Icon, Light, Note, Portrait, RoundButton, Row, YellowButton } from '#kit';
import { BannerPage, Glass } from '../../../active/parts.tsx';

/**
 * Makes one row of the ladder with its own component. The page gets this function as `item`, and
 * the ladder layout below is empty at first. `completeTag` holds the node of the stamp rather than
 * the sprite.
 */
const rung = () => {
  const item = new AnnualDualMeetItem();
  return (
    <node width={300} height={80} components={[item]}>
      <Row width={290}>
        <Heading x={-130} y={15} size={23} align="left" ref={l => (item.aim = l)} />
        <Note text="奖励：" x={-130} y={-16} align="left" />
        <Icon frame="common/propVORN/prop_jnb_vorn" x={-60} y={-16} size={30} />
        <Body x={-40} y={-16} align="left" ref={l => (item.awardCount = l)} />
        <Sprite name="reached" frame="active/reached" x={88} scale={0.75} ref={s => (item.completeTag = s.node)} />
      </Row>
    </node>
  );
};

/** One side of the duel. The player is on the left. */
const Side = ({ side, left = false }: { side: DuelSide; left?: boolean }) => {
  // Mirrors the side about the centre: the portrait is at −130 on the left and at 130 on the
  // right. The bars are anchored at their outer ends, so the left one spans −165 to 0 and the
  // right one 0 to 165. They meet in the middle, and a change of width moves the inner end while
  // the outer end stays.
  const way = left ? -1 : 1;
  return (
    <node components={[side]}>
      <Portrait
        x={way * 130}
        y={66}
        size={92}
        rim={left ? 'gold' : 'steel'}
        face={FISH_ACTIVE_AVATAR_DEFAULT}
        avatar={a => (side.head = a)}
      />
      <Caption text="匹配中..." x={way * 130} y={4} width={190} height={32} overflow="shrink" ref={l => (side.nick = l)} />
      <Sprite
        frame={left ? 'active/tug_yellow' : 'active/tug_green'}
        x={way * 165}
        y={-42}
        anchorX={left ? 0 : 1}
        width={165}
        height={30}
        ref={s => (side.bar = s.node)}
      />
      <Caption x={way * 156} y={-42} size={18} align={left ? 'left' : 'right'} ref={l => (side.points = l)} />
    </node>
  );
};

export default () => {
  const page = new AnnualDualMeet();
  // Must run before the JSX, which reads `page.mine` and `page.theirs`. The same two objects are
  // components in the tree and fields of the page, so what the page does with them affects the
  // visible sides.
  Object.assign(page, { item: rung, mine: new DuelSide(), theirs: new DuelSide() });
  // Both right-hand panels share this box, so they replace each other in place. Centred on 160
  // with a width of 514 the box begins at −97, just right of the ladder panel, which ends at −262
  // + 157 = −105.
  const half = { x: 160, width: 514, height: 336, active: false };
  // The record button appears on both right-hand panels with the same position and size, so it
  // doesn't jump when the panels change.
  const record = { text: '对战记录', x: -180, y: -122, width: 122, height: 44 };
  return (
    <BannerPage name="prefab_active_annual_dual_meet" backdrop="active/duel" components={[page]}>
      <node active={false} ref={n => (page.noBeginNode = n)}>
        <Sprite frame="active/duel_cup" y={44} scale={1.2} />
        <Caption text="比赛即将开始，敬请期待" y={-96} size={32} />
      </node>
      <Glass x={-262} width={314} height={336} active={false} ref={n => (page.pBg = n)}>
        <Gold y={142} ref={l => (page.scoreTxt = l)} />
        <ScrollView
          y={-22}
          width={304}
          height={280}
          content={<Layout flow="down" anchorY={1} ref={l => (page.ladder = l.node)} />}
        />
      </Glass>
      <Glass {...half} ref={n => (page.joinActiveNode = n)}>
        <Sprite frame="active/duel_cup" y={72} />
        <Light text="每天一场，积分越高，分得的周年币越多" y={-40} size={23} ref={l => (page.joinTxt = l)} />
        <YellowButton text="参与对战" y={-118} width={190} onClick={page.onClickApplyFighting} ref={b => (page.joinBtn = b)} />
        <BlueButton {...record} onClick={page.onClickRecord} />
      </Glass>
      <Glass {...half} ref={n => (page.fightingActiveNode = n)}>
        <Gold y={142} ref={l => (page.fightingTxt = l)} />
        <Side left side={page.mine} />
        <Side side={page.theirs} />
        <Sprite frame="active/versus" y={62} />
        <YellowButton text="去捕鱼喽" y={-118} width={190} takesTurns onClick={page.onClickGoFish} />
        <BlueButton {...record} onClick={page.onClickRecord} />
        <RoundButton name="explain" icon="icon/question" r={20} x={206} y={-42} onClick={page.onClickFaild} />
        <node x={176} y={-104} active={false} ref={n => (page.payTxtBg = n)}>
          <Row width={156} height={66} selected>
            <Body size={19} text="对战积分从参赛" y={14} />
            <Body size={19} text="后开始计算" y={-12} />
          </Row>
        </node>
      </Glass>
    </BannerPage>
  );
};

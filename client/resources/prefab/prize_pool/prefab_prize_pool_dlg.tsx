/*
 * Builds the prize pool dialog, with tabs on the left, a container for the chosen page on the
 * right, and join and exit buttons below.
 */
import { Layout } from '#engine';
import { TabPages } from '#fish/Common/Controls/TabPages';
import { PrizePoolDialog } from '#fish/View/PrizePool/PrizePoolDialog';
import { Anchor, Dialog, GreenButton, TabButton, wellOf, YellowButton } from '#kit';

const SIZE = [980, 560] as const;
const WELL = wellOf(SIZE, { left: 190 });
/**
 * The order matters: an entry's index becomes its tab's tag and its place in dlg.pages.tabs.
 */
const TABS = ['奖池玩法', '奖池说明', '中奖名单', '我的中奖', '概率公示'];

export default () => {
  const dlg = new PrizePoolDialog();
  // Must be set before the tree is built, because the tab refs push into its list.
  dlg.pages = new TabPages();
  // Both buttons share this place and handler; data, 'join' or 'exit', tells them apart. Exit
  // starts inactive, so they don't overlap.
  const button = { x: WELL.x, y: -217, width: 200, takesTurns: true, onClick: dlg.onClickButton };
  return (
    <Dialog name="prefab_prize_pool_dlg" title="黄金奖池" size={SIZE} well={{ left: 190 }} components={[dlg]}>
      <Anchor x={-388} y={-212} />
      <Layout flow="down" gap={10} anchorY={1} x={-388} y={218}>
        {TABS.map((text, tag) => (
          <TabButton text={text} tag={tag} ref={tab => dlg.pages.tabs.push(tab)} />
        ))}
      </Layout>
      <node name="rightContainer" x={WELL.x} y={WELL.y} components={[dlg.pages]} />
      <YellowButton name="joinPoolBtn" text="参与抽奖" data="join" {...button} ref={b => (dlg.joinPoolBtn = b)} />
      <GreenButton name="exitPoolBtn" text="取消抽奖" data="exit" {...button} active={false} ref={b => (dlg.exitPoolBtn = b)} />
    </Dialog>
  );
};

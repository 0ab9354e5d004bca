/*
 * Builds the dialog that invites the player to verify a real name and shows the rewards for it.
 * The notice text and the row of awards start empty; the dialog component holds both, along with a
 * function that makes award cells.
 */
import { Layout, Sprite } from '#engine';
import { RealNameAwardDialog, RealNameAwardItem } from '#fish/View/Hall/UserCenter/RealNameAwardDialog';
import { AwardCell, Body, Dialog, YellowButton } from '#kit';

/**
 * Makes a new item component per call, so cells don't share an icon or a count.
 */
const Cell = () => {
  const item = new RealNameAwardItem();
  return <AwardCell rarity="precious" components={[item]} icon={s => (item.icon = s)} number={l => (item.count = l)} />;
};

export default () => {
  const dlg = new RealNameAwardDialog();
  dlg.item = Cell;
  return (
    <Dialog name="prefab_realname_award_dlg" components={[dlg]} title="实名有礼" size={[720, 460]}>
      <Sprite frame="account/badge" x={-246} y={94} />
      <Body rich x={-160} y={94} width={470} size={22} lineHeight={32} align="left" ref={l => (dlg.notice = l)} />
      <Sprite frame="kit/stripe" y={-48} width={640} height={136} color={0xfff4c2} />
      <Layout gap={12} y={-48} ref={l => (dlg.awards = l.node)} />
      <YellowButton name="confirm" text="前往认证" y={-160} width={200} onClick={dlg.onConfirme} />
    </Dialog>
  );
};

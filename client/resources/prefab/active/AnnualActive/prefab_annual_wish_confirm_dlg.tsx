/*
 * Asks the player to confirm a wish, showing the chosen card and a text that the dialog component
 * fills in.
 */
import { AnnualWishConfirm } from '#fish/View/Active/ActiveAnnual/AnnualWishList';
import { Body, Dialog, Heading, Note, YellowButton } from '#kit';
import { WishCard } from '../../../active/annual.tsx';

export default () => {
  const dlg = new AnnualWishConfirm();
  // The heading is right-aligned and ends at x −104, beside the card in the centre.
  return (
    <Dialog name="prefab_annual_wish_confirm_dlg" components={[dlg]} title="许愿确认" size={[600, 480]}>
      <Heading text="你的愿望:" x={-104} y={72} align="right" />
      <WishCard y={72} scale={0.85} ref={p => (dlg.award = p)} />
      <Body y={-56} size={23} ref={l => (dlg.txt = l)} />
      <Note text="（许愿后不可修改，只有一次许愿机会）" y={-96} size={21} fill={0xe0453a} />
      <YellowButton text="确 认" y={-166} onClick={dlg.onConfirm} />
    </Dialog>
  );
};

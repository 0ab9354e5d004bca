/*
 * Builds a dialog that shows the exchange address on a card; its labels go to the component, and
 * the button only closes the dialog.
 */
import { FishExchangeAddress } from '#fish/View/Exchange/Address/FishExchangeAddress';
import { Dialog, YellowButton } from '#kit';
import { AddressCard } from '../../common/addressCard.tsx';

export default () => {
  const dlg = new FishExchangeAddress();
  return (
    <Dialog name="prefab_exchange_address" components={[dlg]} title="兑换地址" size={[620, 370]}>
      <AddressCard y={26} ref={labels => (dlg.labels = labels)} />
      <YellowButton text="确认" y={-114} onClick={dlg.onClose} />
    </Dialog>
  );
};

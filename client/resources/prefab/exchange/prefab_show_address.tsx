/*
 * Builds a dialog that shows the saved address and lets the player change it or use it. Both
 * buttons call onMenuClick, which can tell them apart by data: "0" is change and "1" is use.
 */
import { FishShowAddress } from '#fish/View/Exchange/Address/FishShowAddress';
import { BlueButton, Dialog, YellowButton } from '#kit';
import { AddressCard } from '../../common/addressCard.tsx';

export default () => {
  const dlg = new FishShowAddress();
  return (
    <Dialog name="prefab_show_address" components={[dlg]} title="收货地址" size={[620, 370]}>
      <AddressCard y={26} ref={labels => (dlg.labels = labels)} />
      <BlueButton
        name="btnChange"
        text="修改地址"
        x={-112}
        y={-114}
        data="0"
        onClick={dlg.onMenuClick}
        ref={b => (dlg.btnChange = b.node)}
      />
      <YellowButton
        name="btnUse"
        text="使用地址"
        x={112}
        y={-114}
        data="1"
        onClick={dlg.onMenuClick}
        ref={b => (dlg.btnUse = b)}
      />
    </Dialog>
  );
};

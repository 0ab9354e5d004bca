/*
 * Builds a dialog for the details of one exchange; the component writes the text into the tip
 * label.
 */
import { FishExchangeRecordInfo } from '#fish/View/Exchange/Records/FishExchangeRecordInfo';
import { ConfirmDialog } from '#kit';

export default () => {
  const dlg = new FishExchangeRecordInfo();
  return (
    <ConfirmDialog
      name="prefab_exchange_record_info"
      components={[dlg]}
      title="兑换信息"
      tip={l => (dlg.line = l)}
      yes="确认"
      onYes={dlg.onClose}
    />
  );
};

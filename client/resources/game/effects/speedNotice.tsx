import type { SpeedTip } from '#fish/View/Game/Tips/SpeedTip';
import { ConfirmDialog, Note } from '#kit';

/** Explains that the speed skill changes the price of a shot, and shows the price. */
export const SpeedNotice = ({ name, dialog, text, check }: { name: string; dialog: SpeedTip; text: string; check: string }) => (
  <ConfirmDialog
    name={name}
    components={[dialog]}
    title="提示"
    text={text}
    lines={5}
    check={check}
    toggle={t => (dialog.toggle = t)}
    yes="确定"
    onYes={dialog.onConfrim}
  >
    <Note text="" y={-26} ref={l => (dialog.cost = l)} />
  </ConfirmDialog>
);

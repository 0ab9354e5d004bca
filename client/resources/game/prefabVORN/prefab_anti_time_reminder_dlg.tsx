/*
 * Reminds the player how long they have been playing, with a picture, a message and one button
 * that closes the dialog. AntiTimeReminder holds the message label, so it can replace the half
 * hour written here.
 */
import { Sprite } from '#engine';
import { AntiTimeReminder } from '#fish/View/Game/Tips/AntiTimeReminder';
import { Body, Dialog, YellowButton } from '#kit';

export default () => {
  const dlg = new AntiTimeReminder();
  return (
    <Dialog name="prefab_anti_time_reminder_dlg" components={[dlg]} title="健康游戏" size={[700, 310]}>
      <Sprite frame="account/rest" x={-218} y={-14} scale={0.82} />
      <Body rich text="亲爱的玩家，您已进行游戏0.5小时" x={96} y={26} size={23} lineHeight={38} ref={l => (dlg.text = l)} />
      <YellowButton name="yes" text="确认" x={96} y={-82} width={190} onClick={dlg.onClose} />
    </Dialog>
  );
};

/*
 * Lays out a warning dialog whose wording is left to AppointHintDialog. The component receives the
 * title, the message and both button captions; only the title has a text from the start. The green
 * button calls onClose, the yellow one onClickYellow.
 */
import { Sprite } from '#engine';
import { AppointHintDialog } from '#fish/View/Game/Tips/AppointHintDialog';
import { Body, Dialog, GreenButton, Plaque, YellowButton } from '#kit';

export default () => {
  const dlg = new AppointHintDialog();
  return (
    <Dialog name="prefab_appoint_hint" components={[dlg]} size={[780, 350]} y={-10}>
      <Plaque text="今日游戏豆变化过大" y={165} caption={l => (dlg.title = l)} />
      <Sprite frame="account/lose" x={-254} y={-14} scale={0.86} />
      <Body rich x={-134} y={30} width={480} size={22} lineHeight={34} align="left" ref={l => (dlg.text = l)} />
      <GreenButton name="no" x={2} y={-100} width={180} onClick={dlg.onClose} caption={l => (dlg.greenTxt = l)} />
      <YellowButton name="yes" x={210} y={-100} width={180} onClick={dlg.onClickYellow} caption={l => (dlg.yellowTxt = l)} />
    </Dialog>
  );
};

/*
 * Builds a dialog with a boat, a rich text and one button. The text and the button caption are
 * blank here; `GameUnlockNewScene` gets both labels and handles the click with `onClickGo`.
 */
import { Sprite } from '#engine';
import { GameUnlockNewScene } from '#fish/View/Game/Tips/GameUnlockNewScene';
import { Body, Dialog, Icon, YellowButton } from '#kit';

export default () => {
  const dlg = new GameUnlockNewScene();
  return (
    <Dialog name="prefab_unlock_new_scene" title="解锁新场景" size={[720, 320]} components={[dlg]}>
      <Sprite frame="kit/ring_sky" x={-240} y={-10} width={156} height={156}>
        <Icon frame="icon/boat" size={104} y={4} />
      </Sprite>
      <Body rich text="" size={23} lineHeight={40} x={84} y={26} ref={l => (dlg.words = l)} />
      <YellowButton name="yes" x={84} y={-90} width={190} onClick={dlg.onClickGo} caption={l => (dlg.btnText = l)} />
    </Dialog>
  );
};

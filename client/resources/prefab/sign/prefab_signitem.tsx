/*
 * Builds a calendar cell as a button and gives its labels, icon and state layers to a SignItem.
 * The four state layers start inactive, so a new cell looks neutral until they are switched on.
 * prefab_signview hands this function to its SignView as signItem.
 */
import { Button, Sprite } from '#engine';
import { SignItem } from '#fish/View/Hall/Sign/SignItem';
import { Body, Caption, Icon, turning } from '#kit';
import { Detail } from '../../common/widgets.tsx';

/** One day of the sign-in calendar: number, award and state. */
export default () => {
  const item = new SignItem();
  item.itemDetail = Detail;
  // The rays are nested in the canReceive sprite and so appear with it. The haveReceived sprite
  // comes last, which puts it above the icon and the texts.
  return (
    <Button
      name="prefab_signitem"
      width={126}
      height={156}
      onClick={item.onClick}
      components={[item]}
      ref={b => (item.button = b)}
    >
      <Sprite frame="sign/day" />
      <Sprite frame="sign/today" active={false} ref={s => (item.canReceive = s.node)}>
        <Sprite frame="kit/burst" y={-2} scale={0.25} ref={turning(12)} />
      </Sprite>
      <Sprite frame="sign/halo" y={-2} active={false} ref={s => (item.glow = s.node)} />
      <Caption text="第1天" y={56} ref={l => (item.indexDay = l)} />
      <Icon size={74} y={-2} ref={s => (item.icon = s)} />
      <Body y={-55} size={18} width={120} height={26} overflow="shrink" ref={l => (item.propName = l)} />
      <Sprite frame="sign/twice" x={42} y={20} active={false} ref={s => (item.nobilityTag = s.node)} />
      <Sprite frame="sign/taken" active={false} ref={s => (item.haveReceived = s.node)} />
    </Button>
  );
};

import { Button, Sprite } from '#engine';
import { FortuneFishingRodSelectItem } from '#fish/View/Fortune/Angling/FortuneFishingRodSelectItem';
import { Icon, Num } from '#kit';

export default () => {
  const item = new FortuneFishingRodSelectItem();
  return (
    <Button
      name="prefab_fortune_fishing_rod_select"
      width={112}
      height={112}
      press="scale"
      onClick={item.onClick}
      components={[item]}
    >
      <Sprite frame="kit/frame_common" scale={0.92} />
      <Sprite frame="kit/frame_precious" ref={s => (item.rodSelect = s.node)} />
      <Icon y={10} size={68} ref={s => (item.rodIcon = s)} />
      <Num y={-34} width={92} height={32} overflow="shrink" ref={l => (item.rodNum = l)} />
    </Button>
  );
};

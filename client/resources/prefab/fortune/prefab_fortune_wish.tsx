import { List, Sprite } from '#engine';
import { FortuneWishPanel } from '#fish/View/Fortune/Wish/FortuneWishPanel';
import { BlueButton, Gold, Hud, Icon } from '#kit';
import { HelpButton, News, propPicture } from '../../fortune/parts.tsx';
import Item from './prefab_fortune_wish_Item.tsx';

export default () => {
  const panel = new FortuneWishPanel();
  return (
    <Sprite name="prefab_fortune_wish" frame="fortune/wish/night" components={[panel]}>
      <Gold text="最近有什么心愿呢，vav帮你实现" x={-336} y={214} size={27} align="left" />
      <BlueButton text="许愿记录" x={272} y={214} width={150} height={46} onClick={panel.onClickRecord}>
        <News x={70} y={20} ref={n => (panel.redDot = n)} />
      </BlueButton>
      <HelpButton x={390} y={214} onClick={panel.onClickHelp} />
      <List
        horizontal
        y={-42}
        width={860}
        height={412}
        gap={2}
        padding={6}
        row={Item}
        onRender={panel.onUpdateItem}
        ref={l => (panel.scrollView = l)}
      />
      <node active={false} ref={n => (panel.noneNode = n)}>
        <Sprite frame="kit/glow_blue" y={40} blend="screen" />
        <Icon frame={propPicture('ws')} y={40} size={130} />
        <Hud y={-70} size={30} ref={l => (panel.noneTime = l)} />
      </node>
    </Sprite>
  );
};

/*
 * Builds the wish card: an icon and title above a lower part with the cost and the wish button.
 * The refs hand the live nodes to one FortuneWishItem, which is also the component on the root.
 */
import { Button, Layout, Sprite } from '#engine';
import { FortuneWishItem } from '#fish/View/Fortune/Wish/FortuneWishItem';
import { Caption, Heading, Icon, Note, Progress, YellowButton } from '#kit';
import { propPicture } from '../../fortune/parts.tsx';
import Winner from './prefab_firtune_wish_user.tsx';

export default () => {
  const item = new FortuneWishItem();
  item.userAward = Winner;
  // The progress bar and the clock share y -56, so they take the same place and are meant as
  // alternatives. The card and the yellow button call the same item.onClick.
  return (
    <Button name="prefab_fortune_wish_Item" frame="fortune/wish/card" onClick={item.onClick} components={[item]}>
      <Caption y={170} size={25} width={176} height={34} overflow="shrink" ref={l => (item.title = l)} />
      <Sprite y={66} width={150} height={150} fixedSize ref={s => (item.icon = s)} />
      <node ref={n => (item.bottomNode = n)}>
        <Progress y={-56} width={170} label={l => (item.scheduleTxt = l)} ref={p => (item.progressBar = p)} />
        <node y={-56} ref={n => (item.clockNode = n)}>
          <Icon frame="icon/time" x={-62} size={32} />
          <Heading x={-40} size={24} align="left" ref={l => (item.clock = l)} />
        </node>
        <Layout y={-102}>
          <Icon frame={propPicture('ws')} size={36} />
          <Heading ref={l => (item.cost = l)} />
          <Note text=" / 人次" />
        </Layout>
        <YellowButton text="许愿" y={-158} width={160} onClick={item.onClick} />
      </node>
    </Button>
  );
};

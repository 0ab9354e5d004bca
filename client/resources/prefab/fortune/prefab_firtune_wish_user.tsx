import { Sprite } from '#engine';
import { FortuneWishAwardUser } from '#fish/View/Fortune/Wish/FortuneWishAwardUser';
import { Caption, Gold, Portrait } from '#kit';

export default () => {
  const user = new FortuneWishAwardUser();
  return (
    <node name="prefab_firtune_wish_user" components={[user]}>
      <Sprite frame="kit/burst" y={-10} scale={0.7} width={260} height={260} ref={s => (user.light = s.node)} />
      <Portrait y={-10} size={92} avatar={a => (user.head = a)} />
      <Gold text="愿望成真" y={-72} />
      <Caption y={-102} width={176} height={30} overflow="shrink" ref={l => (user.nick = l)} />
    </node>
  );
};

import { Sprite } from '#engine';
import { FortuneOnlineItem } from '#fish/View/Fortune/Online/FortuneOnlineItem';
import { Caption, Icon, Num, Tag, turning } from '#kit';

const SIZE = { width: 172, height: 226 };

export default () => {
  const item = new FortuneOnlineItem();
  const words = { width: 144, height: 30, overflow: 'shrink' } as const;
  return (
    <node name="prefab_fortune_online_item" width={165} height={220} components={[item]}>
      <Sprite frame="kit/card_common" {...SIZE} />
      <Sprite frame="kit/card_precious" {...SIZE} ref={s => (item.runningAction = s.node)}>
        <Sprite frame="kit/burst_white" y={10} scale={0.3} blend="screen" ref={turning(9)} />
      </Sprite>
      <Caption y={80} {...words} ref={l => (item.title = l)} />
      <Icon y={14} size={84} ref={s => (item.propIcon = s)} />
      <Num y={-46} ref={l => (item.propNum = l)} />
      <Caption y={-80} {...words} ref={l => (item.propName = l)} />
      <Sprite frame="kit/inset" width={160} height={214} ref={s => (item.completeMask = s.node)}>
        <Tag text="已领取" tone="green" y={10} scale={1.2} angle={10} />
      </Sprite>
    </node>
  );
};

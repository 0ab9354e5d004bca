/*
 * Holds the pieces that the gift pack dialogs share: a buy button, a dark shelf, a slot for goods
 * and a pager. Most pass their props on after the defaults, so a dialog can move or resize them.
 * GoodsSlot and Pages also wire their nodes into a view object.
 */
import { Button, type Label, type NodeProps, PageView, Sprite } from '#engine';
import { FISH_ICON_MONEY } from '#fish/Core/AppRes';
import type { GiftItem } from '#fish/Net/Web/giftPack/types';
import type { PagedGiftPack } from '#fish/View/Hall/GiftPack/PagedGiftPack';
import { RechargeItem } from '#fish/View/Hall/GiftPack/RechargeItem';
import { Caption, Icon, PriceButton } from '#kit';

/** The button that buys a gift pack. */
export const BuyButton = (props: Parameters<typeof PriceButton>[0]) => (
  <PriceButton name="buy" currency={FISH_ICON_MONEY} width={230} height={60} {...props} />
);

/** A dark background for the content of a gift pack. */
export const Shelf = (props: NodeProps) => <Sprite frame="kit/inset" {...props} />;

/**
 * The props type admits just text, fill and ref, so the size and place stay the same in every slot
 * and a long name shrinks to fit 134 by 28.
 */
export const SlotName = (props: { text?: string; fill?: number; ref: (label: Label) => void }) => (
  <Caption size={19} y={-74} width={134} height={28} overflow="shrink" {...props} />
);

/** A prop in a frame, with its name below. */
export const GoodsSlot = () => {
  // Both frames and both names are built on the same spot and handed to this RechargeItem, which
  // needs all of them to switch between the blue and yellow looks.
  const item = new RechargeItem();
  return (
    <node width={134} height={112} components={[item]}>
      <Sprite frame="kit/frame_common" ref={s => (item.blueBg = s.node)} />
      <Sprite frame="kit/frame_precious" ref={s => (item.yellowBg = s.node)} />
      <Icon size={78} ref={s => (item.sprite = s)} />
      <SlotName ref={l => (item.blueName = l)} />
      <SlotName fill={0xffe27a} ref={l => (item.yellowName = l)} />
    </node>
  );
};

/** The pages of a gift pack, with an arrow on each side. */
export function Pages<T extends GiftItem>({ dlg, width = 0, height, ...props }: NodeProps & { dlg: PagedGiftPack<T> }) {
  // Shared by both arrows, which call one handler and differ in their data. With a width of 900
  // their centres lie at -500 and 500, 50 outside the pages.
  const arrow = { width: 80, height: 120, press: 'scale', onClick: dlg.onClickChangePage } as const;
  return (
    <node {...props}>
      <PageView
        width={width}
        height={height}
        dot={() => <Sprite frame="kit/rivet" />}
        onPage={dlg.pageViewEvent}
        ref={p => (dlg.pageView = p)}
      />
      <Button name="left" {...arrow} x={-width / 2 - 50} data="lift" ref={b => (dlg.leftBtn = b.node)}>
        <Sprite frame="kit/arrow_left" scale={1.3} />
      </Button>
      <Button name="right" {...arrow} x={width / 2 + 50} data="right" ref={b => (dlg.rightBtn = b.node)}>
        <Sprite frame="kit/arrow_right" scale={1.3} />
      </Button>
    </node>
  );
}

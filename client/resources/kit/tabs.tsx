import { type HandlersProp, Label, type Node, type NodeProps, Sprite } from '#engine';
import { LabelButton } from '#fish/Common/Controls/LabelButton';
import { beat } from '#fish/View/Hall/Beat';
import { Dot } from './marks.tsx';
import { Light } from './text.tsx';

export interface TabProps extends NodeProps {
  text?: string;
  onTab?: HandlersProp;
  /** On top of a panel instead of down its left side. */
  across?: boolean;
  size?: number;
  ref?: (tab: LabelButton) => void;
}

/** A tab. */
export const TabButton = ({
  text = '',
  onTab,
  across = false,
  size = 25,
  width = across ? 122 : 148,
  height = across ? 52 : 58,
  ref,
  ...props
}: TabProps) => {
  const kind = across ? 'kit/tab_top' : 'kit/tab';
  const face = { width: width + 8, height: height + 8 };
  const words = { name: 'text', text, y: 1, width: width - 16, height: height - 8, overflow: 'shrink' } as const;
  const known: Partial<Pick<LabelButton, 'normalLabel' | 'pressLabel' | 'redRot' | 'tagIcon'>> = {};
  return (
    <LabelButton
      width={width}
      height={height}
      onClick={onTab ?? []}
      normal={
        <Sprite frame={`${kind}_off`} {...face}>
          <Light {...words} size={size - 2} fill={0xbfe6ff} ref={l => (known.normalLabel = l)} />
        </Sprite>
      }
      pressed={
        <Sprite frame={`${kind}_on`} {...face}>
          <Label {...words} size={size} fill={0xffffff} stroke={0x8a3a06} strokeWidth={4} ref={l => (known.pressLabel = l)} />
        </Sprite>
      }
      {...props}
      ref={(tab: LabelButton) => {
        Object.assign(tab, known);
        ref?.(tab);
      }}
    >
      <Sprite name="tagIcon" x={-width / 2 + 18} y={height / 2 - 8} active={false} ref={s => (known.tagIcon = s)} />
      <Dot x={width / 2 - 8} y={height / 2 - 4} active={false} components={[beat()]} ref={n => (known.redRot = n)} />
    </LabelButton>
  );
};

export interface TabBarProps extends Omit<NodeProps, 'width' | 'height'> {
  /** The captions. The tag of a tab is its index, unless `tags` is set. */
  texts: string[];
  tags?: number[];
  /** Called with the tag of the tapped tab. */
  onTab?: HandlersProp;
  /** On top of a panel instead of down its left side. */
  across?: boolean;
  size?: number;
  /** Gets the tabs in order. */
  tabs?: (tabs: LabelButton[]) => void;
  /** Gets the red dots in order; they start hidden. */
  dots?: (dots: Node[]) => void;
  selected?: number;
}

/** A column or row of tabs. The first tab is at the position of the node. */
export const TabBar = ({ texts, tags, onTab, across = false, size, tabs, dots, selected = 0, ...props }: TabBarProps) => {
  const pitch = across ? 128 : 68;
  const all: LabelButton[] = [];
  const node = (
    <node {...props}>
      {texts.map((text, i) => (
        <TabButton
          text={text}
          tag={tags?.[i] ?? i}
          x={across ? i * pitch : 0}
          y={across ? 0 : -i * pitch}
          across={across}
          size={size}
          onTab={onTab}
          ref={tab => all.push(tab)}
        />
      ))}
    </node>
  );
  all[selected]?.setEnable(false);
  tabs?.(all);
  dots?.(all.map(tab => tab.redRot));
  return node;
};

import { type HandlersProp, Label, type NodeProps, Sprite, Tab } from '#engine';
import { Dot } from './marks';
import { Light } from './text';

export interface TabBarProps extends Omit<NodeProps, 'width' | 'height'> {
  /** Captions in order; the tag of a tab is its place in the list, unless `tags` says more. */
  texts: string[];
  tags?: number[];
  /** Called with the tag of the tapped tab. */
  onTab: HandlersProp;
  /** On top of a panel instead of down its left side. */
  across?: boolean;
  size?: number;
  /** Gets the tabs in order. */
  tabs?: (tabs: Tab[]) => void;
  /** Gets the red dots in order; they start hidden. */
  dots?: (dots: import('#engine').Node[]) => void;
  selected?: number;
}

/** A column or a line of tabs whose first tab stands at the node's place. */
export const TabBar = ({ texts, tags, onTab, across = false, size = 25, tabs, dots, selected = 0, ...props }: TabBarProps) => {
  const [w, h, pitch] = across ? [122, 52, 128] : [148, 58, 68];
  const kind = across ? 'kit/tab_top' : 'kit/tab';
  const all: Tab[] = [];
  const marks: import('#engine').Node[] = [];
  const node = (
    <node {...props}>
      {texts.map((text, i) => (
        <Tab
          x={across ? i * pitch : 0}
          y={across ? 0 : -i * pitch}
          width={w}
          height={h}
          tag={tags?.[i] ?? i}
          onClick={onTab}
          normal={
            <Sprite frame={`${kind}_off`} width={w + 8} height={h + 8}>
              <Light text={text} size={size} fill={0xbfe6ff} y={2} name="text" />
            </Sprite>
          }
          pressed={
            <Sprite frame={`${kind}_on`} width={w + 8} height={h + 8}>
              <Label text={text} size={size} fill={0xffffff} stroke={0x8a3a06} strokeWidth={5} y={2} name="text" />
            </Sprite>
          }
          ref={(t: Tab) => all.push(t)}
        >
          <Dot x={w / 2 - 8} y={h / 2 - 4} active={false} ref={n => marks.push(n)} />
        </Tab>
      ))}
    </node>
  );
  all[selected]?.setEnable(false);
  tabs?.(all);
  dots?.(marks);
  return node;
};

import { Align, type Component, type HandlersProp, type Label, type Node, type Toggle, toNodes } from '#engine';
import type { LabelButton } from '#fish/Common/Controls/LabelButton';
import { TabPages } from '#fish/Common/Controls/TabPages';
import { GreenButton, YellowButton } from './buttons.tsx';
import { Anchor, Panel, type PanelProps, Shade, sizeOf, wellOf } from './frames.tsx';
import { CheckBox } from './inputs.tsx';
import { Stacked } from './stacked.ts';
import { TabBar, type TabBarProps } from './tabs.tsx';
import { Body } from './text.tsx';

/** A component that can be the main component of a dialog; see `BaseDialog`. */
interface Closes extends Component {
  container?: Node | null;
  onClose?(): void;
}

export interface DialogProps extends Omit<PanelProps, 'onClose' | 'components'> {
  /** The first one is the main component: its `container` is set to the panel, and the close button calls it. */
  components: [Closes, ...Component[]];
  /** If false, there is no close button. */
  close?: boolean;
  /** Opacity of the dark background. 0 means none. */
  shade?: number;
}

/** A dialog in the centre of the window. */
export const Dialog = ({ components, close = true, shade = 153, name, ...panel }: DialogProps) => {
  const [dialog] = components;
  const stacked = new Stacked();
  return (
    <Align fill name={name} components={[...components, stacked]}>
      {shade > 0 && <Shade opacity={shade} />}
      <Panel
        y={panel.title ? -10 : 0}
        {...panel}
        onClose={close && dialog.onClose ? dialog.onClose : undefined}
        ref={node => {
          dialog.container = stacked.panel = node;
          panel.ref?.(node);
        }}
      />
    </Align>
  );
};

type Framed<T> = Omit<DialogProps, 'size' | 'well'> & T;

/** A question or notice with one or two buttons and an optional check box. */
export const ConfirmDialog = ({
  text = '',
  lines = 1,
  rich,
  tip,
  check,
  toggle,
  no,
  onNo,
  yes = '确 认',
  onYes,
  children,
  ...dialog
}: Framed<{
  text?: string;
  /** Number of text lines for which there is space. */
  lines?: number;
  rich?: boolean;
  tip?: (label: Label) => void;
  check?: string;
  toggle?: (toggle: Toggle) => void;
  no?: string;
  onNo?: HandlersProp;
  yes?: string;
  onYes?: HandlersProp;
}>) => {
  const more = (lines - 1) * 30;
  const height = 222 + more + (check ? 22 : 0);
  const top = height / 2;
  const answer = -top + (check ? 64 : 59);
  const box = check ? <CheckBox name="check" text={check} ref={toggle} /> : null;
  // centre the check box together with its text
  box?.setPosition(21 - box.width / 2, top - 124 - more);
  return (
    <Dialog title="温馨提示" size={[446, height]} well={{ left: 22, top: 46, right: 22, bottom: 22 }} {...dialog}>
      <Body
        name="tip"
        text={text}
        rich={rich}
        size={23}
        lineHeight={30}
        y={top - (check ? 82 : 90) - Math.max(0, more / 2 - 10)}
        width={364}
        height={lines * 30 + 4}
        overflow="shrink"
        ref={tip}
      />
      {box}
      {no && <GreenButton name="no" text={no} x={-96} y={answer} onClick={onNo} />}
      <YellowButton name="yes" text={yes} x={no ? 96 : 0} y={answer} onClick={onYes} />
      {toNodes(children)}
    </Dialog>
  );
};

/** A form. Its children are the fields. There can be a check box above the main button. */
export const FormDialog = ({
  check,
  toggle,
  yes = '确 认',
  onYes,
  children,
  ...dialog
}: Framed<{ check?: string; toggle?: (toggle: Toggle) => void; yes?: string; onYes?: HandlersProp }>) => {
  const fields = toNodes(children);
  const height = 142 + 58 * fields.length;
  for (const [i, field] of fields.entries()) field.setPosition(-197, height / 2 - 88 - 58 * i);
  return (
    <Dialog size={[486, height]} well={{ top: 50 }} {...dialog}>
      {fields}
      {check && <CheckBox name="check" text={check} stress x={-184} y={57 - height / 2} size={20} ref={toggle} />}
      <YellowButton name="yes" text={yes} x={107} y={54 - height / 2} width={172} height={52} size={26} onClick={onYes} />
    </Dialog>
  );
};

/** A dialog with a column of tabs. Positions of the children are relative to the centre of the content area. */
export const TabbedDialog = ({
  texts,
  tags,
  onTab,
  tabs,
  pages,
  dots,
  selected,
  size = 'list',
  children,
  ...dialog
}: Omit<DialogProps, 'size' | 'well'> &
  Pick<TabBarProps, 'texts' | 'tags' | 'onTab' | 'dots' | 'selected'> & {
    size?: PanelProps['size'];
    tabs?: (tabs: LabelButton[]) => void;
    /** Gets the object that selects tabs and shows their pages. */
    pages?: (pages: TabPages) => void;
  }) => {
  const [w, h] = sizeOf(size);
  const left = w > 900 ? 190 : 178;
  const x = -w / 2 + left / 2 + 7;
  const { width, height, ...middle } = wellOf(size, { left });
  const shown = new TabPages();
  pages?.(shown);
  const takeTabs = (all: LabelButton[]): void => {
    shown.tabs = all;
    tabs?.(all);
  };
  return (
    <Dialog size={size} well={{ left }} {...dialog}>
      {h - 62 - texts.length * 68 > 80 && <Anchor x={x} y={58 - h / 2} />}
      <TabBar texts={texts} tags={tags} onTab={onTab} dots={dots} selected={selected} tabs={takeTabs} x={x} y={h / 2 - 91} />
      <node name="page" width={width} height={height} {...middle} components={[shown]}>
        {toNodes(children)}
      </node>
    </Dialog>
  );
};

/*
 * Builds the outer dialog of the activity screens and the browser inside it. Neither component
 * keeps state of its own: the tab buttons go to the caller through `tabs`, and the parts of the
 * browser go into the fields of an `ActivityBrowser`. That controller and its `TabPages` are made
 * before the tree, because the tree attaches them and binds a handler of the browser.
 */
import { List, type NodeProps, Sprite, toNodes } from '#engine';
import type { LabelButton } from '#fish/Common/Controls/LabelButton';
import { TabPages } from '#fish/Common/Controls/TabPages';
import { ActivityBrowser } from '#fish/View/Active/ActivityBrowser';
import { Dialog, type DialogProps, Note, Plaque, TabButton, Well } from '#kit';
import TitleButton from '../prefab/active/prefab_active_sel_btn.tsx';
import { PAGE } from './parts.tsx';

/** The frame of the activity centre and the carnival. Positions of its children are relative to the centre of the inner area. */
export const ActivityDialog = ({
  title,
  texts,
  tabs,
  children,
  ...dialog
}: Omit<DialogProps, 'size'> & { title: string; texts: [string, string]; tabs: (tabs: LabelButton[]) => void }) => {
  // The refs run while the buttons are created, so this array is full, in the order of `texts`,
  // before `tabs` gets it.
  const made: LabelButton[] = [];
  // The step of 212 leaves 12 between buttons 200 wide. Tags start at 1, so the second button has
  // tag 2 and x 220.
  const buttons = texts.map((text, i) => (
    <TabButton across text={text} tag={i + 1} x={8 + i * 212} y={274} width={200} size={27} ref={tab => made.push(tab)} />
  ));
  tabs(made);
  return (
    <Dialog {...dialog} size={[1140, 630]} well={false} y={-14}>
      <Plaque text={title} x={-388} y={300} />
      {buttons}
      <node y={-26}>{toNodes(children)}</node>
    </Dialog>
  );
};

/** The list of activities on the left, and the selected one on the right. */
export const Browser = ({ ref, ...props }: NodeProps & { ref: (browser: ActivityBrowser) => void }) => {
  const browser = new ActivityBrowser();
  browser.activeInfoPanle = new TabPages();
  // The caller gets the browser before the tree exists, so `leftBtnList`, `waitPicture` and
  // `noMessage` are not yet filled by the refs below.
  ref(browser);
  return (
    <node {...props} components={[browser]}>
      <List
        name="titles"
        x={-439}
        width={230}
        height={534}
        padding={4}
        row={TitleButton}
        onRender={browser.onRefreshItem}
        ref={l => (browser.leftBtnList = l)}
      />
      <Well x={113} width={PAGE.width + 8} height={PAGE.height + 8}>
        <Sprite name="waitPicture" frame="active/waiting" active={false} ref={s => (browser.waitPicture = s.node)} />
        <node name="noMessage" active={false} ref={n => (browser.noMessage = n)}>
          <Sprite frame="active/no_notice" y={40} />
          <Note text="哎呦，没有新的游戏公告呦！" size={26} y={-76} />
        </node>
        <node name="page" components={[browser.activeInfoPanle]} />
      </Well>
    </node>
  );
};

/*
 * Puts a text and optional extra children into a scroll view that fits the well of a dialog. The
 * size is used twice, for the dialog and for measuring the well, so both agree.
 */
import { type Label, Layout, ScrollView, toNodes } from '#engine';
import { Dialog, type DialogProps, LongText, wellOf } from '#kit';
import { BaseDialog } from '#main/Common/BaseDialog';

/** A dialog with a scrolling text, such as rules. The children are added below the text. */
export const RuleDialog = ({
  text = '',
  rich,
  stress,
  body,
  size = 'M',
  components = [new BaseDialog()],
  children,
  ...dialog
}: Partial<Omit<DialogProps, 'well'>> & { text?: string; rich?: boolean; stress?: boolean; body?: (label: Label) => void }) => {
  const { width, height, x, y } = wellOf(size);
  // The page hangs from its top edge, so a longer text grows downwards. The text is 48 narrower
  // than the well.
  const page = (
    <Layout flow="down" gap={12} margin={16} anchorY={1}>
      <LongText
        name="rules"
        text={text}
        rich={rich}
        stress={stress}
        anchorX={0.5}
        width={width - 48}
        lineHeight={32}
        ref={body}
      />
      {toNodes(children)}
    </Layout>
  );
  return (
    <Dialog title="规则说明" {...dialog} size={size} components={components}>
      <ScrollView x={x} y={y} width={width} height={height - 8} content={page} />
    </Dialog>
  );
};

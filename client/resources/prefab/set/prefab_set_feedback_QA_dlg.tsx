/*
 * Shows one feedback question with its answer. The question shrinks to stay within 60 of height,
 * while a long answer scrolls; its x of -312 is the left edge of the 624-wide view.
 */
import { ScrollView } from '#engine';
import { FeedbackQADlg } from '#fish/View/Hall/Set/FeedbackQADlg';
import { Dialog, Heading, LongText } from '#kit';

export default () => {
  const dlg = new FeedbackQADlg();
  return (
    <Dialog name="prefab_set_feedback_QA_dlg" components={[dlg]} title="问题详情" size={[720, 370]}>
      <Heading name="question" y={92} width={624} height={60} overflow="shrink" ref={l => (dlg.question = l)} />
      <ScrollView name="text" y={-50} width={624} height={200}>
        <LongText name="answer" x={-312} width={624} size={22} lineHeight={36} ref={l => (dlg.answer = l)} />
      </ScrollView>
    </Dialog>
  );
};

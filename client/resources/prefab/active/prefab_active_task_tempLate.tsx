/*
 * Builds a task page whose list uses one row template for four different kinds of content. Each
 * row holds a banner, a plain header, a staged task and a single task, all inactive at first, so a
 * row is empty until one is switched on. The two task forms have separate cell components but
 * share the same claim and go controls. The page component supplies the render callback and keeps
 * the list.
 */
import { Button, Layout, List, Sprite } from '#engine';
import { type TaskCell, TaskNorCell } from '#fish/View/Active/ActiveTaskTempLate/TaskNorCell';
import { TaskSpeCell } from '#fish/View/Active/ActiveTaskTempLate/TaskSpeCell';
import { TaskTempLate } from '#fish/View/Active/ActiveTaskTempLate/TaskTempLate';
import { TaskNorHead } from '#fish/View/Active/ExchangeHeadCell';
import { Body, Heading, Light, Progress, Row } from '#kit';
import { BannerHead, Marks, PAGE, ROW } from '../../active/parts.tsx';
import { PearlCell, PropCells } from '../../common/awards.tsx';

const PlainHead = () => {
  const head = new TaskNorHead();
  return (
    <Sprite name="plain" frame="kit/row_head" width={ROW + 4} height={42} active={false} components={[head]}>
      <Light ref={l => (head.time = l)} />
    </Sprite>
  );
};

/**
 * Typed to TaskCell so that both task forms can use it. The cell supplies the claim and go
 * handlers and gets the resulting marks back; only the height differs, 0 for a single task and -62
 * for a staged one.
 */
const Action = ({ cell, y }: { cell: TaskCell; y: number }) => (
  <Marks x={334} y={y} onClaim={cell.onClickGetAwardBtn} onGo={cell.onClickGoToBtn} ref={m => (cell.marks = m)} />
);

/**
 * The layout is anchored at its left edge, so a wider set of awards pushes the title and progress
 * bar to the right instead of overlapping them.
 */
const Single = () => {
  const cell = new TaskNorCell();
  return (
    <Row name="single" width={ROW} height={157} active={false} components={[cell]}>
      <Layout x={-404} anchorX={0} gap={26}>
        <PropCells named cell={PearlCell} y={12} gap={12} ref={s => (cell.awards = s)} />
        <node>
          <Heading y={28} align="left" ref={l => (cell.title = l)} />
          <Progress x={140} y={-22} width={280} label={l => (cell.count = l)} ref={b => (cell.bar = b)} />
        </node>
      </Layout>
      <Action cell={cell} y={0} />
    </Row>
  );
};

const Stages = () => {
  const cell = new TaskSpeCell();
  // A factory for one stage marker. The stage number goes into the node name and, as a string,
  // into the click data, so stage 2 gives stage2 and "2", and onClickStaustBtn can tell the
  // markers apart. The children have names but no refs, so the cell has to find them by name;
  // renaming one here would break such a lookup.
  cell.marker = stage => (
    <Button name={`stage${stage}`} width={64} height={72} press="scale" onClick={cell.onClickStaustBtn} data={String(stage)}>
      <Sprite name="chosen" frame="active/stage_chosen" />
      <Sprite name="look" frame="active/stage_open" />
      <Body name="target" y={46} />
    </Button>
  );
  // The markers' node is at -216, the left end of the 432 wide bar. A marker's x inside it is
  // therefore its distance along the bar: halfway is 216.
  return (
    <Row name="stages" width={ROW} height={225} active={false} components={[cell]}>
      <Heading x={-400} y={84} align="left" ref={l => (cell.title = l)} />
      <PropCells named cell={PearlCell} x={-404} y={-6} anchorX={0} gap={12} ref={s => (cell.awards = s)} />
      <Progress tone="yellow" x={164} y={26} width={432} ref={b => (cell.bar = b)}>
        <node x={-216} ref={n => (cell.markers = n)} />
      </Progress>
      <Heading x={230} y={-62} size={24} align="right" fill={0x1270d4} ref={l => (cell.count = l)} />
      <Action cell={cell} y={-62} />
    </Row>
  );
};

/**
 * The 167 height is the single task's 157 plus 10 of spacing. The staged form is 225 high and
 * needs a taller row than this default. All four children start inactive, and their names identify
 * them because no refs are kept.
 */
const row = () => (
  <node width={PAGE.width} height={167}>
    <BannerHead name="banner" y={3.5} active={false} />
    <PlainHead />
    <Stages />
    <Single />
  </node>
);

export default () => {
  const page = new TaskTempLate();
  return (
    <node name="prefab_active_task_tempLate" {...PAGE} components={[page]}>
      <List {...PAGE} row={row} onRender={page.onRefreshItem} ref={l => (page.list = l)} />
    </node>
  );
};

/*
 * Supplies the panels, pills, banners and claim buttons from which activity pages are composed.
 * Components with behaviour create their controller first, then let refs store the finished
 * sprites and nodes in its fields. The simpler wrappers pass their props on to a kit or engine
 * element, and hand the caller a node instead of a component.
 */
import { type HandlersProp, type Label, type Node, type NodeProps, Sprite, toNodes } from '#engine';
import { ExchangeHeadCell } from '#fish/View/Active/ExchangeHeadCell';
import { GoalMarks } from '#fish/View/Active/GoalMarks';
import { beat } from '#fish/View/Hall/Beat';
import { BlueButton, GreenButton, Light, YellowButton } from '#kit';

/** Components for the pages of activities. */

export const PAGE = { width: 858, height: 526 };
/**
 * `BannerPage` places the banner at y 181, which is 526 / 2 - 164 / 2, so it touches the top of
 * the page. The background below is 356 high at y -85 and touches the bottom, which leaves a gap
 * of 6.
 */
export const BANNER = { width: 858, height: 164 };
/** Width of a row in the list of a page. */
export const ROW = 846;

/**
 * A sprite's own ref gives the `Sprite`. The wrappers below take the caller's ref out of the props
 * and call it with the node.
 */
type Holding = NodeProps & { ref?: (node: Node) => void };

/** A dark, transparent panel. */
export const Glass = ({ ref, children, ...props }: Holding) => (
  <Sprite frame="active/glass" {...props} ref={s => ref?.(s.node)}>
    {toNodes(children)}
  </Sprite>
);

export const Pill = ({ ref, children, ...props }: Holding) => (
  <Sprite frame="active/pill" height={32} {...props} ref={s => ref?.(s.node)}>
    {toNodes(children)}
  </Sprite>
);

/**
 * The label is 20 narrower than the pill, for example 280 in the default 300, and shrinks a longer
 * text to fit.
 */
export const TimePill = ({ width = 300, label, ...props }: NodeProps & { label: (label: Label) => void }) => (
  <Pill width={width} {...props}>
    <Light name="time" size={19} width={width - 20} height={30} overflow="shrink" ref={label} />
  </Pill>
);

/** The button for the rules, in the upper right corner of a page. */
export const RuleButton = ({ ref, ...props }: Holding & { text?: string; onClick: HandlersProp }) => (
  <BlueButton name="rules" text="活动规则" x={357} y={230} width={122} height={44} {...props} ref={b => ref?.(b.node)} />
);

export const BannerHead = (props: NodeProps) => {
  // The sprite gets no frame here, only its size. The controller holds it, so the picture can be
  // set later.
  const head = new ExchangeHeadCell();
  return (
    <node {...BANNER} {...props} components={[head]}>
      <Sprite {...BANNER} ref={s => (head.sprite = s)} />
      <TimePill x={-253} y={-56} label={l => (head.time = l)} />
      <RuleButton y={52} onClick={head.onClickRuleBtn} ref={n => (head.ruleBtn = n)} />
    </node>
  );
};

/** A banner above a 858 × 356 background. Positions of the children are relative to the centre of the background. */
export const BannerPage = ({ backdrop, children, ...props }: NodeProps & { backdrop: string }) => (
  <node {...PAGE} {...props}>
    <BannerHead y={181} />
    <Sprite frame={backdrop} y={-85}>
      {toNodes(children)}
    </Sprite>
  </node>
);

export const Marks = ({
  text = '领 取',
  width = 136,
  stamped = true,
  onClaim,
  onGo,
  ref,
  ...props
}: NodeProps & {
  text?: string;
  /**
   * With false, `claimedMark` keeps the value that `GoalMarks` gave it.
   */
  stamped?: boolean;
  onClaim: HandlersProp;
  /**
   * Without this handler no "go" button is made, and `marks.go` is not assigned here.
   */
  onGo?: HandlersProp;
  ref: (marks: GoalMarks) => void;
}) => {
  const marks = new GoalMarks();
  if (stamped) marks.claimedMark = 'active/claimed';
  // This runs after the default stamp is set, so the caller can replace it, but before `claim`,
  // `go` and `mark` are filled.
  ref(marks);
  return (
    <node {...props} components={[marks]}>
      <YellowButton
        name="claim"
        text={text}
        width={width}
        onClick={onClaim}
        components={[beat()]}
        ref={b => (marks.claim = b.node)}
      />
      {onGo && <GreenButton name="go" text="前 往" width={width} onClick={onGo} ref={b => (marks.go = b.node)} />}
      <Sprite name="mark" ref={s => (marks.mark = s)} />
    </node>
  );
};

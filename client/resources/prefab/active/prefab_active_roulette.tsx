/*
 * Builds a lucky-number page with six digit windows, a prize line and buttons to sign in and to
 * collect. Each window has its own wheel component and registers its wheel, lock and day label on
 * the page under the same zero-based index. The page component therefore reaches everything about
 * one day through a single number. The prize shows question marks until the page writes to its
 * label.
 */
import { Mask, resources, Sprite } from '#engine';
import { ActiveRoulette } from '#fish/View/Active/LuckyNumber/ActiveRoulette';
import { ActiveWheel } from '#fish/View/Active/LuckyNumber/ActiveWheel';
import { Caption, Gold, GreenButton, Icon, Light, Lock, YellowButton } from '#kit';
import { Pill, RuleButton, TimePill } from '../../active/parts.tsx';

/** Positions of the digits for days 1 to 6. Days 5 to 1 form the number, and day 6 multiplies it. */
const PLACES = [147, 27, -93, -213, -333, 321];

const Day = ({ page, day }: { page: ActiveRoulette; day: number }) => {
  // Here day counts from zero while the caption adds one: day 0 sits at x 147 and reads as day 1,
  // and day 5 sits at 321 and reads as day 6.
  const wheel = (page.wheel[day] = new ActiveWheel());
  // The atlas is read directly with no waiting, so it must already be loaded when this page is
  // built. The assertion silences the null check but does not load anything.
  wheel.atlas = resources.atlas('common/numVORN/upgrade')!;
  // The mask is 138 high and the two digit sprites are 145 apart, so when one is centred the
  // other's centre is outside the window. Raising the wheel node by 145 brings spriteBottom from
  // -145 to 0. The wheel starts inactive, and the lock is outside the mask, so it is not clipped.
  return (
    <Sprite frame="active/wheel_window" x={PLACES[day]} y={39}>
      <Mask width={98} height={138}>
        <node active={false} components={[wheel]}>
          <Sprite scale={1.6} ref={s => (wheel.spriteTop = s)} />
          <Sprite scale={1.6} y={-145} ref={s => (wheel.spriteBottom = s)} />
        </node>
      </Mask>
      <node ref={n => (page.lockNode[day] = n)}>
        <Lock />
      </node>
      <Caption text={`第${day + 1}天`} y={-90} ref={l => (page.daysLabel[day] = l.node)} />
    </Sprite>
  );
};

export default () => {
  const page = new ActiveRoulette();
  // Both buttons call the same onClick with no data, so the page must tell signing in from
  // collecting by its own state. signBtn and awardBtn hold button components, not nodes.
  return (
    <Sprite name="prefab_active_roulette" frame="active/lucky_number" components={[page]}>
      <RuleButton onClick={page.onClickRule} ref={n => (page.ruleBtn = n)} />
      {PLACES.map((_, day) => (
        <Day page={page} day={day} />
      ))}
      <Pill x={-190} y={-126} width={430} height={52}>
        <Light text="第7天大奖" x={-196} size={24} align="left" />
        <Icon frame="icon/bean" x={-36} size={48} />
        <Gold grouped text="??????" x={0} size={38} align="left" ref={l => (page.totoalMoney = l)} />
      </Pill>
      <TimePill x={230} y={-122} width={350} label={l => (page.time = l)} />
      <Caption text="1.抽到幸运数字9,额外获得青铜弹头x1" x={-400} y={-186} align="left" />
      <Caption text="2.抽到幸运数字6,额外获得白银弹头x1" x={-400} y={-220} align="left" />
      <GreenButton text="签 到" x={138} y={-188} onClick={page.onClick} ref={b => (page.signBtn = b)} />
      <YellowButton text="领 奖" x={322} y={-188} onClick={page.onClick} ref={b => (page.awardBtn = b)} />
      <Caption rich x={322} y={-236} ref={l => (page.signDays = l)} />
    </Sprite>
  );
};

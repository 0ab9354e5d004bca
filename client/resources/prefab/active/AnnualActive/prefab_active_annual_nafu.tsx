/*
 * Builds the page where players draw for blessings, once or ten times, with the prize pool on top
 * and the remaining texts and buttons below. The page component handles the taps.
 */
import type { Button } from '#engine';
import { AnnualNafu } from '#fish/View/Active/ActiveAnnual/AnnualNafu';
import { AnnualNafuPoolNum } from '#fish/View/Active/nafuPools';
import { BlueButton, Caption, Gold, GreenButton, YellowButton } from '#kit';
import { BannerPage, Pill } from '../../../active/parts.tsx';

export default () => {
  const page = new AnnualNafu();
  // Must be set before the JSX, which attaches the pool to the pill and stores the label in it.
  page.pool = new AnnualNafuPoolNum();
  // `drawBtns` is filled in creation order: single draw first, ten draws second.
  const draws = { y: -130, width: 190, ref: (button: Button) => page.drawBtns.push(button) };
  return (
    <BannerPage name="prefab_active_annual_nafu" backdrop="active/blessing" components={[page]}>
      <Pill y={140} width={380} height={46} components={[page.pool]}>
        <Gold size={30} ref={l => (page.pool.num = l)} />
      </Pill>
      <Caption y={-76} size={24} ref={l => (page.chanceLabel = l)} />
      <GreenButton text="纳福一次" x={-110} {...draws} onClick={page.onClickOneBtn} />
      <YellowButton text="纳福十次" x={110} {...draws} onClick={page.onClickTenBtn} />
      <BlueButton text="中奖记录" x={350} y={-134} width={122} height={44} onClick={page.onClickRecordBtn} />
    </BannerPage>
  );
};

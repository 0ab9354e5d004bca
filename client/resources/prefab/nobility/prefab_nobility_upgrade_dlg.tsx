import { Align, Sprite } from '#engine';
import { NobilityUpGrade } from '#fish/View/Nobility/NobilityUpGrade';
import { GreenButton, Shade, turning, YellowButton } from '#kit';
import { sway } from '#main/Common/Float';

export default () => {
  const dlg = new NobilityUpGrade();
  dlg.titles = ['risen', 'restored'].map(word => <Sprite frame={`nobility/word_${word}`} y={178} active={false} />);
  return (
    <Align fill name="prefab_nobility_upgrade_dlg" components={[dlg]}>
      <Shade opacity={190} />
      <node width={640} height={480} ref={n => (dlg.container = n)}>
        <Sprite frame="kit/award_band" width={1280} height={220} borders={[1, 8, 1, 8]} />
        <node x={110} ref={n => (dlg.levels = n)}>
          <Sprite frame="kit/burst" y={10} scale={1.1} blend="screen" opacity={190} ref={turning(18)} />
          <Sprite frame="kit/glow_gold" scale={1.3} blend="screen" />
          <node ref={n => (dlg.rise = n)}>
            <Sprite x={-280} scale={0.72} opacity={210} ref={s => (dlg.before = s)} />
            <Sprite frame="kit/arrow_right" x={-166} components={[sway({ dx: 6, period: 1.4 })]} />
          </node>
          <Sprite scale={1.15} components={[sway({ dy: 5, period: 2.6 })]} ref={s => (dlg.after = s)} />
        </node>
        {dlg.titles}
        <GreenButton text="确 定" x={-110} y={-176} onClick={dlg.onClickCallBack} data="1" />
        <YellowButton text="查看特权" x={110} y={-176} onClick={dlg.onClickCallBack} data="2" />
      </node>
    </Align>
  );
};

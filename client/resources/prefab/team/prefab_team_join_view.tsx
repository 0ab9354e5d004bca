/*
 * Builds the page for joining a team by a four-digit number: four digit fields above a keypad.
 * Each key sends its data to the same method, onClickRoomNum of the TeamJoinView, which gets the
 * digit labels from left to right.
 */
import { Sprite } from '#engine';
import { CONFIRM, DELETE, TeamJoinView } from '#fish/View/Team/TeamJoinView';
import { BlueButton, Note, Num, RedButton, YellowButton } from '#kit';
import { sway } from '#main/Common/Float';

/**
 * The order sets the place on the pad: three keys to a row, with 0 between delete and confirm at
 * the bottom.
 */
const KEYS = [...'123456789', DELETE, '0', CONFIRM];

export default () => {
  const page = new TeamJoinView();
  const Key = ({ data, at }: { data: string; at: number }) => {
    // Column and row come from the index: '0' is at 10, so x = (1 - 1) * 170 = 0 and y = 50 - 3 *
    // 86 = -208.
    const place = { x: ((at % 3) - 1) * 170, y: 50 - Math.floor(at / 3) * 86, width: 122, scale: 1.28 };
    const key = { name: `key${data}`, ...place, data, onClick: page.onClickRoomNum };
    if (data === DELETE) return <RedButton {...key} text="删除" />;
    return data === CONFIRM ? <YellowButton {...key} text="确定" /> : <BlueButton {...key} text={data} size={32} />;
  };
  return (
    <node name="prefab_team_join_view" components={[page]}>
      <Note text="输入好友的小队号，同桌捕鱼" y={236} size={23} />
      <Sprite frame="team/shoal" x={-338} y={-70} components={[sway({ dy: 6, period: 4 })]} />
      <Sprite frame="team/shoal" x={338} y={-70} scaleX={-1} components={[sway({ dy: 6, period: 4, phase: 0.4 })]} />
      {[0, 1, 2, 3].map(i => (
        <Sprite frame="team/digit" x={(i - 1.5) * 112} y={156}>
          <Num tone="gold" size={62} ref={l => page.digits.push(l)} />
        </Sprite>
      ))}
      {KEYS.map((data, at) => (
        <Key data={data} at={at} />
      ))}
    </node>
  );
};

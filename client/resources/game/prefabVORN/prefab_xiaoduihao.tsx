/*
 * Builds a team banner from a looping figure and a gold label, which `GameTeamNoAction` gets by
 * ref.
 */
import { Armature, type ArmatureData } from '#engine';
import { GameTeamNoAction } from '#fish/View/Team/GameTeamNoAction';
import { Gold } from '#kit';

/**
 * Only `crew` has a track, so the band stands still. The last key repeats the first, which lets
 * the loop restart without a jump.
 */
const xiaoduihao: ArmatureData = {
  first: 'idle',
  parts: [
    { name: 'band', picture: 'team/banner' },
    { name: 'crew', picture: 'icon/team', x: -190 },
  ],
  animations: {
    idle: {
      seconds: 1.2,
      times: 0,
      tracks: {
        crew: [
          { at: 0, y: 4, angle: -4 },
          { at: 0.6, y: 12, angle: 4 },
          { at: 1.2, y: 4, angle: -4 },
        ],
      },
    },
  },
};

export default () => {
  const banner = new GameTeamNoAction();
  return (
    <node name="prefab_xiaoduihao" components={[banner]}>
      <Armature figure={xiaoduihao} playOnLoad />
      <Gold x={40} y={2} size={48} ref={l => (banner.label = l)} />
    </node>
  );
};

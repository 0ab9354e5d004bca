/*
 * Builds a skill button together with all its overlays: the grey picture, the timer, the
 * countdown, the cost and the number of props. `RoleSkill` gets each changeable piece by ref and
 * handles the click. The automatic effect, the grey picture, the timer, the countdown, `boomBar`,
 * the progress bar and the prompt start inactive, while the name and `propBar` are visible at
 * once.
 */
import { Armature, type ArmatureData, Button, resources, Sprite } from '#engine';
import { RoleSkill } from '#fish/View/Game/Role/RoleSkill';
import { Caption, Hud, Num, Progress } from '#kit';

/** Rotates while the skill is used automatically. */
const goingOn: ArmatureData = {
  first: 'vorn_jnk_loop',
  parts: [
    { name: 'glow', picture: 'kit/glow_gold', blend: 'add', scale: 0.42 },
    { name: 'rays', picture: 'kit/burst', blend: 'add', scale: 0.24 },
  ],
  animations: {
    vorn_jnk_loop: {
      seconds: 3,
      times: 0,
      tracks: {
        glow: [
          { at: 0, opacity: 150 },
          { at: 1.5, opacity: 255 },
          { at: 3, opacity: 150 },
        ],
        rays: [
          { at: 0, angle: 0 },
          { at: 3, angle: -180 },
        ],
      },
    },
  },
};

/**
 * The order of the nodes is the drawing order. The automatic effect comes before the button and
 * glows behind it, while the progress bar and the prompt come after it. The overlays are children
 * of the button and so follow its scale when it is pressed.
 */
export default () => {
  // The grey picture is looked up in its atlas each time the prefab is built. If the atlas isn't
  // there, `?.` leaves the frame undefined instead of throwing.
  const skill = new RoleSkill();
  return (
    <node name="prefab_skill" width={78} height={82} components={[skill]}>
      <Armature figure={goingOn} playOnLoad active={false} ref={a => (skill.autoEffectNode = a.node)} />
      <Button
        name="btn"
        frame="kit/ring_dark"
        width={78}
        height={82}
        press="scale"
        onClick={skill.onClickSkill}
        ref={b => {
          // The button itself carries the skill picture, so both fields hold the same object and a
          // change made through one is seen through the other.
          skill.btn = b;
          skill.skillImg = b;
        }}
      >
        <Sprite
          name="skillImgGray"
          frame={resources.atlas('game/roleVORN/fish_role')?.get('fish_skill_off')}
          active={false}
          opacity={165}
          ref={s => (skill.skillImgGray = s)}
        />
        <Sprite name="timeImg" frame="room/skill_run" y={3} radial active={false} ref={s => (skill.timeImg = s)}>
          <Sprite frame="room/skill_shade" />
        </Sprite>
        <Num name="cutDown" text="" y={5} size={30} active={false} ref={l => (skill.cutDown = l)} />
        <Caption name="name" text="" y={-29} size={18} ref={l => (skill.nameLabel = l)} />
        <node name="boomBar" x={22} y={31} active={false} ref={n => (skill.boomBar = n)}>
          <Sprite name="costNum" ref={s => (skill.costNum = s)} />
        </node>
        <Sprite name="propBar" frame="kit/dot_number" x={24} y={30} width={40} height={26} ref={s => (skill.propBar = s.node)}>
          <Num name="propNum" text="0" y={1} size={17} ref={l => (skill.propNum = l)} />
        </Sprite>
      </Button>
      <Progress name="sysProcess" thin tone="blue" y={50} width={74} active={false} ref={p => (skill.sysProcess = p)} />
      <Sprite
        name="canCelPressTip"
        frame="kit/prompt"
        y={66}
        width={210}
        height={34}
        active={false}
        ref={s => (skill.canCelPressTip = s.node)}
      >
        <Hud text="点击可取消连续使用" size={18} />
      </Sprite>
    </node>
  );
};

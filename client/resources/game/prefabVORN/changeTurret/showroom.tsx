import type { Node } from '#engine';
import { type Label, Layout, type NodeProps, Sprite } from '#engine';
import { TurretSkillRow, TurretSkills } from '#fish/View/Turret/TurretSkills';
import { Body, Gold, Heading, Row } from '#kit';

/** A firing turret as a preview of a skin. */
export const Showroom = ({ of, ...props }: NodeProps & { of: { preview: Node; turretName: Label } }) => (
  <node {...props}>
    <Sprite frame="wardrobe/tank" />
    <node y={-140}>
      <Sprite frame="turret/base" />
      <node ref={n => (of.preview = n)} />
    </node>
    <Gold y={164} size={30} width={230} height={44} overflow="shrink" ref={l => (of.turretName = l)} />
  </node>
);

function Skill() {
  const row = new TurretSkillRow();
  return (
    <node width={410} height={92} components={[row]}>
      <Row width={410} height={84} />
      <Sprite x={-162} ref={s => (row.icon = s)} />
      <Heading x={-120} y={17} size={24} align="left" ref={l => (row.title = l)} />
      <Body x={-120} y={-17} size={19} align="left" width={318} height={28} overflow="shrink" ref={l => (row.description = l)} />
    </node>
  );
}

export const Skills = ({ of, ...props }: NodeProps & { of: { skills: TurretSkills } }) => {
  of.skills = Object.assign(new TurretSkills(), { row: Skill });
  return <Layout flow="down" gap={2} anchorY={1} {...props} components={[of.skills]} />;
};

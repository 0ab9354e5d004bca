import { Button, Sprite } from '#engine';
import { TurretUseItem } from '#fish/View/Turret/TurretUseItem';
import { Body, Heading, Row } from '#kit';

export default () => {
  const item = new TurretUseItem();
  return (
    <Button name="prefab_turret_use_item" width={410} height={70} onClick={item.onMenuClick} components={[item]}>
      <Row width={402} height={62} />
      <Sprite frame="kit/check_off" x={-168} />
      <Row width={402} height={62} selected active={false} ref={s => (item.selectMark = s.node)}>
        <Sprite frame="kit/check_on" x={-168} />
      </Row>
      <Heading x={-136} align="left" ref={l => (item.dayLabel = l)} />
      <Body x={180} size={22} align="right" ref={l => (item.countLabel = l)} />
    </Button>
  );
};

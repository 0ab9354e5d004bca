/*
 * Builds the hall: a stage centred in the window, a guide above it and a dialog layer on top. The
 * HallScene is passed to the sections of the stage, and refs store nodes in its parts, such as
 * rooms, offers and arrival. Both mediators share one dialog layer.
 */
import { Layout, view } from '#engine';
import { HallScene } from '#fish/HallScene';
import { HallMediator } from '#fish/Mediators/HallMediator';
import { ScaleFitComponent } from '#main/Common/ScaleFitComponent';
import { LoginMediator } from '#main/Mediators/LoginMediator';
import { WindowUtil } from '#main/Util/WindowUtil';
import { Bottom } from '../hall/bottom.tsx';
import { HallGuide } from '../hall/guide.tsx';
import { Harbour } from '../hall/harbour.tsx';
import { Header } from '../hall/header.tsx';
import { HALF_HEIGHT, newsPlace } from '../hall/places.ts';
import { Rooms } from '../hall/rooms.tsx';
import Horn from '../prefab/common/prefab_horn.tsx';
import GiftPack from '../prefab/giftPack/prefab_gift_pack.tsx';

export default () => {
  const hall = new HallScene();
  const host = new HallMediator();
  const login = new LoginMediator();
  const fit = new ScaleFitComponent();
  // A factory for the entries of giftPackLayout, which starts out empty.
  hall.offers.giftPackItem = GiftPack;
  // The stage has its origin in the middle of the window, so positions at the left edge subtract
  // half the width. With width 1280 and SCALE_FIT 1, the gift packs start at 54 - 640 = -586.
  const { width, height } = view;
  const scene = (
    <node
      name="hall"
      anchorX={0}
      anchorY={0}
      width={width}
      height={height}
      components={[...hall.members, hall, host, login, fit]}
    >
      <node name="stage" x={width / 2} y={height / 2}>
        <Harbour ref={n => (hall.rooms.hallBg = n)} />
        <Rooms hall={hall} x={-width / 2} width={width} ref={n => (hall.rooms.touchLayer = n)} />
        <Layout
          name="giftPackLayout"
          flow="down"
          gap={4}
          x={54 * WindowUtil.SCALE_FIT - width / 2}
          y={HALF_HEIGHT - 130 * WindowUtil.SCALE_FIT}
          anchorY={1}
          ref={l => (hall.offers.giftPackLayout = l.node)}
        />
        <Bottom hall={hall} y={-HALF_HEIGHT - 140} />
        <Header hall={hall} y={HALF_HEIGHT + 120} />
        {Horn(newsPlace())}
      </node>
      <HallGuide hall={hall} active={false} ref={n => (hall.arrival.newPlayerGuideLayer = n)} />
      <node
        name="dialogs"
        ref={n => (host.dialogLayer = login.dialogLayer = n)}
        anchorX={0}
        anchorY={0}
        width={width}
        height={height}
      />
    </node>
  );
  // Must follow the creation of the tree, because refs fill in giftPackLayout while it is built.
  // Read earlier, the field would not yet hold this layout.
  fit.fitNodes = [hall.topList, hall.boomList, hall.offers.giftPackLayout];
  return scene;
};

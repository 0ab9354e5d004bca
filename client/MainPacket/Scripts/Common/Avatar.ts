import { Component, type Frame, isValid, type Sprite, Ticket } from '#engine';
import { log, withoutQuery } from '#platform';
import { FaceConfig } from '../Config/FaceConfig.ts';
import { AccountModel } from '../Models/AccountModel.ts';
import { CommonUtil } from '../Util/CommonUtil.ts';
import { PlatformUtil } from '../Util/PlatformUtil.ts';

const MOST_FAILURES = 3;

/** A player's picture: a built-in face or one from the internet. */
export class Avatar extends Component {
  sprite!: Sprite;
  private failCount = 0;
  /** List rows are reused, so a late picture may belong to the previous player. */
  private wanted = new Ticket();

  refresh(playerId: number, address?: string | null, face?: string | null): void {
    log(`Avatar::refresh >>> ${withoutQuery(address ?? '')}`);
    // some responses name a built-in face only by its address
    const known = FaceConfig.findFaceRes(face || FaceConfig.splitDirAndFile(address ?? '').baseName);
    if (known) this.loadByRes(known.res);
    else if (address) {
      const allowed = AccountModel.getCustomAvatar() === 0 ? FaceConfig.getSuitAvatarName(playerId, address) : address;
      this.loadRemote(PlatformUtil.getValidUrl(allowed), this.wanted.next());
    } else {
      this.wanted.next();
      this.sprite.node.active = false;
    }
  }

  loadByRes(path: string): void {
    if (!path) return;
    const mine = this.wanted.next();
    CommonUtil.loadTexture(path, frame => this.show(frame, mine));
  }

  private loadRemote(address: string, mine: { readonly current: boolean }): void {
    CommonUtil.loadAvatar(
      address,
      frame => this.show(frame, mine),
      () => {
        if (!isValid(this) || !mine.current) return;
        if (++this.failCount <= MOST_FAILURES) this.loadRemote(address, mine);
        else this.failCount = 0;
      },
    );
  }

  private show(frame: Frame, mine: { readonly current: boolean }): void {
    if (!mine.current || !isValid(this.sprite)) return;
    this.sprite.frame = frame;
    this.sprite.node.active = true;
  }
}

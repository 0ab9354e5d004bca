import { AppVersion } from '../Core/AppVersion.ts';
import { FACES, OFFERED_FACES, STOCK_PICTURES } from './Faces.ts';

interface Face {
  /** The name that the server uses. It is also the name of the picture file. */
  avatar: string;
  res: string;
}

/** Address of a stock picture on the game server. It has no scheme, because the loader adds one. */
const stockAddress = (name: string): string => `${AppVersion.getServerHost().replace(/^https?:/, '')}/${name}.jpg`;

/** Finds built-in faces, and decides which remote pictures may be shown. */
class FaceTable {
  private _faceFilenames: Face[] = [];
  private _faceLocalFileNames: string[] = [];
  private _faceAllFileNames = new Set<string>();
  private _faceListLength = 0;

  init(): void {
    this._faceFilenames = FACES.map((avatar, i) => ({ avatar, res: `common/faceVORN/face${i}` }));
    this._faceLocalFileNames = OFFERED_FACES;
    this._faceAllFileNames = new Set([...FACES, ...STOCK_PICTURES]);
    this._faceListLength = OFFERED_FACES.length;
  }

  getTotalFaces(): number {
    return this._faceListLength;
  }
  getFaceAvatarName(index: number): Face | undefined {
    return this._faceFilenames[index];
  }
  findFaceRes(avatar: string): Face | undefined {
    return this._faceFilenames.find(face => face.avatar === avatar);
  }

  /** Replaces a player's own picture while these are not allowed. Each player always gets the same face. */
  getSuitAvatarName(playerId: number, address: string): string {
    if (this._faceAllFileNames.has(this.splitDirAndFile(address).baseName)) return address;
    const id = playerId > 0 ? playerId : 0;
    return stockAddress(this._faceLocalFileNames[id % OFFERED_FACES.length] ?? FACES[0]);
  }

  splitDirAndFile(address: string): { dirName: string; fileName: string; baseName: string; extName: string } {
    const slash = address.lastIndexOf('/') + 1;
    const fileName = address.slice(slash);
    const dot = fileName.lastIndexOf('.');
    return {
      dirName: address.slice(0, slash),
      fileName,
      baseName: dot < 0 ? '' : fileName.slice(0, dot),
      extName: dot < 0 ? '' : fileName.slice(dot),
    };
  }
}

export const FaceConfig = new FaceTable();

import { encodeBase64url, rot47, xor } from '#platform';

export const EncodeDecodeUtil = {
  getRot47Encode: rot47,
  getXorEncode: xor,

  /** Puts the encoded query into a single parameter. */
  getCustomEncodedUrl(url: string): string {
    const at = url.indexOf('?');
    return at < 0 ? url : `${url.slice(0, at)}?k=${encodeBase64url(url.slice(at + 1))}`;
  },
};

/*
 * Offers deep copying and base64url conversion from the platform module.
 */
import { decodeBase64url, encodeBase64url } from '#platform';

export { deepCopy } from '#platform';

export const base64url = { encode: encodeBase64url, decode: decodeBase64url };

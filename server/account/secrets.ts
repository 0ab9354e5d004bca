/*
 * Makes and checks secrets with Node's crypto: random tokens and codes, and salted password hashes
 * kept as one string.
 */
import { createHash, randomBytes, randomInt, scryptSync, timingSafeEqual } from 'node:crypto';

/** Creates a random token. */
export const newSecret = () => randomBytes(24).toString('base64url');

/**
 * Leading zeros are kept: 42 becomes 000042.
 */
export const newCode = () => String(randomInt(1_000_000)).padStart(6, '0');

/** Hashes a random token for the database. */
export const digest = (secret: string) => createHash('sha256').update(secret).digest('base64url');

export function matches(secret: string, kept: string): boolean {
  const given = Buffer.from(digest(secret));
  const wanted = Buffer.from(kept);
  // The lengths are compared first because `timingSafeEqual` throws when they differ.
  return given.length === wanted.length && timingSafeEqual(given, wanted);
}

export function hashPassword(password: string): string {
  const salt = randomBytes(16).toString('base64url');
  // A dot can't occur in base64url, so `isPassword` can split there.
  return `${salt}.${scryptSync(password, salt, 32).toString('base64url')}`;
}

export function isPassword(password: string, kept: string): boolean {
  const [salt, hash] = kept.split('.');
  return timingSafeEqual(scryptSync(password, salt, 32), Buffer.from(hash, 'base64url'));
}

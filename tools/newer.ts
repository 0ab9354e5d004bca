import data, { type CompatStatement, type Identifier, type SupportStatement } from '@mdn/browser-compat-data' with {
  type: 'json',
};
import { OLDEST } from './oldest.ts';

/** Browser features that the oldest supported browsers don't have. */

const NEVER = Number.POSITIVE_INFINITY;

/** The first version with a feature, even if the support is only partial. */
function since(support: SupportStatement | undefined): number {
  const versions = [support ?? []].flat().map(({ version_added: version, flags, prefix, alternative_name: other }) => {
    const isThere = typeof version === 'string' && version !== 'preview' && !flags && !prefix && !other;
    return isThere ? Number.parseFloat(version.replace('≤', '')) : NEVER;
  });
  return Math.min(NEVER, ...versions);
}
const isNewer = ({ support }: CompatStatement): boolean =>
  since(support.chrome) > OLDEST.chrome || since(support.safari_ios) > OLDEST.safari || since(support.firefox) > OLDEST.firefox;

interface Member {
  /** The type of the member, such as `URL` for `URL.canParse`. */
  owner: string;
  name: string;
  newer: boolean;
  /** True for static members. Unknown for built-in types of JavaScript. */
  isStatic?: boolean;
}

const parts = (of: Identifier): [string, Identifier][] =>
  Object.entries(of).filter((part): part is [string, Identifier] => part[0] !== '__compat');
const types = parts(data.api as Identifier);
const builtins = parts(data.javascript.builtins as Identifier);

export const NEW_GLOBALS: string[] = [...types, ...builtins].flatMap(([name, { __compat }]) =>
  __compat && isNewer(__compat) ? name : [],
);

const membersOf = ([owner, type]: [string, Identifier]): Member[] =>
  parts(type).flatMap(([name, { __compat }]) =>
    __compat && !name.endsWith('_event') ? { owner, name, newer: isNewer(__compat) } : [],
  );
/** All members with their types. A constructor has the name of its type. */
export const MEMBERS: Member[] = [
  ...types.flatMap(membersOf).map(member => {
    const name = member.name.replace(/_static$/, '');
    return { ...member, name, isStatic: name !== member.name };
  }),
  ...builtins.flatMap(membersOf),
];

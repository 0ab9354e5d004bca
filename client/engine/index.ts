/**
 * The empty export only makes TypeScript treat this as a module.
 */
export {};

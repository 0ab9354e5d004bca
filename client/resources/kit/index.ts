/** The building blocks that all prefabs are made of. */
export * from './awards';
export * from './buttons';
export * from './dialogs';
export * from './frames';
export * from './inputs';
export * from './marks';
export * from './motion';
export * from './rows';
export * from './tabs';
export * from './text';

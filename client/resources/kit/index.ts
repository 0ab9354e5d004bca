/** The components that all prefabs use. */
export * from './awards.tsx';
export * from './buttons.tsx';
export * from './dialogs.tsx';
export * from './frames.tsx';
export * from './inputs.tsx';
export * from './marks.tsx';
export * from './motion.ts';
export * from './rows.tsx';
export * from './tabs.tsx';
export * from './text.tsx';

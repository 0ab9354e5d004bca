export * from './game/board.ts';
export * from './game/limits.ts';
export * from './game/news.ts';
export * from './game/prompts.ts';
export * from './game/relief.ts';
export * from './game/shots.ts';
export * from './game/skills.ts';
export * from './game/turret.ts';

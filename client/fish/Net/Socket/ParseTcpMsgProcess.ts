export * from './process/leaving.ts';
export * from './process/login.ts';
export * from './process/money.ts';
export * from './process/multiples.ts';
export * from './process/rooms.ts';
export * from './process/table.ts';

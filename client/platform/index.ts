export * from './codecs.ts';
export * from './log.ts';
export * from './sys.ts';
export * from './turn.ts';

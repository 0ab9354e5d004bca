import { build } from 'vite';

/** The player's build: dist/ works from any static server, below any path. */
await build({ logLevel: 'warn' });

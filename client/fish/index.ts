export { AppDelegate } from './AppDelegate.ts';

/** Answer handlers register themselves; the ones of a new feature are found here. */
import.meta.glob(['./Net/Web/ParseWebMsg*.ts', '!./Net/Web/*.test.ts'], { eager: true });

export { AppDelegate } from './AppDelegate.ts';

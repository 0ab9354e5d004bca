/*
 * Builds a bare node that does nothing but carry GameInitComponent.
 */
import { GameInitComponent } from '#fish/GameInitComponent';

export default () => <node name="gameInit" components={[new GameInitComponent()]} />;

import { Component } from '#engine';
import { AppDelegate } from './index.ts';

/** The start scene adds this component to start the game. */
export class GameInitComponent extends Component {
  override start(): void {
    AppDelegate.init();
  }
}

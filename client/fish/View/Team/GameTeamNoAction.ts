import { Component, type Label } from '#engine';
import { GameModel } from '../../Models/GameModel.ts';

/** A banner with the number of the team. */
export class GameTeamNoAction extends Component {
  label!: Label;

  override onLoad(): void {
    this.label.text = `小队号 ${GameModel.startGameInfo.team_id}`;
  }
}

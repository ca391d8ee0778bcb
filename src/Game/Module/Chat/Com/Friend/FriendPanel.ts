import { UIComponent } from '#core/UI/UIComponent';

/** The page of the chat window with the player's friends, and where new ones are found. */
export class FriendPanel extends UIComponent {
  /** Friends are not forgotten with the messages. */
  clearAllData(): void {}
}

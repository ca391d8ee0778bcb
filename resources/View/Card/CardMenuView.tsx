import { RosterMenu } from '#view';

/** What the player can do with a hero. */
export default <RosterMenu name="CardMenuView" />;

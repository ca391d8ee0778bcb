import { RosterMenu } from '#view';

/** What the player can do with a pet. */
export default <RosterMenu name="PetMenuView" />;

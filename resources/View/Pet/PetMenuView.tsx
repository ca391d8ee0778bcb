/*
 * Declares the pets' menu as a `RosterMenu` with only a name.
 */
import { RosterMenu } from '#view';

export default <RosterMenu name="PetMenuView" />;

import { Screen } from '#view';

/** An invisible cover that blocks all touches. */
export default <Screen name="ShadeView" />;

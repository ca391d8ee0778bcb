import { Screen } from '#view';

/** Nothing to see: it keeps every touch from what lies beneath. */
export default <Screen name="ShadeView" />;

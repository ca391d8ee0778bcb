import { Screen } from '#view';
import { Hand, Tips } from './Advice.tsx';

/** A hint for players who do not know what to do next. */
export default (
  <Screen name="WeakGuideView">
    <Hand />
    <Tips />
  </Screen>
);

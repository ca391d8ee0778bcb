import { CurrencyBar } from '#view';

/** The currency bar, for screens without one of their own. */
export default <CurrencyBar name="PropertyView" />;

import { CurrencyBar } from '#view';

/** The currency bar for those whose own view has none. */
export default <CurrencyBar name="PropertyView" />;

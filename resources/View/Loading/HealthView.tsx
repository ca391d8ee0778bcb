import { HealthAdvice, Screen, Shade } from '#view';

/** The health advice, alone on a plain background. */
export default (
  <Screen name="HealthView">
    <Shade color="#2b2350" opacity={255} />
    <HealthAdvice size={20} />
  </Screen>
);

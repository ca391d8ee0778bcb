import { HealthAdvice, Picture, Screen } from '#view';

/** The health advice alone on a calm ground. */
export default (
  <Screen name="HealthView">
    <Picture
      frame="Atlas/General/white"
      color="#2b2350"
      width={720}
      height={1280}
      pin={{ left: 0, right: 0, top: 0, bottom: 0 }}
    />
    <HealthAdvice size={20} />
  </Screen>
);

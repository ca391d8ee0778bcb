import { HealthAdvice, Picture, PictureButton, Progress, Screen, Text } from '#view';

/** The first thing that a player sees. */
export default (
  <Screen name="LoadingView" background="login">
    <Picture name="imgLogo" frame="Atlas/Loading/logo" y={430} />
    <PictureButton
      name="cadpa"
      frame="Atlas/Loading/age"
      pin={{ right: 20, top: 24 }}
      x={294}
      y={560}
      scale={0.85}
    />
    <Picture frame="Atlas/General/fade" width={720} height={330} pin={{ bottom: 0 }} y={-475} />
    <Progress name="progressBar" kind="yellow" width={600} height={38} pin={{ bottom: 192 }} y={-429}>
      <Text name="txtLoading" size={25} outline y={44}>
        正在加载中
      </Text>
      <Text name="txtProgress" size={20} outline />
    </Progress>
    <HealthAdvice pin={{ bottom: 62 }} y={-518} />
    <Text name="copyright" size={16} outline outlineWidth={2} pin={{ bottom: 22 }} y={-608} />
  </Screen>
);

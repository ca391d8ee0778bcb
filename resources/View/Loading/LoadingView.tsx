import { Picture, Progress, Text } from '#view';
import { FrontScreen } from './FrontScreen.tsx';

/** The first screen that players see. */
export default (
  <FrontScreen name="LoadingView">
    <Picture frame="Atlas/General/fade" width={720} height={330} pin={{ bottom: 0 }} />
    <Progress name="progressBar" kind="yellow" width={600} height={38} pin={{ bottom: 192 }}>
      <Text name="txtLoading" size={25} outline y={44}>
        正在加载中
      </Text>
      <Text name="txtProgress" size="note" outline />
    </Progress>
  </FrontScreen>
);

import { Button, Picture, PictureButton, Row, Text } from '#view';
import { FrontScreen } from '../Loading/FrontScreen.tsx';

/** The selected server, and the button that starts the game. */
export default (
  <FrontScreen name="LoginView">
    <PictureButton name="btnNotice" frame="Atlas/Loading/notice" pin={{ left: 20, top: 24, inset: true }}>
      <Text size={22} outline y={-40}>
        公告
      </Text>
    </PictureButton>
    <Picture name="server" frame="Atlas/General/counter" mode="sliced" width={440} height={68} y={-220}>
      <Text name="txtName" size="label" outline left={32} />
      <Row name="layout" height={60} gap={8} align="center" x={96}>
        <Text name="txtState" size={26} outline />
        <Picture name="imgState" frame="Atlas/Loading/state3" />
      </Row>
      <Picture frame="Atlas/General/arrow_right" width={36} height={36} right={20} />
    </Picture>
    <Button name="btnLogin" kind="yellow" label="开始游戏" width={320} height={106} y={-336} />
    <Picture frame="Atlas/General/fade" width={720} height={220} pin={{ bottom: 0 }} />
  </FrontScreen>
);

import { Box, Picture, Row, Screen, Text, WINDOW } from '#view';
import { Board } from './Board.tsx';
import { FightBar } from './FightBar.tsx';
import { PlayerBar } from './PlayerBar.tsx';
import { ReadyFlag } from './ReadyFlag.tsx';
import { TopBar } from './TopBar.tsx';

/** The battle. Between waves, "bottom" is shown and the board is close; during a wave, "battle" is shown. */
export default (
  <Screen name="BattleView">
    <Board />
    <Box
      name="uiHurt"
      width={WINDOW.width}
      height={WINDOW.height}
      pin={{ left: 0, right: 0, top: 0, bottom: 0 }}
    >
      <Row name="HurtItem" height={40} gap={3} align="center" active={false}>
        <Text name="txtIcon" size={20} outline outlineWidth={3} />
        <Text name="txtValue" size={20} outline outlineWidth={4} />
      </Row>
      <Picture name="HpItem" frame="Atlas/Battle/lvxuetiao">
        <Picture frame="Atlas/Battle/unitBarFrame" />
      </Picture>
    </Box>
    <ReadyFlag name="myInfo" side="我方" x={485} />
    <ReadyFlag name="teamInfo" side="友方" x={-485} />
    <ReadyFlag name="enemyInfo" side="敌方" x={-485} />
    <TopBar />
    <FightBar />
    <PlayerBar />
    <Picture
      name="guideFrame"
      frame="Atlas/Battle/guide"
      mode="sliced"
      width={106}
      height={106}
      active={false}
      plays="Clip/Motion/pulse"
    />
  </Screen>
);

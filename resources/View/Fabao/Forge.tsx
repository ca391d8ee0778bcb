import {
  Box,
  Button,
  Costs,
  colors,
  Empty,
  List,
  Picture,
  Rays,
  RedDot,
  Rich,
  Row,
  Text,
  type ViewNode,
} from '#view';
import { Body, Paper } from './Body.tsx';
import { EntryRow, SlotCell } from './Equipment.tsx';

const WIDTH = 632;

/** The equipped pieces to choose from, and the selected one below them. */
function Choice({ size, dot }: { size: number; dot?: boolean }): ViewNode {
  return (
    <>
      <Picture
        frame="Atlas/General/btn_feature"
        mode="sliced"
        width={708}
        height={136}
        pin={{ top: 4, centerX: 0 }}
      />
      <List
        name="fabaos"
        direction="horizontal"
        width={690}
        height={124}
        pin={{ top: 10, centerX: 0 }}
        gap={8}
        padding={6}
      >
        <SlotCell choice dot={dot} />
      </List>
      <Rays size={size * 2} opacity={120} pin={{ top: 150 - size / 2, centerX: 0 }} />
      <Picture name="imgIcon" width={size} height={size} pin={{ top: 150, centerX: 0 }} />
      <Text name="txtName" size={32} outline pin={{ top: 150 + size, centerX: 0 }} width={500} height={46} />
      <Empty words="还没有穿戴装备" icon="equipment" pin={{ top: 560, centerX: 0 }} />
    </>
  );
}

/** A value now and after the upgrade. */
function Change({ size, ...box }: { size: number; top?: number; right?: number }): ViewNode {
  return (
    <Row name="layout" height={48} gap={16} align="center" {...box}>
      <Text name="txtCurrent" size={size} color={colors.brown} />
      <Picture name="arrow" frame="Atlas/General/arrow_right" width={34} height={34} />
      <Text name="txtNext" size={size} color={colors.good} />
    </Row>
  );
}

function StageLine({ name }: { name: string }): ViewNode {
  return (
    <Picture name={name} frame="Atlas/General/row" mode="sliced" width={WIDTH} height={60}>
      <Text name="txtName" size="text" color={colors.cocoa} align="left" left={18} width={90} height={40} />
      <Rich name="txtDesc" size="text" maxWidth={440} color={colors.brown} anchorX={0} left={120} />
      <Picture name="imgLock" frame="Atlas/General/lock" scale={0.65} right={14} />
    </Picture>
  );
}

/** The price of an upgrade, at the bottom of a page. */
function Price(): ViewNode {
  return <Costs name="expend" framed x={-190} pin={{ bottom: 34 }} />;
}

/** The page for upgrading equipment slots. */
export function IntensifyPage(): ViewNode {
  const top = 510;
  return (
    <Body name="intensify">
      <Paper top={top} />
      <Choice size={300} dot />
      <Box name="attrs" width={WIDTH} height={290} pin={{ top: top + 30, centerX: 0 }}>
        <Change size={40} top={0} />
        <Picture name="StageItem" frame="Atlas/General/row" mode="sliced" width={WIDTH} height={64} top={62}>
          <Text name="txtName" size="label" color={colors.cocoa} left={24} />
          <Change size={32} right={24} />
        </Picture>
        <List name="scroll" width={WIDTH} height={140} top={138} gap={8}>
          <StageLine name="StageItem1" />
          <StageLine name="StageItem2" />
        </List>
      </Box>
      <Price />
      <Button name="btnUpgrade" label="强化" width={250} height={92} x={180} pin={{ bottom: 46 }}>
        <RedDot />
      </Button>
      <Text name="txtMaxLevel" size="heading" color={colors.good} pin={{ bottom: 80, centerX: 0 }}>
        已强化到最高级
      </Text>
    </Body>
  );
}

function Entries({ name, title, x }: { name: string; title: string; x: number }): ViewNode {
  return (
    <Box name={name} width={312} height={366} x={x}>
      <Text size="text" color={colors.cocoa} top={0}>
        {title}
      </Text>
      <Picture frame="Atlas/General/panel" mode="sliced" width={312} height={322} top={42} />
      <List name="scrollView" width={312} height={306} top={50} gap={4}>
        <EntryRow name="Item" width={296} marks />
      </List>
    </Box>
  );
}

/** The page for refining an equipped piece, which draws new entries. */
export function RefinePage(): ViewNode {
  const top = 392;
  return (
    <Body name="refine">
      <Paper top={top} />
      <Choice size={190} />
      <Box name="attrs" width={WIDTH} height={366} pin={{ top: top + 32, centerX: 0 }}>
        <Entries name="current" title="◆ 洗炼前 ◆" x={-161} />
        <Entries name="next" title="◆ 洗炼后 ◆" x={161} />
      </Box>
      <Price />
      <Button
        name="btnReplace"
        kind="green"
        label="替换"
        width={190}
        height={88}
        x={10}
        pin={{ bottom: 48 }}
      />
      <Button name="btnRefine" label="洗练" width={210} height={88} x={220} pin={{ bottom: 48 }} />
    </Body>
  );
}

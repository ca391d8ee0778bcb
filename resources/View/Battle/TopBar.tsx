import { Box, type BoxProps, Column, colors, Picture, Text, WINDOW } from '#view';

/** The state of the battle, and buttons that are rarely used, since they are hard to reach with a thumb. */
export function TopBar() {
  return (
    <Box
      name="top"
      width={WINDOW.width}
      height={200}
      y={(WINDOW.height - 200) / 2}
      pin={{ top: 0, centerX: 0, inset: true }}
    >
      <HpBar name="selfHpBar" icon="Atlas/Feature/hero" fill="hpBar3" left={14} />
      <HpBar name="enemyHpBar" icon="Atlas/Battle/skull" fill="hpBar0" right={14} mirrored>
        <Picture name="imgNextBar" frame="Atlas/Battle/hpBar1" {...FILL} x={-FILL.width / 2} />
      </HpBar>
      <Picture name="round" frame="Atlas/Battle/wave" mode="sliced" width={168} height={56} top={8}>
        <Text name="txtRound" size={26} color={colors.gold} outline y={2} width={144} height={44}>
          1/10
        </Text>
      </Picture>
      <Tool name="btnPause" icon="pause" left={12} />
      <Tool name="btnExit" icon="exit" left={12} active={false} />
      <Tool name="btnDescribe" icon="info" right={12} />
      <Tool name="btnRecord" icon="record" right={84} />
      <Text name="txtBattleTips" size={22} outline top={70} active={false}>
        开始战斗倒计时
      </Text>
      <Text name="txtTime" size="heading" color={colors.gold} outline top={96} active={false}>
        00:30
      </Text>
      <Picture
        name="bossInjury"
        frame="Atlas/General/counter"
        mode="sliced"
        width={172}
        height={46}
        left={108}
        top={78}
        active={false}
      >
        <Picture frame="Atlas/Feature/battle" width={50} height={50} x={-72} />
        <Text name="txtBossInjury" size="text" outline x={16} width={116} height={36}>
          0
        </Text>
      </Picture>
      <Statistics />
    </Box>
  );
}

const BAR = { width: 222, height: 38 };
const FILL = { mode: 'sliced', anchorX: 0, width: BAR.width - 10, height: BAR.height - 10 } as const;

interface HpBarProps extends BoxProps {
  icon: string;
  fill: string;
  mirrored?: boolean;
}

/** The hit points of a side, with its icon at the edge of the window. */
function HpBar({ icon, fill, mirrored, children, ...box }: HpBarProps) {
  const edge = mirrored ? 1 : -1;
  return (
    <Picture
      frame="Atlas/General/bar_back"
      mode="sliced"
      {...BAR}
      top={17}
      {...box}
      parts={[{ type: 'ProgressBar', bar: 'bar' }]}
    >
      {children}
      <Picture name="bar" frame={`Atlas/Battle/${fill}`} {...FILL} x={-FILL.width / 2} />
      <Text name="txtValue" size="note" outline x={edge * -14} width={BAR.width - 60} height={32}>
        100/100
      </Text>
      <Picture frame={icon} width={54} height={54} x={edge * (BAR.width / 2 - 18)} y={2} />
    </Picture>
  );
}

function Tool({ icon, ...box }: BoxProps & { name: string; icon: string }) {
  return (
    <Picture
      frame="Atlas/General/tab_off"
      mode="sliced"
      width={64}
      height={64}
      top={70}
      {...box}
      parts={[{ type: 'Button' }]}
    >
      <Picture frame={`Atlas/Feature/${icon}`} width={44} height={44} y={3} />
    </Picture>
  );
}

const ROW = { width: 236, height: 44 };

/** The damage dealt by each unit, for `RecordCom`. It grows downwards with its rows. */
function Statistics() {
  return (
    <Box name="record" width={ROW.width} height={20} right={12} top={142} active={false}>
      <Picture name="empty" frame="Atlas/General/dark" mode="sliced" {...ROW} y={10} anchorY={1}>
        <Text size="note" outline y={-ROW.height / 2}>
          还没有造成伤害
        </Text>
      </Picture>
      <Column name="layout" width={ROW.width} height={20} y={10} anchorY={1} gap={3}>
        <Picture name="RecordItem" frame="Atlas/General/dark" mode="sliced" {...ROW} active={false}>
          <Picture name="imgIcon" width={40} height={40} left={2} />
          <Text name="txtName" size="note" outline align="left" left={48} top={1} width={116} height={25} />
          <Text
            name="txtProgress"
            size="note"
            outline
            align="right"
            right={8}
            top={1}
            width={68}
            height={25}
          />
          <Picture
            name="progress"
            frame="Atlas/General/bar_back"
            mode="sliced"
            left={48}
            bottom={4}
            width={180}
            height={14}
            parts={[{ type: 'ProgressBar', bar: 'bar' }]}
          >
            <Picture
              name="bar"
              frame="Atlas/General/bar_yellow"
              mode="sliced"
              anchorX={0}
              x={-87}
              width={174}
              height={8}
            />
          </Picture>
        </Picture>
      </Column>
    </Box>
  );
}

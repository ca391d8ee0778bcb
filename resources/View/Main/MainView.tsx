/*
 * Lays out the bar of five tabs at the foot of the window, with a cover for loading and a co-op
 * button off to the side. `Tab` builds each tab with the same child names, so one component can
 * drive them all. The cover is declared before `bottomCom`, so the bar follows it in sibling
 * order. Things that depend on the player's state, such as locks, the callout and the cover, start
 * inactive.
 */
import { Box, Picture, RedDot, Row, Screen, Shade, Text, WINDOW } from '#view';

/**
 * Fixes the tab's size and also the height of `bottomCom` and its row. Five tabs take 5 * 135 =
 * 675 of the width. The bar's picture has its own height of 132, so the tabs reach 12 above it.
 */
const TAB = { width: 135, height: 144 } as const;

/** A tab that is not selected, for `MainTabCom`. */
function Tab({ name, icon, label, flag }: { name: string; icon: string; label: string; flag?: boolean }) {
  // `imgBg` is active but has opacity 0, so its twinkle shows only once the opacity is raised.
  // `icon` completes a frame name, for example `cards` gives `Atlas/Main/tab_cards`, so a new tab
  // needs a frame to match. Without `flag` the callout is not created at all, and of the five only
  // `btnCard` passes it. `hand` is inactive inside the inactive callout, so both must be activated
  // before it shows.
  return (
    <Box name={name} {...TAB} parts={[{ type: 'Button' }]}>
      <Picture
        name="imgBg"
        frame="Atlas/Main/chosen"
        mode="sliced"
        opacity={0}
        height={TAB.height}
        pin={{ left: 0, right: 0 }}
        plays="Clip/Main/twinkle"
      >
        <Picture name="spark0" frame="Atlas/Main/spark" x={-58} y={34} />
        <Picture name="spark1" frame="Atlas/Main/spark" x={60} y={6} />
        <Picture name="spark2" frame="Atlas/Main/spark" x={-50} y={-14} />
      </Picture>
      <Picture
        name="imgIcon"
        frame={`Atlas/Main/tab_${icon}`}
        scale={0.8}
        y={14}
        parts={[{ type: 'ClipPlayer', clips: 'Clip/Main' }]}
      />
      <Text name="txtName" size={26} color="#65a4d9" outline y={-47}>
        {label}
      </Text>
      <Picture name="lock" frame="Atlas/General/lock" scale={0.75} x={32} y={-8} active={false} />
      <RedDot x={30} y={47} />
      {flag && (
        <Picture
          name="flag"
          frame="Atlas/Main/callout"
          mode="sliced"
          width={124}
          y={92}
          active={false}
          plays="Clip/Main/wave"
        >
          <Text name="New Label" size={22} outline y={5} width={112} height={36}>
            可上阵
          </Text>
          <Picture
            name="hand"
            frame="Model/GuideHand/hand"
            anchorX={0}
            anchorY={1}
            scale={0.7}
            x={24}
            y={-50}
            active={false}
            plays="Model/GuideHand/clips/GuideHand"
          />
        </Picture>
      )}
    </Box>
  );
}

/** The main tab bar, above the current screen. */
export default (
  <Screen name="MainView">
    {/* Covers the previous screen and blocks touches until the selected one is loaded. */}
    <Box name="coming" {...WINDOW} pin={{ left: 0, right: 0, top: 0, bottom: 0 }} active={false}>
      <Shade opacity={110} parts={[{ type: 'Button', transition: 'none' }]} />
      <Picture
        name="sign"
        frame="Atlas/General/btn_feature"
        mode="sliced"
        width={150}
        height={140}
        plays="Clip/Motion/pulse"
      >
        <Picture name="imgIcon" frame="Atlas/Main/tab_hero" />
      </Picture>
    </Box>
    <Box name="bottomCom" width={WINDOW.width} height={TAB.height} pin={{ left: 0, right: 0, bottom: 0 }}>
      <Picture
        name="wendiban"
        frame="Atlas/Main/bar"
        mode="sliced"
        height={132}
        pin={{ left: -4, right: -4, bottom: 0 }}
      />
      <Row name="layout" width={WINDOW.width} height={TAB.height} fixed>
        <Tab name="btnStore" icon="store" label="商店" />
        <Tab name="btnHero" icon="hero" label="国王" />
        <Tab name="btnBattle" icon="battle" label="战斗" />
        <Tab name="btnCard" icon="cards" label="卡牌" flag />
        <Tab name="btnPet" icon="pets" label="灵兽" />
      </Row>
    </Box>
    <Box name="btnCooperationTips" width={180} height={72} x={450} y={0} parts={[{ type: 'Button' }]}>
      <Picture name="Background" frame="Atlas/General/btn_green1" mode="sliced" width={180} height={72}>
        <Picture frame="Atlas/Feature/coop" width={50} height={50} x={-62} y={4} />
        <Text name="txtLabel" size="note" outline x={24} y={4} width={120} height={56} />
      </Picture>
    </Box>
  </Screen>
);

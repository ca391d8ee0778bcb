import { Box, type BoxProps, colors, Picture, Rays, Rich, Row, Screen, Shade, Text } from '#view';
import { INK } from '../../Art/style.ts';

const CARD = { width: 200, height: 290 };
const BUTTON = { width: 260, height: 84 };
const MARK = { width: 50, height: 50, x: -88, y: 4 };

interface OfferProps extends BoxProps {
  name: string;
  face: string;
  label: string;
  outline: string;
}

/** A button for a video, with the number of videos left below it. */
function Offer({ face, label, outline, children, ...box }: OfferProps) {
  return (
    <Box {...box} {...BUTTON} y={-250} parts={[{ type: 'Button' }]}>
      <Picture name="Background" frame={`Atlas/General/${face}`} mode="sliced" {...BUTTON}>
        <Picture name="adsIcon" frame="Atlas/Feature/video" {...MARK} />
        {children}
        <Text size="label" outline={outline} x={26} y={4} width={160} height={50}>
          {label}
        </Text>
      </Picture>
      <Row name="time" gap={4} height={30} align="center" y={-64}>
        <Text size="note" outline>
          剩余次数:
        </Text>
        <Text name="txtTime" size="note" color={colors.gold} outline>
          3
        </Text>
      </Row>
    </Box>
  );
}

/** The reward for a wave: one of three cards, picked with a single tap. */
export default (
  <Screen name="SoulCardView" parts={[{ type: 'ClipPlayer', clips: 'Clip/Motion', defaultClip: 'popup' }]}>
    <Shade name="shade" />
    <Rays size={900} y={60} />
    <Box name="root" width={720} height={900}>
      <Picture name="title" frame="Atlas/General/title_gold" mode="sliced" width={440} y={310}>
        <Text name="txtTitle" size="title" outline="#8a4407" outlineWidth={4} y={6}>
          强化属性
        </Text>
      </Picture>
      <Row name="layout" gap={24} height={CARD.height} y={60} />
      <Box name="ItemNode" {...CARD} parts={[{ type: 'Button' }]}>
        <Picture name="item" frame="Atlas/SoulCard/quality1" {...CARD}>
          <Picture name="imgIcon" frame="Atlas/SoulCard/King" width={140} height={140} y={50} />
          <Picture name="name" frame="Atlas/SoulCard/name1" width={200} height={58} y={-42}>
            <Text name="txtName" size="text" outline="#05a53a" width={170} height={44} y={5} />
          </Picture>
          <Picture name="imgAttrIcon" frame="Atlas/Attr/atk" width={44} height={44} x={-68} y={-104} />
          <Text name="txtValue" size="text" outline="#05a53a" width={128} height={62} x={24} y={-104} />
          <Picture name="iconAd" frame="Atlas/SoulCard/video" right={-8} top={-8} active={false} />
        </Picture>
      </Box>
      <Rich y={-150}>
        {`<outline color=${INK} width=3>更高概率出<color=${colors.gold}>高级属性</color></outline>`}
      </Rich>
      <Offer name="btnRefresh" face="btn_blue1" label="刷新" outline="#173f86" x={-160} />
      <Offer name="btnGainAll" face="btn_yellow1" label="获得全部" outline="#8a4407" x={160}>
        <Picture name="adCard" frame="Atlas/Feature/battlePass" {...MARK} active={false} />
      </Offer>
    </Box>
  </Screen>
);

/*
 * Lays out the recruiting section: a heading above two cards, ordinary and advanced. Recruit
 * passes the picture, words and colours of each card to RecruitCard, which builds the same named
 * nodes for both, so a lookup has to start from the card. TicketButton gives the paid draws their
 * node names.
 */
import {
  Box,
  type BoxProps,
  Button,
  Column,
  colors,
  Heading,
  Picture,
  PriceButton,
  Progress,
  RedDot,
  Text,
  VideoButton,
  type ViewNode,
} from '#view';

/**
 * Two cards and the gap of 14 fill the column exactly: 2 * 396 + 14 = 806.
 */
const CARD = { width: 690, height: 396 };
/**
 * Shared by the three draw buttons to keep them in one line. They span -174 to -82, which leaves
 * 12 below the level row that ends at -70.
 */
const BUTTON = { height: 92, y: -128 };

/**
 * Although it accepts the props of a box, RecruitCard uses just name and children of them. A
 * position or size given here has no effect.
 */
interface RecruitCardProps extends BoxProps {
  /** The name of its picture. */
  look: string;
  tag: string;
  /**
   * The end of a path below Atlas/General/, while look is completed below Texture/Recruit/.
   */
  ribbon: string;
  /**
   * The colour of the line around the tag's letters, chosen to go with the ribbon.
   */
  outline: string;
  desc: string;
}

/** One kind of recruiting: the heroes to win, the recruiting level, and three buttons to draw. */
function RecruitCard({ look, tag, ribbon, outline, desc, name, children }: RecruitCardProps): ViewNode {
  // The children come last, in the card's own coordinates. The ordinary card puts btnShop there at
  // y 14, from -16 to 44, between the description that ends at 45 and the level row that starts at
  // -18.
  return (
    <Picture name={name} frame={`Texture/Recruit/${look}`} {...CARD}>
      <Picture name="tag" frame={`Atlas/General/${ribbon}`} mode="sliced" width={320} x={-168} y={142}>
        <Text name="txtTag" size="heading" outline={outline} outlineWidth={4} y={6} width={214} height={50}>
          {tag}
        </Text>
      </Picture>
      <Picture
        name="toumingkuang"
        frame="Atlas/General/toast"
        mode="sliced"
        width={320}
        height={62}
        x={-168}
        y={76}
      >
        <Text name="txtDesc" size="note" outline color={colors.gold} width={270}>
          {desc}
        </Text>
      </Picture>
      <Box name="level" width={640} height={52} y={-44}>
        <Picture frame="Atlas/General/crest" mode="sliced" width={104} height={46} x={-264} />
        <Text name="txtLevel" size="text" outline x={-264} y={2} width={92} height={38} />
        <Progress name="progress" kind="yellow" width={350} height={32} x={-28}>
          <Text name="txtProgress" size="note" outline y={1} width={330} height={28} />
        </Progress>
        <Button name="btnDesc" kind="gray" label="概率详情" labelSize={22} width={150} height={52} x={240} />
      </Box>
      <Box name="bottom" width={640} height={100}>
        <VideoButton name="btnFree" width={196} x={-216} {...BUTTON}>
          <RedDot />
        </VideoButton>
        <TicketButton name="btnOne" kind="blue" label="招募1次" width={206} x={-5} {...BUTTON} />
        <TicketButton name="btnTen" label="招募10次" width={206} x={211} {...BUTTON} />
      </Box>
      {children}
    </Picture>
  );
}

function TicketButton(props: Parameters<typeof PriceButton>[0]): ViewNode {
  // The spread follows the two names, so a caller could replace them.
  return <PriceButton currencyName="imgIcon" priceName="txtCount" {...props} />;
}

/** The store's first section: heroes to recruit. */
export function Recruit(): ViewNode {
  return (
    <Box name="recruit" width={700} height={870}>
      <Heading words="英雄招募" light top={0} />
      <Box name="New Node" width={700} height={810} bottom={0}>
        <Column name="content" gap={14} width={700} height={806} align="center">
          <RecruitCard
            name="ordinary"
            look="ordinary"
            tag="普通招募"
            ribbon="title_gold"
            outline="#8a4407"
            desc="招募等级越高，获得高级英雄概率越高。"
          >
            <Button name="btnShop" kind="green" label="英雄兑换" width={190} height={60} x={-168} y={14} />
          </RecruitCard>
          <RecruitCard
            name="advanced"
            look="advanced"
            tag="超凡招募"
            ribbon="title"
            outline="#7a1626"
            desc="必出高级碎片"
          />
        </Column>
      </Box>
    </Box>
  );
}

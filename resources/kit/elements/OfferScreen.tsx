import type { HeaderName } from '../../Art/occasions.ts';
import { type BoxProps, EVERY_EDGE, type ViewNode } from '../node.ts';
import { Box } from './Box.ts';
import { Countdown } from './Countdown.tsx';
import { EventHeader } from './EventHeader.tsx';
import { List, type ListProps } from './List.tsx';
import { PAGE, PageFoot } from './Page.tsx';
import { Picture } from './Picture.ts';
import { PictureButton } from './PictureButton.tsx';
import { Screen, WINDOW } from './Screen.tsx';
import type { TabProps } from './Tab.tsx';
import { Tabs } from './Tabs.tsx';

const HEAD = { top: 10, height: 240 } as const;

/**
 * The dimensions of a page of offers: the height in the smallest window, the width of the rows, and the end of the
 * header.
 */
export const OFFER = { height: WINDOW.height - PAGE.foot, width: 696, head: HEAD.top + HEAD.height } as const;

interface OfferScreenProps {
  name: string;
  tabs: readonly Pick<TabProps, 'name' | 'label'>[];
  /** An `<OfferPage>` for each tab. */
  children?: BoxProps['children'];
}

/** Several offers in one screen: their pages in "root", the exit button and the tabs in "mask/bottom". */
export function OfferScreen({ name, tabs, children }: OfferScreenProps): ViewNode {
  return (
    <Screen name={name} parts={[{ type: 'ClipPlayer', clips: 'Clip/Motion', defaultClip: 'page' }]}>
      {/* The moon of the background is hidden by the headers. */}
      <Picture frame="Texture/Background/night" top={-48} pin={{ top: -48 }} />
      <Box
        name="root"
        width={WINDOW.width}
        height={OFFER.height}
        pin={{ left: 0, right: 0, top: 0, bottom: PAGE.foot, inset: true }}
      >
        {children}
      </Box>
      <Box name="mask" {...WINDOW} pin={EVERY_EDGE}>
        <PageFoot narrow>
          <Tabs
            name="layout"
            width={598}
            height={78}
            right={12}
            tabs={tabs.map(tab => ({ ...tab, reddot: true, lock: true }))}
          />
        </PageFoot>
      </Box>
    </Screen>
  );
}

/** One of the offers, between the window's upper edge and the tabs. */
export function OfferPage({ name, children }: { name: string; children?: BoxProps['children'] }): ViewNode {
  return (
    <Box name={name} width={WINDOW.width} height={OFFER.height} pin={EVERY_EDGE}>
      {children}
    </Box>
  );
}

interface OfferHeadProps {
  /** A name from `Art/occasions.ts`. */
  event: HeaderName;
  /** Hides the button for the rules. */
  plain?: boolean;
  /** Shows the remaining time of the offer. */
  ends?: boolean;
  children?: BoxProps['children'];
}

/**
 * The header of an offer, "title1", with its rules, "layout/btnDetails", and the remaining time,
 * "timeLeft/txtTimeLeft".
 */
export function OfferHead({ event, plain, ends, children }: OfferHeadProps): ViewNode {
  return (
    <EventHeader
      name="title1"
      event={event}
      width={660}
      height={HEAD.height}
      pin={{ top: HEAD.top, centerX: 0 }}
    >
      {!plain && (
        <Box name="layout" width={56} height={56} right={14} top={14}>
          <PictureButton name="btnDetails" frame="Atlas/General/btn_rule" />
        </Box>
      )}
      {ends && <Countdown name="timeLeft" textName="txtTimeLeft" width={380} right={16} bottom={16} />}
      {children}
    </EventHeader>
  );
}

interface OfferListProps extends Pick<ListProps, 'free' | 'gap' | 'children'> {
  top: number;
  bottom: number;
}

/** The rows of an offer, "scrollView". In higher windows, it is higher. */
export function OfferList({ top, bottom, ...list }: OfferListProps): ViewNode {
  return (
    <List
      name="scrollView"
      width={OFFER.width}
      height={OFFER.height - top - bottom}
      pin={{ top, bottom, centerX: 0 }}
      {...list}
    />
  );
}

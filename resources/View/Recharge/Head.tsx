import { Box, type BoxProps, Countdown, EventHeader, PictureButton, type ViewNode } from '#view';

export const HEAD = { top: 10, height: 240 } as const;

interface OfferHeadProps {
  /** A name from `Art/Event.ts`. */
  event: string;
  /** Without rules of its own. */
  plain?: boolean;
  /** With the time that the event still runs. */
  ends?: boolean;
  children?: BoxProps['children'];
}

/** What an offer is about, with its rules and its end: "title1". */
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

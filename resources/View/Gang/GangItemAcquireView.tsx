/*
 * Describes an item on one slate and its source on a second, with a button below that leads to the
 * purchase.
 */
import { Button, Column, Picture, Popup, Rich, Text } from '#view';

/**
 * Keeps both slates equally wide. The source text is a sibling of the lower slate, not its child:
 * y -42 puts it at 260 + 42 = 302 from the top, the slate's centre at 256 + 46, so the two must be
 * moved together.
 */
const SLATE = { width: 520 } as const;

/** Where to get an item that is missing for the hunt. */
export default (
  <Popup name="GangItemAcquireView" title="获取途径" icon="guild" width={600} height={520}>
    <Picture name="top" frame="Atlas/General/slate" mode="sliced" {...SLATE} height={176} top={66}>
      <Picture name="imgQuality" frame="Atlas/Item/quality1" width={120} height={120} left={24}>
        <Picture name="imgIcon" width={96} height={96} />
      </Picture>
      <Column name="layout" width={340} gap={10} align="start" left={164} top={28}>
        <Text name="txtName" size="label" outline />
        <Rich name="txtDesc" size={22} lineHeight={30} maxWidth={336} />
      </Column>
    </Picture>
    <Picture frame="Atlas/General/slate" mode="sliced" {...SLATE} height={92} top={256} />
    <Rich name="txtSource" size="text" lineHeight={32} maxWidth={480} anchorY={0.5} y={-42} />
    <Button name="btnAcquire" label="前往购买" width={240} height={84} bottom={46} />
  </Popup>
);

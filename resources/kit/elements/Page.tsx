import type { BoxProps, ViewNode } from '../node.ts';
import { Box } from './Box.ts';
import { Button } from './Button.tsx';
import { CurrencyBar } from './Currency.tsx';
import { Picture } from './Picture.ts';
import { Screen, type ScreenProps, WINDOW } from './Screen.tsx';
import { Text } from './Text.ts';

/** The height of a page's foot, and of its head with and without a title. */
export const PAGE = { foot: 124, head: 84, titledHead: 172 } as const;

export interface PageProps extends ScreenProps {
  title?: string;
  titleName?: string;
  /** Additional elements at the foot of the page, which the code finds under "bottom". */
  foot?: BoxProps['children'];
  /** Hides the currencies. */
  plain?: boolean;
}

/**
 * The full-screen view of a feature: the currencies at the top ("property"), the exit button at the foot
 * ("bottom/btnExit"). Pin the content between them: `pin={{ top: PAGE.head, bottom: PAGE.foot, inset: true }}`.
 */
export function Page({
  title,
  titleName = 'txtTitle',
  foot,
  plain,
  children,
  ...screen
}: PageProps): ViewNode {
  return (
    <Screen parts={[{ type: 'ClipPlayer', clips: 'Clip/Motion', defaultClip: 'page' }]} {...screen}>
      {title !== undefined && (
        <Picture
          name="title"
          frame="Atlas/General/title"
          mode="sliced"
          width={400}
          pin={{ top: PAGE.head - 4, centerX: 0, inset: true }}
        >
          <Text name={titleName} size={38} outline="#7a1626" outlineWidth={4} y={6} width={284} height={56}>
            {title}
          </Text>
        </Picture>
      )}
      {children}
      {!plain && <CurrencyBar />}
      <PageFoot>{foot}</PageFoot>
    </Screen>
  );
}

/** The foot of a page, "bottom": the exit button, "btnExit", and additional elements. With many tabs, it is narrow. */
export function PageFoot({
  narrow,
  children,
}: {
  narrow?: boolean;
  children?: BoxProps['children'];
}): ViewNode {
  const way = narrow ? { width: 88, left: 12 } : { label: '返回', width: 168, left: 18 };
  return (
    <Box name="bottom" width={WINDOW.width} height={PAGE.foot} pin={{ left: 0, right: 0, bottom: 0 }}>
      <Picture frame="Atlas/General/base" mode="sliced" width={WINDOW.width} height={PAGE.foot} />
      <Button name="btnExit" kind="blue" icon="Atlas/General/arrow_left" height={78} {...way} />
      {children}
    </Box>
  );
}

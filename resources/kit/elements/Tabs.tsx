import type { ViewNode } from '../node.ts';
import { type FlowProps, Row } from './Flow.ts';
import { Tab, type TabProps } from './Tab.tsx';

export interface TabsProps extends FlowProps {
  width: number;
  /** The tabs in their order, as labels or as properties of a `<Tab>`. */
  tabs: (string | TabProps)[];
}

/** Tabs that share the width equally. Without names of their own, they are "tab0", "tab1" and so on. */
export function Tabs({ tabs, ...row }: TabsProps): ViewNode {
  const { width, height = 66, gap = 8 } = row;
  const space = typeof gap === 'number' ? gap : gap[0];
  const side = (width - space * (tabs.length - 1)) / tabs.length;
  return (
    <Row name="tabs" align="center" {...row} height={height} gap={gap}>
      {tabs.map((tab, index) => {
        const props = typeof tab === 'string' ? { label: tab } : tab;
        return <Tab name={`tab${index}`} {...props} width={side} height={height} />;
      })}
    </Row>
  );
}

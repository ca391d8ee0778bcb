import { Page, Row, Tab } from '#view';
import { BagPage } from './Bag.tsx';
import { IntensifyPage, RefinePage } from './Forge.tsx';

const TAB = { width: 162, height: 78, reddot: true, lock: true } as const;

/** The king's equipment: the bag, and the forge for upgrades. */
export default (
  <Page
    name="FabaoView"
    background="forge"
    foot={
      <Row name="layout" height={78} gap={8} align="center" right={16}>
        <Tab label="背包" icon="Atlas/Feature/packs" {...TAB} />
        <Tab label="强化" icon="Atlas/Feature/upgrade" {...TAB} />
        <Tab label="洗练" icon="Atlas/Feature/refresh" {...TAB} />
      </Row>
    }
  >
    <BagPage />
    <IntensifyPage />
    <RefinePage />
  </Page>
);

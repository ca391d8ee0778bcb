import {
  Box,
  Button,
  CardCell,
  colors,
  Empty,
  Head,
  Heading,
  List,
  Picture,
  Text,
  type ViewNode,
} from '#view';
import { PAGE_WIDTH, Paper, ROW_WIDTH } from './Talk.tsx';

const ROW = { width: ROW_WIDTH - 12, height: 272 } as const;
const CARDS = { width: ROW.width - 24, height: ROW.height } as const;

/** Co-op teams that are looking for a partner. */
export function Recruits({ height }: { height: number }): ViewNode {
  return (
    <Box name="RecruitChannel" width={PAGE_WIDTH} height={height}>
      <Heading words="组队招募" width={560} top={0} />
      <Paper top={50} height={height - 50} />
      <List name="scrollView" width={ROW_WIDTH} height={height - 60} top={55} free>
        <Picture name="RecruitItem" frame="Atlas/General/panel" mode="sliced" {...ROW}>
          <Head size={66} left={18} top={10} />
          <Box name="cards" {...CARDS}>
            <Text
              name="txtTitle"
              size="text"
              color={colors.brown}
              align="left"
              left={90}
              top={10}
              width={300}
              height={34}
            />
            <Button name="btnJoin" kind="green" label="加入" width={140} height={66} right={6} top={12}>
              <Picture name="lock" frame="Atlas/General/lock" scale={0.7} active={false} />
            </Button>
            <List name="cards" direction="horizontal" width={CARDS.width} height={174} bottom={8} gap={6}>
              <CardCell />
            </List>
          </Box>
          <Text
            name="txtName"
            size="note"
            color={colors.sand}
            align="left"
            left={102}
            top={46}
            width={300}
            height={30}
          />
        </Picture>
      </List>
      <Empty words="现在没有队伍在招人" icon="coop" />
    </Box>
  );
}

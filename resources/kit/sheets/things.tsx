import {
  Attributes,
  CardCell,
  CardFace,
  Column,
  Costs,
  colors,
  Empty,
  EventHeader,
  Head,
  Heading,
  ItemCell,
  RewardTrack,
  Row,
  Screen,
  Stars,
  sizes,
  TagIcons,
  TagLabels,
  Text,
  type ViewNode,
  Window,
} from '#view';

/** The texts and pictures that the code would set, by the names of their nodes. */
interface Content {
  [name: string]: string | Content;
}

/** An element with sample content, as the code would fill it. */
function filled(node: ViewNode, content: Content): ViewNode {
  const children = node.children?.map(child => {
    const own = content[child.name!];
    if (own === undefined) return child;
    return typeof own === 'string' ? written(child, own) : filled(child, own);
  });
  return { ...node, children };
}

function written(node: ViewNode, value: string): ViewNode {
  const parts = node.parts?.map(part => {
    if (part.type === 'Sprite') return { ...part, frame: value };
    return part.type === 'Label' ? { ...part, wording: value } : part;
  });
  return { ...node, parts };
}

const item = (name: string, amount: string): Content => ({
  imgIcon: `Atlas/Item/${name}`,
  imgQuality: 'Atlas/Item/quality4',
  txtAmount: amount,
});
const one = (node: ViewNode | ViewNode[]) => [node].flat()[0];
const card: Content = {
  imgIcon: 'Atlas/Cards/Archer',
  txtName: '弓箭手',
  txtLevel: '12级',
  tag: { Item: 'Atlas/Tag/火系' },
  grid: { imgIcon: 'Atlas/Cards/mark_2hge' },
  progressBar: { txtProgress: '12/30', leve: { txtLevel: '12' } },
};

/** Elements for things of the game, and text. To see them: `node tools/look kit/sheets/things --height 1560`. */
export default (
  <Screen name="sheet" background="forge">
    <Window tone="red" width={700} height={560} y={470} title="活动" icon="welfare" close>
      <EventHeader event="carnival" top={64} width={640} height={233} />
      <RewardTrack top={310} width={600} />
      <Heading words="今日奖励" top={450} />
    </Window>
    <Window tone="blue" width={700} height={900} y={-290} title="成长" icon="upgrade" close rule>
      <Row top={84} height={212} gap={12}>
        {filled(one(<CardFace />), card)}
        {filled(one(<CardCell />), card)}
        <Column width={320} gap={12} align="center">
          <Stars name="stars" />
          <TagLabels name="tags" />
          <TagIcons />
          <Row height={110} gap={30}>
            <Head />
            <Head size={76} />
          </Row>
        </Column>
      </Row>
      <Row top={312} height={126} gap={10}>
        {filled(one(<ItemCell />), item('diamond', '50'))}
        {filled(one(<ItemCell size={84} />), item('gold', '1.2万'))}
        <Costs name="expends" framed />
        <Costs name="expends" />
      </Row>
      <Attributes name="attributes" top={450} />
      <Empty words="还没有邮件" icon="mail" left={20} top={520} width={260} />
      <Column top={516} right={40} width={340} gap={4} align="start">
        {Object.keys(sizes).map(name => (
          <Text size={name as keyof typeof sizes} color={colors.brown}>
            {`${name} 字号 Aa 12`}
          </Text>
        ))}
        <Row height={34} gap={10}>
          {(['cocoa', 'sand', 'good', 'bad', 'sky'] as const).map(color => (
            <Text size="text" color={colors[color]}>
              {color}
            </Text>
          ))}
        </Row>
      </Column>
    </Window>
  </Screen>
);

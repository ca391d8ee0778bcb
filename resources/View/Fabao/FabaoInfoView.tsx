import {
  Box,
  Button,
  Column,
  colors,
  ItemCell,
  Picture,
  Row,
  Screen,
  Shade,
  Text,
  type ViewNode,
} from '#view';
import { EntryRow, LevelSign } from './Equipment.tsx';

const CARD = { width: 338, height: 730 } as const;

/** A piece with all its attributes, for `FabaoInfoCom`. */
function Card({ name, title, wear }: { name: string; title: string; wear?: boolean }): ViewNode {
  return (
    <Box name={name} {...CARD}>
      <Picture name="item" frame="Atlas/FaBao/quality1" mode="sliced" {...CARD}>
        <Picture frame="Atlas/General/panel" mode="sliced" width={314} height={wear ? 548 : 636} top={76} />
        <Text size="label" outline top={24}>
          {title}
        </Text>
        <Box name="head" width={314} height={270} top={76}>
          <ItemCell name="ItemCom" size={112} left={14} top={16}>
            <LevelSign size={112} />
          </ItemCell>
          <Text
            name="txtName"
            size={24}
            lineHeight={25}
            color={colors.brown}
            align="left"
            left={138}
            top={6}
            width={170}
            height={52}
          />
          <Row name="quality" height={32} gap={4} align="center" left={138} top={60}>
            <Text size={20} color={colors.cocoa}>
              品质
            </Text>
            <Text name="txtQuality" size={20} />
          </Row>
          <Row name="level" height={32} gap={4} align="center" left={138} top={94}>
            <Text size={20} color={colors.cocoa}>
              等级
            </Text>
            <Text name="txtLevel" size={20} color={colors.brown} />
          </Row>
          <Picture frame="Atlas/General/row" mode="sliced" width={290} height={54} top={142} />
          <Row name="attr" height={54} gap={8} align="center" left={24} top={142}>
            <Picture name="imgAttrIcon" width={38} height={38} />
            <Text name="txtAttrName" size="text" color={colors.cocoa} />
          </Row>
          <Text name="txtAttr" size="label" color={colors.brown} right={66} top={150} />
          <Picture name="arrow" frame="Atlas/General/arrow_up" width={38} height={38} right={20} top={150} />
          <Text size={22} color={colors.cocoa} top={212}>
            ◆ 词条 ◆
          </Text>
        </Box>
        <Box name="citiao" width={294} height={320} top={320}>
          <Column name="layout" width={290} gap={3} align="center" anchorY={1} top={0}>
            <EntryRow name="ItemCom" width={290} />
          </Column>
        </Box>
        {wear && <Button name="btnWear" label="替换" width={220} height={78} bottom={14} />}
      </Picture>
    </Box>
  );
}

/** A piece of equipment, beside the one that it would replace. */
export default (
  <Screen name="FabaoInfoView" parts={[{ type: 'ClipPlayer', clips: 'Clip/Motion', defaultClip: 'popup' }]}>
    <Shade name="shade" />
    <Row name="root" height={CARD.height} gap={12} align="center">
      <Card name="current" title="当前" />
      <Card name="new" title="新装备" wear />
    </Row>
  </Screen>
);

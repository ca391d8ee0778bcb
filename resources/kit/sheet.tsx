import {
  Attributes,
  Box,
  Button,
  CardCell,
  Column,
  ComboBox,
  Costs,
  CurrencyBar,
  CurrencyCounter,
  colors,
  FeatureButton,
  Input,
  ItemCell,
  List,
  Picture,
  PictureButton,
  Progress,
  Row,
  Screen,
  Stars,
  Tab,
  TagIcons,
  TagLabels,
  Text,
  Toggle,
  ToggleTab,
  Window,
} from '#view';

/** Every element of the kit once, to look at: `npx tsx tools/resources/preview.ts kit`. */
export default (
  <Screen name="sheet" background="cards">
    <CurrencyBar />
    <Window width={680} height={1060} y={-20} title="全部控件" close rule>
      <Row top={84} height={70} gap={8}>
        <Tab name="tab0" label="英雄" icon="Atlas/Feature/cards" reddot />
        <Tab name="tab1" label="灵兽" lock />
        <ToggleTab name="tab2" label="装备" width={150} checked />
        <ToggleTab name="tab3" label="公告" width={150} />
      </Row>
      <Row top={170} height={80} gap={12}>
        <Button name="btn0" label="确定" width={150} />
        <Button name="btn1" kind="green" label="升级" width={150} reddot />
        <Button name="btn2" kind="blue" label="前往" width={150} icon="Atlas/Feature/arena" />
        <Button name="btn3" kind="red" label="解散" width={150} />
      </Row>
      <Row top={262} height={64} gap={12}>
        <Button name="btn4" kind="purple" label="合作" width={130} height={64} />
        <Button name="btn5" kind="gray" label="取消" width={130} height={64} />
        <PictureButton name="btn6" frame="Atlas/Feature/mail" width={64} height={64} reddot />
        <FeatureButton name="btn7" icon="patrol" label="巡逻" width={76} height={76} />
        <CurrencyCounter name="currency" />
      </Row>
      <Row top={346} height={110} gap={10}>
        <ItemCell lock check />
        <ItemCell />
        <Costs name="expends" framed />
        <Costs name="expends" />
      </Row>
      <Row top={470} height={172} gap={10}>
        <CardCell />
        <CardCell name="card" />
        <Column width={330} gap={10} align="center">
          <Stars name="stars" />
          <TagLabels name="tags" />
          <TagIcons />
          <Progress name="progress" width={320} progress={0.6}>
            <Text size={20} outline>
              60/100
            </Text>
          </Progress>
        </Column>
      </Row>
      <Attributes name="attributes" top={660} />
      <Row top={720} height={64} gap={12}>
        <Input name="txtEditBox" width={300} placeholder="请输入名字" />
        <Toggle name="toggle" label="不再提示" checked />
      </Row>
      <ComboBox name="combo" left={60} top={800} />
      <Text size={24} color={colors.brown} left={320} top={804}>
        褐色的字写在羊皮纸上
      </Text>
      <Box left={40} right={40} top={866} bottom={40}>
        <Picture frame="Atlas/General/inset" mode="sliced" width={600} height={154} />
        <List name="scrollView" width={580} height={134} gap={6}>
          {[1, 2, 3].map(() => (
            <Picture frame="Atlas/General/panel" mode="sliced" width={560} height={60}>
              <Text size={24} color={colors.brown} left={24}>
                列表的一行
              </Text>
            </Picture>
          ))}
        </List>
      </Box>
    </Window>
  </Screen>
);

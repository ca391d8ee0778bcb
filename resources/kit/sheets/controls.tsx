import {
  Box,
  Button,
  ComboBox,
  Countdown,
  CurrencyCounter,
  colors,
  FeatureButton,
  Input,
  List,
  Page,
  Picture,
  PictureButton,
  PriceButton,
  Progress,
  RedDot,
  Row,
  Stamp,
  Tabs,
  Text,
  Toggle,
  ToggleTab,
  VideoButton,
  Window,
} from '#view';

/** Buttons, inputs and other controls. To see them: `node tools/look kit/sheets/controls`. */
export default (
  <Page name="sheet" background="cards" foot={<Text size="note">{'<Page foot>'}</Text>}>
    <Window width={680} height={980} y={-8} title="控件" icon="settings" close rule>
      <Tabs
        top={84}
        width={600}
        tabs={[{ label: '英雄', icon: 'Atlas/Feature/cards', reddot: true }, '灵兽', '公告']}
      />
      <Row top={164} height={80} gap={12}>
        <Button name="btn0" label="确定" width={145}>
          <RedDot active />
        </Button>
        <Button name="btn1" kind="green" label="升级" width={145} />
        <Button name="btn2" kind="blue" label="前往" width={145} icon="Atlas/Feature/arena" />
        <Button name="btn3" kind="red" label="解散" width={145} />
      </Row>
      <Row top={254} height={84} gap={12}>
        <PriceButton name="btn4" kind="green" width={145} />
        <PriceButton name="btn5" label="购买" width={150} />
        <VideoButton name="btn6" width={180} />
        <Button name="btn7" kind="gray" label="取消" width={110} height={64} />
      </Row>
      <Row top={352} height={76} gap={14}>
        <PictureButton name="btn8" frame="Atlas/Feature/mail" width={70} height={70} />
        <FeatureButton name="btn9" icon="patrol" label="巡逻" width={88} height={88} />
        <CurrencyCounter name="currency" />
        <Countdown width={200} />
      </Row>
      <Row top={448} height={64} gap={12}>
        <Input name="txtEditBox" width={300} placeholder="请输入名字" />
        <Toggle name="toggle" label="不再提示" checked />
      </Row>
      <Row top={526} height={66} gap={12}>
        <ComboBox name="combo" />
        <ToggleTab name="tab2" label="装备" width={150} checked />
        <ToggleTab name="tab3" label="公告" width={150} />
      </Row>
      <Progress name="progress" top={608} width={560} progress={0.6}>
        <Text size="note" outline>
          60/100
        </Text>
      </Progress>
      <Box left={40} right={40} top={656} bottom={40}>
        <Picture frame="Atlas/General/inset" mode="sliced" width={600} height={284} />
        <List name="scrollView" width={580} height={270} gap={8} padding={8} ground="#e9cb98">
          {[1, 2, 3, 4].map(row => (
            <Picture frame="Atlas/General/panel" mode="sliced" width={560} height={84} press>
              <Text size="label" color={colors.brown} left={24}>
                列表的一行
              </Text>
              <Stamp right={20} active={row === 2} />
            </Picture>
          ))}
        </List>
      </Box>
    </Window>
  </Page>
);

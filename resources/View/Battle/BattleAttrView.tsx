import {
  AttributeRow,
  Box,
  Button,
  CloseButton,
  Column,
  colors,
  Picture,
  Popup,
  Rich,
  TagLabels,
  Text,
} from '#view';

/** Battle levels that a card can have. */
const STAGES = [1, 2, 3, 4, 5, 6];
const ROW = { width: 548, height: 80 };

/** The attributes of a tower now and after each merge. */
export default (
  <Popup name="BattleAttrView" width={620} height={930}>
    <Box name="title" width={580} height={130} y={376}>
      <Picture frame="Atlas/General/card_frame" mode="sliced" width={124} height={124} x={-216} />
      <Picture name="imgIcon" width={106} height={106} x={-216} />
      <Text
        name="txtName"
        size="heading"
        color={colors.brown}
        align="left"
        x={50}
        y={28}
        width={370}
        height={48}
      >
        1
      </Text>
      <TagLabels name="tag" x={-135} anchorX={0} y={-28} />
      <CloseButton right={-32} top={-32} />
    </Box>
    <Rich name="txtDesc" size="text" color={colors.cocoa} align="center" maxWidth={540} y={270} />
    <Box name="level" width={ROW.width} height={120} y={166}>
      <Box name="attrs" width={440} height={120} x={-54}>
        <AttributeRow name="hp" width={430} y={30} />
        <AttributeRow name="atk" width={430} y={-30} />
        <Picture frame="Atlas/Attr/atk" width={38} height={38} left={13} y={30} />
        <Picture frame="Atlas/Attr/dex" width={38} height={38} left={13} y={-30} />
      </Box>
      <Button name="btnAttrDetails" kind="blue" label="详情" width={104} height={72} labelSize={24} x={222} />
    </Box>
    <Column name="content" width={ROW.width} gap={8} align="center" anchorY={1} y={92}>
      {STAGES.map(level => (
        <Picture name={`stage${level}`} frame="Atlas/General/tab_off" mode="sliced" {...ROW}>
          <Text name="txtName" size="label" color={colors.cream} outline x={-228} width={80} height={40}>
            {String(level)}
          </Text>
          <Rich name="txtDesc" size={22} color={colors.cream} maxWidth={390} anchorX={0} x={-180} />
          <Picture name="imgLock" frame="Atlas/General/lock" scale={0.8} x={242} active={false} />
        </Picture>
      ))}
    </Column>
  </Popup>
);

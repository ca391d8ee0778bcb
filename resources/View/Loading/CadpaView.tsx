/*
 * Shows the age-rating text as a column of paragraphs in a popup.
 */
import { Column, colors, Popup, Text } from '#view';

/**
 * Each entry becomes a `Text` of its own, 22 apart. The numbering is typed into the strings, so
 * reordering them means renumbering by hand.
 */
const PARAGRAPHS = [
  '1、本游戏是一款结合角色养成的塔防策略类游戏，适用于年满16周岁及以上的用户，建议未成年人在家长监护下使用游戏产品。',
  '2、本游戏以虚构的奇幻王国为背景，画面为明快的卡通风格，没有与现实相混淆的内容。玩家在棋盘上布置英雄，合成升级，抵御一波波来犯的怪物；部分玩法需要与其他玩家合作或竞技。',
  '3、本游戏中有用户实名认证系统，认证为未成年人的用户将接受以下管理：未满16周岁的用户不能付费；16周岁以上未满18周岁的用户，单次充值金额不得超过100元人民币，每月充值金额累计不得超过400元人民币。未成年人仅可在周五、周六、周日和法定节假日每日20时至21时进行游戏。',
];

/** The age rating, and the rules for minors. */
export default (
  <Popup name="CadpaView" title="适龄提示" width={620} height={800} close>
    <Column width={530} height={660} top={92} gap={22} anchorY={1}>
      {PARAGRAPHS.map(paragraph => (
        <Text width={530} size="text" lineHeight={37} light align="left" color={colors.brown}>
          {paragraph}
        </Text>
      ))}
    </Column>
  </Popup>
);

import { colors, GROWTH, Picture, Rich, Text } from '#view';

/** A skill and the level at which a hero learns it, for `SkillDetailItemCom`. */
export function SkillLine({ name }: { name: string }) {
  return (
    <Picture name={name} frame="Atlas/General/slate" mode="sliced" width={GROWTH.width} height={60}>
      <Text name="txtLevel" size="text" color={colors.gold} outline left={20} width={80} height={40} />
      <Rich name="txtText" size={22} lineHeight={27} maxWidth={460} anchorX={0} left={120} />
      <Picture name="lock" frame="Atlas/General/lock" scale={0.65} right={14} />
    </Picture>
  );
}

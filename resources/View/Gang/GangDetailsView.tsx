import { colors, List, Picture, Popup, Rich, Text } from '#view';

/** What each level of a guild brings. */
export default (
  <Popup name="GangDetailsView" title="公会等级" icon="upgrade" width={580} height={820} close>
    <List name="list" width={508} height={690} top={72} gap={8} ground="#fbe9c8">
      <Picture name="Item" frame="Atlas/General/row" mode="sliced" width={496} height={78}>
        <Picture frame="Atlas/General/crest" mode="sliced" name="level" width={104} height={44} left={20}>
          <Text name="txtLevel" size="text" outline y={2} width={92} height={34} />
        </Picture>
        <Rich name="txtDesc" size="text" color={colors.brown} anchorX={0} left={150} />
      </Picture>
    </List>
  </Popup>
);

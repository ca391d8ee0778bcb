import { Empty, List, Picture, Popup } from '#view';

/** Past fights. The server does not record them yet, so the list is always empty. */
export default (
  <Popup name="ArenaRecordView" title="对战记录" icon="record" width={640} height={860} close>
    <Empty icon="battle" words="史官还没上任，什么也没记" />
    <List name="scrollView" width={580} height={720} y={-20} gap={10}>
      <Picture name="Item" frame="Atlas/General/row" mode="sliced" width={560} height={110} />
    </List>
  </Popup>
);

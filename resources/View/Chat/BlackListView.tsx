import { Button, Empty, List, PersonRow, Picture, Popup } from '#view';

/** The players whom the player has blocked. */
export default (
  <Popup name="BlackListView" title="黑名单" icon="friends" width={640} height={860} close>
    <Picture frame="Atlas/General/inset" mode="sliced" width={584} height={750} top={70} />
    <List name="scrollView" width={564} height={736} top={77} gap={8} ground="#e9cb98">
      <PersonRow width={556} time={false}>
        <Button name="btnRemove" kind="blue" label="移出" width={130} height={70} right={16} />
      </PersonRow>
    </List>
    <Empty words="黑名单是空的，真好" icon="friends" />
  </Popup>
);

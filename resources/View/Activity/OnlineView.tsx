import { Button, EventHeader, List, OfferRow, Picture, Popup } from '#view';

/** Today's rewards for the time spent in the game. */
export default (
  <Popup name="OnlineView" title="在线奖励" tone="red" icon="online" width={690} height={1030} close>
    <EventHeader event="online" width={616} height={224} top={58} />
    <Picture frame="Atlas/General/inset" mode="sliced" width={616} height={694} bottom={36} />
    <List name="scroll" width={600} height={682} bottom={42} gap={10} ground="#e9cb98">
      <OfferRow
        name="ItemComView"
        titleName="txtDesc"
        itemsName="layout"
        itemName="ItemView"
        width={588}
        height={150}
      >
        <Button
          name="btnReceive"
          kind="green"
          label="领取"
          labelName="Label"
          width={168}
          height={76}
          right={16}
        />
      </OfferRow>
    </List>
  </Popup>
);

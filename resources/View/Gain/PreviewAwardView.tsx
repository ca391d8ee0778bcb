import { ItemGrid, Picture, Screen } from '#view';

/** Rewards that the player could receive. The code sets the width of the frame. */
export default (
  <Screen name="PreviewAwardView">
    <Picture name="root" frame="Atlas/General/menu" mode="sliced" width={300} height={160}>
      <ItemGrid name="container" size={96} gap={14} />
    </Picture>
  </Screen>
);

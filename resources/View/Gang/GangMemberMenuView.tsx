import { Menu } from './Menu.tsx';

/** An officer's actions for a single member. */
export default (
  <Menu
    name="GangMemberMenuView"
    buttons={[
      ['btnTransfer', '转让会长', 'yellow'],
      ['btnAppoint', '委任副会长'],
      ['btnDismiss', '委任成员'],
      ['btnExpel', '请离公会', 'red'],
    ]}
  />
);

import { Menu } from './Menu.tsx';

/** What an officer can do with a member. */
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

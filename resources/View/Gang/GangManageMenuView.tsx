import { Menu } from './Menu.tsx';

/** Actions for the whole guild. */
export default (
  <Menu
    name="GangManageMenuView"
    buttons={[
      ['btnFind', '查找公会'],
      ['btnIcon', '设置旗帜'],
      ['btnImpeach', '弹劾会长', 'purple'],
      ['btnLeave', '退出公会', 'red'],
    ]}
  />
);

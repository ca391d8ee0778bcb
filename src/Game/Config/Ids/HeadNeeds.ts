/** What has to be owned before a head can be worn: `HeadData.activeType`. */
export enum HeadNeeds {
  Nothing = 0,
  Card = 1,
  Skin = 2,
}

/** Why a role is reported to the platform. */
export enum SdkReportType {
  Enter = 0,
  Login = 1,
  Creator = 2,
  Upgrade = 3,
}

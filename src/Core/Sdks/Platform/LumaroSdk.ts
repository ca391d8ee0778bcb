/*
 * Runs login, rewarded videos, payments and role reports through the phone app. Requests go out by
 * `JSBHelper`; the app's answers to login and videos come in through `GameSDK`, which parses them
 * and passes them to the `apk...` methods here. Payments and reports read the role from
 * `GameSDK.player`, which must be set before either is called.
 */
import { Logger } from '../../Base/Logger';
import { deployment } from '../../deployment';
import { LogEventHelper } from '../../Net/LogEventHelper';
import { AbsSDK, type NativeLoginResult, type VideoCallback } from '../AbsSDK';
import { GameSDK } from '../GameSDK';
import { JSBHelper } from '../JSBHelper';
import type { PayOrder } from '../PayOrder';
import { SdkReportType } from '../SdkReportType';
import { SdkType } from '../SdkType';

/** The publisher's phone app, whose SDK is reached through the native bridge. */
export class LumaroSdk extends AbsSDK {
  readonly productCode = deployment.publisher.productCode;
  readonly productKey = deployment.publisher.productKey;

  constructor(params: Record<string, string>, sdkType = SdkType.Lumaro, platform = 0, channel = 'lm') {
    super(params, sdkType, platform, channel);
  }

  override getLoginUrl(): string {
    return deployment.publisher.loginUrl;
  }

  override login(): void {
    Logger.log('======login=========');
    LogEventHelper.loginStart();
    JSBHelper.login();
  }

  override apkLoginCallBack(result: NativeLoginResult): void {
    // The token is masked in a copy, because `result` still has to supply the real one below.
    Logger.log('======apkLoginCallBack=========', { ...result, token: '***' });
    this.uname = result.username;
    this.uid = result.uid;
    this.sdkBundleId = result.sdkBundleId;
    this.loginToCenter(result.token);
  }

  override showVideoAd(callback: VideoCallback, target: unknown): void {
    // Kept until the app answers, since `apkAdCallBack` brings only a flag and not whom to tell.
    this.videoCallback = callback;
    this.videoTarget = target;
    JSBHelper.showAd();
  }

  override apkAdCallBack(complete: boolean): void {
    this.showVideoAdComplete(this.videoCallback, this.videoTarget, complete);
  }

  /** The payment's outcome comes from the game server, not through the bridge. */
  override pay(order: PayOrder): void {
    const product = GameSDK.player!.findProduct(order.pay_id);
    // `count` is the product's gold, or 1 if the product is unknown or has none: 60 gold gives 60,
    // 0 gives 1.
    const record = {
      ...this.getRoleBaseInfo(),
      cpOrderId: order.order_id,
      goodsId: order.pay_id,
      goodsName: order.pay_name,
      count: product && product.gold > 0 ? product.gold : 1,
      amount: order.amount,
      price: order.amount,
      goodDesc: product?.desc ?? '',
      extrasParams: order.ext_info,
    };
    JSBHelper.pay(JSON.stringify(record));
  }

  override report(type: SdkReportType): void {
    const role = this.getRoleBaseInfo();
    // Only `Creator` changes the text, through `isCreateRole`; the other types send the same
    // record. `partyId` repeats the guild id that `partyName` already holds.
    const text = JSON.stringify({
      ...role,
      partyId: role.partyName,
      gameRoleGender: '男',
      gameRolePower: '0',
      partyRoleName: '',
      professionId: '0',
      profession: '无',
      friendlist: '',
      isCreateRole: type === SdkReportType.Creator,
    });
    Logger.log('roleInfoJson:', text);
    JSBHelper.report(text);
  }

  getRoleBaseInfo() {
    const role = GameSDK.player!.role;
    // Most numbers are sent as text. A `createTime` of 1700000000123 becomes '17000000001'. If
    // `serverName` is undefined, `JSON.stringify` leaves the field out.
    return {
      serverId: String(role.serverId),
      serverName: role.serverName,
      roleId: String(role.rid),
      roleName: role.name,
      // The publisher counts in tenths of a second.
      roleCreateTime: String(Math.floor(role.createTime / 100)),
      userLevel: String(role.level),
      vipLevel: '0',
      gameBalance: String(role.diamonds),
      partyName: String(role.guildId),
    };
  }
}

/** An order that the game server has opened, for the platform to collect. */
export interface PayOrder {
  pay_id: number;
  order_id: string;
  pay_name: string;
  amount: number;
  ext_info: string;
}

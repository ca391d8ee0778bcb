/** Vibration, which no platform of the game offers yet. */
export class VibratorMrg {
  static canVibrat = true;

  static vibrator(): void {}
}

/** The one who hears how a tried video has ended. */
export interface VideoAdVo {
  succeed(): void;
  fail(): void;
}

/** Who is told whether the video was watched. */
export interface VideoAdVo {
  succeed(): void;
  fail(): void;
}

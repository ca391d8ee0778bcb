export const MsgPackFlags = {
  /** Texts are read as byte buffers. */
  READ_STRING_AS_BYTE_ARRAY: 1,
  /** Little-endian buffers are taken, and hold little-endian values. */
  ACCEPT_LITTLE_ENDIAN: 2,
  /** Texts avoid the 8-bit length, which the first edition of the format did not have. */
  SPEC2013_COMPATIBILITY: 4,
} as const;

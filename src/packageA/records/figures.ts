/** An average or a share, with one decimal at most; 0 for one that is missing. */
export const tenths = (value: number | string | null | undefined) => Math.round(Number(value) * 10) / 10 || 0

type Labels = string | string[] | null | undefined

/** Texts that come as a list, or joined by "," with gaps that read "undefined". */
export const labelTexts = (label: Labels): string[] =>
  Array.isArray(label) ? label : label ? label.replaceAll('undefined', '').split(',') : []

/** What cards say about a hotel beside its first label. */
export const hotelLabels = ({ label2 }: { label2?: Labels }) => labelTexts(label2).filter(Boolean).slice(0, 3)

/** Where a hotel is: city and area, else province and city. */
export const hotelPlace = ({ province, city, area }: Partial<Record<'province' | 'city' | 'area', string | null>>) =>
  [...new Set(area ? [city, area] : [province, city])].filter((name): name is string => !!name)

type Labels = string | string[] | null | undefined

/** Texts that come as a list, or joined by "," with gaps that read "undefined". */
export const labelTexts = (label: Labels): string[] =>
  Array.isArray(label) ? label : label ? label.replaceAll('undefined', '').split(',') : []

/** What cards say about a hotel beside its first label. */
export const hotelLabels = ({ label2 }: { label2?: Labels }) => labelTexts(label2).filter(Boolean).slice(0, 3)

/** What kind of house a hotel with 3, 4 or 5 stars is. */
export const hotelClass = (stars: number) =>
  (({ 5: '五星豪华型', 4: '四星高档型', 3: '三星精品型' }) as Record<number, string | undefined>)[Math.trunc(stars)]

/** Where a hotel is: city and area, else province and city. */
export const hotelPlace = ({ province, city, area }: Partial<Record<'province' | 'city' | 'area', string | null>>) =>
  [...new Set(area ? [city, area] : [province, city])].filter((name): name is string => !!name)

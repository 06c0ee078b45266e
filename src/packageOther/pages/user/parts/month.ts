/** "2027-01" is 2027年1月. */
export const monthText = (month: string) => {
  const [year, number] = month.split('-')
  return `${year}年${Number(number)}月`
}

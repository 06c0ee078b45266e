import type { EChartsOption } from 'echarts'

export interface Curve {
  name: string
  values: number[]
  colour: string
}

/** In this order; they stay apart for everybody, and can be read on the dark panel. */
const curveColours = ['#e1fdfa', '#f7af5e', '#af81b4', '#6de0e4', '#a8ad9f', '#7a9df8', '#e97249', '#fae555']

type Figures = (number | string | null)[] | null | undefined

export const curvesOf = (series: [name: string, values: Figures][]): Curve[] =>
  series.map(([name, values], index) => {
    return {
      name,
      values: (values ?? []).map(value => (value === null ? NaN : Number(value))),
      colour: curveColours[index],
    }
  })

/**
 * Curves on the dark panel, over `categories` or one place a round. All fills lie under all lines, and earlier lines in
 * front. The finger brings rings onto the curves; the page tells their numbers.
 */
export function areaOption(curves: Curve[], categories?: string[]): EChartsOption {
  const places =
    categories ?? Array.from({ length: Math.max(0, ...curves.map(({ values }) => values.length)) }, (_, i) => `${i}`)
  /** One value draws no line: it is shown as a point. */
  const isPoint = (values: number[]) => values.filter(value => !Number.isNaN(value)).length === 1
  const common = { type: 'line', smooth: 0.4, smoothMonotone: 'x', connectNulls: true, animation: false } as const
  const data = (values: number[]) => values.map(value => (Number.isNaN(value) ? '-' : value))
  return {
    grid: { top: 12, right: 14, bottom: categories ? 26 : 8, left: 36 },
    tooltip: { trigger: 'axis', showContent: false, axisPointer: { type: 'none' } },
    xAxis: {
      type: 'category',
      data: places,
      boundaryGap: Boolean(categories),
      show: Boolean(categories),
      axisTick: { show: false },
      axisLabel: { color: '#fff', interval: 0 },
      axisLine: { lineStyle: { color: 'rgba(255, 255, 255, .28)' } },
    },
    yAxis: {
      type: 'value',
      scale: true,
      minInterval: 1,
      axisLabel: { color: '#fff' },
      splitLine: { lineStyle: { color: 'rgba(255, 255, 255, .28)', type: [2, 2] } },
    },
    series: [
      ...curves.map(({ values, colour }) => ({
        ...common,
        data: data(values),
        symbol: 'none',
        silent: true,
        lineStyle: { width: 0 },
        areaStyle: { color: colour, opacity: isPoint(values) ? 0 : 0.2, origin: 'start' as const },
      })),
      ...curves.map(({ name, values, colour }, index) => ({
        ...common,
        name,
        data: data(values),
        z: 20 - index,
        symbol: 'circle',
        symbolSize: 8,
        showSymbol: isPoint(values),
        lineStyle: { width: 2, color: colour },
        itemStyle: { color: '#112f21', borderColor: colour, borderWidth: 2 },
      })),
    ],
  }
}

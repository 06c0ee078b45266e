/*
 * Turns one annual summary into ECharts options: bars for how holes ended and a radar for shot
 * rates. Names and values of each chart come from one list, so they cannot get out of step.
 * Nothing is kept between calls, and the summary is only read.
 */
import type { EChartsOption } from 'echarts'
import type { AnnualSummary } from '@/backend/records'
import { tenths } from '../../records/figures'

const ink = '#1f2421'
const line = '#e8eae7'

/** How many holes ended in each kind of score. */
export function kindsOption(summary: AnnualSummary): EChartsOption {
  // Name, count and colour of each bar; the order here is the order on the axis.
  const kinds = [
    ['标准杆', summary.standardCount, '#1890FF'],
    ['博忌', summary.bojiCount, '#91CB74'],
    ['双博忌', summary.doubleBojiCount, '#FAC858'],
    ['+3', summary.plus3Count, '#EE6666'],
    ['+4', summary.plus4Count, '#73C0DE'],
    ['小鸟', summary.birdCount, '#89CA00'],
    ['老鹰', summary.eagleCount, '#C6A975'],
    ['信天翁', summary.parrotCount, '#FF7A00'],
  ] as const
  // `interval: 0` shows every name even where ECharts would skip some for lack of room, and
  // `minInterval: 1` keeps the ticks whole when counts are small.
  return {
    grid: { top: 28, right: 0, bottom: 28, left: 34 },
    xAxis: {
      type: 'category',
      data: kinds.map(([name]) => name),
      axisTick: { show: false },
      axisLabel: { color: ink, interval: 0, fontSize: 11 },
      axisLine: { lineStyle: { color: line } },
    },
    yAxis: {
      type: 'value',
      min: 0,
      minInterval: 1,
      axisLabel: { color: ink },
      splitLine: { lineStyle: { color: line, type: 'dashed' } },
    },
    series: [
      {
        type: 'bar',
        barWidth: 26,
        label: { show: true, position: 'top', color: ink },
        data: kinds.map(([, value, color]) => {
          // A count that is missing or not a number becomes 0. The radius of 13 is half the bar's
          // width of 26, which makes the top a half circle.
          return { value: Number(value) || 0, itemStyle: { color, borderRadius: [13, 13, 0, 0] } }
        }),
      },
    ],
  }
}

/** Where tee shots went and how holes were played, in percent. */
export const shotRates = (summary: AnnualSummary): [caption: string, value: number][] => [
  ['开球上球道', tenths(summary.openBallOnBall)],
  ['开球偏右', tenths(summary.openBallRight)],
  ['标准杆上果岭', tenths(summary.standardOnGolfer)],
  ['OB失误率', tenths(summary.obErrorRate)],
  ['果岭2推', tenths(summary.golfer2Push)],
  ['开球偏左', tenths(summary.openBallLeft)],
]

/** Six rates in a circle; the page lists their numbers. */
export function shotsOption(summary: AnnualSummary): EChartsOption {
  // ECharts matches radar values to indicators by position, so both are mapped from this one list.
  const shots = shotRates(summary)
  // With a fixed maximum of 100 on each axis, a rate of 50 lies halfway out whatever the others
  // are.
  return {
    radar: {
      shape: 'circle',
      radius: '66%',
      splitNumber: 3,
      indicator: shots.map(([name]) => ({ name, max: 100 })),
      axisName: { color: ink, fontSize: 13 },
      axisLine: { lineStyle: { color: '#ccc' } },
      splitLine: { lineStyle: { color: '#ccc' } },
      splitArea: { show: false },
    },
    series: [
      {
        type: 'radar',
        silent: true,
        data: [{ value: shots.map(([, value]) => value) }],
        symbolSize: 6,
        itemStyle: { color: '#42319D' },
        lineStyle: { color: '#42319D', width: 2 },
        areaStyle: { color: '#42319D', opacity: 0.5 },
      },
    ],
  }
}

import { BarChart, LineChart, MapChart, RadarChart } from 'echarts/charts'
import { GridComponent, LegendComponent, TooltipComponent } from 'echarts/components'
import { init, registerMap, use } from 'echarts/core'
import { CanvasRenderer } from 'echarts/renderers'

/**
 * What charts may hold. A build writes this file with its libraries to static/lib/charts.js, apart from the app's code.
 */
use([LineChart, BarChart, MapChart, RadarChart, GridComponent, LegendComponent, TooltipComponent, CanvasRenderer])

/** The app's colours, in the order in which a chart takes them. */
const theme = {
  color: ['#1c7048', '#d90f55', '#d4bb8d', '#5b8db8', '#a35200', '#8a9a5b'],
}

Object.assign(window, { appCharts: { init: (place: HTMLElement) => init(place, theme), registerMap } })

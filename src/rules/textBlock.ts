import { richText } from './richText'

/** A part of the description of a course or venue. */
export interface TextBlock {
  title: string
  isVideo: boolean
  /** Clean HTML, or the address of the video. */
  detail: string
  /** With side margins. */
  spaced: boolean
}

interface Written {
  title?: string | null
  /** HTML, or the address of a video. */
  detail?: string | null
  isShowSpace?: number | null
}

export function textBlock({ title, detail, isShowSpace }: Written, indented: boolean): TextBlock {
  const text = detail ?? ''
  const isVideo = /^https?:/i.test(text)
  return {
    title: title ?? '',
    isVideo,
    detail: isVideo ? text : richText(text, { p: indented ? 'rich-p' : '' }),
    spaced: Number(isShowSpace) === 1,
  }
}

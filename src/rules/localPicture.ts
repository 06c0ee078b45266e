const suffixes: Record<string, string> = { 'zh-Hans': 'zhHans', 'zh-Hant': 'zhHant', en: 'en', ja: 'ja', ko: 'ko' }

/** A picture with words in it has a file for each locale: "home/fee" becomes "home/fee_zhHans.png". */
export const localPicture = (path: string, locale: string) => `${path}_${suffixes[locale] ?? 'zhHans'}.png`

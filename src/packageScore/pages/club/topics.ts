/** The topics of club articles by number, 1 to 5. */
export const topics = ['', '高尔夫历史', '礼仪', '规则', '博物馆', '名人堂']

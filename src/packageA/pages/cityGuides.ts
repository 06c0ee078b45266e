/** A city's guides by the numbers that the backend knows them by: the first is 1. */
export const cityGuides = [
  { name: '本地球场精选', about: '' },
  { name: '臻选酒店大全', about: '繁华商圈丨设施齐全' },
  { name: '行前攻略', about: '注意事项丨出发前要知道的事' },
  { name: '必去景点排行榜', about: '网红打卡丨本地人精选景点' },
  { name: '狂欢购物街', about: '品类最齐全丨省钱技巧' },
  { name: '地道美食必吃榜', about: '正宗名菜丨当地人都爱吃' },
].map((guide, index) => ({ ...guide, picture: index ? `special/template${index + 1}.png` : '' }))

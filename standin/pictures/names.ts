/**
 * What the interface pictures show, by their path under "xcx/" without ending and locale. A line is: path, kind of
 * drawing (see `kinds` in index.ts), its size and arguments, then words after ":" with "|" between lines. Icons whose
 * names say what they are stand in `plain`.
 */
export const names = `
static/app/logo180w logo
default-portrait disc user-fill line white
default-package photo 750x500 lake-morning-package
activity/default-ranking photo 710x300 palms-morning-ranking
logo100 logo
logo908 logo
customerlogo20231101 logo
logo1010 logo
college/LOGO logo
college/logo426 brand 420x72 ink : 高尔夫学院
guardian/logo brand 360x64 green
skill/logo108 icon seal-check-fill action
activity/doublelogo1029 icon seal-check-fill action
login/app/loginBg ground 750x1000 mist 32
login/app/libao icon gift-fill amber
authorize/backdrop photo 750x1624 hills-morning-welcome
authorize/logo logo
authorize/logo2 logo
icon_4 icon map-pin-fill action
5-121204193R0-50 spinner
loading spinner

home/share-yq photo 500x400 lake-morning-share : 一起来打球 | 加入我的球局
home/share-fk photo 500x400 lake-noon-share : 球位订好了 | 就等你来付款
home/homelogo0119 brand 220x36 brown
home/logo230207_1 brand 500x50 brown
home/qiuj_back_ ground 710x430 white 20
home/home_order_back ground 710x430 white 20
home/qiuj_zzjx label 186x80 green : 正在进行
home/home_wwc label 186x80 #a35200 : 未完成
home/home_order_jiantou icon bell-ringing ink
home/vipdengji1231 icon crown-simple-fill gold
home/duobianxing0107 icon caret-right brown
home/window230207_2 ground 710x440 green 20
home/youhuiquanbg1231 voucher 710x170
home/hotel3 heading 420x84 gold : 甄选酒店
home/dw1031 icon map-pin-fill white
home/jb1031 disc trophy-fill gold
home/icon_search0505 icon magnifying-glass faint
home/homered1022 packet 180x200 : 领现金券
home/homeRedgif drifting 180x200 sparkle-fill gold
home/logingetred929 packet 180x200 : 登录领红包
home/clickgetred929 packet 180x200 : 收下新人礼
home/kefutixing1115 bubble 360x112 : 有问题，随时问客服
home/searchtip1124 bubble 440x150 : 想去哪里打球？ | 球会、城市、酒店都能搜
home/searchtipjian1124 icon arrow-bend-right-down white
home/searchtipyuan1124 icon circle-dashed-bold white
home/hotelTip0715 pointer 532x354 205 108 : 酒店也能用现金券 | 点这里选日期，打球住一晚更划算
home/couponSetmeal1 offer 640x670 lake-golden : 新人专享 | 580元现金券礼包 | 99元抢购，订场订房都能用 | 立即查看
home/couponSetmeal2 icon x-circle white
home/couponSetmeal3 offer 750x842 hills-golden : 580元现金券礼包 | 这一单就能用 | 99元抢购，一年内有效 | 立即查看
home/avtivityTop1129 rank
home/zuixingonglue1223 badge 150x44 green : 最新攻略
home/selectZq bar 120x12 action
home/shaixuans220317 icon sort-ascending action
home/shaixuanx220317 icon sort-descending action
home/shaixuan220317 icon caret-up-down faint
home/leftjiantou220317 icon golf faint
home/niandu1126 heading 79x48 ink : 年度
home/redian1126 heading 79x48 action : 热点
home/homemask1224 shade 340x420
home/miaosha1223 badge 110x44 action : 秒杀
home/selected icon check-circle-fill action
home/indexfenxiang804 photo 500x400 range-morning : 您的场馆还没入驻 | 快来看看吧
home/tpshare1129 photo 500x400 lake-golden-gift : 送你一张球票 | 点开就能领
home/downloadapp1115 poster 750x1604 lake-morning-app : Tellmoor高球联盟 | 订场、订房、记分，一个应用就够 | 应用商店搜索“Tellmoor” | 新人首单全额返现金券
home/newyear0108 photo 750x760 palms-golden-year : 新年第一杆 | 元旦特价场次已开放
home/newyearpeople drifting 300x300 sparkle-fill gold
home/bianpao0108 drifting 300x400 sparkle-fill gold
home/bg_travel photo 750x1308 hills-morning-travel
home/bg_act_detail photo 750x492 lake-golden-activity
home/logo_act_detail brand 264x51 white
home/bg_wood_0425 photo 710x220 hills-noon-clubs
home/icon_tab_0423 bar 172x113 green
home/icon_golf0423 icon golf green
home/icon_ceju_0423 icon binoculars ink
home/icon_shoubiao_0423 icon watch ink
home/icon_chuangan_0423 icon broadcast ink
home/icon_qiugan_0423 icon golf ink

special/habbyb badge 200x60 gold : 当季必玩
special/biaodie1105 icon map-pin-fill green
special/biankuang bar 750x24 gold
special/vector icon map-pin-fill green
special/beenThere stamp green : 已打卡
special/toBeUnlocked stamp faint : 待解锁
special/template2 photo 710x300 hotel-dusk-guide
special/template3 photo 710x300 lake-morning-guide
special/template4 photo 710x300 sight-morning-guide
special/template5 photo 710x300 town-dusk-guide
special/template6 photo 710x300 food-guide
special/starRaiders badge 190x52 gold : 明星攻略

activity/xingchengtehui1111 heading 158x48 ink : 行程特惠
activity/activityright1111 icon caret-circle-right-fill action
activity/011108 photo 710x232 lake-morning-winter
activity/winterhaikou1111 photo 710x232 town-noon-haikou
activity/xiarihaitan photo 750x760 sea-noon-winter : 冬天去海南打球 | 八个目的地，一件短袖
activity/christmas12141 photo 750x760 hills-dusk-christmas : 圣诞跨年专区 | 本场参与全额返
activity/christmas_banner1214 photo 710x240 hills-dusk-box : 开盲盒，赢果岭费 | 邀请一位球友就能开
activity/xue1215 drifting 750x820 snowflake white
activity/lingdangleft1214 icon bell-fill gold
activity/lingdangright1214 icon bell-fill gold
activity/tellmoorlogo1216 brand 360x56 white
activity/blindbox1216 icon gift-fill gold 360
activity/blindboxopen1217 icon package-duotone gold 360
activity/blindboxtext12161 heading 420x80 white : 打开看看
activity/blindboxbc1216 ground 710x520 red 24
activity/blindboxwenhao1216 icon question-fill gold
activity/jiantouzuo1216 icon caret-double-left gold
activity/jiantouyou1216 icon caret-double-right gold
activity/double11top1029 photo 750x760 lake-golden-eleven : 双十一 球票节 | 一年只有一次的价格
activity/bgdetail1026 photo 750x620 lake-morning-newcomer : 新球友首单全额返 | 免会费，免预存
activity/newcomer1208 photo 750x760 palms-morning-newcomer : 新人专属球票 | 首单付多少，返多少
activity/newcomerWelfareCoupon1208 band 690x190 ticket-duotone : 50元新人券 | 点开看看怎么用
activity/mycimg10111 photo 750x760 hills-golden-welfare : 我的新人福利 | 下场越早，返得越多
activity/shanlinmeijing2 photo 750x560 hills-morning-spring : 打完球，泡温泉 | 山里的两天一晚
activity/SpringFestivalSpecial01 sale 750x900 palms-golden-festival 50 : 年夜饭在球会 | 海南环岛四晚 | 去看看
activity/SpringFestivalSpecial02 sale 750x760 hills-morning-festival 66 : 初一看雪山 | 丽江大理三晚 | 去看看
activity/SpringFestivalSpecial03 sales 750x900 lake-noon-festival : 四城贺岁 | 打几场都行 | 海口 | 三亚 | 昆明 | 深圳
activity/SpringFestivalSpecial04 sale 750x760 sea-morning-festival 78 : 开年第一杆 | 琼东海岸两晚 | 去看看
activity/SpringFestivalSpecial05 sale 750x760 palms-noon-festival 60 : 海南团圆 | 三场看海 | 去看看
activity/SpringFestivalSpecial06 sale 750x900 sea-golden-festival 156 : 曼谷过年 | 芭提雅四晚 | 去看看
activity/share520 photo 500x400 lake-morning-free : 免费打球啦 | 新球友首单全额返
activity/wintermusicbegin disc music-notes-fill green
activity/wintermusicsstop1111 disc music-note faint
activity/kefu1208 icon headset action
travel/winterwanning1111 photo 710x232 sea-morning-wanning
travel/winterqionghai1111 photo 710x232 palms-morning-qionghai
travel/winterlingshui1111 photo 710x232 sea-golden-lingshui
travel/wintersanya1111 photo 710x232 palms-noon-sanya
travel/winterbaoting1111 photo 710x232 sight-morning-baoting
travel/winterxibu1111 photo 710x232 lake-golden-danzhou
travel/hudie1022 drifting 300x300 butterfly-fill gold

news/vqzd0113 links 730x606 palms-golden-guide device-mobile-fill video-fill wechat-logo-fill handshake-fill : 下载应用 | 视频号 | 公众号 | 资源合作
news/footer photo 647x331 lake-golden-closing : 下一场，去哪里打？ | Tellmoor高球联盟
news/videoplay806 play
news/tellmoorxiangqing poster 750x1080 lake-noon-about : Tellmoor高球联盟 | 全国球会在线订位 | 打球、住宿、出行一起安排 | 新球友首单全额返现金券
news/rivava0815 photo 710x380 hills-noon-together : 约上球友更划算 | 一人发起，各付各的
club/ruzhu812 photo 350x180 lake-morning-club : 认证中心 | 成为认证俱乐部
club/lishi812 photo 350x180 town-golden-history : 高尔夫历史 | 从沙丘到城市
club/liyi812 photo 170x200 hills-morning-manners : 礼仪
club/guizhe812 photo 170x200 lake-noon-rules : 规则
club/bowuguan812 photo 170x200 gear-old : 博物馆
club/mingrentang812 photo 170x200 person-man-golden-fame : 名人堂
club/tuoyuan819 photo 750x320 hills-golden-culture
club/title bar 260x64 green

wraps/c1 coupon 690x200 action
wraps/c2 coupon 690x200 red
wraps/c3 coupon 690x200 green
wraps/c4 coupon 690x200 blue
wraps/c5 coupon 690x200 faint used
wraps/m1 bar 96x40 action
wraps/m2 bar 96x40 faint
wraps/manjian419b voucher 710x220 #fce3eb
wraps/manjianused4201 voucher 710x220 #e7e9e6
wraps/manjianout4201 voucher 710x220 #e7e9e6
wraps/chishu1019 voucher 710x220 #dfeee5
wraps/chishuout1019 voucher 710x220 #e7e9e6
wraps/xianjin419c voucher 710x220 #f5ecda
wraps/xianjin419cb voucher 710x220 #f5ecda
wraps/xianjinused4201 voucher 710x220 #e7e9e6
wraps/xianjinout4202 voucher 710x220 #e7e9e6
wraps/cishu928 voucher 710x220 #dfeee5
wraps/cishuused1019 voucher 710x220 #e7e9e6
wraps/zhuhe419 coupon 690x220 red
wraps/wraps_huangse_list_logo coupon 690x220 gold
wraps/wraps_hongse_list_logo coupon 690x220 red
wraps/wraps_cishu_back coupon 690x260 green
wraps/wraps_cishu_logo icon golf-fill green
wraps/wraps_cishu_dianji bar 160x56 green
wraps/wraps_exchage_back ground 750x490 green
wraps/give_back ground 690x900 red 28
wraps/give_success_back ground 690x900 red 28
wraps/give_success icon seal-check-fill gold 240
wraps/give_add pill 420x96 gold : 收下球票
wraps/duihuan_shuaxin icon arrows-clockwise green
wraps/zhongjian414 icon arrow-right faint

court/com_qiuc icon golf-fill green
court/star0222 icon star-fill amber
court/court02253 photo 750x500 lake-morning-club
court/court02251 photo 750x500 hills-noon-fairway
court/court02252 photo 750x500 lake-golden-around
court/moveUpTip hint 750x96 caret-double-up : 上滑看球位和价格
court/zzczy bubble 750x340 60 : 左右滑，看全部介绍 | 球会概述、球道攻略和周边酒店都在这里
court/zu_ ground 710x180 mist 20
court/tellmoorinfo1227 brand 420x56 faint
court/qyhyaoqing1222 photo 500x400 lake-golden-group : 加入我的球友群 | 周末一起下场
court/aubg ground 750x360 green
court/back909 ground 750x420 gold
court/banner_court_logo icon golf-fill white 120
court/seckill ground 710x150 red 20
court/room0304 icon bed ink
court/popular icon fire-fill red
court/ornament icon seal-check green
court/jieshao0305 icon article green
court/kongtouxiang1228 disc user-plus line faint
court/icon_more0429 icon dots-three-circle-fill faint
court/collect042901 icon heart-fill action
court/select_share tool share-fat : 分享
court/ruzhu_1 poster 750x908 lake-morning-join : 球会入驻 | 让全国球友找到你 | 免费开通订场页 | 三天内上线
court/ruzhu_2 poster 750x824 range-noon-join : 订单自己管 | 球位、价格、活动随时改 | 收款当日可查 | 退款一键处理
court/ruzhu_3 poster 750x1880 hills-golden-join : 给球会的六件工具 | 在线订场与排场表 | 会员与次卡 | 赛事报名与记分 | 套餐与酒店联售 | 球友评价与回访 | 经营日报
court/ruzhu_4 poster 750x1800 sea-golden-join : 已经在这里的球会 | 华南二十三家 | 海南十一家 | 云贵九家 | 华东华北三十家 | 东南亚十二家
court/ruzhu_tz pill 500x130 action : 免费入驻
court/ruzhu_dianji icon hand-tap-fill white 200
court/ruzhu_lxzx heading 272x92 white : 联系咨询
club/card icon identification-card ink

hotel/zuanshi icon sketch-logo-fill brown
hotel/location icon map-pin-fill white
hotel/mapmaker0225 icon map-pin-fill action
hotel/book1 pill 110x74 action : 预订
hotel/book2 pill 110x74 faint : 咨询
hotel/shield badge 170x44 gold
hotel/couponlq coupon 220x88 action
hotel/couponyl coupon 220x88 faint used
couponlq coupon 220x88 action
couponyl coupon 220x88 faint used
hotel/kotubiao4 photo 360x540 range-morning-venue
hotel/star-outline-rounded icon star ink
hotel/heart-outline icon heart ink
hotel/logo brand 360x72 white
hotel/icon1 disc arrow-fat-up gold
hotel/icon2 disc coffee gold
hotel/icon3 disc clock gold
hotel/icon4 disc gift gold
hotel/icon5 disc globe-hemisphere-east gold
hotel/icon6 disc fire gold
hotel/zhu icon bed ink
hotel/lxzj photo 210x90 hills-morning-road
hotel/hanzao0225 icon coffee ink
hotel/hanzao0321 icon coffee ink
hotel/fachuang0225 icon bed ink
hotel/dachuang0321 icon bed ink
hotel/youchuang0225 icon app-window ink
hotel/chuang0321 icon app-window ink
hotel/zizhucan0225 icon fork-knife ink
hotel/zizhucan0321 icon fork-knife ink
hotel/commonMetro disc subway green
hotel/commonTrain disc train green
hotel/commonFlight disc airplane-tilt green
zhoubian/hot badge 84x40 action : 热门

payment/icon-wxpay disc wechat-logo-fill wechat
payment/icon-zfbpay disc currency-cny-bold blue
payment/xuanzho icon check-circle-fill action
paysuccess913 icon check-circle-fill green 160
paysuc_success icon check-circle-fill green 160
orderSuccess icon receipt-fill green 120
icon_33 icon clock-countdown-fill amber
icon_30 icon check-circle-fill green
icon_32 icon seal-check-fill green
order911 icon x-circle-fill faint
image_18 empty note-blank-duotone
image_19 empty receipt-duotone
kongkong809 empty binoculars-duotone 600x420
college/nothing empty note-blank-duotone
college/wujieguo empty binoculars-duotone
bg_7 ground 750x420 gold
setmeal/setMealShare photo 500x400 hotel-golden-share : 打球住一晚 | 一起去吧
static/imgs/setMealShare photo 500x400 lake-golden-group : 一起打球吧
weixin disc wechat-logo-fill wechat
icon_10 icon map-pin-fill white
icon_34 icon phone ink
icon_35 icon wechat-logo ink
icon_36 icon envelope-simple ink
icon_40 icon question faint
integral1 ground 710x120 gold 20
arclist/1 emoji : 🙂
arclist/2 emoji : 😣
arclist/3 emoji : 😍
arclist/4 emoji : 😳
arclist/5 emoji : 😎
arclist/6 emoji : 😢
arclist/7 emoji : 😶
arclist/8 emoji : 😴
arclist/9 emoji : 😭
arclist/10 emoji : 😅
arclist/11 emoji : 😡
arclist/12 emoji : 😜
arclist/13 emoji : 😁
arclist/14 emoji : 😮
arclist/15 emoji : 😞
arclist/16 emoji : 😓
arclist/17 emoji : 😫
arclist/18 emoji : 🤮
arclist/19 emoji : 🤭
arclist/20 emoji : 😊
arclist/21 emoji : 🙄
arclist/22 emoji : 😤
arclist/24 emoji : 😪
arclist/25 emoji : 😱
arclist/27 emoji : 😄
arclist/28 emoji : 😌
arclist/30 emoji : 🤬
arclist/31 emoji : 🤔
arclist/32 emoji : 🤫
arclist/33 emoji : 😵
arclist/35 emoji : 😖
arclist/36 emoji : 😩
arclist/37 emoji : 👋
arclist/38 emoji : 😥
arclist/39 emoji : 🤧
arclist/41 emoji : 😏
arclist/43 emoji : 😒
arclist/45 emoji : 🥱
arclist/46 emoji : 🥺
arclist/47 emoji : 😿
arclist/48 emoji : 😼
arclist/49 emoji : 😘
arclist/51 emoji : 🥹
arclist/56 emoji : 🎉
arclist/63 emoji : 👍
arclist/65 emoji : 🤝
arclist/66 emoji : ✌️
arclist/67 emoji : 🙏
arclist/69 emoji : 👌
arclist/71 emoji : 🌹
arclist/72 emoji : 🥀
backdrop20231101-02 ground 750x1400 paper
de_20210709112913 photo 750x420 lake-morning-college
qunlvyou907 photo 750x420 hills-golden-trip
tripCard/golf icon golf green
tripCard/hotel icon bed blue
tripCard/ms icon fork-knife amber
tripCard/jd icon mountains green
tripCard/s icon cards-three green
tripCard/xck icon cards-three ink
tripCard/xck2 icon plus-circle white
tripCard/xck3 icon calendar-plus-duotone green 160
tripCard/xck4 icon cards-three ink
tripCard/footprint icon footprints ink
tripCard/noTcBg empty map-trifold-duotone 600x600
tripCard/nothing clear
tripCard/bg ground 750x420 mist 32
tripCard/date icon calendar-blank ink
tripCard/changeName icon pencil-simple ink
tripCard/move2 icon dots-six-vertical faint
tripCard/xx icon caret-down faint
tripCard/map icon map-trifold ink
tripCard/share icon share-fat ink

pdetailv1/tishidianji0104 icon hand-tap-fill white
pdetailv1/shenglue906 disc dots-three-bold line faint
pdetailv1/leader1 photo 150x150 person-man-morning-leader
pdetailv1/leader2 photo 150x150 person-woman-morning-leader
pdetailv1/xingchengtaocan0303 heading 200x56 ink : 行程套餐
pdetailv1/courtside0115 icon golf-duotone green
pdetailv1/hotelside0115 icon bed-duotone green
pdetailv1/price10118 strip 710x150 ticket-duotone : 新人到手价
pdetailv1/price20118 strip 710x110 credit-card-duotone : 下单付款，立刻返券
pdetailv1/price30118 strip 710x110 golf-duotone : 下场打球，全额返还
pdetailv1/price40118 strip 710x110 wallet-duotone : 现金券自动到账
pdetailv1/price50118 strip 710x110 arrows-clockwise-duotone : 下次订场直接抵扣
pdetailv1/shiyongzhiyin0118 steps 710x300 : 下单付款 | 选日期预约 | 到场出示订单 | 打球入住
pdetailv1/buzhou927 steps 750x300 : 选行程 | 付款 | 客服确认 | 出发
pdetailv1/weizhiimg0105 icon navigation-arrow-fill action
pdetailv1/feijiimg0105 icon airplane-tilt-fill green
pdetailv1/dibiao0107 icon map-pin-simple-fill green
pdetailv1/ditudian0222 disc flag-pennant-fill green
pdetailv1/touxiang924 disc user-fill line white
pdetailv1/asc0105 icon caret-up faint
pdetailv1/desc0105 icon caret-down faint
traffic/fjc icon airplane-takeoff green
traffic/jt icon arrow-right faint
traffic/fxsj icon clock faint
traffic/airline-NY disc airplane-tilt-fill blue
traffic/airline-HA disc airplane-tilt-fill green
traffic/airline-DY disc airplane-tilt-fill amber
skill/miaoshaxiangqing1220 photo 750x520 palms-morning-flash : 限时秒杀 抢完即止 | 每晚八点上新
skill/yezi930 drifting 750x460 leaf-fill green
skill/egg630 egg 750x442 hills-golden-egg : 砸金蛋 赢球票 | 分享给球友 | 去记分 | 活动规则 >

scorecard/barrage1 band 750x110 golf-fill : 今日 18 场球局进行中 | 看看球友打得怎么样
scorecard/barrage2 band 750x110 golf-fill : 三位球友刚抓到小鸟 | 去看实时记分
scorecard/barrage3 band 750x110 golf-fill : 今天的最好成绩 74 杆 | 看看是谁打的
scorecard/barrage4 band 750x110 golf-fill : 还有 6 场球局等你围观 | 给朋友加个油
scorecard/frame icon broadcast-fill green
scorecard/arrow-bend-up-left-fill icon arrow-bend-up-left-fill green
scorecard/arrow-bend-up-right-fill icon arrow-bend-up-right-fill green
scorecard/arrow-bend-up-left-fill2 icon arrow-bend-up-left-fill line
scorecard/arrow-bend-up-right-fill2 icon arrow-bend-up-right-fill line
scorecard/sand icon shovel-fill gold
scorecard/grass icon plant-fill green
scorecard/wheat1 icon grains-fill gold
scorecard/wheat2 icon grains-fill gold
scorecard/been-there stamp green : 打过
scorecard/tmlogo logo
scorecard/vs heading 120x80 action : VS
badge/golf icon golf-fill green
badge/medal icon medal-fill gold
badge/bird icon bird-fill blue
badge/eagle icon bird-fill gold
badge/star icon star-fill gold
badge/target icon target-fill green
badge/trophy icon trophy-fill gold
badge/friends icon users-three-fill blue
badge/chat icon handshake-fill green
badge/flag icon flag-pennant-fill green
badge/map icon map-trifold-fill gold
badge/place icon map-pin-fill green
score/pk_ground photo 750x560 hills-noon-match
score/logo_bg icon trophy-fill green 260
score/logo_text heading 396x146 white : 高球排行榜 | 看谁排在最前面
score/tab_bg ground 750x120 green
score/zhongjiang offer 600x700 hills-golden-prize : 恭喜中奖 | 果岭费立减券 | 已放进你的福利里 | 去看看
score/game_create_logo icon golf-fill white 140
score/game_create_select_1 bar 375x88 green
score/topic_bg2 ground 750x1500 mist
score/icon_start disc play-fill action
score/icon_pause disc pause-fill action
score/head-bg1011 ground 750x420 green
score/fengmian_top_img ground 750x360 green
score/fengmian_paizhao disc camera-fill action
score/fengmian_zhuanh disc camera-rotate ink
score/fenmian_t_paizhao disc download-simple-bold action
score/icon_left icon caret-left-fill line
score/icon_right icon caret-right-fill line
score/icon_into icon caret-right faint
score/icon_chat icon chat-circle-dots green
score/score_pk_rules ground 750x320 green
score/score_pk_gef icon scales green
score/score_pk_rs icon users green
score/score_pk_jr icon caret-right faint
score/score_pk_mrtx disc user-plus line faint
score/score_pk_vs heading 96x64 action : VS
score/score_pk_rf icon swap green
user/bg_step01 bubble 620x420 : 创建第一场球局 | 选球会、选球友、选开球时间，三步就好
user/bg_step02 bubble 620x420 : 点杆数就能记分 | 每一洞自动保存，断网也不丢
user/bg_step03 bubble 620x420 : 让球友来围观 | 点“分享”，他们就能看到实时成绩
weather2/100 icon sun-fill gold
weather2/101 icon cloud-sun-fill gold
weather2/104 icon cloud-fill line
weather2/150 icon moon-fill blue
weather2/151 icon cloud-moon-fill blue
weather2/300 icon cloud-rain-fill blue
weather2/305 icon cloud-rain-fill blue
orderWeather/emptyAvatar disc plus line faint
orderWeather/background photo 750x620 lake-noon-weather
orderWeather/richu icon sun-horizon-fill amber
orderWeather/riluo icon sun-horizon blue
orderWeather/yun240129 icon cloud-fill blue
checkin/back ground 750x520 gold
checkin/title heading 360x90 brown : 每日签到
checkin/mission icon list-checks-fill amber
checkin/big_coin icon coin-fill amber 240
schedule/bg ground 750x420 green
schedule/sign icon golf-fill green

group/banner730 photo 710x200 hills-golden-friends : 建一个球友群 | 一起约球，一起出发
group/buneng41 icon prohibit faint
group/icon_add721 disc plus line faint
group/cover42 photo 750x420 lake-golden-cover
my/back_zs ground 750x300 green
my/qiuyoufenxiang908 photo 500x400 hills-morning-trip : 一起出发打球 | 行程都排好了
my/opinionbg ground 750x520 mist
my/jinrubottom823 icon caret-down faint
my/jinrutop823 icon caret-up faint
my/xingxingv1820 icon star-fill amber

college/2vqgf910 poster 750x1815 hills-morning-class : 为什么跟我们出发 | 教练全程带队 | 每天一节下场课 | 小班六人 | 挥杆视频回看 | 结营有一场球赛
college/bg511 ground 750x420 green
college/unauthorizedtop429 photo 750x420 lake-morning-verify
college/classimg930 photo 690x320 range-morning-camp : 训练营 | 八节课，打进一百杆
college/auditing511 icon hourglass-medium-duotone amber 220
college/pass511 icon seal-check-duotone green 220
college/deny511 icon x-circle-duotone red 220
college/search222 icon golf ink
college/search1 icon map-pin ink
college/search3 icon bed ink
college/video badge 84x40 ink : 视频
college/club158 disc users-three-fill green
college/club258 disc flag-pennant-fill green
college/club358 disc identification-card-fill gold
college/club458 disc target amber
college/club558 disc graduation-cap-fill blue
college/club658 disc chalkboard-teacher-fill action
college/club758 disc bag-fill amber
college/club858 disc monitor-play-fill blue
college/com158 disc wrench-fill blue
college/com258 disc newspaper-fill green
college/com358 disc storefront-fill amber
college/com458 disc airplane-tilt-fill action
college/geren158 disc star-fill action
gzt/mypackage/whiteLive624 icon heart white
gzt/mypackage/rightArrow1 disc caret-right-bold action
gzt/mypackage/rightArrow618 disc caret-right-bold line ink
gzt/mypackage/play621 icon play-fill white
gzt/mypackage/qiuchang617 disc golf-fill green

user/backcloth0109 ground 750x620 gold
user/group240110 ring 160 gold
user/vip0109 icon crown-simple-fill gold
user/u1 icon cards-three-duotone brown
user/u2 icon footprints-duotone brown
user/u3 icon medal-duotone brown
user/u4 icon heart-duotone brown
user/u5 icon headset-duotone brown
user/m1 icon calendar-blank green
user/m2 icon clock-counter-clockwise green
user/m3 icon note-pencil green
user/m4 icon eye green
user/m5 icon chart-bar green
user/m6 icon scales green
user/m7 icon ranking green
user/m8 icon trend-up green
user/m9 icon chart-polar green
user/m10 icon sword green
user/m12 icon notebook green
user/m13 icon users-three green
user/m14 icon calendar-star green
user/m15 icon gear-six green
user/m29-1 icon invoice green
user/jiasu icon flag-pennant-fill brown
user/tuihui icon ticket-fill brown
user/miaosha icon timer-fill brown
user/dingzhi icon suitcase-rolling-fill brown
user/anquan icon shield-check-fill brown
user/jifen icon note-pencil-fill brown
user/youhui icon crown-simple-fill brown
user/jifengjiasu icon rocket-launch-fill brown
user/kefu icon headset-fill brown
user/birthday-cake icon cake action
user/observe icon chat-circle-dots faint
user/bg_action0417 rules 750x8082 hills-golden-points : 打球攒积分 | 怎么参加 ; 点“马上报名”，马上生效 ; 报名后创建一场球局 ; 每场球都能累积积分 | 创建球局 ; 选好球场和开球时间 ; 2至4位球友都可以 ; 打完记分，球局结束 | 原始积分 ; 每完成一场球局得10分 ; 每带一位球友再加，三位满30分 ; 中途退出不计分 | 订单翻倍 ; 从订单创建的记分卡 ; 原始积分乘以2 ; 自己订场也算 | 围观加倍 ; 把记分卡转发到球友群 ; 有几位球友围观 ; 积分就乘以几 | 积分榜 ; 点“积分榜”看自己的名次 ; 每天更新一次 ; 还能看到离上一位差几分 | 秘赛期 ; 赛期内只看得到自己 ; 月底公布总榜 ; 同分者先到先得 | 奖品 ; 第1名 全年果岭费券 ; 第2至10名 双人球票 ; 前100名 现金券50元 | 领奖 ; 公布后七天内到账 ; 在“我的福利”里查看 ; 一年内有效 | 公平竞赛 ; 成绩由同组球友互相确认 ; 虚假球局不计分 ; 有疑问请联系客服 | 还等什么 ; 约上三位球友 ; 这个周末就开球 ; 积分从第一洞算起
user/bg_rank0417 poster 750x1117 hills-dusk-rank : 高光时刻 | 名次每天更新 | 月底公布总榜 | 前一百名都有奖
user/icon_rank_top icon arrow-fat-up-fill green
user/icon_rank_down icon arrow-fat-down-fill red
user/icon_wx icon wechat-logo-fill white

travel/captainDetail10221 poster 750x1624 hills-morning-captain : 领队 郑思远 | 海南带队九年 | 差点十五，会唱歌 | 知道每家球会的隐藏菜单
travel/toubu02183 photo 750x700 palms-noon-route
travel/toubu02181 photo 750x700 sea-golden-route
travel/toubu10223 photo 750x700 hills-morning-route
travel/xiaomai1020 drifting 300x300 grains-fill gold
travel/niao1020 drifting 300x300 bird-fill white
travel/luoye1018 drifting 300x300 leaf-fill amber
travel/hua1022 drifting 300x300 flower-fill action
travel/baijing1020 photo 710x420 sea-morning-leader
travel/huodongtu1012 photo 710x420 palms-golden-leader
travel/huobao0218 badge 96x44 action : 火爆
travel/travelbg0322 photo 750x900 lake-morning-world
travel/travellogo0322 brand 420x72 white
travel/travelicon0322 icon suitcase-rolling-fill green
travel/route3 photo 690x300 hills-noon-plan
travel/travelmask0323 shade 690x400
travel/hainan_top photo 750x900 sea-morning-hainan
travel/hainan_title heading 560x200 white : 海南旅行指南 | 打球，吃海鲜，看海
travel/hainan_01 photo 345x460 palms-morning-green
travel/hainan_02 photo 345x220 town-noon-dutyfree
travel/hainan_03 photo 345x220 food-hainan
travel/hainan_04 photo 345x220 hotel-morning-hainan
travel/hainan_05 photo 345x220 sea-noon-play
travel/hainan_06 photo 710x220 sea-golden-cruise
travel/dz-title-logo heading 420x96 ink : 私人定制球旅 | 一个人的行程，也有人认真排
travel/dz_haohua photo 345x420 hotel-golden-luxury
travel/dz_xiaozong photo 345x420 sight-dusk-wild
travel/dz_qiux photo 226x300 person-woman-noon-camp
travel/dz_meis photo 226x300 food-cuisine
travel/dz_duj photo 226x300 hotel-noon-villa
travel/dz_dingz disc pencil-ruler green
travel/dz_baoj disc airplane-tilt green
travel/dz_zhuc disc car green
travel/dz_qiub disc suitcase-rolling green
travel/dz_shend photo 335x420 sight-morning-deep
travel/dz_mim photo 335x420 town-golden-secret
travel/dz_banner_ photo 710x225 sea-noon-private : 说出日期，其余交给我们
travel/dz_buy photo 335x440 lake-dusk-yunnan
travel/dz_aomi photo 335x440 hills-morning-yunnan
travel/dz_dianz_h icon thumbs-up-fill action
travel/logo730 brand 320x56 white
travel/sandian802 disc dots-three-bold line faint
travel/strategy_guide icon strategy green
travel/sending icon arrow-up-bold white
travel/stop icon stop-fill white

guardian/equi523 photo 300x300 gear-iron
guardian/share1527 photo 500x400 gear-bag
guardian/topic521 disc hash-bold green
guardian/top514 bar 710x88 green
guardian/hide icon eye-slash faint
guardian/show icon eye faint
guardian/shoubiao2514 icon watch-fill green
guardian/changan1514 icon broadcast ink
guardian/changan2514 icon broadcast-fill green
guardian/wechat527 icon wechat-logo-fill wechat
merchant/charu519 disc plus line faint
merchant/golf519 icon golf ink
merchant/huati519 icon hash ink
merchant/tian519 icon video-camera ink
merchant/renzheng519 icon seal-check-fill blue
merchant/merchant-bg526 photo 750x420 gear-shop
goodsInfo/2-531 photo 500x500 gear-driver
goodsInfo/4-531 photo 750x750 gear-set
saas/showcase1 poster 750x1200 range-morning-claim : 练习场开到手机里 | 打位随时约 | 活动一键发 | 会员自己管
saas/showcase2 pill 750x176 action : 填三项资料，专人联系您
saas/showcase3 poster 750x824 gear-shop : 球具店的线上柜台 | 商品 | 优惠券 | 到店预约
saas/showcase4 poster 750x1200 hills-golden-claim : 三步上线 | 认领场馆 | 平台审核 | 开始接单
saas/contact photo 600x600 range-golden-contact : 400-800-1234 | 工作日 9:00-18:00
saas/renLing photo 500x400 range-golden-claim : 认领你的场馆 | 免费开通订场页
exclusive/认领 photo 750x620 range-morning-claim
exclusive/认领小程序流程 steps 690x220 : 填资料 | 审核 | 上线
exclusive/提交成功2 icon check-circle-fill green 200
exclusive/Group_451351712 empty 308x220 camera-duotone
exclusive/定位 icon map-pin-fill blue
exclusive/image_6963 disc graduation-cap-fill green
exclusive/image_6964 disc storefront-fill amber
exclusive/image_6965 disc monitor-play-fill blue
exclusive/image_6966 disc target action
activityModel/banner903 photo 750x560 palms-golden-model : 城市打球季 | 热卖行程和攻略
activityModel/top1 rank 1
activityModel/top2 rank 2
activityModel/top3 rank 3
activityModel/travelBtn heading 360x80 green : 游玩攻略
activityModel/newsBtn heading 360x80 green : 最新资讯
news/appzytop0112 photo 750x906 lake-morning-download : 下载应用 | 订场、记分更顺手
news/sphzytop0112 photo 750x906 range-golden-lesson : 视频号 | 跟着教练练一招
news/gzhzytop0112 photo 750x906 hills-morning-news : 公众号 | 每天一条球场消息
news/hzzytop0112 photo 750x906 sea-golden-partner : 资源合作 | 一起做一场比赛
news/appxiazai0112 pill 622x123 action : 问客服要下载地址
news/sphxiazai0112 pill 622x123 action : 问客服要视频号
news/gzhxiazai0112 pill 622x123 action : 问客服要公众号
news/hzxiazai0112 pill 622x123 action : 找人谈合作
news/appbom0112 heading 750x56 faint : 应用商店搜索“Tellmoor”
news/sphbom0112 heading 750x56 faint : 视频号搜索“Tellmoor高球联盟”
news/gzhbom0112 heading 750x56 faint : 公众号搜索“Tellmoor高球联盟”
news/hzbom0705 heading 750x56 faint : 工作日九点到十八点有人接听
`

/**
 * Names that say what they show, by folder (".": any folder): `wordIcons` has their drawings. A name that stands
 * neither here nor in `names` is answered with 404, so that a wrong one is found.
 */
export const plain = `
.: court_order_add help0110 qrcode611 thumbs-up tip
checkin: coin coin_
college: flame kefu play search
court: checkPay1225 close court_detail_kefu daoHang_red icon_location icon_server042902 jiantou0304 nocheckPay1225 qiuchangsearch1206 share shijian0307 wenhao522 wxShare wxlogl220301 xuanlianc_xuanz xunlianc_dianhua zhankai1208 zhuanfa 取消 订单分享图
group: icon_locatio722 xuanzhe329
gzt/mypackage: share618
home: icon_edit0423 search230203 xiajian220319
hotel: baseline-date-range checkfalse0316 checktrue0316 share-filled youjiantou220321
hotel/ss: 占位图 免费停车 室外泳池 健身房 儿童乐园 中餐厅 西餐厅 球包寄存 接送球场 洗衣房 会议室 温泉 酒吧 无线网络 24小时前台 电梯 行李寄存 无烟客房 餐饮服务 球客服务 前台服务
my: icon_share_wx search
orderWeather: shijie240201
pdetailv1: canting0107 feiji0107 huoche0107 jiudian0107 lvyou0107 qiche0107 qiuchang0107
schedule: left more right set
score: icon_checked icon_delete point722 secret
scorecard: lock0321 share_blue trash-solid
skill: share611
tripCard: add del edit shouqi time zhankai
user: horn240110 icon_close icon_wen0414 trash-can
wraps: duihuan_quxiao shanchu413 wraps_zhuanfa_list
`

/** Icons for names that say what they show, in English or pinyin; the first that fits counts. */
export const wordIcons: [RegExp, string, string?][] = [
  [/qrcode|ewm/, 'qr-code'],
  [/nocheck|checkfalse|no-sel|gxno|unselect|confirm_select_g|default_1|tuo330|gouxuanno|yuanquan/, 'circle', 'faint'],
  [
    /check(pay|true|ed)|gouxuan|gxyes|accpet|select|cur_sel|^sel|xuanz|confirm_select_h|success|pass/,
    'check-circle-fill',
    'action',
  ],
  [/fanhui|left|back(?!g)/, 'caret-left'],
  [/close|guanbi|quxiao|cancel|shanchu/, 'x'],
  [/delete|trash|^del|shanc/, 'trash'],
  [/wechat|weixin|_wx|wxlog/, 'wechat-logo-fill', 'wechat'],
  [/kefu|customer|server|service|help/, 'headset'],
  [/phone|dianhua/, 'phone'],
  [/fenxiang|share|zhuanfa/, 'share-fat'],
  [/daoh|navigat/, 'navigation-arrow-fill', 'action'],
  [/dingwei|weizhi|locat|position|didian|dizhi|mapmaker|pin|^ditu/, 'map-pin', 'action'],
  [/search|sousuo|shousuo/, 'magnifying-glass', 'faint'],
  [/zhankai|xiajian|down|jiantou5/, 'caret-down'],
  [/shouqi|_up/, 'caret-up'],
  [/timenext|jiantou|arrow|jinru|enter|btn_more|right|more_black/, 'caret-right', 'faint'],
  [/riqi|rili|date|calendar/, 'calendar-blank'],
  [/time|shijian|shijie/, 'clock'],
  [/jiudian|hotel|room/, 'bed'],
  [/feiji|flight|plane/, 'airplane-tilt'],
  [/huoche|train/, 'train'],
  [/qiche|car\b/, 'car'],
  [/lvyou|jingqu/, 'mountains'],
  [/canting|food|meishi/, 'fork-knife'],
  [/qiuc|golf|court/, 'golf'],
  [/bofang|play/, 'play-fill'],
  [/lock|secret/, 'lock-simple'],
  [/flame|fire|hot/, 'fire-fill', 'red'],
  [/edit|eidt|bianji/, 'pencil-simple'],
  [/point|more|sandian|set\b/, 'dots-three'],
  [/jia$|jia\d|add|plus/, 'plus-circle'],
  [/wen\d|wenhao|question|icon_wen/, 'question', 'faint'],
  [/jinggao|tip|warn/, 'warning-circle-fill', 'amber'],
  [/coin|jifen/, 'coin-fill', 'amber'],
  [/horn/, 'megaphone-simple', 'brown'],
  // What a hotel offers
  [/停车/, 'car'],
  [/泳池/, 'swimming-pool'],
  [/健身/, 'barbell'],
  [/儿童|亲子/, 'baby'],
  [/温泉|浴/, 'bathtub'],
  [/酒吧/, 'martini'],
  [/餐|早/, 'fork-knife'],
  [/洗衣/, 'washing-machine'],
  [/会议|商务/, 'presentation'],
  [/球包|行李|寄存/, 'suitcase-rolling'],
  [/接送|班车/, 'van'],
  [/无线|网/, 'wifi-high'],
  [/空调/, 'fan'],
  [/前台|服务/, 'call-bell'],
  [/电梯/, 'elevator'],
  [/禁烟|无烟/, 'cigarette-slash'],
  [/高尔夫|球/, 'golf'],
  [/按摩|SPA|水疗/, 'flower-lotus'],
]

/** Codes of the weather service: clear, clouds, rain, snow, mist. */
export function weatherIcon(code: string): [string, string] {
  // The code may be a number or a word. A word becomes NaN, for which all the number tests below
  // are false, so it can match only through the comparisons with code. Those are exact and in
  // lower case, which fits ownPicture, as it passes the lowered last segment of the path. The
  // tests run from single codes to wider ranges and each range relies on the earlier lines having
  // taken their exceptions, so their order must be kept.
  const number = Number(code)
  // Has to come before the test for numbers under 200, which would otherwise show 150 with a sun.
  // Just this one code gets the moon: 151 goes on to the range below and is drawn as a cloud with
  // sun. There is no word for it.
  if (number === 150) return ['moon-stars-fill', '#7f8fb8']
  // The first line that takes a word as well. For "100" the number matches; for "sunny" the number
  // is NaN and the word does. It too must stand before the range under 200.
  if (number === 100 || code === 'sunny') return ['sun-fill', '#f0a020']
  // Takes 104 out of the range below, so that a fully covered sky shows no sun. It returns the
  // same symbol and colour as the fallback in the last line, so the two look alike to the user.
  if (number === 104 || code === 'overcast') return ['cloud-fill', '#93a1ad']
  // What is left under 200 after 100, 104 and 150 are gone: 101 fails the three tests above and
  // lands here, as do 102, 103 and 151. An empty code would come here too, because Number('') is 0
  // and not NaN.
  if (number < 200 || code === 'cloudy') return ['cloud-sun-fill', '#e6a534']
  // These three codes lie inside the rain range and have to be picked out before it. 301 and 305
  // are not in the list and move on to the next line. A word cannot match, since the list holds no
  // NaN.
  if ([302, 303, 304].includes(number)) return ['cloud-lightning-fill', '#6b7fa8']
  // Covers 200 to 399 except the three codes above, as smaller numbers have already returned. So
  // 305 gives rain, and a code such as 205 would as well. The two words share the one symbol.
  if (number < 400 || code === 'rain' || code === 'shower') return ['cloud-rain-fill', '#5b8fc4']
  // Takes 400 to 499. No word is tested here, so "snow" would pass through as NaN and end as the
  // plain cloud in the last line.
  if (number < 500) return ['cloud-snow-fill', '#8fb5d6']
  // Takes 500 to 599, for example 501. As with the line before, it answers to numbers alone.
  if (number < 600) return ['cloud-fog-fill', '#a3abb0']
  // From 900 upwards a red thermometer is shown. The grey cloud is for the rest: the numbers 600
  // to 899, and words not named above, because NaN >= 900 is false. The method therefore returns a
  // symbol and colour for whatever code it is given, and its caller can spread the result without
  // a check.
  return number >= 900 ? ['thermometer-fill', '#d8392f'] : ['cloud-fill', '#93a1ad']
}

import 'vue'

/** Components that any template may place without registering them. */
declare module 'vue' {
  interface GlobalComponents {
    AppPage: (typeof import('@/components/app-page/app-page.vue'))['default']
    AppIcon: (typeof import('@/components/app-icon/app-icon.vue'))['default']
    CashBack: (typeof import('@/components/cash-back/cash-back.vue'))['default']
    CouponPrice: (typeof import('@/components/coupon-price/coupon-price.vue'))['default']
    CourseCard: (typeof import('@/components/course-card/course-card.vue'))['default']
    DeedTicker: (typeof import('@/components/deed-ticker/deed-ticker.vue'))['default']
    MemberCard: (typeof import('@/components/member-card/member-card.vue'))['default']
    SearchBar: (typeof import('@/components/search-bar/search-bar.vue'))['default']
    PlacePicture: (typeof import('@/components/place-picture/place-picture.vue'))['default']
    PriceText: (typeof import('@/components/price-text/price-text.vue'))['default']
    ProductCard: (typeof import('@/components/product-card/product-card.vue'))['default']
    ListState: (typeof import('@/components/list-state/list-state.vue'))['default']
    LoadState: (typeof import('@/components/load-state/load-state.vue'))['default']
    BottomSheet: (typeof import('@/components/bottom-sheet/bottom-sheet.vue'))['default']
    HotelCard: (typeof import('@/components/hotel-card/hotel-card.vue'))['default']
    DayGrid: (typeof import('@/components/day-grid/day-grid.vue'))['default']
    MonthCalendar: (typeof import('@/components/month-calendar/month-calendar.vue'))['default']
    TickMark: (typeof import('@/components/tick-mark/tick-mark.vue'))['default']
    TermsLine: (typeof import('@/components/terms-line/terms-line.vue'))['default']
    FloatTool: (typeof import('@/components/float-tool/float-tool.vue'))['default']
    FloatTools: (typeof import('@/components/float-tools/float-tools.vue'))['default']
    LazyPicture: (typeof import('@/components/lazy-picture/lazy-picture.vue'))['default']
    AppMap: (typeof import('@/components/app-map/app-map.vue'))['default']
    NewsCard: (typeof import('@/components/news-card/news-card.vue'))['default']
    PermissionPopup: (typeof import('@/components/permission-popup/permission-popup.vue'))['default']
    RegionPicker: (typeof import('@/components/region-picker/region-picker.vue'))['default']
    PageHead: (typeof import('@/components/page-head/page-head.vue'))['default']
    AppTabBar: (typeof import('@/components/appTabBar/appTabBar.vue'))['default']
    Banner: (typeof import('@/components/banner/banner.vue'))['default']
    LogIn: (typeof import('@/component/login/lateLogin.vue'))['default']
  }
}

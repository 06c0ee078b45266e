/** The app's texts in other languages, a row each: the source text, then English, Japanese and Korean. */
const table = `
# Everywhere
首页=Home=ホーム=홈
福利/套餐=Deals=特典=혜택
订单=Orders=注文=주문
我的=Me=マイページ=마이
记分=Score=スコア=스코어
搜索=Search=検索=검색
搜索城市/球会/酒店=City, club or hotel=都市/ゴルフ場/ホテル=도시/골프장/호텔
客服=Help=相談=고객센터
顶部=Top=トップ=맨위
行程卡=Trips=旅程=여행카드
球友群=Groups=グループ=그룹
分享=Share=シェア=공유
确定=OK=確定=확인
确认=Confirm=確認=확인
取消=Cancel=キャンセル=취소
提示=Notice=お知らせ=안내
保存=Save=保存=저장
不保存=Don't save=保存しない=저장 안 함
保存修改？=Save your changes?=変更を保存しますか？=변경 사항을 저장할까요?
修改=Edit=変更=수정
编辑=Edit=編集=편집
删除=Delete=削除=삭제
关闭=Close=閉じる=닫기
返回=Back=戻る=뒤로
提交=Submit=送信=제출
完成=Done=完了=완료
添加=Add=追加=추가
复制=Copy=コピー=복사
选择=Choose=選択=선택
请选择=Please choose=選択してください=선택하세요
请输入=Please enter=入力してください=입력하세요
更多=More=もっと見る=더보기
查看=View=見る=보기
查看更多>=More >=もっと見る >=더보기 >
查看更多=See more=もっと見る=더보기
查看全部=See all=すべて見る=전체 보기
查看详情=Details=詳細=상세 보기
加载中=Loading=読み込み中=불러오는 중
加载中...=Loading...=読み込み中...=불러오는 중...
加载更多=Load more=さらに読み込む=더 불러오기
重新加载=Try again=再読み込み=다시 시도
已经到底了哦~=That's all=これ以上ありません=마지막입니다
暂无数据=Nothing here yet=データがありません=데이터가 없습니다
暂无相关内容=Nothing here yet=内容がありません=내용이 없습니다
网络错误=Network error=ネットワークエラー=네트워크 오류
网络不太顺畅=The connection is slow=通信が不安定です=연결이 원활하지 않습니다
检查网络后再试一次=Check the network and try again=ネットワークを確認してもう一度お試しください=네트워크를 확인하고 다시 시도하세요
我知道了=Got it=わかりました=알겠습니다
不再提醒=Don't remind me=今後表示しない=다시 보지 않기
马上去=Go now=今すぐ=지금 가기
去看看=Take a look=見てみる=보러가기
含=Incl.=込=포함
享=Perk =特典=혜택 
住=Stay=泊=숙박
展开=Open=開く=펼치기
展开全部=Show all=すべて表示=모두 펼치기
收起=Close=閉じる=접기
收藏=Save=お気に入り=찜
取消收藏=Remove=お気に入り解除=찜 해제
关注=Follow=フォロー=팔로우
已关注=Following=フォロー中=팔로잉
温馨提示=Please note=ご案内=안내
未知=Unknown=不明=알 수 없음
编号=Number=番号=번호
类型=Type=種類=유형
我=Me=私=나
喜欢=Like=いいね=좋아요
评价=Reviews=口コミ=후기

# Wallet
全部可使用=Ready to use=利用可能=사용 가능
已使用/已过期=Used or expired=使用済み・期限切れ=사용/만료
已通过Tellmoor节省=Saved with Tellmoor=Tellmoorで節約=Tellmoor로 절약
去逛逛=Browse=見てみる=둘러보기
卡包=Coupons=クーポン=쿠폰
剩余=left=残り=남은
还有=Another=あと=추가
未使用=unused=未使用=미사용
张=pcs=枚=장
钜惠套票=Bundle=お得なセット=특가 패키지
详细说明=Details=詳細=상세
现金红包=Cash coupon=現金クーポン=현금 쿠폰
现金红包x=Cash coupons x=現金クーポンx=현금 쿠폰 x
满减券=Discount=割引券=할인권
剩余次数:=Rounds left:=残り回数:=남은 횟수:
剩余课时:=Lessons left:=残りレッスン:=남은 수업:
次=rounds=回=회
节=lessons=回=회
本人可用=Holder only=本人のみ=본인만
所属商户=Merchant=店舗=가맹점
适用球场=Valid at=対象コース=사용 골프장
您的包里空空呢！快去打场球吧=No coupons yet. Time for a round!=クーポンはまだありません=쿠폰이 아직 없습니다
您的卡包为空=No count cards=回数券はありません=횟수권이 없습니다
选择商家=Choose a seller=販売元を選ぶ=판매처 선택
打球时间=Tee time=スタート時間=티타임
会员价:=Member price:=会員価格:=회원가:
恭喜你获得=You have received=受け取りました=받으셨습니다
已被领取=Already taken=受け取り済み=이미 수령됨

# Logging in and permissions
登录成功=Logged in=ログインしました=로그인되었습니다
登录获取礼包=Log in for your gift=ログインしてギフトを受け取る=로그인하고 선물 받기
用手机号登录=Log in by phone=電話番号でログイン=휴대폰 번호로 로그인
用邮箱登录=Log in by e-mail=メールでログイン=이메일로 로그인
获取验证码=Get code=認証コードを取得=인증번호 받기
秒后重新获取=s until a new code=秒後に再取得=초 후 다시 받기
语言切换成功=Language changed=言語を切り替えました=언어가 변경되었습니다
语言切换失败=The language stays=言語を切り替えられません=언어를 변경하지 못했습니다
网络恢复后将显示所选语言=Your language comes with the network=接続が戻ると選んだ言語で表示します=연결되면 선택한 언어로 표시됩니다
请登录后使用该功能=Please log in first=ログインしてください=로그인 후 이용하세요
隐私条款=Privacy terms=プライバシー規約=개인정보 약관
隐私设置=Privacy=プライバシー設定=개인정보 설정
同意=Agree=同意する=동의
不同意=Disagree=同意しない=동의하지 않음
我已阅读并同意=I have read and agree to\u00a0=同意します：=동의합니다:\u00a0
去设置=Settings=設定へ=설정으로
拨打电话权限=Phone calls=電話の権限=전화 권한
用于拨打客服和球场的电话=To call our service and the clubs=サポートやゴルフ場に電話するため=고객센터와 골프장에 전화하기 위해 필요합니다
位置信息权限=Your position=位置情報の権限=위치 권한
用于推荐您附近的球场、计算距离和导航=To find clubs nearby, tell distances and show the way=近くのコースの案内、距離、ナビのため=주변 골프장 추천, 거리 계산과 길 안내에 필요합니다
完善信息=Complete your profile=プロフィールを入力=프로필 입력
点击完善头像=Tap to add a photo=写真を追加=사진 추가
昵称：=Nickname: =ニックネーム：=닉네임: 
相册和存储权限=Photos and storage=写真と保存の権限=사진 및 저장소 권한
用于选择您要上传的图片，以及把图片保存到相册=To upload your pictures and keep pictures in your album=写真のアップロードと保存のため=사진을 올리고 앨범에 저장하기 위해 필요합니다
相机权限=Camera=カメラの権限=카메라 권한
用于拍摄头像、球局和要上传的图片=To take pictures of you, your rounds and what you upload=プロフィールやラウンドの写真を撮るため=프로필과 라운드 사진을 찍기 위해 필요합니다

# Customer service
选择联系客服方式=How to reach us=お問い合わせ方法=문의 방법 선택
电话联系=Call us=電話で=전화 문의
在线联系=Chat with us=チャットで=온라인 문의
联系客服=Contact us=相談する=문의하기
咨询客服=Ask us=お問い合わせ=문의하기
咨询=Ask=問い合わせ=문의
人工服务=Talk to a person=オペレーター=상담원 연결
7x24小时专属客服=Here for you 24/7=24時間年中無休=24시간 전담 상담
工作日9:00-18:00 =Weekdays 9:00-18:00 =平日 9:00-18:00 =평일 9:00-18:00 
联系电话=Phone=電話番号=연락처
人工下单、球场查询、球场最新动态、最新福利优惠、热门行程精选、打球和旅游线路定制等，更多问题可咨询客服。=Bookings, courses, offers, popular trips and trips made for you: ask us anything.=予約、コース情報、特典、人気の旅程、オーダーメイドの旅など、お気軽にご相談ください。=예약, 코스 정보, 혜택, 인기 여행과 맞춤 여행까지 무엇이든 물어보세요.
在线客服=Chat with us=チャットで相談=온라인 상담
兴趣爱好=Interests=趣味=관심사
最多选10个标签=Up to 10=10個まで選べます=최대 10개까지 선택
请选择兴趣=Choose an interest=趣味を選んでください=관심사를 선택하세요
常打球场=Usual courses=よく行くコース=자주 가는 골프장
请选择常打球场=Choose a course=コースを選んでください=골프장을 선택하세요
设置常打=Add=追加=추가
取消设置=Remove=解除=해제
您还没有设置兴趣爱好=No interests yet=趣味はまだありません=아직 관심사가 없습니다
您还没有设置常打球场=No usual courses yet=よく行くコースはまだありません=아직 자주 가는 골프장이 없습니다
动态=Posts=投稿=소식
暂无动态=No posts yet=投稿はまだありません=아직 소식이 없습니다
发布动态=Post=投稿する=소식 올리기
分享您的Golf的时刻=Share your golf moment=ゴルフのひとときをシェア=골프의 순간을 나누세요
说说此刻的心情=How do you feel?=今の気持ちは？=지금 기분이 어떠세요?
还有文件没有传完=Some files are still on their way=送信中のファイルがあります=아직 전송 중인 파일이 있습니다
图片和视频不能同时上传=Pictures or a film, not both=写真と動画は同時に送れません=사진과 동영상을 함께 올릴 수 없습니다
添加视频=Add a film=動画を追加=동영상 추가
发布成功=Posted=投稿しました=게시되었습니다
评论=Comment=コメント=댓글
点赞=Like=いいね=좋아요
删除评论=Delete comment=コメントを削除=댓글 삭제
请输入标题=Please write something=内容を入力してください=내용을 입력하세요
请输入内容=Please write something=内容を入力してください=내용을 입력하세요
客服会话=Chat with us=サポートとのチャット=고객센터 대화
我为您打开了传送门，赶紧点击吧=I have found the page for you: tap to open it=ページをご用意しました。タップしてください=페이지를 찾아 드렸어요. 눌러 보세요
没有更多聊天记录了=This is where it began=これより前の会話はありません=이전 대화가 없습니다
条新消息= new=件の新着=개의 새 메시지
表情=Emojis=絵文字=이모티콘
相册=Album=アルバム=앨범
发送=Send=送信=보내기
拨打电话=Call=電話する=전화하기

# Search and regions
历史搜索=Recent searches=検索履歴=최근 검색
请输入搜索关键字=Type what you are looking for=キーワードを入力してください=검색어를 입력하세요
周边球会热门榜=Popular clubs nearby=近くの人気ゴルフ場=주변 인기 골프장
热门套票榜=Popular packages=人気プラン=인기 패키지
行政区=District=行政区=행정구
城市=City=都市=도시
旅游攻略=Travel notes=旅行記=여행기
五星豪华型=Five-star luxury=五つ星・豪華=5성급 럭셔리
四星高档型=Four-star=四つ星=4성급
三星精品型=Three-star boutique=三つ星=3성급
打开导航=Navigate=ナビを開く=길찾기
地图导航=Map=地図=지도
导航=Navigate=ナビ=길찾기
查看导航=Directions=ルートを見る=길찾기 보기
切换城市=Change city=都市を変更=도시 변경
全部=All=すべて=전체
全部地区=All regions=全地域=전체 지역
地区=Region=地域=지역
国内=China=国内=국내
海外=Abroad=海外=해외
中国=China=中国=중국
东南亚=South-East Asia=東南アジア=동남아시아
省=Province=省=성
市=City=市=시
筛选=Filter=絞り込み=필터
精选=Featured=おすすめ=추천
甄选==厳選=추천
热门=Top =人気=인기 
火爆=Hot=大人気=인기 폭발
热卖中=Selling fast=販売中=판매 중
最热=Hottest=話題=최고 인기
必玩=Must play=必見=필수
距离最近=Nearest=近い順=가까운 순
距离=Distance=距離=거리
距离排序=By distance=距離順=거리순
价格排序=By price=価格順=가격순
价格=Price=価格=가격
所有国内球会=All clubs in China=国内のゴルフ場=국내 전체 골프장
所有国外球会=All clubs abroad=海外のゴルフ場=해외 전체 골프장
选择地区=Choose a region=地域を選択=지역 선택
输入球会名/城市、省份=Club, city or province=ゴルフ場・都市・省=골프장, 도시, 성
国内外球场在线查询=Find courses here and abroad=国内外のコースを検索=국내외 골프장 검색
想去哪里打球？=Where would you like to play?=どこでプレーしますか？=어디서 칠까요?
选个地区看看有哪些球场=Choose a region to see its courses=地域を選んでコースを見る=지역을 골라 골프장을 찾아보세요
没有找到球场=No courses found=コースが見つかりません=골프장을 찾을 수 없습니다
这个城市还没有场馆=No venues in this city yet=この都市の施設はまだありません=이 도시에는 시설이 없습니다
这个地区还没有套票=No packages in this region yet=この地域のプランはまだありません=이 지역의 패키지가 없습니다
到底了哦，去看看别的吧~=That's all. See what else there is=以上です。ほかもご覧ください=마지막입니다. 다른 곳도 둘러보세요

# Start page
高尔夫订场=Tee times=コース予約=골프장 예약
打球套票=Packages=プラン=패키지
酒店=Hotels=ホテル=호텔
球场天气=Weather=コース天気=날씨
行程定制=Tours=旅の相談=맞춤 여행
找教练=Coaches=コーチ=코치 찾기
球具装备=Gear=ギア=장비
模拟球馆=Indoor=屋内=스크린
练习场=Ranges=練習場=연습장
俱乐部=Clubs=クラブ=클럽
学院=Academy=アカデミー=아카데미
教练=Coach=コーチ=코치
课程=Lessons=レッスン=레슨
课程介绍=About the lessons=レッスン紹介=레슨 소개
球场=Courses=ゴルフ場=골프장
球会=Club=ゴルフ場=골프장
景点=Sights=観光地=관광지
美食=Food=グルメ=맛집
餐厅=Restaurant=レストラン=식당
娱乐=Fun=レジャー=오락
酒吧=Bar=バー=바
攻略=Guides=ガイド=가이드
资讯=News=ニュース=뉴스
视频=Video=動画=영상
文章=Article=記事=글
会员=Member=会員=회원
嘉宾=Guest=ゲスト=게스트
您已是最高会员=You have the highest grade=最高ランクの会員です=최고 등급입니다
近期球友热门出游城市=Where golfers go now=今人気の都市=요즘 인기 도시
回到顶部=To the top=トップへ=맨 위로
上滑查看更多=Swipe up for more=上にスワイプ=위로 밀어 더보기
剩今天=Last day=本日まで=오늘까지
下一场，去哪里打？=Where to play next?=次はどこで？=다음은 어디서 칠까요?
国内热门目的地=Popular in China=国内の人気目的地=국내 인기 여행지
在Tellmoor，邂逅品质之旅=Travel well with Tellmoor=Tellmoorで上質な旅を=Tellmoor와 함께하는 품격 여행
火爆目的地又有新玩法！你的球友们都去哪？=New at the hot spots. Where do your friends go?=人気の旅先に新プラン！みんなはどこへ？=인기 여행지의 새 코스! 친구들은 어디로?
最受欢迎=Most liked=一番人気=최고 인기
当季精选=In season=旬の特選=시즌 추천
经典路线=Classics=定番ルート=대표 코스
免签出境=Visa-free=ビザ不要=무비자
特色榜=Special=特集=특집
暂无推荐城市=No cities yet=おすすめ都市はまだありません=추천 도시가 없습니다
打球=Play=プレー=골프

# Courses
冬季封场=Closed for winter=冬季休業=동계 휴장
暂不可订=Not bookable now=予約不可=예약 불가
库存不足=Not enough left=在庫不足=재고 부족
顶级赛场=Pro tour=名コース=최고급
亚太甄选=Asia picks=アジア厳選=아시아 엄선
精选球场=Selected=おすすめ=추천
百佳球场=Top 100=ベスト100=100대 골프장
果岭速度=Green speed=グリーンの速さ=그린 스피드
果岭速度:=Green speed:=グリーンの速さ:=그린 스피드:
果岭维护=Greens=グリーン状態=그린 상태
正常=Normal=良好=정상
打孔=Aerated=更新中=에어레이션
铺沙=Top-dressed=目砂=배토
球场介绍=About the course=コース紹介=골프장 소개
距您当前位置=From you: =現在地から=현재 위치에서 
距您===
距球会===
交通指引=Getting there=アクセス=교통 안내
周边高星酒店=Hotels nearby=周辺のホテル=주변 호텔
查看更多附近酒店=More hotels nearby=周辺のホテルをもっと見る=주변 호텔 더보기
周边玩乐=Nearby=周辺スポット=주변 즐길 거리
顶 级 赛 事=Cups=大会=대회
球会·2球1晚=2 rounds, 1 night=2ラウンド1泊=2라운드 1박
球会酒店=Club hotel=ゴルフ場ホテル=골프장 호텔
套票=Package=プラン=패키지
更多球场套票=More packages=ほかのプラン=패키지 더보기
超名门球场=Legendary course=超名門コース=초명문 골프장
名门球场=Famous course=名門コース=명문 골프장
球会概述=Overview=概要=개요
地址、简介详细信息...=Address, details...=住所・紹介...=주소, 소개...
球道攻略=Hole guide=コース攻略=홀 공략
球道图、果岭图...=Holes, greens...=ホール図...=홀, 그린 지도...
球会周边=Nearby=周辺=주변
球会酒店、吃喝玩乐...=Hotels, food, fun...=ホテル・食事...=호텔, 맛집...
会员嘉宾=Guest=同伴者=동반자
取消与改期须知=Cancelling and changes=キャンセル・変更=취소 및 변경
着装提示=Dress code=服装について=복장 안내
雷雨天气提示=Thunderstorms=雷雨のとき=뇌우 안내
速度排名=Fastest=速さ順=속도순
难度排名=Hardest=難易度順=난이도순

# Ranges and simulators
样板=Sample=見本=샘플
通知商家=Tell the owner=店舗に知らせる=매장에 알리기
马上认领小程序=Claim this page=このページを登録=이 페이지 등록하기
购买=Buy=購入=구매
报名中=Open=受付中=접수 중
已有===
请选择打位=Choose a bay=打席を選択=타석 선택
全日制会员=Full member=正会員=정회원
闲时会员=Off-peak member=平日会員=오프피크 회원
学员=Student=受講生=수강생
线上比赛=Online match=オンライン対戦=온라인 대회
普通训练=Practice=通常練習=일반 연습
练习场介绍=About the range=練習場紹介=연습장 소개
球馆介绍=About the hall=施設紹介=시설 소개
场馆视频=Video=施設の動画=시설 영상

# Hotels
订房保障=Stay guarantee=宿泊保証=객실 보장
实时房态=Live rooms=空室状況=실시간 객실
入住日期=Check-in=チェックイン日=체크인
选择房型=Choose a room=部屋を選択=객실 선택
房间数量=Rooms=部屋数=객실 수
设施服务=Facilities=設備=시설
搜索城市/国家=City or country=都市・国=도시/국가
国内·港澳台=China=中国=중국
海外·国际=Abroad=海外=해외
热门目的地=Popular destinations=人気の目的地=인기 목적지
暂无目的地=No destinations yet=目的地がありません=목적지가 없습니다
没有收到回答=No answer came=回答がありません=답변이 없습니다
回答中断了=The answer broke off=回答が途切れました=답변이 끊겼습니다
重新提问=Ask again=もう一度質問=다시 질문
酒店周边=Within =ホテル周辺=호텔 주변
km内有= km: =km以内に=km 이내
个球会=clubs=クラブ=개 골프장
球友精选=Golfers' choice=ゴルファーのおすすめ=골퍼 추천
房型详情=Room details=部屋の詳細=객실 상세
入住信息=Guests=宿泊者=투숙객
姓名需与证件一致=Names as on the ID=身分証と同じ氏名=신분증과 같은 이름
房间数=Rooms=部屋数=객실 수
直接添加=Add a friend=友だちを追加=친구 추가
请输入住客姓名，每间只需填1人，姓名不可重复=One guest per room, each name once=1部屋につき1名、重複不可=객실당 1명, 중복 불가
Tellmoor尊贵用户=Tellmoor guest=Tellmoor会員=Tellmoor 회원
使用优惠=Coupon=クーポン=쿠폰
您还有=You have=残り=보유
元现金券可使用=yuan in coupons=元のクーポン=위안 쿠폰
邀请球友AA制支付，用券全网低价=Split the bill with friends and save with coupons=友だちと割り勘、クーポンでお得に=친구와 나눠 내고 쿠폰으로 할인
选择优惠券=Choose a coupon=クーポンを選択=쿠폰 선택
选择球友=Choose a friend=友だちを選択=친구 선택
微信添加球友=Invite by WeChat=WeChatで招待=위챗으로 초대
邀请球友AA制，用券即享全网低价！=Split the bill and save with coupons=割り勘とクーポンでお得に=나눠 내고 쿠폰으로 할인
请输入入住客人证件名=Name as on the ID=身分証の氏名=신분증 이름
下单后平台将第一时间为您落实预订（夜间时间将顺延早上8点），请留意预订结果或客服来电，预订失败将原路退款=We confirm your booking right away (at night from 8 a.m.). If it fails, your money comes back.=ご注文後すぐに手配します（夜間は翌朝8時から）。手配できない場合は返金します。=주문 후 바로 예약을 확정합니다(야간은 오전 8시부터). 실패하면 환불됩니다.
注意：建议分开预订，可省=Book the rooms one by one and save =別々に予約するとお得：=따로 예약하면 절약: 
预订成功后不可退改=No changes or refunds once booked=予約後の変更・取消不可=예약 후 변경·취소 불가
已优惠￥=Saved ￥=割引￥=할인 ￥
预估总价￥=About ￥=概算￥=예상 ￥
订单总价=Total=合計=총액
已优惠=Saved=割引=할인
实际支付=Paid=支払済み=결제 금액
实际应付=To pay=支払額=결제할 금액
支付时间=Paid on=支払日時=결제 시간
订单状态=Status=状況=상태
预订状态=Booking=予約状況=예약 상태
酒店包含设施=Hotel facilities=ホテルの設備=호텔 시설
这几晚没有空房了，请选择其他日期或房型=No rooms left for these nights. Try other dates or rooms.=満室です。別の日程か部屋をお選びください。=빈 객실이 없습니다. 다른 날짜나 객실을 선택하세요.
房间已留在您的待付款订单中=Your unpaid order holds the rooms.=お部屋は未払いの注文で確保しています。=객실은 미결제 주문에 확보되어 있습니다.
面积=Size=広さ=면적
楼层=Floor=階=층
床型=Beds=ベッド=침대
餐食=Meals=食事=식사
大家还喜欢=Others also like=こちらも人気=함께 좋아하는 곳
开放时间=Open=営業時間=영업시간
果岭=Green=グリーン=그린
总杆=Strokes=総打数=총타수
难度值=Rating=レート=난이도
坡度值=Slope=スロープ=슬로프
码数=Yards=ヤード=야드
黑色发球台=Black=黒ティー=블랙
金色发球台=Gold=金ティー=골드
蓝色发球台=Blue=青ティー=블루
白色发球台=White=白ティー=화이트
红色发球台=Red=赤ティー=레드
精选球友攻略Tips =Tips from golfers =ゴルファーのコツ =골퍼의 팁 
展开更多Tips=More tips=もっと見る=팁 더보기
人均=Each=1人=1인
预定=Book=予約=예약
预定球场=Book a round=ラウンド予約=라운드 예약
球会访客价=Visitors=ビジター=비회원
Tellmoor平台价=On Tellmoor=Tellmoor価格=Tellmoor 가격
相关攻略=Packages=関連プラン=관련 패키지
球友精选=Golfers' choice=ゴルファー厳選=골퍼 추천
房态紧张=Almost full=残りわずか=객실 부족
返回球会详情=Back to the club=ゴルフ場へ戻る=골프장으로
大床房=Double room=ダブル=더블룸
双床房=Twin room=ツイン=트윈룸
豪华型=Luxury=豪華=럭셔리
高档型=Upscale=高級=고급
舒适型=Comfort=快適=편안함

# Booking
立即领取=Get it=受け取る=받기
立即使用=Use now=今すぐ使う=지금 사용
立即支付=Pay now=支払う=지금 결제
立即预订=Book now=今すぐ予約=지금 예약
立即购买=Buy now=今すぐ購入=지금 구매
立即预约=Book now=今すぐ予約=지금 예약
立即报名=Sign up=申し込む=신청하기
报名=Sign up=申し込み=신청
预订=Book=予約=예약
预约=Book=予約=예약
预约球位=Book a tee time=スタート予約=티타임 예약
预订球位=Book a tee time=スタート予約=티타임 예약
预订必读=Before you book=予約の前に=예약 전 필독
预订须知=Booking notes=予約の注意=예약 안내
预订选择=Your choice=予約内容=예약 선택
预约教练=Book a coach=コーチを予約=코치 예약
预约时间=Time=予約時間=예약 시간
预约人信息=Your details=予約者情報=예약자 정보
预约成功=Booked=予約しました=예약되었습니다
人= joined · =人=명 
人组= players=人組=인조
人起订= players at least=人から=인부터
人想去= fans=人希望=명 관심
代订费=Booking fee=手配料=예약 대행료
球会订单=Tee time order=コース予約=골프장 예약
打球日期=Date=プレー日=라운드 날짜
返回日历=Calendar=日程=달력
填写手机号码=Mobile number=携帯番号=휴대폰 번호
预订费用=Booking=予約料金=예약 비용
预约人=Booked by=予約者=예약자
预约须知=Booking notes=予約の注意=예약 안내
近期没有可以预订的球位=No tee times in the next days=予約できる枠がありません=예약 가능한 티타임이 없습니다
此球场需要真实全名预订球位=This course asks for every player's full name=このコースの予約には本名が必要です=이 골프장은 실명으로 예약해야 합니다
点击完善=Fill in=入力する=입력하기
打球信息=Your round=プレー情報=라운드 정보
打球人信息=Players=プレーヤー=플레이어
添加打球人=Add a player=プレーヤーを追加=플레이어 추가
添加分组=Add a group=組を追加=조 추가
邀请好友=Invite friends=友だちを招待=친구 초대
选球童=Caddie=キャディ=캐디
选择球童=Choose a caddie=キャディを選択=캐디 선택
新增球童=Add=追加=추가
添加球童=Add a caddie=キャディを追加=캐디 추가
联系人姓名=Name=氏名=이름
联系人电话=Phone=電話番号=전화번호
客服预定备注=Note from our service=サポートのメモ=고객센터 메모
发起人备注=Note from the organiser=幹事のメモ=주최자 메모
《预订须知条款》=Booking terms=予約規約=예약 약관

# Days and times
时间=Time=時間=시간
时间:=Time:=時間:=시간:
时间: =Time: =時間: =시간: 
今天=Today=今日=오늘
明天=Tomorrow=明日=내일
上午=Morning=午前=오전
下午=Afternoon=午後=오후
上一天=Previous day=前日=전날
下一天=Next day=翌日=다음 날
选择日期=Choose a date=日付を選択=날짜 선택
选择时间=Choose a time=時間を選択=시간 선택
选择球场=Choose a course=コースを選択=골프장 선택
选择酒店=Choose a hotel=ホテルを選択=호텔 선택
选择价格=Choose a price=料金を選択=가격 선택
请选择日期=Please choose a date=日付を選択してください=날짜를 선택하세요
请选择时间=Please choose a time=時間を選択してください=시간을 선택하세요
请选择球场=Please choose a course=コースを選択してください=골프장을 선택하세요
请选择酒店=Please choose a hotel=ホテルを選択してください=호텔을 선택하세요
请选择房型=Please choose a room=部屋タイプを選択してください=객실 유형을 선택하세요
请选择要开票的订单=Choose the orders to invoice=領収書が必要な注文を選択してください=영수증이 필요한 주문을 선택하세요
正在加载，请稍候=Loading, one moment please=読み込み中です。少々お待ちください=불러오는 중입니다. 잠시만 기다려 주세요
开球日期=Date=プレー日=라운드 날짜
开球时间=Tee time=スタート時間=티오프 시간
当天没有可以预订的时段=Nothing left on this day=この日は予約できません=예약 가능한 시간이 없습니다
周一=Mon=月=월
周二=Tue=火=화
周三=Wed=水=수
周四=Thu=木=목
周五=Fri=金=금
周六=Sat=土=토
周日=Sun=日=일
一月=Jan=1月=1월
二月=Feb=2月=2월
三月=Mar=3月=3월
四月=Apr=4月=4월
五月=May=5月=5월
六月=Jun=6月=6월
七月=Jul=7月=7월
八月=Aug=8月=8월
九月=Sep=9月=9월
十月=Oct=10月=10월
十一月=Nov=11月=11월
十二月=Dec=12月=12월

# Prices
预估到手价=Your price=お支払い目安=예상 결제가
已省￥=You save ¥=割引￥=할인 ￥
起=+=〜=~
元=yuan=元=위안
人均￥=Per person ¥=一人￥=1인 ￥
市场价=Usual price=市場価格=시중가
市场价:=Usual price:=市場価格:=시중가:
秒杀价:=Flash price:=タイムセール:=특가:
特惠=Special=特別価格=특가
特价套票=Special deals=特価プラン=특가 패키지
套票·=Package · =プラン・=패키지·
精选套餐=Selected packages=おすすめプラン=추천 패키지
现付球会=Pay at club=現地払い=현장 결제
球会现付=Pay at club=現地払い=현장 결제
球场预订费用=Green fee=コース料金=골프장 요금
平台补贴=Discount=割引=할인
合计=Total=合計=합계

# Coupons
全额返=Full cashback=全額還元=전액 환급
首单全额返=First order fully back=初回全額還元=첫 주문 전액 환급
全额返福利=Full cashback=全額還元特典=전액 환급 혜택
首单全额返·返利券=cashback=初回全額還元=첫 주문 전액 환급
新人首单全额返=First order fully back=初回注文は全額還元=신규 첫 주문 전액 환급
新人首单全额返！最高返现20000元=Your first order comes back in full, up to ¥20,000=初回注文は全額還元！最大20000元=첫 주문 전액 환급! 최대 20000위안
新人首单支付后全额返还现金券=Your first payment comes back as cash coupons=初回支払い後、全額をクーポンで還元=첫 결제 후 전액 쿠폰 환급
新人下单全额返=Full cashback for newcomers=新規注文は全額還元=신규 주문 전액 환급
本单支付后全额返还现金券=This payment comes back in full as cash coupons=お支払い後、全額をクーポンで還元=결제 후 전액 쿠폰 환급
同享首单全额返·打球入住齐优惠=Full cashback, on golf and stay=ゴルフも宿泊も全額還元=골프와 숙박 모두 전액 환급
首单立减50元=¥50 off your first order=初回50元引き=첫 주문 50위안 할인
新用户专享 无门槛现金券=Coupon for newcomers=新規限定クーポン=신규 회원 쿠폰
平台所有产品及套餐均可使用=Good for everything in the app=すべての商品・プランで使えます=모든 상품과 패키지에 사용 가능
您还有现金券=Your cash coupons=現金クーポン残高=현금 쿠폰
使用券=Use=使用=사용
券=Coupon=クーポン=쿠폰
次数券=Count card=回数券=횟수권
未选择优惠券=No coupon chosen=クーポン未選択=쿠폰 미선택
暂无可用优惠券=No coupon to use=使えるクーポンがありません=사용 가능한 쿠폰 없음
点击查看可用优惠券=See your coupons=使えるクーポンを見る=사용 가능한 쿠폰 보기
不可叠加使用=Can't be combined=併用不可=중복 사용 불가
有效期至:=Valid until:=有効期限:=유효기간:
有效期至：=Valid until: =有効期限：=유효기간: 
已使用=Used=使用済み=사용됨
已过期=Expired=期限切れ=만료됨
赠送球友=Give away=友だちに贈る=선물하기
优惠券=Coupon=クーポン=쿠폰
使用优惠券=Coupon=クーポン=쿠폰
请选择优惠券=Choose a coupon=クーポンを選択=쿠폰 선택
选择满减券=Choose a coupon=クーポンを選択=쿠폰 선택
票券信息=Coupon=クーポン=쿠폰

# Paying
支付=Pay=支払い=결제
支付费用=Payment=お支払い=결제
支付金额=Amount=お支払い金額=결제 금액
支付方式=Payment=支払い方法=결제 방법
确认支付=Pay=支払う=결제하기
支付成功=Paid=支払い完了=결제 완료
支付失败=Payment failed=支払いに失敗しました=결제 실패
已支付=Paid=支払い済み=결제됨
代付=Pay for a friend=代わりに支払う=대신 결제
结算=Total=合計=정산
退款=Refund=返金=환불
已退款=Refunded=返金済み=환불됨
支付人=Paid by=支払った人=결제한 사람
付款方式=Payment=支払い方法=결제 방법
微信=WeChat=WeChat=위챗
微信支付=WeChat Pay=WeChat Pay=위챗페이
支付宝=Alipay=Alipay=알리페이
第三方移动支付=Mobile payment=モバイル決済=모바일 결제
未支付=Not paid=未払い=미결제
未确认=Not confirmed=未確定=미확정
取消中=Cancelling=キャンセル中=취소 중
取消审核中=Cancelling=キャンセル審査中=취소 심사 중
退款审核中=Refund in review=返金審査中=환불 심사 중

# Orders
待付款=To pay=支払い待ち=결제 대기
已付款=Paid=支払い済み=결제 완료
已完成=Done=完了=완료
已取消=Cancelled=キャンセル済み=취소됨
已关闭=Closed=クローズ=종료됨
取消订单=Cancel order=キャンセル=주문 취소
提交订单=Place order=注文する=주문하기
再次预订=Book again=再予約=다시 예약
订单信息=Order=注文情報=주문 정보
订单详情=Order details=注文詳細=주문 상세
联系人信息=Contact=連絡先=연락처 정보
其它备注=Remarks=備考=기타 메모
备注=Remarks=備考=메모
费用信息=What it covers=料金に含まれるもの=비용 안내
行程信息=Itinerary=旅程=일정
其他信息=More=その他=기타 정보
费用明细=Costs=料金の内訳=비용 내역
去支付=Pay=支払う=결제하기
总共支付=Paid in total=支払い合計=총 결제액
增加人=Add a player=人を追加=인원 추가
订单编号=Order no.=注文番号=주문 번호
订单类型=Kind=注文の種類=주문 유형
下单时间=Ordered=注文日時=주문 시간
再次预定=Book again=再予約=다시 예약
亲，你还没有订单哦～=No orders yet=まだ注文がありません=아직 주문이 없습니다
待确认=Pending=確認待ち=확인 대기
已确认=Confirmed=確定=확정
查看订单=See order=注文を見る=주문 보기
没有找到这个订单=Order not found=注文が見つかりません=주문을 찾을 수 없습니다
半年=6 months=半年=6개월
订场订单=Tee time=コース予約=골프장 예약
套票订单=Package=プラン=패키지
秒杀套票=Flash deal=タイムセール=특가 패키지
酒店订单=Hotel=ホテル=호텔
旅游订单=Trip=旅行=여행
课程订单=Lessons=レッスン=레슨
教练预约=Coach=コーチ=코치
练习场预约=Range=練習場=연습장
模拟球场=Indoor=屋内=스크린
模拟球场预约=Simulator=シミュレーター=스크린골프
组合券=Vouchers=セット券=세트권
组合券订单=Voucher set=セット券=세트권
开球时间:=Tee time: =スタート: =티오프: 
下单时间:=Ordered: =注文日時: =주문 시간: 
预订时间:=Booked: =予約日時: =예약 시간: 
预订时间=Booked=予約日時=예약 시간
日期: =Date: =日付: =날짜: 
日期=Date=日付=날짜
预约详情=Booking details=予約詳細=예약 상세
取消预约=Cancel booking=予約を取り消す=예약 취소
套餐内容=What is included=プラン内容=패키지 내용
单房差=Single room=一人部屋追加=싱글룸 추가
项目费用=Extras=追加料金=추가 비용
暂无行程安排=No plan yet=日程はまだありません=일정이 없습니다

# Guided trips
行程日期=Dates=日程=여행 날짜
出行人数=Travellers=人数=여행 인원
房间=Rooms=お部屋=객실
需支付房差费=Single room surcharge=一人部屋追加料金=1인실 추가 요금
单间=alone=一人部屋=1인실
拼房=sharing=相部屋=합숙
1人=1 traveller=1名=1명
跟陌生团友拼房=shares with another guest of the group=他の参加者と相部屋=다른 참가자와 합숙
[下单后客服将与您联系确认拼房情况,拼不成需补房差]=[We will call you about the shared room; without a partner the surcharge is due]=[相部屋はご注文後に確認します。相手がいない場合は追加料金が必要です]=[주문 후 합숙 여부를 확인해 드리며, 불가 시 추가 요금이 있습니다]
优惠=Discount=割引=할인
未选择=None chosen=未選択=선택 안 함
自费项目=Extras=オプション=선택 항목
*预报名项目=*Only noted, paid there=*仮申込、現地払い=*사전 신청, 현지 결제
预估=Est.=見積=예상
基本团费=Tour price=基本料金=기본 요금
微信方式=WeChat=WeChat=위챗
新人首单享全额返=First order paid back=初回全額還元=첫 주문 전액 환급
领队=Guide=ガイド=인솔자
去看更多特惠行程=More trips=他の旅程を見る=더 많은 여행

# Invoices
发票中心=Invoices=領収書=영수증
申请发票=Apply for invoice=領収書を申請=영수증 신청
申请开票=Apply=申請する=신청하기
查看发票=See invoice=領収書を見る=영수증 보기
待开票=Invoice pending=発行待ち=발행 대기
发票详情=Invoice=領収書の詳細=영수증 상세
提交申请=Submit=申請する=제출하기
重新申请=Apply again=再申請=다시 신청
发票抬头=Invoice to=宛名=수취인
抬头类型=Type=宛名の種類=수취인 유형
税号=Tax number=税番号=세금 번호
邮箱=E-mail=メール=이메일
全选=All=すべて選択=전체 선택
已选=Selected=選択済み=선택됨
没有找到这张发票=Invoice not found=領収書が見つかりません=영수증을 찾을 수 없습니다
申请提交=Requested=申請=신청
财务处理=In progress=処理中=처리 중
开票完成=Issued=発行済み=발행 완료
信息有误驳回=Sent back=差し戻し=반려
拒绝开票=Refused=発行不可=발행 거부
发票金额=Amount=金額=금액
开票金额=Amount=金額=금액
开票时间=Issued=発行日時=발행 시간
申请时间=Requested=申請日時=신청 시간
抬头名称=Invoice to=宛名=수취인
公司税号=Tax number=税番号=세금 번호
接收邮箱=E-mail=メール=이메일
订单名称=Order=注文=주문
发票类型=Invoice type=種類=영수증 유형
普通发票-电子=Ordinary, electronic=通常（電子）=일반(전자)
个人或事业单位=Person or institution=個人・団体=개인·기관
企业=Company=企業=기업
个==件の=건의 
预计金额=Estimated total=予定金額=예상 금액
预计=Estimated =予定=예상 
发票===영수증 
金额=total=金額=금액
共===
预计金额仅作为参考，请以开票后的实际金额为准=This is an estimate; the invoice says what counts=金額は目安です。領収書の金額が正式です=예상 금액이며 실제 금액은 영수증을 따릅니다

# Trips
加入行程=Add to trip=旅程に追加=여행에 추가
创建新路线=New route=新しいルート=새 경로
可插入已有行程=Or add it to a trip=既存の旅程に追加=기존 여행에 추가
无出发日期=No date yet=出発日未定=출발일 없음
编辑行程=Edit=編集=편집
我的路线攻略=My trips=マイ旅程=내 여행
我的线路攻略=Trip plan=旅程プラン=여행 계획
我的路线=My trips=マイ旅程=내 여행
行程=Trips=旅程=여행
线路地图=Route map=ルート地図=경로 지도
全部线路=All=すべて=전체
待出行=To come=これから=예정
已出行=Done=終了=완료
分享给球友=Share=シェア=공유
还没有任何路线=No trips yet=旅程はまだありません=아직 여행이 없습니다
这里还没有路线=No trips here=ここに旅程はありません=여기에 여행이 없습니다
快来创建你的第一条路线吧=Plan your first one=最初の旅程を作りましょう=첫 여행을 계획해 보세요
没有找到这个行程=Trip not found=旅程が見つかりません=여행을 찾을 수 없습니다
详情=Details=詳細=상세
点击查看完整概述=Show all days=すべての日を表示=전체 일정 보기
收起概述=Show less=閉じる=접기
集合点=Meeting point=集合場所=집합 장소
预计人数=Expected players=予定人数=예상 인원
已支付球友=Paid players=支払済みの仲間=결제한 동반자
费用包含=Included=料金に含むもの=포함 사항
费用不含=Not included=料金に含まないもの=불포함 사항
取消规则=Cancellation=キャンセル規定=취소 규정
行程概览=Schedule=日程=일정
游记攻略=Guide=ガイド=가이드
暂未简介=Nothing to read yet=紹介はまだありません=소개가 아직 없습니다
加入=Join=参加=참가
退出=Leave=退出=나가기
询价=Ask price=見積もり=견적
费用合计=Total=料金合計=요금 합계
请选择支付=Choose who to pay for=支払う人を選択=결제할 사람 선택
预订实名=Booking name=予約名=예약자 이름
选择使用的优惠券=Choose coupons=クーポンを選択=쿠폰 선택
暂时没有可用票券哦=No coupons to use=使えるクーポンがありません=사용할 쿠폰이 없습니다

# Rounds and friends
我的球局=My rounds=マイラウンド=내 라운드
我的订单=My orders=マイオーダー=내 주문
今日球局=Today's rounds=今日のラウンド=오늘의 라운드
围观人数:=Watching:=観戦者:=관전:
围观=Watch=観戦=관전
聊天=Chat=チャット=채팅
比赛设定=Settings=設定=설정
PK规则=Rules=ルール=규칙
PK得分=Points=得点=점수
分享球局=Share=共有=공유
封面相机=Camera=カメラ=카메라
功能反馈=Feedback=ご意見=의견 보내기
历史记录=History=履歴=기록
修改球局=Change=変更=변경
继续比赛=Go on=再開=계속
退出球局=Leave=退出=나가기
删除球局=Delete=削除=삭제
贡献=Given=貢献=기여
隐藏封面=Hide cover=カバーを隠す=커버 숨기기
显示封面=Show cover=カバーを表示=커버 보기
切换封面=Other cover=カバーを選ぶ=커버 바꾸기
保存到相册=Save=アルバムに保存=앨범에 저장
拍照=Take a photo=撮影=사진 찍기
点击拍照=Tap to take a photo=タップして撮影=눌러서 촬영
发送=Send=送信=보내기
还没有人说话，来说第一句吧=Nobody has said a word yet=まだ発言はありません=아직 대화가 없습니다
球局二维码=Round code=ラウンドのQRコード=라운드 QR코드
球员扫一扫=For players=プレーヤー用=선수용
球僮扫一扫=For caddies=キャディー用=캐디용
受邀人可扫描二维码加入比赛=Scan this code to join the round=QRコードを読み取って参加=QR코드를 스캔해 참가
或将本页截图发到群里,群友长按加入比赛=Or send a screenshot to your group=スクリーンショットをグループに送ることもできます=스크린샷을 그룹에 보내도 됩니다
请出示二维码让球僮扫码参与计分=Let your caddie scan this code to keep score=キャディーに読み取ってもらい、スコアを任せましょう=캐디가 스캔하면 점수를 기록할 수 있습니다
果岭调查=How are the greens?=グリーンの調査=그린 조사
果岭维护状态=Upkeep of the greens=グリーンの状態=그린 관리 상태
创建比赛=Start a round=ラウンド作成=라운드 만들기
结束球局=End=終了=종료
提醒好友付款=Remind friends to pay=友だちに支払いを促す=친구에게 결제 알림
通知球友=Tell your friends=友だちに知らせる=친구에게 알리기
邀请球友=Invite=友だちを招待=친구 초대
邀请同组球友信息=Your group=同伴者情報=동반자 정보
微信邀请=Invite by WeChat=WeChatで招待=위챗 초대
球友=Golf friend=ゴルフ仲間=골프 친구
本人=Me=本人=본인
发送球局=Send=送信=보내기
取消球局=Cancel=中止=취소
我的球友=My golf friends=ゴルフ仲間=골프 친구
常用球友=Friends=よく回る仲間=자주 치는 친구
历史同组=Played with=過去の同伴者=지난 동반자
按次数排序=By rounds=回数順=횟수순
按差点排序=By handicap=ハンデ順=핸디캡순
搜索全部球友/好友=Search friends=友だちを検索=친구 검색
还没有球友=No golf friends yet=ゴルフ仲間はまだいません=골프 친구가 없습니다
添加的球友会出现在这里=Friends you add show up here=追加した仲間がここに表示されます=추가한 친구가 여기에 표시됩니다
还没有历史球友=Nobody here yet=同伴者はまだいません=지난 동반자가 없습니다
一起记过分的球友会出现在这里=Friends you kept score with show up here=一緒にスコアをつけた仲間がここに表示されます=함께 스코어를 기록한 친구가 여기에 표시됩니다
邀请TA加入=Invite=招待する=초대하기

# Membership cards
审核状态=Review=審査状況=심사 상태
提交成功=Submitted=提出済み=제출됨
正在审核=In review=審査中=심사 중
审核不通过=Not accepted=不承認=승인 거절
重新提交=Submit again=再提出する=다시 제출

# Golf bags and clubs
装备库=My gear=マイギア=내 장비
资讯·评测=News & reviews=ニュース・レビュー=소식·리뷰
我要发布=Publish=投稿する=게시하기
球包=Golf bag=キャディバッグ=골프백
还没有球包=No golf bag yet=バッグがまだありません=골프백이 아직 없습니다
没有找到这个球包=This bag was not found=バッグが見つかりません=골프백을 찾을 수 없습니다
自定义球包名字=Name of the bag=バッグの名前=골프백 이름
修改球包名字=Rename=名前を変更=이름 변경
球杆=Clubs=クラブ=클럽
高尔夫手表=Watch=ウォッチ=시계
传感器=Sensor=センサー=센서
测距仪=Rangefinder=距離計=거리측정기
选择装备类型=Kind of gear=ギアの種類=장비 종류
添加球杆=Add clubs=クラブを追加=클럽 추가
+添加球杆=+ Add clubs=＋クラブを追加=+ 클럽 추가
删除球杆=Remove clubs=クラブを外す=클럽 빼기
配置到我的球包=Put into my bag=バッグに入れる=골프백에 넣기
混合杆=Hybrids=ユーティリティ=하이브리드
其它=Other=その他=기타
其它杆=Other=その他=기타
还没有这类球杆=No clubs of this type yet=この種類のクラブはまだありません=이 종류의 클럽이 없습니다
记录=Record=記録=기록
杆身=Shaft=シャフト=샤프트
专业技术数据=Measured data=計測データ=측정 데이터
选择品牌=Brand=ブランド=브랜드
其它品牌=Another brand=その他のブランド=다른 브랜드
输入球杆型号=Model=モデル=모델
配对球杆=Match clubs=クラブを選ぶ=클럽 맞추기
已选装备=Chosen=選んだギア=선택한 장비
混杆=Hybrids=ユーティリティ=하이브리드

# Profile
姓名=Name=氏名=이름
真实姓名=Full name=本名=실명
手机号码=Mobile number=携帯番号=휴대폰 번호
请输入手机号码=Enter your mobile number=携帯番号を入力=휴대폰 번호를 입력하세요
男=Male=男性=남
女=Female=女性=여
打球足迹=Places played=プレー履歴=라운드 발자취
点亮徽章=Badges=バッジ=배지
打球日历=Calendar=カレンダー=골프 달력
历史球局=Past rounds=過去のラウンド=지난 라운드
记分卡=Score cards=スコアカード=스코어카드
围观记录=Watched=観戦履歴=관전 기록
差点=Handicap=ハンディキャップ=핸디캡
历史成绩=Results=成績=지난 성적
进步曲线=Progress=上達グラフ=성장 그래프
对战分析=Head to head=対戦分析=대전 분석
系统设置=Settings=設定=설정
年度汇总=Year in review=年間まとめ=연간 요약
球友统计=Friends=仲間の統計=친구 통계
行程库=Trip cards=旅程カード=여행카드
打球频率=How often=プレー頻度=라운드 빈도
技术分析=Skills=技術分析=기술 분석
备忘录=Memo=メモ=메모
个球场=courses=コース=개 골프장
位同组球友=partners=同伴者=명의 동반자
个跨地区行程=trips=遠征=회 원정
普通会员=Member=一般会員=일반 회원
白银会员=Silver=シルバー会員=실버 회원
黄金会员=Gold=ゴールド会員=골드 회원
铂金会员=Platinum=プラチナ会員=플래티넘 회원
黑金会员=Black gold=ブラックゴールド会員=블랙골드 회원
黑钻会员=Black diamond=ブラックダイヤ会員=블랙다이아 회원
银卡会员=Silver=シルバー=실버
金卡会员=Gold=ゴールド=골드
铂金卡=Platinum=プラチナ=플래티넘
钻石卡=Diamond=ダイヤ=다이아
黑金卡=Black=ブラック=블랙
当前积分:=Points:=ポイント:=포인트:
会员等级享受更多平台优惠=Higher grades, more offers=等級が上がるほどお得=등급이 높을수록 더 많은 혜택
等级福利=Benefits=特典=등급 혜택
如何升级=How to rise=昇級方法=승급 방법
个性化的形象，会让球友更容易记得你=A face that friends remember=仲間に覚えてもらえる顔に=친구가 기억하는 프로필
去完善=Complete=設定する=완성하기
服务资质=About the service=サービスについて=서비스 정보
语言设置=Language=言語設定=언어 설정
请选择页面要显示的语言=Which language do you read?=表示する言語を選択=표시할 언어를 선택하세요
请先登录=Please log in=ログインしてください=로그인하세요
登录=Log in=ログイン=로그인
收货地址=Addresses=お届け先=배송지
关于我们=About us=会社概要=회사 소개
隐私协议=Privacy=プライバシー=개인정보
服务条款=Terms=利用規約=이용약관
注销账号=Delete account=アカウント削除=계정 삭제
退出登录=Log out=ログアウト=로그아웃
添加收货地址=Add an address=お届け先を追加=배송지 추가
设为默认地址=Default address=既定のお届け先=기본 배송지
详细地址=Street=番地=상세 주소
所在地区=Region=地域=지역
删除地址=Delete address=お届け先を削除=배송지 삭제
木杆=Woods=ウッド=우드
铁杆=Irons=アイアン=아이언
推杆=Putter=パター=퍼터
挖起杆=Wedges=ウェッジ=웨지
手机=Mobile=携帯=휴대폰
性别=Gender=性別=성별

# Equipment shops and joining the platform
电话=Call=電話=전화
商家动态=From the shop=お店の近況=매장 소식
精选库=Selected goods=おすすめ商品=추천 상품
店铺环境=The shop=店内の様子=매장 모습
到店体验=Try it in the shop=店舗で試す=매장에서 체험
预约到店=Book a visit=来店予約=방문 예약
预约到店时间=Time of the visit=来店日時=방문 시간
添加备注=Add a note=備考を追加=메모 추가
提交预约=Send booking=予約を送信=예약 제출
预约日期=Date=予約日=예약 날짜
查看预约进度=See the booking=予約状況を見る=예약 현황 보기
店铺还没有发布资讯=The shop has no news yet=お知らせはまだありません=아직 소식이 없습니다
店铺还没有上架商品=The shop has no goods yet=商品はまだありません=아직 상품이 없습니다
没有找到这家店铺=Shop not found=お店が見つかりません=매장을 찾을 수 없습니다
当前距离您最近的店铺=Shops nearest to you=お近くのお店=가장 가까운 매장
附近还没有店铺=No shops nearby yet=近くにお店はまだありません=주변에 매장이 없습니다
这个城市还没有店铺=No shops in this city yet=この都市にはまだお店がありません=이 도시에는 아직 매장이 없습니다
---没有更多了哦---=That is all=以上です=더 이상 없습니다
发资讯=Write news=お知らせを書く=소식 작성
发布=Publish=投稿=게시
添加新话题成为话题榜主角=Start a topic of your own=新しい話題を作る=새 주제를 만들어 보세요
商家入驻=Join as a business=加盟店募集=사업자 입점
一键入驻=Join in one step=かんたん加盟=간편 입점
进入高尔夫全新营销模式=A new way to reach golfers=ゴルフ集客の新しい形=새로운 골프 마케팅
您的姓名=Your name=お名前=성함
所在公司=Company=会社名=회사
立即体验=Send=申し込む=신청하기
认领小程序=Claim your venue=施設の登録=시설 등록
选择业态=Kind of business=業種を選択=업종 선택
内容正在准备中=Coming soon=準備中です=준비 중입니다
门面照片=Photos of the shop=店舗の写真=매장 사진
店铺门店=Front=外観=외관
保存草稿=Save draft=下書き保存=임시 저장
提交意向=Send claim=申請する=신청 제출
您的信息已提交系统审核=Your details are being checked=内容を確認しています=정보를 심사 중입니다

# Favourites and own games
旅游=Travel=旅行=여행
收藏后会出现在这里=What you save appears here=保存するとここに表示されます=찜하면 여기에 표시됩니다
关注后会出现在这里=Whom you follow appears here=フォローするとここに表示されます=팔로우하면 여기에 표시됩니다
去找球场=Find a course=コースを探す=골프장 찾기
历史球场=Past games=過去のラウンド=지난 라운드
查看比分=Scorecard=スコアを見る=스코어 보기
比赛未开始=Not started=開始前=시작 전
比赛进行中=Playing=プレー中=진행 중
比赛已结束=Finished=終了=종료
未开始=Not started=開始前=시작 전
进行中=Playing=プレー中=진행 중
已结束=Finished=終了=종료
去记分=Keep score=スコアを付ける=스코어 기록
我的日程=My schedule=マイ予定=내 일정
新建日程=New entry=新しい予定=새 일정
全月=Month=月全体=월 전체
这一天没有球局=No game on this day=この日のラウンドはありません=이날은 라운드가 없습니다
这个月没有球局=No games this month=今月のラウンドはありません=이달은 라운드가 없습니다
今=Now=今=오늘
同组球友=Partners=同伴者=동반자
搜索球友=Search partners=同伴者を検索=동반자 검색
编辑公司信息=Company=会社情報=회사 정보
公司=Company=会社=회사
职位=Position=役職=직위
所属行业=Industry=業種=업종
地址=Address=住所=주소
我的足迹=My footprints=マイ足あと=내 발자취
暂无足迹=No footprints yet=足あとはまだありません=아직 발자취가 없습니다
编辑打球人=Edit player=プレーヤーを編集=플레이어 편집
用户姓名=Name=氏名=이름
邀请加入=Invite=招待=초대

# Golf college
高尔夫学院=Golf college=ゴルフ学院=골프 아카데미
特训营=Camps=合宿=캠프
我要发布=Publish=投稿する=게시하기
预约线下体验=Book a trial=体験を予約=체험 예약
我看过的球技提升=Skills I have watched=見た上達動画=내가 본 레슨
我报学的课程=My classes=受講中の講座=내 강좌
预约体验课=Trial lesson=体験レッスン=체험 레슨
分享给微信好友=Send to a WeChat friend=WeChatの友だちに送る=위챗 친구에게 공유
去精选看看=See our picks=おすすめを見る=추천 보러 가기
空空如也，快去加关注吧=Nothing here yet: follow a college=まだ何もありません。学院をフォローしましょう=아직 없어요. 아카데미를 팔로우해 보세요
这里还没有内容=Nothing here yet=まだ内容がありません=아직 내용이 없습니다
这里还没有课程=No classes yet=まだ講座がありません=아직 강좌가 없습니다
这个城市还没有学院=No college in this city yet=この都市にはまだ学院がありません=이 도시에는 아직 아카데미가 없습니다
换一个城市，或者先看看精选的课程=Try another city, or see our picks first=別の都市を選ぶか、おすすめの講座をご覧ください=다른 도시를 고르거나 추천 강좌를 먼저 보세요
您尚未开启认证=You are not certified yet=まだ認証されていません=아직 인증하지 않았습니다
暂时未能发布课程哦=So you cannot publish classes yet=まだ講座を公開できません=아직 강좌를 게시할 수 없습니다
认证成功=Once certified=認証されると=인증되면
您将享有以下权益=you can use all of this=次の特典が使えます=다음 혜택을 누릴 수 있습니다
点击认证=Get certified=認証する=인증하기

# Evaluations of clubs
写评测=Write a review=レビューを書く=리뷰 쓰기
评星=Rating=評価=평점
关联装备=Add a club=クラブを追加=클럽 추가
添加话题=Add a topic=トピックを追加=주제 추가
添加图片=Add pictures=写真を追加=사진 추가
查看图片=Look at the picture=写真を見る=사진 보기
选择话题=Topics=トピック=주제
还没有话题=No topics yet=トピックはまだありません=아직 주제가 없습니다
输入几个字，添加第一个=Type a few words to add the first=文字を入力して最初のトピックを作れます=몇 글자를 입력해 첫 주제를 만드세요
选择关联球杆=Which club?=クラブを選択=클럽 선택
空空如也~=Nothing here=何もありません=비어 있습니다
还不快去装备库配置球杆!=Put your clubs into your bag first=先にクラブをバッグに入れてください=먼저 클럽을 골프백에 넣으세요
去装备库=To my gear=マイギアへ=내 장비로
评测详情=Review=レビュー=리뷰
还没有评测=No reviews yet=レビューはまだありません=아직 리뷰가 없습니다
球友写下的装备体验会出现在这里=What golfers write about their clubs will be here=ゴルファーのレビューがここに並びます=골퍼들의 장비 리뷰가 여기에 표시됩니다
没有找到这篇评测=This review was not found=レビューが見つかりません=리뷰를 찾을 수 없습니다
它可能已被作者删除=Its author may have deleted it=投稿者が削除した可能性があります=작성자가 삭제했을 수 있습니다
暂时无法发布商品=You cannot sell here yet=まだ商品を掲載できません=아직 상품을 등록할 수 없습니다
入驻认证成功=Once certified=認証されると=인증되면
点击入驻认证=Get certified=認証を申請=인증 신청

# News and clubs
写下你的留言=Leave a comment=コメントを書く=댓글 쓰기
评论区已关闭=Comments are closed=コメントは停止中です=댓글이 닫혀 있습니다
Tellmoor高球联盟=Tellmoor Golf=Tellmoor ゴルフ=Tellmoor 골프
Tellmoor播报=Tellmoor news=Tellmoor ニュース=Tellmoor 소식
Tellmoor高球联盟新球友首单全额返，免会费、免预存！=First order back in full. No fees, no deposit.=初回は全額還元。会費・前払い不要！=첫 주문 전액 환급. 회비·예치금 없음!
俱乐部最新资讯=Club news=クラブの最新情報=클럽 최신 소식
相关精选=Related=関連記事=관련 추천
下载应用=Get the app=アプリ=앱 다운로드
视频号=Videos=動画=영상 채널
公众号=Follow us=公式アカウント=공식 계정
资源合作=Partners=提携=제휴
时令榜=Seasons=季節のおすすめ=시즌 추천
播放=Play=再生=재생
播放视频=Play the film=動画を再生=동영상 재생
暂无资讯=No news yet=記事はまだありません=소식이 없습니다
网页暂时打不开=This page does not open right now=ページを開けません=페이지를 열 수 없습니다
视频暂时打不开=This video does not open right now=動画を開けません=동영상을 열 수 없습니다
时令榜暂时打不开=The seasons do not open right now=おすすめを開けません=추천을 열 수 없습니다
认证中心=Certification=認証センター=인증 센터
高尔夫历史=History of golf=ゴルフの歴史=골프 역사
礼仪=Manners=マナー=예절
规则=Rules=ルール=규칙
博物馆=Museum=博物館=박물관
名人堂=Hall of fame=殿堂=명예의 전당
文章暂时打不开=This article does not open right now=記事を開けません=글을 열 수 없습니다

# Places
芽庄=Nha Trang=ニャチャン=나트랑
河内=Hanoi=ハノイ=하노이
岘港=Da Nang=ダナン=다낭
越南=Vietnam=ベトナム=베트남
胡志明=Ho Chi Minh=ホーチミン=호찌민
华欣=Hua Hin=ホアヒン=후아힌
泰国=Thailand=タイ=태국
芭提雅=Pattaya=パタヤ=파타야
清迈=Chiang Mai=チェンマイ=치앙마이
曼谷=Bangkok=バンコク=방콕
普吉岛=Phuket=プーケット=푸껫
新山=Johor Bahru=ジョホールバル=조호르바루
沙巴=Sabah=サバ=사바
吉隆坡=Kuala Lumpur=クアラルンプール=쿠알라룸푸르
马来西亚=Malaysia=マレーシア=말레이시아
兰卡威=Langkawi=ランカウイ=랑카위
槟城=Penang=ペナン=페낭
印度尼西亚=Indonesia=インドネシア=인도네시아
巴厘岛=Bali=バリ=발리
民丹岛=Bintan=ビンタン=빈탄
新加坡=Singapore=シンガポール=싱가포르
深圳=Shenzhen=深圳=선전
广州=Guangzhou=広州=광저우
东莞=Dongguan=東莞=둥관
惠州=Huizhou=恵州=후이저우
清远=Qingyuan=清遠=칭위안
珠海=Zhuhai=珠海=주하이
中山=Zhongshan=中山=중산
海口=Haikou=海口=하이커우
三亚=Sanya=三亜=싼야
万宁=Wanning=万寧=완닝
文昌=Wenchang=文昌=원창
昆明=Kunming=昆明=쿤밍
大理=Dali=大理=다리
丽江=Lijiang=麗江=리장
腾冲=Tengchong=騰衝=텅충
西双版纳=Xishuangbanna=シーサンパンナ=시솽반나
桂林=Guilin=桂林=구이린
北海=Beihai=北海=베이하이
厦门=Xiamen=アモイ=샤먼
上海=Shanghai=上海=상하이
杭州=Hangzhou=杭州=항저우
宁波=Ningbo=寧波=닝보
南京=Nanjing=南京=난징
青岛=Qingdao=青島=칭다오
大连=Dalian=大連=다롄
成都=Chengdu=成都=청두
重庆=Chongqing=重慶=충칭
武汉=Wuhan=武漢=우한
长沙=Changsha=長沙=창사
普吉=Phuket=プーケット=푸껫
济州=Jeju=済州=제주
札幌=Sapporo=札幌=삿포로
静冈=Shizuoka=静岡=시즈오카
冲绳=Okinawa=沖縄=오키나와

# Ordering a package
直降=Off =値引き=할인 
已选 :=Chosen:=選択中：=선택:
人团=people=人グループ=인 그룹
是否设为私人团=Keep this group private?=非公開グループにしますか=비공개 그룹으로 할까요
设为私人团，陌生球友将不能参与此拼组=Nobody whom you don't know can join a private group=非公開グループには知らない人は参加できません=비공개 그룹에는 모르는 사람이 참여할 수 없습니다
是=Yes=はい=예
否=No=いいえ=아니요
套票使用攻略=How to use a package=パッケージの使い方=패키지 이용 방법
选择/邀请球友=Choose or invite friends=友達を選ぶ・招待する=친구 선택·초대
已减=Reduced by =割引 =할인 
《预定须知条款》=Booking terms=予約規約=예약 약관
提交订单后，被邀请的球友将会收到订单提醒信息，AA 制支付，用券全网低价=The friends you invite hear of the order once it is placed, and each pays a share=注文後、招待した友達にお知らせが届き、それぞれが自分の分を払います=주문하면 초대한 친구에게 알림이 가고 각자 결제합니다
邀请多位球友AA制，用券全网最低价！=Invite friends and share the price: with coupons it is the lowest=友達を招待して割り勘に。クーポンで最安値=친구를 초대해 나눠 내면 쿠폰으로 최저가
`

// Simplified and traditional in turn.
const pairs =
  '订訂单單记記会會顶頂确確认認编編辑輯删刪关關闭閉复復选選择擇请請输輸详詳载載经經暂暫无無数數据據内內网網络絡错錯误誤顺順畅暢检檢后後试試马馬录錄获獲礼禮验驗证證码碼该該隐隱条條设設阅閱读讀并並联聯电電话話线線咨諮询詢务務时時专專属屬开開导導图圖换換国國东東亚亞筛篩热熱门門卖賣离離价價尔爾场場气氣练練装裝备備拟擬馆館习習乐樂学學课課绍紹点點厅廳娱娛资資讯訊视視频頻员員宾賓额額现現还還齐齊优優减減户戶槛檻产產领領预預购購买買约約报報须須间間杀殺库庫级級赛賽岭嶺维維护護铺鋪当當边邊写寫评評论論创創发發围圍观觀结結组組没沒费費击擊叠疊过過赠贈败敗亲親实實态態双雙机機号號历歷绩績进進对對统統汇匯总總计計铁鐵岛島兰蘭槟檳岘峴来來华華档檔键鍵游遊页頁温溫类類欢歡拨撥权權于於荐薦头頭昵暱称稱册冊储儲传傳摄攝动動问問题題区區里裡个個这這别別质質们們签簽简簡细細与與着著难難样樣闲閒训訓适適补補贴貼满滿宝寶审審项項税稅邮郵张張财財处處驳駁绝絕业業仅僅为為参參际際准準状狀迹跡战戰杆桿应應众眾仪儀规規则則庄莊迈邁广廣远遠万萬宁寧丽麗腾騰冲沖纳納厦廈连連庆慶汉漢长長济濟静靜冈岡绳繩铂鉑钻鑽积積语語显顯启啟术術银銀账賬让讓陆陸'

/**
 * Reads the string two letters at a time: letters 0 and 1 give 订 to 訂, letters 2 and 3 give 单 to
 * 單. One letter too many or too few would shift every pair after it. The positions count UTF-16
 * units, so a letter that needs two units can't be put in here. A letter has one traditional form
 * in this map; if it were listed twice, the later pair would win. Letters that look alike in both
 * scripts need no entry.
 */
const traditional = new Map(
  Array.from({ length: pairs.length / 2 }, (_, pair) => [pairs[pair * 2], pairs[pair * 2 + 1]]),
)

/** Words in which a letter is written otherwise than elsewhere. */
const words = [
  ['复制', '複製'],
  ['日历', '日曆'],
  ['联系', '聯繫'],
  ['备注', '備註'],
  ['定制', '定製'],
  ['腾冲', '騰衝'],
]
/**
 * Works in three steps whose order matters. A leading 周 becomes 週 only before a weekday, so 周一
 * gives 週一 while 周边 gives 周邊. Then whole words are replaced, and last the single letters. If the
 * letters went first, 日历 would turn into 日歷 and the entry for 日曆 would no longer match. The
 * letters that the words bring in are not simplified ones in the map, so the last step leaves them
 * alone. Each word is replaced at its first place in a text only.
 */
const inTraditional = (text: string) =>
  [...words.reduce((text, [simple, full]) => text.replace(simple, full), text.replace(/^周(?=[一二三四五六日])/, '週'))]
    .map(letter => traditional.get(letter) ?? letter)
    .join('')

/**
 * Headings and blank lines drop out because they have no equals sign, so a heading must never
 * contain one, and neither may a text, as it would shift the columns. Columns are not trimmed: the
 * space after "From you: " has to stay, since a value follows it. An empty column stays in its
 * place and keeps the later languages in theirs. If a source text has two rows, the later wins in
 * the objects below: 球友精选 becomes ゴルファー厳選 in Japanese.
 */
const rows = table
  .split('\n')
  .filter(row => row.includes('='))
  .map(row => row.split('='))

/** Source texts and their translations, by the key that the app sends for a locale. */
export const languages: Record<string, Record<string, string>> = {
  zhHans: {},
  zhHant: Object.fromEntries(rows.map(([text]) => [text, inTraditional(text)])),
  en: Object.fromEntries(rows.map(([text, en]) => [text, en])),
  ja: Object.fromEntries(rows.map(([text, , ja]) => [text, ja])),
  ko: Object.fromEntries(rows.map(([text, , , ko]) => [text, ko])),
}

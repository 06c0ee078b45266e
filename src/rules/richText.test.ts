import { expect, it } from 'vitest'
import { richText, type RichLook } from './richText'

const picture = '<img class="rich-img" style="width:100%;" src="https://a.cn/b.png">'

it.each<{ rule: string; html: string | null | undefined; look?: RichLook; shown: string }>([
  { rule: 'no text stays empty', html: null, shown: '' },
  {
    rule: 'scripts, handlers and layers over the page go',
    html: '<script>a()</script><p onclick="a()" style="position:fixed;color:red">字<iframe src="//b.cn">x</iframe></p>',
    shown: '<p style="color:red;">字</p>',
  },
  {
    rule: 'styles load nothing',
    html: '<p style="background-color:url(//b.cn);background:url(//b.cn);font-size:12px">字</p>',
    shown: '<p style="font-size:12px;">字</p>',
  },
  {
    rule: 'links lead to web addresses only',
    html: '<a href="&#106;avascript:a()">一</a><a href="https://a.cn/?b=1&amp;c=2">二</a><img src="data:image/svg+xml,x">',
    shown: '<a>一</a><a href="https://a.cn/?b=1&c=2">二</a>',
  },
  {
    rule: 'entities become characters, except those that would make a tag',
    html: '<p>9&mdash;18 洞 &times; 2&nbsp;&#x1F3CC;&#9971;&hearts; &lt;b&gt; &#60;i&#62; &amp;lt; &unknown; &#99999999;</p>',
    shown: '<p>9—18 洞 × 2\u00a0🏌⛳♥ &lt;b&gt; &lt;i&gt; &amp;lt; &unknown; &#99999999;</p>',
  },
  { rule: 'pictures fill the text', html: '<IMG height=90 style="width:9px" src=//a.cn/b.png>', shown: picture },
  {
    rule: 'pictures keep their place while they load',
    html: '<img src="https://a.cn/b.png" width="690" height="460">',
    shown: '<img class="rich-img" style="width:100%;aspect-ratio:auto 690/460;" src="https://a.cn/b.png" width="690">',
  },
  {
    rule: 'pictures of their own size shrink with the text',
    html: '<img style="width: 90px; height: 9px" src="/files/a b.png">',
    look: { pictures: 'fit', img: 'badge' },
    shown: '<img class="badge" style="width:90px;max-width:100%;" src="/files/a%20b.png">',
  },
  {
    rule: 'paragraphs take the class of the page, longer tag names do not',
    html: '<P class="modal">甲&nbsp;乙</P><pre>丙</pre>',
    look: { p: 'rich-p' },
    shown: '<p class="rich-p">甲\u00a0乙</p><pre>丙</pre>',
  },
  {
    rule: 'tables lose their width, cells keep theirs',
    html: '<table width="900" border="1" style="width:900px;border-width:1px"><tr><td width="90">字</td></tr></table>',
    shown: '<table style="border-width:1px;"><tr><td width="90">字</td></tr></table>',
  },
  {
    rule: 'captions are short and plain',
    html: '<p>图1（左）</p><p>一句话，两段</p><p style="color:red">图2</p>',
    look: { p: 'rich-p', captions: true },
    shown:
      '<p class="rich-p rich-font">图1（左）</p><p class="rich-p">一句话，两段</p><p class="rich-p rich-font" style="color:red;">图2</p>',
  },
  {
    rule: 'captions of an indented text have no style of their own',
    html: '<p>图1</p><p style="color:red">重要</p>',
    look: { captions: true, indent: true },
    shown: '<p class="rich-font" style="text-indent:2em;">图1</p><p style="color:red;text-indent:2em;">重要</p>',
  },
  {
    rule: 'indented text keeps its pictures at the edge',
    html: '<p style="color:red"><img src="https://a.cn/b.png"></p>',
    look: { indent: true },
    shown:
      '<p style="color:red;text-indent:2em;"><img class="rich-img" style="float:left;width:100%;" src="https://a.cn/b.png"></p>',
  },
  {
    rule: 'a text of one line with classes of the backend',
    html: '<span class="title modal">甲<br/>乙</span>',
    look: { span: 'text', oneLine: true, keep: ['title'] },
    shown: '<span class="text title">甲乙</span>',
  },
])('$rule', ({ html, look, shown }) => expect(richText(html, look)).toBe(shown))

/*
 * Builds a TrueType font in memory from the one-colour icons listed in glyphs. Each icon is drawn
 * as a small SVG and written to a stream that joins them into one SVG font, whose text is then
 * converted to TrueType bytes. The work starts on the first call of iconFont, and its promise is
 * kept for later calls. An icon may stand under several codes, as hard-hat does, and becomes a
 * separate glyph for each.
 */
import { Readable } from 'node:stream'
import { text } from 'node:stream/consumers'
import svg2ttf from 'svg2ttf'
import { SVGIcons2SVGFontStream } from 'svgicons2svgfont'
import { line } from './icons'
import { colours } from './svg'

/** Every glyph: its class in src/glyphs.css or src/unused.css, its code point and the icon it shows. */
export const glyphs: [name: string, code: number, icon: string][] = [
  ['icon-icon_nav_pop_AI', 0xe73f, 'robot'],
  ['icon-icon_del', 0xe73e, 'trash'],
  ['icon-a-icon_addimg', 0xe73d, 'camera-plus'],
  ['icon-icon_illustrate', 0xe73c, 'info'],
  ['icon-icon_equipment_location', 0xe73b, 'map-pin-area'],
  ['icon-icon_verified', 0xe73a, 'seal-check-fill'],
  ['icon-icon_checkmark', 0xe739, 'check'],
  ['icon-icon_arrow_fill', 0xe738, 'caret-right-fill'],
  ['icon-icon_gongsizizhi', 0xe737, 'certificate'],
  ['icon-icon_pingfen', 0xe736, 'star-half-fill'],
  ['icon-icon_xitongtongzhi', 0xe735, 'bell-ringing'],
  ['icon-icon_clear', 0xe734, 'x-circle-fill'],
  ['icon-icon_biaoqing', 0xe733, 'smiley'],
  ['icon-icon_guanli', 0xe732, 'list-checks'],
  ['icon-icon_fasonggengduo', 0xe731, 'plus-circle'],
  ['icon-icon_tianjia1', 0xe730, 'plus-square'],
  ['icon-icon_shouqigengduo', 0xe72f, 'minus-circle'],
  ['icon-icon_tianjia', 0xe72e, 'plus'],
  ['icon-icon_ruquanshenqing', 0xe72d, 'user-plus'],
  ['icon-icon_huoqudianhua', 0xe72c, 'phone-call'],
  ['icon-icon_fajianli', 0xe72b, 'file-arrow-up'],
  ['icon-icon_jiedanyaoqing', 0xe72a, 'envelope-open'],
  ['icon-icon_jiedanshenqing', 0xe729, 'note-pencil'],
  ['icon-icon_tongyijiedan', 0xe728, 'handshake'],
  ['icon-icon_message_buganxingqu', 0xe727, 'smiley-sad'],
  ['icon-a-icon_constructionunit', 0xe726, 'buildings'],
  ['icon-icon_project', 0xe725, 'crane-tower'],
  ['icon-icon_zhongzhi', 0xe724, 'prohibit'],
  ['icon-icon_date', 0xe723, 'calendar-blank'],
  ['icon-icon_upload_line', 0xe722, 'upload-simple'],
  ['icon-icon_filter', 0xe721, 'funnel-simple'],
  ['icon-icon_buganxingqu', 0xe720, 'heart-break'],
  ['icon-icon_Comment_approve_normal', 0xe71e, 'thumbs-up'],
  ['icon-icon_Comment_answer_normal', 0xe71d, 'chat-teardrop-dots'],
  ['icon-icon_Comment_disagree_normal', 0xe71c, 'thumbs-down'],
  ['icon-icon_yichu', 0xe71b, 'user-minus'],
  ['icon-icon_Comment_comment_normal', 0xe71a, 'chat-circle-dots'],
  ['icon-icon_search', 0xe71f, 'magnifying-glass'],
  ['icon-icon_Comment_approve_selected', 0xe719, 'thumbs-up-fill'],
  ['icon-icon_Comment_disagree_selected', 0xe718, 'thumbs-down-fill'],
  ['icon-icon_shaixuangouxuan', 0xe717, 'check-bold'],
  ['icon-icon_arrows_fill-down', 0xe716, 'caret-down-fill'],
  ['icon-icon_tabbar_home_normal', 0xe715, 'house'],
  ['icon-icon_arrows_chevron-up', 0xe714, 'caret-up'],
  ['icon-icon_arrows_chevron-right', 0xe713, 'caret-right'],
  ['icon-icon_arrows_fill-left', 0xe712, 'caret-left-fill'],
  ['icon-icon_arrows_fill-right', 0xe711, 'caret-right-fill'],
  ['icon-icon_arrows_fill-up', 0xe710, 'caret-up-fill'],
  ['icon-icon_arrows_chevron-left', 0xe70f, 'caret-left'],
  ['icon-icon_arrows_chevron-down', 0xe70e, 'caret-down'],
  ['icon-icon_tabbar_workers-circle_normal', 0xe70d, 'users-three'],
  ['icon-icon_tabbar_job-search_normal', 0xe70c, 'hard-hat'],
  ['icon-icon_tabbar_mine_normal', 0xe70b, 'user'],
  ['icon-icon_tabbar_post_normal', 0xe70a, 'pencil-simple-line'],
  ['icon-icon_paixu', 0xe709, 'arrows-down-up'],
  ['icon-icon_qiuzhiqiwang', 0xe708, 'target'],
  ['icon-icon_shimingrenzheng', 0xe707, 'identification-card'],
  ['icon-icon_yijianfankui', 0xe706, 'chat-centered-text'],
  ['icon-icon_shoucang', 0xe705, 'star'],
  ['icon-icon_yaoqing', 0xe704, 'gift'],
  ['icon-icon_guanzhufensi', 0xe703, 'user-check'],
  ['icon-icon_chuangzuozhongxin', 0xe702, 'pen-nib'],
  ['icon-icon_bangzhuzhongxin', 0xe701, 'question'],
  ['icon-icon_nav_pop_recruitment', 0xe6fd, 'megaphone'],
  ['icon-icon_nav_pop_question', 0xe6fe, 'chat-centered-dots'],
  ['icon-icon_nav_pop_trend', 0xe6ff, 'camera'],
  ['icon-a-icon_nav_pop_findjob', 0xe700, 'hard-hat'],
  ['icon-icon_add_line', 0xe6fa, 'plus'],
  ['icon-icon_add_circle', 0xe6fc, 'plus-circle'],
  ['icon-icon_nav_massages', 0xe6fb, 'chat-circle-dots'],
  ['icon-a-icon_switchingstate', 0xe6f8, 'arrows-left-right'],
  ['icon-icon_share', 0xe6f3, 'share-fat'],
  ['icon-icon_mine_setting', 0xe6f7, 'gear-six'],
  ['icon-icon_mine_switchover', 0xe6f6, 'user-switch'],
  ['icon-icon_collect', 0xe6f5, 'star'],
  ['icon-icon_more', 0xe6f4, 'dots-three-bold'],
  ['icon-icon_mine_scaning', 0xe6f9, 'scan'],
]

/**
 * Holds the promise rather than the finished bytes, so calls that arrive while the font is still
 * being built wait for the same build instead of starting another.
 */
let font: Promise<Buffer> | undefined

/** The TrueType font of the app's one-colour icons. */
export const iconFont = () => (font ??= build())

/**
 * Because it is async, an icon name missing from the set, which makes line's drawing throw,
 * reaches the caller as a rejected promise.
 */
async function build() {
  // With a height of 1024 and a descent of 128, 896 units remain above the baseline. The icons
  // come in as 48 by 48 and are scaled up to the full height, by about 21.3.
  const shapes = new SVGIcons2SVGFontStream({
    fontName: 'iconfont',
    fontHeight: 1024,
    // An eighth below the line of text keeps an icon level with the words beside it.
    descent: 128,
    normalize: true,
  })
  // Reading starts before anything is written, and the promise settles only when the stream has
  // ended. It must not be awaited here: the loop below would never run and the stream would never
  // end.
  const drawn = text(shapes)
  // The order of the list doesn't matter, but each name and code may occur only once, as the code
  // is what picks the glyph in the font.
  for (const [name, code, icon] of glyphs) {
    // line returns a function, so the second pair of parentheses is what draws the SVG text. The
    // font stream expects each icon as a readable stream with its name and characters in a
    // metadata property. The colour is needed by line alone; the font keeps just the outlines.
    const shape = Object.assign(Readable.from([line(icon, colours.ink)()]), {
      metadata: { name, unicode: [String.fromCodePoint(code)] },
    })
    shapes.write(shape)
  }
  // The font can be put together only once all icons are known, and this call says that no more
  // will follow. Without it the await below would hang.
  shapes.end()
  // ts sets the creation time stored in the font. Fixing it at 0 makes the same icons give the
  // same bytes on every build, where the current time would change them.
  return Buffer.from(svg2ttf(await drawn, { ts: 0 }).buffer)
}

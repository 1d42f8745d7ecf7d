/*
 * Maps the picture files of chats, stickers and message lists to the drawings that stand for them.
 * The sticker names are split into an array on import, and the table spreads the entries made from
 * them beside the groups written by hand. Makers such as line, soft, solid and tile take their
 * arguments now and return a function that writes the SVG later. Ready drawings such as marks.back
 * go in without a call.
 */
import { colourful, line, soft, solid, tile } from '../icons'
import * as illustrations from '../illustrations'
import * as marks from '../marks'
import { sticker } from '../markers'
import * as panels from '../panels'
import { box, colours, fill, inFolder, picture, type Drawings } from '../svg'

/**
 * These are colour values for line, which paints a bare glyph with no ground. soft, solid and tile
 * take the name of a shade instead and look up its colours in shades, so blue and 'blue' can't be
 * swapped. Whether a glyph is outlined or filled depends on its name, not on line: 'clock' is an
 * outline and 'file-doc-fill' is filled.
 */
const { ink, dark, grey, pale, faint, orange, blue } = colours

/** The stickers of the chats, by their names in the emoji set. */
const stickers =
  `grinning-face beaming-face-with-smiling-eyes face-with-tears-of-joy smiling-face-with-smiling-eyes
  smiling-face-with-heart-eyes face-blowing-a-kiss winking-face smiling-face-with-sunglasses face-savoring-food
  thinking-face smirking-face relieved-face grimacing-face grinning-face-with-sweat anxious-face-with-sweat
  crying-face loudly-crying-face angry-face pouting-face flushed-face astonished-face sleeping-face shushing-face
  face-with-medical-mask partying-face saluting-face thumbs-up thumbs-down ok-hand clapping-hands folded-hands
  handshake flexed-biceps red-heart broken-heart fire party-popper wrapped-gift red-envelope money-bag sun
  hot-beverage clinking-beer-mugs construction-worker hammer-and-wrench building-construction`.split(/\s+/)

export const messages: Drawings = {
  ...inFolder('/static/own/emoji/', {
    ...Object.fromEntries(stickers.map((name) => [`${name}.png`, sticker(name)])),
    ...Object.fromEntries(stickers.map((name) => [`${name}@2x.png`, sticker(name)])),
  }),

  ...inFolder('/static/chat/', {
    'icon_add.png': line('plus-circle', dark),
    'icon_close.png': line('x-circle', dark),
    'icon_emoji.png': line('smiley', dark),
    'icon_arrows_chevron-left.png': marks.back,
    'cyy/icon_add.png': line('plus-circle', orange),
    'cyy/icon_chang.png': line('chat-centered-text', dark),
    'cyy/icon_files.png': line('folder-open', orange),
    'cyy/icon_key.png': line('keyboard', dark),
    'cyy/segmentation.png': picture(4, 48, box(1, 6, 2, 36, fill('#e1e4e8'))),
    'icon_location.png': soft('blue', 'map-pin-fill'),
    'icon_chagejob.png': soft('orange', 'arrows-left-right-bold'),
    'icon_recruitment.png': soft('orange', 'megaphone-fill'),
    'icon_fbBusiness.png': soft('blue', 'handshake-fill'),
    'icon_fbSb.png': soft('amber', 'bulldozer-fill'),
    'icon_getPhone.png': soft('green', 'phone-fill'),
    'icon_interested.png': soft('grey', 'smiley-sad-fill'),
    'icon_noyq.png': soft('orange', 'envelope-open-fill'),
    'icon_noyq_waiting.png': soft('orange', 'hourglass-medium-fill'),
    'icon_noyq_done.png': solid('orange', 'check-bold'),
    'icon_order_nosq.png': soft('orange', 'clipboard-text-fill'),
    'icon_order_waiting.png': soft('orange', 'hourglass-medium-fill'),
    'icon_order_done.png': solid('orange', 'check-bold'),
    'icon_send_your_resume1.png': soft('grey', 'read-cv-logo-fill'),
    'icon_send_your_resume_dis.png': soft('blue', 'read-cv-logo-fill'),
    'icon_send_your_resume_waiting.png': soft('blue', 'hourglass-medium-fill'),
    'icon_send_your_resume_done.png': solid('blue', 'check-bold'),
    'icon_card_feedback.png': line('chat-circle-dots-fill', blue),
    'icon_card_request.png': line('read-cv-logo-fill', blue),
    'icon_card_sq.png': line('clipboard-text-fill', orange),
    'icon_card_yq.png': line('envelope-open-fill', orange),
    'icon_latest_time.png': line('clock', grey),
    'icon_qw_city.png': line('map-pin', grey),
    'icon_word.png': line('file-doc-fill', blue),
    'qz_data-card-img.png': panels.wash(686, 300, ['#fff1e3', '#ffffff'], 16),
  }),

  ...inFolder('/static/img/xx/', {
    'img_emptyState.png': illustrations.empty('bell-simple-fill'),
    'img_msg_emptyState.png': illustrations.empty('chats-circle-fill'),
    'icon_messages_favorites.png': tile('red', 'heart-fill'),
    'icon_messages_comments.png': tile('green', 'chat-circle-dots-fill'),
    'icon_messages_attention.png': tile('blue', 'user-plus-fill'),
    'icon_messages_orders.png': tile('orange', 'bell-simple-fill'),
    'icon_xx_service.png': tile('orange', 'headset-fill'),
    'icon_xx_circle.png': tile('violet', 'users-three-fill'),
    'icon_xx_interaction.png': tile('red', 'heart-fill'),
    'icon_xx_system.png': tile('blue', 'bell-simple-fill'),
    'icon_qz_service.png': solid('orange', 'hard-hat-fill'),
    'icon_zp_service.png': solid('blue', 'megaphone-fill'),
    'icon_sb_service.png': solid('amber', 'bulldozer-fill'),
    'icon_wx_service.png': solid('teal', 'wrench-fill'),
    'icon_pay_service.png': solid('red', 'wallet-fill'),
    'icon_ruquantongz.png': solid('violet', 'users-three-fill'),
    'icon_certification.png': solid('blue', 'seal-check-fill'),
    'icon_more_news.png': line('dots-three-bold', pale),
    'icon_navbar_clearTheMessage.png': line('broom', ink),
    'icon_arrows_service_chevron-right.png': line('caret-right', faint),
  }),

  ...inFolder('/static/images/', {
    'file.png': colourful('document-text-48'),
    'sendingaudio.png': marks.voice,
  }),

  ...inFolder('/static/own/', {
    'icon_share_private.png': solid('orange', 'chat-circle-dots-fill'),
    'icon_group_code.png': line('qr-code', dark),
    'group_card.png': panels.wash(702, 300, ['#fff1e3', '#ffffff'], 16),
  }),
}

/*
 * Maps the picture files for sharing, from the buttons and labels to the posters and licences, to
 * their drawings. One call to inFolder covers them all, so the keys carry the images/ part
 * themselves.
 */
import { lettering, logo } from '../brand'
import { disc, solid } from '../icons'
import * as marks from '../marks'
import * as panels from '../panels'
import * as posters from '../posters'
import { colours, inFolder, type Drawings } from '../svg'

/**
 * The first two entries use disc because their grounds are colour values, which solid doesn't
 * accept. label_fee3x.png has no @, unlike its neighbour, and both spellings lead to the same tag.
 */
export const sharing: Drawings = inFolder('/static/', {
  'images/icon_share_wechat.png': disc('#2dc100', 'wechat-logo-fill'),
  'images/icon_share_friends.png': disc('#ffb02e', 'aperture-fill'),
  'images/icon_share_save.png': solid('blue', 'download-simple-bold'),
  'images/icon_copy@3x.png': solid('violet', 'copy-fill'),
  'images/icon_tupiandel.png': marks.remove,
  'images/label_fee3x.png': panels.feeTag,
  'images/label_fee@2x.png': panels.feeTag,
  'images/logo-share@3x.png': logo,
  'images/logo_share_text@3x.png': lettering(colours.ink),
  'images/star@3x.png': marks.starLit,
  'images/star_1@3x.png': marks.starLit,
  'images/bg_card_share@2x.png': posters.sharePaper,
  'images/bg_card_840.png': posters.sharePaper,
  'images/img_share_app@2x.png': posters.appCard,
  'images/img_share_law@2x.png': posters.lawCard,
  'images/app_poster_new@2x.png': posters.invitePoster,
  'img_businessLicense.png': posters.businessLicence,
  'img_manpowerLicensing.png': posters.staffingLicence,
})

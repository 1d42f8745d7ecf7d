/*
 * Assigns drawings to the picture paths for equipment, repairs, trades and the form pages of the
 * market. The equipment banners are not listed by hand: their paths are counted from the order of
 * machineBanners, so that list and this table have to be changed with each other in mind. The
 * rental banner stands apart under its own full path. All groups are spread into one table, built
 * once when the module loads.
 */
import { machineBanners, rentalBanner } from '../banners'
import { disc, line, solid, tile } from '../icons'
import { pin, stamp } from '../markers'
import * as marks from '../marks'
import * as panels from '../panels'
import { title } from '../titles'
import { colours, inFolder, type Drawings } from '../svg'

/**
 * Values for line, disc, stamp and the centre title. The makers tile, solid, pin and panels.head
 * get a colour's name instead, so solid('blue', ...) and disc(blue, ...) are each right only in
 * their own form. The green-blue '#0ea595' of the repair icons is written out twice and has to be
 * changed in both places.
 */
const { ink, dark, grey, orange, white, blue, green, red } = colours

/**
 * The position in machineBanners gives the number: index 0 becomes banner_equipment01.png and
 * index 7 becomes banner_equipment08.png. Moving a banner in that list therefore puts another
 * picture behind an existing path. The zero is a fixed character, so names stay at two digits up
 * to the ninth banner. The same file name can mean different drawings in different folders:
 * icon_pdf.png is a tile under /static/own/ here, but a plain red icon under wageArrears in the
 * jobs table.
 */
export const market: Drawings = {
  '/static/img-big/img_home_banner.png': rentalBanner,

  ...inFolder('/static/img/equipment/', {
    ...Object.fromEntries(machineBanners.map((banner, i) => [`banner_equipment0${i + 1}.png`, banner])),
    'bg_device2x.png': panels.head('amber', 200),
    'bg_equipment_rental.png': panels.head('amber', 420),
    'bg_reserved@2x.png': panels.head('orange', 460),
    'bg_tradeing@2x.png': panels.head('blue', 460),
    'bg_success@2x.png': panels.head('green', 460),
    'bg_fail@2x.png': panels.head('grey', 460),
    'icon_trade_reserved@2x.png': line('clock-countdown-fill', orange),
    'icon_time@2x.png': line('check-circle-fill', green),
    'icon_time_fail@2x.png': line('x-circle-fill', red),
    'icon_verified@2x.png': marks.verified,
    'icon_add_img.png': marks.addPicture,
    'icon_add img@2x.png': marks.addPicture,
    'icon_imgdel.png': marks.remove,
    'icon_del.png': line('trash', grey),
    'icon_navbar@2x.png': marks.starOutline,
    'icon_back_position@2x.png': disc(white, 'crosshair-bold', ink),
    'icon_map_list1@2x.png': disc(white, 'list-bullets-bold', ink),
    'dw_sb_selected@2x.png': pin('orange', 'bulldozer-fill', true),
    'dw_sb_unselected@2x.png': pin('amber', 'bulldozer-fill'),
  }),

  ...inFolder('/static/img/maintenance/', {
    'weixiuDetails_bg.png': panels.head('teal', 420),
    'map_details_bg.png': panels.head('teal', 420),
    'top-bg.png': panels.head('teal', 460),
    'c-bg.png': panels.wash(686, 260, ['#effaf7', '#ffffff'], 16),
    'success-tag-bg.png': panels.wash(144, 48, ['#45c98a', '#2aaf6c']),
    'ongoing-tag-bg.png': panels.wash(144, 48, ['#ffb03a', '#f3700f']),
    'error-tag-bg.png': panels.wash(144, 48, ['#b9c0ca', '#98a1ad']),
    'bg_mywx1.png': panels.plate('teal', 'wrench-fill', 340, 400),
    'icon_mywx1.png': disc(white, 'clipboard-text-fill', '#0ea595'),
    'icon_mywx2.png': solid('blue', 'storefront-fill'),
    'icon_mywx3.png': solid('orange', 'piggy-bank-fill'),
    'icon_mywx4.png': stamp('已关闭', grey),
    'icon_navbar_type.png': line('note-pencil', ink),
    'icon_row.png': line('wrench-fill', '#0ea595'),
    'icon_list.png': line('list-bullets', dark),
    'icon_map.png': line('map-trifold', dark),
    'icon_location.png': marks.location,
    'Badge.png': line('certificate-fill', '#ff9f1c'),
    // The chosen provider is the one the map draws large, whatever the file is called.
    'dw_wx_unselected@2x.png': pin('orange', 'wrench-fill', true),
    'dw_wx_selected@2x.png': pin('teal', 'wrench-fill'),
  }),

  ...inFolder('/static/img/pagesB/', {
    'kind_1.png': tile('orange', 'crane-tower-fill'),
    'kind_2.png': tile('blue', 'hard-hat-fill'),
    'kind_3.png': tile('amber', 'wall-fill'),
    'kind_4.png': tile('teal', 'engine-fill'),
    'kind_5.png': tile('violet', 'compass-tool-fill'),
    'kind_6.png': tile('green', 'plugs-connected-fill'),
    'kind_7.png': tile('blue', 'wrench-fill'),
    'kind_8.png': tile('red', 'handshake-fill'),
    'icon_date@3x.png': line('calendar-blank', grey),
    'icon_myOptCircle.png': line('users-three-fill', blue),
    'icon_arrows_fill_right_blue.png': line('caret-right-fill', blue),
    'icon_renmai3x.png': solid('orange', 'users-three-fill'),
  }),

  ...inFolder('/static/own/', {
    'icon_sale.png': tile('orange', 'tag-fill'),
    'icon_rent_out.png': tile('blue', 'key-fill'),
    'icon_buy.png': tile('teal', 'shopping-cart-fill'),
    'icon_rent.png': tile('violet', 'calendar-check-fill'),
    'icon_pin.png': line('map-pin-fill', white),
    'title_center.svg': title('商机中心', ink),
    'tab_center.png': line('handshake-fill', orange),
    'tab_add.png': disc(orange, 'plus-bold', white, 24),
    'tab_mine.png': line('user-circle', grey),
    'bg_form.png': panels.head('orange', 420),
    'icon_pdf.png': tile('red', 'file-pdf-fill'),
    'icon_word.png': tile('blue', 'file-doc-fill'),
    'icon_upload.png': line('upload-simple', dark),
    'icon_lock.png': disc('#fff2e2', 'lock-key-fill', orange),
    'icon_shield.png': line('shield-check-fill', green),
  }),
}

/*
 * Assigns drawings to the picture paths of two folders, one for the chat and one for the résumé
 * helper. Entries are either drawings made elsewhere or the results of small makers such as line
 * and panels.wash, and both groups are spread into one table.
 */
import { disc, emoji, line, soft, solid } from '../icons'
import * as marks from '../marks'
import * as panels from '../panels'
import { colours, inFolder, path, fill, picture, type Drawings } from '../svg'

/**
 * These are colour values, which line and disc accept. The makers soft and solid are given a
 * colour's name instead, such as 'orange', and line takes the icon first where disc takes the
 * colour first.
 */
const { ink, grey, faint, orange, white, blue } = colours

/**
 * The two press areas share one outline, so changing from one to the other alters the colour but
 * not the edge. Its curve starts at y 70 and peaks at 0.25 * 70 + 0.5 * -60 + 0.25 * 70 = 5, just
 * inside the picture. Change both paths together.
 */
export const assistant: Drawings = {
  ...inFolder('/static/img/aiChat/', {
    'bg_AI@2x.png': panels.wash(750, 1334, ['#dfeaff', '#f4f6f8', '#f4f6f8']),
    'icon_answer_again_3.png': line('arrow-clockwise', grey),
    'icon_answer_bad_3.png': line('thumbs-down', grey),
    'icon_answer_bad_clicked_3.png': line('thumbs-down-fill', orange),
    'icon_answer_copy_3.png': line('copy', grey),
    'icon_answer_good_3.png': line('thumbs-up', grey),
    'icon_answer_good_clicked_3.png': line('thumbs-up-fill', orange),
    'icon_guess_3.png': line('sparkle-fill', orange),
    'icon_navbar_new_chart@2x.png': line('plus-circle', ink),
    'icon_navbar_type_chatLis_3.png': line('clock-counter-clockwise', ink),
    'icon_navbar_type_new_3.png': line('plus-circle', ink),
    'icon_question_arrow_3.png': line('caret-right', grey),
    'icon_question_send.png': solid('orange', 'arrow-up-bold'),
    'icon_send_disable.png': disc(faint, 'arrow-up-bold'),
    'icon_switch_3.png': line('arrows-clockwise', grey),
  }),

  ...inFolder('/static/img/aiResume/', {
    'drawable-all_bg.png': panels.wash(750, 1624, ['#cfe4ff', '#eef5ff', '#ffffff']),
    'drawable_bg.png': panels.horizon('#2392ff', '#8ac4ff', 700),
    'page-banner-bg.png': panels.wash(702, 420, ['#ffffff', '#eaf4ff'], 24),
    'drawable-xxxhdpi_icon_imgdel.png': marks.remove,
    'icon_order.png': picture(30, 30, path('M3 7H27L15 25z', fill(blue))),
    'img_robot2x.png': emoji('robot'),
    'icon_match3x.png': soft('orange', 'target-bold'),
    'icon_zhenduan3x.png': soft('blue', 'heartbeat-bold'),
    'icon_edit2x.png': marks.edit,
    'icon_input3x.png': line('keyboard', ink),
    'icon_question_send3x.png': line('microphone', ink),
    'icon_voice_close_white2x.png': line('x-bold', white),
    'icon_voice_close_black2x.png': line('x-bold', ink),
    'icon_accepting2x.png': line('waveform-bold', blue),
    'icon_shengbo_jinyong2x.png': line('waveform-slash-bold', white),
    'img_voice_bg_empty2x.png': panels.wash(360, 160, ['#a9c6ff', '#dbe7ff'], 28),
    'img_voice_bg_cancel2x.png': panels.wash(240, 160, ['#ff9d94', '#ffc9c2'], 28),
    'img_bg_press_area.png': picture(750, 288, path('M0 70Q375 -60 750 70V288H0z', fill('#f4f6f8'))),
    'img_press_cancel2x.png': picture(750, 288, path('M0 70Q375 -60 750 70V288H0z', fill('#4a4f57'))),
  }),
}

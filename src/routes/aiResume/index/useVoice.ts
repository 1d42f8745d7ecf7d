import { shallowReactive } from 'vue'
import { dialog } from '@/app/dialog'
import { checkPermission } from '@/phone/permissions'
import { startRecorder } from '@/phone/recorder'
import { openSettings, platform } from '@/phone/system'
import { ask } from '@/request/ask'
import { uploadCommonFile } from '@/request/upload'
import { hideLoading, showLoading, toast } from '@/runtime/feedback'
import { onHide, onUnload, usePage } from '@/runtime/page'
import { topPage } from '@/runtime/stack'

const tick = 500
/** Five minutes: more the backend doesn't take. */
const mostTicks = 600
/** How far the finger slides up to cancel, in px. */
const cancelDistance = 110

const tellRefused = () => toast('无法录音：麦克风权限被拒绝', 2000)
const tellTooShort = () => toast('说话时间太短！', 1000)

/**
 * Speech that becomes text. It is recorded while a finger is down, or until a call or another app comes; whoever slides up or
 * leaves the page drops it.
 */
export function useVoice(take: (text: string) => void) {
  const page = usePage()
  const voice = shallowReactive({
    isRecording: false,
    /** How many ticks the recording lasts. */
    duration: 0,
    isInCancelZone: false,
    press,
    move: ({ clientY }: PointerEvent) => (voice.isInCancelZone = startY - clientY > cancelDistance),
    release,
    drop,
  })

  /** The press that is going on. */
  let pressed: PointerEvent | undefined
  let startY = 0
  let recorder: Awaited<ReturnType<typeof startRecorder>> | undefined
  let timer = 0

  async function press(event: PointerEvent) {
    if (voice.isRecording) return
    pressed = event
    // The layer comes to lie over the button.
    ;(event.currentTarget as HTMLElement).setPointerCapture(event.pointerId)
    const permission = await checkPermission('record').catch(() => undefined)
    if (platform === 'ios' && permission === 'denied')
      return dialog.confirm({
        title: '提示',
        content: '录音功能需要麦克风权限，是否现在开启？',
        confirm: openSettings,
        cancel: tellRefused,
      })
    const started = await startRecorder().catch((failure: DOMException) => {
      if (failure.name !== 'NotAllowedError') toast('没有找到可用的麦克风')
      else if (platform === 'ios') toast('录音失败：麦克风权限不足')
      else tellRefused()
    })
    if (!started) return
    if (pressed !== event) {
      started.cancel()
      if (topPage() !== page) return
      if (permission === 'granted') tellTooShort()
      else toast('麦克风刚打开，请再按住说一次')
      return
    }
    recorder = started
    startY = event.clientY
    Object.assign(voice, { isRecording: true, duration: 0, isInCancelZone: false })
    timer = window.setInterval(() => ++voice.duration >= mostTicks && release(), tick)
  }

  /** Ends the recording, and gives what can still be done with it. */
  function end() {
    pressed = undefined
    clearInterval(timer)
    voice.isRecording = false
    const ended = recorder
    recorder = undefined
    return ended
  }
  function drop() {
    end()?.cancel()
  }
  async function release() {
    const ended = end()
    if (!ended) return
    if (voice.isInCancelZone) return ended.cancel()
    if (voice.duration < 2) {
      ended.cancel()
      return tellTooShort()
    }
    const recording = await ended.finish().catch(console.error)
    if (recording) await recognise(recording)
    else toast('没有录到声音，请再说一遍')
  }

  async function recognise(recording: File) {
    showLoading('文字生成中')
    try {
      const { msg, data } = await uploadCommonFile(recording)
      const text = data?.url
        ? await ask('/tool/speech_to_text', { url: data.url })
        : toast(msg || '语音上传失败')
      if (text) take(text.wz ?? '')
    } catch {
      if (topPage() === page)
        dialog.confirm({
          title: '网络不给力',
          content: '刚才说的话还在，是否再试一次？',
          confirmText: '重试',
          confirm: () => recognise(recording),
        })
    } finally {
      hideLoading()
    }
  }

  onHide(() => (document.hidden ? release() : drop()))
  onUnload(drop)
  return voice
}

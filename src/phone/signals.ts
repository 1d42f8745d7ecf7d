import { platform } from './system'

function playTone() {
  const audio = new AudioContext()
  const tone = new OscillatorNode(audio, { frequency: 880 })
  tone.connect(new GainNode(audio, { gain: 0.2 })).connect(audio.destination)
  tone.onended = () => audio.close()
  tone.start()
  tone.stop(0.2)
}

/** Draws the user's attention without the screen. iPhones leave that to the system. */
export function giveSignal({ voice, vibration }: { voice?: boolean; vibration?: boolean }) {
  if (platform !== 'android') return
  if (voice) playTone()
  if (vibration) navigator.vibrate?.(200)
}

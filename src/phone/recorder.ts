/** What speech recognition wants: 16 kHz, one channel, 16 bits. */
const rate = 16_000

const header = 44

/** Sound as a WAV file. */
function toWav(samples: Float32Array) {
  const file = new DataView(new ArrayBuffer(header + samples.length * 2))
  const write = (at: number, text: string) =>
    [...text].forEach((letter, place) => file.setUint8(at + place, letter.charCodeAt(0)))
  write(0, 'RIFF')
  file.setUint32(4, file.byteLength - 8, true)
  write(8, 'WAVEfmt ')
  file.setUint32(16, 16, true)
  file.setUint16(20, 1, true)
  file.setUint16(22, 1, true)
  file.setUint32(24, rate, true)
  file.setUint32(28, rate * 2, true)
  file.setUint16(32, 2, true)
  file.setUint16(34, 16, true)
  write(36, 'data')
  file.setUint32(40, samples.length * 2, true)
  samples.forEach((sample, place) =>
    file.setInt16(header + place * 2, Math.max(-1, Math.min(1, sample)) * 0x7fff, true),
  )
  return new File([file], 'recording.wav', { type: 'audio/wav' })
}

/**
 * Records speech from the microphone, which the phone asks the user for. Every browser records in a form of its own; the
 * file is WAV.
 */
export async function startRecorder() {
  const microphone = await navigator.mediaDevices.getUserMedia({ audio: { channelCount: 1 } })
  const recorder = new MediaRecorder(microphone)
  const parts: Blob[] = []
  recorder.addEventListener('dataavailable', ({ data }) => parts.push(data))
  const stopped = new Promise((done) => recorder.addEventListener('stop', done))
  recorder.start()

  function stop() {
    if (recorder.state !== 'inactive') recorder.stop()
    for (const track of microphone.getTracks()) track.stop()
  }
  return {
    /** Drops what was recorded. */
    cancel: stop,
    async finish() {
      stop()
      await stopped
      const sound = await new Blob(parts).arrayBuffer()
      const decoded = await new OfflineAudioContext(1, 1, rate).decodeAudioData(sound)
      return toWav(decoded.getChannelData(0))
    },
  }
}

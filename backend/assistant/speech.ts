import type { Call } from '../answering'
import { refuse } from '../refusal'
import { uploadPath } from '../uploads'

/** What a recording says, whatever it says: nobody listens here. */
const description =
  '我做了八年钢筋工，会看图纸，能带十个人的班组，有高处作业证。2021年3月到2023年6月在泉州滨江花园二期项目做钢筋绑扎，负责地下室和标准层。'

/** Whether a file holds uncompressed sound of 16 kHz, 16 bits and one channel. */
function isSpeech(file: Buffer) {
  const is = (text: string, at: number) => file.toString('latin1', at, at + text.length) === text
  return (
    file.length > 44 &&
    is('RIFF', 0) &&
    is('WAVEfmt ', 8) &&
    file.readUInt16LE(20) === 1 &&
    file.readUInt16LE(22) === 1 &&
    file.readUInt32LE(24) === 16_000 &&
    file.readUInt16LE(34) === 16
  )
}

export function recognise({ store, me }: Call, address: unknown) {
  const url = uploadPath(address)
  const recording = store.uploads.find((upload) => upload.url === url && upload.userId === me.id)
  return recording && isSpeech(recording.content) ? description : refuse('没有听清，请再说一遍')
}

/*
 * Serves the ready-made chat phrases, a user's own ones first and then the fixed ones of the role
 * asked for. Own phrases are stored with user and role, and changing or deleting one goes through
 * a check of its owner. The fixed ones are not in the store.
 */
import { BOSS, type Api, type Role } from '@contract'
import type { Answers, Call } from '../answering'
import { ownRecord } from '../ownRecord'
import { choice, number, text } from '../read'
import { refuse } from '../refusal'

/** Everybody has these. The boss's first one also asks for the worker's resume. */
const common: Record<Role, string[]> = {
  1: ['方便发一份您的简历过来吗？', '您好，请问现在还在找活吗？', '工资按时结算，包吃包住，欢迎过来看看。'],
  2: ['您好，请问这个岗位还招人吗？', '我有多年经验，随时可以到岗。', '请问工资怎么结算，包吃住吗？'],
}

const LONGEST = 1500
const MOST = 50

const readPhrase = (value: unknown) => text(value, LONGEST) || refuse('请输入常用语')

const ownPhrase = ({ store, me }: Call, id: unknown) => ownRecord(store.phrases, me, id, '常用语不存在')

export const phrases = {
  '/chat/get_cyy': ({ type }, { store, me }) => {
    // The fixed phrases get negative ids from role and position: -10, -11 and -12 for role 1, and
    // -20, -21 and -22 for role 2. Changing the factor or the order changes the ids that clients
    // see.
    const role = choice(type, [1, 2])
    return [
      ...store.phrases
        .filter((phrase) => phrase.userId === me.id && phrase.role === role)
        .map(({ id, text }) => ({ id, value: text, is_resume_tips: 0, sys_type: 0 }) as const),
      ...common[role].map(
        (value, i) =>
          ({
            id: -role * 10 - i,
            value,
            is_resume_tips: 1,
            sys_type: role === BOSS && i === 0 ? 1 : 0,
          }) as const,
      ),
    ]
  },
  '/chat/add_cyy': ({ text, type }, { store, me }) => {
    const phrase = { userId: me.id, role: choice(type, [1, 2]), text: readPhrase(text) }
    // Counts the phrases of both roles together: with 50 stored, the next one is refused.
    if (store.phrases.filter(({ userId }) => userId === me.id).length >= MOST)
      refuse(`最多添加${MOST}条常用语`)
    store.phrases.add(phrase)
    return null
  },
  '/chat/edit_cyy': ({ cyy_id, text }, call) => {
    // The owner is checked before the new text is read, and the assignment changes the stored
    // record itself.
    ownPhrase(call, cyy_id).text = readPhrase(text)
    return null
  },
  // What is gone was deleted by this request: its answer got lost.
  '/chat/delete_cyy': ({ cyy_id }, call) => {
    const { phrases } = call.store
    // A phrase that still exists but belongs to somebody else reaches the owner check and is
    // refused.
    if (phrases.get(number(cyy_id))) phrases.remove(ownPhrase(call, cyy_id).id)
    return null
  },
} satisfies Partial<Answers<Api>>

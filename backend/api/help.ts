/*
 * Serves the help texts and the version check, and takes in feedback, which is stored only after
 * its type, text and contact have passed their checks.
 */
import { feedbackTypes, isContact } from '@contract'
import type { HelpPaths } from '@contract/paths/help'
import { version as latest } from '../../package.json'
import { Reply, type Answers } from '../answering'
import { ruleList, ruleText } from '../help/rules'
import { list, number, text } from '../read'
import { refuse } from '../refusal'
import { privacyText } from '../help/privacy'

/**
 * Never returns a value, so it can stand behind ?? or in a conditional where a text is expected.
 */
const noText = () => refuse('没有找到相关内容')

/** Whether the first of two versions such as "1.0.303" comes before the second. */
const isOlder = (one: string, other: string) => one.localeCompare(other, 'en', { numeric: true }) < 0

/**
 * The version check compares digits as numbers: 1.0.9 is older than 1.0.303, though as plain text
 * it would sort after it.
 */
export const help: Answers<HelpPaths> = {
  '/my/help_rule_list': () => ruleList,
  '/my/help_rule_detail': ({ rule_id }) => ({ content: ruleText(number(rule_id)) ?? noText() }),
  '/my/get_help_rule': ({ key }) => (text(key) === 'ysxy' ? { content: privacyText } : noText()),

  '/client/check_version': ({ version }, { origin }) => ({
    status: isOlder(text(version, 20), latest) ? 1 : 0,
    latestVersionCode: latest,
    changelog: '优化了界面显示\n修复了已知问题',
    path: origin,
  }),

  '/my/feedback': ({ type, content, contact, imgs }, { store, caller }) => {
    const kind = feedbackTypes.find((each) => each === type) ?? refuse('请选择反馈类型')
    // Trimmed before the test, so that a text of nothing but blanks counts as empty.
    const told = text(content, 500).trim() || refuse('请填写反馈内容')
    const reachedBy = text(contact, 100)
    if (!isContact(reachedBy)) refuse('请填写正确的联系方式')
    // Feedback is taken without a signed-in caller too; userId is then undefined.
    const feedback = {
      userId: caller?.id,
      type: kind,
      content: told,
      contact: reachedBy,
      pictures: list(imgs, (address) => text(address, 500), 6),
    }
    store.feedback.add({ ...feedback, at: store.now() })
    return new Reply(200, null, '反馈已收到，我们会尽快处理')
  },
}

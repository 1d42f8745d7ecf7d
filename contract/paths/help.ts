import type { Id, Path } from '../answer'
import type { HelpRuleItem, HelpRuleText } from '../help'
import type { VersionRecord } from '../version'

/** What the operator tells the users, and what they tell the operator. */
export interface HelpPaths {
  '/my/help_rule_list': Path<object, HelpRuleItem[]>
  '/my/help_rule_detail': Path<{ rule_id: Id }, HelpRuleText>
  /** The privacy text is "ysxy". */
  '/my/get_help_rule': Path<{ key: string }, HelpRuleText>

  /** `type`: "1" Android, "2" iOS. */
  '/client/check_version': Path<{ type: string; version: string }, VersionRecord>
  '/my/feedback': Path<{ type: string; content: string; contact: string; imgs: string[] }, null>
}

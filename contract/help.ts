/** A rule in the list of the help centre. */
export interface HelpRuleItem {
  id: number
  title: string
}

/** A text of the operator's, in HTML. */
export interface HelpRuleText {
  content: string
}

/** What users can tell the operator about. */
export const feedbackTypes = ['功能异常', '体验问题', '新功能建议', '页面问题', '其他问题'] as const

/** A mobile number, an e-mail address, or another number of 5 to 10 digits. */
export const isContact = (text: string) => /^(1[3-9]\d{9}|[^\s@]+@[^\s@]+\.[^\s@]+|[1-9]\d{4,9})$/.test(text)

/**
 * Holds the privacy policy as pairs of title and text, and renders them once, when the module
 * loads. The numbers come from the order, so a clause put in between renumbers those after it. The
 * texts enter the HTML unescaped: write `<` or `&` as an entity.
 */
const clauses = [
  [
    '我们提供的服务',
    'Zentrovi 为建筑行业的工友和老板提供找活招工、接单、圈子交流、设备与维修等信息服务。请用真实信息注册，并对自己发布的内容负责。',
  ],
  [
    '我们收集的信息',
    '注册和登录时的手机号码；您主动填写的姓名、工种、求职期望和职位信息；实名认证和提现时填写的身份证号、银行卡号；经您同意后获取的位置，用来推荐附近的岗位和工友。',
  ],
  ['我们如何使用', '只用于为您提供找活、招工、沟通和支付服务，以及保障账号与交易安全。'],
  ['共享与公开', '您的联系电话只会在对方依规则解锁后展示。除法律要求外，我们不会向第三方提供您的个人信息。'],
  ['保存与保护', '信息加密传输，密码不以原文保存。注销账号后，我们会删除您的个人信息，法律要求保留的除外。'],
  ['账号安全', '请保管好手机、密码和验证码，不要告诉他人。发现账号异常时，请尽快修改密码。'],
  ['您的权利', '您可以随时查询、更正、删除您的信息，撤回授权，或注销账号。'],
  ['联系我们', '对本政策有任何疑问，可通过应用内“意见反馈”与我们联系。'],
]

/** The agreement as the app's own pages show it. */
export const privacyText = clauses
  .map(([title, text], i) => `<h2>${i + 1}. ${title}</h2><p>${text}</p>`)
  .join('\n')

/**
 * Wraps the same clauses for a browser, adding the styles and main heading.
 */
export const privacyAgreement = `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>隐私政策</title>
<style>body{margin:0;padding:16px;font:15px/1.8 sans-serif;color:#414040}h1{font-size:20px}h2{font-size:16px;color:#121212}</style>
<h1>Zentrovi 隐私政策</h1>
${privacyText}
</html>`

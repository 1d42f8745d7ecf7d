import type { Page } from 'playwright-core'
import { test } from 'vitest'
import { ask, backend, button, front, loseAnswer, open, operator, phone, shown } from './phone'

const card = (page: Page, hasText: string) => front(page).locator('.list-card', { hasText }).first()

/** Somebody proves that he can repair excavators, pays his deposit and offers to do it. */
async function setUp(provider: Page) {
  const { store } = backend
  const work_id = String(store.workTypes.find(({ name, kind }) => name === '挖掘机' && kind === 2)!.id)
  await ask(provider, '/weixiu/weixiu_auth', {
    zh_img: '/uploads/certificates/1.png',
    name: '挖掘机维修工',
    grade: 4,
    credit_code: '3502199001010001',
    ex_date: '2031-3-7',
    maintenance_categorys: work_id,
  })
  await operator(`review/certificate/${store.certificates.all.at(-1)!.id}/pass`)
  store.entries.add({ userId: 16, purse: 'money', amount: 20_000, cause: 'topUp', title: '', at: 0 })
  const { order_id } = await ask(provider, '/order/weixiu_deposit_build_order', {})
  await ask(provider, '/order/weixiu_deposit_recharge', { order_id, pay_type: 3 })
  const [xiamen] = (await ask(provider, '/weixiu/get_wx_city_json', {})).filter(
    ({ name }) => name === '厦门市',
  )
  await ask(provider, '/weixiu/add', {
    name: '小挖液压检修',
    desc: '带仪器上门，先查后修。',
    imgs: '/uploads/machines/13.png',
    work_id,
    amount_unit: 1,
    amount: 180,
    service_city_id: xiamen!.id,
    service_district_county_city_ids: '',
    service_area_type: '2',
    business_date: '1,2,3,4,5',
    business_start_time: '08:00',
    business_end_time: '18:00',
    position_name: '中山路步行街',
    position: '思明区中山路',
    lat: 24.4655,
    lng: 118.0795,
    release_type: 1,
    request_id: 'first',
  })
}

test('who repairs a machine is found by it, invited, called back, and rated once he has finished', async () => {
  const provider = await phone({ mobile: '13800000016' })
  await setUp(provider)

  const boss = await phone({ mobile: '13800000001' })
  await front(boss).getByText('维修', { exact: true }).first().tap()
  await button(boss, '设备类型').tap()
  await front(boss).getByText('选择设备类型').waitFor()
  await button(boss, '挖掘机').tap()
  await front(boss).getByRole('tab', { name: '附近' }).tap()
  await card(boss, '叶志军').getByText('暂无').waitFor()
  await card(boss, '叶志军').tap()
  // The invitation arrives, though its answer doesn't: there is one order, and the next tap says so.
  await loseAnswer(boss, '/weixiu/invitation_order')
  await button(boss, '邀请接单').tap()
  await shown(boss, '网络不给力，请稍后重试').waitFor()
  await button(boss, '邀请接单').tap()
  await boss.getByText('您已邀请过').waitFor()

  await open(provider, '/pagesX/fuWuXiaoXi')
  await front(provider).getByText('新的维修邀请').tap()
  await card(provider, '陈建国').getByText('同意接单').tap()
  await front(provider).getByRole('tab', { name: '进行中' }).tap()
  await card(provider, '陈建国').getByText('联系TA').tap()
  await button(provider, '确定').tap()
  await provider.getByText('13800000001').waitFor()
  await provider.goBack()
  await card(provider, '陈建国').tap()
  await front(provider).getByText('客户信息').waitFor()
  // After a lost answer the page finds out how the order stands.
  await loseAnswer(provider, '/weixiu/service_completion_operation')
  await button(provider, '完成服务').tap()
  await front(provider).getByText('维修服务已完成').waitFor()

  await open(boss, '/pagesMaintenance/weixiuRecording?index=3')
  await card(boss, '小挖液压检修').getByText('去评价').tap()
  await front(boss)
    .getByRole('slider')
    .first()
    .tap({ position: { x: 60, y: 20 } })
  await front(boss).getByPlaceholder('点击这里输入您的评分描述').fill('一次就修好了。')
  await button(boss, '发布').tap()
  await card(boss, '小挖液压检修').getByText('已评价').waitFor()

  // The list below has heard of it.
  await boss.goBack()
  await boss.goBack()
  await card(boss, '叶志军').getByText('接单量 1').waitFor()
  await card(boss, '叶志军').getByText('暂无').waitFor({ state: 'detached' })
})

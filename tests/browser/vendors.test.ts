import { expect, test } from 'vitest'
import { inYuan } from '../../backend/money'
import { balance } from '../../backend/purse'
import { boss, worker } from '../../backend/testing'
import { leaveApp, openOnPhone } from './bridge'
import { backend, button, front, open, phone, shown } from './phone'

/** What a vendor's own servers do. */
const outside = async (url: string, payload: object) =>
  (await backend.server.inject({ method: 'POST', url: `/outside${url}`, payload })).json()

/**
 * Reads the worker's balance anew at each call and gives it in yuan, the unit of the amounts on
 * the pages.
 */
const money = () => inYuan(balance(backend.store, backend.store.users.get(worker)!, 'money'))

test(
  'WeChat signs in, shares and takes money on an Android phone, and the app claims nothing that it never told',
  { timeout: 300_000 },
  async () => {
    const page = await phone()
    const shared: object[] = []
    const bills: Record<string, unknown>[] = []
    // Replaced in the course of the test: at first the payment is cancelled, later it never
    // answers.
    let pay = async (): Promise<unknown> => {
      throw new Error('User cancelled')
    }
    await openOnPhone(page, 'android', {
      'CapacitorWechat.isInstalled': () => ({ installed: true }),
      'CapacitorWechat.auth': async ({ state }) => {
        // The vendor's server issues the code, and the state goes back to the app as it came.
        const { code } = await outside('/wechat/authorize', { openid: 'wechat-linzhiqiang' })
        return { code, state }
      },
      'CapacitorWechat.share': (message) => void shared.push(message),
      'CapacitorWechat.sendPaymentRequest': (bill) => {
        // Noted before the outcome is known, so a cancelled payment counts as well. That is why
        // two bills are awaited further down.
        bills.push(bill)
        return pay()
      },
    })
    // Pays the latest bill with the very values the app passed on, as WeChat would do after the
    // user's consent.
    const takeMoney = () => {
      const { prepayId, sign } = bills.at(-1)!
      return outside('/wechat/pay', { package: `prepay_id=${prepayId}`, paySign: sign })
    }

    await open(page, '/utils/login/login')
    await button(page, '微信登录').tap()
    await shown(page, '同意并登录').tap()
    await expect.poll(() => page.evaluate(() => !!localStorage.getItem('token'))).toBe(true)

    await open(page, '/pagesZ/zhaoPingXiangQin?id=6')
    await button(page, '分享').tap()
    await shown(page, '微信好友').tap()
    await expect.poll(() => shared.length).toBe(1)
    expect(shared[0]).toMatchObject({
      scene: 0,
      type: 'miniprogram',
      miniProgramPath: '/pagesZ/zhaoPingXiangQin?id=6&isShare=1',
      imageUrl: expect.stringMatching(/^data:image\/jpeg;base64,/),
    })

    const before = money()
    await open(page, '/pagesCommon/balancePayFee?money=50')
    const confirm = page.locator('.pay-button').locator('visible=true')
    await confirm.tap()
    await shown(page, '已取消支付').waitFor()
    // A promise that never settles: the app gets no word from WeChat, neither success nor failure.
    pay = () => new Promise(() => {})
    await confirm.tap()
    await expect.poll(() => bills.length).toBe(2)
    // The money is paid while the app is in the background. On its return it may speak of a result
    // still to be confirmed, but not of success.
    await leaveApp(page, true)
    await takeMoney()
    await leaveApp(page, false)
    await shown(page, '支付结果确认中，请查看余额').waitFor()
    // Two bills were made out and one was paid, so the balance rises by 50 and not by 100.
    expect(money()).toBe(before + 50)
  },
)

test('a payout waits until its user accepts it in the WeChat of his phone', async () => {
  const page = await phone({ mobile: '13800000001' })
  const { id, transfer } = backend.store.withdrawals.find(
    ({ userId, status }) => userId === boss && status === 1,
  )!
  const views: object[] = []
  await openOnPhone(page, 'ios', {
    'CapacitorWechat.isInstalled': () => ({ installed: true }),
    'CapacitorWechat.openBusinessView': async (view) => {
      views.push(view)
      // The first opening changes nothing, so the page has to report a failure. From the second
      // one on the transfer is accepted.
      if (views.length > 1) await outside('/wechat/accept_transfer', { package: transfer })
    },
  })
  await open(page, `/pagesIntegral/yuETiXianDetails?id=${id}`)
  // The page opens WeChat by itself; nothing has been tapped so far.
  await expect.poll(() => views.length).toBe(1)
  await shown(page, '未能打开微信收款，请重试或更新微信').waitFor()
  await button(page, '确认收款').tap()
  await shown(page, '提现成功').waitFor()
  // URLSearchParams escapes the package just as the app must. The result is compared as a string,
  // so the order of the three fields counts too.
  const query = new URLSearchParams({ mchId: '1900000109', appId: 'wx1234567890abcdef', package: transfer })
  expect(views[1]).toEqual({ businessType: 'requestMerchantTransfer', query: query.toString() })
})

test('without WeChat an Android phone offers what it can do alone', async () => {
  const page = await phone({ mobile: '13800000002' })
  await openOnPhone(page, 'android', { 'CapacitorWechat.isInstalled': () => ({ installed: false }) })
  await open(page, '/pagesIntegral/balance')
  await shown(page, '提现').waitFor()
  // 提现 is awaited first, because count() does not wait and would also give 0 on a page not yet
  // drawn.
  expect(await shown(page, '充值').count()).toBe(0)
  await shown(page, '提现').tap()
  await shown(page, '添加或查看储蓄卡').waitFor()
  expect(await front(page).getByText('微信钱包').count()).toBe(0)
})

/** The App Store sells 50 yuan. `hear` gives what the app learns of the purchase, `list` what the store lists of it. */
async function buyOnPhone(hear: (bought: Bought) => unknown, list: (bought: Bought[]) => Bought[]) {
  const page = await phone({ mobile: '13800000002' })
  // What the store has sold. It is filled before the app hears of a purchase, so the listing can
  // contain one that was never reported.
  const paid: Bought[] = []
  const finished: unknown[] = []
  await openOnPhone(page, 'ios', {
    'NativePurchases.getProducts': () => ({ products: [{ identifier: 'XHCZ50' }] }),
    'NativePurchases.purchaseProduct': async ({ productIdentifier, appAccountToken }) => {
      // The receipt comes from the vendor's server and is made out for the product and the buyer's
      // token that the app handed over.
      const { receipt } = await outside('/appstore/buy', {
        product: productIdentifier,
        buyer: appAccountToken,
      })
      const bought = { transactionId: '7', jwsRepresentation: receipt }
      paid.push(bought)
      return hear(bought)
    },
    'NativePurchases.getPurchases': () => ({ purchases: list(paid) }),
    'NativePurchases.acknowledgePurchase': ({ purchaseToken }) => void finished.push(purchaseToken),
  })
  await open(page, '/pagesIntegral/voucherCenter')
  await shown(page, '50元').tap()
  await shown(page, '立即充值 ￥50').tap()
  // Returns once the store has sold, whatever the app knows by then. Callers wait for the rest
  // themselves.
  await expect.poll(() => paid.length).toBe(1)
  return { page, finished }
}
interface Bought {
  transactionId: string
  jwsRepresentation: string
}

test('what an iPhone paid for arrives, at the latest at the next start', async () => {
  const before = money()
  // The app never hears of this purchase, but the store lists it.
  const { page, finished } = await buyOnPhone(
    () => new Promise(() => {}),
    (paid) => paid,
  )
  // Loading the app again is its next start, at which it must find the open purchase, have it
  // credited and then acknowledge it.
  await page.goto('https://localhost')
  await expect.poll(() => finished).toEqual(['7'])
  expect(money()).toBe(before + 50)

  // The store's list may not have it yet.
  const next = await buyOnPhone(
    (bought) => bought,
    () => [],
  )
  await shown(next.page, '支付成功').waitFor()
  expect(next.finished).toEqual(['7'])
  // 50 from the first purchase and 50 from this one; a purchase that was credited twice would
  // exceed 100.
  expect(money()).toBe(before + 100)
})

/*
 * Builds the tool entries for each role and for the app's own parts, and maps titles to the pages
 * behind them. An entry carries no path: its title is the key in `toolPages`, so a title that
 * changes in one place must change in the other. Some pages depend on the profile; with an empty
 * one, 接单中心 leads to the page for non-workers, which is also among those open to visitors.
 */
import { WORKER, type MyToolEntry, type OwnProfile } from '@contract'
import { picture } from '@/picture'

/**
 * The icon is just the varying end of the file name: "recruiter_data" becomes
 * "/static/img/my/icon_mine_recruiter_data.png".
 */
const tool = (title: string, icon: string): MyToolEntry => ({
  title,
  icon: picture(`/static/img/my/icon_mine_${icon}.png`),
})

/**
 * 接单中心 stands in the lists of both roles with different icons; its page is chosen by
 * `role_status`, not by the list it came from.
 */
export const workerTools = [
  tool('在线简历', 'jobhunter_resume'),
  tool('求职期望', 'jobhunter_expect'),
  tool('接单中心', 'jobhunter_record'),
]
export const bossTools = [
  tool('我的发布', 'recruiter_issue'),
  tool('人员管理', 'recruiter_recruitment_managemen'),
  tool('接单中心', 'recruiter_data'),
]

/**
 * These icons lie in a folder of their own, and their names get no prefix.
 */
const ownTool = (title: string, icon: string): MyToolEntry => ({
  title,
  icon: picture(`/static/own/${icon}.png`),
})

/** Parts of the app that no menu of a backend leads to. */
export const ownTools = [
  ownTool('消息', 'messages'),
  ownTool('通知', 'notices'),
  ownTool('我的圈子', 'circles'),
  ownTool('广场', 'square'),
  ownTool('人脉', 'network'),
  ownTool('权益中心', 'rights'),
]

/** What the tools open for a user. One that this version of the app doesn't know opens nothing. */
export const toolPages = ({
  role_status,
  is_real,
  is_company,
}: Partial<OwnProfile>): Partial<Record<string, string>> => ({
  在线简历: '/pagesUtils/zaiXianJianLi',
  求职期望: '/pagesZ/zhaoPingFaBu',
  我的发布: '/pagesM/woDeFaBu',
  人员管理: '/pagesM/renYuanGuanLi',
  接单中心: role_status === WORKER ? '/pagesM/qzJieDanShenQing' : '/pagesM/zpJieDanShenQing',
  权益中心: '/pagesUtils/waiguaUtils',
  消息: '/pagesX/index',
  通知: '/pagesX/information',
  创作中心: '/pagesUtils/creative',
  我的圈子: '/pagesMyCircle/index',
  广场: '/pages/gyq/index',
  人脉: '/pages/gyq/network',
  '关注/粉丝': '/pagesUtils/fenSiHeGuanZhu',
  收藏: '/pagesUtils/shoucang',
  实名认证: is_real === 1 ? '/pagesUtils/renZhengZhuangTai?authentication=1' : '/pagesUtils/shiMingRenZheng',
  企业认证: is_company
    ? `/pagesMyCircle/qyRenZhengZhuangTai?authentication=${is_company}`
    : '/pagesMyCircle/qiYeRenZheng',
  公司介绍: '/pagesM/companyIntroduction',
  维修认证: '/pagesUtils/weiXiuRenYuanRenZheng',
  欠薪投诉: '/wageArrears/index',
  法律援助: '/wageArrears/legalAid',
  AI助手: '/aiChat/index',
  AI简历: '/aiResume/index',
  分销赚钱: '/pagesDistribution/index',
  资质: '/pagesUtils/qualifications',
  规则中心: '/pagesM/bangZhuZhongXin',
  意见反馈: '/pagesUtils/yiJianFanKui',
  商机: '/pagesB/my/index',
})

/** Pages that need no sign-in. */
export const openToVisitors = [
  '/pagesM/zpJieDanShenQing',
  '/pagesUtils/qualifications',
  '/pagesM/bangZhuZhongXin',
  '/pagesUtils/yiJianFanKui',
  '/pages/gyq/index',
  '/pages/gyq/network',
]

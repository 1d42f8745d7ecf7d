import { expect } from 'vitest'
import { boss, worker } from '../../backend/testing'
import { testForms, testRequests, testRoads } from './app'

const square = '/pages/gyq/index'
const post = '/gyq/detail/index?id=6'
const question = '/gyq/detail/wenTiDetail?id=3'
const writing = '/gyq/fabu/index'

testRequests([
  [
    'posts by a word',
    worker,
    square,
    [{ 搜索你感兴趣的内容: '日出' }, '搜索'],
    '/gyq/get_list',
    { keyword: '日出', is_host: 0 },
  ],
  ['posts from nearby', worker, square, ['附近'], '/gyq/get_list', { order: 'fj' }],
  [
    'posts of those who are followed',
    worker,
    square,
    ['关注', { 搜索你感兴趣的内容: '日出' }, '搜索'],
    '/home/sub_user_dev_list',
    { keyword: '日出' },
  ],
  [
    'topics by a word',
    worker,
    '/gyq/topic/index',
    [{ 搜索工友圈名称: '伙食' }],
    '/gyq/get_ht_list',
    { keyword: '伙食' },
  ],
  [
    'the latest of a topic',
    worker,
    '/gyq/topic/details?id=2',
    ['最新'],
    '/gyq/get_ht_dev_list',
    { order: 2, tag_id: '2' },
  ],
  [
    'hot posts by a word',
    worker,
    '/gyq/index/morelist',
    [{ 搜索你感兴趣的内容: '日出' }, '搜索'],
    '/gyq/get_list',
    { keyword: '日出', is_host: 1 },
  ],
  [
    'the latest comments',
    worker,
    post,
    ['最新'],
    '/gyq/get_comment_list',
    { sort_type: 2, workers_list_id: '6' },
  ],
  [
    'further replies',
    worker,
    post,
    ['展开10条回复'],
    '/gyq/get_comment_list',
    { comment_id: 16, last_id: 18 },
  ],
])

testRoads([
  ['a post that is liked', worker, post, ['点赞 2'], []],
  ['a post that is kept', worker, post, ['收藏'], ['收藏成功']],
  ['a writer who is followed', worker, post, ['关注'], ['已关注']],
  [
    'a topic that is followed no longer',
    worker,
    '/gyq/topic/details?id=2',
    ['已关注', '不再关注'],
    ['已取消关注'],
  ],
  ['a comment that is deleted', 26, post, ['删除'], ['删除成功'], ['在哪个工地拍的？']],
  ['an answer', boss, question, ['详情'], ['人赞同', '先绑梁底筋']],
])

testForms([
  [
    'a reply',
    worker,
    post,
    ['回复', { '工友一场，知无不言': '就在集美' }, '发送'],
    '/gyq/comment_workers',
    { content: '就在集美', pid: 16, reply_id: 16 },
  ],
  [
    'a post',
    worker,
    writing,
    [{ '此刻想和大家分享什么 ': '今天封顶 #封顶大吉# ' }, '发布'],
    '/gyq/release_workers',
    { content: '今天封顶', topics: ['#封顶大吉#'], type: 1, is_release: 1 },
  ],
  [
    'a question',
    worker,
    writing,
    ['问答', { 问题: '放几天假？', 详细说明: '春节' }, '发布'],
    '/gyq/release_workers',
    { title: '放几天假？', content: '春节', type: 2, is_release: 1 },
  ],
  [
    'a post that is kept as a draft',
    worker,
    writing,
    [{ '此刻想和大家分享什么 ': '今天封顶' }, '存草稿'],
    '/gyq/release_workers',
    { is_release: 0 },
  ],
  [
    'a draft that is published',
    boss,
    `${writing}?id=2&type=dynamic&doType=edit`,
    ['发布'],
    '/gyq/release_workers',
    { cg_id: '2', is_release: 1, address_name: '五缘湾商业中心' },
  ],
  [
    'a comment',
    worker,
    post,
    ['发表评论', { '工友一场，知无不言': '真美' }, '发送'],
    '/gyq/comment_workers',
    { workers_list_id: '6', content: '真美' },
  ],
  [
    'an answer to a question',
    boss,
    `/gyq/fabu/huida?id=3&title=`,
    [{ 请输入回答内容: '分段套' }, '添加图片', '发布'],
    '/gyq/comment_workers',
    { workers_list_id: '3', content: '分段套', imgs: [expect.any(String)] },
  ],
])

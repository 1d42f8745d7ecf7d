/*
 * Runs through the circle's posts, questions, answers, topics and comments: finding them, reacting
 * to them, writing and deleting them. Rows give the user, the page and the steps, then the request
 * or the words that must follow. `say` and `write` build the steps for the two text fields that
 * occur most, one for comments and one for posts.
 */
import { expect } from 'vitest'
import { boss, worker } from '../../backend/testing'
import { testForms, testLeaving, testRequests, testRoads } from './app'

const square = '/pages/gyq/index'
const post = '/gyq/detail/index?id=6'
const question = '/gyq/detail/wenTiDetail?id=3'
/**
 * An answer is itself a comment: a remark on it goes to `/gyq/comment_workers` with the question's
 * id 3 as `workers_list_id` and the answer's id 5 as `pid`.
 */
const answer = '/gyq/detail/huidaDetail?comment_id=5&dev_id=3'
const topic = '/gyq/topic/details?id=2'
const form = '/gyq/fabu/index'
/**
 * Returns two steps, typing and sending, so rows have to spread it. The field appears only after a
 * tap on what is being answered, which must come first.
 */
const say = (words: string) => [{ '工友一场，知无不言': words }, '发送']
/**
 * Returns a single step, unlike `say`, and is used without spreading. The blank at the end of the
 * key belongs to the label; without it the key would be another one.
 */
const write = (words: string) => ({ '此刻想和大家分享什么 ': words })

// Further replies are asked for by the comment they belong to and the last reply already shown:
// after 18, below comment 16.
testRequests([
  ['posts by a word', worker, square, [{ 搜索你感兴趣的内容: '日出' }, '搜索'], '/gyq/get_list', { keyword: '日出', is_host: 0 }],
  ['posts from nearby', worker, square, ['附近'], '/gyq/get_list', { order: 'fj' }],
  ['posts of those who are followed', worker, square, ['关注', { 搜索你感兴趣的内容: '日出' }, '搜索'], '/home/sub_user_dev_list', { keyword: '日出' }],
  ['topics by a word', worker, '/gyq/topic/index', [{ 搜索工友圈名称: '伙食' }], '/gyq/get_ht_list', { keyword: '伙食' }],
  ['the latest of a topic', worker, topic, ['最新'], '/gyq/get_ht_dev_list', { order: 2, tag_id: '2' }],
  ['hot posts by a word', worker, '/gyq/index/morelist', [{ 搜索你感兴趣的内容: '日出' }, '搜索'], '/gyq/get_list', { keyword: '日出', is_host: 1 }],
  ['the latest comments', worker, post, ['最新'], '/gyq/get_comment_list', { sort_type: 2, workers_list_id: '6' }],
  ['further replies', worker, post, ['展开10条回复'], '/gyq/get_comment_list', { comment_id: 16, last_id: 18 }],
  [
    'the circles that a post can be for',
    worker,
    form,
    ['关联圈子', '搜索', { 请输入圈子名称: '木工' }],
    '/gyq/gyq_list',
    { keyword: '木工', ks_type: 'wd_jr' },
  ],
  ['own questions', worker, '/pagesUtils/creative', ['提问'], '/gyq/my_dev_list', { type: 2 }],
  ['a post of the list', worker, square, ['集美这边主体封顶了，感谢各位兄弟三个月的拼搏，晚上加菜！'], '/gyq/detail', { list_id: '1' }],
])

// The like button's label carries its count, so the steps themselves are the check: 2 becomes 3, a
// second tap makes it 2 again, and a third must still find that. Nothing is left to expect
// afterwards.
testRoads([
  ['a like', worker, post, ['点赞 2', '点赞 3', '点赞 2'], []],
  ['who asks before a follow ends', worker, topic, ['已关注'], ['不再关注该话题？']],
  ['an answer', boss, question, ['详情'], ['人赞同', '先绑梁底筋']],
  ['a post with its topic', worker, topic, ['发布'], ['#晒晒今天的工地伙食#']],
  ['a question of a list', worker, '/pagesUtils/creative', ['提问', '梁柱节点箍筋太密怎么绑'], ['写回答']],
])

// A hashtag is taken out of the text: `今天封顶 #封顶大吉# ` is sent as the content `今天封顶` and the topic
// `#封顶大吉#`. In a reply to a reply `pid` stays at the top comment, 16, and only `reply_id` moves on
// to 17. One new comment makes 30, so there were 29; deleting comment 16 leaves 16, as the replies
// below it go as well.
testForms([
  ['a writer who is followed', worker, post, ['关注'], '/home/update_sub_user', { sub_user_id: 14 }, '已关注'],
  ['a topic that is followed no longer', worker, topic, [['已关注', '不再关注']], '/user/topic_operation', { id: 2, status: 0 }, '已取消关注'],
  ['a post that is kept', worker, post, ['收藏'], '/tool/join_collection', { list_id: 6, list_type: 'gyq' }, '收藏成功'],
  ['a comment', worker, post, ['发表评论', ...say('真美')], '/gyq/comment_workers', { workers_list_id: '6', content: '真美' }, '30条评论'],
  ['a reply', worker, post, ['回复', ...say('就在集美')], '/gyq/comment_workers', { content: '就在集美', pid: 16, reply_id: 16 }],
  ['a reply to a reply', worker, post, ['早上几点拍的？', ...say('六点')], '/gyq/comment_workers', { pid: 16, reply_id: 17 }],
  ['a comment on an answer', boss, answer, ['发表评论', ...say('谢谢')], '/gyq/comment_workers', { workers_list_id: '3', pid: '5', content: '谢谢' }],
  ['a comment that is deleted', 26, post, ['删除'], '/gyq/delete_comment', { comment_id: 16 }, '16条评论'],
  [
    'a post',
    worker,
    form,
    [write('今天封顶 #封顶大吉# '), '添加图片', '关联圈子', '厦门钢筋木工兄弟圈', '发布'],
    '/gyq/release_workers',
    {
      content: '今天封顶',
      topics: ['#封顶大吉#'],
      files_url: expect.stringContaining('/uploads/'),
      workers_id: 1,
      type: 1,
      is_release: 1,
    },
  ],
  [
    'a question',
    worker,
    form,
    ['问答', { 问题: '放几天假？', 详细说明: '春节' }, '发布'],
    '/gyq/release_workers',
    { title: '放几天假？', content: '春节', type: 2, is_release: 1 },
  ],
  ['a post that is kept as a draft', worker, form, [write('今天封顶'), '存草稿'], '/gyq/release_workers', { is_release: 0 }, '添加草稿成功'],
  [
    'a draft that is published',
    boss,
    `${form}?id=2&type=dynamic&doType=edit`,
    ['发布'],
    '/gyq/release_workers',
    {
      cg_id: '2',
      is_release: 1,
      address_name: '五缘湾商业中心',
      files_url: expect.stringContaining('/uploads/'),
    },
    '发布成功',
  ],
  [
    'an answer',
    boss,
    '/gyq/fabu/huida?id=3&title=',
    [{ 请输入回答内容: '分段套' }, '添加图片', '发布'],
    '/gyq/comment_workers',
    { workers_list_id: '3', content: '分段套', imgs: [expect.any(String)] },
  ],
  ['an own post that is deleted', worker, '/pagesUtils/creative', [['删除', '删除']], '/gyq/del_my_dev', { dev_id: 2 }],
])

testLeaving([
  ['a post', worker, form, write('今天封顶')],
  ['a question', worker, form, '问答', { 问题: '放几天假？' }],
])

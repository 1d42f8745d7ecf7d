/** What each role can cancel for. A reason's id is its place, from 1. */
export const cancelReasons = {
  1: ['岗位已招满', '工期或进场时间有变', '信息填写有误', '联系不上牛人', '双方协商一致', '其他原因'],
  2: ['已找到其他工作', '时间安排不开', '距离太远', '工资待遇不合适', '双方协商一致', '其他原因'],
}

const machines = ['挖掘机', '装载机', '吊车', '混凝土泵车', '压路机', '叉车', '自卸车', '旋挖钻']

/** The pictures that turn above lists of machines, and of those who repair them. */
export const machineBanners = machines.map((alt, place) => ({
  img: `/static/img/equipment/banner_equipment0${place + 1}.png`,
  alt,
}))

/** The tags of a card, which come as one text. */
export const splitTags = (tags = '') => tags.split(',').filter(Boolean)

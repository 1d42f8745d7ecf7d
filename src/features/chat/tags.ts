/** The tags of a card, which come as one text. What somebody else has put there is none. */
export const splitTags = (tags?: unknown) => (typeof tags === 'string' ? tags.split(',').filter(Boolean) : [])

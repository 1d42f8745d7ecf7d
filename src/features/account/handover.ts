/** The pages that offer to take on a role. */
export const handoverPages = { 1: '/pagesM/handoverNiuRen', 2: '/pagesM/handoverBoss' }

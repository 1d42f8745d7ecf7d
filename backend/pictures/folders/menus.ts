/*
 * Gives the menu entries their pictures, in two folders, each a white glyph on a coloured tile.
 * Calling tile here only stores the shade and the glyph name in a function, so importing this
 * table reads no icon set. The glyph is looked up when that function runs.
 */
import { tile } from '../icons'
import { inFolder, type Drawings } from '../svg'

/**
 * The compiler checks a shade, but a glyph name is a plain string: one that the set lacks throws
 * only when its tile is drawn. identity.png stands in both folders with the same shade and glyph,
 * so a new look has to be set twice.
 */
export const menus: Drawings = {
  // The entries that the backend chooses.
  ...inFolder('/static/img/menu/', {
    'assistant.png': tile('violet', 'chats-circle-fill'),
    'business.png': tile('orange', 'handshake-fill'),
    'news.png': tile('blue', 'newspaper-fill'),
    'tender.png': tile('teal', 'megaphone-fill'),
    'award.png': tile('orange', 'trophy-fill'),
    'companies.png': tile('blue', 'buildings-fill'),
    'projects.png': tile('teal', 'crane-tower-fill'),
    'clients.png': tile('violet', 'user-focus-fill'),
    'contractors.png': tile('green', 'hard-hat-fill'),
    'creation.png': tile('violet', 'pencil-circle-fill'),
    'follows.png': tile('red', 'heart-fill'),
    'favourites.png': tile('orange', 'star-fill'),
    'identity.png': tile('blue', 'identification-badge-fill'),
    'certified.png': tile('teal', 'seal-check-fill'),
    'introduction.png': tile('blue', 'storefront-fill'),
    'repairs.png': tile('green', 'wrench-fill'),
    'earning.png': tile('red', 'coins-fill'),
    'qualifications.png': tile('blue', 'certificate-fill'),
    'rules.png': tile('teal', 'book-open-text-fill'),
    'feedback.png': tile('green', 'chat-teardrop-text-fill'),
  }),
  ...inFolder('/static/own/', {
    'identity.png': tile('blue', 'identification-badge-fill'),
    'messages.png': tile('green', 'chat-circle-dots-fill'),
    'notices.png': tile('orange', 'bell-ringing-fill'),
    'circles.png': tile('green', 'users-four-fill'),
    'square.png': tile('green', 'users-three-fill'),
    'network.png': tile('blue', 'share-network-fill'),
    'rights.png': tile('orange', 'crown-simple-fill'),
  }),
}

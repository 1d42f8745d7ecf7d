import { chooseFiles } from './files'

/** Lets the user choose pictures from the album or the camera. Gives none when they change their mind. */
export const choosePictures = (most: number) => chooseFiles('image/*', most)

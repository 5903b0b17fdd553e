/** Everything that draws lines, as one part: the package for it would otherwise be loaded with the app. */
export { BodyMap } from './skin/BodyMap';
export { SignaturePad } from './ui/fields/SignaturePad';

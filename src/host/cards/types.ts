export type CardFace = 'front' | 'back' | 'bank';

/** Text recognition for ID and bank cards. */
export interface CardHost {
  /** Without it, names and numbers are typed. */
  canReadCards: boolean;
  /** There is no camera: the sandbox holds a card before the phone. */
  isCardSimulated: boolean;
  /** The lines of text in a JPEG, given as Base64. `wanted` is what the person was asked to show. */
  recognizeCard(picture: string, wanted: CardFace): Promise<string[]>;
}

declare module 'des.js' {
  interface Options {
    type: 'encrypt' | 'decrypt';
    key: ArrayLike<number>;
    iv?: ArrayLike<number>;
  }
  interface Cipher {
    update(data: ArrayLike<number>): number[];
    final(): number[];
  }
  /** One block after the other (ECB), padded by PKCS#7. */
  export const DES: { create(options: Options): Cipher };
}

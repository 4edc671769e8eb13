import { type ReactNode, useInsertionEffect } from 'react';
import { View } from 'react-native';
import { isRTL } from '@/host/app';

/** Wide windows show the app as on a phone; who moves about by keyboard sees where he is. */
const css = `
  #root { max-width: 480px; margin: 0 auto; position: relative; overflow: hidden; }
  @media (min-width: 481px) { body { background: #eef1f4 } #root { background: #fff; box-shadow: 0 0 40px #3a3f4914 } }
  :focus-visible { outline: 2px solid #0a7f37; outline-offset: 2px }
  input:focus-visible, textarea:focus-visible { outline: none }
`;

export function Stage({ children }: { children: ReactNode }) {
  useInsertionEffect(() => {
    const style = document.createElement('style');
    style.textContent = css;
    document.head.append(style);
    return () => style.remove();
  }, []);
  // `dir` is the browser's own property, unknown to the phones' types.
  const direction = { dir: isRTL() ? 'rtl' : 'ltr' };
  return (
    <View {...direction} style={{ flex: 1 }}>
      {children}
    </View>
  );
}

import { useId } from 'react';
import { Defs, LinearGradient, Path, Rect, Stop } from '../svg';

/** The app's mark: a Z folded from one ribbon. */
export function Logo({ from, to }: { from: string; to: string }) {
  // A browser takes the first colours of that name, also out of a hidden picture, where they paint nothing.
  const id = useId();
  return (
    <>
      <Defs>
        <LinearGradient id={id} x1="0" x2="1" y1="0" y2="1">
          <Stop offset="0" stopColor={from} />
          <Stop offset="1" stopColor={to} />
        </LinearGradient>
      </Defs>
      <Rect fill={`url(#${id})`} height="120" rx="30" width="120" />
      <Path d="M81 39L39 81" opacity="0.62" stroke="#fff" strokeLinecap="round" strokeWidth="14" />
      <Path d="M39 39H81M39 81H81" stroke="#fff" strokeLinecap="round" strokeWidth="14" />
    </>
  );
}

export const logo = <Logo from="#4FD97B" to="#0FB044" />;
export const newYearLogo = <Logo from="#FF7A45" to="#D9261C" />;

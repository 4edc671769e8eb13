import { type ReactNode, useEffect, useRef } from 'react';
import { ModalBox, type ModalBoxProps, type ModalHandle } from './ModalBox';

/** A dialog that is open for as long as it is drawn. Only its own buttons close it, unless `onDismiss` is given. */
export function PromptBox({ children, ...props }: ModalBoxProps & { children: ReactNode }) {
  const box = useRef<ModalHandle>(null);
  useEffect(() => box.current?.open(), []);
  return (
    <ModalBox
      animationDuration={0}
      backdropPressToClose={props.onDismiss !== undefined}
      backKeyToClose={props.onDismiss !== undefined}
      {...props}
      ref={box}
    >
      {children}
    </ModalBox>
  );
}

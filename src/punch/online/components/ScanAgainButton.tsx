import type { ComponentProps } from 'react';
import { PunchButton } from './PunchButton';

/** The punch button where a press opens the camera, to read a code. */
export const ScanAgainButton = (props: Omit<ComponentProps<typeof PunchButton>, 'icon'>) => (
  <PunchButton {...props} icon="scan_white" />
);

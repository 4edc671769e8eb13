/*
 * Puts label and value lines into a titled card, translating the title key at render.
 */
import { t } from '@/core/i18n';
import { Card } from '@/ui/layout/Card';
import { DetailLines } from '../../common/detail/DetailLines';
import type { Line } from '../../common/kinds/types';
import '@/forms/texts';

interface Props {
  /** A text key. */
  title?: string;
  /**
   * Takes `false` so that a caller can write `condition && line(...)` in place.
   */
  lines: readonly (Line | false)[];
}

export const LinesCard = ({ title = 'mobile.module.myform.detail', lines }: Props) => (
  <Card title={t(title)}>
    <DetailLines lines={lines} />
  </Card>
);

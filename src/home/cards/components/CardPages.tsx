/*
 * Keeps the number of the page on show and shares it with the title bar, the scroll view and the
 * dots. Arrow presses and swipes both end in `turnTo`, so the three stay in step.
 */
import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { type PageDotsHandle, PageDotsIndicator } from '@/ui/controls/progress';
import { CardPageTitleBar } from './CardPageTitleBar';
import { useCardWidth } from './HomeCard';
import { HorizontalCardScrollView } from './HorizontalCardScrollView';

interface Props {
  titles: string[];
  /** The page that it opens with. */
  first?: number;
  onPage?: (page: number) => void;
  children: ReactNode;
}

/** The pages of a card, with their titles above and a dot for each below. */
export function CardPages({ titles, first = 0, onPage, children }: Props) {
  const { card } = useCardWidth();
  const [chosen, setPage] = useState(first);
  // The titles can become fewer after a reload: with 4 chosen and three titles left, page 2 shows.
  // Without any titles this is -1.
  const page = Math.min(chosen, titles.length - 1);
  const dots = useRef<PageDotsHandle>(null);
  // The dots are moved through their handle; with a single page they aren't mounted and the ref is
  // null.
  useLayoutEffect(() => dots.current?.updatePosition(page), [page]);
  const turnTo = (next: number) => {
    setPage(next);
    onPage?.(next);
  };
  return (
    <>
      <CardPageTitleBar
        onLeftButtonPress={() => turnTo(page - 1)}
        onRightButtonPress={() => turnTo(page + 1)}
        position={page}
        titles={titles}
      />
      <HorizontalCardScrollView cardViewWidth={card} onPage={turnTo} page={page}>
        {children}
      </HorizontalCardScrollView>
      {titles.length > 1 && <PageDotsIndicator banner={titles.length} ref={dots} />}
    </>
  );
}

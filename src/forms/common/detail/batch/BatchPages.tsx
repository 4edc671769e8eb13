import { type ComponentType, memo, useMemo, useState } from 'react';
import { type Fields, fieldsOf } from '@/core/read';
import { useSubmit } from '@/ui/forms/useSubmit';
import type { FormDetail } from '../readFormDetail';
import { Fold } from './Fold';
import { getBatchDetailForServer, PAGE_SIZE, pageOfChildren } from './getBatchDetailForServer';
import { ViewMore } from './ViewMore';

interface Props {
  /** Of the shape `batch`. */
  detail: FormDetail;
  titleOf(child: Fields, nth: number, all: readonly Fields[]): string;
  /** The rows of an open child form. */
  Body: ComponentType<{ child: Fields }>;
}

const PagedChild = memo(function PagedChild(props: Pick<Props, 'Body'> & { child: Fields; title: string }) {
  const [isOpen, setOpen] = useState(true);
  return (
    <Fold isOpen={isOpen} onToggle={() => setOpen(!isOpen)} title={props.title}>
      <props.Body child={props.child} />
    </Fold>
  );
});

/** The child forms that come five at a time, each open at first. */
export function BatchPages({ detail, titleOf, Body }: Props) {
  const { run } = useSubmit();
  const first = useMemo(() => pageOfChildren(detail.reply), [detail]);
  const [loaded, setLoaded] = useState({ after: first, pages: [] as Fields[][] });
  // A reload starts again at the first page.
  const further = loaded.after === first ? loaded.pages : [];
  const children = [first, ...further].flat();
  const pageCount = further.length + 1;
  const total = fieldsOf(detail.reply).number('total') ?? 0;

  const loadMore = () =>
    run(async () => {
      const page = await getBatchDetailForServer(detail, pageCount + 1);
      setLoaded({ after: first, pages: [...further, page] });
    });

  return (
    <>
      {children.map((child, nth) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: pages are only appended
        <PagedChild Body={Body} child={child} key={nth} title={titleOf(child, nth, children)} />
      ))}
      {pageCount * PAGE_SIZE < total && <ViewMore onPress={loadMore} shown={children.length} total={total} />}
    </>
  );
}

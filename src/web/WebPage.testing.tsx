import { type ComponentType, useImperativeHandle } from 'react';
import { Text } from 'react-native';
import type { WebPageProps } from './WebPage.types';

/** The page drawn last: tests speak for it through its props, and see what the app has called. */
export const page = {
  props: undefined as WebPageProps | undefined,
  calls: [] as [name: string, data?: unknown][],
  /** Whether it has the functions that the app calls. */
  answers: true,
};

/** Shows what a page was asked to show. */
export const WebPage = ((props) => {
  const { ref, source, title } = props;
  page.props = props;
  useImperativeHandle(ref, () => ({
    goBack: () => void page.calls.push(['goBack']),
    setPaused: (isPaused) => void page.calls.push(['setPaused', isPaused]),
    async call(name, data) {
      page.calls.push([name, data]);
      return page.answers;
    },
  }));
  return <Text accessibilityLabel={title}>{'html' in source ? source.html : source.uri}</Text>;
}) satisfies ComponentType<WebPageProps>;

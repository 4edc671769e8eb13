import type { ComponentType } from 'react';
import { Text } from 'react-native';
import type { WebPageProps } from './WebPage.types';

/** Shows what a page was asked to show. */
export const WebPage = (({ source, title }) => (
  <Text accessibilityLabel={title}>{'html' in source ? source.html : source.uri}</Text>
)) satisfies ComponentType<WebPageProps>;

/*
 * Renders the disc in each motion that adds moving parts, and checks that the content is the one
 * direct child that can still take touches.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import type { ReactTestRendererJSON } from 'react-test-renderer';
import { PunchDisc } from './PunchDisc';

/**
 * A part without `pointerEvents` counts as taking touches, as views do by default.
 */
const takesTouches = ({ props }: ReactTestRendererJSON) =>
  StyleSheet.flatten(props.style)?.pointerEvents !== 'none';

test.each(['ready', 'searching', 'sending'] as const)(
  'nothing that moves around the punch button takes its touches: %s',
  (motion) => {
    render(
      <PunchDisc motion={motion} size={200} tone="normal">
        <Text>Punch</Text>
      </PunchDisc>,
    );
    const disc = screen.toJSON() as ReactTestRendererJSON;
    const parts = disc.children as ReactTestRendererJSON[];
    expect(takesTouches(disc)).toBe(true);
    expect(parts.filter(takesTouches).map(({ children }) => children)).toEqual([['Punch']]);
  },
);

import { CardStyleInterpolators, type StackNavigationOptions } from '@react-navigation/stack';
import { Animated, Easing } from 'react-native';

const timing = {
  animation: 'timing',
  config: { duration: 150, easing: Easing.out(Easing.poly(4)) },
} as const;

/** The new card comes in from the side where reading ends, solid almost from the start. */
const fromTheSide: StackNavigationOptions['cardStyleInterpolator'] = ({ current, inverted, layouts }) => ({
  cardStyle: {
    opacity: current.progress.interpolate({ inputRange: [0, 0.01, 1], outputRange: [0, 1, 1] }),
    transform: [
      {
        translateX: Animated.multiply(
          current.progress.interpolate({ inputRange: [0, 1], outputRange: [layouts.screen.width, 0] }),
          inverted,
        ),
      },
    ],
  },
});

export const cardOptions: StackNavigationOptions = {
  headerShown: false,
  animation: 'default',
  gestureEnabled: true,
  gestureResponseDistance: 50,
  transitionSpec: { open: timing, close: timing },
  cardStyleInterpolator: fromTheSide,
};

/** Styles that a route can ask for by the parameter `transition`. */
export const transitions: Record<string, StackNavigationOptions> = {
  forVertical: {
    gestureDirection: 'vertical',
    cardStyleInterpolator: CardStyleInterpolators.forVerticalIOS,
  },
};

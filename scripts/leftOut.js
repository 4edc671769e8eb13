/** Stands in for what `metro.config.js` leaves out of the browser app. */
export default function LeftOut() {
  throw new Error('Left out of the browser app, see metro.config.js: use Animated.createAnimatedComponent');
}

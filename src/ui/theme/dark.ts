/*
 * Builds a dark palette by copying the `$G_` entries of `ThemeVars` and then overriding some of
 * them.
 */
import { ThemeVars } from '.';

/**
 * `$theme` is named by hand because it lacks the `$G_` prefix; names such as `$card_radius` stay
 * out.
 */
type GeneralNames = Extract<keyof typeof ThemeVars, '$theme' | `$G_${string}`>;
type GeneralVars = Pick<typeof ThemeVars, GeneralNames>;

/**
 * `Object.fromEntries` loses the key names, hence the cast. `$theme` isn't in here yet; the object
 * below adds it.
 */
const general = Object.fromEntries(
  Object.entries(ThemeVars).filter(([name]) => name.startsWith('$G_')),
) as unknown as GeneralVars;

/** The dark counterpart, kept ready; no setting chooses it yet, and the newer screens have no dark values. */
export const DarkThemeVars: GeneralVars = {
  ...general,
  $theme: 'dark',
  $G_color_home_white: '#000000',
  $G_color_home_background: '#1C1C1E',
  $G_color_greyView: '#000000',
  $G_color_line: '#2E2E32',
  $G_color_TextColor_normal: '#FFF',
  $G_color_TextColor_homeTitle: '#FFF',
  $G_color_splitLine: '#2E2E32',
  $G_color_TextColor_Echart: '#FFFFFF',
  $G_color_axisLine_Echart: '#2E2E32',
  $G_color_background_Echart: '#2E2E32',
  $G_color_circle_Echart: '#1C1C1E',
  $G_color_unselected_pageView: '#444444',
  $G_color_selected_pageView: '#B3B3B3',
  $G_color_TextColor_leaveLimit: '#FFFFFF',
};

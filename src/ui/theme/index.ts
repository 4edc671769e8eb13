/*
 * Holds the light palette and the ready-made styles built from it. `vars` is the same object as
 * `ThemeVars` under a read-only type, not a copy. `cardStyle`, `panelStyle` and `tones` read it
 * once, while this module loads, so a value changed later wouldn't reach them, whereas
 * `getTextStyles` reads it on each call. `tenantColor` doesn't use the palette: it looks into the
 * session when asked and so sees the company data of that moment. The contrast helpers and the
 * dark palette import from here, so importing them back would make a cycle.
 */
import { StyleSheet } from 'react-native';
import { type CompanyResponse, session } from '@/core/session';
import { fontFamily } from './platform';

/** The names by which every screen takes its colours, sizes and fonts. */
export const ThemeVars = {
  $theme: 'light',

  $G_color_white: '#FFF',
  $G_color_home_white: '#FFF',
  $G_color_home_background: '#FFF',
  $G_color_greyView: '#f1f1f1',
  $G_color_line: '#d9d9d9',
  $G_color_underlayColor: '#d9d9d9',
  $G_color_containerBackground: '#EEE',
  $G_color_mainTitleTextColor: '#000',
  $G_color_mainBodyTextColor: '#333',
  $G_color_mainAlertTextColor: '#A3A3A3',
  $G_color_titleTextColor: '#CCC',
  $G_color_TextColor_normal: '#000000',
  $G_color_TextColor_homeTitle: '#333333',
  $G_color_mainColorLight: '#14BE4B',
  $G_color_mainColorDark: '#10C64B',
  $G_color_buttonColorDisable: '#7BF4AA',
  $G_color_successColor: '#14BE4B',
  $G_color_warnColor: '#FDAE1E',
  $G_color_errorColor: '#FD4E48',
  $G_color_splitLine: '#EFEFEF',

  $G_chart_regularHours: '#14BE4B',
  $G_chart_overtime: '#129CF5',
  $G_chart_leave: '#F9BF13',
  $G_chart_onBusiness: '#FF801A',
  $G_color_TextColor_Echart: '#333333',
  $G_color_axisLine_Echart: '#CCCCCC',
  $G_color_background_Echart: '#FCFCFC',
  $G_color_circle_Echart: '#ffffff',
  $G_color_unselected_pageView: '#B3B3B3',
  $G_color_selected_pageView: '#444444',
  $G_color_TextColor_leaveLimit: '#333333',

  $G_loading_textColor: '#949494',
  $G_loading_textSize: 12,
  $G_loading_backgroundColor: '#FFF',

  $G_input_color: '#000000',
  $G_input_fontSize: 16,
  $G_input_height: 48,
  $G_input_borderColor: '#CCC',

  $G_textArea_backgroundColor: 'white',
  $G_textArea_defaultHeight: 103,
  $G_textArea_maxHeight: 190,
  $G_textArea_title_fontSize: 18,
  $G_textArea_title_color: '#000000',
  $G_textArea_input_fontSize: 14,
  $G_textArea_input_color: '#333333',
  $G_textArea_input_placeholderColor: '#a3a3a3',
  $G_textArea_input_editingColor: '#a3a3a3',
  $G_textArea_input_defaultHeight: 40,
  $G_textArea_input_maxHeight: 120,
  $G_textArea_prompt_fontSize: 11,
  $G_textArea_prompt_normalColor: '#a3a3a3',
  $G_textArea_prompt_activeColor: '#f7b82e',

  $G_navigationBar_height: 44,
  $G_navigationBar_bottomLineColor: '#cccccc',
  $G_navigationBar_background: 'white',
  $G_navigationBar_homeBackgroundColor: '#14be4b',
  $G_navigationBar_homeColor333: '#333333',
  $G_navigationBar_titleFontSize: 19,
  $G_navigationBar_titleFontWeight: 'bold' as const,
  $G_navigationBar_titleColor: '#000',
  $G_navigationBar_titleBottom: 5,
  $G_navigationBar_leftFontSize: 16,
  $G_navigationBar_leftColor: '#1fd762',
  $G_navigationBar_leftMargin: 12,
  $G_navigationBar_leftImageWidth: 20,
  $G_navigationBar_leftImageHeight: 20,
  $G_navigationBar_rightMargin: 12,
  $G_navigationBar_rightImageWidth: 20,
  $G_navigationBar_rightImageHeight: 20,

  $G_tip_fontSize: 14,
  $G_tip_color: '#FFF',

  $G_punch_workingTimeValueColor: '#1fd662',
  $G_punch_workingTimeValueSize: 14,
  $G_punch_workingTimeLabelColor: '#999999',
  $G_punch_workingTimeLabelSize: 11,
  $G_punch_punchTextColor: '#000000',
  $G_punch_punchTextSize: 18,
  $G_punch_gpsColor: '#999999',
  $G_punch_gpsSize: 14,

  $G_button_background_normal: '#14be4b',
  $G_button_background_active: '#15a53c',
  $G_button_background_disabled: '#D1D1D1',
  $G_button_white: '#ffffff',
  $G_button_clicked: '#f7f7f7',

  $G_splitLine_color: '#e5e5e5',
  $G_splitLine_width: 1,

  $G_loadingLine_color: '#14BE4B',

  $G_optionCard_backgroundColor: '#FFFFFF',
  $G_optionCard_title_fontSize: 18,
  $G_optionCard_title_color: '#000000',
  $G_optionCard_detailText_fontSize: 14,
  $G_optionCard_detailText_color: '#666666',

  $G_inputCard_backgroundColor: '#FFFFFF',
  $G_inputCard_title_fontSize: 18,
  $G_inputCard_title_color: '#000000',
  $G_inputCard_input_placeholderColor: '#a3a3a3',
  $G_inputCard_input_fontSize: 14,
  $G_inputCard_input_color: '#666666',

  $G_switchCard_backgroundColor: '#FFFFFF',
  $G_switchCard_defaultHeight: 48,
  $G_switchCard_height: 60,
  $G_switchCard_title_fontSize: 18,
  $G_switchCard_title_color: '#000000',
  $G_switchCard_detail_fontSize: 13,
  $G_switchCard_detail_color: '#999999',

  $G_margin: 10,

  $G_navBar_whiteBackground: '#FFFFFF',
  $G_navBar_greenBackground: '#14BE4B',
  $G_navBar_title_fontSize: 19,
  $G_navBar_title_color: '#000',
  $G_navBar_title_whiteColor: '#FFFFFF',
  $G_navBar_title_fontWeight: 'bold' as const,
  $G_navBar_button_fontSize: 18,
  $G_navBar_button_color: '#14BE4B',

  $G_refreshStyle_progressBackgroundColor: '#14BE4B',
  $G_refreshStyle_colors: ['white'],
  $G_refreshStyle_tintColor: '#14BE4B',

  $main_navbar_bg_color: '#FFFFFF',
  $main_text_color: '#3A3F49',
  $aux_success_color: '#74D486',
  $aux_error_color: '#FD3E3E',
  $aux_waring_color: '#FF8000',
  $main_color: '#74D486',
  $main_page_bg_color: '#FFFFFF',
  $main_button_text_color: '#FFFFFF',
  $text_size_36: 36,
  $text_size_32: 32,
  $text_size_26: 26,
  $text_size_24: 24,
  $text_size_18: 18,
  $text_size_14: 14,
  $text_size_12: 12,
  $text_fontFamily: fontFamily,
  $text_fontWeight_regular: 'normal' as const,
  $text_fontWeight_medium: '500' as const,
  $text_fontWeight_semibold: 'bold' as const,
  $page_horizontal_space: 16,

  // Pages of white cards on a soft ground. Both greens and greys of texts can be read on either.
  $page_ground_color: '#F3F6F4',
  $page_tint_color: '#E3F6E9',
  $card_radius: 16,
  $panel_radius: 22,
  $card_shadow: '0 1px 3px rgba(24, 44, 33, 0.06)',
  $float_shadow: '0 4px 16px rgba(24, 44, 33, 0.16)',
  $hairline_color: '#E6EAE7',
  $quiet_color: '#EFF3F0',
  /** Behind white texts that lie over a page. */
  $veil_color: 'rgba(40,44,52,0.82)',
  $title_text_color: '#18211C',
  $quiet_text_color: '#5E6A63',
  $link_text_color: '#0A7F37',
  $danger_text_color: '#C62F2A',
  $button_height: 48,
  $button_radius: 24,
};

/** The palette in use. */
export const vars: Readonly<typeof ThemeVars> = ThemeVars;

/** The sizes of nearly all texts. */
export const textSize = {
  caption: 12,
  note: 13,
  small: 14,
  body: 15,
  large: 16,
  title: 17,
  heading: 18,
} as const;

/** What stands on the ground of a page: all that belongs together. */
export const cardStyle = {
  marginHorizontal: vars.$page_horizontal_space,
  borderRadius: vars.$card_radius,
  backgroundColor: vars.$G_color_white,
  boxShadow: vars.$card_shadow,
} as const;

/** What dialogs in the middle of the screen stand on. */
export const panelStyle = {
  width: 320,
  maxWidth: '90%',
  borderRadius: vars.$panel_radius,
  overflow: 'hidden',
  backgroundColor: vars.$G_color_white,
} as const;

/** Text on a tint of the same hue, for tags, notices and marks. */
export const tones = {
  neutral: { color: vars.$quiet_text_color, backgroundColor: vars.$quiet_color },
  success: { color: vars.$link_text_color, backgroundColor: vars.$page_tint_color },
  warning: { color: '#96560A', backgroundColor: '#FFF3DF' },
  danger: { color: vars.$danger_text_color, backgroundColor: '#FDEBEA' },
  info: { color: '#0B66B0', backgroundColor: '#E5F2FD' },
} as const;

/**
 * Taken from the keys of `tones`, so a tone added to that object is accepted here without a second
 * list to maintain, and a removed one turns up as a type error where it's still used.
 */
export type Tone = keyof typeof tones;

/**
 * `NonNullable` is needed because `color` may be missing: `keyof` on a type that includes
 * undefined gives no names at all, and `tenantColor` could then be called with nothing.
 */
type TenantColor = keyof NonNullable<CompanyResponse['color']>;

/** A colour that the tenant chose for its own look; undefined means the theme's applies. */
export function tenantColor(name: TenantColor): string | undefined {
  // Company data may be absent, and so may its `color`; either gives undefined instead of an
  // error. The `||` makes an empty text count as no choice too, which `??` would let through. The
  // text isn't checked to be a colour: `textOn` takes one that can't be read for white and answers
  // with the dark text colour.
  return session.companyResponseData?.color?.[name] || undefined;
}

/**
 * Makes the older set of text styles from two bases, `text` and `bold`, which differ only in
 * weight. Each entry spreads one of them and then sets its size and, where needed, its own colour
 * or opacity, so a change to a base reaches each entry that doesn't override it. Every call builds
 * a new sheet, so results of two calls aren't equal by reference.
 */
export function getTextStyles() {
  // The full opacity is spelled out so that a style from here undoes a faded one before it: in the
  // array `[H5_text_style, H6_text_style_regular]` the size stays 14 and the opacity goes from 0.5
  // back to 1.
  const text = {
    color: vars.$main_text_color,
    fontFamily: vars.$text_fontFamily,
    fontWeight: vars.$text_fontWeight_regular,
    opacity: 1,
  };
  // The weight has to follow the spread; the other way round the regular weight from `text` would
  // win and every heading made from `bold` would lose its emphasis.
  const bold = { ...text, fontWeight: vars.$text_fontWeight_semibold };
  // The fading of H5 and H7 comes from opacity, not from a grey of their own, so the ground shows
  // through. On white, `#3A3F49` at 0.5 looks like about `#9D9FA4`; on a coloured ground it takes
  // on that colour. H5 and `H6_text_style_regular` differ in nothing else.
  return StyleSheet.create({
    H1_text_style: { ...text, fontSize: vars.$text_size_36 },
    H2_text_style: { ...bold, fontSize: vars.$text_size_24 },
    H4_text_style: { ...bold, fontSize: vars.$text_size_18 },
    H4_text_style_main: { ...bold, fontSize: vars.$text_size_18, color: vars.$main_color },
    H4_text_style_white: { ...bold, fontSize: vars.$text_size_18, color: '#FFF' },
    H5_text_style: { ...text, fontSize: vars.$text_size_14, opacity: 0.5 },
    H6_text_style: { ...bold, fontSize: vars.$text_size_14 },
    H6_text_style_regular: { ...text, fontSize: vars.$text_size_14 },
    H7_text_style: { ...text, fontSize: vars.$text_size_12, opacity: 0.5 },
  });
}

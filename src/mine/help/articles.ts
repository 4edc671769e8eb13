/*
 * Holds the built-in help as data: for each route, the parts of its article in reading order.
 * Texts are translation keys and pictures are registered names, both resolved when `HelpArticle`
 * draws them. `HelpTopics` builds its rows from the same object, so a new entry shows up there by
 * itself.
 */
import '../texts';

/**
 * Each field may be missing, but `HelpArticle` takes heading or text as its key, so one of the two
 * must be there.
 */
interface Part {
  heading?: string;
  text?: string;
  /**
   * A name registered with `addPictures`, as `pictures.tsx` does for those used here.
   */
  picture?: string;
}

/** The help that is built into the app, by route. The first heading names the topic. */
export const articles = {
  HelpGpsPosition: [
    { heading: 'mobile.module.home.help.gpsnotinaddress' },
    { heading: 'mobile.module.home.help.gpshelptitleone', text: 'mobile.module.home.help.gpshelptextone' },
    { heading: 'mobile.module.home.help.gpshelptitletwo', text: 'mobile.module.home.help.gpshelptexttwo' },
  ],
  HelpAccountBinding: [
    { heading: 'mobile.module.home.help.accountbind', text: 'mobile.module.home.help.accountbindtext' },
  ],
  HelpAddressSetting: [
    { heading: 'mobile.module.home.help.addressset', text: 'mobile.module.home.help.addresstext' },
  ],
  HelpHomeCards: [
    {
      heading: 'mobile.module.home.help.cardset',
      text: 'mobile.module.home.help.cardsettext',
      picture: 'homecardconfig',
    },
  ],
  HelpSystemUpdate: [
    {
      heading: 'mobile.module.home.help.iossystemupdate',
      text: 'mobile.module.home.help.iossystemupgradetext',
    },
    {
      heading: 'mobile.module.home.help.androidsystemupdate',
      text: 'mobile.module.home.help.androidsystemupgradetext',
    },
  ],
  HelpReminders: [
    {
      heading: 'mobile.module.home.help.remind',
      text: 'mobile.module.home.help.remindtext1',
      picture: 'remind_icon1',
    },
    { text: 'mobile.module.home.help.remindtext2', picture: 'remind_icon2' },
  ],
  HelpApproval: [
    {
      heading: 'mobile.module.home.help.approval',
      text: 'mobile.module.home.help.approvaltext',
      picture: 'approvalcard',
    },
  ],
  HelpPunchAddress: [
    {
      heading: 'mobile.module.home.help.address',
      text: 'mobile.module.home.help.addresstext1',
      picture: 'address_icon1',
    },
    { text: 'mobile.module.home.help.addresstext2', picture: 'address_icon2' },
  ],
} satisfies Record<string, Part[]>;

/**
 * `satisfies` checks the parts but keeps the exact keys; a `Record<string, Part[]>` annotation
 * would make this type plain `string`.
 */
export type ArticleRoute = keyof typeof articles;

/**
 * The wider return type lets callers read all three fields, though some articles have no part with
 * a picture.
 */
export const partsOf = (route: ArticleRoute): Part[] => articles[route];

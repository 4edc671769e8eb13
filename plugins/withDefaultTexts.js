const { AndroidConfig, withStringsXml } = require('expo/config-plugins');
const { android } = require('../assets/locales/en.json');

/** Expo writes the texts of each language, but none for all others, and Android's release build wants one. */
module.exports = (config) =>
  withStringsXml(config, (project) => {
    for (const [name, text] of Object.entries(android)) {
      const item = AndroidConfig.Resources.buildResourceItem({ name, value: text });
      AndroidConfig.Strings.setStringItem([item], project.modResults);
    }
    // Names and settings that the libraries add: a text that some languages lack is an error as well.
    for (const { $ } of project.modResults.resources.string) {
      if (!(String($.name) in android)) $.translatable = 'false';
    }
    return project;
  });

const { AndroidConfig, withStringsXml } = require('expo/config-plugins');
const { android } = require('../assets/locales/en.json');

/** Expo writes the texts of each language, but none for all others, and Android's release build wants one. */
module.exports = (config) =>
  withStringsXml(config, (project) => {
    for (const [name, text] of Object.entries(android)) {
      const item = AndroidConfig.Resources.buildResourceItem({ name, value: text });
      AndroidConfig.Strings.setStringItem([item], project.modResults);
    }
    return project;
  });

/** For tests, `import()` becomes `require`: Jest can't load a module later by itself. */
module.exports = ({ template }) => ({
  visitor: {
    Import({ parent, parentPath }) {
      const [name] = parent.arguments;
      const loaded = name.value?.endsWith('.json')
        ? template.expression.ast`({ default: require(${name}) })`
        : template.expression.ast`require(${name})`;
      parentPath.replaceWith(template.expression.ast`Promise.resolve().then(() => ${loaded})`);
    },
  },
});

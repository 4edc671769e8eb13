/** For tests, `import()` becomes `require`: Jest can't load a module later by itself. */
module.exports = ({ template }) => ({
  visitor: {
    Import({ parent, parentPath }) {
      parentPath.replaceWith(
        template.expression.ast`Promise.resolve().then(() => require(${parent.arguments[0]}))`,
      );
    },
  },
});

/** The test runner runs modules as CommonJS, which has names of its own for where a file stands. */
module.exports = ({ template }) => {
  // Some modules have a "require" of their own.
  const createMeta = template.expression(
    "({ dirname: __dirname, filename: __filename, url: module.require('node:url').pathToFileURL(__filename).href })",
  )
  return {
    visitor: {
      MetaProperty(path) {
        path.replaceWith(createMeta())
      },
    },
  }
}

/** The test runner runs modules as CommonJS, which has names of its own for where a file stands. */
module.exports = ({ template }) => {
  const createMeta = template.expression(
    "({ dirname: __dirname, filename: __filename, url: require('node:url').pathToFileURL(__filename).href })",
  )
  return {
    visitor: {
      MetaProperty(path) {
        path.replaceWith(createMeta())
      },
    },
  }
}

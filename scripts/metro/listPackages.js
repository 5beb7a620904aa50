const PACKAGE = /^.*\/node_modules\/(?:@[^/]+\/)?[^/]+(?=\/)/

/** Written beside the web app, for its licence notices. */
exports.PACKAGE_LIST = 'packages.json'

/** Wraps the serializer of a Metro configuration: a build for browsers names the folders of the packages in it. */
exports.withPackageList = config => {
  const serialize = config.serializer.customSerializer
  config.serializer.customSerializer = async (entry, preModules, graph, options) => {
    const result = await serialize(entry, preModules, graph, options)
    if (graph.transformOptions.platform !== 'web' || !result?.artifacts) return result
    const folders = [...graph.dependencies.keys()].flatMap(path => PACKAGE.exec(path) ?? [])
    const list = {
      type: 'asset',
      filename: exports.PACKAGE_LIST,
      originFilename: exports.PACKAGE_LIST,
      source: JSON.stringify([...new Set(folders)]),
      metadata: {},
    }
    return { ...result, artifacts: [...result.artifacts, list] }
  }
  return config
}

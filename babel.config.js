module.exports = api => {
  // The test runner has no `import()` of its own; the bundler needs it as it stands, to part the bundle.
  const plugins = api.env('test') ? ['@babel/plugin-transform-dynamic-import'] : []
  return { presets: ['babel-preset-expo'], plugins }
}

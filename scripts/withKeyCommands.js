const { withAppDelegate } = require('expo/config-plugins')

const CLASS = 'class AppDelegate: ExpoAppDelegate {'

/** iPhones ask the app delegate for the shortcuts of the whole app, and a module can't answer in its place. */
module.exports = config =>
  withAppDelegate(config, result => {
    const { contents } = result.modResults
    if (!contents.includes(CLASS)) throw new Error(`The app delegate has no "${CLASS}"`)
    result.modResults.contents = `internal import TavoPhone\n${contents.replace(
      CLASS,
      `${CLASS}
  override var keyCommands: [UIKeyCommand]? {
    KeyCommandCenter.shared.createCommands(action: #selector(pressKey))
  }

  @objc private func pressKey(_ command: UIKeyCommand) {
    KeyCommandCenter.shared.press(command)
  }
`,
    )}`
    return result
  })

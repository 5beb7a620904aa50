import ExpoModulesCore
import PencilKit

public final class DrawingModule: Module {
  public func definition() -> ModuleDefinition {
    Name("TavoDrawing")

    View(DrawingView.self) {
      Events("onHistoryChange")
      Prop("isToolbarVisible") { (view: DrawingView, isVisible: Bool) in view.isToolbarVisible = isVisible }
      AsyncFunction("undo") { (view: DrawingView) in view.canvas.undoManager?.undo() }
      AsyncFunction("redo") { (view: DrawingView) in view.canvas.undoManager?.redo() }
      AsyncFunction("takePicture") { (view: DrawingView) in view.takePicture() }
    }
  }
}

/// Undoes strokes only: the window's own history would also undo what was typed before.
final class Canvas: PKCanvasView {
  private let history = UndoManager()
  override var undoManager: UndoManager? { history }
}

/// White paper with the system's own drawing tools.
final class DrawingView: ExpoView {
  let onHistoryChange = EventDispatcher()
  let canvas = Canvas()
  private let toolPicker = PKToolPicker()

  var isToolbarVisible = false {
    didSet { updateToolbar() }
  }

  required init(appContext: AppContext? = nil) {
    super.init(appContext: appContext)
    canvas.backgroundColor = .white
    canvas.drawingPolicy = .anyInput
    // In dark mode the system would turn black ink into white.
    canvas.overrideUserInterfaceStyle = .light
    toolPicker.colorUserInterfaceStyle = .light
    toolPicker.addObserver(canvas)
    addSubview(canvas)

    let changes: [Notification.Name] = [
      .NSUndoManagerDidCloseUndoGroup, .NSUndoManagerDidUndoChange, .NSUndoManagerDidRedoChange
    ]
    for name in changes {
      NotificationCenter.default.addObserver(
        self, selector: #selector(tellHistory), name: name, object: canvas.undoManager
      )
    }
  }

  override func layoutSubviews() {
    super.layoutSubviews()
    canvas.frame = bounds
  }

  override func didMoveToWindow() {
    super.didMoveToWindow()
    updateToolbar()
  }

  func takePicture() -> String {
    UIGraphicsImageRenderer(bounds: canvas.bounds).pngData { context in
      UIColor.white.setFill()
      context.fill(canvas.bounds)
      UITraitCollection(userInterfaceStyle: .light).performAsCurrent {
        canvas.drawing.image(from: canvas.bounds, scale: traitCollection.displayScale).draw(in: canvas.bounds)
      }
    }.base64EncodedString()
  }

  private func updateToolbar() {
    guard window != nil else { return }
    toolPicker.setVisible(isToolbarVisible, forFirstResponder: canvas)
    if isToolbarVisible {
      canvas.becomeFirstResponder()
    } else {
      canvas.resignFirstResponder()
    }
  }

  @objc private func tellHistory() {
    let history = canvas.undoManager
    onHistoryChange(["canUndo": history?.canUndo ?? false, "canRedo": history?.canRedo ?? false])
  }
}

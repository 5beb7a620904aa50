import ExpoModulesCore
import UniformTypeIdentifiers

public final class DropTargetModule: Module {
  public func definition() -> ModuleDefinition {
    Name("TavoDropTarget")

    View(DropTargetView.self) {
      Events("onHover", "onDrop")
      Prop("extensions") { (view: DropTargetView, extensions: [String]) in view.extensions = extensions }
      Prop("isEnabled") { (view: DropTargetView, isEnabled: Bool) in view.isEnabled = isEnabled }
    }
  }
}

/// Receives files that are dropped from other apps.
final class DropTargetView: ExpoView, UIDropInteractionDelegate {
  let onHover = EventDispatcher()
  let onDrop = EventDispatcher()
  /// File extensions without their dot.
  var extensions: [String] = []
  var isEnabled = true

  required init(appContext: AppContext? = nil) {
    super.init(appContext: appContext)
    addInteraction(UIDropInteraction(delegate: self))
  }

  func dropInteraction(_ interaction: UIDropInteraction, canHandle session: UIDropSession) -> Bool {
    // Things dragged within the app, such as words of a note, are no files.
    isEnabled && session.localDragSession == nil
      && session.hasItemsConforming(toTypeIdentifiers: [UTType.data.identifier])
  }

  func dropInteraction(_ interaction: UIDropInteraction, sessionDidEnter session: UIDropSession) {
    onHover(["isHovered": true])
  }

  func dropInteraction(
    _ interaction: UIDropInteraction,
    sessionDidUpdate session: UIDropSession
  ) -> UIDropProposal {
    UIDropProposal(operation: .copy)
  }

  func dropInteraction(_ interaction: UIDropInteraction, sessionDidExit session: UIDropSession) {
    onHover(["isHovered": false])
  }

  func dropInteraction(_ interaction: UIDropInteraction, sessionDidEnd session: UIDropSession) {
    onHover(["isHovered": false])
  }

  /// The system gives the files only to requests that are made before this returns.
  func dropInteraction(_ interaction: UIDropInteraction, performDrop session: UIDropSession) {
    var files: [Int: [String: Any]] = [:]
    let loading = DispatchGroup()
    for (index, item) in session.items.enumerated() {
      loading.enter()
      load(item.itemProvider) { file in
        DispatchQueue.main.async {
          files[index] = file
          loading.leave()
        }
      }
    }
    loading.notify(queue: .main) { [weak self] in
      self?.onDrop(["files": files.sorted { $0.key < $1.key }.map(\.value)])
    }
  }

  private func load(_ provider: NSItemProvider, completion: @escaping ([String: Any]?) -> Void) {
    let accepted = extensions.compactMap { UTType(filenameExtension: $0) }
    let type = provider.registeredTypeIdentifiers.first { identifier in
      accepted.contains { UTType(identifier)?.conforms(to: $0) == true }
    }
    let isPictureWanted = accepted.contains { $0.conforms(to: .image) }
    if type == nil, isPictureWanted, provider.canLoadObject(ofClass: UIImage.self) {
      // The camera of iPhones has a format of its own, which browsers can't show.
      provider.loadObject(ofClass: UIImage.self) { picture, _ in
        let data = (picture as? UIImage)?.jpegData(compressionQuality: 0.9)
        completion(data.flatMap { data in
          try? keepFile(named: "\(provider.suggestedName ?? "picture").jpg") { try data.write(to: $0) }
        })
      }
      return
    }
    provider.loadFileRepresentation(forTypeIdentifier: type ?? UTType.data.identifier) { source, _ in
      // The system deletes its own file right after this.
      completion(source.flatMap { source in
        try? keepFile(named: source.lastPathComponent) { try FileManager.default.copyItem(at: source, to: $0) }
      })
    }
  }
}

private func keepFile(named name: String, write: (URL) throws -> Void) throws -> [String: Any] {
  // With the files of the system's picker, whose copies the app deletes at each start.
  let folder = URL.cachesDirectory.appendingPathComponent("DocumentPicker/\(UUID().uuidString)")
  try FileManager.default.createDirectory(at: folder, withIntermediateDirectories: true)
  let file = folder.appendingPathComponent(name)
  try write(file)
  return [
    "uri": file.absoluteString,
    "name": name,
    "type": UTType(filenameExtension: file.pathExtension)?.preferredMIMEType ?? "application/octet-stream",
    "size": try file.resourceValues(forKeys: [.fileSizeKey]).fileSize ?? 0
  ]
}

import CoreSpotlight
import ExpoModulesCore
import UniformTypeIdentifiers

struct SearchItem: Record {
  @Field var id: String = ""
  @Field var title: String = ""
}

public final class SearchIndexModule: Module {
  public func definition() -> ModuleDefinition {
    Name("TavoSearchIndex")
    Events("onOpen")

    OnStartObserving("onOpen") {
      Inbox.searchItems.listen { [weak self] event in self?.sendEvent("onOpen", event) }
    }
    OnStopObserving("onOpen") {
      Inbox.searchItems.listen(nil)
    }

    AsyncFunction("deleteItems") { (domain: String, promise: Promise) in
      CSSearchableIndex.default().deleteSearchableItems(withDomainIdentifiers: [domain]) { error in
        settle(promise, error)
      }
    }

    AsyncFunction("addItems") { (domain: String, items: [SearchItem], promise: Promise) in
      let searchableItems = items.map { item in
        let attributes = CSSearchableItemAttributeSet(contentType: .content)
        attributes.title = item.title
        return CSSearchableItem(uniqueIdentifier: item.id, domainIdentifier: domain, attributeSet: attributes)
      }
      CSSearchableIndex.default().indexSearchableItems(searchableItems) { error in settle(promise, error) }
    }
  }
}

private func settle(_ promise: Promise, _ error: Error?) {
  if let error {
    promise.reject(error)
  } else {
    promise.resolve()
  }
}

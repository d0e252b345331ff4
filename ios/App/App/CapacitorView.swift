import SwiftUI
import Capacitor

public struct CapacitorView: UIViewControllerRepresentable {
    public func makeUIViewController(context: Context) -> CAPBridgeViewController {
        ShopViewController()
    }

    public func updateUIViewController(_ vc: CAPBridgeViewController, context: Context) {}
}

private final class ShopViewController: CAPBridgeViewController {
    // That page is for Android's old browsers; here it would come after each link that leads out.
    override func instanceDescriptor() -> InstanceDescriptor {
        let descriptor = super.instanceDescriptor()
        descriptor.errorPath = nil
        return descriptor
    }

    // A finger from the left edge leads back, as everywhere on the phone.
    override func capacitorDidLoad() {
        webView?.allowsBackForwardNavigationGestures = true
        bridge?.registerPluginInstance(SwipeBackPlugin())
    }
}

/// Pages that ask before they are left take the gesture away: it would show the page before first.
@objc(SwipeBackPlugin)
final class SwipeBackPlugin: CAPPlugin, CAPBridgedPlugin {
    let identifier = "SwipeBackPlugin"
    let jsName = "SwipeBack"
    let pluginMethods: [CAPPluginMethod] = [
        CAPPluginMethod(name: "allow", returnType: CAPPluginReturnPromise)
    ]

    @objc func allow(_ call: CAPPluginCall) {
        let allowed = call.getBool("allowed") ?? true
        DispatchQueue.main.async { [weak self] in
            self?.webView?.allowsBackForwardNavigationGestures = allowed
            call.resolve()
        }
    }
}

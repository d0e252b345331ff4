import SwiftUI
import Capacitor

public struct CapacitorView: UIViewControllerRepresentable {
    public func makeUIViewController(context: Context) -> CAPBridgeViewController {
        ShopViewController()
    }

    public func updateUIViewController(_ vc: CAPBridgeViewController, context: Context) {}
}

private final class ShopViewController: CAPBridgeViewController {
    // A finger from the left edge leads back, as everywhere on the phone.
    override func capacitorDidLoad() {
        webView?.allowsBackForwardNavigationGestures = true
    }
}

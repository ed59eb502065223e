// The game's pages of the web (news, help, terms, drop rates) in a dialog, and links that lead out of the game.
#pragma once
#include <functional>
#include <string>
#include <string_view>

namespace quivel {
class DialogBase;

struct WebViewHelper {
    // clang-format off
    enum class WebViewType {
        NONE, INFO, HELP, COPYRIGHT, TOS, PRIVACY_POLICY, KOR_AUTHORITY, GACHARATE, LEGALTEXT, FUND_SETTLEMENT,
        TELECOMMUNICATION_POLICY, ANNOUNCE, SEALED_GACHARATE, LIMITED_INFO
    };
    // clang-format on
    enum class UrlType { POLICY, RECOMMENDED_DEVICE, GAME_GUIDE };
    struct Callbacks {  // of the dialog that shows the page
        std::function<void(DialogBase&)> onDialogOpening;
        std::function<void()> onClose, onButton1, onCancel;  // close: in any case, after the others
    };
    static void OpenWebView(WebViewType type, const Callbacks& callbacks = {}) { Open(type, "", callbacks); }
    static void OpenGachaRateWebView(int ratePackId, int packCategory);
    static void OpenAnnounceWebView(std::string_view announceId, std::function<void(DialogBase&)> onDialogOpening = {});
    static void OpenWebviewWithPageId(std::string_view pageId, bool isLimited);  // of the news; "": all of them
    static void OpenWebViewDirectly(std::string_view path, bool isLimited);      // a page of the application server
    static bool IsOpenWebViewDialog();
    static void CloseWebViewDialog();
    static void CreateOpenURLWindow(UrlType);  // asks before it leaves the game

private:
    // values: what the page's address ends with. path: another page than the type's own.
    static void Open(WebViewType, std::string values, const Callbacks&, std::string path = {});
};
void JoinWebPages();  // dialogs close the page that lies on them
}  // namespace quivel

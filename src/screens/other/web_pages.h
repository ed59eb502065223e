// Shows the game's web pages (news, help, terms, drop rates) in a dialog, and opens links outside the game.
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
    struct Callbacks {  // for the dialog that shows the page
        std::function<void(DialogBase&)> onDialogOpening;
        std::function<void()> onClose, onButton1, onCancel;  // onClose: always called, after the others
    };
    static void OpenWebView(WebViewType type, const Callbacks& callbacks = {}) { Open(type, "", callbacks); }
    static void OpenGachaRateWebView(int ratePackId, int packCategory);
    static void OpenAnnounceWebView(std::string_view announceId, std::function<void(DialogBase&)> onDialogOpening = {});
    static void OpenWebviewWithPageId(std::string_view pageId, bool isLimited);  // of the news; "" shows all
    static void OpenWebViewDirectly(std::string_view path, bool isLimited);      // a page on the application server
    static bool IsOpenWebViewDialog();
    static void CloseWebViewDialog();
    static void CreateOpenURLWindow(UrlType);  // asks for confirmation, because it leaves the game

private:
    // values: appended to the address. path: replaces the default page of this type.
    static void Open(WebViewType, std::string values, const Callbacks&, std::string path = {});
};
void JoinWebPages();  // lets dialogs close the page that they show
}  // namespace quivel

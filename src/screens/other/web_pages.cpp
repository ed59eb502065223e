#include "screens/other/web_pages.h"

#include "engine/device/device.h"
#include "engine/net/http.h"
#include "framework/custom_preference.h"
#include "game/dialog/dialog_base.h"
#include "game/ui/ui_manager.h"
#include "masterdata/player_static_data.h"
#include "screens/shared/texts.h"

namespace quivel {
// What a text of links leaves out lies on the application server.
static std::string Whole(std::string link) {
    return engine::IsWebAddress(link) ? link : CustomPreference::GetApplicationServerURL() + link;
}
void WebViewHelper::Open(WebViewType type, const std::vector<std::string>& values, const Callbacks& callbacks,
                         std::string link) {
    struct Page {
        std::string_view title, link;
    };
    // clang-format off
    static constexpr Page pages[] = {
        {}, {"Common_0036", "URL_0004"}, {"OtherTop_0006", "URL_0011"}, {"OtherTop_0022", "URL_0006"},
        {"OtherTop_0010", "URL_0005"}, {"OtherTop_0009", "URL_0007"}, {}, {"Shop_0004", "URL_0010"},
        {"Shop_0005", "URL_0009"}, {"Shop_0077", "URL_0008"}, {"OtherTop_0069", "URL_0018"}, {"Common_0036", "URL_0016"},
        {"Sealed_GachaRateWebViewTitle", "URL_0017"}, {"Mission_0048", "URL_0004"}};
    // clang-format on
    auto const& page = pages[int(type)];
    if (page.link.empty()) return;
    // Terms that have changed since the player agreed say so.
    bool const isChanged =
        (type == WebViewType::TOS && PlayerStaticData::tosAgreementState == PlayerStaticData::AgreementState::Reset) ||
        (type == WebViewType::PRIVACY_POLICY &&
         PlayerStaticData::privacyPolicyAgreementState == PlayerStaticData::AgreementState::Reset);
    if (link.empty()) {
        std::vector<TextValue> escaped;
        for (auto const& value : values) escaped.emplace_back(engine::EscapeForUrl(value));
        link = SystemText::Current().Get(page.link, TextValues(escaped));
    }
    UIManager::ShowDialogUrl(Text(std::string(page.title) + (isChanged ? "_Update" : "")), Whole(std::move(link)),
                             [&callbacks](DialogBase& dialog) {
                                 if (callbacks.onDialogOpening) callbacks.onDialogOpening(dialog);
                                 if (callbacks.onButton1) dialog.onPushButton1.Add(callbacks.onButton1);
                                 if (callbacks.onCancel) dialog.onPushButton2.Add(callbacks.onCancel);
                                 if (callbacks.onCancel) dialog.onCloseWithoutSelect.Add(callbacks.onCancel);
                                 if (callbacks.onClose) dialog.OnClose.Add(callbacks.onClose);
                             });
}
void WebViewHelper::OpenGachaRateWebView(int ratePackId, int packCategory) {
    Open(WebViewType::GACHARATE, {std::to_string(ratePackId), std::to_string(packCategory)}, {});
}
void WebViewHelper::OpenAnnounceWebView(std::string_view announceId, std::function<void(DialogBase&)> onDialogOpening) {
    Open(WebViewType::ANNOUNCE, {std::string(announceId)}, {.onDialogOpening = std::move(onDialogOpening)});
}
void WebViewHelper::OpenWebviewWithPageId(std::string_view pageId, bool isLimited) {
    auto const type = isLimited ? WebViewType::LIMITED_INFO : WebViewType::INFO;
    if (pageId.empty()) return OpenWebView(type);
    Open(type, {}, {}, Text("URL_0016", {engine::EscapeForUrl(pageId)}));
}
// Whoever the player is to the server stays here: other programs keep the addresses that they open.
void WebViewHelper::OpenWebViewDirectly(std::string_view path, bool isLimited) {
    Open(isLimited ? WebViewType::LIMITED_INFO : WebViewType::INFO, {}, {},
         CustomPreference::GetApplicationServerURL() + std::string(path) +
             (path.find('?') == path.npos ? "?lang=" : "&lang=") + CustomPreference::GetTextLanguage());
}
void WebViewHelper::CreateOpenURLWindow(UrlType type) {
    switch (type) {
        case UrlType::POLICY:
            return UIManager::ShowDialogUrl(Text("OtherTop_0009"),
                                            CustomPreference::GetApplicationServerURL() +
                                                "information/policy?lang=" + CustomPreference::GetTextLanguage());
        case UrlType::RECOMMENDED_DEVICE:
            return UIManager::ShowDialogUrl(Text("Common_0134"), Text("URL_RecommendedDevices"));
        case UrlType::GAME_GUIDE:
            return UIManager::ShowDialogUrl(Text("OtherTop_0021"), Text("URL_0012"));
    }
}
}  // namespace quivel

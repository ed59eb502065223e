#include "screens/other/web_pages.h"

#include "framework/custom_preference.h"
#include "game/ui/ui_manager.h"
#include "masterdata/player_static_data.h"
#include "screens/shared/texts.h"

namespace quivel {
void WebViewHelper::OpenWebView(WebViewType type) {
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
    UIManager::ShowDialogUrl(Text(std::string(page.title) + (isChanged ? "_Update" : "")), Text(page.link));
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

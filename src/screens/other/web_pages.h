// The game's pages of the web: news, help, terms. The system's browser shows them, after the player was asked.
#pragma once
#include <string>

namespace quivel {
struct WebViewHelper {
    // clang-format off
    enum class WebViewType {
        NONE, INFO, HELP, COPYRIGHT, TOS, PRIVACY_POLICY, KOR_AUTHORITY, GACHARATE, LEGALTEXT, FUND_SETTLEMENT,
        TELECOMMUNICATION_POLICY, ANNOUNCE, SEALED_GACHARATE, LIMITED_INFO
    };
    // clang-format on
    enum class UrlType { POLICY, RECOMMENDED_DEVICE, GAME_GUIDE };
    static void OpenWebView(WebViewType);
    static void CreateOpenURLWindow(UrlType);
};
}  // namespace quivel

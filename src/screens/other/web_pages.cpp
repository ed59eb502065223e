#include "screens/other/web_pages.h"

#include "engine/device/device.h"
#include "engine/net/http.h"
#include "framework/custom_preference.h"
#include "framework/device/web_view_manager.h"
#include "game/dialog/dialog_actions.h"
#include "game/dialog/dialog_base.h"
#include "game/dialog/error_dialog.h"
#include "game/ui/ui_manager.h"
#include "masterdata/player_static_data.h"
#include "net/account/certification.h"
#include "net/requests/account/user_tasks.h"
#include "net/requests/arena/arena_data.h"
#include "net/requests/data.h"
#include "screens/cards/sharing.h"
#include "screens/shared/texts.h"
#include "screens/video/video_hosting_util.h"

namespace quivel {
namespace {
using Type = WebViewHelper::WebViewType;
using Agreement = PlayerStaticData::AgreementState;
enum class Query { Language, Player };
struct PageRow {
    std::string_view title, path;
    Query query = Query::Player;
    const Agreement* agreement = nullptr;  // if the agreement has changed, the title says so
    const int* agreementId = nullptr;
};
// clang-format off
const PageRow PageRows[] = {  // by WebViewType
    {},
    {"Common_0036", "webview2/index#/info"},
    {"OtherTop_0006", "webview2/index#/faq_index"},
    {"OtherTop_0022", "information/copyright", Query::Language},
    {"OtherTop_0010", "information/tos", Query::Language, &PlayerStaticData::tosAgreementState, &AcceptAgreement::tosId},
    {"OtherTop_0009", "information/policy", Query::Language, &PlayerStaticData::privacyPolicyAgreementState, &AcceptAgreement::privacyPolicyId},
    {"OtherTop_0067", "information/kor_authority", Query::Player, &PlayerStaticData::KorAuthorityAgreementState, &AcceptAgreement::KorAuthorityId},
    {"Shop_0004", "webview2/index#/gacharate"},
    {"Shop_0005", "information/legaltext", Query::Language},
    {"Shop_0077", "information/fund_settlement", Query::Language},
    {"OtherTop_0069", "information/legalrequirements"},
    {"Common_0036", "webview2/index#/info_detail"},
    {"Sealed_GachaRateWebViewTitle", "webview2/index#/open6rate"},
    {"Mission_0048", "webview2/index#/info_detail"}};
// clang-format on
constexpr std::string_view NewsPage = "webview2/index#/info_detail";
constexpr float LoadDelay = 0.4f;
// For pages without a style of their own: colours like those of the game's windows.
constexpr char Style[] =
    "body{color:#fffdeb;margin:8px 32px;font-size:1.15em} a,h1,h2{color:#ffe3a0} th{color:#c8c2e0}";
engine::Ref<DialogBase> openDialog;

// Identifies the player. Only pages that the game shows itself send it, and only to the game's own server.
std::string PlayerQuery() {
    return "&HASH_ID=" + Certification::GetEncodedViewerId() + "&SID=" + Certification::GetEncodedSessionId() +
           "&SUDID=" + Certification::GetEncodedShortUdid();
}
std::string QueryOf(Query query) {
    auto const language = "lang=" + CustomPreference::GetTextLanguage();
    return query == Query::Language ? language : language + PlayerQuery();
}
WebViewManager& Pages() {
    if (!WebViewManager::HasInstance())
        engine::GameObject::Create("WebViewManager", &UiHost::Get().Object()).AddComponent<WebViewManager>();
    return *WebViewManager::instance;
}

void UnloadPage() {
    auto* const pages = WebViewManager::instance.Get();
    if (!pages) return;
    pages->UnloadWebView();
    pages->SetPlace(nullptr);
}
void FailPage(DialogBase& dialog) {
    dialog.CloseSe = SeType::NONE;
    dialog.CloseWithoutSelect();
    ErrorDialog::Dialog::Create(ErrorDialog::Data::WEBVIEW_OPEN_FAIL);
}

std::array<std::string, 4> FieldsOf(std::string_view text) {
    std::array<std::string, 4> fields;
    for (std::size_t i = 0; i < fields.size(); ++i) {
        auto const end = i + 1 < fields.size() ? text.find(',') : text.npos;
        fields[i] = text.substr(0, end);
        text = end == text.npos ? std::string_view() : text.substr(end + 1);
    }
    for (std::size_t at; (at = fields[0].find("\\n")) != std::string::npos;) fields[0].replace(at, 2, "\n");
    return fields;
}
void ObeyPage(const std::string& message) {
    auto const after = [&](std::string_view prefix) {
        return message.starts_with(prefix) ? std::optional(message.substr(prefix.size())) : std::nullopt;
    };
    if (auto const path = after("showBackButton:")) {
        if (openDialog)
            openDialog->SetVisibleWebViewBackButton(CustomPreference::GetApplicationServerURL() + *path + PlayerQuery(),
                                                    true);
    } else if (auto const url = after("ex_url:")) {
        engine::Device::Get().OpenAddress(*url);
    } else if (auto const post = after("ex_tweet:")) {  // text, link, tags, picture
        auto const fields = FieldsOf(*post);
        WebViewHelper::CloseWebViewDialog();
        Twitter::TweetWithDownloadImage(fields[0], fields[1], fields[2],
                                        CustomPreference::GetApplicationServerURL() + fields[3]);
    } else if (auto const shot = after("capture_tweet:")) {  // text and tags; shares a screenshot of the page
        auto const fields = FieldsOf(*shot);
        Twitter::TweetWithScreenshot(fields[0], "", fields[1]);
        WebViewHelper::CloseWebViewDialog();
    }
}

// News fill the window except for a margin. Other pages leave room for buttons, and end at the line above them.
WebViewManager::Frame FrameOf(bool isNews) {
    constexpr float edge = 16;
    auto const area = DialogBase::GetWebViewDisplayRect();
    return isNews ? WebViewManager::Frame{640, area.height - edge, area.y + edge / 2}
                  : WebViewManager::Frame{640, 420, 10};
}
engine::Routine LoadPage(engine::Ref<DialogBase> dialog, std::string url, bool isNews) {
    co_await engine::RealSeconds(LoadDelay);
    if (!dialog || !dialog->IsOpen()) co_return;
    auto& pages = Pages();
    pages.SetPlace(&dialog->gameObject());
    pages.SetStyle(Style);
    pages.frame = [isNews] { return FrameOf(isNews); };
    pages.SetCallback(ObeyPage);
    pages.OnLeave = [](const std::string& link) { OpenUrl(link); };
    pages.OnError = [dialog](const std::string&) {
        if (dialog && dialog->IsOpen()) FailPage(*dialog);
    };
    pages.OpenWeb(url);
}
}  // namespace

static void OpenNow(WebViewHelper::WebViewType type, std::string values, const WebViewHelper::Callbacks& callbacks,
                    std::string path) {
    using Type = WebViewHelper::WebViewType;
    auto const& page = PageRows[int(type)];
    if (page.path.empty()) return;
    bool const isNews = type == Type::INFO || type == Type::ANNOUNCE || type == Type::LIMITED_INFO;
    bool const isChanged = page.agreement && *page.agreement == Agreement::Reset;
    if (path.empty()) path = page.path;
    if (type == Type::SEALED_GACHARATE && Data::ArenaData->SealedMyPageResponseData)
        values += "&schedule_id=" + std::to_string(Data::ArenaData->SealedMyPageResponseData->ScheduleId);
    if (page.agreementId) values += "&agreement_id=" + std::to_string(*page.agreementId);
    auto const url = CustomPreference::GetApplicationServerURL() + path + (path.find('?') == path.npos ? "?" : "&") +
                     QueryOf(page.query) + values;

    auto* const dialog =
        UiHost::Get().OpenDialog({.size = DialogSize::XL,
                                  .title = Text(std::string(page.title) + (isChanged ? "_Update" : "")),
                                  .layout = isNews ? DialogButtonLayout::NONE : DialogButtonLayout::CloseBtn,
                                  .onPushButton1 = callbacks.onButton1,
                                  .onPushButton2 = callbacks.onCancel,
                                  .onCloseStart = UnloadPage,
                                  .onClose = callbacks.onClose,
                                  .onCloseWithoutSelect = callbacks.onCancel,
                                  .tier = DialogTier::Notice});
    if (!dialog) return;
    openDialog = dialog;
    dialog->SetAnchors();
    if (callbacks.onDialogOpening) callbacks.onDialogOpening(*dialog);
    dialog->StartRoutine(LoadPage(dialog, url, isNews));
}
// Pages may show private data, so players who record or stream the screen are warned first.
void WebViewHelper::Open(WebViewType type, std::string values, const Callbacks& callbacks, std::string path) {
    VideoHostingUtil::CheckVideoHostingAndExecAction([=] { OpenNow(type, values, callbacks, path); });
}
void WebViewHelper::OpenGachaRateWebView(int ratePackId, int packCategory) {
    Open(Type::GACHARATE, "&pack_id=" + std::to_string(ratePackId) + "&pack_category=" + std::to_string(packCategory),
         {});
}
void WebViewHelper::OpenAnnounceWebView(std::string_view announceId, std::function<void(DialogBase&)> onDialogOpening) {
    Open(Type::ANNOUNCE, "&id=" + engine::EscapeForUrl(announceId), {.onDialogOpening = std::move(onDialogOpening)});
}
void WebViewHelper::OpenWebviewWithPageId(std::string_view pageId, bool isLimited) {
    Open(isLimited ? Type::LIMITED_INFO : Type::INFO, pageId.empty() ? "" : "&id=" + engine::EscapeForUrl(pageId), {},
         std::string(NewsPage));
}
void WebViewHelper::OpenWebViewDirectly(std::string_view path, bool isLimited) {
    Open(isLimited ? Type::LIMITED_INFO : Type::INFO, "", {}, std::string(path));
}
bool WebViewHelper::IsOpenWebViewDialog() { return openDialog && openDialog->IsOpen(); }
void WebViewHelper::CloseWebViewDialog() {
    if (IsOpenWebViewDialog()) std::exchange(openDialog, nullptr)->Close();
}
void JoinWebPages() { DialogActions::Get().closeWebPage = WebViewHelper::CloseWebViewDialog; }

void WebViewHelper::CreateOpenURLWindow(UrlType type) {
    switch (type) {
        case UrlType::POLICY:
            return UIManager::ShowDialogUrl(Text("OtherTop_0009"),
                                            CustomPreference::GetApplicationServerURL() +
                                                "information/policy?lang=" + CustomPreference::GetTextLanguage());
        case UrlType::RECOMMENDED_DEVICE:
            return UIManager::ShowDialogUrl(Text("Common_0134"), PageAddress("URL_RecommendedDevices"));
        case UrlType::GAME_GUIDE:
            return UIManager::ShowDialogUrl(Text("OtherTop_0021"), PageAddress("URL_0012"));
    }
}
}  // namespace quivel

/*
 * Connects the push service on the same game object with the game. Awake sets a first country,
 * listens for messages and asks for permission. Start launches a routine that waits for the
 * framework and then reports country, conversion and session, and each return from a pause sends
 * the session again. Messages received in the foreground are sorted by their first words and
 * passed to the callbacks in GameLink.
 */
#include "framework/device/pella_impl.h"

#include "engine/core/game_object.h"
#include "framework/device/native_plugin.h"
#include "framework/game_link.h"
#include "framework/toolbox.h"
#include "framework/util/language.h"
#include "framework/util/savedata_manager.h"

namespace quivel {
using namespace engine;

namespace {
// The beginnings of messages, in all languages of the game.
constexpr std::string_view aszInvitationPushLabels[] = {"【招待】",
                                                        "You have a match",
                                                        "You have a private match invitation",
                                                        "[초대]",
                                                        "【邀請】",
                                                        "Reçu 1 invitation",
                                                        "Hai un invito per un match",
                                                        "Ausstehende Einladung",
                                                        "invitado a una Batalla"};
constexpr std::string_view GatheringPushLabels[] = {"【ユーザー大会】",  "【玩家大赛】",    "【自訂賽事】",
                                                    "Player Tournament", "Tournoi privé :", "Privatturnier:",
                                                    "Torneo Privato:",   "[유저 대회]",     "Torneo privado:"};
// One for each language. English and simplified Chinese use the country of all others.
constexpr std::string_view countries[] = {"JP", "US", "KR", "US", "TW", "FR", "IT", "DE", "ES", "US"};

// Compares from the first byte, so brackets, case and spaces must match exactly, and a label
// further inside the message doesn't count.
bool BeginsWithOneOf(std::span<const std::string_view> labels, std::string_view message) {
    for (auto const label : labels)
        if (message.starts_with(label)) return true;
    return false;
}
}  // namespace

void PellaImpl::SetCountryUsingSaveData(IPushService& pellaScript) {
    std::string const language = SavedataManager().GetString(SavedataManager::PELLAGRIN_COUNTRY_KEY);
    // The number of the language is the index into countries, so that list must keep the order of
    // the language enum. Number 4, for example, gives "TW".
    pellaScript.UpdateCountry(std::string(countries[int(ToLanguage(language))]));
}

void PellaImpl::Awake() {
    gameObject().SurviveSceneLoads();
    auto* const plugin = gameObject().GetComponent<IPushService>();
    if (!plugin) return;
    // This overwrites the saved value at each launch, so SetCountryUsingSaveData finds "Jpn" until
    // other code stores another language.
    SavedataManager().SetString(SavedataManager::PELLAGRIN_COUNTRY_KEY, "Jpn");
    plugin->UpdateCountry("JP");
    // The lambda uses this component, so the subscription must not outlive it. Its token is
    // therefore held as a member.
    follows_ = plugin->onMessageInForeground.Follow([this](const std::string& message) { Receive(message); });
    plugin->RequestNotificationPermission();
}

void PellaImpl::Receive(const std::string& message) {
    auto const& game = GameLink::Get();
    auto const show = [&message](const std::function<void()>& home) {
        // The toast appears even if the game has set no callback. A message that fits neither list
        // shows nothing at all.
        NativePluginWrapper::ShowToast(message);
        if (home) home();
    };
    if (BeginsWithOneOf(aszInvitationPushLabels, message))
        show(game.receivedInvite);
    else if (BeginsWithOneOf(GatheringPushLabels, message))
        show(game.receivedGathering);
}

void PellaImpl::Start() {
    // Begin uses the push service without a null check, so it may only start when there is one.
    if (gameObject().GetComponent<IPushService>() && !isInitialized) StartRoutine(Begin(this));
}
// GameLink is read only after the framework has loaded. With an empty udid nothing is reported,
// but isInitialized is still set.
Routine PellaImpl::Begin(Ref<PellaImpl> self) {
    while (!Toolbox::isFrameWorkLoaded()) co_await NextFrame();
    auto const& game = GameLink::Get();
    if (std::string const udid = game.udid(); !udid.empty()) {
        auto& plugin = *self->gameObject().GetComponent<IPushService>();
        SetCountryUsingSaveData(plugin);
        plugin.SendConversion(udid);
        plugin.SendSession(std::to_string(game.viewerId()), udid);
    }
    self->isInitialized = true;
}
void PellaImpl::OnApplicationPause(bool paused) {
    auto* const plugin = gameObject().GetComponent<IPushService>();
    // Before the framework has loaded, a return from a pause sends nothing, because Begin sends
    // the first session itself.
    if (!paused && plugin && Toolbox::isFrameWorkLoaded())
        plugin->SendSession(std::to_string(GameLink::Get().viewerId()), GameLink::Get().udid());
}
}  // namespace quivel

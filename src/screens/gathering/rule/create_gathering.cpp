/*
 * Leads through a chain of dialogs to a new gathering: first the rules, then, if the owner plays
 * and decks must be entered, a confirmation and the choice of decks, and at the end the request.
 * The dialogs answer later, so the lambdas of the later steps keep their own copy of the rule. One
 * result code leads back to the start of the chain.
 */
#include "screens/gathering/rule/create_gathering.h"

#include "engine/core/log.h"
#include "game/dialog/error_dialog.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "screens/decks/multi_deck_select.h"
#include "screens/gathering/gathering_screen.h"
#include "screens/gathering/rule/rule_dialogs.h"
#include "screens/shared/texts.h"

namespace quivel {
constexpr int GATHERING_CREATE_OLD_TIME_ERROR = 5317;

static void Send(const GatheringRule& rule, std::vector<DeckPtr> decks) {
    // A type other than these two is logged and no request goes out.
    if (rule.Type != GatheringRule::eType::TOURNAMENT && rule.Type != GatheringRule::eType::FREE_BATTLE)
        return engine::LogError("大会方式が不正です " + std::to_string(int(rule.Type)));  // "invalid type"
    auto const engine = NetworkManager::Current();
    if (!engine) return;
    auto const task = GatheringCreateTask({rule, std::move(decks)});
    task->AddSkipOndriCheckResultCode(GATHERING_CREATE_OLD_TIME_ERROR);
    auto const made = [](auto) {
        GatheringUtility::ResetLatestReadChatMessageId();
        UIBase::Ui().ChangeViewScene(ViewScene::Gathering);
    };
    auto const refused = [](int code) {
        // Other codes get no handling here. For this one, closing the error dialog opens the rules
        // again.
        if (code != GATHERING_CREATE_OLD_TIME_ERROR) return;
        if (auto* const dialog = ErrorDialog::Dialog::Create(code)) dialog->OnClose.Add(CreateGathering);
    };
    engine->StartRoutine(NetworkManager::Connect(task, made, {}, refused));
}
static void ShowDeckListDialog(const GatheringRule& rule) {
    MultiDeckSelectDialog::Create(rule.DeckCount(), rule.BattleParameterInstance.DeckFormat, Text("Gathering_0026"),
                                  [rule](std::vector<DeckPtr> decks) { Send(rule, std::move(decks)); });
}
void CreateGathering() {
    GatheringCreateDialog::Open([](const GatheringRule& rule) {
        // Both flags must be set for the deck dialogs; otherwise the request goes out at once with
        // an empty deck list.
        if (!rule.IsOwnerEntryBattle || !rule.IsEntryDeckOnly) return Send(rule, {});
        UiHost::Get().OpenDialog({.title = Text("Gathering_0025"),
                                  .text = Text("Gathering_0021"),
                                  .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                                  .button1 = Text("Gathering_0022"),
                                  .onPushButton1 = [rule] { ShowDeckListDialog(rule); }});
    });
}
}  // namespace quivel

#include "screens/gathering/entry/entry_confirm.h"

#include "game/dialog/dialog_base.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "screens/decks/multi_deck_select.h"
#include "screens/gathering/gathering_screen.h"
#include "screens/gathering/rule/rule_dialogs.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
static void EntryGathering(const GatheringPtr& info, std::optional<std::vector<DeckPtr>> decks) {
    AskServer(GatheringEntryTask({info->Id, std::move(decks)}),
              [] {
                  GatheringUtility::ResetLatestReadChatMessageId();
                  UIBase::Ui().ChangeViewScene(ViewScene::Gathering);
              },
              {});
}
void GatheringEntryConfirm::Join(const GatheringPtr& info) {
    auto const& rule = info->Rule;
    if (!rule.IsEntryDeckOnly) return EntryGathering(info, {});
    auto const choose = [info] {
        auto const& rule = info->Rule;
        MultiDeckSelectDialog::Create(rule.DeckCount(), rule.BattleParameterInstance.DeckFormat, Text("Gathering_0026"),
                                      [info](std::vector<DeckPtr> decks) { EntryGathering(info, std::move(decks)); });
    };
    UiHost::Get().OpenDialog({.title = Text("Gathering_0025"),
                              .text = Text("Gathering_Join_0007"),
                              .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                              .button1 = Text("Gathering_0022"),
                              .onPushButton1 = choose});
}
static DialogBase* Show(const GatheringPtr& info) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return nullptr;
    dialog->SetSize(DialogSize::M);
    dialog->SetTitleLabel(Text("Gathering_Menu_0002"));
    FillDialog<GatheringRuleView>(*dialog, "UI/Gathering/Rule").SetGatheringInfo(*info);
    dialog->onPushButton1.Set([info] { GatheringEntryConfirm::Join(info); });
    dialog->isNotCloseWindowButton1 = true;  // if joining fails, the player can try again; otherwise all dialogs close
    return dialog;
}
void GatheringEntryConfirm::StartConfirm(const GatheringPtr& info) {
    auto* const dialog = Show(info);
    if (!dialog) return;
    dialog->SetButtonLayout(DialogButtonLayout::BlueBtn_CancelBtn);
    dialog->SetButtonText(Text("Gathering_Join_0003"));
}
void GatheringEntryConfirm::ShowInvitation(const GatheringPtr& info, std::function<void()> onReject) {
    auto* const dialog = Show(info);
    if (!dialog) return;
    dialog->SetButtonLayout(DialogButtonLayout::BlueBtn_RedBtn);
    dialog->SetButtonText(Text("Gathering_Join_0003"), Text("Gathering_Join_0004"));
    dialog->onPushButton2.Set(std::move(onReject));
}
}  // namespace quivel

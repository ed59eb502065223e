/*
 * Fills labels with the rules of a gathering and builds the owner's settings dialog around that
 * same view. SetGatheringInfo goes through SetRule and then adds what a bare rule lacks, such as
 * the id, the owner and the times. The settings dialog adds a stop button, which asks for
 * confirmation before it sends the request.
 */
#include "game/dialog/dialog_base.h"
#include "game/ui/ui_host.h"
#include "net/ask_server.h"
#include "screens/gathering/gathering_screen.h"
#include "screens/gathering/rule/rule_dialogs.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
// A label that the layout does not bind is an empty Ref and is skipped, so callers can set texts
// without knowing the layout.
static void Put(const engine::Ref<engine::Label>& label, std::string text) {
    if (label) label->text = std::move(text);
}

// Works from a rule and a number alone, so it also serves where no GatheringInfo exists. In a
// tournament the deck entry part is hidden, although its label is still filled.
void GatheringRuleView::SetRule(const GatheringRule& rule, int memberCount) {
    Put(_baseRule, GatheringUtility::RuleText(rule.BattleParameterInstance));
    Put(_memberCount, Text("Gathering_Information_0003", {memberCount, rule.MaxMember}));
    Put(_ownerIsEntryBattle,
        Text(rule.IsOwnerEntryBattle ? "Gathering_Information_0008" : "Gathering_Information_0009"));
    Put(_isDeckEntryLabel, Text(rule.IsEntryDeckOnly ? "Gathering_Information_0022" : "Gathering_Information_0023"));
    if (_isDeckEntryRoot) _isDeckEntryRoot->SetActive(!rule.IsTournament());
}
void GatheringRuleView::SetGatheringInfo(const GatheringInfo& info) {
    auto const& rule = info.Rule;
    SetRule(rule, info.CurrentMemberCount);
    Put(_baseType, GatheringUtility::GetGatheringTypeString(rule));
    Put(_id, info.Id);
    if (_ownerName) _ownerName->ShowPlain(info.OwnerInfo.Name);
    Put(_timeTitle, Text(rule.IsTournament() ? "Gathering_0009" : "Gathering_0012"));
    Put(_startTime, info.BattleStartTime);
    Put(_endTime, info.FinishTime);
    // A tournament shows just its start, and the key goes unused. Other types put start and end
    // into the text that the key names.
    auto const period = [&](std::string_view key) {
        return rule.IsTournament() ? info.BattleStartTime : Text(key, {info.BattleStartTime, info.FinishTime});
    };
    Put(_battlePeriodLabel, period("Gathering_Information_0005"));
    Put(_battlePeriodLabelSingleLine, period("Gathering_Information_0014"));
    Put(_ownerWatchBattle, Text(GatheringUtility::WatchText(rule.WatchSetting)));
    // The rest concerns the plate alone, so a label that is filled below this line would stay
    // empty in layouts without a plate.
    if (!_ownerPlate) return;
    _ownerPlate->InitializeBase(info.OwnerInfo);
    // The plate is filled at once and again when its files are loaded. The callback runs later, so
    // it copies the owner instead of referring to info, and checks that the plate still exists.
    files_.Load(_ownerPlate->FilesOf(info.OwnerInfo), [plate = _ownerPlate, owner = info.OwnerInfo] {
        if (plate) plate->InitializeBase(owner);
    });
}
// The rule text and the member count are the two labels bound without Optional.
void GatheringRuleView::Fields(engine::Binder& b) {
    b("baseRule", _baseRule), b("memberCount", _memberCount);
    b.Optional("baseType", _baseType), b.Optional("ownerName", _ownerName);
    b.Optional("ownerIsEntryBattle", _ownerIsEntryBattle), b.Optional("ownerWatchBattle", _ownerWatchBattle);
    b.Optional("timeTitle", _timeTitle), b.Optional("startTime", _startTime), b.Optional("endTime", _endTime);
    b.Optional("battlePeriod", _battlePeriodLabel), b.Optional("battlePeriodLine", _battlePeriodLabelSingleLine);
    b.Optional("deckEntryLabel", _isDeckEntryLabel), b.Optional("deckEntryRoot", _isDeckEntryRoot);
    b.Optional("gatheringId", _id), b.Optional("ownerPlate", _ownerPlate);
}

// ---- the owner's settings

class SettingContent : public engine::Component {
public:
    void Show(const GatheringInfo& info, DialogBase& dialog) {
        rule_->SetGatheringInfo(info);
        // The handler holds a Ref, not the plain reference, because it is passed on to callbacks
        // that can run after the dialog is gone.
        stopButton_->onClick.Set([dialog = engine::Ref(dialog)] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            AskToStop(dialog);
        });
    }
    void Fields(engine::Binder& b) override { b("ruleView", rule_), b("stopButton", stopButton_); }

private:
    // The request is sent from the first button of the confirmation. After success the settings
    // close, a message opens, and closing that message starts the way back.
    static void AskToStop(engine::Ref<DialogBase> settings) {
        auto const stop = [settings] {
            AskServer(GatheringInterruptTask(),
                      [settings] {
                          // The settings may have been closed while the request ran; the message
                          // opens in either case.
                          if (settings) settings->Close();
                          UiHost::Get().OpenDialog({.text = Text("Gathering_Information_0019"),
                                                    .onCloseStart = GatheringJoining::BackToMyPageForDrop});
                      },
                      {});
        };
        UiHost::Get().OpenDialog({.title = Text("Gathering_Information_0020"),
                                  .text = Text("Gathering_Information_0017"),
                                  .layout = DialogButtonLayout::RedBtn_CancelBtn,
                                  .button1 = Text("Gathering_Information_0018"),
                                  .button2 = Text("Common_0005"),
                                  .onPushButton1 = stop});
    }
    engine::Ref<GatheringRuleView> rule_;
    engine::Ref<engine::Button> stopButton_;
};
void GatheringSettingDialog::Create(const GatheringInfo& info) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return;
    dialog->SetSize(DialogSize::M);
    dialog->SetTitleLabel(Text("Gathering_Information_0012"));
    dialog->SetButtonLayout(DialogButtonLayout::CloseBtn);
    // The content is created inside the dialog first, and Show then fills it and connects its
    // button to that dialog.
    FillDialog<SettingContent>(*dialog, "UI/Gathering/Settings").Show(info, *dialog);
}
const engine::ComponentType& GatheringSettingType() { return engine::TypeOf<SettingContent>(); }
}  // namespace quivel

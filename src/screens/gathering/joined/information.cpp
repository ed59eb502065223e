// The gathering's rules, and its owner's message board.
#include "engine/device/device.h"
#include "game/dialog/dialog_base.h"
#include "game/dialog/input_dialog.h"
#include "game/ui/ui_host.h"
#include "screens/gathering/gathering_screen.h"
#include "screens/gathering/rule/rule_dialogs.h"
#include "screens/shared/brief_notice.h"
#include "screens/shared/texts.h"

namespace quivel {
// Shows the gathering's rules and the owner's message board, with extra buttons for the owner to
// edit the board and open the settings. Opening the category refreshes the gathering's state,
// fills the view from the result and then reports success through opened. EditBoard asks for a new
// text and passes the update to Do, along with a callback that reopens the form with what was
// typed.
class GatheringJoiningInfo : public GatheringCategoryBase {
public:
    void OpenCategory(Opened opened) override {
        Refresh(opened, WhenMoved::ShowBehind, [this, opened](const GatheringSelf& self) {
            Show(self.Info);
            opened(true);
        });
    }
    void Fields(engine::Binder& b) override {
        b("ruleView", _ruleView), b("boardText", _boardText), b("editBoardButton", _editBoardButton);
        b("idCopyButton", _idCopyButton), b("settingButton", _settingButton);
    }

private:
    void Show(const GatheringPtr& info) {
        _ruleView->SetGatheringInfo(*info);
        // An empty description only changes what the label shows. The gathering itself keeps the
        // empty string, which EditBoard receives later.
        if (info->Description.empty())
            _boardText->text = Text("Gathering_Information_NoBoard");
        else
            _boardText->ShowPlain(info->Description);
        _editBoardButton->gameObject().SetActive(info->IsOwner());
        _settingButton->gameObject().SetActive(info->IsOwner());
        auto const onClick = [](engine::Button& button, std::function<void()> run) {
            button.onClick.Set([run = std::move(run)] {
                UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
                run();
            });
        };
        // The form starts from the description and not from the label, so an empty board gives an
        // empty form instead of one that holds the placeholder text.
        onClick(*_editBoardButton, [this, info] { EditBoard(info->Description); });
        onClick(*_settingButton, [info] { GatheringSettingDialog::Create(*info); });
        onClick(*_idCopyButton, [info] {
            engine::Device::Get().SetClipboard(info->Id);
            CloseSoon(UiHost::Get().OpenDialog({.text = Text("Gathering_Information_0011")}));
        });
    }
    void EditBoard(const std::string& now) {
        constexpr int most = 120;
        auto* const dialog = InputDialog::Create(most, most);
        if (!dialog) return;
        dialog->SetTitleLabel(Text("Guild_Profile_0007"));
        auto& input = *InputDialog::Of(*dialog);
        input.SetInputText(now);
        input.SetTopLabelText("");
        input.SetBottomLabelText(Text("Common_0401", {most}));
        // The dialog's callback can run after this category is gone, so it holds a Ref and checks
        // it before each use.
        dialog->onPushButton1.Set([self = engine::Ref(*this), dialog] {
            auto const text = InputDialog::TextOf(*dialog);
            auto const again = [self, text] {  // the form opens again with the same text
                if (self) self->EditBoard(text);
            };
            if (self) self->Do(GatheringUpdateDescriptionTask(text), "Guild_Profile_0010", again);
        });
    }
    engine::Ref<GatheringRuleView> _ruleView;
    engine::Ref<engine::Label> _boardText;
    engine::Ref<engine::Button> _editBoardButton, _idCopyButton, _settingButton;
};
// Gives the row table a handle to the class, which therefore needs no declaration outside this
// file.
const engine::ComponentType& GatheringJoiningInfoType() { return engine::TypeOf<GatheringJoiningInfo>(); }
}  // namespace quivel

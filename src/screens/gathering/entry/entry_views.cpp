// Views for players who aren't in a gathering: entering a gathering's number, and the player's invitations.
#include "engine/device/device.h"
#include "game/dialog/dialog_base.h"
#include "game/dialog/id_input.h"
#include "game/ui/small_widgets.h"
#include "game/ui/ui_manager.h"
#include "game/ui/ui_util.h"
#include "game/widgets/simple_scroll_view.h"
#include "net/ask_server.h"
#include "screens/gathering/entry/entry_confirm.h"
#include "screens/gathering/gathering_screen.h"
#include "screens/home/footer.h"
#include "screens/people/user_plate.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

// Requests the gathering with this id and passes it to then. isGone runs only if the request fails
// with a nonzero result code; after a failure without a code, nothing is called.
static void Find(const std::string& id, std::function<void(const GatheringPtr&)> then,
                 std::function<void()> isGone = {}) {
    auto const task = GatheringGetInfoTask(id);
    // This holds a bare pointer to the task, so the task must still exist when the callback runs.
    // The result code is read at that moment, not when the request is sent.
    auto const failed = [raw = task.get(), isGone = std::move(isGone)] {
        if (raw->GetResultCode() && isGone) isGone();
    };
    AskServer(
        task, [answer = &task->answer, then = std::move(then)] { then(*answer); }, failed);
}

// Lets the player type or paste a gathering's number and look it up. The search button is grey
// while the number fails IsValid, so OnChangeInputId has to run after every change of the field.
class GatheringIDInput : public GatheringCategoryBase {
public:
    void OpenCategory(Opened opened) override {
        _idInput->onChange.Set([this] { OnChangeInputId(); });
        _searchButton->onClick.Set([this] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            Find(_idInput->Value(), GatheringEntryConfirm::StartConfirm);
        });
        _pasteButton->onClick.Set([this] { Paste(); });
        // Sets the button for what the field holds at the start, before any edit triggers
        // onChange.
        OnChangeInputId();
        opened(true);
    }
    void Fields(engine::Binder& b) override {
        b("idInput", _idInput), b("searchButton", _searchButton), b("pasteButton", _pasteButton);
    }

private:
    static bool IsValid(std::string_view id) { return UIUtil::IsValidIdDigits(id, GatheringRule::ID_NUMBER_OF_DIGIT); }
    void OnChangeInputId() { UIManager::SetObjectToGrey(_searchButton->gameObject(), !IsValid(_idInput->Value())); }
    void Paste() {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        auto const id = CopiedDigits(engine::Device::Get().Clipboard());
        // An unusable clipboard leaves the field as it was, so a number that the player has
        // already typed isn't lost.
        if (!IsValid(id)) return;
        _idInput->SetValue(id);
        OnChangeInputId();
    }
    Ref<UIInputQuivel> _idInput;
    Ref<engine::Button> _searchButton, _pasteButton;
};

// Lists the invitations that the player has received. The rows are drawn from invites_ by index,
// and each press leads through OpenInvite to a dialog that can join the gathering or reject the
// invitation.
class GatheringReceiveInviteList : public GatheringCategoryBase {
public:
    void OpenCategory(Opened opened) override {
        auto const task = GatheringGetReceiveInviteTask();
        AskServer(
            task,
            [self = Ref(*this), answer = &task->answer, opened] {
                // If the view is gone when the answer arrives, the answer is dropped and opened
                // isn't called.
                if (self) self->Show(std::move(*answer), opened);
            },
            [opened] { opened(false); });
    }
    void Fields(engine::Binder& b) override { b("list", list_), b("none", _inviteNoneRoot); }

private:
    void Show(std::vector<GatheringReceivedInvite> invites, const Opened& opened) {
        // Has to come before CreateScrollView, because fill and filesOf look up their rows in
        // invites_.
        invites_ = std::move(invites);
        Parent().Shell().SetNotification(GatheringJoining::INVITED, int(invites_.size()));
        if (auto* const footer = dynamic_cast<Footer*>(UIBase::Ui().Footer())) footer->UpdateBadges();
        _inviteNoneRoot->SetActive(invites_.empty());
        auto const fill = [this](int row, engine::GameObject& object) {
            auto const& invite = invites_[std::size_t(row)];
            auto& plate = *object.GetComponent<UserListViewPlate>();
            plate.Initialize(invite.Owner, Text("Gathering_Menu_0002"));
            // The plate gets its own copy of the invitation, so a press doesn't depend on what
            // invites_ holds by then.
            plate.OnAction = [this, invite](auto&) { OpenInvite(invite); };
        };
        auto const filesOf = [this](int row) {
            return list_->Original().GetComponent<UserListViewPlate>()->FilesOf(invites_[std::size_t(row)].Owner);
        };
        list_->CreateScrollView(int(invites_.size()), fill, filesOf, [opened] { opened(true); });
    }
    // Requests the gathering before showing it, because the list holds only its id. If the server
    // refuses with a code, the list is loaded again, since it may be out of date.
    void OpenInvite(const GatheringReceivedInvite& invite) {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        auto const show = [self = Ref(*this), id = invite.InviteId](const GatheringPtr& info) {
            GatheringEntryConfirm::ShowInvitation(info, [self, id] {
                if (self) self->AskToReject(id);
            });
        };
        Find(invite.GatheringId, show, [self = Ref(*this)] {
            if (self) self->Parent().ReOpenCurrentCategory();
        });
    }
    // Rejecting takes a second confirmation. Do then shows the notice and loads the list again, so
    // the rows and the number on the menu come from a new answer.
    void AskToReject(int id) {
        UiHost::Get().OpenDialog({.title = Text("Gathering_Menu_0004"),
                                  .text = Text("Gathering_Join_0005"),
                                  .layout = DialogButtonLayout::RedBtn_CancelBtn,
                                  .button1 = Text("Gathering_Join_0004"),
                                  .onPushButton1 = [self = Ref(*this), id] {
                                      if (self)
                                          self->Do(GatheringInviteRejectTask(std::to_string(id)),
                                                   "Gathering_Join_0006");
                                  }});
    }
    Ref<SimpleScrollViewUI> list_;
    Ref<engine::GameObject> _inviteNoneRoot;
    std::vector<GatheringReceivedInvite> invites_;
};
const engine::ComponentType& GatheringIDInputType() { return engine::TypeOf<GatheringIDInput>(); }
const engine::ComponentType& GatheringReceiveInviteListType() { return engine::TypeOf<GatheringReceiveInviteList>(); }
}  // namespace quivel

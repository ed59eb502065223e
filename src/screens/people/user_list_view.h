// A list from which the player selects somebody, in a dialog or as part of a screen:
//     UserListView::CreateDialog(
//         {.userList = people, .OnSelect = [](auto& person) { … }, .actionButtonLabel = invite});
#pragma once
#include "game/widgets/simple_scroll_view.h"
#include "screens/people/user_plate.h"

namespace quivel {
class DialogBase;

class UserListView : public engine::Component {
public:
    static constexpr std::string_view Layout = "UI/People/UserListView";
    struct Param {
        std::vector<UserInfoBase> userList;
        std::function<void(const UserInfoBase&)> OnSelect;
        std::string actionButtonLabel;
        std::function<void(UserListViewPlate&, const UserInfoBase&)> PlateCustomize = {};  // called for each plate
    };
    static UserListView* CreateDialog(Param, std::string_view layout = Layout);  // null while an error blocks dialogs
    static UserListView& CreateView(engine::GameObject& parent, Param, std::string_view layout = Layout);
    void SetPanelDepth(int depth) { list_->ScrollView().GetPanel().depth = depth; }
    engine::Ref<DialogBase> Dialog;  // the dialog around the list; null if it's part of a screen
    void Fields(engine::Binder& b) override { b("list", list_); }

private:
    void Initialize(Param);
    engine::Ref<SimpleScrollViewUI> list_;
    Param param_;
    std::shared_ptr<void> loading_;  // shows the indicator until the first rows are visible
};

// A dialog about one player, with their plate. The caller sets the texts and actions of the buttons.
class UserDataDialog : public engine::Component {
public:
    static constexpr std::string_view Layout = "UI/People/UserDataDialog";
    static UserDataDialog* Create(const UserInfoBase& user, std::string_view dialogTitle);  // null after an error
    void SetDiscriptionLabel(std::string_view text) { _inviteView->SetDiscriptionLabel(text); }
    engine::Ref<DialogBase> Dialog;
    void Fields(engine::Binder& b) override { b("inviteView", _inviteView); }

private:
    engine::Ref<GuildUserDataDialog> _inviteView;
    AssetGroup files_;
};
}  // namespace quivel

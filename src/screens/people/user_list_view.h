// People to choose from, in a dialog or as a part of a screen:
//     UserListView::CreateDialog({.userList = people, .OnSelect = [](auto& person) { … }, .actionButtonLabel =
//     invite});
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
        std::function<void(UserListViewPlate&, const UserInfoBase&)> PlateCustomize = {};  // each time one is filled
    };
    static UserListView* CreateDialog(Param, std::string_view layout = Layout);  // none while a blocking error is up
    static UserListView& CreateView(engine::GameObject& parent, Param, std::string_view layout = Layout);
    void SetPanelDepth(int depth) { list_->ScrollView().GetPanel().depth = depth; }
    engine::Ref<DialogBase> Dialog;  // that holds it; none: a screen does
    void Fields(engine::Binder& b) override { b("list", list_); }

private:
    void Initialize(Param);
    engine::Ref<SimpleScrollViewUI> list_;
    Param param_;
    std::shared_ptr<void> loading_;  // the indicator, until the first rows are seen
};

// What another player is asked or told about, with his plate. The caller gives the buttons their texts and actions.
class UserDataDialog : public engine::Component {
public:
    static constexpr std::string_view Layout = "UI/People/UserDataDialog";
    static UserDataDialog* Create(const UserInfoBase& user, std::string_view dialogTitle);  // likewise
    void SetDiscriptionLabel(std::string_view text) { _inviteView->SetDiscriptionLabel(text); }
    engine::Ref<DialogBase> Dialog;
    void Fields(engine::Binder& b) override { b("inviteView", _inviteView); }

private:
    engine::Ref<GuildUserDataDialog> _inviteView;
    AssetGroup files_;
};
}  // namespace quivel

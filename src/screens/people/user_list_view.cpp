/*
 * Builds the list of players and the dialog about a single player from layout templates, and names
 * the component and template types that these screens use. The create functions obtain the dialog
 * or parent first, then instantiate the layout and fill it last, since filling uses the widgets
 * bound in it. Pictures may arrive late: the list is told which files each row needs, while the
 * single-player dialog loads them itself and then fills its plate again.
 */
#include "screens/people/user_list_view.h"

#include "engine/core/templates.h"
#include "game/dialog/dialog_base.h"
#include "game/ui/ui_host.h"
#include "game/widgets/center_loading.h"
#include "screens/people/id_field.h"
#include "screens/people/list_or_none.h"
#include "screens/people/user_action_plate.h"
#include "screens/rows.h"

namespace quivel {
using engine::GameObject;

// Instantiates a layout inside a dialog and returns its main component. The layout must carry a
// `Content` component, because the result is dereferenced unchecked, and `Content` needs a
// `Dialog` field for the link back.
template <class Content>
static Content& PutInto(DialogBase& dialog, std::string_view layout) {
    auto& object = engine::MakeTemplate(layout);
    dialog.SetObj(object);
    object.SetLayer(dialog.gameObject().layer, true);
    object.SetActive(true);
    auto& content = *object.GetComponent<Content>();
    content.Dialog = dialog;
    return content;
}

// ---- a list of players
UserListView* UserListView::CreateDialog(Param param, std::string_view layout) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return nullptr;
    dialog->SetSize(DialogSize::M);
    dialog->SetButtonLayout(DialogButtonLayout::CloseBtn);
    auto& view = PutInto<UserListView>(*dialog, layout);
    // Needs the list from the layout, so it can't be done before `PutInto`.
    dialog->AddVScrollBar(view.list_->ScrollView());
    view.Initialize(std::move(param));
    return &view;
}
UserListView& UserListView::CreateView(GameObject& parent, Param param, std::string_view layout) {
    auto& object = engine::MakeTemplate(layout, &parent);
    object.SetLayer(parent.layer, true);
    object.SetActive(true);
    auto& view = *object.GetComponent<UserListView>();
    view.Initialize(std::move(param));
    return view;
}
void UserListView::Initialize(Param param) {
    // Stored before the list is created, because the row callbacks look up their player in
    // `param_` by index.
    param_ = std::move(param);
    loading_ = ShowCenterLoading();
    auto const fill = [this](int row, GameObject& object) {
        auto const& user = param_.userList[std::size_t(row)];
        auto& plate = *object.GetComponent<UserListViewPlate>();
        plate.Initialize(user, param_.actionButtonLabel);
        // A line separates rows, so the last has none: with three players, rows 0 and 1 get it and
        // row 2 doesn't.
        plate.SetUnderLine(row + 1 < int(param_.userList.size()));
        plate.OnAction = param_.OnSelect;
        // Comes last, so it can override what was set above, such as the action or the button's
        // visibility.
        if (param_.PlateCustomize) param_.PlateCustomize(plate, user);
    };
    auto const filesOf = [this](int row) {
        // Which files are needed depends on the pictures that the plate's layout binds and on its
        // emblem size, so a plate has to be asked, here the list's original.
        return list_->Original().GetComponent<UserListViewPlate>()->FilesOf(param_.userList[std::size_t(row)]);
    };
    list_->CreateScrollView(int(param_.userList.size()), fill, filesOf, [this] { loading_ = nullptr; });
}

// ---- a single player
UserDataDialog* UserDataDialog::Create(const UserInfoBase& user, std::string_view dialogTitle) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return nullptr;
    dialog->SetSize(DialogSize::S);
    dialog->SetTitleLabel(dialogTitle);
    // Only a default: `AskAndDo`, for instance, sets its own layout afterwards.
    dialog->SetButtonLayout(DialogButtonLayout::BlueBtn_CancelBtn);
    auto& self = PutInto<UserDataDialog>(*dialog, Layout);
    auto& plate = *self._inviteView;
    plate.SetUserData(user);
    // The plate was just filled with the pictures already loaded, and this fills it again once the
    // rest are there. The player is copied, because the caller's object may be gone by then.
    self.files_.Load(plate.FilesOf(user), [&plate, user] { plate.SetUserData(user); });
    return &self;
}

std::vector<engine::TemplateRow> FriendScreens();

ScreenRows PeopleRows() {
    using engine::TypeOf;
    ScreenRows rows{.components = {{"GuildUserDataDialog", &TypeOf<GuildUserDataDialog>()},
                                   {"IdField", &TypeOf<IdField>()},
                                   {"ListOrNone", &TypeOf<ListOrNone>()},
                                   {"UserActionPlate", &TypeOf<UserActionPlate>()},
                                   {"UserListViewPlate", &TypeOf<UserListViewPlate>()},
                                   {"UserPlateBase", &TypeOf<UserPlateBase>()},
                                   {"UserSimplePlate", &TypeOf<UserSimplePlate>()}},
                    .templates = {{UserListView::Layout, &TypeOf<UserListView>()},
                                  {UserDataDialog::Layout, &TypeOf<UserDataDialog>()}}};
    // Adds the templates of the friend screens, so one call returns them together with those
    // above.
    for (auto const& row : FriendScreens()) rows.templates.push_back(row);
    return rows;
}
}  // namespace quivel

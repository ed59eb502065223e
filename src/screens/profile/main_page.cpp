/*
 * Shows the player's general data and runs the dialogs that change name, emblem, degree and
 * country. Create connects the buttons and prepares the pickers once, then Init fills the pickers
 * and draws the page. Each change follows the same path: a dialog gives the new value, a request
 * sends it, and the reply's callback stores it in PlayerStaticData before Redraw reads it back
 * from there. The callbacks hold a checked reference to the page, because a reply can arrive after
 * the page is gone.
 */
#include <algorithm>

#include "engine/device/device.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "framework/device/video_hosting.h"
#include "game/dialog/dialog_base.h"
#include "game/dialog/input_dialog.h"
#include "game/pickers/picker_dialogs.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/degree_helper.h"
#include "game/widgets/grouped_number.h"
#include "masterdata/master.h"
#include "masterdata/player_static_data.h"
#include "net/engine/network_manager.h"
#include "net/requests/account/user_tasks.h"
#include "net/requests/home/home_tasks.h"
#include "screens/profile/profile.h"
#include "screens/ranking/master_menu.h"
#include "screens/ranking/rank_records.h"
#include "screens/shared/brief_notice.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;
using Type = AssetLoadPathType;

// Builds the callback that receives a texture. The picture is tested first because it may be gone
// by then, and an empty texture hides it rather than leaving the old one visible.
static std::function<void(Ref<engine::Texture>)> ShownOn(Ref<engine::Picture> picture) {
    return [picture](Ref<engine::Texture> texture) {
        if (!picture) return;
        picture->mainTexture = texture;
        picture->alpha = texture ? 1 : 0;
    };
}

void MainPage::Create() {
    // Gives a button the confirm sound followed by its action, so the handlers below don't play it
    // themselves.
    auto const opens = [](engine::Button& button, std::function<void()> open) {
        button.onClick.Add([open = std::move(open)] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            open();
        });
    };
    opens(*copyButton, [] {
        // The clipboard gets the complete id, whereas the label on the page shows what
        // GetUserIDHidden makes of it.
        engine::Device::Get().SetClipboard(std::to_string(PlayerStaticData::UserViewerID()));
        CloseSoon(UiHost::Get().OpenDialog({.text = Text("Profile_0015")}));
    });
    opens(*nameButton, [this] { ChangeName(); });
    opens(*emblemButton, [this] { ChangeEmblem(); });
    opens(*degreeButton, [this] { ChangeDegree(); });
    opens(*countryButton, [this] { ChangeCountry(); });
    opens(*rankingButton, [] { UiHost::Get().ChangeViewScene(ViewScene::Ranking); });
    opens(*rankListButton, [] { ProfileRankList::Create(ProfileRankList::DisplayType::Default); });
    opens(*masterButton, [] { MasterMenu::Open({Format::Rotation, Format::Unlimited}); });
    // The pickers are set up here, before Init adds items to them.
    _emblemSelection->Initialize();
    _degreeSelection->Initialize();
    _countrySelection->Create();
}
void MainPage::Init(int totalWinCount) {
    winNum->text = GroupedNumber(totalWinCount);
    // Master rank in either format is enough to keep the master button from being greyed.
    bool const isMaster =
        PlayerStaticData::IsMasterRank(Format::Rotation) || PlayerStaticData::IsMasterRank(Format::Unlimited);
    UIManager::SetObjectToGrey(masterButton->gameObject(), !isMaster);
    rotationRank->Init(Format::Rotation);
    unlimitedRank->Init(Format::Unlimited);
    userId->text = VideoHostingUtil::GetUserIDHidden(PlayerStaticData::UserViewerID());
    InitEmblemSelection();
    InitDegreeSelection();
    InitCountrySelection();
    Redraw();
}
// Draws only what the player can change here, and takes it all from PlayerStaticData. A new value
// must therefore be stored before this is called, or the old one is drawn again.
void MainPage::Redraw() {
    userName->ShowPlain(PlayerStaticData::UserName());
    officialUserIcon->SetActive(PlayerStaticData::IsOfficialUserDisplay);
    PlayerStaticData::UserEmblemTexture().AttachTexture(ShownOn(emblem), int(PlayerStaticData::EmblemTexSize::M));
    PlayerStaticData::UserCountryTexture().AttachTexture(ShownOn(country), int(PlayerStaticData::CountryTexSize::M));
    // The returned files are kept in a member, where the next Redraw replaces them.
    degreeFiles_ = DegreeHelper::LoadInstant(*degree, PlayerStaticData::UserDegreeID(), DegreeHelper::MIDDLE);
}

// ---- selection dialogs
void MainPage::InitEmblemSelection() {
    auto const master = Master::Current();
    _emblemSelection->ClearItems();
    for (auto& [id, category] : master->EmblemCategoryIdDic) _emblemSelection->AddSeries(id, category.Name);
    // Only acquired emblems are listed, unlike the degrees below, which also show locked ones.
    for (auto* row : master->EmblemMgr.GetAcquiredList()) {
        // The key is the id in decimal, which Change later parses back into a number.
        auto const id = std::to_string(row->Id);
        // The flag for new items is read from the row whenever the picker asks, not copied while
        // filling. Displaying the item calls UnsetNew for its id.
        _emblemSelection->AddItem({._key = id,
                                   ._series = row->CategoryId,
                                   ._loadTexturePaths = {GetAssetTypePath(id, Type::Emblem_M, false)},
                                   ._fetchTexturePath = GetAssetTypePath(id, Type::Emblem_M, true),
                                   ._name = row->Name,
                                   ._isNewFunc = [row] { return row->IsNew; },
                                   ._onDisplayAction = [id = row->Id] { Master::Current()->EmblemMgr.UnsetNew(id); }});
    }
    _emblemSelection->SelectItemWithKey(std::to_string(PlayerStaticData::UserEmblemID()));
}
void MainPage::InitDegreeSelection() {
    auto const master = Master::Current();
    _degreeSelection->ClearItems();
    for (auto& [id, category] : master->DegreeCategoryIdDic) _degreeSelection->AddSeries(id, category.Name);
    for (auto& row : master->DegreeMgr.GetList()) {
        bool const isOwned = row.IsAcquired();
        // A special degree stays out of the list until the player owns it, so its existence isn't
        // revealed as a locked item. A degree that isn't enabled in the current language is left
        // out even if owned.
        if ((row.IsSpecial && !isOwned) || !row.IsEnableInCurrentLanguage()) continue;
        // A degree that isn't owned can't be selected and shows the sprite in place of a texture,
        // so no texture paths are filled in for it.
        FilteringImageSelection::ItemData item{
            ._key = std::to_string(row.Id),
            ._series = row.CategoryId,
            ._isSelectable = isOwned,
            ._isDisplaySprite = !isOwned,
            ._name = row.Name,
            ._isNewFunc = [&row] { return row.IsNew; },
            ._onDisplayAction = [id = row.Id] { Master::Current()->DegreeMgr.UnsetNew(id); }};
        if (isOwned) {
            item._loadTexturePaths = DegreeHelper::GetDegreeResourceList(int(row.Id), DegreeHelper::MIDDLE);
            item._fetchTexturePath = DegreeHelper::GetDegreePath(int(row.Id), DegreeHelper::MIDDLE, true);
            item._texts = {row.Name};  // on the title's ribbon
        } else {
            // Locked degrees carry this text where owned ones carry their name.
            item._texts = {Text("Profile_0030")};
        }
        _degreeSelection->AddItem(std::move(item));
    }
    _degreeSelection->SelectItemWithKey(std::to_string(PlayerStaticData::UserDegreeID()));
}
void MainPage::InitCountrySelection() {
    auto const master = Master::Current();
    _countrySelection->Reset();
    // The category of the first row is reused for the item without a country, so that both appear
    // in the same group. An empty country list gives an empty category.
    auto const first = master->CountryList.empty() ? "" : master->CountryList[0].categoryText;
    // This item has no picture file to load, so it shows a sprite and a text instead.
    _countrySelection->AddItem({._key = "", ._isDisplaySprite = true, ._texts = {Text("Profile_0017")}}, first);
    for (auto& row : master->CountryList)
        _countrySelection->AddItem({._key = row.countryId,
                                    ._loadTexPath = GetAssetTypePath(row.countryId, Type::Country_M, false),
                                    ._fetchTexPath = GetAssetTypePath(row.countryId, Type::Country_M, true)},
                                   row.categoryText);
    // Selecting the current country returns its page, and the picker is opened on that page.
    _countrySelection->SetDisplayPage(_countrySelection->SelectItemWithKey(PlayerStaticData::UserCountryCode()));
}

// ---- changes
// The player selects another item of their collection. Afterwards the dialog always shows the current item, even if the
// request failed.
template <class Id>
void MainPage::Change(Ref<FilteringImageSelection> picker, std::string_view titleTextId, Id (*now)(),
                      TaskPtr (*update)(Id), void (*keep)(Id)) {
    auto* const dialog = CreateFilteringImageSelectionDialog(*picker, titleTextId);
    if (!dialog) return;
    // Holds the picker and a plain function pointer but not the page, so it can still run after
    // the page is gone. now() is called at that moment and gives the value stored by then.
    auto const reselect = [picker, now] {
        if (picker) picker->SelectItemWithKey(std::to_string(now()));
    };
    dialog->onPushButton1.Set([=, self = Ref(this)] {
        auto const id = ParseNumber<Id>(picker->GetSelectedItemKey());
        // With no valid selection, or with the item already in use, no request is sent.
        if (!id || *id == now()) return;
        UiHost::Get().Run(NetworkManager::Connect(
            update(*id),
            [=](auto&&...) {
                // The order matters: keep stores the new id, and both reselect and Redraw read the
                // stored one. Run earlier, they would bring back the old item.
                keep(*id);
                reselect();
                if (self) self->Redraw();
            },
            [reselect](auto&&...) { reselect(); }));
    });
    // Closing the dialog puts the selection back on the current item, so a choice that was only
    // tried out doesn't show up next time.
    dialog->onCloseWithoutSelect.Set(reselect);
}
// Emblem ids travel as 64-bit numbers and degree ids as int, which is why Change takes the id type
// as a template argument. The lambdas capture nothing, since Change accepts plain function
// pointers.
void MainPage::ChangeEmblem() {
    using Id = std::int64_t;
    Change<Id>(
        _emblemSelection, "Profile_0004", [] { return Id(PlayerStaticData::UserEmblemID()); },
        [](Id id) -> TaskPtr { return EmblemUpdateTask(id); }, [](Id id) { PlayerStaticData::SetUserEmblemID(id); });
}
void MainPage::ChangeDegree() {
    Change<int>(
        _degreeSelection, "Profile_0006", [] { return int(PlayerStaticData::UserDegreeID()); },
        [](int id) -> TaskPtr { return DegreeUpdateTask(id); }, [](int id) { PlayerStaticData::SetUserDegreeID(id); });
}
// Follows the same steps as Change, but written out, because country codes are strings and this
// picker is of a different type that also needs its page set.
void MainPage::ChangeCountry() {
    auto* const dialog = CreateImageSelectionDialog(*_countrySelection, "Profile_0005", DialogSize::M);
    if (!dialog) return;
    auto const reselect = [self = Ref(this)] {
        if (self)
            self->_countrySelection->SetDisplayPage(
                self->_countrySelection->SelectItemWithKey(PlayerStaticData::UserCountryCode()));
    };
    dialog->onPushButton1.Set([this, reselect] {
        auto const code = _countrySelection->GetSelectedItemKey();
        // No selection, or the current country again, sends nothing.
        if (!code || *code == PlayerStaticData::UserCountryCode()) return;
        UiHost::Get().Run(NetworkManager::Connect(
            CountryCodeSetTask(*code),
            [self = Ref(this), code = *code, reselect](auto&&...) {
                // Stored first, since reselect and Redraw both read the code from
                // PlayerStaticData.
                PlayerStaticData::SetUserCountryCode(code);
                reselect();
                if (self) self->Redraw();
            },
            [reselect](auto&&...) { reselect(); }));
    });
    dialog->onCloseWithoutSelect.Set(reselect);
}
// Official players can hide their badge. Returns whether the setting has changed. If so, it is sent to the server
// first, and one message reports both changes.
static bool ChangeOfficialMark(bool isShown, std::string message, std::function<void()> done) {
    // For an ordinary player or an unchanged setting, neither done nor the message is used, and
    // the caller has to report its own change.
    if (!PlayerStaticData::IsOfficialUser || isShown == PlayerStaticData::IsOfficialUserDisplay) return false;
    UiHost::Get().Run(NetworkManager::Connect(
        OfficialMarkDisplayTask(isShown), [isShown, message = std::move(message), done = std::move(done)](auto&&...) {
            // Set before done(), which redraws the page and reads this flag for the badge.
            PlayerStaticData::IsOfficialUserDisplay = isShown;
            done();
            UiHost::Get().OpenDialog({.text = message});
        }));
    // Means that the request has been started, not that it has succeeded.
    return true;
}
void MainPage::ChangeName() {
    constexpr int Typed = 24, Kept = 12;
    auto* const dialog = InputDialog::Create(Typed, Kept);
    if (!dialog) return;
    dialog->SetTitleLabel(Text("Profile_0007"));
    auto& input = *InputDialog::Of(*dialog);
    input.SetTopLabelText(Text("Title_0002"));
    // The hint takes its number from the same constant as the dialog's limit, so the two can't
    // drift apart.
    input.SetBottomLabelText(Text("Title_0024", {std::to_string(Kept)}));
    input.SetInputText(PlayerStaticData::UserName());
    if (PlayerStaticData::IsOfficialUser) {
        input.EnableToggleDisplay();
        input.SetToggleChecked(PlayerStaticData::IsOfficialUserDisplay);
        // Replaces the hint set above, as official players get a different text together with the
        // toggle.
        input.SetBottomLabelText(Text("Profile_0035"));
    }
    dialog->onPushButton1.Set([self = Ref(this), dialog] {
        auto const name = InputDialog::TextOf(*dialog);
        // Name and toggle are read now and copied into the callbacks, so the reply doesn't depend
        // on the dialog.
        bool const hasMark = InputDialog::Of(*dialog)->ToggleChecked();
        auto const redraw = [self] {
            if (self) self->Redraw();
        };
        // An empty or unchanged name is not sent, but the badge setting may still have been
        // changed, so it is handled alone with its own message.
        if (name.empty() || name == PlayerStaticData::UserName()) {
            ChangeOfficialMark(hasMark, Text("Profile_0036"), redraw);
            return;
        }
        UiHost::Get().Run(NetworkManager::Connect(NameUpdateTask(name), [redraw, name, hasMark](auto&&...) {
            PlayerStaticData::SetUserName(name);
            redraw();
            auto const message = Text("Profile_0014", {engine::Label::Plain(name)});
            // If the badge changes too, its reply shows this message after both changes. Otherwise
            // it is shown right here, so a successful change of name is reported once.
            if (!ChangeOfficialMark(hasMark, message, redraw)) UiHost::Get().OpenDialog({.text = message});
        }));
    });
}
void MainPage::Fields(engine::Binder& b) {
    b("emblem", emblem), b("country", country), b("degree", degree), b("userName", userName), b("winNum", winNum);
    b("userId", userId), b("copyButton", copyButton), b("nameButton", nameButton), b("degreeButton", degreeButton);
    b("emblemButton", emblemButton), b("countryButton", countryButton), b("emblemSelection", _emblemSelection);
    b("degreeSelection", _degreeSelection), b("countrySelection", _countrySelection), b("rankingButton", rankingButton);
    b("rankListButton", rankListButton), b("masterButton", masterButton);
    b("officialUserIcon", officialUserIcon), b("rotationRank", rotationRank), b("unlimitedRank", unlimitedRank);
}
}  // namespace quivel

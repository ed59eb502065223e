/*
 * Shows the player's battles in a scrolling dialog and starts the chosen one from records on the
 * device or from the server's answer. OpenReplays requests the list and CreateList builds the
 * dialog; a tapped row closes it and calls Play, which leads to Begin and StartBattle, or to a
 * message that opens the list again. ChooseReplay uses the same dialog twice, for the list and for
 * a confirmation with a single row, and hands the battle to its caller without playing it. The
 * server's answers are read from shared Data members, so that code runs only as a callback of the
 * request.
 */
#include "screens/replay/replay_dialog.h"

#include <cstdlib>

#include "battle/view/replay/kept_replays.h"
#include "battle/view/watch/watch_data_handler.h"
#include "game/decks/class_chara_prm.h"
#include "game/decks/deck_data.h"
#include "game/decks/my_rotation.h"
#include "game/dialog/dialog_base.h"
#include "game/formats/format_behavior.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_host.h"
#include "game/ui/ui_util.h"
#include "game/widgets/center_loading.h"
#include "game/widgets/convert_time.h"
#include "game/widgets/simple_scroll_view.h"
#include "net/account/certification.h"
#include "net/ask_server.h"
#include "net/requests/data.h"
#include "screens/home/my_page_menu.h"
#include "screens/people/user_plate.h"
#include "screens/rows.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
namespace {
using engine::Ref;
using Item = ReplayInfoItem;

// Replays on this device may be closed for maintenance. Then the server's are used.
bool IsOnDevice(const Item& item) {
    using enum NetworkDefine::MAINTENANCE_TYPE;
    // There are two switches: one closes every format, the other spares Rotation. With only the
    // second one on, a Rotation battle can still be played from the device, while the others go to
    // the server.
    bool const isClosed = Data::IsMaintenance(NEWREPLAY_ALL) ||
                          (Data::IsMaintenance(NEWREPLAY_EXCLUDE_ROTATION) && item.BattleFormat != Format::Rotation);
    return !isClosed && battle::HasReplay(item.BattleId);
}

// ---- starting a replay, and returning to the list
void Begin(const Item& item, ReplayDetailInfo info, std::shared_ptr<const battle::StoredReplay> records, WayBack back) {
    // info is a copy, so these changes don't reach the shared answer that StartPlayReplay may have
    // been given. The result and the mode come from the list's item; without a BattleParameter,
    // info keeps its own mode.
    info.is_win = item.IsWin;
    if (item.BattleParameter) {
        info.is_two_pick = item.BattleParameter->IsTwoPick();
        info._battleType = item.BattleParameter->ConvertClientBattleType();
    }
    Data::SetCurrentFormat(item.BattleFormat);
    auto setup = info.SetUp();
    // This must come before the move in the next line, which leaves records null.
    setup.Mode.IsNewReplayBattle = records != nullptr;
    setup.Replay = std::move(records);
    // Without records from the device, the battle is fed from the server's play_list through a
    // watch handler. Exactly one of Replay and Watched is set here.
    if (!setup.Replay) {
        setup.Watched = std::make_shared<battle::WatchDataHandler>(info.viewer_id);
        setup.Watched->OnBattleReceived(info.play_list);
        setup.Watched->IsWin = info.is_win;
    }
    setup.Back = std::make_shared<WayBack>(std::move(back));
    StartBattle(std::move(setup));
}
WayBack ToTheList() {
    WayBack back{.How = MyPageMenu::CreateMyPageChangeParam(MyPageMenu::OTHER_INDEX, true)};
    // The list was closed when the battle was chosen, so it is requested anew once the menu is
    // back.
    back.How.OnFinishChangeView = OpenReplays;
    return back;
}
void TellThatItCantBeSeen() {
    // Closing the message opens the list again, because it was already closed before Play.
    UiHost::Get().OpenDialog({.title = Text("Dia_Replay_001"), .text = Text("Dia_Replay_004"), .onClose = OpenReplays});
}
void Play(const Item& item) {
    // If the stored replay can't be read after all, the code falls through to the server's copy.
    if (IsOnDevice(item))
        if (auto kept = battle::ReadReplay(item.BattleId))
            return Begin(item, std::move(kept->Info), std::move(kept->Records), ToTheList());
    // The answer arrives after Play has returned, so the callback holds its own copy of item and
    // not the reference.
    AskServer(
        ReplayDetailTask(Certification::ViewerId(), item.BattleId),
        [item] {
            // Holding the shared answer in told keeps it alive while the battle is set up from it.
            auto const told = Data::ReplayBattleInfo.Share();
            if (!told || !StartPlayReplay(item, *told, ToTheList())) TellThatItCantBeSeen();
        },
        OpenReplays);
}

// ---- a battle in the list
class ReplayContentView final : public UserPlateBase {
public:
    // Static, so that the dialog can work out which files a row needs before that row exists.
    // SetData uses the same function, so both see the same opponent.
    static UserInfoBase OpponentOf(const Item& item) {
        UserInfoBase user;
        user.Name = item.OpponentName;
        // The ids come as text; text that doesn't start with a number gives 0.
        user.EmblemId = std::atoll(item.OpponentEmblemId.c_str());
        user.CountryCode = item.OpponentCountryCode;
        user.DegreeId = std::atoi(item.OpponentDegreeId.c_str());
        return user;
    }
    // Set OnPlay and buttonText first, since both are read here to set up the button.
    void SetData(const Item& item) {
        InitializeBase(OpponentOf(item));
        // In formats with two classes, the second icon takes the place of the class name.
        bool const hasTwo = DeckData::UseSubClass(item.BattleFormat);
        _classIconSprite->spriteName = ClassCharaPrm::GetIconSpriteName(item.OpponentClassId);
        _subClassIconSprite->gameObject().SetActive(hasTwo);
        if (hasTwo) _subClassIconSprite->spriteName = ClassCharaPrm::GetIconSpriteName(item.OpponentSubClassId);
        _classNameLabel->gameObject().SetActive(!hasTwo);
        _classNameLabel->text = DeckData::GetClassName(item.OpponentClassId, item.OpponentRotationId.value_or(""));
        ClassCharaPrm::SetClassLabelSetting(*_classNameLabel, item.OpponentClassId);
        // This comes after the name and its style are set, because the icons are placed by the
        // printed width of the label. Null still has an effect: it removes old icons and restores
        // the label's width.
        ShowBonuses(hasTwo ? nullptr : MyRotationAllInfo::Current().Get(item.OpponentRotationId.value_or("")));

        auto const type = item.BattleParameter ? UIUtil::GetBattleTypeName(item.BattleParameter->BattleType) : "";
        _descriptionLabel->text =
            Text("Dia_Replay_002", {type, ClassCharaPrm::GetNameText(item.ClassId),
                                    ConvertTime::ToLocal(item.BattleStartTime, ConvertTime::FORMAT::TIME_DATE_SHORT)});
        _winLabel->gameObject().SetActive(item.IsWin);
        _loseLabel->gameObject().SetActive(!item.IsWin);
        ShowFormat(item);
        // Marks battles that would be played from the server, but only where the button has no
        // text of its own.
        _oldReplayLabel->gameObject().SetActive(buttonText.empty() && !IsOnDevice(item));
        if (!buttonText.empty()) _button->gameObject().GetComponentInChildren<engine::Label>(true)->text = buttonText;
        // Calling an empty OnPlay would throw, so the button is hidden when there is none.
        _button->gameObject().SetActive(bool(OnPlay));
        _button->onClick.Set([this] { OnPlay(); });
    }
    std::function<void()> OnPlay;  // if empty, the battle can only be viewed here
    std::string buttonText;        // if "", the button starts the replay
    void Fields(engine::Binder& b) override {
        UserPlateBase::Fields(b);
        b("descriptionLabel", _descriptionLabel), b("classNameLabel", _classNameLabel);
        b("classIconSprite", _classIconSprite), b("subClassIconSprite", _subClassIconSprite);
        b("winLabel", _winLabel), b("loseLabel", _loseLabel);
        b("formatIconSprite", _formatIconSprite), b("formatLabel", _formatLabel), b("abilityIcon", _abilityIcon);
        b("oldReplayLabel", _oldReplayLabel), b("button", _button);
    }

private:
    // Shows the bonuses of the opponent's custom rotation, after the class.
    void ShowBonuses(const std::shared_ptr<const MyRotationInfo>& rotation) {
        constexpr int CLASS_LABEL_ORIGINAL_WIDTH = 237, CLASS_LABEL_AND_ICON_GAP = 4, ABILITY_ICON_WIDTH = 25;
        // The exchange empties the member and gives the old icons to the loop, so a plate that is
        // filled again doesn't keep the bonuses of its previous battle.
        for (auto const& icon : std::exchange(_abilityIcons, {}))
            if (icon) icon->gameObject().Destroy();
        int const count = rotation ? int(rotation->Abilities.size()) : 0;
        // Three bonuses take 4 + 25 * 3 = 79, which leaves 158 for the name. The width is worked
        // out from the original 237 each time, so repeated calls don't shrink the label further.
        int const room = count ? CLASS_LABEL_AND_ICON_GAP + ABILITY_ICON_WIDTH * count : 0;
        _classNameLabel->width = CLASS_LABEL_ORIGINAL_WIDTH - room;
        if (!count) return;
        auto at = _classNameLabel->gameObject().LocalPosition();
        // Icons follow the printed text, or the label's edge if the text is longer. With 3 bonuses
        // and a name 100 wide, they are at 116.5, 141.5 and 166.5 from the label. With a name that
        // fills all 158, the last is at 224.5 and ends at 237, the original width.
        at.x += std::min(_classNameLabel->PrintedSize().x, float(_classNameLabel->width)) + CLASS_LABEL_AND_ICON_GAP +
                ABILITY_ICON_WIDTH / 2.0f;
        for (auto const& bonus : rotation->Abilities) {
            auto& icon = engine::Instantiate(*_abilityIcon, &gameObject());
            icon.spriteName = bonus.IconName();
            icon.gameObject().SetLocalPosition(at);
            icon.gameObject().SetActive(true);
            _abilityIcons.emplace_back(icon);
            at.x += ABILITY_ICON_WIDTH;
        }
    }
    void ShowFormat(const Item& item) {
        auto const [name, icon] = FormatOf(item);
        _formatLabel->text = name;
        // Cube and Chaos, for example, have a name but no icon.
        _formatIconSprite->gameObject().SetActive(!icon.empty());
        _formatIconSprite->spriteName = icon;
    }
    Ref<engine::Label> _descriptionLabel, _classNameLabel, _winLabel, _loseLabel, _formatLabel, _oldReplayLabel;
    Ref<engine::Sprite> _classIconSprite, _subClassIconSprite, _formatIconSprite, _abilityIcon;
    std::vector<Ref<engine::Sprite>> _abilityIcons;
    Ref<engine::Button> _button;
};

class ReplayDialog final : public engine::Component {  // "UI/Replay/ReplayDialog"
public:
    // What one dialog offers. An empty onChosen makes rows without a button; an empty buttonText
    // leaves the button's own text.
    struct Choice {
        std::vector<Item> items;
        std::string buttonText;
        std::function<void(const Item&, Ref<DialogBase> list)> onChosen;
    };
    static void Create(DialogSpec how, Choice choice) {
        auto* const dialog = UiHost::Get().OpenDialog(how);
        if (!dialog) return;
        auto& self = FillDialog<ReplayDialog>(*dialog, "UI/Replay/ReplayDialog");
        // SetupContents reads choice_, and its callbacks look up rows in it later, so it is set
        // first and the items must not change afterwards.
        self.choice_ = std::move(choice);
        self.SetupContents(*dialog);
    }
    static void CreateList() {
        // If there is no answer to share, the list is empty and the dialog shows the label for
        // that.
        auto const told = Data::ReplayInfo.Share();
        Create({.size = DialogSize::XL, .title = Text("OtherTop_0033"), .layout = DialogButtonLayout::CloseBtn},
               {told ? told->Items : std::vector<Item>(), "", [](const Item& item, Ref<DialogBase> list) {
                    // The list is closed before Play, since Play starts a battle or opens a new
                    // list.
                    if (list) list->CloseWithoutSelect();
                    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE_TRANS);
                    Play(item);
                }});
    }
    void Fields(engine::Binder& b) override { b("list", list_), b("noReplayLabel", _noReplayLabel); }

private:
    void SetupContents(DialogBase& dialog) {
        int const count = int(choice_.items.size());
        _noReplayLabel->SetActive(count == 0);
        if (!count) return;
        // The dialog stays hidden behind the loading sign until the scroll view reports that it is
        // ready. An empty list returns above, so it is never hidden.
        dialog.SetDisp(false);
        dialog.AddVScrollBar(list_->ScrollView());
        loading_ = ShowCenterLoading();
        auto const fill = [this, dialog = Ref(dialog)](int row, engine::GameObject& plate) {
            auto& view = plate.NeedComponent<ReplayContentView>();
            auto const& item = choice_.items[std::size_t(row)];
            view.buttonText = choice_.buttonText;
            // The row keeps copies of the item and the callback. The dialog is passed as a Ref, so
            // the callback can test whether it still exists.
            if (choice_.onChosen) view.OnPlay = [item, dialog, chosen = choice_.onChosen] { chosen(item, dialog); };
            view.SetData(item);
        };
        auto const filesOf = [this](int row) {
            // The template row is asked for the files, as no plate has been filled for this row
            // yet.
            return list_->Original().NeedComponent<ReplayContentView>().FilesOf(
                ReplayContentView::OpponentOf(choice_.items[std::size_t(row)]));
        };
        list_->CreateScrollView(count, fill, filesOf, [this, dialog = Ref(dialog)] {
            // Letting go of the handle ends the loading sign. The dialog may have been closed in
            // the meantime, hence the test.
            loading_ = nullptr;
            if (dialog) dialog->SetDisp(true);
        });
    }
    Ref<SimpleScrollViewUI> list_;
    Ref<engine::GameObject> _noReplayLabel;
    Choice choice_;
    std::shared_ptr<void> loading_;
};
}  // namespace

ReplayFormat FormatOf(const ReplayInfoItem& item) {
    auto const& kind = item.BattleParameter;
    // Sealed is tested before Two Pick. A battle without a BattleParameter is named by its
    // BattleFormat, and Two Pick kinds other than Cube and Chaos get the general name at the end.
    if (kind && kind->IsSealed()) return {Text("BattleName_Sealed"), "icon_sealed_s"};
    if (!kind || !kind->IsTwoPick())
        return {FormatBehaviorManager::GetFormatName(item.BattleFormat),
                UIUtil::GetFormatSmallSpriteName(item.BattleFormat)};
    if (kind->TwoPickFormat == TwoPickFormat::Cube) return {Text("RoomBattle_0113"), ""};
    if (kind->TwoPickFormat == TwoPickFormat::Chaos) return {Text("Chaos_FormatName"), ""};
    return {Text("Battle_0004"), "icon_2pick"};
}
void OpenReplays() { AskServer(ReplayInfoTask(), ReplayDialog::CreateList, {}); }
void ChooseReplay(std::vector<ReplayInfoItem> items, std::string question, std::string buttonText,
                  std::function<void(const ReplayInfoItem&)> onConfirmed) {
    // Everything is captured by value, because both dialogs outlive this function.
    auto const confirm = [=](const ReplayInfoItem& item, Ref<DialogBase> list) {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        ReplayDialog::Create({.size = DialogSize::XL,
                              .title = question,
                              .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                              .button1 = buttonText,
                              .onPushButton1 =
                                  [=] {
                                      // Only confirming closes the list; after a cancel, the
                                      // player can select another battle from it.
                                      if (list) list->CloseWithoutSelect();
                                      onConfirmed(item);
                                  }},
                             {{item}, "", {}});
    };
    ReplayDialog::Create(
        {.size = DialogSize::XL, .title = Text("OtherTop_0033"), .layout = DialogButtonLayout::CloseBtn},
        {std::move(items), buttonText, confirm});
}
bool StartPlayReplay(const ReplayInfoItem& item, const ReplayDetailInfo& info, WayBack back) {
    // Tested before Begin, so a missing replay changes neither the current format nor anything
    // else.
    if (!info.play_list.Has("playlist")) return false;
    Begin(item, info, nullptr, std::move(back));
    return true;
}

ScreenRows ReplayRows() {
    using engine::TypeOf;
    // The template's key must be the same path that ReplayDialog::Create passes to FillDialog.
    return {
        .components = {{"ReplayContentView", &TypeOf<ReplayContentView>()}, {"ReplayDialog", &TypeOf<ReplayDialog>()}},
        .templates = {{"UI/Replay/ReplayDialog", &TypeOf<ReplayDialog>()}}};
}
}  // namespace quivel

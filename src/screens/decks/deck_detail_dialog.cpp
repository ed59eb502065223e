/*
 * Shows one deck and lets the player change its name, leader and sleeve or turn it into a code. A
 * change takes one path: a button opens a dialog, its confirm handler drops an unchanged choice,
 * the table in `changes_` builds the request, and Change sends it. The local deck and the view are
 * updated after the server has accepted, and Changed then informs the caller. While a request
 * runs, isChanging_ makes the four buttons do nothing. The sleeve picker is filled at the start,
 * the leader picker when it is first opened.
 */
#include "screens/decks/deck_detail_dialog.h"

#include <algorithm>

#include "framework/assets/asset_paths.h"
#include "framework/custom_preference.h"
#include "framework/data/numbers.h"
#include "game/decks/last_deck.h"
#include "game/dialog/dialog_base.h"
#include "game/dialog/input_dialog.h"
#include "game/formats/format_behavior.h"
#include "game/game_assets.h"
#include "game/pickers/filtering_image_selection.h"
#include "game/pickers/image_selection.h"
#include "game/pickers/picker_dialogs.h"
#include "game/player/player_holdings.h"
#include "game/ui/ui_manager.h"
#include "masterdata/master.h"
#include "net/ask_server.h"
#include "net/requests/decks/deck_tasks.h"
#include "net/requests/gathering/gathering_tasks.h"
#include "screens/decks/deck_code.h"
#include "screens/home/my_page_menu.h"
#include "screens/shared/brief_notice.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;
using Type = AssetLoadPathType;

static constexpr int CHARACTER_NAME_SMALL_SIZE = 31;

// With isFetch false this gives the path that an AssetGroup loads, with true the path under which
// the loaded texture is then fetched. Both must be made from the same id.
static std::string SkinOf(int id, bool isFetch) {
    return GetAssetTypePath(std::to_string(id), Type::ClassCharaSkinThumbnail, isFetch);
}
// The id first passes through GetExistingSleeveId, so the path belongs to the id which that
// returns and not necessarily to the one passed in.
static std::string SleeveOf(std::int64_t id, bool isFetch) {
    return GetAssetTypePath(std::to_string(GameAssets::GetExistingSleeveId(id)), Type::SleeveTexture, isFetch);
}

// ---- requests by owner of the deck

using Event = const std::shared_ptr<ConventionDeckList>&;
using Deck = const DeckData&;
// These lambdas become plain function pointers, so they can't capture anything and must stand in
// the order of the fields in DeckChanges. The player's own decks are addressed by id and format;
// the event is ignored.
constexpr DeckChanges DeckChanges::Own{
    [](Deck d, Event, const std::string& name) -> TaskPtr { return DeckNameUpdateTask(d.GetDeckID(), name, d.Format); },
    [](Deck d, Event, std::int64_t id) -> TaskPtr { return DeckUpdateSleeveTask(d.GetDeckID(), id, d.Format); },
    [](Deck d, Event, int id) -> TaskPtr { return DeckLeaderSkinUpdateTask(d.GetDeckID(), id, d.Format); },
    [](Deck d, Event, const std::vector<int>& ids) {
        // No TaskPtr return type here, unlike above: the field wants a shared AnsweredTask<int>,
        // because ChangeSkin reads the drawn leader from the answer.
        return DeckRandomLeaderSkinUpdateTask(d.Format, d.GetDeckID(), ids);
    }};
// Decks of an event are addressed by the event's list and the deck id. The format isn't sent.
constexpr DeckChanges DeckChanges::OfEvent{
    [](Deck d, Event e, const std::string& name) -> TaskPtr {
        return DeckConventionNameUpdateTask({e}, d.GetDeckID(), name);
    },
    [](Deck d, Event e, std::int64_t id) -> TaskPtr { return DeckConventionUpdateSleeveTask({e}, d.GetDeckID(), id); },
    [](Deck d, Event e, int id) -> TaskPtr { return DeckConventionLeaderSkinUpdateTask({e}, d.GetDeckID(), id); },
    [](Deck d, Event e, const std::vector<int>& ids) {
        return DeckConventionRandomLeaderSkinUpdateTask({e}, d.GetDeckID(), ids);
    }};
// Here the deck id alone is enough to address the deck.
constexpr DeckChanges DeckChanges::OfGathering{
    [](Deck d, Event, const std::string& name) -> TaskPtr { return GatheringUpdateDeckName(d.GetDeckID(), name); },
    [](Deck d, Event, std::int64_t id) -> TaskPtr { return GatheringUpdateDeckSleeve(d.GetDeckID(), id); },
    [](Deck d, Event, int id) -> TaskPtr { return GatheringUpdateDeckLeaderSkin(d.GetDeckID(), id); },
    [](Deck d, Event, const std::vector<int>& ids) {
        return GatheringUpdateDeckRandomLeaderSkinTask(d.GetDeckID(), ids);
    }};

// Call this once per dialog: the click handlers are added, not replaced, so a second call would
// make each button act twice.
void DeckDetailDialog::Initialize(DeckPtr deck, std::shared_ptr<LeaderGreeting> greeting,
                                  std::function<void()> onDeckUpdateSuccess, std::shared_ptr<ConventionDeckList> of) {
    _deck = std::move(deck);
    _conventionDeckList = std::move(of);
    // An event's list overrides the table set by SetEnteredForGathering. Without a list,
    // `changes_` keeps what was set before this call.
    if (_conventionDeckList) changes_ = &DeckChanges::OfEvent;
    greeting_ = std::move(greeting);
    _onDeckUpdateSuccess = std::move(onDeckUpdateSuccess);
    _deckNameLabel->ShowPlain(_deck->GetDeckName());
    _costCurve->Initialize(FormatBehaviorManager::Create(_deck->Format, _conventionDeckList)->CardMasterId());
    // Without a card list the curve stays as its Initialize left it.
    if (_deck->GetCardIdList()) _costCurve->Refresh(*_deck->GetCardIdList());
    UIManager::SetObjectToGrey(_deckCodeCreateButton->gameObject(), !_deck->GetDeckIsComplete());
    // Wraps an action so that a click during a running request is dropped without a sound.
    // Otherwise a second change could be built from a deck that the first is about to alter.
    auto const opens = [this](engine::Button& button, void (DeckDetailDialog::*open)()) {
        button.onClick.Add([this, open] {
            if (isChanging_) return;
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            (this->*open)();
        });
    };
    opens(*_deckNameEditButton, &DeckDetailDialog::Rename);
    opens(*_deckCodeCreateButton, &DeckDetailDialog::CreateCode);
    opens(*_skinChangeButton, &DeckDetailDialog::ChangeSkin);
    opens(*_sleeveChangeButton, &DeckDetailDialog::ChangeSleeve);
    // Both pickers must be set up before items are added. BuildSleeves does that below, BuildSkins
    // only in ChangeSkin.
    _skinSelection->Create();
    _sleeveSelection->Initialize();
    if (auto const language = CustomPreference::GetTextLanguage(); language == "Kor" || language == "Cht")
        _skinInfo->SetCharacterNameHeight(CHARACTER_NAME_SMALL_SIZE);
    UpdateSkin();
    UpdateSleeve();
    BuildSleeves();
}
// Sends one request at a time. If it fails, nothing changes.
void DeckDetailDialog::Change(TaskPtr task, std::function<void()> onSuccess) {
    // Both outcomes clear the flag, or the buttons would stay dead after a failure. Since `self`
    // is checked before onSuccess runs, the callbacks passed in here may use a plain `this`. The
    // flag is cleared first, so the buttons already work again when onSuccess opens something.
    isChanging_ = true;
    AskServer(
        std::move(task),
        [self = Ref(this), onSuccess = std::move(onSuccess)] {
            if (!self) return;
            self->isChanging_ = false;
            onSuccess();
        },
        [self = Ref(this)] {
            if (self) self->isChanging_ = false;
        });
}
// Call it after the deck object has its new values, because the caller's callback may read them.
// Only the player's own decks are remembered as last selected; those of an event or a gathering
// are not.
void DeckDetailDialog::Changed() {
    if (changes_ == &DeckChanges::Own) LastDeck::SaveLastSelectDeck(_deck->GetDeckID(), false, false, _deck->Format);
    if (_onDeckUpdateSuccess) _onDeckUpdateSuccess();
}

// ---- the name
void DeckDetailDialog::Rename() {
    auto* const dialog = InputDialog::Create(UIManager::CHARALIMIT_INPUT_DECKNAME, UIManager::CHARALIMIT_FIX_DECKNAME);
    if (!dialog) return;
    dialog->SetTitleLabel(Text("Card_0011"));
    auto& input = *InputDialog::Of(*dialog);
    input.SetInputText(_deck->GetDeckName());
    input.SetTopLabelText(Text("Card_0012"));
    input.SetBottomLabelText(Text("Common_0401", {UIManager::CHARALIMIT_FIX_DECKNAME}));
    // `self` tells whether this dialog still exists when the button is pressed; `this` is only
    // used after that check.
    dialog->onPushButton1.Set([this, self = Ref(this), dialog] {
        auto const name = InputDialog::TextOf(*dialog);
        // An empty or unchanged name sends no request.
        if (!self || name.empty() || name == _deck->GetDeckName()) return;
        Change(changes_->rename(*_deck, _conventionDeckList, name), [this, name] {
            _deck->SetDeckName(name);
            _deckNameLabel->ShowPlain(name);
            CloseSoon(UiHost::Get().OpenDialog({.title = Text("Dia_DeckEdit_003_Title"), .text = Text("Card_0014")}));
            Changed();
        });
    });
}

// ---- the deck code
void DeckDetailDialog::CreateCode() {
    // The format decides what goes into the code: a second class only where the rules use one, a
    // rotation id only for MyRotation. Other formats leave these fields at their defaults. Sending
    // through Change blocks the buttons meanwhile, but as the deck itself stays the same, Changed
    // isn't called.
    auto const& rules = FormatBehaviorManager::GetDefaultBehaviour(_deck->Format);
    DeckCodeParam param{
        .clan = _deck->GetDeckClassID(), .deck_format = rules.DeckCodeType(), .cardID = *_deck->GetCardIdList()};
    if (rules.UseSubClass()) param.sub_clan = _deck->GetDeckSubClassID();
    if (_deck->Format == Format::MyRotation) param.rotation_id = _deck->MyRotationId;
    auto const task = GenerateDeckCodeTask(param);
    Change(task, [raw = task.get()] { ShowDeckCode(raw->answer); });
}

// ---- the leader
void DeckDetailDialog::UpdateSkin() {
    _skinRandomIcon->SetActive(_deck->IsVisibleRandomIcon());
    _skinInfo->InitClassByDeckData(*_deck);
    int const id = _deck->GetSkinId(false);
    // The picture stays transparent until its file is loaded, so the previous leader isn't shown
    // beside the new name. If no texture is found, it remains transparent.
    _skinTexture->alpha = 0;
    // The callback holds the picture and the id instead of the dialog, so it fetches exactly the
    // file that was requested here.
    skinFile_.Load({SkinOf(id, false)}, [picture = _skinTexture, id] {
        if (!picture) return;
        picture->mainTexture = GameAssets::Load<engine::Texture>(SkinOf(id, true));
        picture->alpha = picture->mainTexture ? 1 : 0;
    });
}
void DeckDetailDialog::BuildSkins() {
    // std::exchange returns the old value: the first call gets false and builds, later calls get
    // true and leave.
    if (std::exchange(areSkinsBuilt_, true)) return;
    auto& selection = *_skinSelection;
    int const classId = _deck->GetDeckClassID();
    // Copies the deck's ids into the list that the picker edits, so the deck keeps its own list
    // until the server accepts the change.
    auto& forChance = *leaders_.ForChance = *_deck->SelectRandomSkinIdList;
    // A 0 in the list is replaced by the skin id of the character found for the class. If that id
    // is 5, {0, 12} becomes {12}, then {12, 5} and, sorted, {5, 12}. Sorting matters, because
    // ChangeSkin compares the lists element by element. If no character is found, the 0 is just
    // dropped.
    if (std::erase(forChance, 0))
        if (auto const* chara = PlayerHoldings::Current().GetCharaPrmByClassId(classId, true)) {
            forChance.push_back(chara->skin_id);
            std::ranges::sort(forChance);
        }
    // The key "0" comes back from the picker as skin id 0 in ChangeSkin.
    selection.AddItem({._key = "0", ._isDisplaySprite = true, ._texts = {Text("Profile_0017"), Text("Card_0182")}});
    leaders_.Offer(selection, classId);
}
void DeckDetailDialog::ChangeSkin() {
    BuildSkins();
    // The picker is built once but opened often, so the deck's present choice is selected anew
    // each time, and the page that holds it is shown.
    _skinSelection->SetDisplayPage(
        _skinSelection->SelectItemWithKey(_deck->IsSkinRandom ? std::string(LeaderChoice::SKIN_SELECTED_RANDOM_KEY)
                                                              : std::to_string(_deck->GetRawSkinId())));
    auto* const dialog = CreateImageSelectionDialog(*_skinSelection, "Profile_0029", DialogSize::L);
    if (!dialog) return;
    dialog->onCloseWithoutSelect.Set(leaders_.Undo());
    dialog->onPushButton1.Set([this, self = Ref(this)] {
        auto const key = self ? _skinSelection->GetSelectedItemKey() : std::nullopt;
        if (!key) return;
        // Used by both branches below. The deck is updated first, because Changed, the picture and
        // the greeting read from it. Choosing a single leader leaves the list for random choice
        // untouched.
        auto const changed = [this](int skinId, bool isRandom, std::vector<int> ids) {
            _deck->SetSkinId(skinId);
            _deck->IsSkinRandom = isRandom;
            if (isRandom) *_deck->SelectRandomSkinIdList = std::move(ids);
            Changed();
            UpdateSkin();
            if (greeting_) greeting_->Play(_deck->GetSkinId(false));
        };
        if (*key == LeaderChoice::SKIN_SELECTED_RANDOM_KEY) {
            // A copy, so that later edits in the picker can't alter what was sent.
            auto const ids = *leaders_.ForChance;
            if (ids.empty())
                return void(
                    UiHost::Get().OpenDialog({.title = Text("Profile_0029"), .text = Text("Profile_NoLeaders")}));
            if (_deck->IsSkinRandom && *_deck->SelectRandomSkinIdList == ids) return;
            auto const task = changes_->changeSkins(*_deck, _conventionDeckList, ids);
            // The server draws one leader from `ids`; its answer becomes the skin id, while the
            // whole list is kept for later draws.
            return Change(task, [changed, ids, raw = task.get()] { changed(raw->answer, true, ids); });
        }
        // A key that isn't a number counts as 0, like the first item.
        int const id = ParseInt(*key).value_or(0);
        // Both conditions are needed: if the deck draws at random and currently has leader 7,
        // choosing 7 as the fixed leader is still a change.
        if (!_deck->IsSkinRandom && id == _deck->GetRawSkinId()) return;
        Change(changes_->changeSkin(*_deck, _conventionDeckList, id), [changed, id] { changed(id, false, {}); });
    });
}

// ---- the sleeve
void DeckDetailDialog::UpdateSleeve() {
    auto const id = _deck->GetDeckSleeveID();
    // Both pictures get the same texture. The refs are copied into the callback, so it works
    // without the dialog and skips pictures that are gone.
    sleeveFile_.Load({SleeveOf(id, false)}, [pictures = _sleeveTextureList, id] {
        for (auto const& picture : pictures)
            if (picture) picture->mainTexture = GameAssets::Load<engine::Texture>(SleeveOf(id, true));
    });
}
void DeckDetailDialog::BuildSleeves() {
    auto& selection = *_sleeveSelection;
    auto const& master = *Master::Current();
    // The series are added before the sleeves that refer to them by category id.
    for (auto const& [id, category] : master.SleeveCategoryIdDic) selection.AddSeries(id, category.Name);
    // The item callbacks look the sleeve up by id when they run and keep no pointer into the
    // master data. Displaying an item removes its new mark.
    for (auto const* sleeve : master.SleeveMgr.GetAcquiredList())
        selection.AddItem({._key = std::to_string(sleeve->Id),
                           ._series = sleeve->CategoryId,
                           ._loadTexturePaths = {SleeveOf(sleeve->Id, false)},
                           ._fetchTexturePath = SleeveOf(sleeve->Id, true),
                           ._name = sleeve->Name,
                           ._isNewFunc = [id = sleeve->Id] { return Master::Current()->SleeveMgr.Get(id)->IsNew; },
                           ._onDisplayAction = [id = sleeve->Id] { Master::Current()->SleeveMgr.UnsetNew(id); }});
    selection.SelectItemWithKey(std::to_string(_deck->GetDeckSleeveID()));
}
void DeckDetailDialog::ChangeSleeve() {
    // Selects the deck's sleeve again, because an earlier visit may have ended on another one
    // without confirming.
    _sleeveSelection->SelectItemWithKey(std::to_string(_deck->GetDeckSleeveID()));
    auto* const dialog = CreateFilteringImageSelectionDialog(*_sleeveSelection, "Card_0146");
    if (!dialog) return;
    dialog->onPushButton1.Set([this, self = Ref(this)] {
        // If the dialog is gone or the selected key gives no number, `id` is empty and nothing is
        // sent.
        auto const id = self ? ParseNumber<std::int64_t>(_sleeveSelection->GetSelectedItemKey()) : std::nullopt;
        if (!id || *id == _deck->GetDeckSleeveID()) return;
        Change(changes_->changeSleeve(*_deck, _conventionDeckList, *id), [this, id = *id] {
            _deck->SetDeckSleeveID(id);
            MyPageMenu::SetEnableReloadCard();
            Changed();
            UpdateSleeve();
        });
    });
}

// Each string names the part of the layout that fills the member, so a renamed part has to be
// renamed here too.
void DeckDetailDialog::Fields(engine::Binder& b) {
    b("deckNameLabel", _deckNameLabel), b("deckNameEditButton", _deckNameEditButton);
    b("deckCodeCreateButton", _deckCodeCreateButton), b("skinChangeButton", _skinChangeButton);
    b("sleeveChangeButton", _sleeveChangeButton), b("skinTexture", _skinTexture),
        b("sleeveTextureList", _sleeveTextureList);
    b("skinRandomIcon", _skinRandomIcon), b("skinInfo", _skinInfo), b("costCurve", _costCurve);
    b("skinSelection", _skinSelection), b("sleeveSelection", _sleeveSelection);
}
}  // namespace quivel

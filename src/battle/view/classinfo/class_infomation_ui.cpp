/*
 * Builds the class panels of one side of a battle and runs what they share: the hand count, the
 * press, the message and the signs on cards. The controller's Make turns a list of class ids into
 * panels by way of two maker tables. It registers the events of a panel before it loads the
 * layout, so handlers must cope with a panel that isn't there yet. A press calls the derived
 * ShowOther and then ShowAlert, and the release hides both. Signs and messages are created on
 * first use, then kept and switched on and off.
 */
#include "battle/view/classinfo/class_infomation_ui.h"

#include <algorithm>

#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/sides/battle_player_view.h"
#include "framework/data/numbers.h"
#include "framework/util/player_prefs_wrapper.h"
#include "framework/util/system_text.h"
#include "game/game_mgr.h"
#include "game/global/places.h"
#include "game/player/side_leader.h"
#include "game/prefab_mgr.h"
#include "game/ui/small_widgets.h"
#include "game/ui/ui_manager.h"
#include "masterdata/master.h"

namespace battle {
using engine::Vec3;

// Read from the preferences at each call, so a changed setting takes effect the next time the hand
// count is shown.
static bool IsAlwaysShown() {
    return quivel::PlayerPrefsWrapper::GetBool(quivel::PlayerPrefsWrapper::SHOW_PANEL_ALWAYS);
}
// The prefab must be loaded before it's cloned. A path without a layout throws here, so callers
// can use the result without a test. The copy takes the parent's layer.
engine::GameObject& ClassInfomationUIBase::CopyOf(const std::string& path, engine::GameObject& parent) {
    auto& prefabs = quivel::GameMgr::GetIns()->GetPrefabMgr();
    prefabs.Load(path);
    auto* const made = prefabs.CloneObjectToParent(path, parent);
    if (!made) throw std::runtime_error("there is no layout " + path);
    if (auto* ui = quivel::UIManager::GetInstance()) ui->AttachAtlas(*made, true);
    made->SetLayer(parent.layer, true);
    return *made;
}

// ---- creation
std::unique_ptr<ClassInfomationUIBase> ClassInfomationUIBase::Make(ShownBattle& battle, BattlePlayerBase& player,
                                                                   Order order, int classId) {
    // The opponent's Witch panel can't be pressed, because it would reveal the hand. It is only shown beside a second
    // class.
    bool const isPlain = classId == int(quivel::ClanType::WITCH) && !player.IsPlayer && order.totalInfoNum < 2;
    // Both tables have eight slots and are indexed with classId - 1, so the class must be checked
    // before the lookup. An id of 0, which an unreadable piece of the order table gives, would
    // wrap to a huge index.
    if (quivel::CardBasePrm::ClanTypeIsUseable(quivel::ClanType(classId)) && !isPlain)
        for (auto const makers : {ClassCounters(), ClassCardSigns()})
            if (auto const make = makers[std::size_t(classId - 1)]) return make(battle, player, order);
    // The plain panel still carries the hand count if it's the first of its side.
    return std::make_unique<ClassInfomationUIBase>(battle, player, order);
}
// Decks with two classes, and game modes that mix more, have the panels that the tables list.
std::vector<int> ClassesShownFor(const ShownBattle& battle, bool isPlayer) {
    auto const master = quivel::Master::Current();
    std::vector<int> ids;
    // The opponent gets no entry from this table, so the rules below decide there. For the player,
    // "3|5" gives the ids 3 and 5, and such a list comes before every later rule.
    if (auto const* own = isPlayer ? master->ClassInfomationOrder.Find(battle.GetBattle().ChaosId) : nullptr)
        quivel::ForEachPiece(*own, "|", [&](std::string_view id) { ids.push_back(quivel::ParseInt(id).value_or(0)); });
    if (!ids.empty()) return ids;
    auto const leader = battle.Leader(isPlayer);
    int main = leader.ClassId();
    if (isPlayer && battle.GetBattle().IsPuzzleQuest)  // puzzles define the class of their cards
        for (auto const& puzzle : master->PuzzleQuestDataList)
            if (puzzle.Id == battle.SetUp().PuzzleId && puzzle.BattleData) main = int(puzzle.BattleData->Player.Class);
    int const sub = battle.SetUp().Side(isPlayer).SubClassId;
    // A pair of classes without an entry, or with an empty one, falls back to the main class
    // alone.
    if (leader.HasSecondClass())
        if (auto const both = master->GetCrossOverClassInfoListOrNull(main, sub); both && !both->empty()) return *both;
    return {main};
}
std::unique_ptr<ClassInformationUIController> ClassInformationUIController::Make(ShownBattle& battle,
                                                                                 BattlePlayerBase& player,
                                                                                 engine::GameObject& parent) {
    auto const classes = ClassesShownFor(battle, player.IsPlayer);
    // Worked out before the loop, because every panel gets it in its order, also one that stands
    // ahead of the cemetery panel.
    bool const hasGrave = std::ranges::count(classes, int(quivel::ClanType::NECRO)) > 0;
    std::vector<std::unique_ptr<ClassInfomationUIBase>> list;
    // The size before the insertion gives the order number, so two classes get 1 of 2 and 2 of 2.
    for (int const id : classes)
        list.push_back(
            ClassInfomationUIBase::Make(battle, player, {int(list.size()) + 1, int(classes.size()), hasGrave}, id));
    for (auto& each : list) {
        each->SetUpEvent();
        each->LoadResources(parent);
    }
    return std::make_unique<ClassInformationUIController>(std::move(list));
}

// ---- loading
void ClassInfomationUIBase::LoadResources(Object& parent) {
    if (order_.orderNum == 1) {  // the first panel also shows the number of cards in the hand
        auto& badge = CopyOf("UI/Battle/HandCount", PlaceOfCount("hand"));
        _handCountLabel = badge.FindOrCreate("Label").NeedComponent<engine::Label>();
        _handCountIcon = badge.FindOrCreate("Icon").NeedComponent<engine::Sprite>();
        _handCountLabel->text = "3";
        badge.SetActive(false);
        _handCount = badge;
    }
    if (ClassId()) LoadPanel(parent);
}
engine::GameObject& ClassInfomationUIBase::PlaceOfCount(const std::string& name) const {
    return battle_.SideView(IsPlayer()).StatusParentPanel->FindOrCreate("panel/counts/" + name);
}
void ClassInfomationUIBase::LoadPanel(Object& parent) {
    auto& panel =
        CopyOf("UI/Battle/ClassInfomation_" + std::to_string(ClassId()), IsGrave() ? PlaceOfCount("grave") : parent);
    _infomationUI = panel;
    if (!IsGrave()) {
        panel.SetLocalPosition(GetClassInfomationPosition(order_));
        panel.SetLocalScale(Vec3(SizeOfSign()));
    }
    _informationButton = panel.NeedComponent<quivel::QuivelUIButton>();
    // The message doesn't depend on CanShowOtherInfo, so it can appear when the marks may not.
    _informationButton->onPress.Add([this] {
        if (CanShowOtherInfo()) ShowOther();
        ShowAlert();
    });
    // Hides without conditions, so nothing stays behind if the state changed during the press.
    _informationButton->onRelease.Add([this] {
        HideOther();
        HideAlert();
    });
    // Comes after the panel and its button are stored, because the overrides use both.
    SetUpPanel(panel);
    panel.SetActive(false);
}
engine::Label& ClassInfomationUIBase::PanelLabel(const char* name) const {
    return _infomationUI->FindOrCreate(name).NeedComponent<engine::Label>();
}

float ClassInfomationUIBase::SizeOfSign() const { return IsGrave() || order_.IsAlone() ? 1 : 0.8f; }
// On the front of the leader's box. Two signs share its height.
Vec3 ClassInfomationUIBase::GetClassInfomationPosition(Order order) {
    static constexpr float apart = 20;
    if (order.IsAlone()) return Vec3(0);
    return {0, order.orderNum == 1 ? -apart / 2 : apart / 2, 0};
}

// ---- cards in the hand
// a warning, because a full hand destroys the next drawn card
engine::Color ClassInfomationUIBase::GetHandCardCountColor(int count) {
    if (count == 9) return {1, 0.35f, 0.3f, 1};
    if (count == HAND_CARD_WARNING_COLOR_BORDER || count == 8) return {0.99609375f, 0.80078125f, 0.26953125f, 1};
    return {1, 1, 1, 1};
}
void ClassInfomationUIBase::UpdateHandCardCount() {
    // All panels of a side listen to the events, but only the first has the badge. The others stop
    // here.
    if (!_handCount) return;
    int const count = _player.HandCardList.Count();
    _handCountLabel->text = std::to_string(count);
    _handCountIcon->color = GetHandCardCountColor(count);
    // an empty hand needs no number
    _handCountLabel->gameObject().SetActive(count > 0);
    _handCountIcon->gameObject().SetActive(count > 0);
}
// Overrides must call this, or the hand count would stop following the cards when such a panel is
// the first one.
void ClassInfomationUIBase::SetUpEvent() {
    auto& events = battle_.events.player;
    events.OnAddPlayCardAfterEvent.On(_player, [this](auto&) { UpdateHandCardCount(); });
    events.OnAddHandCardAfterEvent.On(_player, [this](auto&) { UpdateHandCardCount(); });
    events.OnAddBanishAfterEvent.On(_player, [this](auto&, auto&) { UpdateHandCardCount(); });
    events.OnAddUniteAfterEvent.On(_player, [this](auto&, auto&) { UpdateHandCardCount(); });
    events.OnAddCemeteryAfterEvent.On(_player, [this](auto&) { return UpdateHandCardCount(), Vfx(); });
}

// ---- show and hide
void ClassInfomationUIBase::ShowInfomation(bool playEffect) {
    UpdateHandCardCount();
    if (_handCount) _handCount->SetActive(!IsAlwaysShown());  // otherwise the status panel shows it
    if (!_infomationUI) return;
    // Switched on before Refresh, because NemesisInfomationUI leaves out its effect while the
    // panel is inactive.
    _infomationUI->SetActive(true);
    Refresh(playEffect);
}
void ClassInfomationUIBase::HideInfomation() {
    HideOtherInfomation();
    if (_handCount) _handCount->SetActive(false);
    if (_infomationUI) _infomationUI->SetActive(false);
}
void ClassInfomationUIBase::UpdateStatusPanelOnBattle() {
    if (!_handCount || !battle_.GetBattle().IsMulliganEnd) return;
    UpdateHandCardCount();
    _handCount->SetActive(!IsAlwaysShown());
    if (_infomationUI) _infomationUI->SetActive(true);
}
void ClassInfomationUIBase::SetTouchable(bool flag) {
    if (_informationButton) _informationButton->SetIsEnabled(flag);
}

// ---- while the player presses the panel
bool ClassInfomationUIBase::IsPlayer() const { return _player.IsPlayer; }
BattlePlayerView& ClassInfomationUIBase::LocalView() const { return battle_.PlayerView(); }
// The local player's view decides for the panels of both sides, so the opponent's panel can't show
// marks either while that view isn't touchable.
bool ClassInfomationUIBase::CanShowOtherInfo() const {
    return LocalView().IsTouchable() && _informationButton && _informationButton->IsEnabled() && !_isSelectNow &&
           !_inCardFocus;
}
void ClassInfomationUIBase::ShowAlert() {
    auto const textId = AlertText();
    if (textId.empty() || !_infomationUI || !LocalView().IsTouchable()) return;
    if (!_alertObject) {
        auto& made = CopyOf("UI/Battle/ClassInfomationAlert", *_infomationUI);
        // CopyOf gave the message the panel's layer, so the new layer must be set after it.
        made.SetLayer(quivel::Global::LayerByName("Loading"), true);
        _alertObject = made;
    }
    _alertObject->SetActive(true);
    // All messages of a side have the same place and size, and leave the life and the counts in sight.
    Vec3 const fromHereToSigns = IsGrave() ? Vec3(28, -37, 0) : -_infomationUI->LocalPosition();
    // Taking away the panel's position and dividing by its size cancel both out. For a player's
    // panel at y = 10 with size 0.8, the offset is (70, 70 - 10) / 0.8 = (87.5, 75), which lands
    // at 10 + 75 * 0.8 = 70.
    Vec3 const fromSigns = IsPlayer() ? Vec3(70, 70, 0) : Vec3(-205, -70, 0);
    _alertObject->SetLocalPosition((fromHereToSigns + fromSigns) / SizeOfSign());
    _alertObject->SetLocalScale(Vec3(1 / SizeOfSign()));
    _alertObject->FindOrCreate("Sprite").NeedComponent<engine::Sprite>().SetSize(505, 60);
    auto& label = _alertObject->FindOrCreate("Label").NeedComponent<engine::Label>();
    label.pivot = IsPlayer() ? engine::Pivot::Left : engine::Pivot::Right;
    // 231 is half of the width 462, so the text starts at the left edge for the player and ends at
    // the right edge for the opponent.
    label.gameObject().SetLocalPosition({IsPlayer() ? -231 : 231, 0, 0});
    label.SetSize(462, 28);
    label.text = quivel::SystemText::Current().Get(textId);
    label.overflow = engine::Label::Overflow::ShrinkContent;
}
void ClassInfomationUIBase::HideAlert() {
    if (_alertObject) _alertObject->SetActive(false);
}

// ---- marks on cards
CardList ClassInfomationUIBase::SelectOtherInfoTarget(const CardList& cards) const {
    CardList free;
    for (auto& card : cards)
        if (auto const* view = battle_.FindCardView(card);
            view && view->GameObject && view->CardTemplate().CardNormalTemp->layer != quivel::Global::CUT_IN_LAYER)
            free.Add(card);
    return free;
}
// Finds or makes the object called name on the card's view and returns it switched on, or null if
// the card has no view. The view keeps it under its name, so a second press reuses it, and signs_
// gets one entry per object.
engine::GameObject* ClassInfomationUIBase::SignOn(const BattleCardBase& card, const std::string& name,
                                                  const std::string& path) {
    auto* const view = battle_.FindCardView(card);
    if (!view || !view->GameObject) return nullptr;
    auto* sign = view->GetChild(name);
    if (!sign) {
        sign = path.empty() ? &engine::GameObject::Create(name, &view->CardWrapObject())
                            : &CopyOf(path, view->CardWrapObject());
        view->AttachChild(name, *sign, false);
        signs_.emplace_back(sign);
    }
    // Set on every call, because a reused sign may have been made while the card was on another
    // layer.
    sign->SetLayer(view->GameObject->layer, true);
    sign->SetLocalRotation({1, 0, 0, 0});
    sign->SetActive(true);
    return sign;
}
void ClassInfomationUIBase::HideOther() {
    // A sign can be gone by now, for example with its card, so each reference is tested.
    for (auto const& sign : signs_)
        if (sign) sign->SetActive(false);
}
}  // namespace battle

/*
 * Shows the leaders on offer, opens a close-up of the one pressed and sends the decision to the
 * owner. Init loads the pictures, then ShowLeaders makes a panel for each leader. Three fields
 * guard the input: a negative _selectClassIndex means that no close-up is open, _bClassMove is set
 * during a slide, and isDeciding_ is set once a decision is under way. The button and
 * GotoCardSelect both lead to RunClassOut, which plays the exit and calls DecideAction_.
 */
#include "screens/arena/draft/two_pick_class_select.h"

#include <algorithm>

#include "engine/core/templates.h"
#include "engine/tween/tween.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "game/decks/class_chara_prm.h"
#include "game/game_assets.h"
#include "game/global/texts.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_host.h"
#include "masterdata/class_character.h"
#include "screens/arena/draft/draft.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;
using engine::Vec3;
namespace tween = engine::tween;

// ---- one leader

std::string TwoPickClassSelectCharaPanel::Picture(const ClassCharacterMasterData& chara, bool isFetch) {
    // Init passes false to get the name to load, and Show passes true to fetch the loaded texture.
    return GetAssetTypePath(std::to_string(chara.skin_id), AssetLoadPathType::ClassCharaBase, isFetch);
}
void TwoPickClassSelectCharaPanel::Show(const CandidateClass::Leader& leader, const ClassCharacterMasterData& chara) {
    _charaTexture->mainTexture = GameAssets::Load<engine::Texture>(Picture(chara, true));
    // A ChaosId of 0 means that there is none, which is passed on as -1.
    info->InitByCharaPrm(&chara, {}, leader.ChaosId ? leader.ChaosId : -1);
    for (int const id : leader.SourceClassIds) {
        auto& icon = engine::AddChild(_chaosClassIconGrid->gameObject(), *_chaosClassIconSprite);
        icon.SetActive(true);
        icon.NeedComponent<engine::Sprite>().spriteName = ClassCharaPrm::GetIconSpriteName(id);
    }
    // Runs after the loop, so the grid arranges all the new icons together.
    _chaosClassIconGrid->Reposition();
}
void TwoPickClassSelectCharaPanel::Fields(engine::Binder& b) {
    b("charaTexture", _charaTexture), b("button", button), b("leaderInfo", info);
    b("classIcons", _chaosClassIconGrid), b.Template("classIcon", _chaosClassIconSprite);
}

// ---- all three

TwoPickClassSelectBase& TwoPickClassSelectBase::Make(engine::GameObject& parent) {
    auto& object = engine::MakeTemplate("UI/layoutParts/Arena/ClassSelect", &parent);
    object.SetLayer(parent.layer, true);
    object.SetActive(true);
    return object.NeedComponent<TwoPickClassSelectBase>();
}
// A leader without a CharaId gets the player's current character for that class. The result can be
// null, so callers test it.
const ClassCharacterMasterData* TwoPickClassSelectBase::CharaOf(const CandidateClass::Leader& leader) {
    return leader.CharaId ? DataMgr::GetCharaPrmByCharaId(leader.CharaId)
                          : PlayerHoldings::Current().GetCharaPrmByClassId(leader.ClassId, true);
}
void TwoPickClassSelectBase::Init(DraftOwner& owner, std::function<void()> DecideAction) {
    owner_ = &owner;
    DecideAction_ = std::move(DecideAction);
    // One leader with a ChaosId is enough for the chaos title, which takes precedence over the one
    // for the opponent's deck.
    bool const isChaos = std::ranges::any_of(owner.Leaders().Leaders, [](auto& leader) { return leader.ChaosId; });
    title->text = Text(isChaos ? "Chaos_DeckSelect" : owner.IsForOther() ? "TwoPick_ClassForOther" : "Arena_0007");
    TitleObj->SetActive(!owner.IsWatched());
    TitleObj->NeedComponent<engine::Panel>().alpha = 0;
    ChoiceBaseObject->SetActive(false);
    DecideButton->onClick.Set([this] { OnClickDecide(); });
    ImageButton->onClick.Set([this] { OnClickScreen(); });
    AssetGroup::Names files;
    for (auto const& leader : owner.Leaders().Leaders)
        if (auto const* const chara = CharaOf(leader))
            files.push_back(TwoPickClassSelectCharaPanel::Picture(*chara, false));
    // Keeps the screen covered during loading; ShowLeaders lets go of the handle once the panels
    // exist and start to fade in.
    cover_ = KeepCovered();
    files_.Load(std::move(files), [self = Ref(*this)] {
        if (self) self->ShowLeaders();
    });
    effects_ = std::make_shared<ShowEffects>(engine::GameObject::Create("Effects", &gameObject()));
    effects_->Load({"cmn_arena_class_1", "cmn_arena_class_2"}, {});
}
void TwoPickClassSelectBase::ShowLeaders() {
    constexpr float Apart = 352;
    auto const& leaders = owner_->Leaders().Leaders;
    for (int i = 0; i < int(leaders.size()); ++i) {
        auto& object = engine::AddChild(*panelOriginal_->Parent(), *panelOriginal_);
        object.name = "leader" + std::to_string(i + 1);
        object.SetActive(true);
        // Centres the row around the original panel: three leaders stand at -352, 0 and 352, two
        // at -176 and 176.
        object.SetLocalPosition(panelOriginal_->LocalPosition() +
                                Vec3(Apart * (float(i) - float(leaders.size() - 1) / 2), 0, 0));
        auto& panel = object.NeedComponent<TwoPickClassSelectCharaPanel>();
        // A leader without character data still gets a panel, so the indices of panels_,
        // _defPositionArray and the owner's leaders stay equal.
        if (auto const* const chara = CharaOf(Leader(i))) panel.Show(Leader(i), *chara);
        panel.Touch().onClick.Set([this, i] { OnClickClassImage(i); });
        panels_.emplace_back(panel);
        // ReverseToClassSelect slides the panel back to this place.
        _defPositionArray.push_back(object.LocalPosition());
        object.NeedComponent<engine::Panel>().alpha = 0;
        tween::AlphaTo(object, {.to = 1, .time = MOVE_TIME});
    }
    tween::AlphaTo(*TitleObj, {.to = 1, .time = MOVE_TIME});
    cover_ = nullptr;
}

void TwoPickClassSelectBase::OnClickScreen() {
    if (_selectClassIndex < 0 || _bClassMove || isDeciding_) return;
    UiHost::Get().PlaySe(SeType::SYS_BTN_CANCEL);
    ReverseToClassSelect();
}
void TwoPickClassSelectBase::OnClickClassImage(int index) {
    if (_selectClassIndex >= 0) return OnClickScreen();  // the other leaders are still there, but invisible
    if (owner_->IsWatched()) return;
    _selectClassIndex = index;
    // Set before the slide starts: a second press then ends in OnClickScreen, which ignores it
    // until the leader has arrived.
    _bClassMove = true;
    auto& host = UiHost::Get();
    host.PlaySe(SeType::SYS_BTN_DECIDE);
    host.PlaySe(SeType::SYS_WINDOW_MOVE);
    for (int i = 0; i < int(panels_.size()); ++i) {
        // The chosen panel is raised above the others, since it slides across them while they
        // fade.
        Panel(i).NeedComponent<engine::Panel>().depth = i == index ? 20 : 10;
        if (i != index) tween::AlphaTo(Panel(i), {.to = 0, .time = MOVE_TIME});
    }
    tween::MoveTo(Panel(index),
                  {.vector = CLASS_CENTER_POS, .time = MOVE_TIME, .isLocal = true, .onComplete = [this, index] {
                       _bClassMove = false;
                       // The light comes only when the slide is over. It is kept in light_ so that
                       // ReverseToClassSelect can remove it.
                       if (auto* const light = effects_->Add("cmn_arena_class_1", Panel(index))) light_ = *light;
                   }});
    auto const& leader = Leader(index);
    if (auto const* const chara = CharaOf(leader)) greeting_.Play(chara->skin_id);
    // A chaos leader is described by the owner, another one by its class: ClassId 3 gives
    // Class_Selection_0003.
    auto const info =
        leader.ChaosId ? owner_->DeckDesc(leader.ChaosId) : Text("Class_Selection_00" + TwoDigits(leader.ClassId));
    ChoiceClassInfoLabel->text = Global::GetConvertWrapText(*ChoiceClassInfoLabel, info);
    ChoiceBaseObject->SetActive(true);
    ChoiceBaseObject->NeedComponent<engine::Panel>().alpha = 0;
    tween::AlphaTo(*ChoiceBaseObject, {.to = 1, .time = MOVE_TIME});
}
bool TwoPickClassSelectBase::ReverseToClassSelect() {
    if (_selectClassIndex < 0 || isDeciding_) return false;
    // While a slide is running, no new one starts, but the answer is still true because a close-up
    // is open.
    if (std::exchange(_bClassMove, true)) return true;
    UiHost::Get().PlaySe(SeType::SYS_WINDOW_MOVE);
    if (light_) light_->Destroy();
    ChoiceBaseObject->SetActive(false);
    for (int i = 0; i < int(panels_.size()); ++i)
        if (i != _selectClassIndex) tween::AlphaTo(Panel(i), {.to = 1, .time = MOVE_TIME});
    tween::MoveTo(Panel(_selectClassIndex), {.vector = _defPositionArray[std::size_t(_selectClassIndex)],
                                             .time = MOVE_TIME,
                                             .isLocal = true,
                                             .onComplete = [this] {
                                                 // The index is cleared only on arrival, so no other
                                                 // leader can be opened while this one slides back.
                                                 _selectClassIndex = -1;
                                                 _bClassMove = false;
                                             }});
    return true;
}

// The leaders leave only after the server has accepted the choice. If it fails, the player can choose again.
void TwoPickClassSelectBase::OnClickDecide() {
    // The exchange stands last, so isDeciding_ is set only if the other tests let the press
    // through. It also stops a second press from sending a second request.
    if (_selectClassIndex < 0 || _bClassMove || std::exchange(isDeciding_, true)) return;
    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE_TRANS);
    auto const goOn = [self = Ref(*this)] {
        if (self) self->StartRoutine(RunClassOut(self));
    };
    // If the owner already has a selected leader, the choice isn't sent again and only the exit
    // plays.
    if (owner_->Leaders().IsSelected()) return goOn();
    owner_->ChooseLeader(Leader(_selectClassIndex), goOn, [self = Ref(*this)] {
        if (self) self->isDeciding_ = false;
    });
}
bool TwoPickClassSelectBase::GotoCardSelect() {
    auto const& told = owner_->Leaders();
    auto const chosen = std::ranges::find_if(told.Leaders, [&](auto& leader) {
        return told.SelectedChaosId ? leader.ChaosId == told.SelectedChaosId : leader.ClassId == told.SelectedClassId;
    });
    auto const index = std::size_t(chosen - told.Leaders.begin());
    // If no leader matches, the index equals the number of leaders, so 3 of 3 is turned down.
    // Before ShowLeaders has run there are no panels, and any index fails. False tells the caller
    // that nothing was started.
    if (index >= panels_.size() || std::exchange(isDeciding_, true)) return false;
    _selectClassIndex = int(index);
    for (int i = 0; i < int(panels_.size()); ++i) {
        Panel(i).NeedComponent<engine::Panel>().depth = i == _selectClassIndex ? 20 : 10;
        if (i != _selectClassIndex) tween::AlphaTo(Panel(i), {.to = 0, .time = MOVE_TIME});
    }
    StartRoutine(RunClassOut(Ref(*this)));
    return true;
}
engine::Routine TwoPickClassSelectBase::RunClassOut(Ref<TwoPickClassSelectBase> self) {
    auto& chosen = self->Panel(self->_selectClassIndex);
    for (auto const& part : {self->TitleObj, self->ChoiceBaseObject})
        tween::AlphaTo(*part, {.to = 0, .time = MOVE_TIME});
    // Only x changes, to the middle; y and z are kept. The wait below lasts as long as this slide.
    tween::MoveTo(chosen, {.vector = {0, engine::Keep, engine::Keep}, .time = 1, .isLocal = true});
    co_await engine::Seconds(1);
    UiHost::Get().PlaySe(SeType::SYS_WINDOW_MOVE);
    self->effects_->Add("cmn_arena_class_2", self->gameObject());
    tween::AlphaTo(chosen, {.to = 0, .time = MOVE_TIME});
    tween::ScaleTo(chosen, {.vector = {0, 0, 1}, .time = MOVE_TIME, .ease = engine::Ease::InExpo});
    co_await engine::Seconds(MOVE_TIME);
    // Stays last: the callback from Draft destroys this object and moves on to the cards.
    self->DecideAction_();
}

void TwoPickClassSelectBase::Fields(engine::Binder& b) {
    // The leader panel is bound as a template: ShowLeaders copies it and makes the copies active.
    b("titleRoot", TitleObj), b("title", title), b.Template("leaderPanel", panelOriginal_);
    b("choice", ChoiceBaseObject), b("choiceInfo", ChoiceClassInfoLabel), b("decideButton", DecideButton);
    b("behind", ImageButton);
}
}  // namespace quivel

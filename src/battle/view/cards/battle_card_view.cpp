/*
 * Shows one card of a battle: it creates the card's object, switches it between hand, back, play
 * and hidden, and handles its picture, figure, glows, effects, voice and attached objects. Init
 * must come first, because it fills template_ and the glow control that later calls use without
 * checking. SetForm stores form_ and isEvolvedShown_, from which ShowSide decides which meshes are
 * visible. Pictures and figures arrive later through callbacks, so the card may have changed or
 * gone by then.
 */
#include "battle/view/cards/battle_card_view.h"

#include <algorithm>

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/standing_figure.h"
#include "battle/view/effects/battle_resource_mgr.h"
#include "battle/view/loaded_effects.h"
#include "battle/view/manager/loading_sign.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/marks/card_marks.h"
#include "battle/view/notices/voices.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/watch/others_hand.h"
#include "engine/render/material.h"
#include "framework/assets/resources_manager.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/cardlists/card_list_template.h"
#include "game/cardlists/card_shader_define.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/sound/sound_mgr.h"
#include "masterdata/cards/card_master.h"
#include "masterdata/cards/card_parameter.h"
#include "masterdata/cards/rarity.h"

namespace battle {
using engine::GameObject, engine::Ref;
using quivel::AssetLoadPathType, quivel::GameAssets;
using FrameType = quivel::HandCardFrameEffectType;

// Accepts a missing object, since not every template has every part, and calls SetActive only when
// the state changes.
static void Show(const Ref<engine::GameObject>& object, bool isShown) {
    if (object && object->ActiveSelf() != isShown) object->SetActive(isShown);
}

// The frame effect gets a function instead of a value, so it can ask the card for its current type
// each time.
BattleCardView::BattleCardView(ShownBattle& battle, BattleCardBase& card)
    : battle_(battle), card_(card), _handFrameEffect([this] { return card_->GetHandCardFrameEffectType(); }) {}
void BattleCardView::Init() {
    auto& parts = CreateCardObject(*card_, battle_.Scene);
    template_ = parts;
    parts.View = this;
    GameObject = parts.gameObject();
    BattleCardIconAnimations.SetUp(parts);
    _inPlayFrameEffect = CreateInPlayCardFrameEffectControl();
    _costViewStrategy = IHandCostView::Make(_currentCostViewType, *this);
    // These calls need template_ and _inPlayFrameEffect, so they must stay below the lines that
    // set them.
    HideCanPlayEffect();
    HideFrameEffect();
    UpdateParameterView();
}
BattleCardView::~BattleCardView() {
    Retire();
    // Releases the bundles of the picture last shown. A load still under way releases its own when
    // its callback finds the view gone.
    GameAssets::RemoveGroup(artBundles_);
}
bool BattleCardView::IsPlayer() const { return card_->IsPlayer(); }

// ---- form and side
void BattleCardView::SetForm(Form form) { SetForm(form, card_->IsEvolution); }
// The evolved state is passed separately because the view may have to show a state that differs
// from the card's current one.
void BattleCardView::SetForm(Form form, bool isEvolved) {
    form_ = form;
    isEvolvedShown_ = isEvolved;
    // Drops both figures and their file groups, even if the object is already gone. The next
    // LoadFigure then starts from nothing.
    if (form == Form::Hidden)
        for (auto& figure : figures_) figure = nullptr;
    if (!GameObject) return;
    GameObject->SetActive(form != Form::Hidden);
    if (form == Form::Hidden) return;
    if (form == Form::InPlay && !card_->IsClass())
        GameObject->SetLocalRotation({1, 0, 0, 0});  // turns the face to the camera
    // The scale goes on the wrapping object, so attached children, which are placed under it, grow
    // with the card.
    if (!card_->IsClass()) CardWrapObject().SetLocalScale(engine::Vec3(SizeInForm()));
    ShowArt();
    if (form == Form::InPlay) LoadFigure();  // usually it is there by now
    ShowSide();
}
void BattleCardView::ShowSide() {
    if (!GameObject) return;
    auto const& parts = *template_;
    // Figures in play have no back: while they turn around, they are seen mirrored.
    bool const isInPlay = form_ == Form::InPlay, isTurned = !isInPlay && parts.IsTurnedAway(),
               isBack = form_ == Form::Back || isTurned;
    // Without an evolved mesh the normal one stays visible, so an evolved card does not vanish.
    bool const isEvolved = isEvolvedShown_ && parts.FieldEvolMeshTemp;
    // The sleeve is set before the back becomes visible.
    if (isBack) template_->ShowSleeve(battle_.BattleResourceMgr->GetSleeveMaterial(IsPlayer()));
    Show(parts.CardBack, isBack);
    // the back must not look mirrored
    if (parts.CardBack) parts.CardBack->SetLocalEuler({0, isTurned ? 180.0f : 0.0f, 0});
    // At most one of these three faces is on. In the hand, the front gives way to the back as soon
    // as the card is turned away, so ShowSide has to run again while a card turns.
    Show(parts.CardNormalTemp, form_ == Form::Hand && !isBack);
    Show(parts.FieldNormalMeshTemp, isInPlay && !isEvolved);
    Show(parts.FieldEvolMeshTemp, isInPlay && isEvolved);
    BattleCardIconAnimations.SetInPlay(isInPlay);
    for (auto* label : {&parts.LifeLabelTemp, &parts.AtkLabelTemp})
        if (*label) (*label)->gameObject().SetActive(isInPlay);
    // A card seen from the back must not keep a glow from play.
    if (form_ == Form::Back) HideFrameEffect();
    ShowPlate();
}
void BattleCardView::SetSortingOrder(int order) {
    if (template_->CardPanel) template_->CardPanel->depth = order;
}
float BattleCardView::SizeInForm() const {
    static constexpr float inPlay = 1.07f;
    return form_ == Form::InPlay && !card_->IsClass() ? inPlay : 1;
}

// ---- its picture
// A card can look like another card of another type. Then the other card's type decides where the picture is.
static AssetLoadPathType ArtTypeOf(const BattleCardBase& card, const quivel::CardParameter& parameter) {
    // For the card's own parameter the card itself is asked. For another face only that face's
    // type counts.
    bool isFollower =
        &parameter == card.BaseParameter ? card.IsUnit() : quivel::CardBasePrm::IsFollowerCard(parameter.CharType);
    // For a mutation card the type comes from the card whose picture it uses. If that card is not
    // found, the picture is looked for among the spells.
    if (quivel::CardMaster::IsMutationCardCheck(parameter.BaseCardId)) {
        auto const master = quivel::CardMaster::GetInstanceForBattle();
        auto const* shown = master ? master->GetCardParameterFromId(parameter.ResourceCardId) : nullptr;
        isFollower = shown && shown->CharType == quivel::CharaType::NORMAL;
    }
    return isFollower ? AssetLoadPathType::UnitCardTextures : AssetLoadPathType::SpellCardTextures;
}
// A face told for the card goes before its own parameter. The result is a reference, and
// LoadFigure compares its address to notice a new face.
static const quivel::CardParameter& ShownFace(const BattleCardBase& card) {
    auto const* const told = ToldFace(card);
    return told ? *told : *card.BaseParameter;
}
void BattleCardView::ShowArt() {
    if (card_->IsClass()) return;
    auto const& parameter = ShownFace(*card_);
    // Stores the new id and compares the old one in a single step, so repeated SetForm calls do
    // not load again. Name, frames and class icon are also refreshed only when this id changes.
    if (std::exchange(shownArt_, parameter.ResourceCardId) == parameter.ResourceCardId) return;
    if (template_->NormalNameLabelTemp) template_->NormalNameLabelTemp->text = std::string(parameter.CardName());
    ShowFrames(parameter.Rarity);
    ShowPlate();
    if (auto const& icon = template_->ClassIcon) {
        // Clan 0 has no icon. Clan 3 uses "icon_class_color_03".
        icon->SetEnabled(int(parameter.Clan) > 0);
        icon->spriteName = "icon_class_color_0" + std::to_string(int(parameter.Clan));
    }
    auto const type = ArtTypeOf(*card_, parameter);
    std::string const id = std::to_string(parameter.ResourceCardId);
    std::vector<std::string> bundles{quivel::GetAssetTypePath(id, type, false)};
    GameAssets::LoadGroup(bundles, [self = Ref(*this), bundles, type, id] {
        // Nobody else knows these bundles once the view is gone, so the callback has to release
        // them.
        if (!self) return GameAssets::RemoveGroup(bundles);
        // The earlier bundles are kept until the new ones have arrived, so the old picture keeps
        // its files while loading.
        GameAssets::RemoveGroup(std::exchange(self->artBundles_, bundles));
        auto const load = [&](const std::string& name) {
            return GameAssets::Load<engine::Texture>(quivel::GetAssetTypePath(name, type, true));
        };
        auto const& parts = *self->template_;
        auto const shader = quivel::CardShaderDefine::Of(ShownFace(*self->card_));
        // The picture's name is the id followed by 0 for normal or 1 for evolved: id 500 gives
        // "5000" and "5001".
        auto* const normal = load(id + "0");
        if (parts.ArtNormal) parts.ArtNormal->mainTexture = normal, parts.ArtNormal->shader = shader;
        if (!parts.FigureField) return;
        auto* const evolved = load(id + "1");
        // A card without an evolved picture uses its normal one.
        self->template_->EvolvedPicture = evolved ? evolved : normal;
    });
}

// ---- its figure, or an amulet's arch
// The pictures are large, so they are only loaded for cards that come into play, and each form for itself.
struct BattleCardView::Figure {
    // Compared by address: another face means that the files must be loaded again.
    const quivel::CardParameter* face;
    quivel::AssetGroup files;
};
// Follows the state that is shown, while LoadFigure chooses its files by the card's real state.
// The result is null if the template has no such figure.
StandingFigure* BattleCardView::FigureInPlay() const {
    return (isEvolvedShown_ ? template_->FigureEvolve : template_->FigureField).Get();
}
void BattleCardView::ShowFigure(bool isEvolved) {
    // Used only for the evolved "leap_" picture. A replacement picture gets 1.
    static constexpr float sharpWhenEvolved = 1.25f;  // content/art/fighters/kit.mjs has the same
    if (!template_) return;
    if (template_->Arch) return ShowArch();
    // The entry in figures_ must exist, which LoadFigure ensures before it starts the load that
    // leads here.
    auto const& face = *figures_[isEvolved]->face;
    auto const load = [&](const char* kind, const char* form) {
        auto const name = kind + std::to_string(face.ResourceCardId) + form;
        return GameAssets::Load<engine::Texture>(quivel::GetAssetTypePath(name, ArtTypeOf(*card_, face), true));
    };
    auto* const picture = load("leap_", isEvolved ? "1" : "0");
    // For id 500 an evolved figure tries "leap_5001" and then the normal card picture "5000".
    auto* shown = picture ? picture : load("", "0");
    if (!shown)  // otherwise only its numbers would stand there and fight
        if (auto const* const sleeve = battle_.BattleResourceMgr->GetSleeveMaterial(IsPlayer()))
            shown = sleeve->MainTexture();
    (isEvolved ? template_->FigureEvolve : template_->FigureField)
        ->Show(shown, quivel::CardShaderDefine::Of(face), picture && isEvolved ? sharpWhenEvolved : 1);
}
void BattleCardView::ShowArch() {
    // Cards with an arch use entry 0 in every state, because LoadFigure never treats them as
    // evolved.
    auto const& face = *figures_[0]->face;
    auto const load = [&](const std::string& name) {
        return GameAssets::Load<engine::Texture>(quivel::GetAssetTypePath(name, ArtTypeOf(*card_, face), true));
    };
    auto const id = std::to_string(face.ResourceCardId) + "0";
    auto* const arch = load("arch_" + id);
    auto const& parts = *template_;
    // The arch, its shadow and its edge share one texture, so their outlines match. Without an
    // arch picture all three take the ordinary card picture.
    for (auto* picture : {&parts.Arch, &parts.ArchShadow, &parts.ArchEdge})
        if (*picture) (*picture)->mainTexture = arch ? arch : load(id);
    // Arch needs no check here, because ShowFigure calls this only if it exists.
    parts.Arch->shader = quivel::CardShaderDefine::Of(face);
}
// Starts loading the figure if needed and returns an effect that lasts until the files are there.
// The effect is empty if the template has no place for a figure or nothing is left to load.
Vfx BattleCardView::LoadFigure() {
    if (!template_ || !(FigureInPlay() || template_->Arch)) return {};
    bool const isEvolved = card_->IsEvolution && !template_->Arch;  // forged records may have evolved amulets
    auto const& face = ShownFace(*card_);
    auto& figure = figures_[isEvolved];
    // Calls for the same face share one load, so LoadResource and SetForm can both ask for the
    // figure.
    if (!figure || figure->face != &face) {
        figure = std::make_unique<Figure>(Figure{&face, {}});
        figure->files.Load(
            {quivel::CardListTemplate::PicturePath(face, false), quivel::CardListTemplate::FigureFile(face, isEvolved),
             quivel::CardListTemplate::StageFile(face, isEvolved)},
            [this, isEvolved] { ShowFigure(isEvolved); });
    }
    if (!figure->files.IsLoading()) return {};
    auto const isThere = [self = Ref(*this), isEvolved] {
        // A view that is gone or a figure dropped by Form::Hidden counts as finished, so the
        // effects that wait for it can't hang.
        bool const isLoading = self && self->figures_[isEvolved] && self->figures_[isEvolved]->files.IsLoading();
        if (isLoading) LoadingSign::AnEffectWaits();
        return !isLoading;
    };
    return MakeVfx<WaitEventVfx>(isThere, std::nullopt);
}

// ---- glows
void BattleCardView::UpdateMovability() {
    auto const& battle = battle_.GetBattle();
    // After the end of a turn and in new replays the glow stays as it is, neither shown nor
    // hidden.
    if (battle.IsTurnEnd || battle.IsNewReplayBattle) return;
    if (battle_.PlayerView().IsOffered(*card_)) return;  // it shows the glow of a selectable card
    auto const* const told = ToldFace(*card_);
    // The card must be in hand on a side that can be touched, and be playable by its own check. If
    // another face was told for it, that face's cost must also be covered: cost 5 with 4 Pp gives
    // no glow.
    bool const canPlay = form_ == Form::Hand && battle_.SideView(IsPlayer()).IsTouchable() && !areArrowsForcedOff &&
                         card_->GetIsMovableOnView() && (!told || told->Cost <= card_->Self().Pp);
    if (canPlay)
        ShowInHandFrameEffect(true, FrameType::NULL_TYPE);
    else
        HideCanPlayEffect();
}
void BattleCardView::HideCanPlayEffect() {
    _handFrameEffect.Hide(template_->FrameEffectHandCard.Get());
    Show(template_->RareLight, false);
}
void BattleCardView::ShowInHandFrameEffect(bool enable) {
    // In a new replay UpdateMovability returns at once, so the glow would stay on if it were not
    // hidden here.
    if (!enable && battle_.GetBattle().IsNewReplayBattle)  // there UpdateMovability changes nothing
        HideCanPlayEffect();
    else
        ShowInHandFrameEffect(enable, FrameType::SELECTABLE);
}
void BattleCardView::ShowInHandFrameEffect(bool enable, FrameType type) {
    if (!GameObject) return;
    // Switching off does not simply hide the glow: a playable card goes back to its playable glow.
    // UpdateMovability only calls back with true, so the two can't call each other forever.
    if (!enable) return UpdateMovability();
    // Must run before CurrentFrameEffectType is read below, because the type passed in need not be
    // the one that is shown.
    _handFrameEffect.Show(template_->FrameEffectHandCard.Get(), type);
    // Golden light would hide the colours for choices and for skills that will do more.
    bool const isOnlyPlayable = _handFrameEffect.CurrentFrameEffectType == FrameType::NONE;
    Show(template_->RareLight, isOnlyPlayable && ShownFace(*card_).Rarity >= quivel::CardRarity::GOLD);
}
void BattleCardView::ShowSelectable(bool isShown) {
    // Cards in other forms ignore this; their selectable glow comes from ShowInHandFrameEffect.
    if (form_ == Form::InPlay) _inPlayFrameEffect->ToggleTargetSelectEffect(isShown, false);
}
void BattleCardView::UpdateCanAttackEffect(bool isCardUnableToAttackClass) {
    auto const& player = battle_.PlayerView();
    // True while the other side has a card that is choosing whom to attack. The glow must not be
    // changed during that time.
    bool const isAimedAt = battle_.SideView(!IsPlayer()).AttackSelectControl().currentAttackInitiator();
    // it shows the glow of a selectable card or target
    if (!GameObject || player.IsOffered(*card_) || isAimedAt) return;
    // The cards on offer have already returned above, so this darkens just the others.
    if (player.IsSelecting) return HideFrameEffect();  // during a choice only selectable cards glow
    _inPlayFrameEffect->UpdateCanAttackEffect(isCardUnableToAttackClass, card_->IsSelfTurn());
}
void BattleCardView::HideFrameEffect() { _inPlayFrameEffect->HideFrameEffect(); }
std::unique_ptr<InPlayCardFrameEffectControl> BattleCardView::CreateInPlayCardFrameEffectControl() {
    return std::make_unique<InPlayCardFrameEffectControl>(*this);
}

// ---- loading
void BattleCardView::EachEffect(const VisitEffect& visit) const {
    using Prefs = quivel::PlayerPrefsWrapper;
    auto const& parameter = *card_->BaseParameter;
    if (!Prefs::GetBool(Prefs::SHOW_BATTLE_EFFECT)) visit(parameter.SummonEffectPath, parameter.SummonSePath);
    // The list of sounds may be shorter than the list of effects. Effects beyond its end get an
    // empty sound.
    for (std::size_t i = 0; i < parameter.SkillEffectPath.size(); ++i)
        visit(parameter.SkillEffectPath[i], i < parameter.SkillSe.size() ? parameter.SkillSe[i] : std::string_view());
}
// Only these two spellings mean no effect; "None" would be taken as a name.
bool BattleCardView::IsEffectName(std::string_view path) { return !path.empty() && path != "none" && path != "NONE"; }
Vfx BattleCardView::LoadResource() {
    // UnloadResource does nothing until this is set.
    IsLoadResorces = true;
    ShowArt();
    LoadVoice();
    Parallel all;
    EachEffect([&](std::string_view path, std::string_view se) {
        if (!IsEffectName(path)) return;
        auto const full = quivel::GetAssetTypePath(path, AssetLoadPathType::Effect2D, true);
        // The effect is loaded by its full path but also registered with its short one, which
        // UnloadResource uses to count it down.
        all.Add(battle_.BattleResourceMgr->LoadEffectBattle(full, path, IsEffectName(se) ? se : std::string_view()));
    });
    // Cards elsewhere load their figure when SetForm puts them into play.
    if (card_->IsInplay()) all.Add(LoadFigure());
    return all;
}
Vfx BattleCardView::UnloadResource() {
    if (!IsLoadResorces) return {};
    Parallel all;
    EachEffect([&](std::string_view path, std::string_view) {
        if (IsEffectName(path)) all.Add(battle_.BattleResourceMgr->DecrementEffectBattleRefCount(path));
    });
    return all;
}
Vfx BattleCardView::ResetCardView(const BattleCardBase& card) {
    _attackTargetSelectInfo._attackPairsCardIsInvolvedIn.clear();
    // Attack and life are copied now and shown when the effect runs, so later changes to the card
    // do not alter them. The attack pairs above are cleared at once.
    return InstantVfx::Create([self = Ref(*this), atk = card.BaseAtk(), life = card.BaseMaxLife()] {
        if (self) self->UpdateParameterView(atk, life, atk, life, life);
    });
}
Vfx BattleCardView::InitializeBattleCardIcon(const BattleCardBase& card) {
    return BattleCardIconAnimations.Initialize(card);
}

// ---- voice
const ReadOnlyVoiceInfo& BattleCardView::Voices() const {
    return battle_.CardVoiceInfoCache->GetCardVoiceInfoForBattle(card_->CardId());
}
const IReadOnlyVoiceInfo& BattleCardView::VoiceInfo() const { return Voices(); }
void BattleCardView::LoadVoice() {
    // A sheet name that is already set means the voice was requested before. PlayVoice and
    // StopVoice use the same name to tell whether this card has a voice.
    if (!voiceSheet_.empty() || Voices().VoiceId().empty()) return;
    voiceSheet_ = "vo_" + Voices().VoiceId();
    // The sheet stays loaded until the battle ends, because other cards may use it.
    MakeVfx<WaitLoadResourceVfx>(quivel::SoundMgr::GetVoiceLoadPath(voiceSheet_));
}
void BattleCardView::PlayVoice(std::string_view cue) {
    if (!voiceSheet_.empty() && !ShownBattle::Sound().IsRejectNewSound())
        ShownBattle::Sound().PlayVoiceScenario(cue, 0.1f);
}
void BattleCardView::StopVoice() {
    if (!voiceSheet_.empty()) ShownBattle::Sound().StopVoice(0.1f);
}
void BattleCardView::Speak(const VoiceAndWaitTime& line) {
    // Stays silent while a battle is being recovered, when past events are gone through again.
    if (!BattleManagerBase::IsRecovering() && !IReadOnlyVoiceInfo::IsInvalidFileName(line.Voice))
        PlayVoice("vo_" + line.Voice);
}
void BattleCardView::SpeakForAttack() { Speak(Voices().GetAttackVoice(card_->IsEvolution)); }
void BattleCardView::SpeakAsItComes(const VoiceAndWaitTime& ordinary, bool isPlayed) {
    // An empty ordinary line silences the card, even if a power voice would be available.
    if (ordinary.Voice.empty()) return;
    using Prefs = quivel::PlayerPrefsWrapper;
    int const index = Voices().GetPowerVoiceIndex(*card_, isPlayed, Prefs::GetBool(Prefs::SHOW_BATTLE_EFFECT));
    // Index 0 means that no special line applies.
    if (index == 0) return Speak(ordinary);
    auto const line = Voices().GetPlayVoice(*card_, index);
    if (line.WaitTime == 0) return Speak(line);
    // The exclamation is number 9 in the same group of ten: index 23 gives 23 / 10 * 10 + 9 = 29.
    Speak(Voices().GetPlayVoice(*card_, index / 10 * 10 + 9));  // a short exclamation first, then the line
    Sequence later = WaitVfx::Create(line.WaitTime);
    later.Add(InstantVfx::Create([self = Ref(*this), line] {
        // The view may be gone when the wait is over, so the line is spoken only if it still
        // exists.
        if (self) self->Speak(line);
    }));
    battle_.PlayNow(std::move(later));
}
bool BattleCardView::HasVoiceOnDeath(const BattleCardBase& card) const {
    // Asks with -1, the same id that PlayVoiceOnDeath stores when there is no destroying card.
    return !Voices().GetDestroyVoice(card.IsEvolution, card.IsExecutedEarthRite, -1).Voice.empty();
}
// Only remembers what to say. SpeakLastLine speaks later and stays silent if this was not called
// before.
void BattleCardView::PlayVoiceOnDeath(const BattleCardBase& destroyedBy) {
    playVoiceOnDeath = true;
    destroyCardId_ = destroyedBy.IsNull() ? -1 : destroyedBy.BaseCardId();
}
void BattleCardView::SpeakLastLine() {
    if (playVoiceOnDeath)
        Speak(Voices().GetDestroyVoice(card_->IsEvolution, card_->IsExecutedEarthRite, destroyCardId_));
}
Vfx BattleCardView::RecoveryInHand() {
    // The frame needs both a count above 0 and the spell charge ability, so a leftover count alone
    // does not show it.
    return CardMarks::SpellChargeFrame(*this, card_->SpellChargeCount > 0 && card_->HasSpellCharge());
}

// ---- attached objects
void BattleCardView::AttachChild(engine::GameObject& child, const std::string& name) { AttachChild(name, child, true); }
// Returns false only if the name is taken and the earlier object must stay. Then nothing changes,
// and a reservation for the name remains.
bool BattleCardView::AttachChild(const std::string& name, engine::GameObject& child, bool isDestroyEarlierAttached) {
    if (auto* earlier = GetChild(name)) {
        if (!isDestroyEarlierAttached) return false;
        // Attaching the same object again must not destroy it.
        if (earlier != &child) earlier->Destroy();
    }
    // The announced object is here now, so its reservation ends.
    std::erase(_attachReserveList, name);
    child.SetParent(&CardWrapObject(), false);
    _attachedObjectDictionary[name] = child;
    return true;
}
// Marks a name whose object will come later. A name is listed once, and attaching or detaching it
// removes the mark.
void BattleCardView::ReserveAttachChild(const std::string& name) {
    if (!HasReservedAttachChild(name)) _attachReserveList.push_back(name);
}
bool BattleCardView::HasReservedAttachChild(const std::string& name) const {
    return std::ranges::find(_attachReserveList, name) != _attachReserveList.end();
}
engine::GameObject* BattleCardView::GetChild(const std::string& name) const {
    auto const at = _attachedObjectDictionary.find(name);
    return at == _attachedObjectDictionary.end() ? nullptr : at->second.Get();
}
// Hands the object to the caller, who must then attach or destroy it. The reservation and the
// entry are removed even if there is no object.
engine::GameObject* BattleCardView::DetachChild(const std::string& name) {
    std::erase(_attachReserveList, name);
    auto* child = GetChild(name);
    if (child) child->SetParent(nullptr, true);
    _attachedObjectDictionary.erase(name);
    return child;
}
void BattleCardView::DestroyChild(const std::string& name) {
    // Detaching first removes the name from the dictionary, so GetChild no longer finds the
    // destroyed object.
    if (auto* child = DetachChild(name)) child->Destroy();
}
}  // namespace battle

#include "battle/view/evolving/evolve_effects.h"

#include <charconv>

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/card_masks.h"
#include "battle/view/cards/card_view_kinds.h"
#include "battle/view/choosing/select_effects.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/combat/motion_effects.h"
#include "battle/view/combat/parameter_effects.h"
#include "battle/view/detail/detail_mgr.h"
#include "battle/view/effects/effect_playback.h"
#include "battle/view/emotes/emotion.h"
#include "battle/view/evolving/evolution_light.h"
#include "battle/view/evolving/evolution_marks.h"
#include "battle/view/loaded_effects.h"
#include "battle/view/log/battle_log_window.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/moves/card_reveal.h"
#include "battle/view/notices/voices.h"
#include "battle/view/operate/battle_ui_container.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/table/field.h"
#include "battle/view/table/field_camera.h"
#include "engine/core/random.h"
#include "engine/tween/tween.h"
#include "framework/boot/quality_manager.h"
#include "framework/toolbox.h"
#include "game/effects/effect.h"
#include "game/effects/effect_mgr.h"
#include "game/effects/motion_utils.h"
#include "game/player/side_leader.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using engine::Ease, engine::Vec3;
using quivel::EffectType, quivel::MotionUtils, quivel::SeType;
using Card = BattleCardView;
using OfSide = BattlePlayerViewBase;
namespace tween = engine::tween;
static constexpr float unit = EffectPlay::TableUnit;

// ---- menu and buttons during an evolution
static void EnableLog(ShownBattle& battle, bool isOn) {
    if (auto& log = battle.Scene.BattleLog) log->NeedComponent<BattleLogWindow>().SetShowButtonEnabled(isOn);
}
void HoldTurnControls(ShownBattle& battle) {
    EnableLog(battle, false);
    battle.PlayerView().TurnEndButtonUI().HideBtn();
    if (battle.BattleUIContainer) battle.BattleUIContainer->DisableMenu();
}
void FreeTurnControls(ShownBattle& battle) {
    if (battle.IsDisposed()) return;
    EnableLog(battle, true);
    auto& player = battle.PlayerView();
    if (!player.IsReady() || !player.Side().IsSelfTurn) return;
    player.TurnEndButtonUI().ShowBtn(player.CanPlayerEndTurnImmediately());
    player.EnableMenu();
}

// ---- differences between leaders
namespace {
struct Staging {
    Vec3 liftPoint{-0.62f * unit, -0.4f * unit, -1.2f * unit};  // the leader stands at the right
    float scale = 1.62f, sun = 1.4f;
    float highestFigure = 354;  // in the card's units, so that its head stays on the screen
    int order = 170;
    Ease lift = Ease::InOutExpo;
    const char* lastBurst = "cmn_card_evo_3";
    bool isHighRank = false;
};
Staging StagingOf(const ShownBattle& battle, bool isPlayer) {
    Staging staging;
    if (!isPlayer) return staging;
    auto const leader = battle.Leader(true);
    static constexpr int inFront = 210;  // in front of everything on the table, including the leader
    auto const* chara = leader.Chara();
    if (leader.Is3DSkin() || (chara && chara->IsNoEvolveShift)) staging.order = inFront;
    if (leader.Is3DSkin() || !leader.IsHighRankSkin()) return staging;
    return {.liftPoint = unit * Vec3(-0.15f, -0.4f, -1.2f),  // a pair of leaders stays at the left
            .order = inFront,
            .lift = Ease::OutQuart,
            .lastBurst = "cmn_card_evo_3_2",
            .isHighRank = true};
}

// State that the steps share. Its destructor unlocks cards, menu and button, however the evolution ends.
struct Show {
    Show(ShownBattle& shown, bool isPlayer)
        : battle(shown),
          staging(StagingOf(shown, isPlayer)),
          lock(shown),
          isSelfTurn(shown.PlayerView().Side().IsSelfTurn) {
        if (!isSelfTurn) return;
        shown.PlayerView().IsEvolutionVfx = true;
        HoldTurnControls(shown);
    }
    ~Show() { Release(); }
    void Release() {
        if (std::exchange(isReleased, true)) return;
        lock.End();
        if (ShownBattle::GetIns() != &battle || battle.IsDisposed() || !isSelfTurn) return;
        battle.PlayerView().IsEvolutionVfx = false;
        FreeTurnControls(battle);
    }
    ShownBattle& battle;
    Staging staging;
    TouchLock lock;
    bool isSelfTurn, isReleased = false;
    KeptEffect bursts[3];
    std::shared_ptr<EvolutionLight> light = std::make_shared<EvolutionLight>();
    EvolutionLight::Values after{};        // the evolved card's
    Vec3 place{0};                         // the card's place in the row
    engine::Ref<engine::Texture> picture;  // the card's picture before the evolution
};
using ShowRef = std::shared_ptr<Show>;

Vfx LoadFiles(const ShowRef& show, Card& view) {
    Parallel all = EvolutionLight::Load(show->light, view);
    all.Add(view.LoadFigure());
    int at = 0;
    for (const char* name : {"cmn_card_evo_1", "cmn_card_evo_2", show->staging.lastBurst})
        all.Add(MakeVfx<WaitLoadEffectVfx>(
            name, [show, at = at++](engine::GameObject& object) { show->bursts[at].object = object; }));
    return all;
}
Vfx Burst(const ShowRef& show, int at, EffectPlace place) {
    return MakeVfx<PlayEffectVfx>([show, at] { return show->bursts[at].object.Get(); }, std::move(place));
}
EffectPlace At(Card& view) {
    return EffectPlace(
        [view = engine::Ref(view)] { return view && view->GameObject ? view->GameObject->Position() : Vec3(0); });
}
Vfx Shake(const ShownBattle& battle, float strength, float time, float delay) {
    return battle._battleCamera ? battle._battleCamera->ShakeCamera(Vec3(strength * unit), time, delay) : Vfx();
}
Vfx ShakeEnds(const ShownBattle& battle) {
    return battle._battleCamera ? battle._battleCamera->ShakeComplete() : Vfx();
}

// ---- a spark flies from the evolution points to the card
void FlyToCard(Card& view, OfSide& side, engine::Color color) {
    Vec3 const from = EvolutionPointsPlace(view.Battle(), side.Side().IsPlayer), to = view.GameObject->Position();
    PlayCardSe(SeType::SYS_BATTLE_EVOLVE);
    auto* const spark = ShownBattle::Effects().Start(EffectType::CMN_CARD_SET_4, from);
    if (!spark) return;
    auto& object = spark->GetGameObjIns();
    MotionUtils::ChangeParticleSystemColor(object, color);
    Vec3 const control = unit * Vec3(MotionUtils::GetPositionByAngle(engine::RandomUnit() * 360), 0);
    tween::Stop(object);
    tween::MoveTo(
        object,
        {.vector = to, .time = 0.4f, .ease = Ease::InQuad, .path = MotionUtils::GetBezierQuad(from, control, to, 10)});
}
Vfx CreateEvolveTrailEffect(Card& view, bool isNotConsumeEp) {
    auto& card = view.Card();
    auto const color = EvolutionColor(isNotConsumeEp || card.Self().CheckNotConsumeEpCard(card));
    Sequence all = CardStep(view, [color](Card& evolved, OfSide& side) { FlyToCard(evolved, side, color); });
    all.Add(WaitVfx::Create(0.5f));
    return all;
}

// ---- the leader
Vfx LeaderReacts(ShownBattle& battle, const BattlePlayerBase& side) {
    constexpr float SHOW_EMOTION_TIME = 3;
    bool const isPlayer = side.IsPlayer, isEvolveSkin = battle.Leader(isPlayer).IsEvolveSkin();
    auto const reaction = GetEvolutionReaction(side.CumulativeEvolutionCount, isEvolveSkin);
    auto* const leader = battle.CardView(side.Class()).ClassCharacter();
    if (!leader) return {};
    int const skin = battle.Leader(isPlayer).SkinId();
    auto const emote = EmotionType(int(EmotionType::EVOLUTION_1) + reaction.Number - 1);
    Parallel all = battle.Emotion(isPlayer).PlayEmotion(emote, SHOW_EMOTION_TIME);
    all.Add(leader->PlaySkinEvolveSe(std::to_string(skin), reaction.SoundSuffix));
    return all;
}
// The leader presents the evolved card.
void Cheer(const Show& show, const BattlePlayerBase& side) {
    auto* const leader = show.battle.CardView(side.Class()).ClassCharacter();
    if (leader && !show.staging.isHighRank && !show.battle.Leader(side.IsPlayer).Is3DSkin())
        leader->PlayMotion(IClassCharacter::MotionType::positive_2);
}
Vfx LeaderMoves(ShownBattle& battle, const BattlePlayerBase& side, void (ClassBattleCardView::*move)()) {
    return InstantVfx::Create([&battle, isPlayer = side.IsPlayer, move] {
        auto const& leader = battle.GetBattle().GetBattlePlayer(isPlayer).Class();
        if (auto* view = dynamic_cast<ClassBattleCardView*>(battle.FindCardView(leader))) (view->*move)();
    });
}

// ---- the card
int ShownNumber(const engine::Ref<engine::Label>& label, int otherwise) {
    int shown = otherwise;
    if (label) std::from_chars(label->text.data(), label->text.data() + label->text.size(), shown);
    return shown;
}
void Lift(Show& show, Card& view) {
    auto& object = *view.GameObject;
    auto& wrap = view.CardWrapObject();
    auto const& parameter = *view.Card().BaseParameter;
    auto const& staging = show.staging;
    auto const& labels = view.CardTemplate();
    EvolutionLight::Values const before{ShownNumber(labels.AtkLabelTemp, parameter.Atk),
                                        ShownNumber(labels.LifeLabelTemp, parameter.Life)};
    tween::Stop(object), tween::Stop(wrap);
    show.place = object.LocalPosition();
    DarkenStage(show.battle, true);
    wrap.SetLocalPosition(Vec3(0));
    wrap.SetLocalRotation({1, 0, 0, 0});
    object.SetLocalEuler({-10, 180, 0});
    view.SetForm(Card::Form::Hand);  // face down, so that the change isn't visible
    view.SetSortingOrder(staging.order);
    view.UpdateOffence(parameter.Atk);
    view.UpdateLife(parameter.Life);
    // the player's leader steps out of the frame
    auto* const leader = view.IsPlayer() ? nullptr : &show.battle.CardView(view.Card().Self().Class());
    show.light->Rise(view, staging.liftPoint,
                     {.sun = staging.sun, .card = staging.scale, .highest = staging.highestFigure},
                     {before, show.after}, leader);
    float const size = staging.scale / object.Parent()->LossyScale().y;  // rows enlarge their cards
    tween::ScaleTo(object, {.vector = Vec3(size), .time = 0.5f, .ease = staging.lift});
    tween::MoveTo(object, {.vector = staging.liftPoint, .time = 0.5f, .ease = staging.lift});
    OpenCardVfx::RotateToAndShowCardName(
        view, {.vector = {-10, 0, 0}, .time = 0.5f, .ease = Ease::InOutExpo, .isLocal = true});
}
void ShowEvolvedValues(Card& view, OfSide&) {
    auto const& parts = view.CardTemplate();
    auto const& parameter = *view.Card().BaseParameter;
    if (parts.NormalAtkLabelTemp) parts.NormalAtkLabelTemp->text = std::to_string(parameter.EvoAtk);
    if (parts.NormalLifeLabelTemp) parts.NormalLifeLabelTemp->text = std::to_string(parameter.EvoLife);
    view.UpdateCostWithoutFixedUse(parameter.Cost);
}
void Spin(const Show& show, Card& view) {
    auto& object = *view.GameObject;
    tween::Stop(object);
    show.light->Burst(view);
    object.SetPosition(show.staging.liftPoint);
    object.SetLocalEuler({-10, 0, 0});
    tween::RotateBy(object, {.vector = {0, 0.97f * 360, 0}, .time = 0.3f, .ease = Ease::OutQuad});
}
void Drop(const Show& show, Card& view) {
    auto& object = *view.GameObject;
    DarkenStage(show.battle, false);
    show.light->Fade();
    PlayCardSe(SeType::SYS_SUMMON_CARD_DROP);
    tween::Stop(object);
    object.SetLocalScale(Vec3(1));
    object.SetLocalPosition(show.place);
    object.SetRotation({1, 0, 0, 0});
    view.CardWrapObject().SetActive(false);
    ShownBattle::Effects().Start(EffectType::CMN_CARD_SET_2, show.staging.liftPoint, engine::Quat{1, 0, 0, 0});
}
void FlyToRow(const Show& show, Card& view, OfSide& side) {
    Vec3 const from = show.staging.liftPoint, to = side.InPlayView().GetPositionInView(view);
    PlayCardSe(SeType::SYS_SUMMON_FALL);
    auto* const orb = ShownBattle::Effects().Start(EffectType::CMN_CARD_SET_3, from, engine::Quat{1, 0, 0, 0});
    if (!orb) return;
    Vec3 const control = to + unit * Vec3(MotionUtils::GetPositionByAngle(engine::RandomUnit() * 360), 0);
    tween::Stop(orb->GetGameObjIns());
    tween::MoveTo(
        orb->GetGameObjIns(),
        {.vector = to, .time = 0.4f, .ease = Ease::InQuad, .path = MotionUtils::GetBezierQuad(from, control, to, 10)});
}
void Land(Card& view, OfSide& side) {
    view.GameObject->SetPosition(side.InPlayView().GetPositionInView(view));
    auto& wrap = view.CardWrapObject();
    wrap.SetActive(true);
    float const x = 40 * engine::RandomUnit() - 20, y = 40 * engine::RandomUnit() - 20;
    tween::MoveTo(
        wrap,
        {.vector = {engine::Keep, engine::Keep, -0.2f * unit}, .time = 0.2f, .ease = Ease::OutQuad, .isLocal = true});
    tween::RotateTo(wrap, {.vector = {x, y, 0}, .time = 0.2f, .ease = Ease::OutQuad, .isLocal = true});
}
}  // namespace

Vfx EvolveImageChangeVfx(Card& view) {
    return CardStep(view, [](Card& card, OfSide&) {
        auto const& parts = card.CardTemplate();
        if (parts.ArtNormal && parts.EvolvedPicture) parts.ArtNormal->mainTexture = parts.EvolvedPicture;
    });
}
Vfx EvolvedFaceVfx(Card& view) {
    Sequence all = EvolveImageChangeVfx(view);
    all.Add(CardStep(view, ShowEvolvedValues));
    return all;
}
Vfx EvolveNameChangeVfx(Card& view) {
    if (!view.Card().BaseParameter->IsChoiceEvolutionCard()) return {};
    return CardStep(view, [](Card& card, OfSide&) {
        if (auto const& name = card.CardTemplate().NormalNameLabelTemp)
            name->text = std::string(card.Card().BaseParameter->CardName());
    });
}
Vfx RefreshAttackAndHealthAfterEvolve(Card& view) {
    auto const now = view.Card().CreateParameterChangeInfo();
    Parallel both = RefreshAttackVfx(view, now.CurrentAtk, now.BaseAtk, true);
    both.Add(RefreshHealthVfx(view, now.CurrentHealth, now.MaxHealth, now.BaseHealth));
    return both;
}

Vfx RecoveryEvolveVfx(Card& view) {
    Sequence all = EvolveNameChangeVfx(view);
    all.Add(RefreshAttackAndHealthAfterEvolve(view));
    all.Add(EvolveUnitMaskCardInPlayVfx(view));
    all.Add(EpChangeVfx(view.Battle(), view.Card().Self()));
    return all;
}

static Vfx RiseAndBurst(const ShowRef& show, Card& view, float delay) {
    auto& battle = view.Battle();
    auto const& side = view.Card().Self();
    Parallel rise;
    Sequence leader = delay > 0 && !show->staging.isHighRank ? WaitVfx::Create(delay) : Vfx();
    leader.Add(LeaderMoves(battle, side, &ClassBattleCardView::StartOutFrame));
    rise.Add(std::move(leader));
    rise.Add(CardStep(view, [show](Card& card, OfSide&) { Lift(*show, card); }));
    rise.Add(Burst(show, 0, At(view)));
    rise.Add(WaitVfx::Create(0.25f));
    Sequence all(std::move(rise));
    all.Add(WaitVfx::Create(0.25f));
    Parallel tremble = Burst(show, 1, At(view));
    for (int i = 0; i < 5; ++i) tremble.Add(Shake(battle, 0.02f * float(i), 0.1f, 0.1f * float(i)));
    all.Add(std::move(tremble));
    all.Add(WaitVfx::Create(0.3f));
    return all;
}
static Vfx TakeEvolvedForm(const ShowRef& show, Card& view) {
    Sequence all = CardStep(view, [show](Card& card, OfSide&) {
        card.CardWrapObject().SetActive(false);
        card.UpdateParameterView();
        if (auto const& art = card.CardTemplate().ArtNormal) show->picture = art->mainTexture;
    });
    all.Add(EvolvedFaceVfx(view));
    all.Add(EvolveNameChangeVfx(view));
    all.Add(ShakeEnds(view.Battle()));
    Parallel spin = CardStep(view, [show](Card& card, OfSide& side) {
        Spin(*show, card);
        Cheer(*show, side.Side());
    });
    spin.Add(Burst(show, 2, At(view)));
    all.Add(std::move(spin));
    all.Add(CardStep(view, [](Card& card, OfSide&) { card.CardWrapObject().SetActive(true); }));
    all.Add(WaitVfx::Create(0.3f));
    all.Add(CardStep(view, [](Card& card, OfSide&) {
        tween::RotateBy(*card.GameObject, {.vector = {0, 0.05f * 360, 0}, .time = 1.2f, .ease = Ease::OutQuad});
    }));
    return all;
}
static Vfx FallBack(const ShowRef& show, Card& view) {
    auto& battle = view.Battle();
    Sequence all = CardStep(view, [show](Card& card, OfSide&) {
        Drop(*show, card);
        auto const& art = card.CardTemplate().ArtNormal;  // in case the card returns to the hand
        if (art && show->picture) art->mainTexture = show->picture.Get();
    });
    all.Add(EvolveUnitMaskCardInPlayVfx(view));
    all.Add(CardStep(view, [show](Card& card, OfSide& side) { FlyToRow(*show, card, side); }));
    all.Add(WaitVfx::Create(0.4f));
    Parallel impact = Shake(battle, 0.03f * float(view.Card().BaseParameter->Cost), 0.3f, 0);
    impact.Add(CardStep(view, [](Card& card, OfSide& side) {
        if (auto const& stage = card.Battle()._backGround)
            stage->StartFieldSetEffect(side.InPlayView().GetPositionInView(card));
    }));
    all.Add(std::move(impact));
    all.Add(EvolveEffectBattleVfx(view));
    auto const line = view.Voices().GetEvolutionVoice();
    all.Add(CardStep(view, [line](Card& card, OfSide&) { card.Speak(line); }));
    Parallel landing = RefreshAttackAndHealthAfterEvolve(view);
    landing.Add(CardStep(view, Land));
    all.Add(std::move(landing));
    all.Add(PlaySeVfx(SeType::SYS_SUMMON_LANDING));
    all.Add(CardStep(view, [](Card& card, OfSide&) {
        ShownBattle::Effects().Start(EffectType::CMN_CARD_LANDING_1,
                                     card.GameObject->Position() - Vec3(0, 0.02f * unit, 0));
    }));
    all.Add(ShakeEnds(battle));
    all.Add(WaitVfx::Create(0.1f));
    all.Add(FallToGroundVfx(view.CardWrapObject()));
    all.Add(WaitVfx::Create(0.3f + line.WaitTime));
    all.Add(battle.SideView(view.IsPlayer()).InPlayView().OneTimeRearrangeInplay(0.1f));
    all.Add(WaitVfx::Create(0.1f));
    return all;
}

Vfx EvolveVfx(Card& view, bool isNotConsumeEp) {
    if (BattleManagerBase::IsRecovering() || !view.GameObject) return RecoveryEvolveVfx(view);
    auto& battle = view.Battle();
    auto& card = view.Card();
    auto const& side = card.Self();
    auto const show = std::make_shared<Show>(battle, card.IsPlayer());
    auto const now = card.CreateParameterChangeInfo();
    show->after = {now.CurrentAtk, now.CurrentHealth};
    auto* const quality = quivel::Toolbox::QualityManager.Get();
    int const frameRate = quality ? quality->GetFrameRate() : 0;
    // The player's leader sets the timing, also of the opponent's evolutions.
    int const delay = battle.Leader(true).EvolutionDelayFrame();
    auto const* chara = battle.Leader(true).Chara();

    Sequence all = CardStep(view, [](Card& evolved, OfSide&) {
        if (evolved.Battle().DetailMgr->GetDetailCard() == &evolved.Card())
            evolved.Battle().PlayerView().HideDetailPanel();
        StartAtCard(EffectType::CMN_CARD_EVO_4, evolved);
        PlayCardSe(SeType::SYS_CMN_CARD_SELECT_3);
    });
    all.Add(LoadFiles(show, view));
    all.Add(CardStep(view, [](Card& evolved, OfSide&) { evolved.HideFrameEffect(); }));
    all.Add(EpChangeVfx(battle, side));
    all.Add(CreateEvolveTrailEffect(view, isNotConsumeEp));
    all.Add(InstantVfx::Create([&battle, reaction = LeaderReacts(battle, side)] { battle.PlayNow(reaction); }));
    all.Add(RiseAndBurst(show, view, frameRate > 0 ? float(delay) / float(frameRate) : 0));
    all.Add(TakeEvolvedForm(show, view));
    all.Add(WaitVfx::Create(frameRate == 60 ? 1.2f : 1.0f));
    if (delay > 0 && !show->staging.isHighRank && !(chara && chara->IsNoEvolveShift)) all.Add(WaitVfx::Create(0.06f));
    all.Add(LeaderMoves(battle, side, &ClassBattleCardView::StartIntoFrame));
    all.Add(WaitVfx::Create(0.2f));
    all.Add(FallBack(show, view));
    all.Add(InstantVfx::Create([show] { show->Release(); }));
    return all;
}
}  // namespace battle

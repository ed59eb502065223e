#include "battle/view/tokens/spread_effects.h"

#include <algorithm>
#include <cmath>

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/loaded_effects.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/moves/draw_effects.h"
#include "battle/view/table/field_camera.h"
#include "engine/tween/tween.h"
#include "framework/data/numbers.h"
#include "game/effects/effect.h"
#include "game/effects/effect_mgr.h"
#include "game/effects/motion_utils.h"
#include "game/global/colours.h"
#include "game/global/places.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using engine::Color, engine::Ease, engine::Ref, engine::Vec3;
using quivel::EffectType, quivel::MotionUtils, quivel::SeType;
namespace tween = engine::tween;

// ---- the fan
std::vector<SortTransform> GetSortTransforms(int count, bool isVisible, float cameraRotX) {
    static constexpr float BW_MAX = 700, C_BASE_X = 200, STOOP = 45;
    float const width = std::min(float(count - 1) * C_BASE_X, BW_MAX),
                tilt = isVisible ? 3.0f * float(count) : -3.0f * float(count);
    std::vector<SortTransform> all;
    for (int i = 0; i < count; ++i) {
        float const t = count < 2 ? 0 : float(i) / float(count - 1);
        float const e = t < 0.5f ? 0.5f * MotionUtils::GetEase(2 * t, MotionUtils::easeOutQuad)
                                 : 0.5f + 0.5f * MotionUtils::GetEase(2 * t - 1, MotionUtils::easeInQuad);
        all.push_back({{width * t - width / 2, (1 - 2 * std::abs(e - 0.5f)) * STOOP - 50, -330},
                       {cameraRotX, isVisible ? -5.0f : 180.0f, tilt / 2 - t * tilt}});
    }
    return all;
}
float GetSparkAlpha(int count) {
    static constexpr float EFFECT_ALPHA_CARD_MAX = 30, EFFECT_ALPHA_RATE = 0.8f, EFFECT_ALPHA_OFFSET = 0.3f;
    float const few = 1 - std::clamp(float(count) / EFFECT_ALPHA_CARD_MAX, 0.0f, 1.0f);
    return std::clamp(few * EFFECT_ALPHA_RATE + EFFECT_ALPHA_OFFSET, 0.0f, 1.0f);
}

namespace {
constexpr Vec3 MIDDLE{0, -50, -330};
constexpr float CARD_SORT_TIME = 0.2f, EFFECT_ROTATE_DIFF = 5, pileScale = 0.5f;
constexpr int onTop = 150;  // above hands and rows

float SpreadRotationY(bool isVisible) { return isVisible ? -5.0f : 180.0f; }

void Spark(BattleCardView& card, float alpha) {
    auto& object = *card.GameObject;
    auto* const effect = ShownBattle::Effects().Start(EffectType::CMN_CARD_DRAW_4, object.Position(), &object);
    if (!effect) return;
    effect->gameObject().SetRotation(object.Rotation());
    MotionUtils::ChangeParticleSystemColor(effect->gameObject(), {1, 1, 1, alpha});
}
Vfx CreateSpreadOutVfx(ShownBattle& battle, const CardList& cards, bool isVisible, bool isSpecialTokenDraw) {
    static constexpr float CARD_WAIT_SORT_TIME = 0.15f, FRAME_SPARK_TIME = 0.1f, SPECIAL_TOKEN_FRAME_SPARK_TIME = 0.8f;
    static constexpr int mostSparks = 50;
    int const count = cards.Count();
    float const cameraRotX =
        battle._battleCamera ? battle._battleCamera->BattleCameraRot.x : quivel::Global::CARD_BATTLE_ROTATION.x;
    auto const places = GetSortTransforms(count, isVisible, cameraRotX);
    Parallel moves, sparks = PlaySeVfx(SeType::SYS_CMN_CARD_DRAW_4);
    int i = 0;
    for (auto& card : cards) {
        auto& view = battle.MakeCardView(card);
        moves.Add(CardStep(view, [place = places[std::size_t(i)], count](BattleCardView& shown, auto&) {
            shown.GameObject->SetActive(true);
            if (count < 2) return;
            tween::MoveTo(
                *shown.GameObject,
                {.vector = place.sortPosition, .time = CARD_SORT_TIME, .ease = Ease::InOutQuad, .isLocal = true});
            tween::RotateTo(
                *shown.GameObject,
                {.vector = place.sortRotation, .time = CARD_SORT_TIME, .ease = Ease::InOutQuad, .isLocal = true});
        }));
        if (i++ < mostSparks)
            sparks.Add(
                CardStep(view, [alpha = GetSparkAlpha(count)](BattleCardView& shown, auto&) { Spark(shown, alpha); }));
    }
    Sequence all(std::move(moves));
    if (count > 1) all.Add(WaitVfx::Create(CARD_WAIT_SORT_TIME));
    all.Add(std::move(sparks));
    all.Add(WaitVfx::Create(isSpecialTokenDraw ? SPECIAL_TOKEN_FRAME_SPARK_TIME : FRAME_SPARK_TIME));
    return all;
}

// ---- creating cards
void PutIntoStack(BattleCardView& card, int place, int count, bool isVisible) {
    static constexpr float Z_SPAWN_OFFSET = 5;
    auto& object = *card.GameObject;
    tween::Stop(object, true);
    object.SetParent(card.Battle().Scene.BtlContainer.Get(), false);
    object.SetLocalScale(Vec3(1));
    object.SetLocalPosition(MIDDLE + Vec3(0, 0, float(count - 1 - place) * Z_SPAWN_OFFSET));
    object.SetLocalEuler({-10, SpreadRotationY(isVisible), 1.5f});
    card.UpdateParameterView();
    card.SetForm(isVisible ? BattleCardView::Form::Hand : BattleCardView::Form::Back);
    card.SetCostLabelEnable(isVisible);
    card.SetSortingOrder(onTop + place);
    object.SetActive(false);
    if (isVisible || card.Battle().IsAdminWatch())
        card.CardTemplate().ShowNameLabel();
    else
        card.CardTemplate().HideNameLabel();
}
Vfx SpawnTokensVfx(ShownBattle& battle, const CardList& cards, Vfx spawnEffect, bool isVisible) {
    static constexpr float TOKEN_SPAWN_TIME = 0.2f;
    Parallel stack, load;
    int place = 0;
    for (auto& card : cards) {
        auto& view = battle.MakeCardView(card);
        load.Add(view.LoadResource());
        stack.Add(CardStep(view, [place, count = cards.Count(), isVisible](BattleCardView& shown, auto&) {
            PutIntoStack(shown, place, count, isVisible);
        }));
        ++place;
    }
    Sequence all(std::move(load));
    all.Add(std::move(stack));
    all.Add(std::move(spawnEffect));
    all.Add(CardStep(battle.MakeCardView(cards[cards.Count() - 1]), [isVisible](BattleCardView& last, auto&) {
        auto& object = *last.GameObject;
        object.SetLocalEuler({10, -180, 1.5f});
        object.SetActive(true);
        tween::RotateTo(
            object,
            {.vector = {-10, SpreadRotationY(isVisible), engine::Keep}, .time = TOKEN_SPAWN_TIME, .isLocal = true});
    }));
    all.Add(WaitVfx::Create(TOKEN_SPAWN_TIME));
    return all;
}

// ---- the effect of a new card. Stories can replace it for some cards: "path:seconds" waits after it appears. For
// special tokens, "path:seconds:seconds" waits before and after the card changes.
struct TokenLook {
    std::string path = "cmn_token_draw_1";
    std::vector<float> times;
};
TokenLook LookOf(const std::map<int, std::string> SpecialBattleSetting::*overrides, const BattleCardBase& card) {
    TokenLook look;
    auto const& setting = ShownBattle::SetUpNow().Special;
    if (!setting) return look;
    auto const at = ((*setting).*overrides).find(card.CardId());
    if (at == ((*setting).*overrides).end()) return look;
    std::string_view rest = at->second;
    look.path = rest.substr(0, rest.find(':'));
    for (auto colon = rest.find(':'); colon != rest.npos; colon = rest.find(':')) {
        rest.remove_prefix(colon + 1);
        look.times.push_back(quivel::ParseFloat(rest.substr(0, rest.find(':'))).value_or(0));
    }
    return look;
}
Color SpawnColor(const BattleCardBase& card) {
    using namespace quivel::Global;
    static constexpr Color colors[] = {EFFECT_COLOR_ELF,    EFFECT_COLOR_ROYAL,       EFFECT_COLOR_WITCH_1,
                                       EFFECT_COLOR_DRAGON, EFFECT_COLOR_NECROMANCER, EFFECT_COLOR_VANPIRE,
                                       EFFECT_COLOR_BISHOP, EFFECT_COLOR_NEMESIS};
    int const clan = int(card.BaseParameter->Clan);
    return clan >= 1 && clan <= int(std::size(colors)) ? colors[clan - 1] : Color{0, 0, 0, 0};
}
VfxWithLoading AtMiddle(ShownBattle& battle, const std::string& path, Color color) {
    auto const kept = std::make_shared<KeptEffect>();
    auto loading = MakeVfx<WaitLoadEffectAndSetSeVfx>(path, "se_" + path, [kept, color](engine::GameObject& object) {
        kept->object = object;
        if (color.a > 0) MotionUtils::ChangeParticleSystemColor(object, color);
    });
    auto const middle = [table = battle.Scene.BtlContainer] { return table ? table->TransformPoint(MIDDLE) : Vec3(0); };
    return {std::move(loading),
            MakeVfx<PlayEffectAndSeVfx>([kept] { return kept->object.Get(); }, EffectPlace(middle))};
}
VfxWithLoading CreateTokenSpawnVfx(ShownBattle& battle, const BattleCardBase& firstToken) {
    auto const look = LookOf(&SpecialBattleSetting::TokenDrawOverrideEffectPair, firstToken);
    auto effect =
        AtMiddle(battle, look.path, look.path == TokenLook().path ? SpawnColor(firstToken) : Color{0, 0, 0, 0});
    if (look.times.empty()) return effect;
    Sequence timed(std::move(effect.main));
    timed.Add(WaitVfx::Create(look.times[0]));
    return {std::move(effect.loading), std::move(timed)};
}

// ---- moving to the hand
Vfx MoveToHand(ShownBattle& battle, const CardList& cards) {
    return cards[0].IsPlayer() ? PlayerEndDrawVfx(battle, cards)
                               : OpponentDrawCardToHandVfx(battle, cards, 0.3f, false, false);
}
// Turns the card over. After half of the turn it is another card.
Vfx TokenTransform(ShownBattle& battle, BattleCardBase& before, BattleCardBase& after, Vfx effect, float beforeWait,
                   float afterWait) {
    static constexpr float TURN_TIME = 0.5f, END_MOVE_TIME = 0.1f;
    auto& was = battle.MakeCardView(before);
    Sequence all = WaitVfx::Create(beforeWait);
    all.Add(CardStep(was, [](BattleCardView& card, auto&) {
        tween::Stop(*card.GameObject);
        tween::RotateBy(*card.GameObject, {.vector = {0, 180, 0}, .time = TURN_TIME, .ease = Ease::InQuint});
    }));
    all.Add(WaitVfx::Create(TURN_TIME));
    Parallel change = CardStep(was, [now = Ref(battle.MakeCardView(after))](BattleCardView& card,
                                                                            BattlePlayerViewBase& side) {
        if (now && now->GameObject) {
            PutIntoStack(*now, 0, 1, true);
            now->GameObject->SetLocalPosition(card.GameObject->LocalPosition());
            now->GameObject->SetLocalRotation(card.GameObject->LocalRotation());
            now->GameObject->SetActive(true);
            tween::RotateTo(*now->GameObject, {.vector = {-10, 0, 0}, .time = END_MOVE_TIME, .ease = Ease::InOutQuint});
        }
        card.SetForm(BattleCardView::Form::Hidden);
        if (side.BanishParent) card.GameObject->SetParent(side.BanishParent.Get(), true);
    });
    change.Add(std::move(effect));
    all.Add(std::move(change));
    all.Add(WaitVfx::Create(afterWait));
    return all;
}
void MarkAsComing(const CardList& cards) {
    for (auto& card : cards)
        if (card.IsPlayer()) card.IsOnDraw = true;
}
}  // namespace

VfxWithLoading DrawTokenVfx(ShownBattle& battle, const CardList& drawList, bool isVisible) {
    if (drawList.Empty() || BattleManagerBase::IsRecovering()) return {};
    MarkAsComing(drawList);
    auto spawn = CreateTokenSpawnVfx(battle, drawList[0]);
    Sequence all = SpawnTokensVfx(battle, drawList, std::move(spawn.main), isVisible);
    all.Add(CreateSpreadOutVfx(battle, drawList, isVisible, false));
    all.Add(MoveToHand(battle, drawList));
    return {std::move(spawn.loading), std::move(all)};
}
VfxWithLoading DrawSpecialTokenVfx(ShownBattle& battle, const CardList& beforeTransform,
                                   const CardList& afterTransform) {
    if (beforeTransform.Empty() || afterTransform.Empty() || BattleManagerBase::IsRecovering()) return {};
    MarkAsComing(afterTransform);
    auto const look = LookOf(&SpecialBattleSetting::SpecialTokenDrawOverrideEffectPair, afterTransform[0]);
    float const beforeWait = look.times.empty() ? 0 : look.times[0],
                afterWait = look.times.size() < 2 ? 0.2f : look.times[1];
    auto spawn = CreateTokenSpawnVfx(battle, beforeTransform[0]);
    auto change = AtMiddle(battle, look.path, {0, 0, 0, 0});
    Sequence all = SpawnTokensVfx(battle, beforeTransform, std::move(spawn.main), true);
    all.Add(TokenTransform(battle, beforeTransform[beforeTransform.Count() - 1],
                           afterTransform[afterTransform.Count() - 1], std::move(change.main), beforeWait, afterWait));
    all.Add(CreateSpreadOutVfx(battle, afterTransform, true, true));
    all.Add(MoveToHand(battle, afterTransform));
    Parallel loading(std::move(spawn.loading));
    loading.Add(std::move(change.loading));
    return {std::move(loading), std::move(all)};
}

// ---- into the deck
VfxWithLoading AddTokenDeckVfx(ShownBattle& battle, const CardList& drawList, bool isVisible) {
    static constexpr float CARD_UN_SORT_TIME = 0.2f;
    if (drawList.Empty() || BattleManagerBase::IsRecovering()) return {};
    auto spawn = CreateTokenSpawnVfx(battle, drawList[0]);
    Sequence all = SpawnTokensVfx(battle, drawList, std::move(spawn.main), isVisible);
    all.Add(CreateSpreadOutVfx(battle, drawList, isVisible, false));
    if (drawList.Count() > 1) {
        Parallel close;  // closes the fan into one stack
        for (auto& card : drawList)
            close.Add(CardStep(battle.MakeCardView(card), [](BattleCardView& shown, auto&) {
                tween::MoveTo(*shown.GameObject,
                              {.vector = MIDDLE, .time = CARD_UN_SORT_TIME, .ease = Ease::InOutQuad, .isLocal = true});
            }));
        all.Add(std::move(close));
        all.Add(WaitVfx::Create(CARD_UN_SORT_TIME));
    }
    all.Add(MoveToDeckVfx(battle, drawList, drawList[0].IsPlayer()));
    return {std::move(spawn.loading), std::move(all)};
}
static Vec3 GetCardHolderPos(const BattleCardView& view, bool isPlayer) {
    auto const& scene = view.Battle().Scene;
    auto const& pile = isPlayer ? scene.CardHolder : scene.ECardHolder;
    return pile ? pile->Position() : view.GameObject->Position();
}
Vfx MoveToDeckVfx(ShownBattle& battle, const CardList& addCards, bool isPlayer) {
    static constexpr float CARD_ROT_Z_PLAYER = 280, CARD_ROT_Z_OPPONENT = -100, CARD_TURN_TIME = 0.2f,
                           CARD_MOVE_TIME = 0.2f;
    if (BattleManagerBase::IsRecovering()) return {};
    Parallel all;
    for (auto& card : addCards) {
        auto& view = battle.MakeCardView(card);
        Sequence one = CardStep(view, [isPlayer](BattleCardView& shown, auto&) {
            tween::RotateTo(*shown.GameObject, {.vector = {0, 180, isPlayer ? CARD_ROT_Z_PLAYER : CARD_ROT_Z_OPPONENT},
                                                .time = CARD_TURN_TIME,
                                                .ease = Ease::InOutCubic,
                                                .isLocal = true});
        });
        one.Add(WaitVfx::Create(CARD_TURN_TIME));
        one.Add(CardStep(view, [isPlayer, isFirst = &card == &addCards[0]](BattleCardView& shown, auto&) {
            auto& object = *shown.GameObject;
            engine::TweenArgs const move{
                .vector = GetCardHolderPos(shown, isPlayer), .time = CARD_MOVE_TIME, .ease = Ease::InOutCubic};
            tween::MoveTo(object, move);
            tween::ScaleTo(object, {.vector = Vec3(pileScale), .time = CARD_MOVE_TIME, .ease = Ease::InOutCubic});
            auto* const effect = isFirst ? ShownBattle::Effects().Start(EffectType::CMN_CARD_MOVE_2) : nullptr;
            if (!effect) return;
            effect->gameObject().SetPosition(object.Position());
            effect->gameObject().SetRotation(object.Rotation() * engine::FromEuler({0, EFFECT_ROTATE_DIFF, 0}));
            tween::MoveTo(effect->gameObject(), move);
        }));
        one.Add(WaitVfx::Create(CARD_MOVE_TIME));
        one.Add(CardStep(view, [isFirst = &card == &addCards[0]](BattleCardView& shown, auto&) {
            tween::Stop(*shown.GameObject);
            shown.SetForm(BattleCardView::Form::Hidden);
            if (isFirst) ShownBattle::Effects().FadeStop(EffectType::CMN_CARD_MOVE_2);
        }));
        all.Add(std::move(one));
    }
    return all;
}
}  // namespace battle

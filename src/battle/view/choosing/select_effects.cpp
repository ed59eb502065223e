#include "battle/view/choosing/select_effects.h"

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/combat/hidden_auras.h"
#include "battle/view/effects/effect_playback.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/table/field.h"
#include "engine/tween/tween.h"

namespace battle {
using engine::Ease, engine::Keep, engine::Vec3;
namespace tween = engine::tween;
static constexpr float FLOAT_Z = -0.0390625f * EffectPlay::TableUnit, MOVE_AND_ROTATE_TIME = 0.4f, SCALE_TIME = 0.2f;

// ---- the shade
void DarkenStage(ShownBattle& battle, bool isDark) {
    if (battle._backGround) battle._backGround->Dim(isDark);
}
struct ShadeAboveCards : engine::Component {
    HiddenAuras auras;
};
void DarkenTable(ShownBattle& battle, bool isDark) {
    auto* const shade = battle.Scene.BtlContainer ? battle.Scene.BtlContainer->Find("ShadeAboveCards") : nullptr;
    if (!shade) return;
    tween::Stop(*shade);
    tween::AlphaTo(*shade, {.to = isDark ? 1.0f : 0.0f, .time = 0.25f, .ease = Ease::Linear});
    auto& auras = shade->NeedComponent<ShadeAboveCards>().auras;
    isDark ? auras.HideInRows(battle) : auras.Show();
}

// ---- positions
std::vector<Vec3> SelectPlaces::CalculatePositions(int count, bool isChoice) {
    constexpr int most = 9, fullRow = 4;
    constexpr float z = -20, rowHeight = 150, choiceRate = 1.7f, choiceY = -35, choiceOffsetY = 50;
    if (count < 1 || count > most) return {};
    if (count == 1) return {{0, 0, z}};
    int const inRow = std::min(count, fullRow), columns = count == most ? fullRow + 1 : inRow;
    float const half = 350 - 100 * float(fullRow - inRow);
    std::vector<Vec3> places;
    for (int i = 0; i < count; ++i) {
        float const x = 2 * half * float(i % columns) / float(inRow - 1) - half;
        float const y = count > fullRow ? (i < columns ? rowHeight : -rowHeight) : isChoice ? choiceY : 0;
        places.push_back(isChoice ? Vec3(x, y + choiceOffsetY, z) * choiceRate : Vec3(x, y, z));
    }
    return places;
}

// ---- cards from the hand to the middle of the table
// True if the player has cancelled the choice before it was shown. Cards that the opponent fuses are never offered, so
// they don't count.
static bool IsGivenUp(const BattleCardView& card, SelectKind kind) {
    return kind == SelectKind::Default && card.IsPlayer() && !card.Battle().PlayerView().IsOffered(card.Card());
}
static Vfx MoveHandCard(BattleCardView& view, Vec3 place, int index, SelectKind kind) {
    float const loopTime = 1 + 0.1f * float(index % 5);  // different times, so that neighbours don't move alike
    bool const isChoice = kind != SelectKind::Default;
    Sequence all = CardStep(view, [=](BattleCardView& card, BattlePlayerViewBase& side) {
        if (IsGivenUp(card, kind)) return;
        auto& object = *card.GameObject;
        if (!isChoice) {
            side.HandView().HideCardFromView(card);
            card.UpdateCost();
        }
        object.SetParent(card.Battle().Scene.ChoiceCardHolder.Get(), true);
        tween::Stop(object);
        card.SetSortingOrder(SelectPlaces::Order + index);
        card.HideHandCardInfo();
        if (kind == SelectKind::ChoiceEvolution)
            object.SetLocalPosition(place);
        else
            tween::MoveTo(object,
                          {.vector = place, .time = MOVE_AND_ROTATE_TIME, .ease = Ease::OutBack, .isLocal = true});
        tween::RotateTo(object, {.vector = {isChoice ? SelectPlaces::CHOICE_ROTATION : 0, 0, 0},
                                 .time = MOVE_AND_ROTATE_TIME,
                                 .ease = Ease::OutBack,
                                 .isLocal = true});
        tween::ScaleTo(object, {.vector = Vec3(isChoice ? 1.4f : 1.0f), .time = SCALE_TIME, .ease = Ease::InCubic});
    });
    all.Add(WaitVfx::Create(MOVE_AND_ROTATE_TIME));
    all.Add(CardStep(view, [=](BattleCardView& card, auto&) {
        if (IsGivenUp(card, kind)) return;
        tween::MoveBy(*card.GameObject, {.vector = {0, 0, isChoice ? FLOAT_Z / 2 : FLOAT_Z},
                                         .time = loopTime,
                                         .ease = Ease::InOutQuad,
                                         .loop = engine::LoopType::PingPong,
                                         .isLocal = true});
    }));
    return all;
}
Vfx SkillSelectHandCardsVfx(ShownBattle& battle, const CardList& cards, SelectKind kind) {
    auto const places = SelectPlaces::CalculatePositions(cards.Count(), kind != SelectKind::Default);
    Parallel all;
    for (int i = 0; i < int(places.size()); ++i)
        all.Add(MoveHandCard(battle.MakeCardView(cards[i]), places[std::size_t(i)], i, kind));
    return all;
}
static void ReturnHandCard(BattleCardView& card, BattlePlayerViewBase& side) {
    auto& hand = side.HandView();
    card.ShowInHandFrameEffect(false);
    if (!card.isHiddenFromHandView || hand.GetViewIndex(card) < 0)
        return;  // it wasn't moved, or has left the hand since
    tween::Stop(*card.GameObject);
    hand.GetHandControl().AttachCardView(card);
    hand.UnhideCardFromView(card, 0.2f);
    card.UpdateCost();
    card.Battle().PlayNow(card.ShowHandCardInfo(false));
}

// ---- cards in play
static void FloatUpAndDown(BattleCardView& card, int index) {
    auto& wrap = card.CardWrapObject();
    tween::Stop(wrap);
    tween::MoveTo(wrap, {.vector = {Keep, Keep, FLOAT_Z * 2}, .time = 0.2f, .ease = Ease::OutBack, .isLocal = true});
    tween::MoveBy(wrap, {.vector = {0, 0, FLOAT_Z},
                         .time = 1 + 0.1f * float(index % 5),
                         .delay = 0.2f,
                         .ease = Ease::InOutQuad,
                         .loop = engine::LoopType::PingPong,
                         .isLocal = true});
}
static void ReturnCardToGround(BattleCardView& card) {
    card.ShowSelectable(false);
    card.HideAttackFinished();
    card.UpdateCanAttackEffect();
    if (card.Card().IsClass()) return;
    auto& wrap = card.CardWrapObject();
    tween::Stop(wrap);
    tween::MoveTo(wrap, {.vector = {Keep, Keep, 0}, .time = 0.5f, .ease = Ease::OutBounce, .isLocal = true});
}

// ---- starting and ending a choice
void LightAttackers(const ShownBattle& battle) {
    for (auto& card : battle.GetBattle().BattlePlayer->ClassAndInPlayCardList)
        if (auto* view = battle.FindCardView(card)) view->UpdateCanAttackEffect();
}
Vfx StartSkillSelectVfx(ShownBattle& battle, const CardList& targets, bool isFusion, std::function<void()> onStart) {
    static constexpr float WAIT_TWEEN_TIMEOUT = 2;
    if (BattleManagerBase::IsRecovering()) return {};
    CardList inHand, inPlay;
    for (auto& card : targets) (card.IsInHand() ? inHand : inPlay).Add(card);
    std::vector<engine::Ref<BattleCardView>> moving;
    for (auto& card : inPlay) moving.push_back(battle.MakeCardView(card));
    Sequence all = WaitEventVfx::Create(
        [moving] {
            return std::ranges::none_of(moving, [](auto& view) {
                return view && view->GameObject && tween::Count(view->CardWrapObject(), false) > 0;
            });
        },
        WAIT_TWEEN_TIMEOUT);
    all.Add(InstantVfx::Create([&battle, isInHand = !inHand.Empty() || isFusion, onStart = std::move(onStart)] {
        isInHand ? DarkenTable(battle, true) : DarkenStage(battle, true);
        if (onStart) onStart();
    }));
    all.Add(battle.PlayerView().HideCardAttackEffects(inPlay));
    Parallel forward = SkillSelectHandCardsVfx(battle, inHand, SelectKind::Default);
    for (auto& card : inHand)
        forward.Add(
            CardStep(battle.MakeCardView(card), [](BattleCardView& view, auto&) { view.ShowInHandFrameEffect(true); }));
    int index = 0;
    for (auto& card : inPlay) {
        auto& inRow = battle.MakeCardView(card);
        if (card.IsUnit() && card.AttackableCount < 1) forward.Add(inRow.ShowAttackFinished());
        forward.Add(CardStep(inRow, [index = index++](BattleCardView& view, auto&) {
            view.ShowSelectable(true);
            if (!view.Card().IsClass()) FloatUpAndDown(view, index);
        }));
    }
    all.Add(std::move(forward));
    return all;
}
Vfx StopSkillSelectVfx(ShownBattle& battle, const CardList& targets) {
    Parallel all = InstantVfx::Create([&battle] {
        DarkenStage(battle, false);
        DarkenTable(battle, false);
        LightAttackers(battle);
    });
    for (auto& card : targets)
        if (auto* view = battle.FindCardView(card))
            all.Add(CardStep(*view, [](BattleCardView& shown, BattlePlayerViewBase& side) {
                if (shown.GetForm() == BattleCardView::Form::InPlay)
                    ReturnCardToGround(shown);
                else
                    ReturnHandCard(shown, side);
            }));
    return all;
}
}  // namespace battle

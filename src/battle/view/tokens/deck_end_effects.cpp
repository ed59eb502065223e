/*
 * Builds the sequences in which the last card of a pile flies at a leader, sends an effect at the
 * other leader, or turns golden and goes back. The functions mostly assemble steps that run later,
 * so each step looks the card up again through EndCardStep and does nothing if there is none.
 * Loaded effects pass between steps in shared KeptEffect objects. The steps hold the battle by
 * reference, so it must outlive them. Tweens run by themselves, and the waits beside them must
 * match their durations.
 */
#include "battle/view/tokens/deck_end_effects.h"

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/combat/hit_effects.h"
#include "battle/view/effects/effect_playback.h"
#include "battle/view/loaded_effects.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/table/field_camera.h"
#include "engine/tween/tween.h"
#include "engine/ui/widget.h"
#include "framework/assets/resources_manager.h"
#include "game/effects/effect.h"
#include "game/effects/effect_mgr.h"
#include "game/game_assets.h"

namespace battle {
using engine::Color, engine::Ease, engine::GameObject, engine::Ref, engine::Vec3;
namespace tween = engine::tween;

namespace {
constexpr Vec3 CARD_EFFECT_ROTATION{-10, 0, 0};

GameObject* EndCard(ShownBattle& battle, bool isPlayer) {
    auto const& cards = battle.GetCardParameterListInfo(isPlayer).HolderCards;
    return cards.empty() ? nullptr : cards.back().Get();
}
template <class F>
Vfx EndCardStep(ShownBattle& battle, bool isPlayer, F action) {
    // The card is looked up when the step runs. A pointer taken while the sequence is built could
    // be out of date by then, as RemoveEndCard destroys the object.
    return InstantVfx::Create([&battle, isPlayer, action] {
        if (auto* const card = EndCard(battle, isPlayer)) action(*card);
    });
}
// Moves the card out of the pile, in front of everything on the table. Piles are tiny, so it grows.
void ComeForward(ShownBattle& battle, GameObject& card) {
    static constexpr float size = 0.62f;
    if (auto const& table = battle.Scene.BtlContainer) card.SetParent(table.Get(), true);
    // A panel of its own gives the card depth 250; one that is already there keeps its depth.
    // GoldenCard::GoBack removes the panel again.
    if (!card.GetComponent<engine::Panel>()) card.AddComponent<engine::Panel>().depth = 250;
    card.SetActive(true);
    tween::ScaleTo(card, {.vector = Vec3(size), .time = 0.5f});
}
// Both tweens use coordinates local to the card's parent, so ComeForward has to change the parent
// before this is called.
void MoveAndTurn(GameObject& card, Vec3 position, Vec3 degrees, float time, Ease ease) {
    tween::MoveTo(card, {.vector = position, .time = time, .ease = ease, .isLocal = true});
    tween::RotateTo(card, {.vector = degrees, .time = time, .ease = ease, .isLocal = true});
}
Vfx RemoveEndCard(ShownBattle& battle, bool isPlayer) {
    return EndCardStep(battle, isPlayer, [](GameObject& card) { card.Destroy(); });
}
GameObject* LeaderOf(ShownBattle& battle, bool isPlayer) {
    auto* const view = battle.FindCardView(battle.GetBattle().GetBattlePlayer(isPlayer).Class());
    return view ? view->GameObject.Get() : nullptr;
}
void WearSleeve(GameObject& card) {
    auto const path = quivel::GetAssetTypePath("sleeve_deckout_win", quivel::AssetLoadPathType::BattleTexture, true);
    auto* const picture = card.GetComponent<engine::Picture>();
    if (!picture) return;
    picture->color = {1, 1, 1, 1};
    picture->mainTexture = quivel::GameAssets::Load<engine::Texture>(path);
}
}  // namespace

// ---- a side can't draw and loses
Vfx DeckOutVfx(ShownBattle& battle, bool isPlayer) {
    static constexpr float ONE = EffectPlay::TableUnit;
    // The card takes 1 s to come forward, then 0.5 s to fly at the leader, and is destroyed on
    // arrival. Each wait equals the tweens before it; a shorter one would start the next step in
    // mid flight.
    Sequence all = EndCardStep(battle, isPlayer, [&battle](GameObject& card) {
        PlayCardSe(quivel::SeType::SYS_CMN_CLASS_DECKOUT_1);
        ComeForward(battle, card);
        MoveAndTurn(card, {180, -100, -500}, CARD_EFFECT_ROTATION, 1, Ease::InOutExpo);
    });
    all.Add(WaitVfx::Create(1));
    all.Add(EndCardStep(battle, isPlayer, [&battle, isPlayer](GameObject& card) {
        tween::ColorTo(card, {.color = {1, 0, 0, 1}, .time = 0.5f});
        auto const* const leader = LeaderOf(battle, isPlayer);
        if (!leader || !card.Parent()) return;
        // MoveAndTurn wants local coordinates, so the leader's world position is converted into
        // the space of the card's parent. The burst below uses the same lean of 40 degrees,
        // mirrored for the opponent.
        MoveAndTurn(card, card.Parent()->InverseTransformPoint(leader->Position()), {-10, 0, isPlayer ? 40 : -40}, 0.5f,
                    Ease::InExpo);
    }));
    all.Add(WaitVfx::Create(0.5f));
    all.Add(RemoveEndCard(battle, isPlayer));
    // Recovery is checked while the sequence is built. It leaves out only the burst; the waits and
    // the removal of the card stay.
    if (!BattleManagerBase::IsRecovering())
        all.Add(InstantVfx::Create([&battle, isPlayer] {
            auto* const leader = LeaderOf(battle, isPlayer);
            auto& effects = ShownBattle::Effects();
            if (leader)
                effects.Start(quivel::EffectType::CMN_CLASS_DECKOUT_1, leader->Position(),
                              engine::FromEuler({0, 0, isPlayer ? 40 : -40}));
        }));
    all.Add(WaitVfx::Create(0.1f));
    if (!battle._battleCamera) return all;
    all.Add(battle._battleCamera->ShakeCamera(Vec3(0.2f * ONE), 0.5f, 0));
    all.Add(WaitVfx::Create(0.5f));
    all.Add(battle._battleCamera->ShakeComplete());
    return all;
}

// ---- a side can't draw but wins
Vfx DeckOutWinVfx(ShownBattle& battle, bool isPlayer) {
    static constexpr Vec3 CARD_EFFECT_POSITION{0, -110, -500};
    static constexpr float MOVE_TIME = 1, EFFECT_TIME = 2;                       // seconds
    static constexpr float EFFECT_DELAY_TIME = 0.75f, EFFECT_MOVE_TIME = 0.25f;  // fractions of EFFECT_TIME
    static constexpr Color CARD_COLOR{1, 0.875f, 0.25f, 1};
    // The effects don't exist until they are loaded. The loader's callbacks fill these holders and
    // later steps read them, so they are shared and stay alive after this function returns.
    auto const spark = std::make_shared<KeptEffect>(), glow = std::make_shared<KeptEffect>();
    auto const keep = [](auto& kept) { return [kept](GameObject& object) { kept->object = object; }; };
    Parallel load = MakeVfx<WaitLoadEffectVfx>("stt_deckout_win_1", keep(spark));
    load.Add(MakeVfx<WaitLoadEffectAndSetSeVfx>("btl_deckout_change_1", "se_btl_deckout_win_1", keep(glow)));
    Sequence all(std::move(load));
    all.Add(EndCardStep(battle, isPlayer, [&battle](GameObject& card) {
        ComeForward(battle, card);
        MoveAndTurn(card, CARD_EFFECT_POSITION, CARD_EFFECT_ROTATION, MOVE_TIME, Ease::InOutExpo);
    }));
    all.Add(MakeVfx<PlayEffectAndSeVfx>([glow] { return glow->object.Get(); }, EffectPlace(Vec3(0))));
    all.Add(WaitVfx::Create(MOVE_TIME * 0.5f));
    // The card changes colour in the second half of its move: the waits of 0.5 s before and after
    // this step add up to MOVE_TIME.
    all.Add(EndCardStep(battle, isPlayer, [](GameObject& card) {
        tween::ColorTo(card, {.color = CARD_COLOR, .time = MOVE_TIME * 0.5f});
    }));
    all.Add(WaitVfx::Create(MOVE_TIME * 0.5f));
    // The position is read when this is called, because the card is still in the pile while the
    // sequence is built. Without a card it gives the origin.
    auto const place = [&battle, isPlayer] {
        auto* const card = EndCard(battle, isPlayer);
        return card ? card->Position() : Vec3(0);
    };
    all.Add(MakeVfx<PlayEffectVfx>([spark] { return spark->object.Get(); }, EffectPlace(place)));
    // The spark stays for 2 * 0.75 = 1.5 s, then flies for 2 * 0.25 = 0.5 s. The two waits below
    // match these times, so the card vanishes as the spark leaves, and the screen shakes as it
    // reaches the losing leader.
    all.Add(InstantVfx::Create([&battle, isPlayer, spark] {
        auto* const loser = LeaderOf(battle, !isPlayer);
        if (!spark->object || !loser) return;
        tween::MoveTo(*spark->object, {.vector = loser->Position(),
                                       .time = EFFECT_TIME * EFFECT_MOVE_TIME,
                                       .delay = EFFECT_TIME * EFFECT_DELAY_TIME,
                                       .ease = Ease::InQuad});
    }));
    all.Add(WaitVfx::Create(EFFECT_TIME * EFFECT_DELAY_TIME));
    all.Add(RemoveEndCard(battle, isPlayer));
    all.Add(WaitVfx::Create(EFFECT_TIME * EFFECT_MOVE_TIME));
    all.Add(InstantVfx::Create([&battle] { HitEffects::ShakeScreen(battle, 10); }));
    return all;
}

// ---- from now on the side wins if it can't draw
void SetShortageDeckWin(ShownBattle& battle, bool isPlayer, bool isShortageDeckWin) {
    auto* const card = EndCard(battle, isPlayer);
    if (card) isShortageDeckWin ? WearSleeve(*card) : DeckPile::LookEmpty(*card, isPlayer);
}

namespace {
// The last card of the pile comes forward, gets a golden face, and returns to the bottom of the pile.
class GoldenCard {
public:
    // Must run while the card still lies in the pile, because ComeForward changes its parent and
    // size. The last value only fills `between` until ComeOut records the real point.
    GoldenCard(ShownBattle& battle, bool isPlayer, GameObject& card)
        : battle_(battle), isPlayer_(isPlayer), card_(card), way_(std::make_shared<Way>()) {
        *way_ = {card.LocalPosition(), engine::ToEuler(card.LocalRotation()), card.LocalScale(), card.Position()};
    }
    // This object may be gone when the effects play, so the steps capture values and the shared
    // way_, and not `this`.
    Vfx Show() const {
        auto const light = std::make_shared<KeptEffect>(), burst = std::make_shared<KeptEffect>();
        auto const keep = [](auto& kept) { return [kept](GameObject& object) { kept->object = object; }; };
        Parallel load = MakeVfx<WaitLoadEffectVfx>("stt_deckout_change_1", keep(light));
        load.Add(MakeVfx<WaitLoadEffectVfx>("stt_deckout_change_2", keep(burst)));
        Sequence all(std::move(load));
        all.Add(ComeOut(light));
        all.Add(ChangeFace(burst));
        all.Add(GoBack());
        return all;
    }

private:
    static constexpr Vec3 CARD_EFFECT_POSITION{0, -50, -500};
    static constexpr float MOVE_TIME = 1, TURN_TIME_1 = 0.5f, TURN_TIME_2 = 1.2f, END_WAIT_TIME = 1.5f,
                           END_MOVE_TIME = 1;               // seconds
    static constexpr float MOVE_INTERMEDIATE_TIME = 0.25f;  // the fraction of both moves that lies near the pile
    static constexpr float START_CARD_ROTATE_Y = 90, MIDDLE_CARD_ROTATE_Y = 79.2f, END_CARD_ROTATE_Y = 18;
    struct Way {
        // position in the pile; rotation there, in degrees; size there; a point on the way, in world coordinates
        Vec3 home, rest, size, between;
    };
    template <class F>
    Vfx Step(F action) const {
        return EndCardStep(battle_, isPlayer_, action);
    }
    Vfx Turn(float degrees, float time, Ease ease) const {
        return Step([=](GameObject& object) {
            tween::RotateBy(object, {.vector = {0, degrees, 0}, .time = time, .ease = ease});
        });
    }

    Vfx ComeOut(const std::shared_ptr<KeptEffect>& light) const {
        Sequence all = Step([&battle = battle_](GameObject& object) {
            ComeForward(battle, object);
            // The first leg covers a quarter of the way in x and y and leaves z alone. From x =
            // 400 it goes to 400 + 0.25 * (0 - 400) = 300, in 0.25 s.
            Vec3 const from = object.LocalPosition(),
                       to = from + MOVE_INTERMEDIATE_TIME * (CARD_EFFECT_POSITION - from);
            tween::MoveTo(object, {.vector = {to.x, to.y, engine::Keep},
                                   .time = MOVE_TIME * MOVE_INTERMEDIATE_TIME,
                                   .ease = Ease::Linear,
                                   .isLocal = true});
            // This turn lasts for both legs, so the next step must not stop the card's tweens.
            tween::RotateTo(
                object, {.vector = CARD_EFFECT_ROTATION, .time = MOVE_TIME, .ease = Ease::InOutExpo, .isLocal = true});
        });
        all.Add(WaitVfx::Create(MOVE_TIME * MOVE_INTERMEDIATE_TIME));
        all.Add(Step([way = way_](GameObject& object) {
            // Kept in world coordinates, because the card has another parent on its way back.
            way->between = object.Position();
            tween::MoveTo(object, {.vector = CARD_EFFECT_POSITION,
                                   .time = MOVE_TIME * (1 - MOVE_INTERMEDIATE_TIME),
                                   .ease = Ease::OutQuart,
                                   .isLocal = true});
        }));
        // Waits for only 0.25 s of the second leg, so the light starts 0.5 s into the move. The
        // wait beside the light covers the remaining 0.5 s.
        all.Add(WaitVfx::Create(MOVE_TIME * (0.5f - MOVE_INTERMEDIATE_TIME)));
        EffectPlace above(card_);
        above.IsFollowPosition = true;
        Parallel shine = WaitVfx::Create(MOVE_TIME * 0.5f);
        shine.Add(MakeVfx<PlayEffectVfx>([light] { return light->object.Get(); }, above));
        all.Add(std::move(shine));
        return all;
    }
    // The face changes when only the card's edge is visible.
    Vfx ChangeFace(const std::shared_ptr<KeptEffect>& burst) const {
        // Ends what is left of the move, so that no old tween works against the turns.
        Sequence all = Step([](GameObject& object) { tween::Stop(object); });
        all.Add(Turn(START_CARD_ROTATE_Y, TURN_TIME_1 * 0.5f, Ease::InQuint));
        all.Add(WaitVfx::Create(TURN_TIME_1 * 0.5f));
        // Seen from the edge, a half turn doesn't show. It lets the card go on turning the same
        // way until its front is back: 90 + 180 + 79.2 = 349.2 degrees, then slowly 18 more.
        Parallel change = Step([](GameObject& object) {
            WearSleeve(object);
            object.SetLocalRotation(object.LocalRotation() * engine::FromEuler({0, 180, 0}));
        });
        change.Add(MakeVfx<PlayEffectVfx>([burst] { return burst->object.Get(); }, EffectPlace(card_)));
        all.Add(std::move(change));
        all.Add(Turn(MIDDLE_CARD_ROTATE_Y, TURN_TIME_1 * 0.5f, Ease::OutQuint));
        all.Add(WaitVfx::Create(TURN_TIME_1 * 0.5f));
        all.Add(Turn(END_CARD_ROTATE_Y, TURN_TIME_2, Ease::OutQuint));
        // Longer than the last turn of 1.2 s, so the card rests for 0.3 s before it goes back.
        all.Add(WaitVfx::Create(END_WAIT_TIME));
        return all;
    }
    Vfx GoBack() const {
        Sequence all = Step([&battle = battle_, isPlayer = isPlayer_, way = way_](GameObject& object) {
            auto const& holder = isPlayer ? battle.Scene.CardHolder : battle.Scene.ECardHolder;
            if (holder) {
                // The parent is restored first, since rest, size and home were measured under the
                // holder. `between` is a world position, so its move isn't local.
                object.SetParent(holder.Get(), true);
                holder->NeedComponent<engine::Widget>().alpha = 1;  // piles at rest are hidden, with all their cards
            }
            tween::Stop(object);
            tween::MoveTo(
                object,
                {.vector = way->between, .time = END_MOVE_TIME * (1 - MOVE_INTERMEDIATE_TIME), .ease = Ease::InQuart});
            tween::RotateTo(object,
                            {.vector = way->rest, .time = END_MOVE_TIME, .ease = Ease::InOutQuint, .isLocal = true});
            tween::ScaleTo(object, {.vector = way->size, .time = END_MOVE_TIME, .ease = Ease::InQuart});
        });
        all.Add(WaitVfx::Create(END_MOVE_TIME * (1 - MOVE_INTERMEDIATE_TIME)));
        all.Add(Step([way = way_](GameObject& object) {
            // Drops the depth that ComeForward gave before the card slides into the pile. The turn
            // and the scaling go on and end together with this last leg.
            if (auto* const panel = object.GetComponent<engine::Panel>()) panel->Destroy();
            tween::MoveTo(object, {.vector = way->home,
                                   .time = END_MOVE_TIME * MOVE_INTERMEDIATE_TIME,
                                   .ease = Ease::Linear,
                                   .isLocal = true});
        }));
        all.Add(WaitVfx::Create(END_MOVE_TIME * MOVE_INTERMEDIATE_TIME));
        return all;
    }

    ShownBattle& battle_;
    bool isPlayer_;
    GameObject& card_;  // only used while the effects are made
    std::shared_ptr<Way> way_;
};
}  // namespace
// The card is needed right away, since GoldenCard records its place in the pile. During recovery
// the picture changes here, while the sequence is being built, and the returned effect is empty.
Vfx SetShortageDeckWinVfx(ShownBattle& battle, bool isPlayer) {
    auto* const card = EndCard(battle, isPlayer);
    if (!card) return {};
    if (BattleManagerBase::IsRecovering()) return WearSleeve(*card), Vfx();
    return GoldenCard(battle, isPlayer, *card).Show();
}
}  // namespace battle

// Random battles on the screen, by three players. The calm one checks the screen before each move. The hurried one is
// disturbed. The hasty one also attacks and evolves while effects still run. Whenever nothing moves, the screen must
// show exactly the state of the rules, and each card in the hand must be visible and touchable. No touch may cause an
// illegal move.
//     QUIVEL_SEEDS="100 50" build/test/bin/test_app --gtest_filter='BattleAsDrawn.*'
// plays 50 battles, starting with seed 100
#include <cmath>
#include <cstdlib>

#include "app/battle_hands.h"
#include "battle/duel/random_player.h"
#include "battle/duel/sample_cards.h"
#include "battle/flow/battle_flow.h"
#include "battle/flow/operation.h"
#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/cards/standing_figure.h"
#include "battle/view/combat/free_figure.h"
#include "battle/view/combat/motion_effects.h"
#include "battle/view/combat/parameter_effects.h"
#include "battle/view/log/battle_log_window.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/battle_ui_container.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/operate/turn_end_button_ui.h"
#include "battle/view/recovery/recovery_manager.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/touch/touch_control.h"
#include "engine/core/random.h"
#include "game/effects/effect.h"
#include "game/effects/effect_mgr.h"
#include "game/global/colours.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_host.h"
#include "masterdata/cards/card_parameter.h"
#include "played_game.h"
#include "seeds.h"

namespace quivel {
namespace {
using battle::Ability, battle::BattleCardBase, battle::BattleCardView, battle::ShownBattle;

// Three different rules share one sign on the screen. The leader is checked with the same
// function, but wears another effect than the cards in play.
bool IsProtected(const BattleCardBase& card) {
    auto const& has = card.SkillApplyInformation;
    return has.IsDamageCutProtection() || has.Has(Ability::Indestructible) || has.Has(Ability::ReflectionClass);
}
// The condition is a plain function pointer, so a lambda in the table below can't capture
// anything.
struct Aura {  // an effect on a card in play, and its condition
    EffectType type;
    bool (*isWorn)(const BattleCardBase&);
};
// True if the card has at least one of the listed abilities. With its abilities filled in, the
// template has the signature of Aura::isWorn and can stand in the table as it is.
template <Ability... any>
bool HasAny(const BattleCardBase& card) {
    return (card.SkillApplyInformation.Has(any) || ...);
}
// Each entry is checked both ways: a missing effect and a needless one are both differences. Up
// and down don't exclude each other: a 2/2 follower changed to 3/1 wears both, because its attack
// rose and its maximum life fell. Damage alone changes neither, as the maximum is compared and not
// the current life.
constexpr Aura auras[] = {
    {EffectType::STT_LOOP_GUARD_1, HasAny<Ability::Guard>},
    {EffectType::STT_LOOP_SNEAK_1, HasAny<Ability::Sneak>},
    {EffectType::STT_LOOP_UNSELECTED_1, HasAny<Ability::Untouchable, Ability::UntouchableBySpell>},
    {EffectType::STT_LOOP_UNATTACKED_1, HasAny<Ability::NotBeAttacked>},
    {EffectType::STT_LOOP_HEAVENLYAEGIS_1, HasAny<Ability::Independent>},
    {EffectType::STT_LOOP_HOLD_4, [](auto& card) { return bool(card.SkillApplyInformation.IsSkillCantAtkAll()); }},
    {EffectType::STT_LOOP_PROTECTION_1, IsProtected},
    {EffectType::STT_LOOP_UP_1,
     [](auto& card) { return card.IsUnit() && (card.Atk() > card.BaseAtk() || card.MaxLife() > card.BaseMaxLife()); }},
    {EffectType::STT_LOOP_DOWN_1,
     [](auto& card) { return card.IsUnit() && (card.Atk() < card.BaseAtk() || card.MaxLife() < card.BaseMaxLife()); }},
};

enum class Pace { Calm, Hurried, Hasty };

// Plays at random. While isPatient is set, it starts nothing new and closes open panels.
class Hands final : public BattleHands {
public:
    // The hasty player counts as hurried, too, so everything that depends on isHurried_ applies to
    // both. isHasty_ belongs to the base class, which is why it is set in the body and not in the
    // initialiser list.
    Hands(unsigned seed, Pace pace) : BattleHands(seed), isHurried_(pace != Pace::Calm), chance_(seed) {
        isHasty_ = pace == Pace::Hasty;
    }
    // Look asks this way whether a finger would find the card, with the same search that picks the
    // start of a drag.
    bool CanTouch(ShownBattle& battle, const BattleCardView& card) const { return Find(battle, card).has_value(); }
    // Presses the back key or takes the focus away for a moment, whatever the finger is doing.
    void Disturb(engine::World& world) {
        // The countdown has to come before the return below. Otherwise a player who turns patient
        // while the focus is away would never get it back, and the screen might not come to rest.
        if (awayFor_ > 0 && --awayFor_ == 0) world.Focus(true);
        // One frame in 90 brings a disturbance. Of these, two in three press the back key, and the
        // others take the focus away for 1 to 30 frames. A patient player isn't disturbed, so that
        // the screen can settle for the check.
        if (!isHurried_ || isPatient || awayFor_ > 0 || chance_.Below(90) > 0) return;
        if (chance_.Below(3) > 0) return engine::Input::Get().Press(engine::Key::Escape);
        world.Focus(false);
        awayFor_ = 1 + chance_.Below(30);
    }
    // Starts as true, so the first check comes before the first move. PlayAndLook sets it when a
    // check is due and clears it after the check.
    bool isPatient = true;

private:
    // The order of the checks matters. An open log or an unanswered question is dealt with even by
    // a patient player: PlayAndLook doesn't look while a selection is open, so if patience came
    // first, each would wait for the other until the time runs out.
    void Act(ShownBattle& battle) override {
        auto& player = battle.PlayerView();
        if (battle.Scene.BattleLog->NeedComponent<battle::BattleLogWindow>().IsOpen()) return void(Tap("CloseButton"));
        bool const isAsked = UiHost::Get().Dialogs().isOpenDialog() || player.IsMenuOpen || player.IsSelecting;
        if (isAsked) return BattleHands::Act(battle);
        if (isPatient) return;
        // False for the calm player, who therefore leaves every move to the base class.
        bool const mayAct = isHurried_ && battle.LocalPlayer.IsPlayerActive() && player.IsTouchable();
        auto const& hand = player.Side().HandCardList;
        // When nothing runs, or for the hasty player, 4 of 16 draws go to the cases below and the
        // other 12 to a normal move. While effects run, the merely hurried player draws from 0 to
        // 3, so he taps and drags but doesn't reach the default. Without mayAct, the -1 leads
        // straight to the default.
        switch (mayAct ? chance_.Below(isHasty_ || battle.VfxMgr->IsEnd() ? 16 : 4) : -1) {
            case 0:
                Tap(chance_.Below(2) ? "BattleMenuBtn" : "BattleLogButton");
                break;
            case 1:
                // The second draw makes an early end of the turn rare: one in 64 draws from 16,
                // one in 16 draws from 4. Otherwise turns would be too short to play many cards.
                if (chance_.Below(4) == 0) Tap("TurnEndButtonButton");
                break;
            case 2:
            case 3:
                if (hand.Empty()) break;
                // The card is picked without asking whether it can be played, so drags that the
                // rules forbid are tried as well. If no touchable point is found, nothing happens
                // in this step.
                if (auto const from = Find(battle, battle.CardView(hand[chance_.Below(hand.Count())])))
                    Drag(*from, engine::ScreenSize() * engine::Vec2(0.5f, 0.55f));
                break;
            default:
                BattleHands::Act(battle);
        }
    }
    bool isHurried_;
    int awayFor_ = 0;
    battle::Chance chance_;
};

class Look {  // compares the screen with the rules while nothing moves
public:
    // All comparisons run in the constructor, and the caller then reads the differences. whose_
    // and what_ are the beginning of every message, so they must be set before the checks they
    // describe.
    Look(ShownBattle& battle, const Hands& hands) : battle_(battle), hands_(hands) {
        for (bool const isPlayer : {true, false}) {
            auto const& view = battle.SideView(isPlayer);
            auto const& side = view.Side();
            whose_ = isPlayer ? "player's " : "opponent's ";
            what_ = "side";
            CompareCounts(view, side);
            CompareClasses(view, side);
            for (auto& card : side.InPlayCards()) CompareInPlay(card, side.IsSelfTurn);
            CompareStar(side);
            for (auto& card : side.HandCardList) CompareInHand(card);
            // Set again, because the comparisons of the cards have left the name of another
            // subject in what_.
            what_ = "leader";
            auto const& leader = battle.CardView(side.Class());
            // As a share of the screen, so that the limits hold for any size of the window. The
            // player's leader must have x below 0.25 and y below 0.5, the opponent's x above 0.75
            // and y above 0.5.
            auto const at = engine::Vec2(battle.Scene.BattleCamera->WorldToScreenPoint(leader.GameObject->Position())) /
                            engine::ScreenSize();
            Expect("in the corner", isPlayer ? at.x < 0.25f && at.y < 0.5f : at.x > 0.75f && at.y > 0.5f, true);
            Expect("life", leader.CardTemplate().LifeLabelTemp->text, side.Class().Life());
            Expect("cracked disc", HasCrackedDisc(leader), side.Class().Life() < side.Class().MaxLife());
            Expect("protection", IsWorn(EffectType::STT_LOOP_PROTECTION_2, leader.CardWrapObject().Find("Class")),
                   IsProtected(side.Class()));
        }
        // What follows belongs to neither side, so the messages must not carry the last one's
        // name.
        whose_ = what_ = "";
        CompareRest();
    }
    std::vector<std::string> differences;

private:
    // Labels hold text and the rules hold numbers. Both are compared as text, so a label "7"
    // equals the number 7. A bool becomes 1 or 0, and so it reads in the messages.
    static std::string Text(const std::string& text) { return text; }
    static std::string Text(auto number) { return std::to_string(number); }
    // Collects the difference instead of failing at once, so that one look reports everything that
    // is wrong. A message reads like "opponent's card 12, number 3: attack is 2 in place of 4".
    void Expect(const std::string& name, const auto& seen, const auto& rules) {
        if (Text(seen) != Text(rules))
            differences.push_back(whose_ + what_ + ": " + name + " is " + Text(seen) + " in place of " + Text(rules));
    }
    static bool HasCrackedDisc(const BattleCardView& card) {
        return card.CardTemplate().LifeLabelTemp->gameObject().Find("Hurt")->ActiveSelf();
    }
    // A label that doesn't exist gives a word which equals no number, so its absence is reported
    // as a difference and needs no check of its own.
    static std::string LabelOf(const engine::GameObject& panel, const std::string& name) {
        for (auto* label : panel.GetComponentsInChildren<engine::Label>(true))
            if (label->gameObject().name == name) return label->text;
        return "missing";
    }
    // A point counts if its name fits, it is more than half opaque and it has the lit picture. A
    // faded point with the lit picture is therefore not counted.
    static int CountLit(const engine::GameObject& panel, const std::string& name) {  // in a row of points
        return int(std::ranges::count_if(panel.GetComponentsInChildren<engine::Sprite>(), [&](auto* point) {
            return point->gameObject().name.starts_with(name) && point->alpha > 0.5f &&
                   point->spriteName.find("_on") != std::string::npos;
        }));
    }
    static bool IsWorn(EffectType type, const engine::GameObject* by) {
        return ShownBattle::Effects().CheckPlayBuff(type, by) != nullptr;
    }
    // A light that hasn't been made yet counts as dark.
    static bool IsLit(const engine::Ref<engine::GameObject>& light) { return light && light->ActiveSelf(); }

    void CompareCounts(const battle::BattlePlayerViewBase& view, const battle::BattlePlayerBase& side) {
        auto const& panel = *view.StatusParentPanel;
        int const hand = side.HandCardList.Count(), deck = side.DeckCardList.Count(), lost = side.CemeteryList.Count(),
                  wait = side.EvolveWaitTurnCount;
        // The labels with AlwaysDisp repeat numbers that others show, and both must agree with the
        // rules. The first pair spells out its type, because the compiler can't deduce one from
        // the braces of the others.
        for (auto const& [label, count] : {std::pair("PPLabel", side.Pp),
                                           {"PPMaxLabel", side.PpTotal},
                                           {"DeckLabel", deck},
                                           {"DeckLabelAlwaysDisp", deck},
                                           {"GraveLabel", lost},
                                           {"GraveLabelAlwaysDisp", lost},
                                           {"HandCountLabelAlwaysDisp", hand}})
            Expect(label, LabelOf(panel, label), count);
        // The sign is lit if the waiting turns are over, a point is left and none was used for an
        // evolution this turn. If one of these fails, it must be dark.
        auto const& evolution = *view.StatusPanelControl().GetEPIcon()->GetComponent<engine::Sprite>();
        Expect("sign of evolutions", evolution.spriteName == "battle_icon_evo_on",
               wait == 0 && side.CurrentEpCount > 0 && !side.IsEpEvolveThisTurn);
        Expect("deck's pile", battle::DeckPile::Count(battle_, side.IsPlayer), deck);
        // While evolutions have to wait, no point may be lit, even if the side already owns some.
        // The number of turns is checked in its place.
        Expect("evolution points", CountLit(panel, "EpList"), wait > 0 ? 0 : side.CurrentEpCount);
        if (wait > 0) Expect("turns until evolutions", LabelOf(panel, "EpLabel"), wait);
        // The row ends at ten points: with 12 play points, 10 must be lit, while the label above
        // must still say 12.
        if (side.IsPlayer) Expect("crystals", CountLit(*battle_.Scene.BtlContainer, "PPList"), std::min(side.Pp, 10));
        Expect("cards of the hand", view.HandView().Cards().size(), hand);
        Expect("cards in play", view.InPlayView().Cards().size(), side.InPlayCards().Count());
        Expect("waiting cards", view.PlayQueueView().QueueCount(), 0);
    }
    // Goes through the components below the status panel and recognises each class's part by the
    // name of its object. An object with several components is compared several times, which can
    // repeat a message but not change the result.
    void CompareClasses(const battle::BattlePlayerViewBase& view, const battle::BattlePlayerBase& side) {
        for (auto* part : view.StatusParentPanel->GetComponentsInChildren<engine::Component>()) {
            auto const& panel = part->gameObject();
            // For panels that count down to a condition. Once it is met, the label is hidden, and
            // hidden is read as 0. With the 7 used below, a total of 4 play points must show 3,
            // and a total of 9 gives -2, which becomes 0.
            auto const missing = [&](int count) {
                bool const isTold = panel.Find("Label_2")->ActiveSelf();
                Expect(panel.name, isTold ? LabelOf(panel, "Label_2") : "0", std::max(0, count));
            };
            auto const is = [&](int classId) {
                return panel.name == "ClassInfomation_" + std::to_string(classId) + "(Clone)";
            };
            // Counts without leaders, unlike the grave's labels in CompareCounts, which show the
            // whole list.
            int lost = 0;
            for (auto& card : side.CemeteryList) lost += !card.IsClass();
            if (panel.name == "HandCount(Clone)") {
                int const hand = side.HandCardList.Count();
                Expect(panel.name, LabelOf(panel, "Label"), hand);
                Expect("the hand's number is shown", panel.Find("Label")->ActiveSelf(), hand > 0);
            }
            if (is(1))
                Expect(panel.name, LabelOf(panel, "Label"), side.IsSelfTurn ? side.GetCurrentTurnPlayCount() : 0);
            if (is(4)) missing(7 - side.PpTotal);
            if (is(5)) Expect(panel.name, LabelOf(panel, "Label_1"), lost);
            // With 13 life, 3 are still to be lost; with 10 or less, or with the ability that
            // forces the state, nothing is.
            if (is(6)) missing(HasAny<Ability::ForceBerserk>(side.Class()) ? 0 : side.Class().Life() - 10);
            // An empty deck counts as even, so the sign must be lit then as well.
            if (is(8)) Expect(panel.name, panel.Find("On")->ActiveSelf(), side.DeckCardList.Count() % 2 == 0);
        }
    }
    // Also names the card for the messages that follow, so it has to be called before the first
    // Expect about a card.
    BattleCardView& ViewOf(const BattleCardBase& card) {
        what_ = "card " + std::to_string(card.CardId()) + ", number " + std::to_string(card.Index);
        return battle_.CardView(card);
    }
    // Used for the hand as well. There IsInplay is false, so a card in the hand must wear none of
    // these effects, whatever abilities it has.
    void CompareAuras(const BattleCardBase& card, const BattleCardView& view) {
        for (auto const& aura : auras)
            Expect("aura " + std::to_string(int(aura.type)), IsWorn(aura.type, &view.CardWrapObject()),
                   card.IsInplay() && aura.isWorn(card));
    }
    // Tolerates up to 3 units, measured in the coordinates of the parent. Small remains of a
    // movement are thus no difference.
    void ExpectAt(engine::Vec3 place, const BattleCardView& view) {
        Expect("away from its place", glm::distance(view.GameObject->LocalPosition(), place) > 3, false);
    }
    void CompareInPlay(const BattleCardBase& card, bool isOnTurn) {
        auto const& view = ViewOf(card);
        auto const& parts = view.CardTemplate();
        Expect("visible", view.GameObject->ActiveInHierarchy(), true);
        ExpectAt(battle_.SideView(card.IsPlayer()).InPlayView().GetPositionInView(view, false), view);
        Expect("raised", glm::length(view.CardWrapObject().LocalPosition()) > 3, false);
        CompareAuras(card, view);
        // Makes a second set of signs from the card's present state and compares how many there
        // are. A sign that was not added or not removed during the battle shows up this way.
        battle::BattleCardIconAnimations signs;
        signs.Initialize(card)->Play();
        Expect("signs", view.BattleCardIconAnimations.GetIconListCount(), signs.GetIconListCount());
        if (card.IsChantField())
            Expect("turns left", view.GetChild("ChantCountIcon")->GetComponentInChildren<engine::Label>()->text,
                   card.ChantCount());
        if (card.IsField()) {
            auto const& arch = parts.Arch->mainTexture;
            Expect("picture of the arch", arch ? arch->Name() : "none",
                   "arch_" + std::to_string(card.BaseParameter->ResourceCardId) + "0");
        }
        // The rest needs attack and life, which amulets and other cards in play lack.
        if (!card.IsUnit()) return;
        Expect("attack", parts.AtkLabelTemp->text, card.Atk());
        Expect("green disc", parts.AtkLabelTemp->gameObject().Find("Raised")->ActiveSelf(),
               card.Atk() > card.BaseAtk());
        // Compared here and passed on as a bool, because Text can't write a colour.
        Expect("attack's colour is right",
               parts.AtkLabelTemp->color == battle::ParameterColors::Text(card.BaseAtk(), card.Atk(), card.Atk()),
               true);
        Expect("defence", parts.LifeLabelTemp->text, card.Life());
        // A follower without life that is still in play must show neither defence nor attack.
        Expect("defence is shown", parts.LifeLabelTemp->Enabled() && parts.OnStands->ActiveInHierarchy(),
               card.Life() > 0);
        Expect("attack is shown", parts.AtkLabelTemp->alpha > 0, card.Life() > 0);
        Expect("cracked disc", HasCrackedDisc(view), card.Life() < card.MaxLife());
        Expect("evolved", IsLit(parts.FieldEvolMeshTemp), card.IsEvolution);
        // Rounded to hundredths, so that 1.004 and 1 are the same size.
        Expect("size", std::lround(100 * view.CardWrapObject().LocalScale().x), std::lround(100 * view.SizeInForm()));
        Expect("figure off its stand", view.GameObject->GetComponentInChildren<battle::FreeFigure>() != nullptr, false);
        Expect("figure on its stand", view.FigureInPlay()->gameObject().ActiveInHierarchy(), true);
        auto const& figure = view.FigureInPlay()->Figure().mainTexture;
        // The last digit tells the form: 1 for an evolved follower, 0 otherwise. An old picture
        // after an evolution is therefore a difference.
        Expect("picture of the figure", figure ? figure->Name() : "none",
               "leap_" + std::to_string(card.BaseParameter->ResourceCardId) + (card.IsEvolution ? "1" : "0"));
        Expect("figure is tinted", view.FigureInPlay()->Figure().color != engine::Color(), false);
        bool const canAttack = isOnTurn && card.Attackable();
        // There is one frame for each form, and either may be the one that glows. Outside the
        // side's own turn, both must be dark, even if the card could attack otherwise.
        Expect("glow", IsLit(parts.FrameEffectNormal) || IsLit(parts.FrameEffectEvolve), canAttack);
        auto const* const glow = view.InPlayFrameEffect().GetInPlayFrameEffect();
        if (canAttack)
            Expect("glow for attacks on followers only",
                   glow->GetComponentInChildren<engine::Sprite>()->color == Global::FRAME_COLOR_CAN_ACT_RESTRICTED,
                   card.IsCantAttackClass());
        // Brings the angle into the range from -180 to 180, since a small turn to the other side
        // may be stored as 350 and must count as -10. The player's followers lean with negative
        // angles and the opponent's with positive ones. More than 2 degrees count as leaning.
        float const angle = std::remainder(view.FigureInPlay()->gameObject().LocalEuler().z, 360.0f);
        Expect("leans to its enemies", (card.IsPlayer() ? -angle : angle) > 2, canAttack);
    }
    // Strength is attack plus life. With a 3/4 and a 5/2 follower, both have 7 and either may be
    // lit, so the strength is compared and not the card. Without followers, all three numbers stay
    // 0, and no light is expected.
    void CompareStar(const battle::BattlePlayerBase& side) {  // only one of the strongest is in the spotlight
        int strongest = 0, lit = 0, strengthOfLit = 0;
        for (auto& card : side.InPlayCards()) {
            if (!card.IsUnit()) continue;
            int const strength = card.Atk() + card.Life();
            strongest = std::max(strongest, strength);
            for (auto* light : battle_.CardView(card).CardWrapObject().GetComponentsInChildren<engine::Sprite>())
                if (light->gameObject().name.starts_with("Spotlight") && light->alpha > 0.5f)
                    ++lit, strengthOfLit = strength;
        }
        what_ = "followers";
        Expect("number of stars", lit, int(strongest > 0));
        Expect("the star's strength", strengthOfLit, strongest);
    }
    void CompareInHand(const BattleCardBase& card) {
        auto& view = ViewOf(card);
        auto const& parts = view.CardTemplate();
        Expect("visible", view.GameObject && view.GameObject->ActiveInHierarchy(), true);
        CompareAuras(card, view);
        // False for the opponent's cards, so a glow there would be a difference: it would tell the
        // player what the opponent can play.
        bool const canBePlayed = card.IsPlayer() && card.GetIsMovableOnView();
        Expect("glow", IsLit(parts.FrameEffectHandCard), canBePlayed);
        if (canBePlayed)
            Expect("glow's colour", int(view.HandFrameEffect().CurrentFrameEffectType),
                   int(card.GetHandCardFrameEffectType()));
        auto const& hand = battle_.SideView(card.IsPlayer()).HandView();
        auto& places = battle_.SideView(card.IsPlayer()).HandControl();
        Expect("in the own hand", view.GameObject->Parent() == places.HandTransform.Get(), true);
        // The slot depends on the place in the hand and on the number of cards, so each card must
        // have moved up after another one left.
        ExpectAt(places.GetSlot(hand.GetViewIndex(view), int(hand.Cards().size())).Position, view);
        // The opponent's cards are face down: name, price and values aren't compared, and no
        // finger has to reach them.
        if (!card.IsPlayer()) return;
        Expect("name", parts.NormalNameLabelTemp->text, std::string(card.BaseParameter->CardName()));
        Expect("touchable", hands_.CanTouch(battle_, view), true);
        Expect("price", parts.NormalCostLabelTemp->text, view.GetUseCostList(card.Cost(), false)[0]);
        Expect("charge", IsLit(parts._spellBoostFrameEffect), card.SpellChargeCount > 0 && card.HasSpellCharge());
        auto const* const plate = view.HandParam();
        Expect("plate", plate && plate->gameObject().ActiveSelf(), true);
        // Spells and amulets have no values on the plate. If the plate itself is missing, that is
        // already noted above, and there is nothing to read.
        if (!plate || !card.IsUnit()) return;
        Expect("attack", plate->_attackLabel->text, card.Atk());
        Expect("defence", plate->_lifeLabel->text, card.MaxLife());
    }
    void CompareRest() {
        for (auto* parts : engine::FindComponents<battle::CardTemplate>()) {
            // Finds views that were left behind: a card that has gone to the cemetery is neither a
            // leader nor in play nor in the hand, so its parts must no longer exist.
            auto const& card = parts->View->Card();
            bool const hasPlace = card.IsClass() || card.IsInplay() || card.IsInHand();
            Expect("place of " + parts->gameObject().name, hasPlace, true);
        }
        for (auto* effect : engine::FindComponents<Effect>()) {
            // these two may stay: sparks at the finger, and the glow of the end-turn button
            auto const type = effect->GetEffectType();
            bool const lasts = type == EffectType::CMN_INPUT_DRAG_1 || type == EffectType::CMN_FRAME_BTN_1;
            // Effects that follow an object are passed over here, since the auras of cards may
            // last. One that follows nothing should have ended by now.
            if (effect->IsOn() && !effect->GetChaseObjIns() && !lasts)
                differences.push_back(effect->gameObject().name + " still plays");
        }
        Expect("arrow", battle_.Scene.Arrow->ActiveSelf(), false);
        Expect("opponent's thinking", engine::FindObject("ThinkMessage") != nullptr,
               battle_.GetBattle().BattleEnemy->IsSelfTurn);
        Expect("menu's button", battle_.BattleUIContainer->IsEnableMenu(), true);
        Expect("button that ends the turn",
               battle_.BattleUIContainer->TurnEndBtn->GetTurnEndButton()->GetComponent<engine::Button>()->IsEnabled(),
               battle_.GetBattle().BattlePlayer->IsSelfTurn);
        Expect("shade around a fight", battle::IsFightShown(battle_), false);
    }
    ShownBattle& battle_;
    // Used in the constructor and not afterwards, so a temporary Hands is enough, as in the last
    // test.
    const Hands& hands_;
    std::string whose_, what_;
};

void Begin(Played& game, const battle::SampleCards& sample, unsigned seed) {
    // The seed fixes the engine's random numbers as well as the decks and the hands, so that a
    // failing battle can be played again.
    engine::SeedRandom(seed);
    auto decks = sample.Decks;
    decks.insert(decks.end(), sample.MoreDecks.begin(), sample.MoreDecks.end());
    // The seed is read as a number with two digits in base n, the number of decks. With 10 decks,
    // seed 14 gives the player deck 4 and the opponent deck 1, and seeds 0 to 99 go through each
    // pair once.
    auto const &own = decks[seed % decks.size()], &others = decks[seed / decks.size() % decks.size()];
    auto& data = GameMgr::GetIns()->GetDataMgr();
    data.Prepare(battle::BattleType::Practice);
    data.SetPlayerCharaId(own.Clan);
    data.SetEnemyCharaId(others.Clan);
    auto setup = data.TakeNext();
    // The decks go into the finished setup, after TakeNext, while the leaders had to be set before
    // it.
    setup.Player.Deck = own.Cards, setup.Enemy.Deck = others.Cards;
    StartBattle(std::move(setup));
    ASSERT_EQ(game.Play("wait Battle\nsee Confirm"), "");
    auto& battle = *ShownBattle::GetIns();
    // the opponent's client would check this, too
    battle.OperateMgr->OnOperate.Add([&battle](const battle::Operation& operation) {
        // The check works on a state of its own, built from the present one and with a context
        // that does nothing here. So it doesn't touch the battle on the screen.
        battle::IBattleContext nobody;
        battle::BattleState const trial(battle.State(), nobody);
        EXPECT_TRUE(IsLegal(*trial, operation)) << operation.ToString(&battle.GetBattle());
    });
}
// Plays until home is up. A calm player checks the screen before each move, the others only from time to time.
void PlayAndLook(Played& game, unsigned seed, Pace pace) {
    // in frames: how long nothing must move before a check, and how long the others play between two checks
    constexpr int rest = 75, haste = 400;
    Hands hands(seed, pace);
    int looks = 0, still = 0, sinceLook = 0;
    // Runs once per frame. True ends the wait, which happens when the battle has gone; every other
    // way out returns false and lets it go on.
    auto const step = [&] {
        auto* const battle = ShownBattle::GetIns();
        if (!battle || battle->IsDisposed()) return true;
        hands.Disturb(game.world);
        hands.Step();
        auto const* const phase = battle->GetCurrentPhase();
        // The hands have already made their step, so they also get through the phases before and
        // after the main one. Just the comparison is left out there.
        if (!phase || phase->Name() != "MainPhase" || battle->GetBattle().IsBattleEnd()) return false;
        auto const& player = battle->PlayerView();
        bool const isCalm = battle->VfxMgr->IsEnd() && player.IsTouchable() && !player.IsSelecting &&
                            !battle->TouchControl->HasTouchProcessor() && battle->LocalPlayer.IsPlayerActive();
        // Counts frames in a row: a single frame with movement starts the count again.
        still = isCalm ? still + 1 : 0;
        // Patience is only switched on here and stays until a check is done. The calm player
        // becomes patient as soon as anything moves, the others in the 401st frame since the last
        // check. The screen must then still come to rest for 75 frames.
        hands.isPatient |= pace == Pace::Calm ? !isCalm : ++sinceLook > haste;
        if (still < rest || !hands.isPatient) return false;
        hands.isPatient = false;
        sinceLook = 0;
        ++looks;
        for (auto const& difference : Look(*battle, hands).differences)
            ADD_FAILURE() << "turn " << battle->GetBattle().BattlePlayer->Turn << ", " << hands.Doing() << ": "
                          << difference;
        return false;
    };
    EXPECT_TRUE(game.Until(step, 120)) << hands.Doing();
    // A battle in which the screen never came to rest would otherwise pass without any comparison.
    EXPECT_GT(looks, 2);  // short battles have few
}

struct Battles {
    const char* name;
    Pace pace;
    std::vector<int> seeds;  // most of them once showed a drawing fault
};
// GoogleTest finds this function through the namespace of Battles, so the two must stay together.
// Without it, a failure would print the parameter as raw bytes.
void PrintTo(const Battles& battles, std::ostream* out) { *out << battles.name; }
class BattleAsDrawn : public testing::TestWithParam<Battles> {};
}  // namespace

// All seeds share one running game, so what a battle leaves behind can disturb the next. Each one
// starts from the home page, hence the wait for it at the end.
TEST_P(BattleAsDrawn, IsWhatTheRulesSay) {
    FullDevice const device;
    Played game(device.path);
    battle::SampleCards const sample(SOURCE_DIR "/build/content");
    ASSERT_EQ(game.Play(FirstWayHome), "");
    for (unsigned const seed : SeedsOr(GetParam().seeds)) {
        SCOPED_TRACE("seed " + std::to_string(seed));
        Begin(game, sample, seed);
        PlayAndLook(game, seed, GetParam().pace);
        ASSERT_EQ(game.Play("wait MyPage"), "");
    }
}
// The prefix is empty and the name comes from the parameter, so the tests end in /Calm, /Hurried
// and /Hasty. GoogleTest accepts just letters, digits and underscores there, and each name must be
// different.
INSTANTIATE_TEST_SUITE_P(, BattleAsDrawn,
                         testing::Values(Battles{"Calm", Pace::Calm, {14, 17}},
                                         Battles{"Hurried", Pace::Hurried, {3, 16}},
                                         Battles{"Hasty", Pace::Hasty, {1, 2, 5}}),
                         [](auto& info) { return info.param.name; });

// As for a spectator who joins during the battle: frames pass and files load while effects run unseen.
TEST(BattleJoinedLate, IsWhatTheRulesSay) {
    FullDevice const device;
    Played game(device.path);
    battle::SampleCards const sample(SOURCE_DIR "/build/content");
    ASSERT_EQ(game.Play(FirstWayHome), "");
    Begin(game, sample, 1);
    ASSERT_EQ(game.Play("pause 1\ntap SubmitBtn"), "");
    auto& battle = *ShownBattle::GetIns();
    auto const& player = *battle.GetBattle().BattlePlayer;
    auto const isCalm = [&] { return battle.VfxMgr->IsEnd(); };
    ASSERT_TRUE(game.Until([&] { return player.IsSelfTurn && isCalm(); }));
    for (bool const isPlayer : {true, false}) {  // spectators haven't seen the first hands
        auto& hand = battle.SideView(isPlayer).HandView();
        // Goes through a copy, because removing a card changes the list in the view.
        for (auto* view : std::vector(hand.Cards())) {
            hand.RemoveCardFromViewWithoutRearrange(*view);
            view->SetForm(BattleCardView::Form::Hidden);
        }
    }
    // Everything up to EndUnseen runs without being shown. RestoreUI must come after it, to build
    // the screen from the state reached by then.
    BeginUnseen(battle);
    battle::Chance chance(1);
    // Stops within a turn of the opponent, from the player's turn 8 on, once the opponent has
    // played a card. By then there is something on both sides to compare.
    while (player.Turn < 8 || player.IsSelfTurn || player.Opponent().GetCurrentTurnPlayCount() == 0) {
        PlayOn(battle.GetBattle(), chance);
        // Waits until its third call, so the queue isn't empty at once and effects are still under
        // way when the frames below pass. The counter lives in the lambda, which must be mutable
        // for that.
        battle.VfxMgr->RegisterSequentialVfx(
            battle::MakeVfx<battle::WaitEventVfx>([frames = 0]() mutable { return ++frames > 2; }, std::nullopt));
        game.Frames(4);
    }
    PlayToEnd(TurnEnd(battle.GetBattle(), false));  // the server hasn't started the next turn yet
    EndUnseen(battle);
    battle.VfxMgr->RegisterSequentialVfx(RestoreUI(battle));
    // The first pass looks between two turns, when neither side is on turn: no follower may glow,
    // and the button that ends the turn must be disabled. The second pass starts the player's turn
    // and expects the opposite where the rules allow it.
    for (bool const hasBegun : {false, true}) {
        SCOPED_TRACE(hasBegun ? "the player's turn" : "nobody's turn");
        if (hasBegun) battle.VfxMgr->RegisterSequentialVfx(battle.ControlTurnStartPlayer());
        ASSERT_TRUE(game.Until(isCalm));
        // As long as the rest before a check in PlayAndLook, so that late movements have ended.
        game.Frames(75);
        for (auto const& difference : Look(battle, Hands(1, Pace::Calm)).differences) ADD_FAILURE() << difference;
    }
}
}  // namespace quivel

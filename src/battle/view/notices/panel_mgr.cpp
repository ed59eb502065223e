/*
 * Shows the battle's short messages in one shared panel and works out why a card can't be played,
 * evolve or attack. The functions that look for a reason return a BattleAlertType, where None
 * means no objection. ShowAlert filters the type and chooses the text, Place lays out the panel,
 * and Update closes it when its time is over or the player touches the screen. _autoStopSec ties
 * these together: from 0 upwards it counts the seconds shown, and below 0 no countdown runs.
 */
#include "battle/view/notices/panel_mgr.h"

#include <algorithm>

#include "battle/flow/action_processor.h"
#include "battle/rule_types.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/table/edge_of_screen.h"
#include "engine/tween/tween.h"
#include "engine/ui/widget.h"
#include "framework/util/system_text.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using enum BattleAlertType;

// ---- how each message is shown
namespace {
// No closes by countdown or touch. Yes has no countdown. Pinned has none either, and it also turns
// away new messages and keeps AlertActionFalse from closing the panel while _notHideAndNotCreate
// is set.
enum class Stays : std::uint8_t { No, Yes, Pinned };
struct AlertRow {
    BattleAlertType type;
    const char* textKey;  // none: the caller always passes the text
    int width;
    bool isSliding = true;
    engine::Vec2 position{0};  // in units of half the screen's height
    bool isPrompt = false;     // smaller text
    Stays stays = Stays::No;
    int depth = 42;
};
// Place multiplies these by 325, so 0.52 puts the panel 169 units above the middle.
constexpr float SELECT_POSITION_Y = 0.52f, SELECT_OVER_POSITION_Y = 0.77f, SELECT_CHOICE_Y = 0.65f;
constexpr int DEPTH_CHOICE = 30;
// A marker that Place compares with, not a real position. No row can use {0, 1} as an ordinary
// place.
constexpr engine::Vec2 AboveRows{0, 1};  // see PlaceAboveRows
constexpr AlertRow alertRows[] = {
    {CannotPlay, "Battle_0153", 800},
    {InPlayIsFull, "Battle_0154", 700, false},
    {NotEnoughPp, "Battle_0155", 600},
    {NoInPlayTarget, "Battle_0157", 800},
    {NotPassCondition, "Battle_0170", 800},
    {GuardExisted, "Battle_0156", 400, true, AboveRows},
    {EvoButDrunk, "Battle_0160", 800},
    {CannotAttackNotHasGuard, "Battle_0159", 400, true, AboveRows},
    {CannotAttackClass, "Battle_0159", 400, true, AboveRows},
    {CannotAttackAmulet, "Battle_0169", 400, true, AboveRows},
    {CannotAttackTarget, "Battle_0162", 400, true, AboveRows},
    {AlreadyAttackedThisTurn, "Battle_0166", 600},
    {CannotAttackOnSameTurn, "Battle_0167", 600},
    {CannotAttackGeneric, "Battle_0168", 600},
    {EmoteLimit, "Battle_0165", 1000},
    {ContainRandomElement, "Battle_0449", 1000, true, {}, true, Stays::Yes},
    {NoSelectedEvolutionTarget, "Battle_0447", 1000, true, {0, 0.15f}, true, Stays::Yes},
    {NoSelectedEmotionIcon, "Battle_0448", 1000, true, {}, true, Stays::Yes},
    {SelectedEmotionIcon, nullptr, 800, false, {}, true, Stays::Yes},
    {SelectTargetCard, nullptr, 900, false, {0, SELECT_POSITION_Y}, true, Stays::Yes},
    {SelectTargetCardOver, nullptr, 900, false, {0, SELECT_OVER_POSITION_Y}, true, Stays::Yes},
    {SelectChoiceCard, nullptr, 900, false, {0, SELECT_CHOICE_Y}, true, Stays::Yes, DEPTH_CHOICE},
    {ElfInfomation, "Battle_0452", 1000},
    {RoyalInfomation, "Battle_0453", 1000},
    {WitchInfomation, "Battle_0454", 1000},
    {DragonInfomationNotAwake, "Battle_0455", 1000},
    {DragonInfomationAwake, "Battle_0456", 1000},
    {VampireInfomationNotRevenge, "Battle_0457", 1000},
    {VampireInfomationRevenge, "Battle_0458", 1000},
    {NecromanceInfomation, "Battle_0459", 1000},
    {BishopInfomation, "Battle_0460", 1000},
    {DisconnectInfomation, "Battle_0492", 800, true, {}, false, Stays::Pinned},
    {DisconnectInfomationMulligan, "Battle_0492", 800, true, {}, false, Stays::Yes},
    {OpponentsTurn, "Battle_OpponentsTurn", 800},
    {NotYet, "Battle_NotYet", 800},
    {FanfareStopped, nullptr, 1000, true, {}, true, Stays::Yes},
    {CannotEvolve, "Battle_CannotEvolve", 800},
};
// A type added before None without a row of its own stops the build here.
static_assert(std::size(alertRows) == std::size_t(None));
// The rows are in the order of their types, so a type is the index of its row.
static_assert(std::ranges::adjacent_find(alertRows, std::ranges::greater_equal{}, &AlertRow::type) ==
              std::end(alertRows));
}  // namespace

// The fallback text is returned for None and for rows without a key. ShowAlert doesn't run into
// it, because it asks only for rows that have a key.
std::string PanelMgr::GetAlertTypeToText(BattleAlertType type) {
    auto const* key = type < None ? alertRows[int(type)].textKey : nullptr;
    return key ? std::string(quivel::SystemText::Current().Get(key)) : "error not text";
}
void PanelMgr::ShowAlert(BattleAlertType type, std::string_view text) {
    // None must be turned away before the type is used as an index. Callers rely on this and pass
    // None when there is nothing to say. Of the messages, a watched battle shows only
    // SelectChoiceCard.
    if (type >= None || (battle_.GetBattle().IsWatchBattle && type != SelectChoiceCard)) return;
    bool const isOfEmotes = type == NoSelectedEmotionIcon || type == SelectedEmotionIcon;
    // The two emote prompts don't replace the message about the emote limit, and a pinned message
    // isn't replaced by anything.
    if ((isOfEmotes && _currentAlertType == EmoteLimit) || _notHideAndNotCreate || !battle_.Scene.AlertDialogue) return;
    // Place returns early if the same text is shown already, but the type may be new, and Hide(type) asks for it.
    _notHideAndNotCreate = alertRows[int(type)].stays == Stays::Pinned;
    _currentAlertType = type;
    // A text that was passed in wins over the row's own. An empty one falls back to the key, so
    // CannotPlay with "" shows "Battle_0153".
    Place(type, alertRows[int(type)].textKey && text.empty() ? GetAlertTypeToText(type) : std::string(text));
}
// At the upper edge of the screen, beside the opponent's leader, because the player must see whom to attack.
static engine::Vec2 PlaceAboveRows() {
    // Half the screen in UI units is its upper right corner, seen from the middle. On a screen of
    // 1156 by 650 units the corner is (578, 325) and the panel goes to (57, 279). It is worked out
    // anew for each message and so follows the screen's shape.
    static constexpr engine::Vec2 fromCorner{521, 46};
    return engine::ScreenSize() / (2 * PixelsOfUnit()) - fromCorner;
}
static constexpr float secondsToRead = 1.5f;
void PanelMgr::Place(BattleAlertType type, const std::string& text) {
    // The same text isn't laid out again, because that would restart the slide in each frame in
    // which a held card is refused. A message without a countdown is left as it is.
    if (text == _currentText) {
        if (_autoStopSec < 0) return;
        // A new touch shows the refusal again for as long as before. Otherwise it would close it. While a card is held, it
        // is refused in each frame, so the message stays, but the time to read it has begun.
        if (quivel::GameMgr::GetIns()->GetInputMgr().IsDown())
            _autoStopSec = 0, isLetGo_ = false;
        else
            _autoStopSec = std::min(_autoStopSec, secondsToRead);
        return;
    }
    _currentText = text;
    constexpr float unit = 325, slideBy = 0.2f * unit;
    constexpr int margin = 70;
    auto const& row = alertRows[int(type)];
    auto& panel = *battle_.Scene.AlertDialogue;
    auto& label = *battle_.Scene.AlertDialogueLabel;
    // Text, width and font size come before the plate, whose size depends on the printed text.
    label.text = text;
    label.width = row.width;
    label.fontSize = row.isPrompt ? 42 : 32;
    panel.SetActive(true);
    if (auto* depth = panel.GetComponentInChildren<engine::Panel>(true)) depth->depth = row.depth;
    engine::Vec2 const at = row.position == AboveRows ? PlaceAboveRows() : row.position * unit;
    // A slide that is still running would go on moving the panel towards its old goal, so it is
    // stopped before the new position is set.
    engine::tween::Stop(panel, true);
    panel.SetLocalPosition({at.x, at.y, 0});
    // A prompt is drawn at half scale, so its font size of 42 looks like 21 beside the 32 of the
    // other messages.
    panel.SetLocalScale(engine::Vec3(row.isPrompt ? 0.5f : 1, row.isPrompt ? 0.5f : 1, 1));
    // With a row width of 600, a printed text of 300 gives min(600, 370) + 70 = 440. A text of 580
    // gives min(600, 650) + 70 = 670, the largest plate for this row.
    if (auto* plate = panel.GetComponentInChildren<engine::Sprite>(true)) {
        // The panel is only as wide as its text.
        plate->SetSize(std::min(label.width, int(label.PrintedSize().x) + margin) + margin, plate->height);
        // A stopped tween may have left the plate stretched. ScaleFrom ends at the scale it finds,
        // so that must be 1 again.
        plate->gameObject().SetLocalScale(engine::Vec3(1));
        if (row.isSliding)
            engine::tween::ScaleFrom(plate->gameObject(),
                                     {.vector = {1, 2, 1}, .time = 0.3f, .ease = engine::Ease::OutBack});
    }
    // The panel already stands at its goal. The slide starts 65 units to the left of it.
    if (row.isSliding)
        engine::tween::MoveFrom(
            panel, {.vector = {at.x - slideBy, at.y, 0}, .time = 0.2f, .ease = engine::Ease::OutExpo, .isLocal = true});
    _autoStopSec = row.stays == Stays::No ? 0 : -1;
    isLetGo_ = false;
}
void PanelMgr::HideWhenRead() {
    if (_autoStopSec < 0) return Hide();
    isLetGo_ = true;
}
void PanelMgr::Update(float dt) {
    if (_autoStopSec < 0) return;
    // The touch that has opened the message must not close it.
    bool const isTouched = _autoStopSec > 0 && quivel::GameMgr::GetIns()->GetInputMgr().IsDown();
    // Added after the touch was tested. In the first Update after Place the counter is still 0 and
    // a touch is ignored; once time has been added, a touch closes the message.
    _autoStopSec += dt;
    if (isTouched || _autoStopSec >= (isLetGo_ ? secondsToRead : AUTOSTOP_SEC_MAX)) AlertActionFalse();
}
void PanelMgr::AlertActionFalse() {
    if (_notHideAndNotCreate) return;
    _currentAlertType = None;
    // The text must be cleared too. Otherwise Place would take the same message for one still on
    // screen and return without showing it.
    _currentText.clear();
    _autoStopSec = -1;
    if (!battle_.Scene.AlertDialogue) return;
    engine::tween::Stop(*battle_.Scene.AlertDialogue, true);
    battle_.Scene.AlertDialogue->SetActive(false);
}

// ---- which card is in the way
// Empty if the skill isn't a card's, but a leader's own.
static std::string TextWithCard(std::string_view key, const BattleCardBase* inTheWay) {
    // An empty result makes ShowAlert use the general text of the row, if that has one.
    if (!inTheWay || inTheWay->IsClass()) return "";
    return quivel::SystemText::Current().Get(key, {inTheWay->BaseParameter->CardName()});
}
static std::string ForbiddenPlayText(const BattleCardBase& card) {
    const BattleCardBase* by = nullptr;
    // The visitor notes the card behind each ban it looks at, and its result says whether that ban
    // concerns this card.
    card.Self().Class().SkillApplyInformation.AnyInfo<CantPlayCardFilterInfo>(Ability::CantPlay, [&](auto& info) {
        if (info.Skill) by = info.Skill->OwnerCard.Get();
        // The others forbid neither this card nor its cheaper form.
        return info.CheckCantPlay(card) || (card.HasSkillAccelerate() && info.IsCantPlaySpell()) ||
               (card.HasSkillCrystallize() && info.IsCantPlayField());
    });
    return TextWithCard("Battle_ForbiddenPlay", by);
}
std::string StoppedFanfareText(const BattleCardBase& card) {
    // Skills of the kind pp_fixeduse don't count as a fanfare here, so a card that has no other
    // play skill gets no message.
    bool const hasFanfare = card.Skills().Any(
        [](SkillBase& skill) { return skill.IsWhenPlaySkill() && !IsKind(skill, SkillKeyword::pp_fixeduse); });
    if (!hasFanfare || !card.IsCantActivateFanfare()) return "";
    auto const& leader = card.Self().Class();
    // The opponent's cards are searched before the player's own, and the first one whose skill has
    // buff info on this leader is named. If none is found in play, the text without a name is
    // used.
    for (auto* side : {&card.Opponent(), &card.Self()})
        for (auto& other : side->InPlayCards())
            for (auto& skill : other.Skills())
                if (IsKind(skill, SkillKeyword::cant_activate_fanfare) && skill.GetBuffInfo(leader))
                    return TextWithCard("Battle_StoppedFanfare", &other);
    return std::string(quivel::SystemText::Current().Get("Battle_StoppedFanfare_Unnamed"));
}

// ---- why a card in the hand can't be played
static constexpr int MostBesideLeader = 5;
// The list contains the leader too, so a side is full at six entries: the leader and five cards.
static bool IsFull(const BattlePlayerBase& side) { return side.ClassAndInPlayCardList.Count() > MostBesideLeader; }

// Conditions like "there is a target in play" have a message of their own.
static bool IsAboutSelection(const SkillVariableComareFilter& compare) {
    // A left side with "inplay" and "count" that is compared with > 0 asks whether a target
    // exists. With > 2 it is an ordinary condition. The four turn counts are excluded because they
    // count what happened in a turn, not cards to choose from.
    auto const names = [&](std::string_view word) { return compare.Lhs.find(word) != std::string::npos; };
    return (names("inplay") || names("hand_other_self")) && names("count") && compare.Compare == ">" &&
           compare.Rhs == "0" && !names("turn_damage_count") && !names("turn_heal_count") &&
           !names("turn_skill_return_card_count") && !names("turn_enhance_card_count");
}
static bool FailsCondition(SkillBase& skill) {
    auto const& condition = skill.Declaration().ConditionFilterCollection;
    auto const call = skill.Call();
    // Comparisons about selection are skipped, so that WhyNotCast goes on to its target check and
    // reports NoInPlayTarget for them.
    return std::ranges::any_of(condition.VariableCompareFilter,
                               [&](auto& compare) { return !IsAboutSelection(compare) && !compare.Filtering(call); }) ||
           std::ranges::any_of(condition.ConditionCheckerFilterList,
                               [](auto& checker) { return checker.Is(ContentKeyword::wrath); });
}
// For spells, and for cards that are played as a spell. cheaper: the skill that allows this.
static BattleAlertType WhyNotCast(const BattleCardBase& card, SkillBase* cheaper) {
    auto const& side = card.Self();
    auto const& leader = side.Class();
    // The first reason found is the one shown. The full cost matters only without a cheaper skill,
    // since the caller has looked that skill up with the points at hand.
    if (!cheaper && side.Pp < card.Cost()) return NotEnoughPp;
    // A card that is cast through its cheaper skill isn't a spell itself, so bans on spells are
    // looked for separately.
    bool const bansSpells = leader.SkillApplyInformation.AnyInfo<CantPlayCardFilterInfo>(
        Ability::CantPlay, [](auto& info) { return info.IsCantPlaySpell(); });
    if (leader.IsCantPlay(card, MutationSkillType::NONE) || bansSpells) return CannotPlay;
    // The skill's condition is examined only if its cost is the one that would be paid now.
    if (cheaper && cheaper->FixedUsePP() == card.CalcFixedUseCost(side.Pp, true) && FailsCondition(*cheaper))
        return NotPassCondition;
    return CheckWhenPlaySelectTargetSkillCondition(card.Skills()) ? None : NoInPlayTarget;
}
BattleAlertType PanelMgr::GetCannotPlayAlertType(const BattleCardBase& card) {
    auto const& side = card.Self();
    bool const isBanned = side.Class().IsCantPlay(card, MutationSkillType::NONE);
    auto* const cheaper = card.GetAccelerateOrCrystallizeSkill(side.Pp);
    if (card.IsSpell() || (cheaper && card.HasSkillAccelerate())) return WhyNotCast(card, cheaper);
    // The cheaper form takes a place in play as well, so here a full side or a ban is reported
    // before the cost. A full side comes before a ban, as it does for ordinary cards below.
    if (cheaper && card.HasSkillCrystallize() && (IsFull(side) || isBanned))
        return IsFull(side) ? InPlayIsFull : CannotPlay;
    if (side.Pp < card.Cost()) return NotEnoughPp;
    return IsFull(side) ? InPlayIsFull : isBanned ? CannotPlay : None;
}
// Returns true if the card is refused. ShowAlert ignores None, so a playable card leaves the panel
// as it is.
bool PanelMgr::ShowAlertTouchCard(const BattleCardBase& card) {
    auto const type = GetCannotPlayAlertType(card);
    ShowAlert(type, type == CannotPlay ? ForbiddenPlayText(card) : "");
    return type != None;
}

void PanelMgr::ShowWhyNotEvolve() {
    // To be called when evolving has already been refused: the last text is chosen without a test
    // of its own. With an EvolveWaitTurnCount of 2, the 2 is put into the text.
    auto const& side = *battle_.GetBattle().BattlePlayer;
    auto const& texts = quivel::SystemText::Current();
    if (!side.IsSelfTurn) return ShowAlert(OpponentsTurn);
    ShowAlert(CannotEvolve, side.EvolveWaitTurnCount > 0 ? texts.Get("Battle_0114", {side.EvolveWaitTurnCount})
                            : side.NowTurnEvol           ? std::string(texts.Get("Battle_NoEvolutionPoints"))
                                                         : std::string(texts.Get("Battle_EvolvedThisTurn")));
}

// ---- why a card can't attack
BattleAlertType PanelMgr::GetCannotAttackAlertType(const BattleCardBase& card) {
    // In the opponent's turn there is no message. A card with no attacks left is reported as such
    // even if it also has summon drunkenness, because the count is tested first.
    if (!card.IsSelfTurn()) return None;
    if (!card.IsUnit()) return CannotAttackGeneric;
    if (card.AttackableCount < 1) return AlreadyAttackedThisTurn;
    if (card.IsSummonDrunkenness) return CannotAttackOnSameTurn;
    return card.AreCanAttackConditionsFulfilled() ? CannotAttackGeneric : None;
}

// CanCardAttackTarget alone decides whether the attack is allowed. The tests after it only look
// for the reason, from the particular to the general, so their order decides which message the
// player sees.
BattleAlertType GetAttackAlertType(const BattleCardBase& attacker, const BattleCardBase& target) {
    if (CanCardAttackTarget(attacker, target)) return None;
    auto const& own = attacker.SkillApplyInformation;
    auto const isGuard = [](const BattleCardBase& card) { return card.SkillApplyInformation.Has(Ability::Guard); };
    if (target.IsField()) return CannotAttackAmulet;
    if (target.CantBeFocusedAttack(attacker)) return CannotAttackTarget;
    if (own.Has(Ability::SkillCantAtkUnitNotHasGuard) && target.IsUnit() && !isGuard(target))
        return CannotAttackNotHasGuard;
    if (own.Has(Ability::SkillCantAtkUnit) && target.IsUnit()) return CannotAttackGeneric;
    // A guard explains the refusal only if this attacker could choose it as a target. If the
    // target is a guard itself, or the attacker ignores guards, the search is skipped.
    if (!own.Has(Ability::IgnoreGuard) && !isGuard(target))
        for (auto& card : target.Self().InPlayCards())
            if (isGuard(card) && !card.CantBeFocusedAttack(attacker)) return GuardExisted;
    if (!target.IsClass()) return CannotAttackGeneric;
    // From here on the target is the leader. EvoButDrunk is for an attacker in its first turn
    // without Quick whom nothing else keeps from the leader; in the other cases the message is
    // CannotAttackClass.
    bool const isDrunk = attacker.IsFirstTurn && !own.Has(Ability::Quick) && !attacker.IsCantAttackClass();
    return isDrunk && !own.Has(Ability::ForceAttackUnit) ? EvoButDrunk : CannotAttackClass;
}
}  // namespace battle

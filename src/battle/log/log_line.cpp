/*
 * Compares lines of the battle log, adds to their numbers and turns them into plain text.
 * PictureOf and FrameOf derive a small value from a card's present state, which a line can keep
 * after the card changes. The two functions that add amounts keep the sum in Value and build
 * RightText anew from it, so the text is never parsed back. InWords joins the stored parts in a
 * fixed order and takes the side from the line, not from the card.
 */
#include "battle/log/log_line.h"

#include "battle/rule_types.h"
#include "battle/skill/run/skill_base.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
// The icon's number is the index, so the names must stay in the order of LogIcon and a new icon
// needs its name at the same place.
std::string_view ToString(LogIcon icon) {
    static constexpr std::string_view names[] = {"",        "play",       "enhance", "accelerate", "fight",
                                                 "destroy", "necromance", "draw",    "overdraw",   "summon",
                                                 "buff",    "debuff",     "banish"};
    return names[std::size_t(icon)];
}
std::string Signed(int value) { return (value > 0 ? "+" : "") + std::to_string(value); }

// The sign matters only when the sum is 0: -2 and then +2 reads "0" without one and "-0" with "-".
void LogLine::AddUpRightValue(int value, const char* zeroSign) {
    Value += value;
    RightText = Value == 0 && zeroSign ? std::string(zeroSign) + "0" : Signed(Value);
}
// Damage lowers Value: hits of 3 and 2 read "-5". A negative number brings its own minus, so a
// sign is put in front only from 0 upwards, and damage of 0 on a new line reads "-0".
void LogLine::AddDamageAmount(int amount, bool isDamage) {
    Value += isDamage ? -amount : amount;
    RightText = Value < 0 ? std::to_string(Value) : (isDamage ? "-" : "+") + std::to_string(Value);
}
// Types without a case keep the icon that the line already has.
void LogLine::UpdateLogType(LogType type) {
    Type = type;
    switch (type) {
        case LogType::WhenPlay:
            LeftIcon = LogIcon::play;
            break;
        case LogType::Enhance:
            LeftIcon = LogIcon::enhance;
            break;
        case LogType::Accelerate:
        case LogType::Crystallize:
            LeftIcon = LogIcon::accelerate;
            break;
        case LogType::ReserveToken:
            LeftIcon = LogIcon::buff;
            break;
        default:
            break;
    }
}
// Two different skills of one card count as the same. A missing skill only equals another missing
// one.
bool LogLine::IsSameSkillOwner(const SkillBase* a, const SkillBase* b) {
    return a && b ? a->OwnerCard.Get() == b->OwnerCard.Get() : a == b;
}
// Type, Value and RightText play no part, so lines that differ only there count as equal.
bool LogLine::IsSameLog(const LogLine& other) const {
    return Card == other.Card && LeftIcon == other.LeftIcon && RightIcon == other.RightIcon && Count == other.Count &&
           Text == other.Text && IsSameSkillOwner(Skill, other.Skill);
}

LogFrame FrameOf(const BattleCardBase& card) {
    return card.IsClass()   ? LogFrame::Class
           : card.IsSpell() ? LogFrame::Spell
           : card.IsField() ? LogFrame::Field
                            : LogFrame::Unit;
}
LogPicture PictureOf(const BattleCardBase& card, CardTextureOption option) {
    using enum CardTextureOption;
    // For a leader, CardId is no card's id but the side: 1 for the player, 0 for the enemy.
    // IsLeader tells the two meanings apart.
    if (card.IsClass()) return {card.IsPlayer(), option == ForceEvolution || card.Self().IsSkinEvolved(), true};
    auto const& parameter = *card.BaseParameter;
    if (option == DestroyedFollower) return {parameter.NormalCardId, false, false};
    // A dead card that evolved into another one is shown with its original picture.
    int id = parameter.NormalCardId;
    if (card.IsChoiceEvolutionCardBeforeUpdateBuildInfo() && card.IsDead()) id = card.UpdateBuildInfoBeforeCardId;
    // Comes after the line for dead cards on purpose: if both apply, the base card wins.
    if (option == ForceNormal && card.IsChoiceEvolutionCard()) id = parameter.BaseCardId;
    return {id, option == ForceEvolution || (option == Null && card.IsEvolution), false};
}
// A turn's line is not indented, a header has two spaces and other lines have four. Leaders get no
// "own" or "enemy" in front, as their name already tells the side.
std::string InWords(const LogLine& line) {
    std::string text = line.Type == LogType::Turn ? "" : line.IsOwner ? "  " : "    ";
    if (line.Card && !line.Card->IsClass()) text += line.IsPlayer ? "own " : "enemy ";
    text += line.Description();
    for (auto const icon : {line.LeftIcon, line.RightIcon})
        if (icon != LogIcon::none) text += " [" + std::string(ToString(icon)) + "]";
    if (line.HasFightMark) text += " [fight]";
    if (line.IsUseRightText()) text += " " + line.RightText;
    return text;
}
}  // namespace battle

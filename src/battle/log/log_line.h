// One line of the battle log. Needs no screen. Name, picture and values are stored when the line is written, so it
// shows the card as it was. Its pointers are valid as long as the battle exists.
#pragma once
#include <string>
#include <vector>

#include "battle/model/battle_log.h"

namespace battle {
// clang-format off
enum class LogType : std::uint8_t {  // replays store these numbers
    Null, Turn, Cost, MulliganChanged, BuffAdd, BuffMultiply, BuffSetAttack, BuffSetLife, BuffAddMaxLife, BuffInHandAdd,
    Gain, AttachSkill, Heal, HealSkill, Damage, DamageSkill, CantAttack, ChantCount, GiveWhiteRitualStack,
    DepriveWhiteRitualStack, AttackCountRecovery, ChangeDeck, PlayChoice, Attack, AttackCounter, Metamorphose,
    UniteMaterial, Play, Summon, WhenPlay, WhenDestroy, WhenLeave, OtherEffect, EP, PP, PPMax, AddCost, SetCost,
    DrawToken, DrawCard, Enhance, Accelerate, Crystallize, OverDraw, OverDrawOnTurnStartDraw, UsePp, OpenDrawCard,
    ReturnCard, Discard, BanishHand, BanishDeck, Destroy, Banish, Evolution, EvolutionSkill, ChangeCemetery,
    AwakeBySkill, AwakeByTurnStart, BerserkBySkill, BerserkByWar, Necromance, Lose, ChangeClan, ChangeTribe,
    ChangePlayCount, BattleLogCardList, DeckSummonCardList, FusionInfoList, BurialRite, ShortageDeckWin, CopiedSkill,
    RandomArray, Fusion, FusionIngredient, ClearDestroyedCardList, Geton, GetonIngredient, GetoffIngredient,
    ReserveToken, NotConsumeEp
};
// clang-format on
static_assert(int(LogType::NotConsumeEp) == 79, "replays store these numbers: add new types at the end");

enum class CardTextureOption : std::uint8_t {
    Null,  // the card's current form
    ForceNormal,
    ForceEvolution,
    DestroyedFollower  // the unevolved form, for cards that left the board
};
// clang-format off
enum class LogIcon : std::uint8_t {  // the sprite is named "battle_log_icon_" and this name
    none, play, enhance, accelerate, fight, destroy, necromance, draw, overdraw, summon, buff, debuff, banish
};
// clang-format on
std::string_view ToString(LogIcon);

struct LogPicture {  // a small picture of a card or leader
    int CardId = 0;
    bool IsEvolved = false, IsLeader = false;
    bool operator==(const LogPicture&) const = default;
};
enum class LogFrame : std::uint8_t { Unit, Field, Spell, Class };
enum class LogValueKind : std::uint8_t { Plain, Damage, Heal };  // decides the colour of the number

struct LogLine {
    LogType Type = LogType::Null;
    const BattleCardBase* Card = nullptr;  // shown on a touch; null for a turn's line
    const SkillBase* Skill = nullptr;      // the skill that caused it
    bool IsPlayer = false;                 // the side that decides the frame
    bool IsOwner = false;                  // the header of a group: the acting card
    LogIcon LeftIcon = LogIcon::none, RightIcon = LogIcon::none;
    bool HasFightMark = false;  // for the card that was attacked
    LogPicture Picture;
    LogFrame Frame = LogFrame::Unit;
    std::string Text;
    int Count = 1;  // for example "×3" after the text
    int Value = 0;  // RightText as a number, for sums
    std::string RightText;
    LogValueKind ValueKind = LogValueKind::Plain;
    std::vector<int> RandomArray;  // random numbers in the text
    int Index = 0, Turn = 0;       // the card's number, and its side's turn
    bool IsPlayerSideTurn = false;

    std::string Description() const { return Count > 1 ? Text + "×" + std::to_string(Count) : Text; }
    bool IsUseRightText() const { return !RightText.empty(); }
    void AddUpRightValue(int value, const char* zeroSign = nullptr);
    void AddDamageAmount(int amount, bool isDamage);
    void UpdateLogType(LogType);
    bool IsSameLog(const LogLine&) const;  // equal lines in a row are only shown once
    static bool IsSameSkillOwner(const SkillBase*, const SkillBase*);
};
LogPicture PictureOf(const BattleCardBase&, CardTextureOption);
LogFrame FrameOf(const BattleCardBase&);
std::string Signed(int value);        // "+2", "0", "-2"
std::string InWords(const LogLine&);  // for consoles: with icons as words in brackets
}  // namespace battle

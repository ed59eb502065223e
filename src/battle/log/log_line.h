// One line of the battle log: a record that needs no screen. Cards and skills live as long as their battle, and so do
// the lines. A line shows its card as it was: name, picture and values are taken when it is written.
#pragma once
#include <string>
#include <vector>

#include "battle/model/battle_log.h"

namespace battle {
// clang-format off
enum class LogType : std::uint8_t {  // replays store the numbers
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
static_assert(int(LogType::NotConsumeEp) == 79);

enum class CardTextureOption : std::uint8_t {
    Null,  // as the card is
    ForceNormal,
    ForceEvolution,
    DestroyedFollower  // as it was before it evolved: it has left play
};
// clang-format off
enum class LogIcon : std::uint8_t {  // the sprite "battle_log_icon_" with this name
    none, play, enhance, accelerate, fight, destroy, necromance, draw, overdraw, summon, buff, debuff, banish
};
// clang-format on
std::string_view ToString(LogIcon);

struct LogPicture {  // the small picture of a card, or of a leader
    int CardId = 0;
    bool IsEvolved = false, IsLeader = false;
    bool operator==(const LogPicture&) const = default;
};
enum class LogFrame : std::uint8_t { Unit, Field, Spell, Class };
enum class LogValueKind : std::uint8_t { Plain, Damage, Heal };  // the colour around the number

struct LogLine {
    LogType Type = LogType::Null;
    const BattleCardBase* Card = nullptr;  // whom a touch shows; none: a turn's line
    const SkillBase* Skill = nullptr;      // that has done it
    bool IsPlayer = false;                 // on whose side it is framed
    bool IsOwner = false;                  // a header: the acting card, above what it did
    LogIcon LeftIcon = LogIcon::none, RightIcon = LogIcon::none;
    bool HasFightMark = false;  // the one who strikes back
    LogPicture Picture;
    LogFrame Frame = LogFrame::Unit;
    std::string Text;
    int Count = 1;  // "×3" behind the text
    int Value = 0;  // what RightText says, for sums
    std::string RightText;
    LogValueKind ValueKind = LogValueKind::Plain;
    std::vector<int> RandomArray;  // what a text of random numbers says
    int Index = 0, Turn = 0;       // the card's number; the turn of its side
    bool IsPlayerSideTurn = false;

    std::string Description() const { return Count > 1 ? Text + "×" + std::to_string(Count) : Text; }
    bool IsUseRightText() const { return !RightText.empty(); }
    void AddUpRightValue(int value, const char* zeroSign = nullptr);
    void AddDamageAmount(int amount, bool isDamage);
    void UpdateLogType(LogType);
    bool IsSameLog(const LogLine&) const;  // as the one before it: nobody would miss it
    static bool IsSameSkillOwner(const SkillBase*, const SkillBase*);
};
LogPicture PictureOf(const BattleCardBase&, CardTextureOption);
LogFrame FrameOf(const BattleCardBase&);
inline int ConvertPremiumIdToNormalId(int cardId) { return cardId % 10 == 1 ? cardId - 1 : cardId; }
std::string Signed(int value);        // "+2", "0", "-2"
std::string InWords(const LogLine&);  // for a console: icons as words in brackets
}  // namespace battle

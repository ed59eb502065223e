// A card's data from the card master. It never changes after loading; battles copy it to change values.
// Texts point into the master's text, or to literals in a test:
//     CardParameter card{.CardId = 100011010, .CharType = CharaType::NORMAL, .Cost = 2, .Atk = 2, .Life = 2};
#pragma once
#include <array>
#include <string>
#include <string_view>
#include <vector>

#include "masterdata/cards/card_base_prm.h"
#include "masterdata/cards/effect_types.h"
#include "masterdata/cards/format.h"

namespace quivel {
struct IMyRotationInfo;

// Sets the source of card texts in the player's language. Without one, a text is its key.
enum class CardText : std::uint8_t { Name, Tribe, Skill, ConvertedSkill, Flavour, Voice };
void SetCardTexts(std::string_view (*read)(CardText, std::string_view key));

struct CardParameter {
    static constexpr std::string_view TRIBE_NAME_ALL = "ALL";
    struct Pair {
        float x = 0, y = 0;
        bool operator==(const Pair&) const = default;
    };
    // Each value exists twice: for the normal and for the evolved card.
    struct AttackEffectParameter {
        static constexpr int NORMAL = 0, EVOLVE = 1;
        std::array<std::string_view, 2> effectPath, se;
        std::array<EffectMoveType, 2> moveType{};
        std::array<EffectEngineType, 2> effectEnginType{};
        std::array<float, 2> time{};
        std::string_view GetEffectPath(bool isEvolve) const { return effectPath[isEvolve]; }
        std::string_view GetSe(bool isEvolve) const { return se[isEvolve]; }
        EffectMoveType GetMoveType(bool isEvolve) const { return moveType[isEvolve]; }
        EffectEngineType GetEffectEnginType(bool isEvolve) const { return effectEnginType[isEvolve]; }
        float GetTime(bool isEvolve) const { return time[isEvolve]; }
    };

    int CardId = 0;
    std::string_view CardHashId;
    int ResourceCardId = 0;      // the card whose pictures it shows
    std::string_view CardSetId;  // a number as text
    bool IsFoil = false;
    std::string_view Path;
    CharaType CharType = CharaType::CLASS;
    ClanType Clan = ClanType::ALL;
    std::vector<TribeType> Tribe;

    // The declaration of its skills. The normal and the evolved card's text are separated by "//".
    std::string_view Skill, SkillTiming, SkillCondition, SkillTarget, SkillOption, SkillPreprocess;
    std::vector<HandCardFrameEffectType> SkillHandCardFrameEffectType;
    std::string_view SkillIcon;

    std::string_view SummonEffectPath, SummonSePath;
    EffectMoveType SummonMoveType = EffectMoveType::NONE;
    EffectEngineType SummonEffectType = EffectEngineType::NONE;
    float SummonTime = 0;
    AttackEffectParameter AtkEffectParameter;

    std::vector<std::string_view> SkillEffectPath, SkillSe;
    std::vector<EffectMoveType> SkillMoveType;
    std::vector<EffectEngineType> SkillEffectEnginType;
    std::vector<std::string_view> SkillEffectTime;
    std::vector<EffectTargetType> SkillEffectTargetType, EvoSkillEffectTargetType;
    std::vector<std::string_view> EvoSkillEffectPath, EvoSkillSe;
    std::vector<EffectMoveType> EvoSkillMoveType;
    std::vector<EffectEngineType> EvoSkillEffectEnginType;
    std::vector<std::string_view> EvoSkillEffectTime;

    int Cost = 0, Atk = 0, Life = 0, EvoAtk = 0, EvoLife = 0;
    int ChantCount = 0;  // an amulet's countdown, in turns
    int Rarity = 0;
    int GetRedEther = 0, UseRedEther = 0;  // red ether for breaking the card up, and the cost of making it

    std::vector<std::string_view> EvolEffectPath, EvolSePath;
    EffectEngineType EvoEffectType = EffectEngineType::NONE;
    float EvolTime = 0;
    std::string_view DestroyEffectPath;
    // the same for all versions; the normal version; the premium version
    int BaseCardId = 0, NormalCardId = 0, FoilCardId = 0;
    std::string_view PlayVoice, EvoVoice, AtkVoice, DestroyVoice, SkillVoice;
    Pair NormalTilling{1, 1}, NormalOffset, EvolTilling{1, 1}, EvolOffset;

    // Copies that a deck may have.
    int SameKindNumMaxInUnlimited = 0;
    int SameKindNumMaxInCrossoverMainClass = 0, SameKindNumMaxInCrossoverSubClass = 0;
    int SortIndex = 0;  // its row in the master

    // Keys of its texts.
    std::string_view CardNameId, TribeNameId, SkillDescriptionId, EvoSkillDescriptionId, DescriptionId,
        EvoDescriptionId, CardVoiceId;

    // Texts in the player's language, or the key if there is none. They live as long as the master's texts.
    std::string_view CardName() const;
    std::string_view TribeName() const;
    std::string_view SkillDescription() const;
    std::string_view EvoSkillDescription() const;
    std::string_view Description() const;
    std::string_view EvoDescription() const;
    std::string_view CardVoice() const;
    std::string_view ConvertedSkillDescription() const;  // with the values of its keywords
    std::string_view ConvertedEvoSkillDescription() const;
    std::string CardHiragana() const;  // the name's reading, in hiragana

    bool IsTribeAll() const { return TribeNameId == "TN_すべて"; }
    bool IsChoiceEvolutionCard() const { return CardId >= 910000000 && CardId < 911000000; }
    bool IsEvolveChoiceCard() const;
    bool IsReprintedCard() const { return CardId >= 700000000 && CardId < 800000000; }
    bool IsPrizeCard() const;
    bool IsBasicCard() const;
    bool IsTokenCard() const;
    bool IsCollaboCard() const;
    bool IsPhantomCard() const;
    bool IsEnableFavorite() const { return !(IsBasicCard() && NormalCardId == BaseCardId); }
    bool IsPreReleaseCard() const;
    bool IsNotCraftDestruct() const { return GetRedEther <= 0 && UseRedEther <= 0 ? true : IsPreReleaseCard(); }
    bool CanCraft() const { return !IsPreReleaseCard() && UseRedEther > 0; }

    bool IsAvailableFormat(Format, ClassType = ClassType::None, const IMyRotationInfo* = nullptr) const;
    // deckSameKindCardNumMax: the format's limit for all cards.
    int GetSameKindNumMaxInFormat(Format, int deckSameKindCardNumMax, ClassType = ClassType::None,
                                  const IMyRotationInfo* = nullptr) const;

    // The entry for all leader cards.
    static CardParameter ForClass(ClanType clan) { return {.Clan = clan, .Life = CardBasePrm::MAX_LIFE}; }
    void ChangeClanParameter(ClanType clan) { Clan = clan; }
    void UpdateEvoAtkLife(int evoAtk, int evoLife) { EvoAtk = evoAtk, EvoLife = evoLife; }
    CardParameter Clone() const { return *this; }
    CardParameter Clone(int cardId) const;

    static std::vector<TribeType> CreateTribeList(std::string_view commaSeparated);
};

// A card in puzzle data: "ID", "ID_1" (evolved) or "ID|COUNTDOWN".
struct CardPrm {
    explicit CardPrm(std::string_view text);
    int Id = 0;
    bool IsEvolve = false;
    int ChantCount = -1;
};
}  // namespace quivel

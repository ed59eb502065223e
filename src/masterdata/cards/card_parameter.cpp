/*
 * Decides which formats a card may be played in and how many copies a deck may have, and fetches
 * its texts through a replaceable function. The answers combine the card's own fields with
 * CardRules::Current(), which is asked at each call, so they can change while the card stays the
 * same. GetSameKindNumMaxInFormat relies on IsAvailableFormat to reject a card first. Two small
 * parsers for tribe lists and puzzle cards complete it.
 */
#include "masterdata/cards/card_parameter.h"

#include <algorithm>

#include "framework/data/numbers.h"
#include "masterdata/cards/card_rules.h"

namespace quivel {
namespace {
bool Has(const std::vector<int>& list, int value) { return std::find(list.begin(), list.end(), value) != list.end(); }
// A set id that isn't a number counts as set 0 and doesn't raise an error.
int SetOf(const CardParameter& card) { return ParseInt(card.CardSetId).value_or(0); }
}  // namespace

// Tests only the first three digits, whatever the length of the id; IsChoiceEvolutionCard checks a
// range of nine-digit ids.
bool CardParameter::IsEvolveChoiceCard() const { return std::to_string(CardId).starts_with("910"); }
bool CardParameter::IsPrizeCard() const { return CardSetNameMgr::IsPrizeSetId(SetOf(*this)); }
bool CardParameter::IsBasicCard() const { return CardSetNameMgr::IsBasicSetId(SetOf(*this)); }
bool CardParameter::IsTokenCard() const { return CardSetNameMgr::IsTokenSetId(SetOf(*this)); }
bool CardParameter::IsCollaboCard() const { return CardSetNameMgr::IsCollaboSetId(SetOf(*this)); }
// Looks for the card's own id, not BaseCardId, so another version of the card needs its own entry.
bool CardParameter::IsPhantomCard() const { return CardRules::Current().sealed.phantomCardIds.contains(CardId); }
bool CardParameter::IsPreReleaseCard() const {
    auto& next = CardRules::Current().prerelease;
    return next && next->isPreRotation && CardSetId == std::to_string(next->NextCardSetId);
}

bool CardParameter::IsAvailableFormat(Format format, ClassType classType, const IMyRotationInfo* myRotationInfo) const {
    auto& rules = CardRules::Current();
    auto& next = rules.prerelease;
    int const setId = SetOf(*this);
    // True only while next exists and its isPreRotation is set. The cases below use it to treat
    // cards of the coming set differently from released ones.
    bool const isNextSet = next && next->isPreRotation && setId == next->NextCardSetId;
    switch (format) {
        case Format::Rotation:
            return Has(rules.RotationCardSetList, setId) || Has(rules.ReprintedBaseCardIds, BaseCardId) ||
                   (isNextSet && Has(next->LatestReprintedBaseCardIds, BaseCardId));
        case Format::Unlimited:
            // During that time a card of the next set is out unless it is a reprint. A limit of 0
            // bans a card that would otherwise be allowed.
            return !(isNextSet && !Has(next->ReprintedBaseCardIds, BaseCardId)) && SameKindNumMaxInUnlimited > 0;
        case Format::PreRotation:
            // Needs only the data of the next set; isPreRotation isn't asked here.
            return next && (Has(next->RotationCardSetList, setId) || Has(next->ReprintedBaseCardIds, BaseCardId));
        case Format::Sealed:
            return std::ranges::count(rules.sealed.CardPackIdList, CardSetId) > 0;
        case Format::MyRotation:
            // Without rotation info the answer is no. GetSameKindNumMaxInFormat depends on this
            // test when it uses the pointer.
            return myRotationInfo && myRotationInfo->GetSameCardCount(BaseCardId) != 0 &&
                   (myRotationInfo->IsRePrintCard(BaseCardId) || myRotationInfo->IsEnableCardPackId(CardSetId));
        case Format::Crossover:
            // Any class type other than MainClass, also the default None, is measured by the limit
            // for the subclass.
            return rules.crossover.HasCard(setId, BaseCardId) &&
                   (classType == ClassType::MainClass ? SameKindNumMaxInCrossoverMainClass
                                                      : SameKindNumMaxInCrossoverSubClass) > 0;
        default:
            return false;
    }
}

int CardParameter::GetSameKindNumMaxInFormat(Format format, int deckSameKindCardNumMax, ClassType classType,
                                             const IMyRotationInfo* myRotationInfo) const {
    // An unavailable card gets 0 copies. For the rest, a card limited to 1 in Unlimited gives 1
    // even if the deck allows 3, while Rotation, PreRotation and Sealed give the deck's 3.
    if (!IsAvailableFormat(format, classType, myRotationInfo)) return 0;
    switch (format) {
        case Format::Unlimited:
            return SameKindNumMaxInUnlimited;
        case Format::MyRotation:
            return myRotationInfo->GetSameCardCount(BaseCardId);
        case Format::Crossover:
            return classType == ClassType::MainClass ? SameKindNumMaxInCrossoverMainClass
                                                     : SameKindNumMaxInCrossoverSubClass;
        default:
            return deckSameKindCardNumMax;
    }
}

// Called without a test for null, so SetCardTexts must be given a real function. Texts are read
// anew at each call, so a new reader also serves cards that are already loaded.
static std::string_view (*readText)(CardText, std::string_view) = [](CardText, std::string_view key) { return key; };
void SetCardTexts(std::string_view (*read)(CardText, std::string_view)) { readText = read; }
std::string_view CardParameter::CardName() const { return readText(CardText::Name, CardNameId); }
std::string_view CardParameter::TribeName() const { return readText(CardText::Tribe, TribeNameId); }
std::string_view CardParameter::SkillDescription() const { return readText(CardText::Skill, SkillDescriptionId); }
std::string_view CardParameter::EvoSkillDescription() const { return readText(CardText::Skill, EvoSkillDescriptionId); }
std::string_view CardParameter::ConvertedSkillDescription() const {
    // The key is the same as for SkillDescription; only the kind of text tells the reader which
    // form is wanted.
    return readText(CardText::ConvertedSkill, SkillDescriptionId);
}
std::string_view CardParameter::ConvertedEvoSkillDescription() const {
    return readText(CardText::ConvertedSkill, EvoSkillDescriptionId);
}
std::string_view CardParameter::Description() const { return readText(CardText::Flavour, DescriptionId); }
std::string_view CardParameter::EvoDescription() const { return readText(CardText::Flavour, EvoDescriptionId); }
std::string_view CardParameter::CardVoice() const { return readText(CardText::Voice, CardVoiceId); }

// Only the id changes. BaseCardId, the hash, the limits and ResourceCardId stay, so the copy
// counts as the same card in a deck and shows the same pictures.
CardParameter CardParameter::Clone(int cardId) const {
    CardParameter copy = *this;
    copy.CardId = cardId;
    return copy;
}

std::vector<TribeType> CardParameter::CreateTribeList(std::string_view commaSeparated) {
    // Keeps the order and any repeats. Pieces are passed on untrimmed.
    std::vector<TribeType> tribes;
    ForEachPiece(commaSeparated, ",",
                 [&](std::string_view name) { tribes.push_back(CardBasePrm::ToStrTribeType(name)); });
    return tribes;
}

CardPrm::CardPrm(std::string_view text) {
    // An underscore anywhere wins over a bar. "100011010_1" sets IsEvolve, and "100011010|3" sets
    // ChantCount to 3; without a mark they stay false and -1.
    auto const mark = text.find('_') != text.npos ? text.find('_') : text.find('|');
    Id = ToNumber(text.substr(0, mark));
    if (mark == text.npos) return;
    // Ends at a second mark of the same kind: "7|3|x" gives "3". Without one, find returns npos,
    // the count becomes huge, and substr stops at the end of the text.
    auto const rest = text.substr(mark + 1, text.find(text[mark], mark + 1) - mark - 1);
    if (text[mark] == '_')
        IsEvolve = rest == "1";
    else
        ChantCount = ToNumber(rest);
}
}  // namespace quivel

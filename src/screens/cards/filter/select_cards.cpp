// Which cards pass a filter.
#include <algorithm>

#include "screens/cards/filter/filter_controller.h"

#include "engine/core/templates.h"
#include "game/ui/ui_manager.h"

namespace quivel {
static bool Has(int mask, int bit) { return mask == 0 || (mask >> bit & 1); }
static bool HasText(const CardParameter& card, const std::string& word) {
    if (word.empty()) return true;
    for (auto const text : {card.CardName(), card.TribeName(), card.ConvertedSkillDescription(), card.ConvertedEvoSkillDescription()})
        if (!std::ranges::search(text, word, {}, [](char c) { return char(std::tolower(static_cast<unsigned char>(c))); },
                                 [](char c) { return char(std::tolower(static_cast<unsigned char>(c))); }).empty())
            return true;
    return false;
}
std::vector<int> SelectCardIDInConditionMask(std::span<const int> idList, const FilterParameter& filter, const IFormatBehavior& rules,
                                             const CardSelection& how) {
    std::vector<int> passed;
    auto const master = CardMaster::GetInstance(rules.CardMasterId());
    if (!master) return passed;
    for (int const id : idList) {
        auto const* const card = master->GetCardParameterFromId(id);
        if (!card) continue;
        int const own = rules.GetPossessionCardNum(id, true);
        if (rules.IsConventionMode() ? own <= 0 : !Has(filter.Own, own < 1) || (own < 1 && !Has(filter.Craftable, card->UseRedEther < 1))) continue;
        bool const isFollower = card->CharType == CharaType::NORMAL;
        int const kind = isFollower || card->CharType == CharaType::EVOLUTION ? 0 : CardBasePrm::IsSpellCard(card->CharType) ? 1 : 2;
        if (!Has(filter.Class, int(card->Clan)) || !Has(filter.Cost, std::min(card->Cost, 8)) || !Has(filter.Foil, card->IsFoil)) continue;
        if (!Has(filter.Type, kind) || !Has(filter.Rarity, card->Rarity - 1)) continue;
        if (filter.Attack && !(isFollower && Has(filter.Attack, std::min(card->Atk, 8)))) continue;
        if (filter.Life && !(isFollower && Has(filter.Life, std::min(card->Life, 8)))) continue;
        auto const type = ClassUtil::GetClassType(*card, filter.FormatState, filter.FixedClassSet.value_or(ClassSet{}));
        if (filter.FormatState != Format::None && !card->IsAvailableFormat(filter.FormatState, type, how.myRotationInfo)) continue;
        if (HasText(*card, filter.Word)) passed.push_back(id);
    }
    return how.alreadySorted ? passed : SortIDList(passed, rules.CardMasterId());
}
}  // namespace quivel

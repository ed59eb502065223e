#include "game/cardlists/related_cards.h"

#include <algorithm>
#include <map>
#include <set>

#include "framework/data/numbers.h"
#include "game/global/texts.h"
#include "game/keywords/keyword_texts.h"
#include "masterdata/master.h"

namespace quivel {
namespace {
// withoutRelations: cards that never offer related cards. onlyByName: only counts if the text names it.
constexpr int withoutRelations[] = {810014010, 810034010}, onlyByName = 100011010;
constexpr std::string_view notInOptions[] = {"effect_path", "se_path", "skill_voice"};

class RelatedCards {
public:
    RelatedCards(int opened, const CardMaster& master) : opened_(opened), master_(master) { Scan(opened); }
    std::vector<int> ids;  // in the order in which they were found
    std::vector<int> InOrderOfTexts() const;

private:
    void Scan(int cardId);
    void Add(int id, const CardParameter& root);
    bool IsWanted(int id, const CardParameter& card, const CardParameter& root);
    std::vector<std::vector<int>> CardsOfKeywords(const CardParameter&) const;
    int opened_;
    const CardMaster& master_;
    std::map<int, std::vector<int>> children_;
    std::set<int> scanned_;  // prevents endless loops, because cards can refer to each other
};

std::vector<int> IdsIn(std::string_view text) {  // nine digits each, from the left
    std::vector<int> ids;
    for (std::size_t i = 0, digits = 0; i < text.size(); ++i) {
        digits = text[i] >= '0' && text[i] <= '9' ? digits + 1 : 0;
        if (digits != 9) continue;
        ids.push_back(ParseInt(text.substr(i - 8, 9)).value_or(0));
        digits = 0;
    }
    return ids;
}
std::string WithoutEffects(std::string_view option) {
    std::string rest;
    while (!option.empty()) {
        auto const piece = option.substr(0, option.find_first_of("()"));
        if (std::ranges::none_of(notInOptions, [&](auto name) { return piece.find(name) != piece.npos; }))
            rest += std::string(piece) + ' ';
        option.remove_prefix(std::min(piece.size() + 1, option.size()));
    }
    return rest;
}

void RelatedCards::Scan(int cardId) {
    auto const* card = master_.GetCardParameterFromId(cardId);
    if (!card || CardMaster::IsClass(cardId) || !scanned_.insert(cardId).second) return;
    std::string const options = WithoutEffects(card->SkillOption);
    for (std::string_view field :
         {card->Skill, card->SkillCondition, std::string_view(options), card->SkillPreprocess, card->SkillTarget})
        for (int const id : IdsIn(field)) Add(id, *card);
}
void RelatedCards::Add(int id, const CardParameter& root) {
    auto const* card = CardMaster::IsClass(id) ? nullptr : master_.GetCardParameterFromId(id);
    if (!card || !IsWanted(id, *card, root)) return;
    if (id / 10000000 != 80) {  // such ids aren't listed, only the cards that they refer to
        ids.push_back(id);
        children_[root.CardId].push_back(id);
    }
    Scan(id);
}
bool RelatedCards::IsWanted(int id, const CardParameter& card, const CardParameter& root) {
    auto const* opened = master_.GetCardParameterFromId(opened_);
    if (opened && card.BaseCardId == opened->BaseCardId && !card.IsEvolveChoiceCard()) return false;
    if (std::ranges::count(ids, id) || id == root.CardId || id == root.NormalCardId) return false;
    if (root.CardId != opened_) {  // if there are several versions, keep the original one
        auto const same = std::ranges::find(
            ids, card.BaseCardId, [this](int held) { return master_.GetCardParameterFromId(held)->BaseCardId; });
        if (same != ids.end()) {
            if (*same == card.BaseCardId || id != card.BaseCardId) return false;
            ids.erase(same);
        }
    }
    if (id != onlyByName) return true;
    auto const name = Global::ConvertToWithoutBBCode(card.CardName());
    return Global::ConvertToWithoutBBCode(root.SkillDescription()).find(name) != std::string::npos ||
           Global::ConvertToWithoutBBCode(root.EvoSkillDescription()).find(name) != std::string::npos;
}

// Returns the cards that explanations of its keywords refer to, for each keyword.
std::vector<std::vector<int>> RelatedCards::CardsOfKeywords(const CardParameter& card) const {
    auto const* opened = master_.GetCardParameterFromId(opened_);
    std::string text(card.ConvertedSkillDescription());
    if (opened && CardBasePrm::IsFollowerCard(opened->CharType)) text += card.ConvertedEvoSkillDescription();
    std::vector<std::vector<int>> all;
    for (auto const& word : keywords::GetKeywords(text))
        if (auto const* said = MasterTexts::Current().BattleKeyWordDic.Find(word))
            if (auto cards = keywords::GetCardIdsInDesc(*said); !cards.empty()) all.push_back(std::move(cards));
    return all;
}
std::vector<int> RelatedCards::InOrderOfTexts() const {
    std::vector<int> sorted;
    auto const add = [&](int id) {
        if (std::ranges::count(ids, id) && !std::ranges::count(sorted, id)) sorted.push_back(id);
    };
    auto const addChildren = [&](int id) {
        if (auto const of = children_.find(id); of != children_.end()) std::ranges::for_each(of->second, add);
    };
    auto const* opened = master_.GetCardParameterFromId(opened_);
    if (!opened || ids.size() < 2) return ids;
    for (auto const& shown : CardsOfKeywords(*opened)) {
        int const first = shown.front();
        auto const* card = master_.GetCardParameterFromId(first);
        if (!card || !std::ranges::count(ids, first)) continue;
        add(first);
        for (auto const& next : CardsOfKeywords(*card)) {
            for (int const id : next) {
                add(id);
                if (id != next.front()) addChildren(id);
            }
            addChildren(next.front());
        }
        addChildren(first);
    }
    std::ranges::for_each(ids, add);
    return sorted;
}
}  // namespace

std::vector<int> FindRelatedCards(int cardId, CardMaster::CardMasterId masterId) {
    auto const master = CardMaster::GetInstance(masterId);
    if (!master || std::ranges::count(withoutRelations, cardId)) return {};
    RelatedCards const found(cardId, *master);
    if (found.ids.empty()) return {};
    auto const ofBattle = CardMaster::GetInstanceForBattle();
    auto const* card = ofBattle ? ofBattle->GetCardParameterFromId(cardId) : nullptr;
    if (!card) card = master->GetCardParameterFromId(cardId);
    if (auto const tables = Master::Current())
        if (auto const* fixed = tables->RelationCardSortDic.Find(card->NormalCardId)) {
            auto ids = *fixed;
            std::erase_if(ids, [&](int id) { return !master->CardExists(id); });
            return ids;
        }
    return found.InOrderOfTexts();
}
}  // namespace quivel

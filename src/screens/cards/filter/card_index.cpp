/*
 * Answers the filter's questions from prepared data: one 64-bit mask for each card, and joined
 * texts, ended by zeros, for word searches. Of returns the shared index of a master, rebuilds it
 * when the master or the language has changed, and refreshes the bits about the player's
 * collection. ReadTexts fills the three text indexes in the order of speakers_, so entry n of each
 * belongs to speakers_[n], and search results are read with Entry::texts. Call Of again after a
 * pause, because a rebuild replaces the entries and older Entry pointers become invalid.
 */
#include "screens/cards/filter/card_index.h"

#include <algorithm>
#include <bit>
#include <cstring>

#include "engine/text/unicode.h"
#include "game/player/player_holdings.h"
#include "masterdata/master_texts.h"

namespace quivel {
using engine::FoldKana;
using engine::ToLowerCase;

void TextIndex::Find(const std::vector<std::string>& words, std::vector<bool>& found) const {
    // The longest word stands in for the rarest one, so that memmem stops at fewer places. The
    // list must not be empty, because the result is dereferenced.
    auto const& rarest = *std::ranges::max_element(words, {}, &std::string::size);
    std::string_view const all = all_;
    for (std::size_t entry = 0, at = 0; at < all.size();) {
        auto const* const hit =
            static_cast<const char*>(memmem(all.data() + at, all.size() - at, rarest.data(), rarest.size()));
        if (!hit) return;
        at = std::size_t(hit - all.data());
        // ends_ holds the position after each entry, so the first end beyond the hit gives its
        // entry. With ends 6 and 10, a hit at 6 belongs to entry 1.
        entry = std::size_t(std::upper_bound(ends_.begin() + std::ptrdiff_t(entry), ends_.end(), at) - ends_.begin());
        // Cuts out the one text around the hit, so all words must occur in the same text. In the
        // very first text rfind returns npos, and npos + 1 wraps to 0.
        auto const begin = all.rfind('\0', at) + 1, end = all.find('\0', at);
        auto const text = all.substr(begin, end - begin);
        bool const hasAll = std::ranges::all_of(words, [=](auto& word) { return text.find(word) != text.npos; });
        if (hasAll) found[entry] = true;
        at = hasAll ? ends_[entry] : end;
    }
}

// ---- bits
// The last bit of each group is for cards to which the question doesn't apply. For example, spells have no attack.
static constexpr int widths[] = {10, 10, 3, 4, 5, 10, 10, 3, 4};
static constexpr int Start(int question) { return question ? Start(question - 1) + widths[question - 1] : 0; }
static_assert(std::size(widths) == CardIndex::Questions &&
              Start(CardIndex::Questions - 1) + widths[CardIndex::Questions - 1] <= 64);
static_assert(widths[CardIndex::Cost] == FilterParameter::FILTER_COST_MAX + 2 &&
              widths[CardIndex::Attack] == widths[CardIndex::Cost] &&
              widths[CardIndex::Life] == widths[CardIndex::Cost]);
static constexpr int none = -1;

// A choice outside the group, such as none, falls on the last bit. Attack starts at bit 32, so an
// attack of 3 gives bit 35 and a spell gives bit 41.
static std::uint64_t Answer(CardIndex::Question question, int choice) {
    int const last = widths[question] - 1;
    return std::uint64_t(1) << (Start(question) + (choice < 0 || choice > last ? last : choice));
}
std::uint64_t CardIndex::Asked(Question question, int mask) {
    // The shift binds before the &, so chosen excludes the last bit. Mask 8 for Attack asks for
    // bit 35 alone and spells fail, while mask 0 includes their bit 41.
    auto const all = (std::uint64_t(1) << widths[question]) - 1, chosen = std::uint64_t(unsigned(mask)) & all >> 1;
    if (!mask) return all << Start(question);
    // Craftable: cards that the player owns have the last bit, and always pass.
    return (question == Craftable ? chosen | (all & ~(all >> 1)) : chosen) << Start(question);
}
// A card has one bit in each group, so the number of common bits equals Questions only if every
// question is met. The asked bits must therefore cover all questions, with mask 0 for the
// unrestricted ones.
bool CardIndex::Entry::Passes(std::uint64_t asked) const { return std::popcount(bits & asked) == Questions; }

static std::uint64_t AnswersOf(const CardParameter& card) {
    auto const most = [](int value) { return std::clamp(value, 0, FilterParameter::FILTER_COST_MAX); };
    bool const isFollower = card.CharType == CharaType::NORMAL;
    int const type = isFollower || card.CharType == CharaType::EVOLUTION ? 0
                     : CardBasePrm::IsSpellCard(card.CharType)           ? 1
                     : CardBasePrm::IsAmuletCard(card.CharType)          ? 2
                                                                         : none;
    using enum CardIndex::Question;
    // Evolved cards have type 0 but no attack or life here. The groups Own and Craftable stay
    // empty until CountCards fills them.
    return Answer(Cost, most(card.Cost)) | Answer(Class, int(card.Clan)) | Answer(Foil, card.IsFoil) |
           Answer(Type, type) | Answer(Rarity, card.Rarity - 1) | Answer(Attack, isFollower ? most(card.Atk) : none) |
           Answer(Life, isFollower ? most(card.Life) : none);
}

// ---- the cards
CardIndex& CardIndex::Of(CardMaster::CardMasterId id) {
    static std::map<CardMaster::CardMasterId, CardIndex> all;
    auto& index = all[id];
    auto const master = CardMaster::GetInstance(id);
    auto const* const language = &MasterTexts::Current();
    // The test for a null master is needed because an expired master_ also locks to null and would
    // look unchanged. The entries point into the master's cards, so they must not outlive it.
    if (index.master_.lock() != master || !master || index.changes_ != master->Changes() ||
        index.language_ != language) {
        index = {};
        index.master_ = master, index.language_ = language;
        if (master) index.Build(*master);
    }
    index.CountCards();
    return index;
}
void CardIndex::Build(const CardMaster& master) {
    changes_ = master.Changes();
    for (auto const* const card : master.GetAllParameters()) {
        // A normal card is found only if it came earlier in the master's order. Otherwise this
        // card becomes a speaker of its own, which costs space but changes no result.
        auto const other = places_.find(card->NormalCardId);
        auto const* const normal = other == places_.end() ? nullptr : &entries_[other->second];
        auto const texts = [](const CardParameter& one) {
            return std::tie(one.CardNameId, one.SkillDescriptionId, one.EvoSkillDescriptionId, one.TribeNameId,
                            one.CardVoiceId, one.CharType);
        };
        bool const isSame = normal && texts(*normal->card) == texts(*card);
        if (!isSame) speakers_.push_back(card);
        places_.emplace(card->CardId, entries_.size());
        entries_.push_back({AnswersOf(*card), card->CardId, isSame ? normal->texts : int(speakers_.size()) - 1, card});
    }
}
void CardIndex::CountCards() {
    auto const& player = PlayerHoldings::Current();
    if (counted_ == player.CardsVersion()) return;
    counted_ = player.CardsVersion();
    auto const bits = [](bool isOwned, const CardParameter& card) {
        return Answer(Own, !isOwned) | Answer(Craftable, isOwned ? none : card.UseRedEther < 1);
    };
    auto const all = Asked(Own, 0) | Asked(Craftable, 0);
    // First marks all cards as not owned, then corrects those with a count above 0. Both groups
    // are cleared before new bits go in, since two bits in one group would break the count in
    // Passes.
    for (auto& entry : entries_) entry.bits = (entry.bits & ~all) | bits(false, *entry.card);
    for (auto const& [id, count] : player.GetUserOwnCardData(true))
        if (auto const at = places_.find(id); count > 0 && at != places_.end()) {
            auto& entry = entries_[at->second];
            entry.bits = (entry.bits & ~all) | bits(true, *entry.card);
        }
}
const CardIndex::Entry* CardIndex::Find(int id) {
    // If the ids come in the master's order, the cursor already stands on the right entry and the
    // hash lookup is skipped. An unknown id returns null and leaves the cursor in place.
    if (next_ >= entries_.size() || entries_[next_].id != id) {
        auto const at = places_.find(id);
        if (at == places_.end()) return nullptr;
        next_ = at->second;
    }
    return &entries_[next_++];
}

// ---- texts of cards
bool CardIndex::ReadTexts(std::size_t count) {
    if (read_ == speakers_.size()) return true;
    auto const tribes = MasterTexts::Current().GetAllTribeNameList();
    for (auto const end = read_ + std::min(count, speakers_.size() - read_); read_ < end; ++read_) {
        auto const* const card = speakers_[read_];
        std::string texts(CardBasePrm::GetCardTypeName(card->CharType));
        // The zero keeps a match from running across two texts.
        auto const add = [&texts](std::string_view text) { texts.append(1, '\0').append(text); };
        if (card->IsTribeAll())
            std::ranges::for_each(tribes, add);
        else if (!std::ranges::count(card->Tribe, TribeType::ALL))
            add(card->TribeName());
        add(WithoutMarkup(card->ConvertedSkillDescription()));
        add(WithoutMarkup(card->ConvertedEvoSkillDescription()));
        described_.Add(ToLowerCase(texts));
        described_.EndEntry();

        texts = WithoutMarkup(card->CardName());
        add(WithoutMarkup(card->CardHiragana()));
        for (auto const option :
             {CardKeyWordCache::Option::OnlyCardNames, CardKeyWordCache::Option::OnlyCardNamesHiranaga})
            for (auto const& word : words_.Get(*card, option)) add(word);
        named_.Add(FoldKana(texts));
        named_.EndEntry();

        voices_.Add(ToLowerCase(card->CardVoice()));
        voices_.EndEntry();
    }
    return read_ == speakers_.size();
}
std::vector<bool> CardIndex::WithWord(std::string_view word) {
    ReadTexts(speakers_.size());
    std::vector<std::string> words, names;
    auto const add = [&](std::string_view term) {
        if (!term.empty()) words.push_back(ToLowerCase(term)), names.push_back(FoldKana(term));
    };
    constexpr std::string_view wideSpace = "\u3000";
    for (std::size_t from = 0; from <= word.size();) {
        auto const space = std::min(word.find(' ', from), word.size()),
                   wide = std::min(word.find(wideSpace, from), word.size());
        add(word.substr(from, std::min(space, wide) - from));
        // Both separators may be missing, and then the end of the word takes their place. The next
        // start is past the end, and the loop stops. Empty terms between two spaces are dropped by
        // add.
        from = std::min(space + 1, wide + wideSpace.size());
    }
    std::vector<bool> found(speakers_.size(), words.empty());
    if (words.empty()) return found;
    // Find only sets marks, so the two calls add up: all words must be in one described text or in
    // one named text.
    described_.Find(words, found);
    named_.Find(names, found);
    return found;
}
std::vector<bool> CardIndex::WithVoice(std::string_view voice) {
    ReadTexts(speakers_.size());
    std::vector<bool> found(speakers_.size());
    voices_.Find({ToLowerCase(voice)}, found);
    return found;
}
}  // namespace quivel

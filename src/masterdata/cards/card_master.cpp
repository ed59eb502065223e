/*
 * Turns CSV tables into indexed cards and keeps the finished masters in one static registry. Each
 * row passes through Read, ReadLimits and the id and hash checks, and only then joins slots_,
 * hashIdCardId_ and order_; premium pictures are corrected after the last row. cards_ and
 * registered_ own the cards, slots_ is an open-addressed table of pointers to them, and order_ is
 * the list whose size also measures the table's load. The cards keep views into text_ and keys_,
 * so neither may change while the master lives. ReadCardMasters doesn't touch the registry; new
 * masters come into use with UseCardMasters.
 */
#include "masterdata/cards/card_master.h"

#include <algorithm>
#include <bit>
#include <nlohmann/json.hpp>
#include <stdexcept>

#include "engine/core/log.h"
#include "framework/data/csv.h"
#include "framework/data/numbers.h"
#include "masterdata/cards/card_masters.h"
#include "masterdata/cards/card_rules.h"
#include "masterdata/cards/csv_columns.h"

namespace quivel {
namespace {
// Splits at commas and converts each piece that isn't empty. The reserved size is an upper bound:
// "a,,b" reserves 3 places and fills 2. An entry's index is its place among the filled pieces, not
// its place in the cell.
template <class T, class Convert>
std::vector<T> Pieces(std::string_view text, Convert convert) {
    std::vector<T> pieces;
    if (text.empty()) return pieces;
    pieces.reserve(std::count(text.begin(), text.end(), ',') + 1);
    ForEachPiece(text, ",", [&](std::string_view piece) {
        if (!piece.empty()) pieces.push_back(convert(piece));
    });
    return pieces;
}
std::vector<std::string_view> SplitString(std::string_view text) {
    return Pieces<std::string_view>(text, [](std::string_view piece) { return piece; });
}

// The text is "normal//evolved", or one value for both.
std::array<std::string_view, 2> SpritParameter(std::string_view text) {
    // "a//b//c" gives "a" and "b", since the second find cuts the rest at the next mark. "a//"
    // gives "a" and an empty text, not "a" twice.
    auto const mark = text.find("//");
    if (mark == text.npos) return {text, text};
    auto const rest = text.substr(mark + 2);
    return {text.substr(0, mark), rest.substr(0, rest.find("//"))};
}
template <class T>
std::array<T, 2> Both(std::string_view text, T (*convert)(std::string_view)) {
    auto const [normal, evolve] = SpritParameter(text);
    return {convert(normal), convert(evolve)};
}

std::vector<EffectTargetType> TargetTypes(std::string_view part) {
    return Pieces<EffectTargetType>(part, [](std::string_view name) { return ToStrTargetType(Trim(name)); });
}
// Blank parts don't count, so "//x" gives x to both lists, whereas SpritParameter would leave the
// normal value empty. Parts after the second are ignored. Without a filled part both lists hold a
// single NONE.
void ReadTargetTypes(CardParameter& card, std::string_view text) {
    std::string_view parts[2];
    int found = 0;
    ForEachPiece(text, "//", [&](std::string_view part) {
        if (!Trim(part).empty() && found < 2) parts[found++] = part;
    });
    card.SkillEffectTargetType = found ? TargetTypes(parts[0]) : std::vector{EffectTargetType::NONE};
    card.EvoSkillEffectTargetType = found == 2 ? TargetTypes(parts[1]) : card.SkillEffectTargetType;
}

// Reads tiling x and y, then offset x and y. One bad value resets all four.
void ReadTiling(CsvColumns& columns, CardParameter::Pair& tilling, CardParameter::Pair& offset) {
    // All four columns are taken before any is judged. Stopping at the first bad value would leave
    // the reader inside the group and shift every later column of the row.
    std::optional<float> values[4];
    for (auto& value : values) value = ParseFloat(columns.NextValue());
    bool const isGood = std::all_of(std::begin(values), std::end(values), [](auto& v) { return v.has_value(); });
    tilling = isGood ? CardParameter::Pair{*values[0], *values[1]} : CardParameter::Pair{1, 1};
    offset = isGood ? CardParameter::Pair{*values[2], *values[3]} : CardParameter::Pair{};
}

// An entry in the rules wins, and then the cell isn't parsed. The caller has taken the cell in
// both cases, so the next column stays the right one.
int Ether(const std::unordered_map<int, int>& overwrites, int cardId, std::string_view cell) {
    auto const overwrite = overwrites.find(cardId);
    return overwrite == overwrites.end() ? ToNumber(cell) : overwrite->second;
}

// These read the next columns, in their order.
void ReadValues(CardParameter& card, CsvColumns& columns) {
    // The id must be known before the rest of the row: Read looks up the ether overwrites with it
    // and uses it as the default for ResourceCardId.
    card.CardId = columns.Int();
    card.FoilCardId = columns.Int();
    card.CardSetId = columns.NextValue();
    card.CardNameId = columns.NextValue();
    card.IsFoil = columns.NextValue() == "1";
    card.Path = columns.NextValue();
    card.CharType = CardBasePrm::ToStrCharaType(columns.NextValue());
    card.Clan = CardBasePrm::ToStrClanType(columns.NextValue());
    card.Tribe = CardParameter::CreateTribeList(columns.NextValue());
    card.TribeNameId = columns.NextValue();
    for (int* value : {&card.Cost, &card.Atk, &card.Life, &card.EvoAtk, &card.EvoLife, &card.ChantCount, &card.Rarity})
        *value = columns.Int();
}
void ReadSkills(CardParameter& card, CsvColumns& columns) {
    for (auto* value : {&card.Skill, &card.SkillTiming, &card.SkillCondition, &card.SkillTarget, &card.SkillOption,
                        &card.SkillPreprocess})
        *value = columns.NextValue();
    if (auto const frames = columns.NextValue(); !frames.empty())
        ForEachPiece(frames, ",", [&](std::string_view name) {
            card.SkillHandCardFrameEffectType.push_back(ToStrFrameEffectType(Trim(name)));
        });
    card.SkillIcon = columns.NextValue();
    card.SkillDescriptionId = columns.NextValue();
    card.EvoSkillDescriptionId = columns.NextValue();
}
// Each call of text, moves or engines takes one column, so the order of the statements is the
// order of the table. Swapping two lines would put values into the wrong fields.
void ReadEffects(CardParameter& card, CsvColumns& columns) {
    auto const text = [&] { return columns.NextValue(); };
    auto const moves = [&] { return Pieces<EffectMoveType>(text(), ToStrMoveType); };
    auto const engines = [&] { return Pieces<EffectEngineType>(text(), ToStrEngineType); };
    card.SummonEffectPath = text();
    card.SummonSePath = text();
    card.SummonMoveType = ToStrMoveType(text());
    card.SummonEffectType = ToStrEngineType(text());
    // A time that can't be parsed becomes 0, so it doesn't cost the whole row.
    card.SummonTime = ParseFloat(text()).value_or(0);
    auto& attack = card.AtkEffectParameter;
    attack.effectPath = SpritParameter(text());
    attack.se = SpritParameter(text());
    attack.moveType = Both(text(), ToStrMoveType);
    attack.effectEnginType = Both(text(), ToStrEngineType);
    attack.time = Both(text(), ToFloat);
    card.SkillEffectPath = SplitString(text());
    card.SkillSe = SplitString(text());
    card.SkillMoveType = moves();
    card.SkillEffectEnginType = engines();
    card.SkillEffectTime = SplitString(text());
    ReadTargetTypes(card, text());
    card.EvoSkillEffectPath = SplitString(text());
    card.EvoSkillSe = SplitString(text());
    card.EvoSkillMoveType = moves();
    card.EvoSkillEffectEnginType = engines();
    card.EvoSkillEffectTime = SplitString(text());
}
void ReadEvolution(CardParameter& card, CsvColumns& columns) {
    card.EvolEffectPath = SplitString(columns.NextValue());
    card.EvolSePath = SplitString(columns.NextValue());
    card.EvoEffectType = ToStrEngineType(columns.NextValue());
    card.EvolTime = ParseFloat(columns.NextValue()).value_or(0);
}

// Reads a whole row. Returns true if the card uses another card's pictures.
bool Read(CardParameter& card, CsvColumns& columns, const CardRules& rules, std::deque<std::string>& keys) {
    auto const text = [&] { return columns.NextValue(); };
    ReadValues(card, columns);
    ReadSkills(card, columns);
    ReadEffects(card, columns);
    card.GetRedEther = Ether(rules.OverwriteGetRedEtherDict, card.CardId, text());
    card.UseRedEther = Ether(rules.OverwriteUseRedEtherDict, card.CardId, text());
    ReadEvolution(card, columns);
    for (auto* value : {&card.DestroyEffectPath, &card.PlayVoice, &card.EvoVoice, &card.AtkVoice, &card.DestroyVoice,
                        &card.SkillVoice, &card.DescriptionId, &card.EvoDescriptionId})
        *value = text();
    columns.Skip();  // the type of the frame
    card.BaseCardId = columns.Int();
    card.NormalCardId = columns.Int();
    auto const resource = text();
    // An empty cell means that the card shows its own pictures. The return value keeps that
    // difference, which ResourceCardId alone no longer shows if the cell names the card itself.
    card.ResourceCardId = resource.empty() ? card.CardId : ToNumber(resource);
    ReadTiling(columns, card.NormalTilling, card.NormalOffset);
    ReadTiling(columns, card.EvolTilling, card.EvolOffset);
    card.CardVoiceId = text();
    // The longer key isn't part of the CSV text, so it needs an owner. keys is a deque because
    // emplace_back leaves the earlier strings in place; a growing vector could move them and break
    // the views of earlier cards.
    if (text() == "1")  // the descriptions contain words to replace
        for (auto* key : {&card.SkillDescriptionId, &card.EvoSkillDescriptionId})
            *key = keys.emplace_back("OVR_" + std::string(*key));
    card.CardHashId = text();
    return !resource.empty();
}

// Needs BaseCardId, so it must follow Read. The limits are copied from the rules into the card
// here; other rules take effect only when a master is built again.
void ReadLimits(CardParameter& card, const CardRules& rules) {
    auto const& restricted = rules.UnlimitedRestrictedCardList;
    auto const limit = std::find_if(restricted.begin(), restricted.end(),
                                    [&](const UnlimitedRestrictedCard& r) { return r.BaseCardId == card.BaseCardId; });
    card.SameKindNumMaxInUnlimited = limit == restricted.end() ? rules.unlimitedSameKindCardNumMax : limit->Count;
    auto const crossover = [&](ClassType type) {
        return rules.crossover.RestrictedCard.GetRestrictedCountOrDefault(card.BaseCardId, type,
                                                                          rules.crossoverSameKindCardNumMax);
    };
    card.SameKindNumMaxInCrossoverMainClass = crossover(ClassType::MainClass);
    card.SameKindNumMaxInCrossoverSubClass = crossover(ClassType::SubClass);
}

struct Registry {
    CardMasters masters;
    CardMaster::CardMasterId battle = CardMaster::CardMasterId::Default;
};
// Built at the first call, so the order of static initialisation doesn't matter. The language
// guards only this creation; later access has no lock, so uses of the registry must not overlap
// between threads.
Registry& Masters() {
    static Registry registry;
    return registry;
}
}  // namespace

CardMaster::CardMaster(std::string cardMasterCSV, const CardRules& rules) : text_(std::move(cardMasterCSV)) {
    auto const lines = static_cast<std::size_t>(std::count(text_.begin(), text_.end(), '\n')) + 1;
    // With 5 lines this is bit_ceil(10) = 16 slots. A power of two lets a mask do the wrapping,
    // and the free half guarantees that a search for an unknown id meets a free slot and ends.
    slots_.resize(std::bit_ceil(lines * 2));
    order_.reserve(lines);
    hashIdCardId_.reserve(lines);
    std::vector<CardParameter*> premium;  // cards that use other cards' pictures
    // Reads the member, not the parameter, whose content has moved into it. The cards' views must
    // point into text that lives as long as they do.
    CsvReader reader(text_);
    // Skipped rows are counted too, so SortIndex can have gaps but still rises with the order of
    // the table.
    for (int row = 0;; ++row) {
        try {
            if (!reader.Next()) break;
            auto& card = cards_.emplace_back();
            card.SortIndex = row;
            CsvColumns columns(reader.Row(), "card_master.csv");
            bool const isBorrowing = Read(card, columns, rules, keys_);
            ReadLimits(card, rules);
            // Lookups answer ids below 100 with the leader entry and never search the table for
            // them. Id 0 also marks a free slot, so it must not get in.
            if (IsClass(card.CardId))
                throw FormatError("the id " + std::to_string(card.CardId) + " belongs to a class");
            // Checked before Insert, so a row with a repeated hash is refused while the table is
            // still untouched. Of two rows with the same id or hash, the first wins.
            if (hashIdCardId_.contains(card.CardHashId)) throw FormatError("a repeated hash id");
            if (!Insert(card.CardId, &card)) throw FormatError("a repeated card id");
            hashIdCardId_.emplace(card.CardHashId, card.CardId);
            order_.push_back(&card);
            if (isBorrowing && card.IsFoil) premium.push_back(&card);
        } catch (const std::exception& error) {
            engine::LogWarning("card master: row " + std::to_string(row) + " skipped: " + error.what());
            // If a row was read but not accepted, the deque has one card too many.
            if (cards_.size() > order_.size()) cards_.pop_back();
        }
    }
    if (order_.empty()) throw std::runtime_error("the card master holds no card");
    // Waits for the last row, because the normal card or the lender may stand below the premium
    // card.
    CorrectPremiumResourceId(premium);
}

// If a normal card uses another card's pictures, its premium version uses the other card's premium pictures.
void CardMaster::CorrectPremiumResourceId(const std::vector<CardParameter*>& premium) {
    // If premium P has the normal card N, N shows L's pictures and L's premium version is F, then
    // P gets F. An id below 100 finds the leader entry, whose FoilCardId is 0, so it ends in the
    // warning and ResourceCardId keeps the row's value.
    for (auto* card : premium) {
        auto* const normal = GetCardParameterFromId(card->NormalCardId);
        auto* const lender = normal ? GetCardParameterFromId(normal->ResourceCardId) : nullptr;
        if (lender && lender->FoilCardId != 0)
            card->ResourceCardId = lender->FoilCardId;
        else
            engine::LogWarning("card " + std::to_string(card->CardId) +
                               " keeps its own pictures: their card is missing");
    }
}

bool CardMaster::Insert(int cardId, const CardParameter* card) {
    // Keeps at least half of the slots free. Callers extend order_ after this call, so the 1
    // stands for the new card: with 16 slots the 8th card fits, and the 9th makes 18 > 16 and
    // doubles the table. All entries are inserted again because their places depend on the size.
    if ((order_.size() + 1) * 2 > slots_.size()) {
        auto const former = std::exchange(slots_, std::vector<Slot>(slots_.size() * 2));
        for (auto& slot : former)
            if (slot.id) Insert(slot.id, slot.card);
    }
    for (std::size_t i = Hash(cardId);; ++i) {
        // The index may run past the end; the mask wraps it to the start. A taken slot sends the
        // search to the next one, and lookups must follow the same path.
        auto& slot = slots_[i & (slots_.size() - 1)];
        if (slot.id == cardId) return false;
        if (slot.id) continue;
        slot = {cardId, card};
        return true;
    }
}

// Registered cards have no entry of their own here, so the hash that a copy shares with its source
// leads to the source.
const CardParameter* CardMaster::GetCardParamFromCardHashId(std::string_view cardHashId) const {
    auto const found = hashIdCardId_.find(cardHashId);
    return found == hashIdCardId_.end() ? nullptr : GetCardParameterFromId(found->second);
}

std::vector<int> CardMaster::GetAllCardIds() const {
    std::vector<int> ids;
    ids.reserve(order_.size());
    for (auto* card : order_) ids.push_back(card->CardId);
    return ids;
}

// Goes through all cards, registered copies included, since they keep their source's BaseCardId.
// An unknown id gives an empty list.
std::vector<int> CardMaster::GetSameCardListByBaseCardId(int baseCardId) const {
    std::vector<int> ids;
    for (auto* card : order_)
        if (card->BaseCardId == baseCardId) ids.push_back(card->CardId);
    return ids;
}

void CardMaster::RegisterCardParameter(int cardId, const CardParameter& parameter) {
    // Must come before the assignment below, which would otherwise destroy a registered card that
    // slots_ and order_ still point to.
    if (IsClass(cardId) || CardExists(cardId))
        throw std::invalid_argument("card " + std::to_string(cardId) + " is there");
    // The heap object keeps its address while the map changes. The copy's views still point to the
    // source's texts, so the master that owns those must live as long as this card.
    auto& card = registered_[cardId] = std::make_unique<CardParameter>(parameter.Clone(cardId));
    Insert(cardId, card.get());
    order_.push_back(card.get());
    ++changes_;
}

void CardMaster::UnregisterCardParameter(int cardId) {
    // Leaders and unknown ids change nothing, not even the counter. A card from the CSV is also
    // taken out of the lookups, but its object stays in cards_; a registered one is destroyed at
    // the end, and its address with it.
    auto* const card = IsClass(cardId) ? nullptr : GetCardParameterFromId(cardId);
    if (!card) return;
    std::erase(order_, card);
    ++changes_;
    std::size_t const mask = slots_.size() - 1;
    std::size_t hole = Hash(cardId) & mask;
    while (slots_[hole].id != cardId) hole = (hole + 1) & mask;
    // Moves the following entries up if they belong here. Otherwise a search would stop at the gap.
    for (std::size_t i = (hole + 1) & mask; slots_[i].id; i = (i + 1) & mask) {
        std::size_t const home = Hash(slots_[i].id) & mask;
        // Compares the entry's distance from its home with its distance from the hole. With mask 7
        // and the hole at 2, an entry at 4 with home 3 stays (1 < 2), while one with home 2 moves
        // up and leaves the new hole at 4. The mask keeps this right across the table's end.
        if (((i - home) & mask) < ((i - hole) & mask)) continue;
        slots_[hole] = slots_[i];
        hole = i;
    }
    slots_[hole] = {};
    registered_.erase(cardId);
}

CardMaster::CsvTexts CardMaster::ParseJsonToCardMasterCSV(std::string_view json) {
    auto const object = nlohmann::json::parse(json);
    CsvTexts texts;
    for (auto id : {CardMasterId::Default, CardMasterId::NextCardMaster}) {
        // Malformed JSON throws, but a missing, empty or non-text entry is just left out, so the
        // result can be empty.
        auto const text = object.find(std::to_string(int(id)));
        if (text != object.end() && text->is_string() && !text->get_ref<const std::string&>().empty())
            texts[id] = text->get<std::string>();
    }
    return texts;
}

// Collects the masters in a local map, so a constructor that throws leaves the registry as it was.
// Empty texts are skipped, as the constructor would throw for them.
CardMasters ReadCardMasters(const CardMaster::CsvTexts& texts, const CardRules& rules) {
    CardMasters read;
    for (auto& [id, text] : texts)
        if (!text.empty()) read[id] = std::make_shared<CardMaster>(text, rules);
    return read;
}
void UseCardMasters(CardMasters read) {
    // Replaces only the ids that were read. Whoever still holds a replaced master keeps it alive
    // through the shared pointer.
    for (auto& [id, master] : read) Masters().masters[id] = std::move(master);
}
void CardMaster::CreateAllCardMasterByCSV(CsvTexts texts, const CardRules& rules) {
    UseCardMasters(ReadCardMasters(texts, rules));
}

std::shared_ptr<CardMaster> CardMaster::GetInstance(CardMasterId id) {
    auto const found = Masters().masters.find(id);
    return found == Masters().masters.end() ? nullptr : found->second;
}
// Also sets the battle's choice back to Default. Masters that are held elsewhere live on until
// their last holder lets go.
void CardMaster::DeleteAllInstance() { Masters() = {}; }
void CardMaster::SetBattleCardMasterId(CardMasterId id) { Masters().battle = id; }
void CardMaster::SetBattleCardMasterId(int id) {
    if (id == 1 || id == 2) Masters().battle = CardMasterId(id);
}
// Old replays may name the master of a set's trial period. After the release, the default master has these cards.
CardMaster::CardMasterId CardMaster::BatttleCardMasterId() {
    // Falls back without changing the stored choice: if 2 is chosen and only 1 is loaded, the
    // answer is 1 until master 2 arrives.
    auto const& all = Masters();
    return all.masters.contains(all.battle) ? all.battle : CardMasterId::Default;
}
}  // namespace quivel

/*
 * Turns a move into a change of the battle, a line of text or a JSON record, and reads the last
 * two back. Cards are kept as side and number and looked up anew at each use, so an operation
 * holds no pointer into a battle. RunOperation checks the move, lets Perform find its cards and
 * hand them to an ActionProcessor, and then plays the effects. The text and JSON functions share
 * one table of words and one reader of card names.
 */
#include "battle/flow/operation.h"

#include <algorithm>
#include <sstream>

#include "battle/flow/action_processor.h"
#include "battle/flow/battle_flow.h"
#include "battle/rule_types.h"
#include "battle/skill/text/skill_text.h"
#include "engine/data/json.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
// ---- names
NamedCard NameOf(const BattleCardBase& card) { return {card.IsPlayer(), card.IsClass() ? 0 : card.Index}; }
BattleCardBase* FindCard(const Battle& battle, const NamedCard& name) {
    auto& side = battle.GetBattlePlayer(name.IsPlayer);
    return name.Index == 0 ? &side.Class() : side.Find(name.Index);
}
BattleCardBase* FindActing(const Battle& battle, const Operation& operation) {
    auto const& side = battle.GetBattlePlayer(operation.Card.IsPlayer);
    // A play or fusion starts from the hand, the other moves from the board, so a card that has
    // already left the hand is not found for a second play.
    bool const isInHand = operation.Type == OperationType::PLAY || operation.Type == OperationType::FUSION;
    return (isInHand ? side.HandCardList : side.ClassAndInPlayCardList).Find(operation.Card.Index);
}
static NamedCard ReadName(std::string_view text) {
    // The digit check comes before parsing so that a sign, as in "p-3", is refused. "p12" gives
    // {true, 12}.
    auto const number = text.size() > 1 && text[1] >= '0' && text[1] <= '9' ? ParseInt32(text.substr(1)) : std::nullopt;
    if (!number) throw std::runtime_error("no card is called \"" + std::string(text.substr(0, 40)) + "\"");
    return {text[0] == 'p', *number};
}
Operation Operation::Mirrored() const {
    // ChoiceIds stay as they are, since card ids have no side. "play p3 > e5" becomes "play e3 >
    // p5", and mirroring twice gives the first operation back.
    auto other = *this;
    for (auto* name : {&other.Card, &other.Target}) name->IsPlayer = !name->IsPlayer;
    for (auto& name : other.Selected) name.IsPlayer = !name.IsPlayer;
    return other;
}

// ---- what is done
Vfx Perform(Battle& battle, const Operation& operation) {
    // Ending the turn comes first because it needs no acting card, and the lookup below would
    // return early without one.
    if (operation.Type == OperationType::TURNEND) return EndTurn(battle);
    auto* const card = FindActing(battle, operation);
    if (!card) return {};
    CardList selected;
    for (auto const& name : operation.Selected)
        if (auto* const found = FindCard(battle, name)) selected.Add(*found);
    ActionProcessor actions(card->Self());
    switch (operation.Type) {
        case OperationType::ATTACK: {
            auto* const target = FindCard(battle, operation.Target);
            return target ? actions.Attack(*card, *target) : Vfx();
        }
        case OperationType::EVOLVE:
            return actions.Evolution(*card, selected, operation.ChoiceIds);
        case OperationType::FUSION:
            return actions.Fusion(*card, selected);
        case OperationType::PLAY:
            return actions.PlayCard(*card, selected, operation.ChoiceIds);
        default:
            return {};
    }
}
bool RunOperation(Battle& battle, const Operation& operation) {
    if (!IsLegal(battle, operation)) return false;
    PlayToEnd(Perform(battle, operation));
    return true;
}

// ---- as text and as JSON
namespace {
struct OperationWords {
    OperationType Type;
    std::string_view Text, Record;
};
// TURNSTART and UNKNOWN have no row, so WordsOf throws for them, and neither Parse nor FromJson
// can produce them.
constexpr OperationWords AllWords[] = {
    {OperationType::PLAY, "play", "play"},       {OperationType::ATTACK, "attack", "attack"},
    {OperationType::EVOLVE, "evolve", "evolve"}, {OperationType::FUSION, "fuse", "comp_fusion"},
    {OperationType::TURNEND, "end", "turn_end"},
};
const OperationWords* FindWords(auto&& fits) {
    auto const* const found = std::ranges::find_if(AllWords, fits);
    return found == std::end(AllWords) ? nullptr : found;
}
const OperationWords& WordsOf(OperationType type) {
    if (auto const* words = FindWords([&](auto& w) { return w.Type == type; })) return *words;
    throw std::logic_error("nobody does this operation");
}
// Higher numbers are card ids: no battle has so many cards.
constexpr int FirstFormNumber = 1'000'000;

void ReadSelected(const engine::Json& record, Operation& operation) {
    if (auto const* names = record.Find("skill_target"))
        for (auto const& text : names->Items()) {
            // One list holds both kinds: "e4" is below the limit and goes to Selected, while
            // "p900111010" goes to ChoiceIds and loses its side.
            auto const name = ReadName(text.ToText());
            if (name.Index >= FirstFormNumber)
                operation.ChoiceIds.push_back(name.Index);
            else
                operation.Selected.push_back(name);
        }
    auto const* reaction = record.Find("reaction");  // choices made later, while skills ran
    if (!reaction) return;
    // A reaction is one object or a list of them, and each may hold its own targets and further
    // reactions. Recursion adds them behind the earlier choices, in the order of the record.
    if (reaction->IsObject()) return ReadSelected(*reaction, operation);
    for (auto const& one : reaction->Items()) ReadSelected(one, operation);
}
}  // namespace

std::string Operation::ToString(const Battle* named) const {
    auto const name = [&](const NamedCard& card) {
        auto const* const found = named ? FindCard(*named, card) : nullptr;
        return card.ToString() + (!found             ? ""
                                  : found->IsClass() ? ".leader"
                                                     : "." + std::string(found->BaseParameter->CardName()));
    };
    std::string text(WordsOf(Type).Text);
    if (Type == OperationType::TURNEND) return text;
    text += " " + name(Card);
    if (Type == OperationType::ATTACK) text += " > " + name(Target);
    for (auto const& card : Selected) text += " > " + name(card);
    for (int const id : ChoiceIds) text += " # " + std::to_string(id);
    return text;
}
Operation Operation::Parse(std::string_view text) {
    std::istringstream words{std::string(text)};
    std::string word, mark;
    words >> word;
    auto const* const row = FindWords([&](auto& w) { return w.Text == word; });
    if (!row) throw std::runtime_error("no operation is called \"" + word + "\"");
    Operation operation{.Type = row->Type};
    if (row->Type == OperationType::TURNEND) return operation;
    // If the text is just "play", this read fails and leaves the old word, which ReadName then
    // refuses because its second character is no digit.
    words >> word;
    operation.Card = ReadName(word);
    // Marks and words are read in pairs, so a mark without a word ends the loop. "play p3 > e5 #
    // 900111010" gives Selected {e5} and ChoiceIds {900111010}.
    while (words >> mark >> word)
        if (mark == "#")
            operation.ChoiceIds.push_back(ParseInt32(word).value_or(0));
        else if (row->Type == OperationType::ATTACK)
            operation.Target = ReadName(word);
        else
            operation.Selected.push_back(ReadName(word));
    return operation;
}

engine::Json Operation::ToJson(const Battle& battle) const {
    auto record = engine::Json::EmptyObject();
    record.Set("ope", WordsOf(Type).Record);
    if (Type == OperationType::TURNEND) return record;
    // The name is stored even if the card isn't found, but the other values need the card. A play
    // adds no target, so the cost is that of the acting card.
    auto const add = [&](const NamedCard& name, const char* index, const char* id, const char* text) {
        record.Set(index, name.ToString());
        auto const* const card = FindCard(battle, name);
        if (!card) return;
        record.Set(id, card->CardId());
        record.Set(text, std::string(card->BaseParameter->CardName()));
        if (Type == OperationType::PLAY) record.Set("cost", card->Cost());
    };
    add(Card, "index", "id", "name");
    if (Type == OperationType::ATTACK) add(Target, "target", "target_id", "target_name");
    engine::Json::Array selected;
    // Forms get the side of the acting card as a prefix, so 900111010 chosen for p3 becomes
    // "p900111010". ReadSelected tells them from cards by the size of the number.
    for (int const id : ChoiceIds) selected.emplace_back(NamedCard{Card.IsPlayer, id}.ToString());
    for (auto const& name : Selected) selected.emplace_back(name.ToString());
    if (!selected.empty()) record.Set("skill_target", std::move(selected));
    return record;
}
std::optional<Operation> Operation::FromJson(const engine::Json& record) {
    auto const ope = record["ope"].ToText();
    auto const* const row = FindWords([&](auto& w) { return w.Record == ope; });
    // An unknown word is no error here, while a damaged name further down throws in ReadName.
    if (!row) return {};
    Operation operation{.Type = row->Type};
    if (row->Type == OperationType::TURNEND) return operation;
    operation.Card = ReadName(record["index"].ToText());
    if (row->Type == OperationType::ATTACK)
        operation.Target = ReadName(record["target"].ToText());
    else
        ReadSelected(record, operation);
    return operation;
}
}  // namespace battle

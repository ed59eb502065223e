#include "battle/duel/sample_cards.h"

#include <fstream>
#include <sstream>
#include <stdexcept>

#include "battle/flow/battle_flow.h"
#include "engine/data/json.h"
#include "masterdata/cards/card_rules.h"

namespace battle {
static std::string Read(const std::filesystem::path& path) {
    std::ifstream file(path, std::ios::binary);
    if (!file) throw std::runtime_error("cannot read " + path.string());
    std::stringstream text;
    text << file.rdbuf();
    return std::move(text).str();
}

SampleCards::SampleCards(const std::filesystem::path& content, SkillTextLog log)
    : Master(std::make_shared<quivel::CardMaster>(Read(content / "api/card_master.csv"), quivel::CardRules())),
      Cards(Master, {}, std::move(log)) {
    auto const json = engine::Json::Parse(Read(content / "api/cards.json"));
    auto const read = [&](const char* key, std::vector<SampleDeck>& decks) {
        for (auto const& deck : json[key].Items()) {
            decks.push_back({deck["class_id"].ToInt(), {}});
            for (auto const& card : deck["cards"].Items()) decks.back().Cards.push_back(card.ToInt());
        }
    };
    read("decks", Decks);
    read("more_decks", MoreDecks);
}
const SampleDeck& SampleCards::DeckOf(int clan) const {
    for (auto const& deck : Decks)
        if (deck.Clan == clan) return deck;
    throw std::runtime_error("no deck of class " + std::to_string(clan));
}
SampleDeck SampleCards::Plain() const {
    std::vector<int> plain, cards;
    for (auto const* card : Master->GetAllParameters())
        if (card->CharType == quivel::CharaType::NORMAL &&
            (card->Skill.empty() || card->Skill == "none//none" || card->Skill == "none"))
            plain.push_back(card->CardId);
    if (plain.empty()) throw std::runtime_error("the content has no follower without skills");
    while (cards.size() < 40) cards.push_back(plain[cards.size() % plain.size()]);
    return {1, cards};
}

void StartBattle(Battle& battle, const SampleDeck& mine, const SampleDeck& theirs, int seed) {
    LoadDecks(battle, {mine.Clan, mine.Cards}, {theirs.Clan, theirs.Cards});
    SetupInitialGameState(battle, seed % 2 == 0, true, mine.Life, theirs.Life);
    PlayToEnd(StartOpening(battle));
    PlayToEnd(DealFirstHands(battle));
    PlayToEnd(StartBattle(battle));
}
}  // namespace battle

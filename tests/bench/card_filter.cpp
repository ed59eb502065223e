// Measures a text search in 12,000 generated cards, and the preparation of their texts, which happens once. The search
// runs at each tap on the filter. 1 ms here is about 4 ms on a phone.
#include <algorithm>
#include <cstdio>
#include <random>

#include "clock.h"
#include "framework/custom_preference.h"
#include "game/player/player_holdings.h"
#include "masterdata/card_rows.h"
#include "masterdata/cards/card_rules.h"
#include "masterdata/master_texts.h"
#include "screens/cards/filter/filter_parameter.h"

using namespace quivel;

// Creates the cards and their texts, and gives some of them to the player.
static void MakeCards() {
    // The fixed seed gives the same random numbers in each run, so that results can be compared.
    std::mt19937 random(7);
    constexpr std::string_view syllables[] = {"ra",  "ven", "lo",  "mir", "ta", "dus",
                                              "kel", "o",   "shi", "gan", "be", "tor"};
    auto const word = [&] {
        std::string made;
        // Makes one to three syllables. This decides how rare the searched words are: "ravenkel"
        // needs three syllables and the right one of twelve at each place, so about one word in 3
        // * 12 * 12 * 12 = 5184 matches, while "ra" is a syllable by itself.
        for (auto n = 1 + random() % 3; n--;) made += syllables[random() % std::size(syllables)];
        return made;
    };
    constexpr int kinds = 6000;  // each also has a premium version with the same texts
    std::string csv, names, skills;
    CardCounts owned;
    for (int i = 0; i < kinds; ++i) {
        // Steps of 10 leave room for the premium version at id + 1: the first pair is 100000000
        // and 100000001, the second 100000010 and 100000011.
        int const id = 100000000 + i * 10;
        auto const key = std::to_string(id);
        // Builds the inside of a JSON object by hand, so each entry except the first begins with a
        // comma. The braces around it are added when the texts are loaded.
        names += (i ? ",\"" : "\"") + key + "\": \"" + word() + " " + word() + "\"";
        skills += (i ? ",\"" : "\"") + key + "\": \"[b]" + word() + "[/b]: ";
        // Writes 12 to 51 words. n is already lowered inside the loop, so it's 0 at the last word,
        // which gets the full stop and the closing quotation mark instead of a space.
        for (auto n = 12 + random() % 40; n--;) skills += word() + (n ? " " : ".\"");
        for (int const foil : {0, 1}) {
            using enum CardRow::Column;
            // Both versions name the same key for their texts, so 12,000 cards share 6000 names
            // and 6000 descriptions.
            csv += CardRow(id + foil, {{CardNameId, key},
                                       {SkillDescriptionId, key},
                                       {is_foil, foil ? "1" : "0"},
                                       {clan, std::to_string(random() % 9)},
                                       {cost, std::to_string(random() % 11)},
                                       {rarity, std::to_string(1 + random() % 4)},
                                       {tribe, "LORD"},
                                       {normal_card_id, key},
                                       {base_card_id, key}})
                       .Line();
            // Decided for each version separately, so the player may own the premium card without
            // the normal one, or the other way round.
            if (random() % 2) owned[id + foil] = 3;
        }
    }
    auto const texts = std::make_shared<MasterTexts>();
    // Stands in for reading files: a path that ends with one of the two names gets the generated
    // texts, and other paths get an empty object.
    texts->LoadTexts([&](std::string_view path) {
        for (auto const& [name, entries] :
             {std::pair(std::string("cardnametext"), &names), std::pair(std::string("skilldesctext"), &skills)})
            if (path.ends_with(name)) return std::optional("{\"" + name + "\": {\"Jpn\": {" + *entries + "}}}");
        return std::optional<std::string>("{}");
    });
    MasterTexts::SetCurrent(texts);
    CardRules::Current().RotationCardSetList = {10001};
    CardMaster::CreateAllCardMasterByCSV({{CardMaster::CardMasterId::Default, csv}}, CardRules::Current());
    PlayerHoldings::Current().SetUserOwnCardData(std::move(owned));
}

int main() {
    CustomPreference::SetTextLanguage("Eng");
    MakeCards();
    auto const rules = FormatBehaviorManager::Create(Format::Rotation);

    std::size_t found = 0;
    auto const select = [&](const FilterParameter& filter) {
        found = SelectAllCardIDInConditionMask(filter, *rules).size();
    };
    // This has to be the first search. It includes the preparation of the texts, which would
    // otherwise slow down the first of the cases below.
    std::printf("reading the texts: %.1f ms\n", bench::Milliseconds([&] { select({.Word = "first"}); }));
    struct {
        const char* what;
        FilterParameter filter;
    } const cases[] = {{"no filter", {}},
                       {"a format", {.FormatState = Format::Rotation}},
                       {"a rare word", {.Word = "ravenkel"}},
                       {"a frequent word", {.Word = "ra"}},
                       {"one letter", {.Word = "a"}},
                       {"three words", {.Word = "mir ta shi"}},
                       {"a word, cost, class, owned, format",
                        {.Cost = 14, .Class = 7, .Own = 1, .Word = "lomir", .FormatState = Format::Rotation}},
                       {"a keyword", {.KeyWordList = {"ra"}}}};
    for (auto const& [what, filter] : cases) {
        std::vector<double> times;
        // select leaves its number of cards in found, so the line below prints the count of the
        // last of the 200 runs. Entries 100 and 180 of the sorted times are the median and the
        // limit of the slowest tenth.
        for (int i = 0; i < 200; ++i) times.push_back(bench::Milliseconds([&] { select(filter); }));
        std::ranges::sort(times);
        std::printf("%-36s %5zu cards, %6.3f ms (median), 10%% over %6.3f ms\n", what, found, times[100], times[180]);
    }
}

// duel: battles without a screen, mainly between decks of the sample content. `Help` below lists everything it can do.
#include <array>
#include <cstdio>
#include <cstdlib>
#include <ctime>
#include <fstream>
#include <map>
#include <numeric>
#include <set>
#include <sstream>

#include "battle/ai/ai_console.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/player/ai_duel_check.h"
#include "battle/ai/player/ai_duel_player.h"
#include "battle/ai/tags/ai_tag_rows.h"
#include "battle/duel/players.h"
#include "battle/duel/puzzle_solver.h"
#include "battle/duel/sample_cards.h"
#include "battle/flow/action_processor.h"
#include "battle/flow/battle_flow.h"
#include "battle/lessons/lesson_trial.h"
#include "battle/log/battle_log_manager.h"
#include "battle/log/text/skill_sentences.h"
#include "battle/memory/state_hash.h"
#include "battle/online/console/online_duel.h"
#include "battle/skill/run/skill_processor.h"
#include "engine/assets/container.h"
#include "engine/data/json.h"
#include "masterdata/cards/card_parameter.h"
#include "masterdata/cards/csv_columns.h"

using namespace battle;

namespace {
// This text is written by hand, so a new option in `Programs` or ReadOptions needs a line here as
// well. The option --second is not listed, because the online program passes it to the second
// process itself.
constexpr char Help[] = R"(duel: two sample decks play against each other, without a screen.
  duel --seed 7                 one battle, with all that happens and a hash of the state after each turn
  duel --seed 7 --log Eng       the same battle as its log tells it, in Eng or Jpn
  duel --games 20000 --quiet    battles a second on one core, and what a copy of a battle costs
  duel --players greedy random --games 100   who wins: 100 battles for each pair of decks, on all cores
  duel --games 50 --keywords    50 battles of each pair of decks: which words of the card texts ran, how often, and in the
                                decks of which classes
  duel --sentences Eng          what each ability of the sample's decks would say if another card had been given it
  duel --check --games 10000    simulates 10,000 operations of the opponent: where does the battle differ, and why?
  duel --puzzles                solves each puzzle of the sample, and makes the moves again
  duel --lessons                do the cards allow each step of the lessons?
  duel --tags                   what the opponent's tags do, and when
  duel --online 127.0.0.1:4000 --games 100 --speed 20   two programs play over the sample server (started with the same
                                speed), each with what its own device knows

  --players A B    random (the default), greedy, or the opponent's levels weak, normal, ai
  --life A B       the defense that their leaders begin with (default: 20)
  --decks A B      the decks of which classes, also of a contest; 201 to 208: the simple ones that the story's first
                   opponents play, 301 to 308: those of the level "Normal". --plain: followers without skills only
  --among 237      a contest of these classes' decks only
  --content DIR    the packed content
)";

struct Options {
    // Stays null until ReadOptions has seen all words, because the choice between the plain
    // programs depends on several options together.
    int (*run)(const Options&) = nullptr;  // from `Programs`
    // 0 games means that --games was not given, as ReadOptions raises any given number to at least
    // 1. The programs then use a default of their own.
    int seed = 1, games = 0, decks[2] = {2, 3}, life[2] = {20, 20}, speed = 1;
    std::string players[2], content = "build/content", among, log, server;
    std::string command;    // the whole command line
    bool isSecond = false;  // the second of two online players
    bool areDecksNamed = false, isQuiet = false, isPlain = false;
};

// Prints a battle by listening to its events. A quiet one subscribes to nothing in its constructor
// but is still a full context, so other programs can use it as a base or add handlers of their
// own.
struct Narrator : IBattleContext {
    explicit Narrator(bool isQuiet) {
        if (isQuiet) return;
        events.player.OnPlayCard.On([](BattlePlayerBase& side, BattleCardBase& card, BattleCardBase& played) {
            // A card that is played in another form arrives as two different objects, and then
            // both names are printed.
            std::printf("  %s plays %s%s\n", Who(side), Name(card).c_str(),
                        &card == &played ? "" : (" as " + Name(played)).c_str());
        });
        events.action.OnAttackStart.On([](BattleCardBase& attacker, BattleCardBase& target) {
            std::printf("  %s attacks %s\n", Name(attacker).c_str(), Name(target).c_str());
        });
        events.card.OnEvolveEvent.On(
            [](BattleCardBase& card, bool) { std::printf("  %s evolves\n", Name(card).c_str()); });
        events.skill.OnSkillStart.On([](SkillBase& skill, const CardList& targets, SkillConditionCheckerOption&) {
            if (skill.Declaration().Keyword == SkillKeyword::none) return;
            std::printf("    %s: %s ->", Name(*skill.OwnerCard).c_str(), std::string(skill.Declaration().type).c_str());
            for (auto& card : targets) std::printf(" %s", Name(card).c_str());
            std::printf(targets.Empty() ? " nobody\n" : "\n");
        });
        // The handlers below outlive this constructor, so they hold a copy of the lambda and not a
        // reference to it.
        auto const join = [](std::string_view what, const CardList& cards, const BattleCardBase& into) {
            std::printf("    %s %s:", Name(into).c_str(), std::string(what).c_str());
            for (auto& card : cards) std::printf(" %s", Name(card).c_str());
            std::printf("\n");
        };
        events.card.OnFusionEvent.On(
            [join](BattleCardBase& card, const CardList& ingredients) { join("has fused with", ingredients, card); });
        events.player.OnUnite.On([join](BattlePlayerBase&, BattleCardBase&, const CardList& materials,
                                        BattleCardBase& united) { join("is the union of", materials, united); });
        events.player.OnGeton.On([](BattlePlayerBase&, BattleCardBase& card, SkillBase*) {
            std::printf("    %s gets on\n", Name(card).c_str());
        });
        events.operate.OnSpecialWin.On(
            [](BattleCardBase& card) { std::printf("    %s wins the battle\n", Name(card).c_str()); });
        events.player.OnDestroy.On(
            [](BattlePlayerBase&, BattleCardBase& card) { std::printf("    %s is destroyed\n", Name(card).c_str()); });
    }
    static const char* Who(const BattlePlayerBase& side) { return side.IsPlayer ? "player" : "enemy"; }
    static std::string Name(const BattleCardBase& card) {
        return GetName(card) + "." + (card.IsClass() ? "leader" : std::string(card.BaseParameter->CardName()));
    }
    // Each distinct line is told once for each narrator, however many battles it follows. It goes
    // to stderr, so that it doesn't mix with the results on stdout.
    void Trace(std::string_view line) override {
        if (line.starts_with("drawDeck")) return;
        if (told.emplace(line).second) std::fprintf(stderr, "%s\n", std::string(line).c_str());
    }
    std::set<std::string, std::less<>> told;
};

void Show(const BattlePlayerBase& side) {
    std::printf("  %-6s life %2d, pp %d/%d, ep %d, hand %d, deck %d, cemetery %d |", Narrator::Who(side),
                side.Class().Life(), side.Pp, side.PpTotal, side.CurrentEpCount, side.HandCardList.Count(),
                side.DeckCardList.Count(), side.CemeteryList.Count());
    for (auto& card : side.InPlayCards())
        std::printf(" %s %d/%d", Narrator::Name(card).c_str(), card.Atk(), card.Life());
    std::printf("\n");
}

// Reads an object from the packed content.
std::optional<std::string> ReadPacked(const engine::Json& index, const std::string& content, const std::string& name) {
    // The table "ai/ai_deck_201" lies in the bundle "master_ai_deck_201.pakrel", where it is
    // called "Master/ai/ai_deck_201". The bundle's file on disk is named after its hash, which the
    // index tells.
    auto const bundle = "master_" + name.substr(name.find('/') + 1) + ".pakrel";
    for (auto const& entry : index["files"].Items()) {
        if (entry["name"].ToText() != bundle) continue;
        engine::Container const packed(content + "/files/" + entry["hash"].ToText());
        if (auto const* table = packed.Find("Master/" + name)) return packed.Read(*table);
    }
    return {};
}
engine::Json ReadIndex(const std::string& content) {
    std::ifstream file(content + "/index.json");
    std::stringstream text;
    text << file.rdbuf();
    return engine::Json::Parse(text.str());
}
const SampleCards& Sample(const Options& options) {
    // Read once, on the first call, so the content folder of that call holds for the whole
    // process. The reference stays valid until the program ends, and battles can share the cards.
    static SampleCards const sample(options.content, [](int cardId, std::string_view column, std::string_view text) {
        std::fprintf(stderr, "card %d, %s: %s\n", cardId, std::string(column).c_str(), std::string(text).c_str());
    });
    return sample;
}
// The AI's tables.
const std::shared_ptr<const ai::AIDataLibrary>& OpponentTables(const Options& options) {
    // Loaded when first needed, so programs without the AI don't pay for it. All players made
    // later share the same tables.
    static std::shared_ptr<const ai::AIDataLibrary> const tables = [&] {
        auto const index = ReadIndex(options.content);
        auto library = std::make_shared<ai::AIDataLibrary>();
        ai::LoadAIData(*library, [&](const std::string& name) { return ReadPacked(index, options.content, name); });
        return library;
    }();
    return tables;
}
// The deck of a class, or a deck of the AI. The last digit of its number is its class.
SampleDeck DeckCalled(const Options& options, int number) {
    // Number 3 is its own last digit and means the sample's deck of class 3. Number 201 belongs to
    // class 1 but is read from the table "ai/ai_deck_201". An empty table is treated as a wrong
    // number.
    int const clan = number % 10;
    if (number == clan) return Sample(options).DeckOf(clan);
    auto const cards = OpponentTables(options)->GetAIDeckCardList("ai/ai_deck_" + std::to_string(number));
    if (cards.empty()) throw std::runtime_error("there is no deck " + std::to_string(number));
    return {clan, cards, number};
}
SampleDeck DeckOf(const Options& options, std::size_t who) {
    // The option --plain goes before any deck numbers, and then both sides get the same deck. The
    // life is set afterwards, because it belongs to the seat and not to the deck.
    auto deck = options.isPlain ? Sample(options).Plain() : DeckCalled(options, options.decks[who]);
    deck.Life = options.life[who];
    return deck;
}
std::vector<SampleDeck> DecksAmong(const Options& options) {
    // This is a copy, so the sample keeps all its decks. Each digit of --among stands for one
    // class: "237" keeps the decks of classes 2, 3 and 7, and an empty text keeps them all.
    auto decks = Sample(options).Decks;
    if (!options.among.empty())
        std::erase_if(decks, [&](const SampleDeck& deck) {
            return options.among.find(char('0' + deck.Clan)) == std::string::npos;
        });
    return decks;
}
// Card names and texts of the log in one language.
std::map<std::string, std::string, std::less<>> texts;
// Has to run before anything asks for a text, since TextOf and the card texts read the map that is
// filled here.
void ReadTexts(const Options& options) {
    auto const index = ReadIndex(options.content);
    // Programs without a language of their own, such as --check, get English.
    std::string const language = options.log.empty() ? "Eng" : options.log;
    for (std::string const name : {"cardnametext", "battlelogtext"}) {
        auto const text = ReadPacked(index, options.content, "text/" + name);
        if (!text) throw std::runtime_error("the content has no " + name);
        auto const json = engine::Json::Parse(*text);
        // Both tables go into one map. If a key were in both, the text from battlelogtext would
        // stay, as it is read last.
        for (auto const& [key, value] : json[name][language].Members()) texts[std::string(key)] = value.ToText();
    }
    // The views that are returned point into the map, or to the key itself if there is no text. So
    // the map must not lose or change entries while somebody still uses them.
    quivel::SetCardTexts([](quivel::CardText, std::string_view key) {
        auto const found = texts.find(key);
        return found == texts.end() ? key : std::string_view(found->second);
    });
}
std::string TextOf(std::string_view id, quivel::TextValues values) {
    // An unknown id is shown as it is, which makes a gap in the texts visible without stopping the
    // battle.
    auto const found = texts.find(id);
    return found == texts.end() ? std::string(id) : quivel::FillText(found->second, values);
}
// No name means random, the same as in the help. The AI's tables are loaded only for the three
// levels, so random and greedy battles start without them.
DuelPlayerMaker PlayerCalled(const std::string& name, const Options& options) {
    if (name.empty() || name == "random") return MakeRandomPlayer;
    if (name == "greedy") return MakeGreedyPlayer;
    static const std::map<std::string, ai::AI_LOGIC_LV, std::less<>> Levels{
        {"weak", ai::AI_LOGIC_LV::WEAK}, {"normal", ai::AI_LOGIC_LV::MIDDLE}, {"ai", ai::AI_LOGIC_LV::STRONG}};
    auto const level = Levels.find(name);
    if (level == Levels.end()) throw std::runtime_error("there is no player " + name);
    return ai::MakeAIPlayer(OpponentTables(options), level->second);
}

double Seconds(auto&& act) {  // CPU time of this process
    auto const start = std::clock();
    act();
    return double(std::clock() - start) / CLOCKS_PER_SEC;
}
int Measure(const Options& options) {
    // A quiet narrator keeps printing out of the measurement.
    Narrator narrator(true);
    auto const& cards = Sample(options).Cards;
    // Cards and decks are read before the clock starts, so that loading doesn't count as playing
    // time.
    SampleDeck const decks[] = {DeckOf(options, 0), DeckOf(options, 1)};
    long turns = 0, moves = 0, cut = 0;
    int const games = std::max(1, options.games);
    double const seconds = Seconds([&] {
        for (int i = 0; i < games; ++i) {
            // Each battle gets its own seed, counted up from the given one. The battles differ
            // from each other, but the same command plays the same ones again.
            Duel fight(cards, narrator, decks[0], decks[1], options.seed + i, MakeRandomPlayer, MakeRandomPlayer);
            for (; fight.GoesOn(); ++turns) fight.Turn();
            moves += fight.operations;
            // Adds 1 for a battle that stopped going on before it had a winner or another end.
            cut += !fight.state->IsBattleEnd();
        }
    });
    std::printf("%d battles in %.2f s: %.0f a second; %.1f turns and %.1f moves each; %ld not finished\n", games,
                seconds, games / seconds, double(turns) / games, double(moves) / games, cut);

    Duel middle(cards, narrator, decks[0], decks[1], options.seed, MakeRandomPlayer, MakeRandomPlayer);
    // The battle may end earlier, and then its last state is the one that is copied.
    for (int i = 0; i < 10 && middle.GoesOn(); ++i) middle.Turn();
    IBattleContext silent;
    // The target is built once and then overwritten, so the loop measures Assign without the cost
    // of creating a battle state each time.
    BattleState trial(middle.state, silent);
    constexpr int copies = 100000;
    double const copying = Seconds([&] {
        for (int i = 0; i < copies; ++i) trial.Assign(middle.state, silent);
    });
    // 0.5 seconds for 100,000 copies would be 5 microseconds each.
    std::printf("a copy after 10 turns: %.2f us, %u KB\n", copying / copies * 1e6,
                unsigned(middle.state.Memory().Used()) / 1024);
    return 0;
}
struct LogTeller : Narrator {
    // The base class is quiet, so that the lines of the log are the only story told on stdout.
    LogTeller() : Narrator(true), log(TextOf) {
        log.Follow(*this);
        log.OnChange = [this] {
            // `told` is the number reached so far and begins at -1, so that a block with number 0
            // is printed too. After the loop it equals the number of the last block, and further
            // changes to that block print nothing.
            for (; !log.Blocks().empty() && told < log.Blocks().back().Number; ++told)
                for (auto const& line : log.Blocks().back().Lines) std::printf("%s\n", InWords(line).c_str());
        };
    }
    IBattleLog& Log() override { return log; }
    BattleLogManager log;
    int told = -1;
};
int TellLog(const Options& options) {
    // The texts come first: the log asks TextOf for its words while the battle runs.
    ReadTexts(options);
    LogTeller teller;
    Duel fight(Sample(options).Cards, teller, DeckOf(options, 0), DeckOf(options, 1), options.seed,
               PlayerCalled(options.players[0], options), PlayerCalled(options.players[1], options));
    while (fight.GoesOn()) fight.Turn();
    return 0;
}
int TellSentences(const Options& options) {
    ReadTexts(options);
    auto const& sample = Sample(options);
    Narrator narrator(true);
    // Several decks can hold the same card, and one deck can hold several copies. Each card id is
    // handled once.
    std::set<int> told;
    for (auto const& deck : sample.Decks) {
        // No turn is played. The battle is needed only because it gives the cards their skills and
        // a state to describe them in.
        Duel const fight(sample.Cards, narrator, deck, deck, options.seed, MakeRandomPlayer, MakeRandomPlayer);
        SkillSentences const sentences(fight.state, {TextOf, [](int clan) { return "class " + std::to_string(clan); },
                                                     [](int tribe) { return "tribe " + std::to_string(tribe); }});
        // Both sides have the same deck, so looking at one side is enough. Hand and deck are both
        // searched, since some cards may have been drawn already.
        auto const& side = *fight.state->BattlePlayer;
        for (auto const* zone : {&side.HandCardList, &side.DeckCardList})
            for (auto& card : *zone) {
                if (!told.insert(card.CardId()).second) continue;
                for (auto& skill : card.NormalSkills) {
                    auto const word = skill.Declaration().Keyword;
                    if (!SkillSentences::HasBuilder(word)) continue;
                    std::printf(
                        "%d %s, %s: %s | %s\n", card.CardId(), std::string(card.BaseParameter->CardName()).c_str(),
                        std::string(ToString(word)).c_str(), sentences.BuildTextAttachSkill(skill, true, false).c_str(),
                        sentences.BuildTextAttachSkill(skill, false, false).c_str());
                }
            }
    }
    return 0;
}
int Tell(const Options& options) {
    Narrator narrator(false);
    Duel fight(Sample(options).Cards, narrator, DeckOf(options, 0), DeckOf(options, 1), options.seed,
               PlayerCalled(options.players[0], options), PlayerCalled(options.players[1], options), true);
    auto const& battle = *fight.state;
    while (fight.GoesOn()) {
        // Printed before the turn is played, because afterwards the turn may belong to the other
        // side.
        std::printf("turn %d of the %s\n", battle.TurnPlayer().Turn, Narrator::Who(battle.TurnPlayer()));
        fight.Turn();
        Show(*battle.BattlePlayer);
        Show(*battle.BattleEnemy);
        // Two runs with the same options can be compared by these lines: the first hash that
        // differs shows the turn in which they parted.
        std::printf("  state %016llx\n", static_cast<unsigned long long>(StateHash::Of(battle)));
    }
    bool const hasPlayerWon = battle.BattleEnemy->Class().IsDead();
    std::printf("%s\n", !battle.IsBattleEnd()                                   ? "not finished"
                        : hasPlayerWon && battle.BattlePlayer->Class().IsDead() ? "both leaders have fallen"
                        : hasPlayerWon                                          ? "the player wins"
                                                                                : "the enemy wins");
    return 0;
}

// Lists which keywords ran, by class of the deck.
int CountKeywords(const Options& options) {
    auto const& sample = Sample(options);
    // The clan number is used directly as an index, so there must be one more place than there are
    // classes.
    constexpr int Classes = quivel::ClassCount + 1;  // including neutral cards
    std::array<std::array<long, Classes>, std::size_t(SkillKeyword::Count)> ran{};
    Narrator narrator(true);
    narrator.events.skill.OnSkillEnd.On(
        [&](SkillBase& skill, const CardList&, SkillConditionCheckerOption&, SkillProcessor& queue) {
            // A skill also reports its end here without being the last entry in the queue's
            // processed list. Such a skill is not counted as having run.
            if (!queue.ProcessSkillList.empty() && queue.ProcessSkillList.back() == &skill)
                ++ran[std::size_t(skill.Declaration().Keyword)][std::size_t(skill.Self().Class().Clan())];
            return Vfx();
        });
    // These keywords are part of the player's action: choosing a form, and evolving into another card.
    auto const count = [&](SkillKeyword word, const BattleCardBase& card) {
        // Counts for the class of the leader on the card's side and not for the card's own class.
        // A neutral card is therefore credited to the deck that it was played from.
        ++ran[std::size_t(word)][std::size_t(card.Self().Class().Clan())];
    };
    auto& actions = narrator.events.action;
    actions.OnTransform.On([&](BattleCardBase& card, int, bool isChoice) {
        // Other transformations reach this event too, but they are not the player's choice of a
        // form.
        if (isChoice) count(SkillKeyword::choice, card);
    });
    // Remembers under which id each card was played, by its side and its index in the battle.
    std::map<std::pair<bool, int>, int> played;
    narrator.events.player.OnPlayCard.On([&](BattlePlayerBase& side, BattleCardBase&, BattleCardBase& card) {
        played[{side.IsPlayer, card.Index}] = card.CardId();
    });
    actions.OnRightAfterEvolution.On([&](BattleCardBase& card) {
        // If the id after the evolution differs from the one at the time of play, the card has
        // become another one. Cards that came into play without being played are not in the map
        // and don't count.
        auto const before = played.find({card.IsPlayer(), card.Index});
        if (before != played.end() && before->second != card.CardId()) count(SkillKeyword::evolve_to_other, card);
    });
    int battles = 0, cut = 0;
    // Each deck meets each deck, itself included, and both in either seat. With 8 decks and 50
    // games, that would be 8 * 8 * 50 = 3200 battles.
    for (auto const& mine : sample.Decks)
        for (auto const& theirs : sample.Decks)
            for (int i = 0; i < std::max(1, options.games); ++i, ++battles) {
                Duel fight(sample.Cards, narrator, mine, theirs, options.seed + i, MakeRandomPlayer, MakeRandomPlayer);
                // Side and index are used again in the next battle, so entries left over from the
                // last one would be mistaken for its cards.
                played.clear();
                while (fight.GoesOn()) fight.Turn();
                cut += !fight.state->IsBattleEnd();
            }
    int missing = 0;
    for (int word = 0; word < int(SkillKeyword::Count); ++word) {
        if (SkillKeyword(word) == SkillKeyword::none) continue;
        auto const& of = ran[std::size_t(word)];
        // The start value must be 0L: with a plain 0, the sum would be kept in an int.
        long const all = std::accumulate(of.begin(), of.end(), 0L);
        missing += !all;
        std::printf("%-32s %9ld ", std::string(ToString(SkillKeyword(word))).c_str(), all);
        // The numbers at the end of the line are the classes whose decks ran this word at least
        // once.
        for (int clan = 0; clan < Classes; ++clan)
            if (of[std::size_t(clan)]) std::printf(" %d", clan);
        std::printf("\n");
    }
    std::printf("%d battles, %d not finished; %d words have not run\n", battles, cut, missing);
    return 0;
}

int Contest(const Options& options) {
    DecksOfBoth decks;
    for (std::size_t who = 0; who < 2; ++who) {
        // With --decks, each side has the one deck that was named for it. Otherwise both sides get
        // the whole list, filtered by --among.
        decks[who] = options.areDecksNamed ? std::vector{DeckOf(options, who)} : DecksAmong(options);
        // DecksAmong knows nothing about seats, so the life of each side is set here.
        for (auto& deck : decks[who]) deck.Life = options.life[who];
    }
    auto const result =
        HoldContest(Sample(options).Cards, decks, options.games, options.seed,
                    PlayerCalled(options.players[0], options), PlayerCalled(options.players[1], options));
    for (int who = 0; who < 2; ++who) {
        std::printf("%-7s wins %d |", options.players[who].c_str(), result.Wins[who]);
        for (std::size_t deck = 0; deck < decks[who].size(); ++deck)
            std::printf(" deck %d: %d of %d,", decks[who][deck].Number, result.ByDeck[who][deck].Wins,
                        result.ByDeck[who][deck].Games);
        std::printf(" as player %d, as enemy %d\n", result.BySeat[who][1].Wins, result.BySeat[who][0].Wins);
    }
    // Reads the value at a given part of the list, which has to be in ascending order for this.
    // With 200 turns, 0.99 gives index 198. 1 would give 200, one past the end, and is limited to
    // 199. Without any measured turns the answer is 0.
    auto const seconds = [&](double part) {
        auto const& all = result.TurnSeconds;
        return all.empty() ? 0 : all[std::min(all.size() - 1, std::size_t(part * double(all.size())))];
    };
    std::printf(
        "%d without an end, %d operations that the rules do not offer; a turn of %s: 99 of 100 below %.3f s, "
        "the longest %.3f s\n",
        result.Unfinished, result.Refused, options.players[0].c_str(), seconds(0.99), seconds(1));
    return 0;
}

int Check(const Options& options) {
    ReadTexts(options);
    // Here --games is a number of operations and not of battles. Without it, 1000 are checked.
    auto const report = ai::CheckSimulation(Sample(options).Cards, DecksAmong(options), OpponentTables(options),
                                            options.games ? options.games : 1000, options.seed);
    // Goes over both groups of differences in the report through pointers, so nothing is copied.
    // The report has to live as long as the loop.
    for (auto const& [title, differences] :
         {std::pair("after chance", &report.AfterChance), {"without chance", &report.Differences}}) {
        int all = 0;
        // The total is added up first because it stands in the heading, above the single reasons.
        for (auto const& [reason, difference] : *differences) all += difference.Count;
        std::printf("%d differences %s\n", all, title);
        for (auto const& [reason, difference] : *differences)
            std::printf("%5d %s\n   %s\n", difference.Count, reason.c_str(), difference.Example.c_str());
    }
    std::printf("%d of %d operations agree\n", report.Agreeing, report.Operations);
    return 0;
}
int ListTags(const Options&) {
    // The enumerator None ends the list, so its number is also the count of the tags before it.
    for (int i = 0; i < int(ai::AIPlayTagType::None); ++i) {
        auto const type = ai::AIPlayTagType(i);
        auto const* row = ai::FindTagRow(type);
        auto const family = ai::FamilyOf(type);
        // There are three outcomes: a tag without a family is on no card, a tag with a row shows
        // the effect from that row, and a tag with a family but no row just answers questions.
        bool const isStored = family != ai::AITagFamily::None;
        std::printf("%3d %-36s %-24s %s\n", i, std::string(ToString(type)).c_str(),
                    std::string(isStored ? ToString(family) : "on no card").c_str(),
                    !isStored ? ""
                    : row     ? std::string(ToString(row->Effect)).c_str()
                              : "answers questions");
    }
    return 0;
}

// Solves each puzzle of the sample, prints the moves, and checks them on a new board.
int SolvePuzzles(const Options& options) {
    auto const& cards = Sample(options).Cards;
    auto text = ReadPacked(ReadIndex(options.content), options.content, "battle/puzzle_battle_data");
    if (!text) throw std::runtime_error("the content has no puzzles");
    bool areAllSolved = true;
    quivel::CsvReader reader(*text, true);
    while (reader.Next()) {
        quivel::CsvColumns columns(reader.Row(), "puzzle_battle_data");
        quivel::PuzzleBattleMasterData const board(columns);
        // The solver tries moves on boards of its own. Its steps are then carried out on a new
        // battle with the normal operations, so a solution has to hold there as well.
        auto const solution = SolvePuzzle(cards, board);
        std::printf("puzzle %d: %s after %d boards\n", board.Id, solution.IsFound ? "solved" : "no solution",
                    solution.Boards);
        // The context comes before the battle that uses it, and StartPuzzle then sets up the board
        // in that battle. It also judges at the end whether the puzzle is solved.
        PuzzleContext context(board);
        BattleState battle(1, cards, context);
        StartPuzzle(*battle, board);
        Show(*battle->BattlePlayer);
        Show(*battle->BattleEnemy);
        for (auto const& step : solution.Steps) {
            std::printf("    %s\n", step.ToString(&*battle).c_str());
            // A refused step is reported, and the remaining ones are still tried. The state after
            // the last step decides the result.
            if (!RunOperation(*battle, step)) std::printf("      refused\n");
        }
        // One failed puzzle makes the whole run fail, but the puzzles after it are still solved
        // and printed. The exit code then is 1, so that a script can notice.
        areAllSolved = areAllSolved && context.IsSolved(*battle);
    }
    return areAllSolved ? 0 : 1;
}
int TryLessons(const Options& options) {
    Narrator narrator(options.isQuiet);
    int failed = 0;
    for (auto const& lesson : Lessons()) {
        // Free lessons are left out and count neither as won nor as failed.
        if (lesson.IsFree()) continue;
        auto const trial = TryLesson(lesson, Sample(options).Cards, narrator);
        std::printf("lesson %d: %d steps, %d dialogs: %s\n", lesson.TutorialNumber, trial.Steps, trial.Dialogs,
                    trial.Problem.empty() ? "won" : trial.Problem.c_str());
        // An empty problem means that the lesson was won. The exit code depends on this count.
        failed += !trial.Problem.empty();
    }
    return failed ? 1 : 0;
}
int PlayOnServer(const Options& options) {
    // The first program hands over its own command line with --second added, so the other one
    // starts with the same options. The second gets an empty command and starts nobody. Its seed
    // is 1000 higher, so 7 becomes 1007 and the two don't make the same random choices.
    return PlayOnline({.address = options.server,
                       .program = options.isSecond ? "" : options.command + "--second",
                       .games = std::max(1, options.games),
                       .seed = options.seed + 1000 * options.isSecond,
                       .speed = double(options.speed),
                       .isQuiet = options.isQuiet},
                      Sample(options));
}

// An option that selects what to run. If it has a value, a pointer to a member says which text in
// Options receives it, so ReadOptions needs no case for each program.
struct Program {
    std::string_view word;  // the command line option
    int (*run)(const Options&);
    std::string Options::*value = nullptr;  // stores the option's value
};
// ReadOptions searches this table before it looks at the other options, so a new program needs
// only an entry here and a line in the help.
constexpr Program Programs[] = {{"--keywords", CountKeywords},
                                {"--sentences", TellSentences, &Options::log},
                                {"--check", Check},
                                {"--puzzles", SolvePuzzles},
                                {"--lessons", TryLessons},
                                {"--tags", ListTags},
                                {"--online", PlayOnServer, &Options::server}};

Options ReadOptions(int count, char** words) {
    Options options;
    int i = 0;
    auto const text = [&] {
        // Moves the index that the loop below uses too, so a value isn't read as an option
        // afterwards. The check comes before the access, and the message names the word in front
        // of the gap.
        if (++i >= count) throw std::runtime_error(std::string(words[i - 1]) + " needs something behind it");
        return std::string(words[i]);
    };
    // Text that isn't a number becomes 0. Where two numbers are read in a row, the calls are
    // joined by commas, which guarantees that they run from left to right.
    auto const number = [&] { return std::atoi(text().c_str()); };
    // Includes the program's name and ends with a space, so PlayOnServer can add another option
    // directly behind it.
    for (; i < count; ++i) options.command += std::string(words[i]) + " ";
    for (i = 1; i < count; ++i) {
        std::string_view const word = words[i];
        if (auto const* const named = std::ranges::find(Programs, word, &Program::word); named != std::end(Programs)) {
            // If several programs are named, the last one wins. It also goes before the choice at
            // the end of this function.
            options.run = named->run;
            if (named->value) options.*named->value = text();
        } else if (word == "--seed")
            options.seed = number();
        else if (word == "--games")
            options.games = std::max(1, number());
        else if (word == "--decks")
            options.decks[0] = number(), options.decks[1] = number(), options.areDecksNamed = true;
        else if (word == "--players")
            options.players[0] = text(), options.players[1] = text();
        else if (word == "--life")
            options.life[0] = number(), options.life[1] = number();
        else if (word == "--quiet")
            options.isQuiet = true;
        else if (word == "--plain")
            options.isPlain = true;
        else if (word == "--content")
            options.content = text();
        else if (word == "--second")
            options.isSecond = true;
        else if (word == "--speed")
            options.speed = number();
        else if (word == "--log")
            options.log = text();
        else if (word == "--among")
            options.among = text();
        else
            throw std::runtime_error("unknown option " + std::string(word) + "; duel --help tells them all");
    }
    // A contest needs both --players and --games. With --players alone, a single battle is told.
    bool const isContest = !options.players[0].empty() && options.games;
    // The first match decides: a contest ignores --log, and --log goes before --quiet. Without any
    // of them, one battle is printed with all its events.
    if (!options.run)
        options.run = isContest ? Contest : !options.log.empty() ? TellLog : options.isQuiet ? Measure : Tell;
    return options;
}
}  // namespace

// The function's try block also covers reading the options. A wrong option, a missing table or an
// unknown player thus ends with a message on stderr and exit code 1.
int main(int count, char** words) try {
    // Works as the first word only. Elsewhere it counts as an unknown option, and the error
    // message points back here.
    if (count > 1 && std::string_view(words[1]) == "--help") {
        std::fputs(Help, stdout);
        return 0;
    }
    auto const options = ReadOptions(count, words);
    // Set before the program runs, so that messages of the AI are visible from the first battle
    // on. They go to stderr, apart from the results.
    ai::SetAIConsole([](const std::string& line) { std::fprintf(stderr, "opponent: %s\n", line.c_str()); });
    return options.run(options);
} catch (const std::exception& fault) {
    std::fprintf(stderr, "%s\n", fault.what());
    return 1;
}

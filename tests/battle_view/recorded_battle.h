// Plays and records a whole battle with sample decks, without a screen.
#pragma once
#include <fstream>
#include <optional>
#include <set>

#include "battle/duel/random_player.h"
#include "battle/duel/sample_cards.h"
#include "battle/flow/battle_flow.h"
#include "battle/log/battle_log_manager.h"
#include "battle/moves/drawing.h"
#include "battle/view/recorder/replay_files.h"
#include "battle/view/recorder/replay_recorder.h"
#include "engine/data/json.h"

namespace battle {
// A replay must learn about each card before the card does anything. Returns the first card that breaks this rule, or
// "".
inline std::string UnheardOf(const StoredReplay& files, int deckCount = 40) {
    // Records that name no card have empty names, so "" counts as known.
    std::set<std::string> known{""};
    auto const learn = [&](const CardInfo& info) {
        known.insert((info.IsSelf ? "p" : "e") + std::to_string(info.Index));
    };
    // Index 0 is the class and 1 to deckCount are the cards of the deck, on both sides. Only cards
    // that are created later, with higher indexes, have to be introduced by a record.
    for (int i = 0; i <= deckCount; ++i) learn({.Index = i}), learn({.Index = i, .IsSelf = true});
    for (auto const& group : files.Groups)
        for (auto const& record : group) {
            // The infos of a record are learned before its names are checked, so a record may
            // introduce the very cards it names.
            for (auto const& info : record.CardInfoList) learn(info);
            Names named{record.OwnerCardName, record.SelectCard, record.PlayVoiceOnDeathCard};
            for (auto const* names : {&record.CardNameList, &record.DestroyCardNameList, &record.BanishCardNameList,
                                      &record.IndestructibleCardNameList})
                named.insert(named.end(), names->begin(), names->end());
            for (auto const& name : named)
                if (!known.contains(name)) return std::string(NameOf(record.Operation)) + " " + name;
        }
    return {};
}

inline void WritePlainly(const std::string& path, const StoredReplay& files) {  // writes one line per file
    std::ofstream(path) << ToJson(files.Groups).Dump() << "\n"
                        << ToJson(files.TurnStarts).Dump() << "\n"
                        << ToJson(files.Log).Dump() << "\n";
}

// Acts as the context of its own battle. The constructor sets up both sides and plays the opening,
// Play() goes from the first hands to the end, and Write() stores the result, so they must be
// called in this order. Handlers for the battle's events belong between the constructor and
// Play().
struct RecordedBattle : IBattleContext {
    IBattleLog& Log() override { return log; }
    RecordedBattle(const ICardSource& cards, const SampleDeck& mine, const SampleDeck& theirs, int seed,
                   bool isRecorded = true, const MyRotationBonuses& bonuses = {})
        : battle(seed, cards, *this), chance(std::uint64_t(seed) + 1) {
        log.Follow(*this);
        // The recorder has to exist before the decks are loaded and the opening is played, or it
        // would miss the beginning.
        if (isRecorded) recorder.emplace(*battle, log);
        battle->IsSingleBattle = false;  // only matches against other players store replays
        battle->IsNetworkBattle = true;
        // These seeds and that of the random player derive from one number, so that a battle can
        // be repeated.
        battle->CreateXorShift(seed + 1, seed + 2);
        setup.Player = {.Clan = mine.Clan, .Deck = mine.Cards, .CharaId = mine.Clan, .Name = "Ada"};
        setup.Enemy = {.Clan = theirs.Clan, .Deck = theirs.Cards, .CharaId = theirs.Clan, .Name = "Bob"};
        LoadDecks(*battle, setup.Player, setup.Enemy);
        SetupInitialGameState(*battle, seed % 2 == 0, true, 20, 20, bonuses, bonuses);
        PlayToEnd(StartOpening(*battle));
    }
    void Play() {
        FirstHands hands;
        PlayToEnd(DealFirstHands(*battle, &hands));
        BattlePlayerBase* const sides[] = {&*battle->BattlePlayer, &*battle->BattleEnemy};
        // Both sides' offers are recorded before either side exchanges a card.
        for (auto* side : sides) CallRecordingMulliganStart(*side, hands.Of(side->IsPlayer).Offered);
        for (auto* side : sides) {
            // Each side gives back one random card of its first three. The kept indexes are
            // collected after the exchange, so they include the card drawn instead.
            CardList const given{&side->HandCardList[chance.Below(3)]};
            ExchangeFirstHand(*side, hands.Of(side->IsPlayer), given);
            std::vector<int> kept;
            for (auto& card : side->HandCardList) kept.push_back(card.Index);
            CallRecordingMulligan(*side, given, kept);
        }
        PlayToEnd(StartBattle(*battle));
        // The limit stops battles that never end. Such a battle counts as lost below, because the
        // enemy's class isn't dead.
        for (; moves < 1000 && !battle->IsBattleEnd(); ++moves) {
            auto const operation = ChooseNext(*battle, chance);
            PlayToEnd(Perform(*battle, operation));
            if (OnMove) OnMove(operation);
        }
        if (!recorder) return;
        bool const isWin = battle->BattleEnemy->Class().IsDead();
        recorder->Files.IsWin = isWin;
        recorder->RecordBattleFinish(isWin, isWin ? 101 : 102);
    }
    void Write(int id) {  // moves the records to the file
        ReplayBattleInfo const info{
            .BattleId = id, .StageId = 1, .ViewerId = 1, .OpponentViewerId = 2, .IsPlayerFirst = battle->IsFirst};
        // The info must be made while the recorder still has its files, since the next line moves
        // them away. There must be a recorder, so this can't be called if isRecorded was false.
        auto json = ReplayInfoOf(setup, info, recorder->Files);
        WriteReplay(id, std::move(json), std::move(recorder->Files));
    }
    // Members are built in this order. The battle gets this object as its context while it's being
    // built, so the log it may ask for must come first.
    BattleLogManager log{[](std::string_view id, quivel::TextValues) { return std::string(id); }};
    BattleState battle;
    BattleSetup setup;
    Chance chance;
    int moves = 0;
    std::function<void(const Operation&)> OnMove;  // called after each move
    // Declared last, so that it's destroyed before the battle and the log it was made with.
    std::optional<NetworkBattleReplayOperationRecorder> recorder;
};
}  // namespace battle

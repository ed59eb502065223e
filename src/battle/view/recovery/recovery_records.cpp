/*
 * Gives the game access to the recovery files and rebuilds a battle against the AI from one of
 * them. InstallRecoveryRecords registers the object that looks up, reads and deletes the files,
 * and it has to run before IRecoveryRecords::Current() is asked. ReadSingleBattleRecovery parses
 * the file into a SingleBattleRecovery, whose RecoverStory brings back the story data and whose
 * CreateBattleMgr makes the battle with the phases that fit how far it came.
 */
#include "battle/view/recovery/recovery_records.h"

#include <algorithm>

#include "battle/view/manager/battle_kinds.h"
#include "battle/view/online/recovery/recovery_controller.h"
#include "battle/view/recorder/json_read.h"
#include "battle/view/recorder/record_files.h"
#include "battle/view/recovery/recovery_manager.h"
#include "battle/view/recovery/recovery_operation_info.h"
#include "battle/view/recovery/recovery_phases.h"
#include "engine/core/log.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/game_mgr.h"
#include "net/requests/replay/recovery_tasks.h"
#include "net/requests/story/story_recovery.h"

namespace battle {
using engine::Json, quivel::BattleConditionEnemyInfo;

namespace {
BattleConditionEnemyInfo EnemyOf(const RecoveryOperationInfo& info) {
    auto const& ai = info.SetUp.Opponent;
    return {.ClassId = info.SetUp.Enemy.Clan,
            .AIDifficulty = ai.difficulty,
            .AILevel = ai.logicLevel,
            .AIDeckId = ai.deckId,
            .AIStyleId = ai.styleId,
            .AIEmoteId = ai.emoteId};
}
std::shared_ptr<const Json> Read(std::string_view name) {
    auto document = RecordFiles::Read(RecoveryFiles::Path(name));
    return document ? std::make_shared<const Json>(std::move(*document)) : nullptr;
}
// Keeps no state of its own: the files are looked up again on each call, so a deletion shows at
// once.
struct RecoveryRecords final : quivel::IRecoveryRecords {
    bool IsExistsSingleRecoveryFile() override {
        return RecordFiles::Exists(RecoveryFiles::Path(RecoveryFiles::Single));
    }
    bool IsExistsAINetworkRecoveryFile() override {
        return RecordFiles::Exists(RecoveryFiles::Path(RecoveryFiles::AINetwork));
    }
    bool IsNetworkBattleResumable() override {
        if (RecordFiles::Exists(RecoveryFiles::Path(RecoveryFiles::Network))) return true;
        if (!IsExistsAINetworkRecoveryFile()) return false;
        auto const document = RecordFiles::Read(RecoveryFiles::Path(RecoveryFiles::AINetwork));
        auto const* const setup = document ? document->Find("setup") : nullptr;
        // A match against the AI counts as resumable only if opening_start_time is in its file and
        // isn't 0. The existence of the file alone isn't enough.
        return setup && JsonReadExtention::OrDefault<std::int64_t>(*setup, "opening_start_time", 0) != 0;
    }
    std::shared_ptr<const Json> ReadSingleRecoveryFile() override { return Read(RecoveryFiles::Single); }
    std::shared_ptr<const Json> ReadAINetworkRecoveryFile() override { return Read(RecoveryFiles::AINetwork); }
    BattleConditionEnemyInfo ReadAINetworkEnemy() override {
        auto const document = RecordFiles::Read(RecoveryFiles::Path(RecoveryFiles::AINetwork));
        try {
            // Parses the whole file although only the enemy is needed, so an exception from some
            // other part of it also leads to the empty result below.
            if (document) return EnemyOf(RecoveryOperationInfo(*document));
        } catch (const std::exception& fault) {  // the player is told when the battle should start
            engine::LogError(std::string("the match that was broken off is damaged: ") + fault.what());
        }
        return {};
    }
    BattleType GetRecoveryBattleType() override {
        if (quivel::Data::BattleRecoveryInfo) {  // received from the server
            // This query also changes the next battle: its mode is set according to whether the
            // file of a match against the AI exists. Without information from the server the mode
            // is left alone.
            quivel::GameMgr::GetIns()->GetDataMgr().Next.Mode.IsAINetwork = IsExistsAINetworkRecoveryFile();
            return quivel::Data::BattleRecoveryInfo->BattleType;
        }
        auto const document = IsExistsSingleRecoveryFile() ? ReadSingleRecoveryFile() : nullptr;
        return document ? BattleType(JsonReadExtention::OrDefault(*document, "battle_type", int(BattleType::None)))
                        : BattleType::None;
    }
    void ResumeNetworkBattle(std::function<void()> onBattle) override {
        RecoveryController::Begin(std::move(onBattle));
    }
    void DeleteRecoveryFile() override {
        for (auto const name : {RecoveryFiles::Network, RecoveryFiles::AINetwork, RecoveryFiles::Single})
            RecordFiles::Delete(RecoveryFiles::Path(name));
    }
};

// Holds one parsed file. The info is shared with the battle that is made from it, so neither of
// the two has to outlive the other.
class SingleBattleRecovery final : public quivel::ISingleBattleRecovery {
public:
    explicit SingleBattleRecovery(Json document)
        : info_(std::make_shared<const RecoveryOperationInfo>(std::move(document))) {
        // Done here and not in RecoverStory, so that an exception from the story data is caught by
        // ReadSingleBattleRecovery, which then returns null.
        if (info_->SetUp.Kind == BattleType::Story) story_.emplace(Setup());
    }
    BattleConditionEnemyInfo Enemy() const override { return EnemyOf(*info_); }
    engine::Routine RecoverStory() override {
        if (!story_) co_return;
        co_await quivel::StoryRecoveryData::Resume(*story_);
        // Comes after Resume has finished, because StoryInfo is dereferenced and has to exist by
        // then. If the keys are missing, both flags become false.
        auto& decks = *quivel::Data::StoryInfo;
        decks.IsPreBuildDeck = JsonReadExtention::OrDefault(Setup(), "scenario_deck_is_pre_build", false);
        decks.IsTrialDeck = JsonReadExtention::OrDefault(Setup(), "scenario_deck_is_trial", false);
    }
    bool CreateBattleMgr() override {
        try {
            using Prefs = quivel::PlayerPrefsWrapper;
            // The format comes from the player's preferences, because WriteSetup doesn't put it
            // into the file.
            auto const format = Prefs::GetValue(Prefs::LAST_BATTLE_DECK_FORMAT_FOR_SINGLE_RECOVER);
            auto contents = StandardBattleContents(info_->TakeUp(quivel::Format(format)));
            contents.Resumed = info_;
            contents.Phases =
                info_->HasMulliganInfo ? &RecoverySingleBattleMainPhases : &RecoverySingleBattleMulliganPhases;
            contents.VfxMgr = std::make_unique<RecoveryVfxMgr>();
            MakeBattleMgr(std::move(contents));
            return true;
        } catch (const std::exception& fault) {
            engine::LogError(std::string("the battle can't go on: ") + fault.what());
        }
        // Reached only after an exception, because success returns inside the try.
        OpenRecoveryFailedDialog();
        return false;
    }

private:
    const Json& Setup() const { return info_->Document["setup"]; }
    std::shared_ptr<const RecoveryOperationInfo> info_;
    std::optional<quivel::StoryRecoveryData> story_;
};
}  // namespace

void InstallRecoveryRecords() {
    // Static, because Use receives only a pointer and the object has to stay alive after this
    // function returns.
    static RecoveryRecords records;
    quivel::IRecoveryRecords::Use(&records);
}
// A missing file and a damaged one both give null; for the damaged one the reason is logged here.
std::shared_ptr<quivel::ISingleBattleRecovery> ReadSingleBattleRecovery() {
    auto document = RecordFiles::Read(RecoveryFiles::Path(RecoveryFiles::Single));
    if (!document) return nullptr;
    try {
        return std::make_shared<SingleBattleRecovery>(std::move(*document));
    } catch (const std::exception& fault) {
        engine::LogError(std::string("the battle that was broken off is damaged: ") + fault.what());
        return nullptr;
    }
}
bool IsBossRushBattle() {
    auto const document = quivel::IRecoveryRecords::Current().ReadSingleRecoveryFile();
    return document && JsonReadExtention::OrDefault(*document, "battle_type", 0) == int(BattleType::BossRushQuest);
}
// Finds a retire move anywhere in the list, not just at its end. The kind of battle isn't looked
// at, so a retired battle of another kind also gives true; IsBossRushBattle answers that question.
bool IsBossRushBattleRetired() {
    auto const document = quivel::IRecoveryRecords::Current().ReadSingleRecoveryFile();
    auto const* const operations = document ? document->Find("operations") : nullptr;
    return operations && std::ranges::any_of(operations->Items(), [](const Json& operation) {
               return JsonReadExtention::OrDefault<std::string>(operation, "ope", "") == "retire";
           });
}
}  // namespace battle

#include "battle/view/recovery/recovery_records.h"

#include <algorithm>

#include "battle/view/manager/battle_kinds.h"
#include "battle/view/recorder/json_read.h"
#include "battle/view/recorder/record_files.h"
#include "battle/view/recovery/recovery_manager.h"
#include "battle/view/recovery/recovery_operation_info.h"
#include "battle/view/recovery/recovery_phases.h"
#include "engine/core/log.h"
#include "net/requests/story/story_recovery.h"

namespace battle {
using engine::Json, quivel::BattleConditionEnemyInfo;

namespace {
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
        return setup && JsonReadExtention::OrDefault<std::int64_t>(*setup, "opening_start_time", 0) != 0;
    }
    std::shared_ptr<const Json> ReadSingleRecoveryFile() override {
        auto document = RecordFiles::Read(RecoveryFiles::Path(RecoveryFiles::Single));
        return document ? std::make_shared<const Json>(std::move(*document)) : nullptr;
    }
    BattleType GetRecoveryBattleType() override {
        auto const document = IsExistsSingleRecoveryFile() ? ReadSingleRecoveryFile() : nullptr;
        return document ? BattleType(JsonReadExtention::OrDefault(*document, "battle_type", int(BattleType::None)))
                        : BattleType::None;
    }
    void DeleteRecoveryFile() override {
        for (auto const name : {RecoveryFiles::Network, RecoveryFiles::AINetwork, RecoveryFiles::Single})
            RecordFiles::Delete(RecoveryFiles::Path(name));
    }
};

class SingleBattleRecovery final : public quivel::ISingleBattleRecovery {
public:
    explicit SingleBattleRecovery(Json document)
        : info_(std::make_shared<const RecoveryOperationInfo>(std::move(document))) {
        if (info_->SetUp.Kind == BattleType::Story) story_.emplace(Setup());
    }
    BattleConditionEnemyInfo Enemy() const override {
        auto const& ai = info_->SetUp.Opponent;
        return {.ClassId = info_->SetUp.Enemy.Clan,
                .AIDifficulty = ai.difficulty,
                .AILevel = ai.logicLevel,
                .AIDeckId = ai.deckId,
                .AIStyleId = ai.styleId,
                .AIEmoteId = ai.emoteId};
    }
    engine::Routine RecoverStory() override {
        if (!story_) co_return;
        co_await quivel::StoryRecoveryData::Resume(*story_);
        auto& decks = *quivel::Data::StoryInfo;
        decks.IsPreBuildDeck = JsonReadExtention::OrDefault(Setup(), "scenario_deck_is_pre_build", false);
        decks.IsTrialDeck = JsonReadExtention::OrDefault(Setup(), "scenario_deck_is_trial", false);
    }
    bool CreateBattleMgr() override {
        try {
            auto contents = StandardBattleContents(info_->TakeUp());
            contents.Resumed = info_;
            contents.Phases =
                info_->HasMulliganInfo ? &RecoverySingleBattleMainPhases : &RecoverySingleBattleMulliganPhases;
            contents.VfxMgr = std::make_unique<RecoveryVfxMgr>();
            MakeBattleMgr(std::move(contents));
            return true;
        } catch (const std::exception& fault) {
            engine::LogError(std::string("the battle can't go on: ") + fault.what());
        }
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
    static RecoveryRecords records;
    quivel::IRecoveryRecords::Use(&records);
}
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
bool IsBossRushBattleRetired() {
    auto const document = quivel::IRecoveryRecords::Current().ReadSingleRecoveryFile();
    auto const* const operations = document ? document->Find("operations") : nullptr;
    return operations && std::ranges::any_of(operations->Items(), [](const Json& operation) {
               return JsonReadExtention::OrDefault<std::string>(operation, "ope", "") == "retire";
           });
}
}  // namespace battle

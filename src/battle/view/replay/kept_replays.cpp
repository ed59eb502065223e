#include "battle/view/replay/kept_replays.h"

#include <algorithm>

#include "battle/view/recorder/record_files.h"
#include "battle/view/recorder/replay_files.h"
#include "engine/core/log.h"

namespace battle {
static std::string PathOf(std::int64_t battleId, const char* file) {
    return ReplayFolder() + "/" + std::to_string(battleId) + "/" + file;
}
bool HasReplay(std::int64_t battleId) {
    constexpr const char* files[] = {ReplayFiles::Info, ReplayFiles::Network, ReplayFiles::TurnStart,
                                     ReplayFiles::BattleLog};
    return std::ranges::all_of(files, [&](auto* file) { return RecordFiles::Exists(PathOf(battleId, file)); });
}

static engine::Json Need(std::int64_t battleId, const char* file) {
    auto document = RecordFiles::Read(PathOf(battleId, file));
    if (!document) throw std::runtime_error(std::string(file) + " is missing or damaged");
    return std::move(*document);
}
std::optional<KeptReplay> ReadReplay(std::int64_t battleId) {
    try {
        auto const info = Need(battleId, ReplayFiles::Info);
        KeptReplay replay{.Info = quivel::ReplayDetailInfo(info), .Records = nullptr};
        auto records = std::make_shared<StoredReplay>();
        Read(Need(battleId, ReplayFiles::Network), records->Groups);
        Read(Need(battleId, ReplayFiles::TurnStart), records->TurnStarts);
        Read(Need(battleId, ReplayFiles::BattleLog), records->Log);
        if (records->Groups.empty()) throw std::runtime_error("nothing was recorded");
        records->TurnStartIndexList = replay.Info.TurnStartIndexList;
        records->IsWin = replay.Info.is_win;
        if (auto const* effects = info.Find("pre_load_resource_list"))
            for (auto const& effect : effects->Items()) records->PreLoadResources.push_back(effect.ToText());
        replay.Records = std::move(records);
        return replay;
    } catch (const std::exception& fault) {
        engine::LogError("the replay " + std::to_string(battleId) + " can't be played: " + fault.what());
        return std::nullopt;
    }
}
void DeleteReplayFiles() { RecordFiles::Delete(ReplayFolder()); }
}  // namespace battle

/*
 * Answers questions about a side's leader from the setup first and from the master tables where
 * the setup leaves a gap. Most answers go through Chara(), which looks the leader up again on each
 * call.
 */
#include "game/player/side_leader.h"

#include "engine/core/log.h"
#include "framework/util/local_log.h"

namespace quivel {
const ClassCharacterMasterData* SideLeader::Chara() const {
    auto const& master = std::as_const(*Master::Current());
    if (auto* chara = master.GetCharaPrmByCharaId(side_.CharaId)) return chara;
    // An id of 0 also gets the first leader, but without a warning.
    if (side_.CharaId)
        engine::LogWarning("there is no leader " + std::to_string(side_.CharaId) + "; the first one stands in");
    return master.GetCharaPrmByCharaId(1);
}
int SideLeader::ClassId() const {
    // A Clan of 0 falls through to the leader's own class, and to ELF if there are no tables.
    if (side_.Clan) return side_.Clan;
    auto const* chara = Chara();
    return chara ? int(chara->class_id) : int(ClanType::ELF);
}
std::string SideLeader::EmotionId() const {
    return side_.EmotionId.empty() ? std::to_string(SkinId()) : side_.EmotionId;
}
const Master::Emotes& SideLeader::EmotionsOf(std::string_view id) {
    if (auto* emotes = Master::Current()->GetEmotes(id)) return *emotes;
    std::string const problem = "Not contain key given. skinId : " + std::string(id) +
                                " emotionMasterKeyCount : " + std::to_string(Master::Current()->EmoteCount());
    LocalLog::AccumulateTraceLog(problem);
    engine::LogWarning(problem);
    // Static, because the caller gets a reference that must outlive this call.
    static const Master::Emotes none;
    return none;
}
std::int64_t SideLeader::SleeveId() const {
    auto* sleeve = Master::Current()->SleeveMgr.Get(side_.SleeveId);
    return sleeve ? sleeve->Id : Sleeve::FallbackId();
}
}  // namespace quivel

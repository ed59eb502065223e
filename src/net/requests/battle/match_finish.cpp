/*
 * Writes the report of a finished battle into a request, and turns the answer into a record for
 * the result screen. ReadMatchFinish fills the part that all kinds of battle share. For ranked
 * battles it also updates the rank record of the current format, and for tournaments it sets
 * Data::ResultEffect. It doesn't store the record itself: the caller puts it into a slot, where
 * MatchFinishOf finds it by battle type until ForgetMatchFinish empties the slots.
 */
#include "net/requests/battle/match_finish.h"

#include "masterdata/player_records.h"
#include "masterdata/player_static_data.h"

namespace quivel {
using engine::Json;
using Type = DataMgr::BattleType;

void BattleFinishParam::Write(NetworkTask& task) const {
    task.SetNumber("class_id", class_id);
    task.SetNumber("total_turn", total_turn);
    task.SetNumber("evolve_count", evolve_count);
    task.SetNumber("enemy_evolve_count", enemy_evolve_count);
    task.SetNumber("battle_result", battle_result);
    task.SetNumber("is_retire", is_retire);
    account.Write(task);
    task.SetNumber("SDTRB", SDTRB);
    task.SetJson("prosessing_time_data", nullptr);
}

// Whether master points or battle points count is decided at the time of the call, from the
// current format and rank. The format must therefore still be the one of the battle.
int RankMatchFinishDetail::AfterExp() const {
    return PlayerStaticData::IsMasterRank(Data::CurrentFormat()) ? AfterMasterPoint : AfterBattlePoint;
}
int RankMatchFinishDetail::BasicExp_and_SuperiorBonus() const {
    return PlayerStaticData::IsMasterRank(Data::CurrentFormat()) ? BasicMasterPoint_and_SuperiorBonus
                                                                 : BasicBattlePoint_and_SuperiorBonus;
}

namespace {
void ReadRankOfMatch(const Json& data) {
    auto& rank = PlayerStaticData::RankRecord(Data::CurrentFormat());
    auto& points = rank.grandMasterData;
    // Copies a number into the given field and tells whether it was there. A missing or null value
    // keeps the old one. The cast to the field's own type lets the same code fill numbers and
    // flags, so 1 becomes true for is_master_rank.
    auto const number = [&](std::string_view key, auto& value) {
        auto const* told = data.Find(key);
        if (told && !told->IsNull()) value = std::remove_reference_t<decltype(value)>(told->ToInt());
        return told && !told->IsNull();
    };
    // Both calls run before the loop starts, so both points are read even if the first is missing.
    // One of them is enough to make the grand master rank available.
    for (bool const isTold : {number("target_grand_master_point", points.targetMasterPoint),
                              number("current_grand_master_point", points.currentMasterPoint)})
        if (isTold) UserRank::IsGrandMasterAvailability = true;
    number("is_grand_master_rank", rank.is_grand_master_rank);
    number("is_master_rank", rank.is_master_rank);
    auto const* match = data.Find("user_promotion_match");
    // No entry at all leaves the stored promotion match alone, unlike an entry that is null.
    if (!match) return;
    auto& promotion = rank.user_promotion_match;
    if (!match->IsNull())
        promotion = {(*match)["match_count"].ToInt(), (*match)["battle_result"].ToInt(), (*match)["win"].ToInt(),
                     (*match)["lose"].ToInt(), (*match)["is_promotion"].ToBool()};
    else if (UserRank::IsGrandMasterAvailability && rank.is_master_rank)
        promotion.is_promotion = false;
}
ColosseumResultEffect EffectOfRound(const Json& data) {
    auto const* round = data.Find("colosseum_special_params");
    if (!round || round->IsNull()) return ColosseumResultEffect::None;
    // A next round takes precedence over is_champion: 2 gives GroupA, 3 gives Final, and other
    // numbers give None even for a champion.
    if (auto const* next = round->Find("next_round"))
        return next->ToInt() == 2   ? ColosseumResultEffect::GroupA
               : next->ToInt() == 3 ? ColosseumResultEffect::Final
                                    : ColosseumResultEffect::None;
    return round->Get("is_champion", false) ? ColosseumResultEffect::Clear : ColosseumResultEffect::None;
}
BattleResultType ResultOf(const Json& data) {  // here 0 means that the player has lost
    // A missing result becomes -1 and so ends as NONE, not as a defeat.
    switch (data.Get("battle_result", -1)) {
        case 0:
            return BattleResultType::LOSE;
        case 1:
            return BattleResultType::WIN;
        case 2:
            return BattleResultType::CONSISTENCY;
        default:
            return BattleResultType::NONE;
    }
}
}  // namespace

const MatchFinishBase* MatchFinishOf(Type type) {
    // The pointer leads into the slot itself, so don't keep it after the slot is reset or set
    // again.
    auto const in = [](auto& slot) -> const MatchFinishBase* { return slot ? &*slot : nullptr; };
    switch (type) {
        case Type::RankBattle:
            return in(Data::RankMatchFinish);
        case Type::FreeBattle:
            return in(Data::FreeMatchFinish);
        case Type::TwoPick:
        case Type::Sealed:
        case Type::Competition:
            return in(Data::ArenaBattleFinish);
        case Type::ColosseumNormal:
        case Type::ColosseumTwoPick:
        case Type::ColosseumHof:
        case Type::ColosseumWindFall:
            return in(Data::ColosseumBattleFinish);
        case Type::RoomBattle:
        case Type::RoomTwoPick:
        case Type::TwoPickBackdraft:
            return in(Data::RoomMatchFinish);
        default:
            return nullptr;
    }
}
void ForgetMatchFinish() {
    Data::RankMatchFinish.Reset();
    for (auto* const record :
         {&Data::FreeMatchFinish, &Data::ArenaBattleFinish, &Data::ColosseumBattleFinish, &Data::RoomMatchFinish})
        record->Reset();
    Data::ResultEffect = ColosseumResultEffect::None;
}
void ReadMatchFinish(const Json& data, MatchFinishBase& finish, Type type) {
    if (!data.IsObject() || data.Members().empty()) return;
    finish.IsProcessed = true;
    finish._responseData = std::make_shared<const Json>(data);
    finish.battleResult = ResultOf(data);
    finish.get_class_chara_experience = data.Get("get_class_experience", 0);
    finish.class_chara_experience = data.Get("class_experience", 0);
    finish.class_chara_level = data.Get("class_level", 0);
    if (auto* const achieved = data.Find("achieved_info"); achieved && achieved->IsObject())
        finish.AchievedInfo = AchievedInfo(*achieved);
    if (auto* const box = data.Find("upgrade_treasure_box_info"); box && box->IsObject())
        finish.TreasureBoxCpResultInfo = TreasureBoxCpResultInfo(*box);
    if (type == Type::RankBattle) {
        // Outside Crossover, availability follows each answer and is turned off when the target
        // point is missing. In Crossover a missing point keeps the earlier value, and
        // ReadRankOfMatch can only turn it on.
        if (Data::CurrentFormat() != Format::Crossover)
            UserRank::IsGrandMasterAvailability = data.Find("target_grand_master_point");
        ReadRankOfMatch(data);
    }
    if (type == Type::ColosseumNormal || type == Type::ColosseumTwoPick || type == Type::ColosseumHof ||
        type == Type::ColosseumWindFall)
        Data::ResultEffect = EffectOfRound(data);
    // Unlike the Colosseum types above, which overwrite the effect each time, a competition
    // without a champion leaves it unchanged. ForgetMatchFinish clears it before the next match.
    if (type == Type::Competition && data.Get("is_champion", false)) Data::ResultEffect = ColosseumResultEffect::Clear;
}
}  // namespace quivel

#include "game/decks/my_rotation.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/data/json.h"
#include "framework/data/numbers.h"
#include "framework/util/system_text.h"
#include "framework/util/time_util.h"
#include "masterdata/master.h"
#include "masterdata/player_static_data.h"

namespace quivel {
MyRotationBonus::MyRotationBonus(std::string abilityId, std::string_view abilityText, int addStartPp, int addStartLife,
                                 int increaseAddPptotalTurn, int increaseAddPptotalAmount, std::string abilityDesc)
    : battle::MyRotationBonus{std::move(abilityId),    {}, addStartPp, addStartLife, increaseAddPptotalTurn,
                              increaseAddPptotalAmount},
      AbilityDesc(std::move(abilityDesc)),
      IsEpRecoverySkill(abilityText.find("possess_ep_modifier") != abilityText.npos) {
    ForEachPiece(abilityText, ",", [this](std::string_view skill) { AttachAbilities.emplace_back(skill); });
}

MyRotationInfo::MyRotationInfo(std::string id, std::string_view cardSetIds) : Id(std::move(id)) {
    ForEachPiece(cardSetIds, "|", [this](std::string_view pack) { CardPadkIdList.emplace_back(pack); });
    auto const isPack = [](auto& pack) { return ParseInt(pack) != CardSetNameMgr::BASIC_CARD_SET_ID; };
    auto const first = std::find_if(CardPadkIdList.begin(), CardPadkIdList.end(), isPack);
    if (first == CardPadkIdList.end()) throw FormatError("rotation " + Id + " has no packs");
    FirstPackId = *first, LastPackId = CardPadkIdList.back();
    for (auto const& pack : {FirstPackId, LastPackId}) ToNumber(pack);  // throws if it isn't a number
    IsEnableNemesis = ToNumber(LastPackId) - CardSetNameMgr::BASIC_CARD_SET_ID >= NEMESIS_START_PACK_NUMBER;
}

static std::string ShortNameOf(const std::string& packId) {
    auto* const name = Master::Current()->CardSetNameMgr.Get(packId);
    return name ? name->ShortName : packId;
}
static int NumberOf(const std::string& packId) { return ToNumber(packId) - CardSetNameMgr::BASIC_CARD_SET_ID; }
std::string MyRotationInfo::LastPackText() const { return ShortNameOf(LastPackId); }
static std::string SinglePack(std::string_view text, const std::string& packId) {
    return SystemText::Current().Get(text, {NumberOf(packId), ShortNameOf(packId)});
}
std::string MyRotationInfo::PackSelectText() const {
    if (FirstPackId == LastPackId) return SinglePack("MyRotation_SinglePack", FirstPackId);
    return SystemText::Current().Get(
        "Card_0296", {ShortNameOf(FirstPackId), ShortNameOf(LastPackId), NumberOf(FirstPackId), NumberOf(LastPackId)});
}
std::string MyRotationAbilityGroup::Title() const {
    if (StartPackId == LastPackId) return SinglePack("MyRotation_NewestPack", StartPackId);
    return SystemText::Current().Get("MyRotation_ID_12", {NumberOf(StartPackId), NumberOf(LastPackId),
                                                          ShortNameOf(StartPackId), ShortNameOf(LastPackId)});
}
int MyRotationInfo::GetSameCardCount(int baseCardId) const {
    auto const limit = restrictedCards.find(baseCardId);
    return limit == restrictedCards.end() ? DeckSameKindCardNumMax : limit->second;
}
bool MyRotationInfo::IsEnableCardPackId(std::string_view cardSetId) const {
    return std::find(CardPadkIdList.begin(), CardPadkIdList.end(), cardSetId) != CardPadkIdList.end();
}

bool MyRotationInfo::IsEqualAbility(const MyRotationInfo& left, const MyRotationInfo& right) {
    return std::ranges::equal(left.Abilities, right.Abilities, MyRotationBonus::IsEqual);
}

// ---- all rotations
std::vector<std::shared_ptr<const MyRotationInfo>> MyRotationAllInfo::ForClass(int classId) const {
    auto offered = MyRotationInfoList;
    if (classId == int(ClanType::NEMESIS)) std::erase_if(offered, [](auto& info) { return !info->IsEnableNemesis; });
    return offered;
}
std::vector<MyRotationAbilityGroup> MyRotationAllInfo::AbilityGroup() const {
    std::vector<MyRotationAbilityGroup> groups;
    const MyRotationInfo* start = nullptr;
    for (auto const& info : MyRotationInfoList) {
        if (start && MyRotationInfo::IsEqualAbility(*start, *info)) {
            groups.back().LastPackId = info->LastPackId;
            continue;
        }
        start = info.get();
        groups.push_back({groups.empty() ? info->FirstPackId : info->LastPackId, info->LastPackId, info->Abilities});
    }
    return groups;
}
bool MyRotationAllInfo::IsWithinPeriod(const PeriodData& period) const {
    double const now = TimeUtil::ToUnixTimeDouble(PlayerStaticData::UserTime.GetNowTime());
    return _myRotationScheduleExist && period.StartUnixTime < now && now < period.EndUnixTime;
}
MyRotationAllInfo& MyRotationAllInfo::Current() {
    static MyRotationAllInfo info;
    return info;
}

static std::map<std::string, MyRotationBonus> ReadBonuses(const engine::Json* rows, std::vector<std::string>& order) {
    std::map<std::string, MyRotationBonus> bonuses;
    if (rows && rows->IsObject())
        for (auto& [key, row] : rows->Members()) try {
                auto const id = row["ability_id"].ToText();
                bonuses.insert_or_assign(
                    id, MyRotationBonus(id, row["ability"].ToText(), row["add_start_pp"].ToInt(),
                                        row["add_start_life"].ToInt(), row["increase_add_pptotal_turn"].ToInt(),
                                        row["increase_add_pptotal_amount"].ToInt(), row["ability_desc"].ToText()));
                order.push_back(id);
            } catch (const std::exception& error) {
                engine::LogError("A bonus of rotations is left out: " + std::string(error.what()));
            }
    return bonuses;
}
static MyRotationAllInfo::PeriodData ReadPeriod(const engine::Json& period) {
    auto const time = [&](const char* key) {
        return TimeUtil::ToUnixTimeDouble(TimeUtil::ParseServerTime(period[key].ToText()));
    };
    return {time("begin_time"), time("end_time")};
}
void MyRotationAllInfo::Parse(const engine::Json& info) {
    // Finds data by rotation. The server sends an empty list if there is none.
    auto const of = [&](const char* key, const std::string& id) {
        auto* const all = info.Find(key);
        return all ? all->Find(id) : nullptr;
    };
    std::vector<std::string> order;
    auto const bonuses = ReadBonuses(info.Find("abilities"), order);
    for (auto& [key, row] : info["setting"].Members()) try {
            auto const rotation =
                std::make_shared<MyRotationInfo>(row["rotation_id"].ToText(), row["card_set_ids"].ToText());
            if (auto* const limits = of("restricted_base_card_id_list", rotation->Id))
                for (auto& [id, count] : limits->Members())
                    if (auto const baseCardId = ParseInt(id)) rotation->restrictedCards[*baseCardId] = count.ToInt();
            if (auto* const cards = of("reprinted_base_card_ids", rotation->Id)) {
                for (auto& id : cards->Items()) rotation->rePrintCards.insert(id.ToInt());
                for (auto& [place, id] : cards->Members()) rotation->rePrintCards.insert(id.ToInt());
            }
            std::set<std::string, std::less<>> own;
            if (auto* const abilities = row.Find("abilities"))
                ForEachPiece(abilities->ToText(), "|", [&](std::string_view id) { own.emplace(id); });
            for (auto const& id : order)
                if (own.contains(id)) rotation->Abilities.push_back(bonuses.at(id));
            MyRotationInfoList.push_back(rotation);
        } catch (const std::exception& error) {
            engine::LogError("A rotation is left out: " + std::string(error.what()));
        }
    if (auto* const schedules = info.Find("schedules"); schedules && schedules->IsObject()) try {
            if (auto* const period = schedules->Find("gathering")) GatheringPeriod = ReadPeriod(*period);
            if (auto* const period = schedules->Find("free_battle")) {
                FreeMatchPeriod = ReadPeriod(*period);
                _myRotationScheduleExist = true;
            }
        } catch (const std::exception& error) {
            engine::LogError("When rotations are played can't be read: " + std::string(error.what()));
        }
    if (auto* const sets = info.Find("disable_card_set_ids"))
        for (auto& id : sets->Items()) DisableCardPackIdList.push_back(id.ToText());
}
}  // namespace quivel

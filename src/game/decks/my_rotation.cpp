#include "game/decks/my_rotation.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/data/json.h"
#include "framework/data/numbers.h"
#include "masterdata/master.h"

namespace quivel {
MyRotationInfo::MyRotationInfo(std::string id, std::string_view cardSetIds) : Id(std::move(id)) {
    ForEachPiece(cardSetIds, "|", [this](std::string_view pack) { CardPadkIdList.emplace_back(pack); });
    auto const isPack = [](auto& pack) { return ParseInt(pack) != CardSetNameMgr::BASIC_CARD_SET_ID; };
    auto const first = std::find_if(CardPadkIdList.begin(), CardPadkIdList.end(), isPack);
    if (first == CardPadkIdList.end()) throw FormatError("rotation " + Id + " has no packs");
    FirstPackId = *first, LastPackId = CardPadkIdList.back();
    IsEnableNemesis = ToNumber(LastPackId) - CardSetNameMgr::BASIC_CARD_SET_ID >= NEMESIS_START_PACK_NUMBER;
}

std::string MyRotationInfo::LastPackText() const {
    auto* const name = Master::Current()->CardSetNameMgr.Get(LastPackId);
    return name ? name->ShortName : LastPackId;
}
int MyRotationInfo::GetSameCardCount(int baseCardId) const {
    auto const limit = restrictedCards.find(baseCardId);
    return limit == restrictedCards.end() ? DeckSameKindCardNumMax : limit->second;
}
bool MyRotationInfo::IsEnableCardPackId(std::string_view cardSetId) const {
    return std::find(CardPadkIdList.begin(), CardPadkIdList.end(), cardSetId) != CardPadkIdList.end();
}

MyRotationAllInfo& MyRotationAllInfo::Current() {
    static MyRotationAllInfo info;
    return info;
}

void MyRotationAllInfo::Parse(const engine::Json& info) {
    // By rotation; the server sends an empty list where there is nothing.
    auto const of = [&](const char* key, const std::string& id) {
        auto* const all = info.Find(key);
        return all ? all->Find(id) : nullptr;
    };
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
            MyRotationInfoList.push_back(rotation);
        } catch (const std::exception& error) {
            engine::LogError("A rotation is left out: " + std::string(error.what()));
        }
    if (auto* const sets = info.Find("disable_card_set_ids"))
        for (auto& id : sets->Items()) DisableCardPackIdList.push_back(id.ToText());
}
}  // namespace quivel

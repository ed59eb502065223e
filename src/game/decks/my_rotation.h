// Rotations that the player can choose. Each has a series of card packs, its own limits, and bonuses for leaders.
#pragma once
#include <map>
#include <memory>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "battle/model/my_rotation_bonus.h"
#include "masterdata/cards/card_rules.h"

namespace engine {
class Json;
}

namespace quivel {
// A bonus with its description for players.
struct MyRotationBonus : battle::MyRotationBonus {
    MyRotationBonus(std::string abilityId, std::string_view abilityText, int addStartPp, int addStartLife,
                    int increaseAddPptotalTurn, int increaseAddPptotalAmount, std::string abilityDesc);
    std::string AbilityDesc;
    bool IsEpRecoverySkill = false;
    std::string IconName() const { return "my_rotation_ability_icon_" + AbilityId; }
    std::string DarkIconName() const { return "my_rotation_ability_icon_dark_" + AbilityId; }  // after it was used up
    static bool IsEqual(const MyRotationBonus& left, const MyRotationBonus& right) {           // ignores names
        return static_cast<const battle::MyRotationBonus&>(left) == right;
    }
};

struct MyRotationInfo : IMyRotationInfo {
    static constexpr int NEMESIS_START_PACK_NUMBER = 7, DeckSameKindCardNumMax = 3;
    MyRotationInfo(std::string id, std::string_view cardSetIds);  // cardSetIds: "10000|10001|…"

    std::string Id;
    std::vector<std::string> CardPadkIdList;  // card set ids: 10000 plus the pack's number
    std::string FirstPackId, LastPackId;      // without the basic set
    bool IsEnableNemesis = false;             // this class was added in a later pack
    std::map<int, int> restrictedCards;       // copies, by base card id
    std::set<int> rePrintCards;               // by base card id
    std::vector<MyRotationBonus> Abilities;
    std::string LastPackText() const;    // short name of the pack
    std::string PackSelectText() const;  // the text for the list of rotations

    int GetSameCardCount(int baseCardId) const override;
    bool IsRePrintCard(int baseCardId) const override { return rePrintCards.contains(baseCardId); }
    bool IsEnableCardPackId(std::string_view cardSetId) const override;
    static bool IsEqualAbility(const MyRotationInfo& left, const MyRotationInfo& right);
};

// Consecutive rotations with the same bonuses.
struct MyRotationAbilityGroup {
    std::string StartPackId, LastPackId;
    std::vector<MyRotationBonus> AbilityList;
    std::string Title() const;  // the first and the last pack
};

struct MyRotationAllInfo {
    static MyRotationAllInfo& Current();
    void Parse(const engine::Json& info);  // adds rotations; unreadable ones are logged and left out

    std::vector<std::shared_ptr<const MyRotationInfo>> MyRotationInfoList;
    std::vector<std::string> DisableCardPackIdList;                         // card sets that aren't in any rotation
    std::shared_ptr<const MyRotationInfo> Get(std::string_view id) const {  // null if the id is empty or unknown
        for (auto& info : MyRotationInfoList)
            if (info->Id == id) return info;
        return nullptr;
    }
    const MyRotationInfo* FirstPackInfo() const {
        return MyRotationInfoList.empty() ? nullptr : MyRotationInfoList.front().get();
    }
    const MyRotationInfo* FirstPackInfoNemesis() const {
        for (auto& info : MyRotationInfoList)
            if (info->IsEnableNemesis) return info.get();
        return nullptr;
    }
    // rotations that contain this class
    std::vector<std::shared_ptr<const MyRotationInfo>> ForClass(int classId) const;
    std::vector<MyRotationAbilityGroup> AbilityGroup() const;

    // The period of the format, by the server's clock. Start and end are excluded.
    struct PeriodData {
        double StartUnixTime = 0, EndUnixTime = 0;
    };
    PeriodData GatheringPeriod, FreeMatchPeriod;
    bool IsMyRotationEnable() const { return IsWithinPeriod(FreeMatchPeriod); }
    bool IsWithinFreeMatchPeriod() const { return IsWithinPeriod(FreeMatchPeriod); }
    bool IsWithinCopyDeckIntroductionPeriod() const { return IsWithinPeriod(FreeMatchPeriod); }
    bool IsWithinGatheringPeriod() const { return IsWithinPeriod(GatheringPeriod); }

private:
    bool IsWithinPeriod(const PeriodData&) const;
    bool _myRotationScheduleExist = false;  // if there are no free battles, the whole format is closed
};
}  // namespace quivel

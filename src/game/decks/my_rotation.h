// Rotations that the server offers to choose from, each a row of card packs with limits of its own, and with bonuses
// for the leaders who play in it.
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
// As the player reads it, and as his leader gets it.
struct MyRotationBonus : battle::MyRotationBonus {
    MyRotationBonus(std::string abilityId, std::string_view abilityText, int addStartPp, int addStartLife,
                    int increaseAddPptotalTurn, int increaseAddPptotalAmount, std::string abilityDesc);
    std::string AbilityDesc;
    bool IsEpRecoverySkill = false;
    std::string IconName() const { return "my_rotation_ability_icon_" + AbilityId; }
    std::string DarkIconName() const { return "my_rotation_ability_icon_dark_" + AbilityId; }  // it is used up
    static bool IsEqual(const MyRotationBonus& left, const MyRotationBonus& right) {  // whatever they are called
        return static_cast<const battle::MyRotationBonus&>(left) == right;
    }
};

struct MyRotationInfo : IMyRotationInfo {
    static constexpr int NEMESIS_START_PACK_NUMBER = 7, DeckSameKindCardNumMax = 3;
    MyRotationInfo(std::string id, std::string_view cardSetIds);  // "10000|10001|…"

    std::string Id;
    std::vector<std::string> CardPadkIdList;  // card set ids: 10000 and the pack's number
    std::string FirstPackId, LastPackId;      // without the basic set
    bool IsEnableNemesis = false;             // that class came with a later pack
    std::map<int, int> restrictedCards;       // copies by base card id
    std::set<int> rePrintCards;               // base card ids
    std::vector<MyRotationBonus> Abilities;
    std::string LastPackText() const;    // its short name
    std::string PackSelectText() const;  // the line that offers it

    int GetSameCardCount(int baseCardId) const override;
    bool IsRePrintCard(int baseCardId) const override { return rePrintCards.contains(baseCardId); }
    bool IsEnableCardPackId(std::string_view cardSetId) const override;
    static bool IsEqualAbility(const MyRotationInfo& left, const MyRotationInfo& right);
};

// Rotations that follow each other and give the same bonuses.
struct MyRotationAbilityGroup {
    std::string StartPackId, LastPackId;
    std::vector<MyRotationBonus> AbilityList;
    std::string Title() const;  // from which pack to which
};

struct MyRotationAllInfo {
    static MyRotationAllInfo& Current();
    void Parse(const engine::Json& info);  // adds them; one that can't be read is left out and logged

    std::vector<std::shared_ptr<const MyRotationInfo>> MyRotationInfoList;
    std::vector<std::string> DisableCardPackIdList;                         // card sets that no rotation offers
    std::shared_ptr<const MyRotationInfo> Get(std::string_view id) const {  // none for an empty or unknown one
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
    std::vector<std::shared_ptr<const MyRotationInfo>> ForClass(int classId) const;  // that it can be played in
    std::vector<MyRotationAbilityGroup> AbilityGroup() const;

    // When the format is played, by the server's clock. Neither of the two moments belongs to it.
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
    bool _myRotationScheduleExist = false;  // without free battles nothing of the format is open
};
}  // namespace quivel

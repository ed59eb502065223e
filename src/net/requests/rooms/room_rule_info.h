// Which rules the server currently allows in private rooms, and the text of invitations to one.
#pragma once
#include <map>
#include <vector>

#include "game/player/battle_parameter.h"
#include "net/requests/data.h"
#include "net/requests/request.h"

namespace quivel {
struct RoomRuleInfo {
    std::vector<Format> NormalRuleFormatList{Format::Rotation, Format::Unlimited};
    std::vector<TwoPickFormat> TwoPickRuleFormatList{TwoPickFormat::Normal, TwoPickFormat::Backdraft};
    std::map<Format, std::string> NormalRuleFormatEndTime;  // for display; "": no end
    std::map<TwoPickFormat, std::string> TwoPickRuleFormatEndTime;
    RoomRuleInfo() = default;
    explicit RoomRuleInfo(const engine::Json& inSession);
};
struct RoomNonPossessionCardCampaign {  // a time in which rooms allow cards that the player doesn't own
    double StartUnixTime = 0, EndUnixTime = 0;
    int RemainSeconds() const;  // 0: not active
};
namespace Data {
inline Slot<RoomRuleInfo> RoomRule;
inline Slot<RoomNonPossessionCardCampaign> RoomCampaign;
}  // namespace Data

struct RoomHashTag {
    std::string HashTag, CampaignText;
};
RoomHashTag ReadRoomHashTag(const engine::Json&);
inline constexpr Request<RoomHashTag()> RoomTwitterHashTagTask{ApiType::RoomGetHashTag, {}, ReadRoomHashTag};
}  // namespace quivel

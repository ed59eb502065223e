/*
 * Reads the parts of an answer that concern private rooms: special rules with their end times, a
 * campaign period, and the hashtag texts. RoomAnswerRows ties each section's key to its reader.
 * ReadRules and ReadCampaign parse at once but only queue the storing in draft.whenRead, so
 * Data::RoomRule and Data::RoomCampaign change when those callbacks run.
 */
#include "framework/util/time_util.h"
#include "game/player/server_format.h"
#include "game/widgets/convert_time.h"
#include "masterdata/player_static_data.h"
#include "net/read.h"
#include "net/requests/load_rows.h"
#include "net/requests/rooms/room_rule_info.h"

namespace quivel {
using engine::Json;

static std::string EndOf(const Json& special) {  // "": no end
    auto const* const end = special.Find("end_time");
    return end ? ConvertTime::ToLocal(end->ToText(), ConvertTime::FORMAT::TIME_DATE_LONG) : "";
}
RoomRuleInfo::RoomRuleInfo(const Json& inSession) {
    if (auto* const list = inSession.Find("special_deck_format_list"))
        for (auto const& special : list->Items()) {
            auto const format = ParseApiFormat(special["deck_format"].ToInt());
            // The map refuses a second entry for the same format, so a repeated format keeps its
            // first end time and appears once in the list, which stays in the answer's order.
            if (NormalRuleFormatEndTime.emplace(format, EndOf(special)).second) NormalRuleFormatList.push_back(format);
        }
    if (auto* const list = inSession.Find("special_two_pick_list"))
        for (auto const& special : list->Items()) {
            auto const format = TwoPickFormat(special["two_pick_type"].ToIntWithin(1, int(TwoPickFormat::Chaos)));
            if (TwoPickRuleFormatEndTime.emplace(format, EndOf(special)).second)
                TwoPickRuleFormatList.push_back(format);
        }
}
int RoomNonPossessionCardCampaign::RemainSeconds() const {
    double const now = TimeUtil::ToUnixTime(PlayerStaticData::UserTime.GetNowTime());
    // The start belongs to the period, the end doesn't: from 100 to 200, a time of 100 gives 100
    // seconds, while 99 and 200 give 0.
    return now < StartUnixTime || now >= EndUnixTime ? 0 : int(EndUnixTime - now);
}
RoomHashTag ReadRoomHashTag(const Json& data) {
    auto const read = [&](std::string_view key) {  // either may be missing
        auto const* const told = data.Find(key);
        return told ? ReadLines(*told) : std::string();
    };
    return {read("hash_tag"), read("campaign_message")};
}

static void ReadRules(HomeDraft& draft, const Json& inSession) {
    // A null section counts as an empty one, so it still replaces the stored rules.
    RoomRuleInfo rules(inSession.IsNull() ? Json::EmptyObject() : inSession);
    draft.whenRead.push_back([rules]() mutable {  // runs later, because the same answer may end the prerelease
        auto const& next = CardRules::Current().prerelease;
        if (next && next->isPreRotation) rules.NormalRuleFormatList.push_back(Format::PreRotation);
        Data::RoomRule.Set(rules);
    });
}
static void ReadCampaign(HomeDraft& draft, const Json& period) {
    RoomNonPossessionCardCampaign campaign;
    if (!period.IsNull()) {
        auto const read = [&](const char* key) {
            return double(TimeUtil::ToUnixTime(TimeUtil::ParseServerTime(period[key].ToText())));
        };
        campaign.StartUnixTime = read("begin_time");
        campaign.EndUnixTime = read("end_time");
    }
    // Also runs for a null period, which stores a default campaign over the earlier one.
    draft.whenRead.push_back([campaign] { Data::RoomCampaign.Set(campaign); });
}
void ReadConventionNews(HomeDraft&, const Json&);
AnswerRows RoomAnswerRows() {
    static constexpr HomeRow home[] = {{"room_type_in_session", false, ReadRules},
                                       {"all_card_enabled_period", false, ReadCampaign},
                                       {"convention", false, ReadConventionNews}};
    return {.home = home};
}
}  // namespace quivel

// Steps that several kinds of battle use.
#include "battle/view/manager/shown_battle.h"
#include "battle/view/result/announcement.h"
#include "battle/view/result/battle_result_ui_controller.h"
#include "battle/view/result/reporters.h"
#include "engine/data/json.h"
#include "framework/util/system_text.h"
#include "net/requests/arena/arena_data.h"
#include "net/requests/battle/match_finish.h"

namespace battle {
// Shared by the lottery steps below, which differ in their moment and in how they treat a draw.
// Without a finish answer it ends at once.
static engine::Routine TellOfLottery(engine::Ref<BattleResultUIController> result) {
    if (auto const* finish = FinishOf(*result))
        co_await quivel::ShowCpAppliedDialog(finish->AchievedInfo.lottery, true);
}
const ResultStep LotteryStep{ResultMoment::BeforeRewards, TellOfLottery};
const ResultStep LotteryAfterWaysOnStep{ResultMoment::AfterWaysOn, TellOfLottery};
static engine::Routine TellOfLotteryUnlessDrawn(engine::Ref<BattleResultUIController> result) {
    if (!result->IsDraw) co_await TellOfLottery(result);
}
const ResultStep LotteryAfterRewardsStep{ResultMoment::AfterRewards, TellOfLotteryUnlessDrawn};

static engine::Routine Announce(engine::Ref<BattleResultUIController> result) {
    // The list points into the finish answer and is last used before the wait, so an answer
    // replaced during the wait does no harm here.
    auto const* finish = FinishOf(*result);
    auto const* list = finish ? finish->_responseData->Find("battle_dialog_list") : nullptr;
    // ShowAnnouncement is tested like a pointer because it may be unset; the step then ends
    // without waiting.
    if (!list || !ShowAnnouncement) co_return;
    // The flag is shared because the callback and the wait each hold it, whichever of them lasts
    // longer.
    auto const isClosed = std::make_shared<bool>(false);
    ShowAnnouncement(*list, [isClosed] { *isClosed = true; });
    auto const closed = engine::Until([isClosed] { return *isClosed; });
    co_await closed;
}
const ResultStep AnnouncementStep{ResultMoment::BeforeWaysOn, Announce};

static engine::Routine ShowColosseumRound(engine::Ref<BattleResultUIController> result) {
    using quivel::ColosseumResultEffect;
    auto const& texts = quivel::SystemText::Current();
    auto const reached = quivel::Data::ResultEffect;
    if (reached == ColosseumResultEffect::None) co_return;
    // A lambda, so that the arena data is read only for a competition.
    auto const name = [] { return engine::Label::Plain(quivel::Data::ArenaData->CompetitionData.CompetitionName); };
    // The kind of battle is checked first, so a competition shows its own name whatever stage was
    // reached. Stages other than GroupA and Final put the text Colosseum_0001 into Colosseum_0038.
    std::string const title =
        result->Battle().SetUp().Kind == BattleType::Competition ? texts.Get("Competition_0033", {name()})
        : reached == ColosseumResultEffect::GroupA               ? std::string(texts.Get("Colosseum_0034"))
        : reached == ColosseumResultEffect::Final                ? std::string(texts.Get("Colosseum_0037"))
                                                  : texts.Get("Colosseum_0038", {texts.Get("Colosseum_0001")});
    co_await result->RunMatch(title);
}
const ResultStep ColosseumRoundStep{ResultMoment::AfterClassExperience, ShowColosseumRound};
}  // namespace battle

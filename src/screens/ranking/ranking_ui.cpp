// The screen of rankings: a wheel with all types, the months of the selected one, and up to 120 players.
#include <algorithm>

#include "framework/util/player_prefs_wrapper.h"
#include "game/dialog/drumroll_dialog.h"
#include "game/formats/format_behavior.h"
#include "game/player/player_holdings.h"
#include "game/ui/label_define.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/center_loading.h"
#include "game/widgets/convert_time.h"
#include "game/widgets/grouped_number.h"
#include "game/widgets/simple_scroll_view.h"
#include "game/widgets/tab_list.h"
#include "net/ask_server.h"
#include "screens/home/my_page_menu.h"
#include "screens/people/user_plate.h"
#include "screens/ranking/master_menu.h"
#include "screens/ranking/ranking_info.h"
#include "screens/rows.h"
#include "screens/shared/answered_screen.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;
using RankingPtr = std::shared_ptr<const MonthlyRanking>;
using Prefs = PlayerPrefsWrapper;

// A player in the list.
class RankingItem : public UserPlateBase {
public:
    // Used for the plate and, through RankingUI::FilesOf, for its files, so what's loaded matches
    // what's shown.
    static UserInfoBase PersonOf(const RankingUser& user) {
        UserInfoBase person;
        person.ViewerId = user.viewerId, person.Name = user.name, person.EmblemId = user.emblemId;
        person.CountryCode = user.countryCode, person.Rank = user.rank, person.DegreeId = user.degreeId;
        return person;
    }
    void Init(const RankingUser& user, std::string_view unitId) {
        InitializeBase(PersonOf(user));
        // Maps the place to one of five looks: 0 to the empty one, 1 to 3 to their own, and 57 is
        // clamped to 4, the common one. The number on the plate stays 57.
        auto const& look = looks[std::size_t(std::clamp(user.rankingRank, 0, int(std::size(looks)) - 1))];
        plate_->spriteName = look.sprite;
        order_->text = GroupedNumber(user.rankingRank);
        order_->gradientTop = look.top, order_->gradientBottom = look.bottom;
        winNum_->text = GroupedNumber(user.score);
        winNumUnit_->text = Text(unitId, {user.score});
    }
    void Fields(engine::Binder& b) override {
        UserPlateBase::Fields(b);
        b("plate", plate_), b("order", order_), b("winNum", winNum_), b("winNumUnit", winNumUnit_);
    }

private:
    struct Look {
        std::string_view sprite;
        engine::Color top, bottom;  // for the place's number
    };
    // For no place, the first, the second, the third, and all others.
    static constexpr Look looks[] = {{"", {0, 0, 0, 0}, {0, 0, 0, 0}},
                                     {"ranking_plate_01", Rgba(255, 244, 152), Rgba(197, 139, 0)},
                                     {"ranking_plate_02", Rgba(168, 206, 235), Rgba(49, 126, 154)},
                                     {"ranking_plate_03", Rgba(224, 201, 181), Rgba(133, 85, 65)},
                                     {"ranking_plate_common", Rgba(255, 255, 255), Rgba(60, 106, 139)}};
    Ref<engine::Sprite> plate_;
    Ref<engine::Label> order_, winNum_, winNumUnit_;
};

// Opens in steps that build on one another: Ask gets the months, AskMore picks the type and
// requests its latest month, AddFiles caches that answer, and Show fills the wheel, the header and
// the rows. Later choices of type, class or month go through ChangeRanking, which stores the
// choice in now_ and starts Fetch; that takes the answer from kept_ or from the server. now_ is
// the one record of what's selected, and late answers are compared with it.
class RankingUI : public AnsweredScreen {
public:
    static constexpr int RANKING_ITEM_MAX_NUM = 120;
    bool IsUseCommonBackground() override { return true; }
    void onFirstStart() override {
        IsShowFooterMenu = true;
        Ui().CreateTopBar(gameObject(), Text("OtherTop_0002"), ViewScene::MyPage, true,
                          MyPageMenu::CreateMyPageChangeParam(MyPageMenu::OTHER_INDEX, true));
        // Classes are counted from 1 on the server and in the sprite names, but from 0 in Choice.
        // A tab keeps the type and goes back to the latest month, since `period` is left at 0.
        for (int i = 0; i < ClassCount; ++i) {
            auto& tab = tabs->AddTab([this, i] { ChangeRanking({now_.type, i}); }, "btn_tab").gameObject();
            tab.name = "class" + std::to_string(i + 1);
            tab.At("icon").GetComponent<engine::Sprite>()->spriteName = ClassCharaPrm::GetIconSpriteName(i + 1);
        }
        seasonButton->onClick.Set([this] { ChooseSeason(); });
        UIBase::onFirstStart();
    }
    void onClose() override {
        // Before the months are requested, now_ is just the default, and saving it would overwrite
        // the type from the last visit.
        if (periods_) Prefs::SetValue(Prefs::RANKING_START_TYPE, int(now_.type));
        // Ends a Fetch that is still waiting, so it sends no request for a closed screen.
        changing_.Stop();
        loading_ = nullptr;
        AnsweredScreen::onClose();
    }
    void Fields(engine::Binder& b) override {
        b("menu", menu), b("tabs", tabs), b("list", list), b("title", title), b("term", term), b("notice", notice);
        b("seasonButton", seasonButton), b("noRanking", noRanking);
    }

private:
    // Also the key of the cache. A choice made from a type alone means the first class and the
    // latest month.
    struct Choice {
        RANKING_TYPE type = RANKING_TYPE::MIN;
        int classIndex = 0;
        int period = 0;  // index in the list, which starts with the latest
        bool operator==(const Choice&) const = default;
    };
    // One cached answer with the uptime at which it was stored. The answer is shared, so rows on
    // display keep it even after it has left the cache.
    struct Kept {
        Choice choice;
        double time;
        RankingPtr answer;
    };

    // ---- opening; starts with the latest month of the type that was viewed last
    std::vector<TaskPtr> Ask() override { return {periods_ = RankingPeriodListTask()}; }
    std::vector<TaskPtr> AskMore() override {
        now_ = {RANKING_TYPE(Prefs::GetValue(Prefs::RANKING_START_TYPE))};
        // The stored type may be out of range, or an event that has ended since. The range is
        // checked first, because Info() uses the type as an index.
        if (now_.type < RANKING_TYPE::MIN || now_.type >= RANKING_TYPE::MAX || !Info().IsShown(Periods()))
            now_.type = RANKING_TYPE::MIN;
        kept_.clear();
        // A type without months has nothing to request; the screen then opens with the note that
        // there's no ranking.
        first_ = Period() ? Request() : nullptr;
        return first_ ? std::vector<TaskPtr>{first_} : std::vector<TaskPtr>();
    }
    void AddFiles(Names& files) override {
        if (!first_) return;
        // AskMore has emptied the cache, so this answer is at index 0, where Show expects it too.
        Keep(first_->answer);
        auto const& users = kept_[0].answer->rankingUserList;
        // Loads pictures just for the rows that fit on the screen at first; the others name theirs
        // through filesOf in ShowRows.
        for (std::size_t i = 0; i < std::min(users.size(), std::size_t(list->ScrollObjectNum())); ++i)
            for (auto& file : FilesOf(users[i])) files.push_back(std::move(file));
    }
    void Show() override {
        // Translates an index on the wheel into a type, as hidden ones leave gaps. Without the two
        // Crossover rankings, index 2 is RANK_MATCH_CLASS_ROTATION, whose own value is 3.
        std::vector<RANKING_TYPE> shown;
        for (int i = 0; i < int(RANKING_TYPE::MAX); ++i)
            if (RankingInfo::Of(RANKING_TYPE(i)).IsShown(Periods())) shown.push_back(RANKING_TYPE(i));
        auto const fill = [&](int index, engine::GameObject& item) {
            auto const& info = RankingInfo::Of(shown[std::size_t(index)]);
            item.At("itemName").GetComponent<engine::Label>()->text = Text(info.MenuTextId);
            // A format without a small icon gets the one for 2pick.
            auto const icon = FormatBehaviorManager::GetDefaultBehaviour(info.Format).SmallIconSpriteName();
            item.At("itemIcon").GetComponent<engine::Sprite>()->spriteName = icon.empty() ? "icon_2pick" : icon;
        };
        // The type is surely found: AskMore has replaced a hidden one with MIN, and a Rotation
        // ranking is never hidden.
        auto const first = std::ranges::find(shown, now_.type) - shown.begin();
        menu->Show(int(shown.size()), fill, int(first),
                   [this, shown](int index) { ChangeRanking({shown[std::size_t(index)]}); });
        ShowHeader(true);
        ShowRows(first_ ? kept_[0].answer : nullptr);
    }

    const RankingPeriodList& Periods() const { return periods_->answer; }
    const RankingInfo& Info() const { return RankingInfo::Of(now_.type); }
    // The selected month, or null if the type has no months. Callers have to check this before
    // they use Request, which reads the month's id.
    const RankingPeriod* Period() const {
        auto const& list = Info().PeriodList(Periods());
        return std::size_t(now_.period) < list.size() ? &list[std::size_t(now_.period)] : nullptr;
    }
    RankingTask Request() const { return Info().GetRankingDataTask(Period()->id, now_.classIndex + 1); }
    // Asks the list's original item, since the files are needed before a row has its own plate.
    std::vector<std::string> FilesOf(const RankingUser& user) const {
        return list->Original().GetComponent<RankingItem>()->FilesOf(RankingItem::PersonOf(user));
    }

    // ---- display
    void ShowHeader(bool isOther) {
        auto const* const period = Period();
        title->text = period ? Text(Info().GetHeaderTextId(*period)) : "";
        term->text = period ? ConvertTime::GetLocalPeriod(period->beginTime, period->endTime,
                                                          ConvertTime::FORMAT::TIME_DATE_LONG)
                            : "";
        notice->text = Text(Info().NoticeTextId);
        UIManager::SetObjectToGrey(seasonButton->gameObject(), !period);
        tabs->gameObject().SetActive(Info().isByClass);
        // Only another type resets the tabs. After a press on a tab or a change of month, the
        // selected class has to stay.
        if (isOther) tabs->Reset();
        auto& view = list->ScrollView().GetPanel();  // the list starts below the tabs
        // The lower edge is worked out from the current values and kept while the upper one moves.
        // With a lower edge at -200, Top gives size 370 and centre -15, TopBelowTabs gives 322 and
        // -39. Both lead back to -200, so repeated calls don't shift the list.
        float const bottom = view.clipCenter.y - view.clipSize.y / 2, top = Info().isByClass ? TopBelowTabs : Top;
        view.clipSize.y = top - bottom, view.clipCenter.y = (top + bottom) / 2;
    }
    // Takes null for a ranking that is missing or couldn't be loaded, and then shows the note in
    // place of the list. It also ends the loading indicator in either case.
    void ShowRows(const RankingPtr& ranking) {
        loading_ = nullptr;
        auto const* const period = Period();
        // Earlier months count only if the server marks them with hasHistory; the latest one needs
        // no mark.
        bool const isKnown = ranking && period && (now_.period == 0 || period->hasHistory);
        int const count = isKnown ? std::min(int(ranking->rankingUserList.size()), RANKING_ITEM_MAX_NUM) : 0;
        noRanking->gameObject().SetActive(count == 0);
        if (!count) return list->SetVisiable(false);
        // Holds the ranking itself, so rows can still be filled after the cache has dropped it.
        // The id of the unit is a view of a constant text in the table of rankings and stays
        // valid.
        auto const fill = [ranking, unitId = Info().GetUnitTextId(*period)](int row, engine::GameObject& plate) {
            plate.GetComponent<RankingItem>()->Init(ranking->rankingUserList[std::size_t(row)], unitId);
        };
        auto const filesOf = [this, ranking](int row) { return FilesOf(ranking->rankingUserList[std::size_t(row)]); };
        list->CreateScrollView(count, fill, filesOf);
    }

    // ---- changing the ranking
    void ChangeRanking(Choice choice) {
        // Compared before now_ is replaced, since afterwards the two would be equal.
        bool const isOther = choice.type != now_.type;
        now_ = choice;
        // Stops an earlier Fetch during its wait. A request that was already sent goes on, and
        // isWanted deals with its answer.
        changing_.Stop();
        ShowHeader(isOther);
        list->CreateScrollView(0, {});  // also cancels a list that is still loading
        list->SetVisiable(false);
        noRanking->gameObject().SetActive(false);
        changing_ = StartRoutine(Fetch(Ref(*this)));
    }
    // Waits a moment, so that turning the wheel sends no requests on the way.
    static engine::Routine Fetch(Ref<RankingUI> self) {
        // `kept` isn't used after the wait below, during which the cache could change.
        auto const kept = std::ranges::find(self->kept_, self->now_, &Kept::choice);
        // Without a month there's nothing to ask for, and an answer younger than KeptSeconds is
        // shown at once. `kept` may be the end of the list in the first case, so it's read only if
        // there is a month.
        if (!self->Period() || (kept != self->kept_.end() && TimeUtil::Uptime() - kept->time < KeptSeconds)) {
            self->ShowRows(self->Period() ? RankingPtr(kept->answer) : nullptr);
            co_return;
        }
        // An indicator from an interrupted Fetch is kept, so it doesn't flicker while the wheel
        // turns.
        if (!self->loading_) self->loading_ = ShowCenterLoading(true);
        co_await engine::Seconds(ConnectWaitSeconds);
        auto const task = self->Request();
        // True if the screen still exists, is open and shows the choice that was asked for.
        // Otherwise a slow answer could replace the rows of a newer choice.
        auto const isWanted = [self, asked = self->now_] { return self && self->IsOpen() && self->now_ == asked; };
        AskServer(
            task,
            [self, answer = &task->answer, isWanted] {
                if (!isWanted()) return;
                // Keep files the answer under now_, which is right only because isWanted has just
                // confirmed that now_ is what was asked for. The new entry is at the back.
                self->Keep(*answer);
                self->ShowRows(self->kept_.back().answer);
            },
            [self, isWanted] {
                // A failure counts as no ranking and isn't cached, so choosing it again sends a
                // new request.
                if (isWanted()) self->ShowRows(nullptr);
            });
    }
    void Keep(const MonthlyRanking& answer) {
        // Removes an outdated answer for the same choice, so there's at most one entry for it and
        // the search in Fetch can't find the old one.
        std::erase_if(kept_, [&](auto& kept) { return kept.choice == now_; });
        // Entries are added at the back, so the first is the oldest. With 20 kept, one goes before
        // the new one is added, and there are 20 again.
        if (std::ssize(kept_) >= KeptMost) kept_.erase(kept_.begin());
        kept_.push_back({now_, TimeUtil::Uptime(), std::make_shared<MonthlyRanking>(answer)});
    }
    void ChooseSeason() {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        std::vector<std::string> texts;
        // The texts keep the order of the months, so the index that comes back from the dialog can
        // be used as Choice::period.
        for (auto const& period : Info().PeriodList(Periods()))
            texts.push_back(
                ConvertTime::GetLocalPeriod(period.beginTime, period.endTime, ConvertTime::FORMAT::TIME_DATE_LONG));
        auto const decide = [self = Ref(this)](int index) {
            // The screen may be gone when the player decides, and the same month again needs no
            // reload. Unlike a press on a tab, this keeps the class.
            if (self && index != self->now_.period)
                self->ChangeRanking({self->now_.type, self->now_.classIndex, index});
        };
        DrumrollDialog::Create(std::move(texts), now_.period, {}, {}, decide, Text("Ranking_0303"));
    }

    static constexpr float Top = 170, TopBelowTabs = 122;
    // Counted from the last choice, because a newer one stops the wait and starts it again.
    static constexpr float ConnectWaitSeconds = 1;
    // Five minutes, measured in uptime, so changing the device's clock has no effect.
    static constexpr double KeptSeconds = 300;
    static constexpr int KeptMost = 20;
    Ref<DrumrollScrollManager> menu;
    Ref<TabList> tabs;
    Ref<SimpleScrollViewUI> list;
    Ref<engine::Label> title, term, notice, noRanking;
    Ref<engine::Button> seasonButton;
    decltype(RankingPeriodListTask()) periods_;
    // The request made while opening; null if the type had no months. Later requests are local to
    // Fetch.
    RankingTask first_;
    Choice now_;
    std::vector<Kept> kept_;  // cached answers, the oldest first
    engine::RunningRoutine changing_;
    std::shared_ptr<void> loading_;  // shows the indicator until the rows are loaded
};

// These types belong to classes that are defined elsewhere, so just the functions that return them
// are declared here.
const engine::ComponentType& BattleCampaignType();
const engine::ComponentType& RankRecordRowType();
const engine::ComponentType& SpecialWinRewardType();
// Links names to the types of this group of screens: `components` by the name of a part,
// `templates` by the path of a layout. Several layouts may share a type, as the two with
// BattleCampaignType do. The entries hold addresses, so the functions must return references to
// lasting objects.
ScreenRows RankingRows() {
    using engine::TypeOf;
    return {.components = {{"MasterMenu", &TypeOf<MasterMenu>()},
                           {"MyPageBattleCampaign", &BattleCampaignType()},
                           {"MyPageSpecialWinRewardDialog", &SpecialWinRewardType()},
                           {"RankingItem", &TypeOf<RankingItem>()},
                           {"RankRecordRow", &RankRecordRowType()}},
            .templates = {{"UI/Common/masterMenu", &TypeOf<MasterMenu>()},
                          {"UI/Common/rankRecords", &TypeOf<SimpleScrollViewUI>()},
                          {"UI/Common/specialWinReward", &SpecialWinRewardType()},
                          {"UI/Ranking", &TypeOf<RankingUI>()},
                          {"UI/layoutParts/WinCampaign", &BattleCampaignType()},
                          {"UI/layoutParts/WinRewardButtons", &BattleCampaignType()},
                          {"UI/layoutParts/WinRewardStatus", &TypeOf<engine::Label>()}}};
}
}  // namespace quivel

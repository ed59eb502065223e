// The screen of the battle pass: the season, the player's level, and all rewards.
#include <algorithm>

#include "engine/core/templates.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/game_assets.h"
#include "game/ui/label_define.h"
#include "game/ui/ui_gauge.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/grouped_number.h"
#include "net/ask_server.h"
#include "screens/battle_pass/battle_pass_contents.h"
#include "screens/battle_pass/dialogs.h"
#include "screens/missions/open_missions.h"
#include "screens/other/first_tips.h"
#include "screens/rows.h"
#include "screens/shared/answered_screen.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;
using Prefs = PlayerPrefsWrapper;

namespace {
// The upper part of the screen. Initialize runs again after each refresh, while Update rewrites
// only the time.
class BattlePassHeader : public engine::Component {
public:
    void Initialize(const BattlePassInfo& info) {
        auto const& gauge = info.BattlePassGaugeInfo;
        seasonName->text = info.SeasonName;
        seasonTime->color = LabelDefine::TEXT_COLOR_ORANGE;
        // The period of the season is only the fallback: if the answer has an end to count down
        // to, the Update call below replaces it at once with the remaining time.
        seasonTime->text =
            Text("BattlePass_0001",
                 {ConvertTime::GetLocalPeriod(info.StartDate, info.EndDate, ConvertTime::FORMAT::TIME_DATE_LONG)});
        until_ = info.Until;
        Update();
        // The normal icon stands for a player who can still buy the premium pass.
        passIcon->spriteName = info.CanPurchase ? "icon_battlepass_normal" : "icon_battlepass_premium";
        weeklyPoint->text = GroupedNumber(gauge.WeeklyBattlePassPoint) + "/" + GroupedNumber(gauge.WeeklyLimitPoint);
        levelGauge->SetValue(gauge.CurrentGaugeValue());
        nextLevelTitle->text = Text("BattlePass_0009");
        nextLevelPoint->text = GroupedNumber(gauge.NextLevelRequiredPoint());
        level->text = std::to_string(gauge.CurrentLevel);
        missionButton->onClick.Set([] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            OpenMissions(MissionViewTab::BattlePassMission);
        });
    }
    void Update() override {  // counts down
        if (until_) seasonTime->text = ConvertTime::GetRemainingTime(std::chrono::seconds(until_->Second()));
    }
    void Fields(engine::Binder& b) override {
        b("seasonName", seasonName), b("seasonTime", seasonTime), b("passIcon", passIcon), b("level", level);
        b("levelGauge", levelGauge), b("nextLevelTitle", nextLevelTitle), b("nextLevelPoint", nextLevelPoint);
        b("weeklyPoint", weeklyPoint), b("missionButton", missionButton);
    }

private:
    Ref<engine::Label> seasonName, seasonTime, level, nextLevelTitle, nextLevelPoint, weeklyPoint;
    Ref<engine::Sprite> passIcon;
    Ref<UIGauge> levelGauge;
    Ref<engine::Button> missionButton;
    // Empty if there is nothing to count down to. Then the period stays on screen.
    std::optional<RemainTime> until_;
};

// The screen itself. Ask stores the task, AddFiles reads its answer to name the pictures and order
// the card faces, IsReady holds the screen back until the faces are made, and Show fills it. From
// then on ViewUpdate fetches new answers, after a purchase or at the end of the season.
class BattlePass : public AnsweredScreen {
public:
    bool IsUseCommonBackground() override { return true; }
    void onFirstStart() override {
        IsShowFooterMenu = true;
        Ui().CreateTopBar(gameObject(), Text("BattlePass_0012"), ViewScene::MyPage);
        premiumButton->onClick.Set([this] {
            Ui().PlaySe(SeType::SYS_BTN_DECIDE);
            // Reads the season at the press, because a refresh may have replaced `info_` since the
            // handler was set.
            BattlePassPurchaseDialog::Create(Refresher(), info_->answer.SeasonId);
        });
        UIBase::onFirstStart();
    }
    // Asks the server again if the season ends while the screen is open.
    void onMove() override {
        AnsweredScreen::onMove();
        // `isShown_` has to be tested first: it becomes true only in Show, when `info_` has its
        // answer. Before Ask, `info_` is null.
        if (!isShown_ || !info_->answer.Until || info_->answer.Until->Second() > 0 || TimeUtil::Uptime() < askAgain_)
            return;
        // Sets the earliest time for the next try: asked at an uptime of 100, not again before
        // 110. Otherwise each further move would send a request until an answer with a new end
        // arrives.
        askAgain_ = TimeUtil::Uptime() + 10;
        ViewUpdate();
    }
    void onClose() override {
        // From here on a late answer or the end of the tips does nothing, since both callbacks
        // test this flag.
        isShown_ = false;
        AnsweredScreen::onClose();
    }
    void Fields(engine::Binder& b) override {
        b("poster", poster), b("header", header), b("premiumButton", premiumButton), b("contents", contents);
        b("cardPool", cardPool);
    }

private:
    // `isFetch` is false for the list of files to load and true for getting the loaded texture.
    // The season's id is in the name, so each season has its own poster.
    std::string Poster(bool isFetch) const {
        return GetAssetTypePath(std::to_string(info_->answer.SeasonId) + "_battle_pass_poster",
                                AssetLoadPathType::BattlePass, isFetch);
    }
    // Keeps the task in `info_` as well as returning it, since the other methods read the answer
    // from there.
    std::vector<TaskPtr> Ask() override { return {info_ = BattlePassInfoTask()}; }
    void AddFiles(Names& files) override {
        std::vector<int> ids;
        for (auto const& track : info_->answer.BattlePassRewardInfos)
            for (auto const& reward : track) {
                auto const& goods = reward.UserGoodsData;
                // Cards are shown as faces from the pool. Repeated ids are kept, so that every
                // card reward has a face of its own.
                if (goods.GoodsType == UserGoods::Type::Card) ids.push_back(int(goods.Id));
                if (auto path = GetRewardResourcePath(goods, false); !path.empty()) files.push_back(std::move(path));
            }
        files.push_back(Poster(false));
        // Begins making the faces now, while the pictures load. Show must not run before they are
        // done, which IsReady sees to.
        cardPool->Initialize(std::move(ids));
    }
    bool IsReady() const override { return cardPool->IsReady(); }
    void Show() override {
        poster->mainTexture = GameAssets::Load<engine::Texture>(Poster(true));
        ShowPlayer();
        // Must come before `appeal` is called, because that does nothing while the flag is false.
        isShown_ = true;
        int const season = info_->answer.SeasonId;
        // May run much later, when the tips are over. By then the screen may be closed or gone,
        // hence both tests.
        auto const appeal = [self = Ref(this)] {
            if (self && self->isShown_) self->CheckPremiumPassAppeal();
        };
        constexpr int TIPS_INVALID_SEASON = 1;
        // The tips appear once per season, and not at all in season 1. Without them the
        // advertisement is checked right away, otherwise after them, so that the two don't
        // overlap.
        if (season == TIPS_INVALID_SEASON || season == Prefs::GetValue(Prefs::BATTLE_PASS_LAST_TIPS_LEASON))
            return appeal();
        Prefs::SetValue(Prefs::BATTLE_PASS_LAST_TIPS_LEASON, season);
        Ui().StartFirstTips({FirstTips::BattlePathSeason}, appeal);
    }
    // Everything that depends on the player's progress or purchase. Show uses it at first,
    // ViewUpdate for a new answer within the same season. The poster and the faces stay as they
    // are.
    void ShowPlayer() {
        auto const& info = info_->answer;
        premiumButton->gameObject().SetActive(info.CanPurchase);
        header->Initialize(info);
        contents->Initialize(info, *cardPool);
    }
    // The premium pass is advertised once per season at each of these levels.
    void CheckPremiumPassAppeal() {
        auto const& info = info_->answer;
        int const now = info.BattlePassGaugeInfo.CurrentLevel;
        bool const isNewSeason = Prefs::GetValue(Prefs::PREMIUM_PASS_APPEAL_LAST_SEASON) != info.SeasonId;
        // In a new season the stored level belongs to the old one and must not count, so the
        // search starts from 0 again.
        int const last = isNewSeason ? 0 : Prefs::GetValue(Prefs::PREMIUM_PASS_APPEAL_LAST_LEVEL);
        // Looks for a level passed since the last time. With levels 10 and 30, a last level of 12
        // and a current one of 31, the 30 matches. A jump from 5 to 35 passes both but still opens
        // just one dialog.
        if (!info.CanPurchase ||
            !std::ranges::any_of(info.PremiumPassAppealLevel, [&](int level) { return last < level && level <= now; }))
            return;
        // Season and level are saved together, as the level means nothing without its season. The
        // player's own level is stored, 31 in the example, so that 30 doesn't match again.
        Prefs::SetValue(Prefs::PREMIUM_PASS_APPEAL_LAST_SEASON, info.SeasonId);
        Prefs::SetValue(Prefs::PREMIUM_PASS_APPEAL_LAST_LEVEL, now);
        BattlePassAppealDialog::Create(info, Refresher());
    }

    // Given to the dialogs, which may call it after the screen has closed. Then it does nothing.
    std::function<void()> Refresher() {
        return [self = Ref(this)] {
            if (self && self->IsOpen()) self->ViewUpdate();
        };
    }
    // Fetches the pass again without reopening the screen, and leaves the old state on display
    // until the answer is there.
    void ViewUpdate() {
        auto const task = BattlePassInfoTask();
        // The weak pointer keeps the callback from owning its own task. It is locked without a
        // test, so the task must still be alive when the callback runs.
        auto show = [self = Ref(this), answer = std::weak_ptr(task)] {
            if (!self || !self->isShown_) return;
            auto const now = answer.lock();
            // A new season goes through the whole opening again, with its files and faces. Within
            // a season, swapping the answer is enough.
            if (now->answer.SeasonId != self->info_->answer.SeasonId) return self->onOpen();  // it has other pictures
            self->info_ = now;
            self->ShowPlayer();
        };
        AskServer(task, std::move(show), {});
    }

    Ref<engine::Picture> poster;
    Ref<BattlePassHeader> header;
    Ref<engine::Button> premiumButton;
    Ref<BattlePassContents> contents;
    Ref<BattlePassCardPool> cardPool;
    decltype(BattlePassInfoTask()) info_;
    bool isShown_ = false;
    // The uptime before which onMove doesn't ask again. At 0, the first try is free.
    double askAgain_ = 0;
};
}  // namespace

// The appeal dialog and its plate are in an unnamed namespace of their own file, so TypeOf can't
// name them here. Their types come through functions.
const engine::ComponentType& BattlePassAppealDialogType();
const engine::ComponentType& BattlePassAppealItemPlateType();
const engine::ComponentType& BattlePassProductDetailDialogType();
const engine::ComponentType& BattlePassPurchaseDialogType();
const engine::ComponentType& BattlePassPurchaseProductViewType();

ScreenRows BattlePassRows() {
    using engine::TypeOf;
    // Components are listed by name, templates by path. A path must be the same string that the
    // code opens, as FillDialog does for the appeal dialog.
    return {
        .components = {{"BattlePassAppealItemPlate", &BattlePassAppealItemPlateType()},
                       {"BattlePassAppealRewardItem", &TypeOf<BattlePassAppealRewardItem>()},
                       {"BattlePassCardPool", &TypeOf<BattlePassCardPool>()},
                       {"BattlePassContents", &TypeOf<BattlePassContents>()},
                       {"BattlePassHeader", &TypeOf<BattlePassHeader>()},
                       {"BattlePassPurchaseProductView", &BattlePassPurchaseProductViewType()},
                       {"BattlePassRewardItem", &TypeOf<BattlePassRewardItem>()},
                       {"BattlePassUnitData", &TypeOf<BattlePassUnitData>()}},
        .templates = {{"UI/BattlePass", &TypeOf<BattlePass>()},
                      {"UI/layoutParts/BattlePass/BattlePassAppealDialog", &BattlePassAppealDialogType()},
                      {"UI/layoutParts/BattlePass/DialogBattlePassProductDetail", &BattlePassProductDetailDialogType()},
                      {"UI/layoutParts/BattlePass/DialogBattlePassPurchase", &BattlePassPurchaseDialogType()}}};
}
}  // namespace quivel

// The matchmaking screen. It shows the player's leader, and their rank or the current series. The player can cancel
// until an opponent is found. Then the battle loads.
#include "engine/ui/controls.h"
#include "framework/assets/asset_paths.h"
#include "framework/assets/resources_manager.h"
#include "framework/data/numbers.h"
#include "game/formats/class_info.h"
#include "game/formats/format_behavior.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/battle_chart.h"
#include "game/widgets/grouped_number.h"
#include "masterdata/player_records.h"
#include "masterdata/player_static_data.h"
#include "net/matching/matching.h"
#include "net/requests/arena/arena_data.h"
#include "screens/rows.h"
#include "screens/shared/texts.h"

namespace quivel {
namespace {
using battle::BattleType;
using engine::Ref;
using Me = PlayerStaticData;

// ---- the player's rank in this format

class RankIcon {
public:
    // The rank is read before the load starts, so the path that is loaded and the path that is
    // fetched belong to the same rank even if the player's data changes in between.
    void Show(Ref<engine::Picture> picture) {
        auto const name = TwoDigits(Me::UserRank(Data::CurrentFormat()));
        // Takes away the old icon at once, so that the picture doesn't show an earlier rank while
        // the new file loads.
        picture->mainTexture = nullptr;
        // The same name gives two paths: the one made with false goes to the load, and the one
        // made with true is used to fetch the texture afterwards. The callback holds its own
        // reference to the picture and tests it, because the picture may be gone when the load
        // ends.
        files_.Load({GetAssetTypePath(name, AssetLoadPathType::RankIcon_L, false)}, [picture, name] {
            auto const path = GetAssetTypePath(name, AssetLoadPathType::RankIcon_L, true);
            if (picture) picture->mainTexture = GameAssets::Load<engine::Texture>(path);
        });
    }

private:
    AssetGroup files_;
};

// The view for a ranked battle outside a series. RankMatchUI::ShowRank activates it and then calls
// UpdateStatusWithLoad, which reads everything from the player's data for the current format.
class RankMatchUI_RankGage : public engine::Component {
public:
    void UpdateStatusWithLoad() {
        auto const format = Data::CurrentFormat();
        bool const isMaster = Me::IsMasterRank(format), isGrand = Me::IsGrandMasterRank(format);
        // The top depends on whether the grand master ranks are available. With them it is the
        // maximum rank; without them every master is already at the top.
        bool const hasGrand = UserRank::IsGrandMasterAvailability, isTop = hasGrand ? Me::IsMaxRank(format) : isMaster;
        // inRank is what the player has gained within the present rank, and next is what remains
        // until the following one. Together they make the full length of the gauge.
        int const inRank = Me::UserBattlePointEachRank(format), next = Me::UserNextRankExp(format);
        BattlePointTitleLabel->text = Text(isMaster ? "Common_0048" : "Common_0047");
        // Three cases. A master who is not yet a grand master, while those ranks are available,
        // sees the points within the rank. Any other master sees master points. Everyone else sees
        // battle points.
        BattleRateLabel->text = GroupedNumber(hasGrand && isMaster && !isGrand ? inRank
                                              : isMaster                       ? Me::UserMasterPoint(format)
                                                                               : Me::UserBattlePoint(format));
        // A grand master below the maximum rank gets no gauge, though the labels further down stay
        // visible, because those depend on isTop alone.
        RankMatchGage->gameObject().SetActive(!isTop && !isGrand);
        // With 150 points gained and 50 to go, the gauge stands at 150 / 200 = 0.75. When both are
        // 0 it is set to 0, which avoids a division by zero.
        RankMatchGage->SetValue(inRank + next > 0 ? float(inRank) / float(inRank + next) : 0);
        NextNumLabel->text = Me::IsMaxRank(format) ? "-" : GroupedNumber(next);
        _nextRankTitleLabel->text = Text("Battle_0206");
        // The loop goes over pointers to the members, so both labels are switched together without
        // copying the references.
        for (auto* const label : {&NextNumLabel, &_nextRankTitleLabel}) (*label)->gameObject().SetActive(!isTop);
        icon_.Show(RankIconTex);
    }
    void Fields(engine::Binder& b) override {
        b("pointTitle", BattlePointTitleLabel), b("points", BattleRateLabel), b("gauge", RankMatchGage);
        b("nextTitle", _nextRankTitleLabel), b("nextPoints", NextNumLabel), b("rankIcon", RankIconTex);
    }

private:
    Ref<engine::Label> BattlePointTitleLabel, BattleRateLabel, NextNumLabel, _nextRankTitleLabel;
    Ref<engine::ProgressBar> RankMatchGage;
    Ref<engine::Picture> RankIconTex;
    RankIcon icon_;
};

// The view for a promotion series: how many matches it has, how many wins it takes, and the
// results so far. ShowRank calls it only when the rank has a series and the player is in one.
class RankMatchUI_RankUp : public engine::Component {
public:
    void UpdateStatusWithLoad(const RankInfo& rank) {
        auto const format = Data::CurrentFormat();
        // Two counts share a name here. The one in the player's record says how many matches of
        // the series have been played, while rank.match_count says how long the series is.
        int const played = Me::RankRecord(format).user_promotion_match.match_count;
        info->text = Text("Battle_0415", {rank.match_count, rank.necessary_win});
        std::vector<bool> results;
        // Collects one result for each match played, oldest index first. In a series of 5 with 2
        // played, the chart gets the length 5 and two results, so it can tell the open matches
        // from the lost ones.
        for (int i = 0; i < played; ++i) results.push_back(Me::UserPromotionIsWin(format, i));
        BattleChart->Show(rank.match_count, results);
        icon_.Show(RankIconTex);
    }
    void Fields(engine::Binder& b) override {
        b("chart", BattleChart), b("rankUpInfo", info), b("rankUpIcon", RankIconTex);
    }

private:
    Ref<BattleChartUI> BattleChart;
    Ref<engine::Label> info;
    Ref<engine::Picture> RankIconTex;
    RankIcon icon_;
};

// ---- the screen

struct TitleRow {
    BattleType type;
    // The first two are text ids and the last is a sprite name. An empty ofDraft adds nothing to
    // the title, and an empty icon hides the icon.
    std::string_view name, ofDraft, icon;
};
// ShowTitle searches this table by type, so the order of the rows doesn't matter, but only the
// first row of a type would be found. A new battle type needs a row here, or its title stays as it
// was.
constexpr TitleRow titles[] = {
    {BattleType::FreeBattle, "MyPage_0010", "", ""},
    {BattleType::RankBattle, "MyPage_0011", "", ""},
    {BattleType::TwoPick, "Battle_0004", "", "icon_2pick"},
    {BattleType::ColosseumNormal, "Colosseum_0001", "", ""},
    {BattleType::ColosseumTwoPick, "Colosseum_0001", "Colosseum_0105", ""},
    {BattleType::ColosseumHof, "Colosseum_0001", "", ""},
    {BattleType::ColosseumWindFall, "Colosseum_0118", "", ""},
    {BattleType::Sealed, "BattleName_Sealed", "", "icon_sealed_s"},
    {BattleType::Competition, "Competition_0006", "", ""},
};

// Opening the screen fills in the title, leader and rank, but the search for an opponent waits for
// the leader's pictures. The chain is ShowLeader, the end of the load, OnReadyViewScene, then
// StartMatching. From then on Update follows _matchingInstance and decides what the player can see
// and press.
class RankMatchUI : public UIBase {
public:
    bool IsUseCommonBackground() override { return true; }
    void onFirstStart() override {
        IsShowFooterMenu = false;
        UIBase::onFirstStart();
        MatchLabel->text = Text("Battle_0408");
        CancelButton->onClick.Set([this] {
            Ui().PlaySe(SeType::SYS_BTN_CANCEL_TRANS);
            // The search exists only after StartMatching has run, so it is tested before use.
            if (_matchingInstance) _matchingInstance->QuitMatching(true);
        });
    }
    void onOpen() override {
        UIBase::onOpen();
        // Both start hidden, because at this point the pictures are still to be loaded. Update
        // shows the button once a search is running.
        CancelButton->gameObject().SetActive(false);
        MatchLabel->gameObject().SetActive(false);
        ShowTitle();
        ShowLeader();
        ShowRank();
    }
    void onClose() override {
        UIBase::onClose();
        // Gives back the leader's files and closes the matching view that StartMatching put up.
        files_.Release();
        Ui().LoadingViews().CloseInSceneMatching();
    }
    // Asks for the state of the search in every frame. While it runs, the cancel button is
    // visible; as soon as the matching data is ready, the button goes and the message takes its
    // place, so the two are not shown together.
    void Update() override {
        bool const isFound = _matchingInstance && _matchingInstance->GetMatchingDataReady();
        CancelButton->gameObject().SetActive(_matchingInstance && !isFound);
        MatchLabel->gameObject().SetActive(isFound);
    }
    void Fields(engine::Binder& b) override {
        b("CancelButton", CancelButton), b("MatchLabel", MatchLabel), b("CharacterTex", CharacterTex);
        b("TitleLabel", TitleLabel), b("titleIcon", titleIcon), b("titleFormat", titleFormat);
        b("formatLabel", _formatLabel), b("formatIcon", _formatIcon);
        b("classInfo", _classInfoParts), b("classLevelIcon", RankIconTex), b("classLevel", LevelLabel);
        b("nextExp", NextExpLabel), b("nextExpTitle", nextExpTitle), b("expGauge", ExpGage);
        b("rankGage", rankGageObj), b("rankUp", rankUpObj);
    }

private:
    static DataMgr& BattleData() { return GameMgr::GetIns()->GetDataMgr(); }
    void ShowTitle() {
        // The result is the end of the table when no row has this type, so it must be compared
        // with the end before it is read.
        auto const* const title = std::ranges::find(titles, BattleData().Next.Kind, &TitleRow::type);
        if (title != std::end(titles)) {
            TitleLabel->text = Text(title->name);
            bool const isChaos = Data::ArenaData->ColosseumData.Rule == ArenaColosseum::eRule::TwoPickChaos;
            // Only a row with ofDraft gets a second part. ColosseumTwoPick becomes the text of
            // Colosseum_0001, a space, and then either Colosseum_0105 or, under the TwoPickChaos
            // rule, Chaos_FormatName.
            if (!title->ofDraft.empty()) TitleLabel->text += " " + Text(isChaos ? "Chaos_FormatName" : title->ofDraft);
            titleIcon->spriteName = title->icon;
        }
        // Tests the sprite itself and not the table row, so this also works for a type that has no
        // row.
        titleIcon->gameObject().SetActive(!titleIcon->spriteName.empty());
        bool const hasFormat = !BattleData().Next.Is(battle::BattleTraits::NoFormat);
        titleFormat->SetActive(hasFormat);
        if (!hasFormat)  // centred, because it is alone on its plate
            for (auto* const part : {&TitleLabel->gameObject(), &titleIcon->gameObject()})
                part->SetLocalPosition(part->LocalPosition() - engine::Vec3(0, 18, 0));
        auto const& format = FormatBehaviorManager::GetDefaultBehaviour(Data::CurrentFormat());
        _formatLabel->text = format.Name();
        _formatIcon->spriteName = format.SmallIconSpriteName();
    }
    void ShowLeader() {
        auto const leader = SideLeader(BattleData().Next.Player);
        _classInfoParts->InitByCharaPrm(leader.Chara());
        auto const& prm = PlayerHoldings::Current().GetClassPrm(leader.ClassId());
        // Turns the stored level and experience of the class into what the labels need: the level,
        // the experience still required, and the ratio for the gauge.
        auto const exps = CharacterExps::GetClassCharacterExps(prm.ClassCharaLv, prm.ClassCharaExp);
        LevelLabel->text = std::to_string(exps.ClassLv);
        nextExpTitle->text = Text("Battle_0205");
        NextExpLabel->text = GroupedNumber(exps.ExpRequiredInLvUp);
        ExpGage->SetValue(exps.ExpRatioInCurrentLv);
        // Builds both paths in a fixed order, the leader's picture first and the class icon
        // second, and the callback below relies on those positions. The names are captured by
        // value, because the lambda is used again after ShowLeader has returned.
        auto const paths = [skin = std::to_string(leader.SkinId()), clan = TwoDigits(leader.ClassId())](bool isFetch) {
            return std::vector{GetAssetTypePath(skin, AssetLoadPathType::ClassCharaBase, isFetch),
                               GetAssetTypePath(clan, AssetLoadPathType::ClassCharaIconLevel, isFetch)};
        };
        // Matching must not start before the pictures are in place, so it hangs on the end of this
        // load. The screen can close during the load or before the view is ready, which is why
        // self is tested in both callbacks.
        files_.Load(paths(false), [self = Ref(this), paths] {
            if (!self) return;
            self->CharacterTex->mainTexture = GameAssets::Load<engine::Texture>(paths(true)[0]);
            self->RankIconTex->mainTexture = GameAssets::Load<engine::Texture>(paths(true)[1]);
            Ui().OnReadyViewScene(true, [self] {
                if (self) self->StartMatching();
            });
        });
    }
    void ShowRank() {
        auto const format = Data::CurrentFormat();
        bool const isRanked = BattleData().Next.Is(battle::BattleTraits::Ranked);
        // The rank is looked up only for ranked battles. A null rank makes isSeries false, and
        // then neither view is filled for an unranked battle.
        auto const* const rank = isRanked ? Me::GetRankInfo(format, Me::UserRank(format)) : nullptr;
        // The rank must define a series and the player's record must say that one is running. The
        // test of the pointer comes first because the next one reads through it.
        bool const isSeries = rank && rank->match_count > 0 && Me::RankRecord(format).user_promotion_match.is_promotion;
        // At most one of the two views is active: the series if there is one, the gauge for other
        // ranked battles, and neither for the rest.
        rankGageObj->gameObject().SetActive(isRanked && !isSeries);
        rankUpObj->gameObject().SetActive(isSeries);
        if (isSeries)
            rankUpObj->UpdateStatusWithLoad(*rank);
        else if (isRanked)
            rankGageObj->UpdateStatusWithLoad();
    }
    // Runs from the callback of OnReadyViewScene. Storing the search in _matchingInstance is what
    // makes Update show the cancel button.
    void StartMatching() {
        Ui().LoadingViews().CreateInSceneMatching(true, true);
        _matchingInstance = Matching::Begin(BattleData().Next.Kind, BattleData().GetSelectDeckId());
    }
    Ref<engine::Button> CancelButton;
    Ref<engine::Label> MatchLabel, TitleLabel, _formatLabel, LevelLabel, NextExpLabel, nextExpTitle;
    Ref<engine::Picture> CharacterTex, RankIconTex;
    Ref<engine::Sprite> titleIcon, _formatIcon;
    Ref<engine::GameObject> titleFormat;
    Ref<ClassInfoParts> _classInfoParts;
    Ref<engine::ProgressBar> ExpGage;
    Ref<RankMatchUI_RankGage> rankGageObj;
    Ref<RankMatchUI_RankUp> rankUpObj;
    // Empty until StartMatching; Update and the cancel button both depend on it.
    Ref<Matching> _matchingInstance;
    // Holds the leader's picture and class icon from ShowLeader until onClose. The rank icons have
    // groups of their own in the two rank views.
    AssetGroup files_;
};
}  // namespace

ScreenRows MatchingRows() {
    using engine::TypeOf;
    // The two rank views are registered as components, and the screen itself as the type for its
    // template.
    return {.components = {{"RankMatchUI_RankGage", &TypeOf<RankMatchUI_RankGage>()},
                           {"RankMatchUI_RankUp", &TypeOf<RankMatchUI_RankUp>()}},
            .templates = {{"UI/RankMatch", &TypeOf<RankMatchUI>()}}};
}
}  // namespace quivel

// Home: who the player is, and the way to the cards.
#include <array>

#include "engine/ui/controls.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "framework/toolbox.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/panels/notificaton_animation.h"
#include "game/player/data_mgr.h"
#include "game/prefab_mgr.h"
#include "game/settings/setting_base.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/convert_time.h"
#include "masterdata/player_records.h"
#include "masterdata/player_static_data.h"
#include "net/engine/network_manager.h"
#include "net/requests/home/home_tasks.h"
#include "screens/battle/lessons.h"
#include "screens/decks/confirm/practice.h"
#include "screens/decks/deck_list_ui.h"
#include "screens/other/other_menu.h"
#include "screens/shared/common_background.h"
#include "screens/shared/texts.h"

namespace quivel {
namespace {
using engine::Ref;

// The screen with the player's name, currencies, emblem and ranks, and the buttons to the other
// screens. Captions and handlers are set at the first start, while onOpen refreshes the values
// each time and restarts the routine that reports the screen as ready. What is shown per format
// lies in parallel arrays that share the index of formats.
class MyPageUI : public UIBase {
public:
    void Fields(engine::Binder& b) override {
        b("name", name);
        b("crystals", crystals);
        b("rupies", rupies);
        b("rankName", rankNames);
        b("rankPoints", rankPoints);
        b("rankGauge", rankGauges);
        b("format", formatNames);
        b("rankIcon", rankIcons);
        b("emblem", emblem);
        b("cards", cards);
        b("cardsCaption", cardsCaption);
        b("decks", decks);
        b("decksCaption", decksCaption);
        b("menu", menu);
        b("menuCaption", menuCaption);
        b("options", options);
        b("optionsCaption", optionsCaption);
        b("battle", battle);
        b("battleCaption", battleCaption);
        b("puzzles", puzzles);
        b("puzzlesCaption", puzzlesCaption);
        b("lessons", lessons);
        b("lessonsCaption", lessonsCaption);
    }
    // Handlers are attached with Add, so they belong here and not in onOpen, which runs more than
    // once.
    void onFirstStart() override {
        cardsCaption->text = Text("Card_0074");
        decksCaption->text = Text("Home_Decks");
        decks->onClick.Add([] {
            Ui().PlaySe(SeType::SYS_BTN_DECIDE_TRANS);
            ChangeSceneToDeckList(Format::Rotation);
        });
        menuCaption->text = Text("Title_0006");
        menu->onClick.Add([] {
            Ui().PlaySe(SeType::SYS_COMMON_BUTTON);
            MyPageOtherButtons::Open();
        });
        optionsCaption->text = Text("OtherTop_0003");
        options->onClick.Add([] {
            Ui().PlaySe(SeType::SYS_COMMON_BUTTON);
            Dialog::Setting::SettingBase::CreateDialog(Dialog::Setting::SettingBase::Type::NORMAL);
        });
        cards->onClick.Add([] {
            Ui().PlaySe(SeType::SYS_BTN_DECIDE_TRANS);
            Ui().ChangeViewScene(ViewScene::CardAllList);
        });
        battleCaption->text = Text("Battle_Home");
        battle->onClick.Add([] {
            Ui().PlaySe(SeType::SYS_COMMON_BUTTON);
            ChooseDeckForPractice();
        });
        puzzlesCaption->text = Text("Puzzle_Home");
        puzzles->onClick.Add([] {
            Ui().PlaySe(SeType::SYS_BTN_DECIDE_TRANS);
            Ui().ChangeViewScene(ViewScene::PracticePuzzle);
        });
        lessonsCaption->text = Text("Tutorial_Lessons");
        lessons->onClick.Add([] {
            Ui().PlaySe(SeType::SYS_COMMON_BUTTON);
            ChooseLesson();
        });
        // Without a template for the card list the button keeps its place but turns grey, since
        // its handler would have no screen to open.
        if (!IsTemplate("UI/CardAllList")) UIManager::SetObjectToGrey(cards->gameObject(), true);
        UIBase::onFirstStart();
    }
    void onOpen() override {
        UIBase::onOpen();
        Game().GetDataMgr().PracticePuzzleGroupId = 0;  // the puzzles begin with their first group again
        // Shows the values already held, without waiting for the reply to the request below.
        Show();
        // The reply may come after the screen is gone, hence the test of self. Without a
        // maintenance time there is nothing to announce.
        Ui().Run(NetworkManager::Connect(MyPageTask(), [self = Ref(this)](auto&&...) {
            if (!self || !Data::MaintenanceTime) return;
            // Stops an announcement from an earlier opening, so that two routines don't both work
            // on strip_.
            self->notice_.Stop();
            self->notice_ = self->StartRoutine(Announce(self, *Data::MaintenanceTime));
        }));
        // The manager opens this screen more than once on the way: the last time counts.
        ready_.Stop();
        ready_ = StartRoutine(BeReady());
    }
    // Releases the icons that have arrived. If a group is still loading, its callback in Show
    // finds no screen and releases that group itself.
    void OnDestroy() override {
        UIBase::OnDestroy();
        GameAssets::RemoveGroup(rankBundles_);
    }

private:
    // Of a maintenance to come, in a strip above the screen. It goes with the screen.
    static engine::Routine Announce(Ref<MyPageUI> self, DateTime when) {
        // Waits at least half a second and then looks again every half second. If a fade ends
        // after 0.7 seconds, the strip appears after 1 second.
        do co_await engine::Seconds(0.5f);
        while (Ui().isFading());
        // A routine that was stopped never reached its own cleanup at the end, so its strip may
        // still be here.
        if (self->strip_) self->strip_->gameObject().Destroy();
        auto& object = engine::AddChild(self->gameObject(), Ui().Template("notificationAnimation"));
        object.SetLayer(self->gameObject().layer, true);
        object.SetActive(true);
        self->strip_ = *object.GetComponent<NotificatonAnimation>();
        std::vector<NotificatonAnimation::Param> notices(1);
        notices[0] = {NotificatonAnimation::Param::MaintenanceOnHome,
                      Text("System_0044", {ConvertTime::ToLocal(when, ConvertTime::FORMAT::TIME_DATE_LONG)})};
        co_await NotificatonAnimation::Exec(self->strip_, std::move(notices));
        // The strip may have been destroyed with the screen while the notice ran, so it's tested
        // again.
        if (self->strip_) self->strip_->gameObject().Destroy();
    }
    // onOpen stops the previous run before it starts this one. As long as that run is still
    // waiting, it reports nothing, and only the last opening calls OnReadyViewScene.
    static engine::Routine BeReady() {
        co_await engine::NextFrame();
        co_await CommonBackGround::Wait();
        if (Ui().GetUIBase(ViewScene::Title)) {  // it leads here without a change of music or a cleaning up
            Game().GetSoundMgr().Stop_Play_BGM(BgmType::HOME);
            Ui().DestroyView(ViewScene::Title);
        }
        // Comes last, when the background has finished its wait and the title, if there was one,
        // has been removed.
        Ui().OnReadyViewScene();
    }
    void Show() {
        name->text = PlayerStaticData::UserName();
        crystals->text = std::to_string(PlayerStaticData::UserCrystalCount());
        rupies->text = std::to_string(PlayerStaticData::UserRupyCount());
        // The texture may arrive later. The callback holds the picture and not the screen, because
        // the picture is all it needs to find alive.
        PlayerStaticData::UserEmblemTexture().AttachTexture(
            [picture = emblem](auto texture) {
                if (picture) picture->mainTexture = texture;
            },
            int(PlayerStaticData::EmblemTexSize::M));
        auto& ranks = PlayerRecords::Current().RankInfoList;
        std::vector<std::string> bundles;
        for (std::size_t i = 0; i < formats.size(); ++i) {
            int const rank = PlayerStaticData::UserRank(formats[i]);
            // Ranks count from 1 and the list from 0. With 20 ranks, rank 20 reads index 19, while
            // 0 and 21 give an empty name instead of reading outside the list.
            rankNames[i]->text =
                rank > 0 && rank <= std::ssize(ranks) ? Text(ranks[std::size_t(rank - 1)].rank_name) : "";
            ShowPoints(i);
            formatNames[i]->text = Text(i == 0 ? "Common_0154" : "Common_0155");
            // If both formats have the same rank, the path is in the list twice. The same list
            // goes to RemoveGroup later, so loading and releasing stay paired.
            bundles.push_back(IconPath(rank, false));
        }
        GameAssets::LoadGroup(bundles, [self = Ref(this), bundles] {
            // The screen is gone and nobody else knows of this group, so it must be released here.
            if (!self) return GameAssets::RemoveGroup(bundles);
            // The new group is loaded before the old one is released. After the exchange
            // rankBundles_ names the group that the next change or OnDestroy has to release.
            GameAssets::RemoveGroup(std::exchange(self->rankBundles_, bundles));
            for (std::size_t i = 0; i < formats.size(); ++i)
                self->rankIcons[i]->mainTexture =
                    GameAssets::Load<engine::Texture>(IconPath(PlayerStaticData::UserRank(formats[i]), true));
        });
    }
    // How far the player is on the way to the next rank; masters count without an end.
    void ShowPoints(std::size_t i) {
        auto const format = formats[i];
        // UserNextRankExp is what is still missing, so the goal is that plus the points already
        // won. With 30 points and 70 missing, needed is 100, the text is "30 / 100" and the gauge
        // stands at 0.3.
        int const points = PlayerStaticData::UserBattlePointEachRank(format),
                  needed = PlayerStaticData::UserNextRankExp(format) + points;
        // Masters and players at the highest rank have no goal, so they see their master points
        // and no gauge. The test of needed also keeps the division below from dividing by 0.
        bool const isOnTheWay =
            !PlayerStaticData::IsMasterRank(format) && !PlayerStaticData::IsMaxRank(format) && needed > 0;
        rankPoints[i]->text = isOnTheWay ? std::to_string(points) + " / " + std::to_string(needed)
                                         : std::to_string(PlayerStaticData::UserMasterPoint(format));
        rankGauges[i]->gameObject().SetActive(isOnTheWay);
        if (isOnTheWay) rankGauges[i]->SetValue(float(points) / float(needed));
    }
    // The caller passes false for the path that LoadGroup and RemoveGroup take, and true for the
    // path from which the loaded texture is read.
    static std::string IconPath(int rank, bool isFetch) {
        return GetAssetTypePath(TwoDigits(rank), AssetLoadPathType::RankIcon_L, isFetch);
    }

    // The order gives the index its meaning in the arrays below: 0 is Rotation and 1 is Unlimited.
    // Show also chooses the format's caption by it.
    static constexpr std::array formats{Format::Rotation, Format::Unlimited};
    Ref<engine::Label> name, crystals, rupies, cardsCaption, decksCaption, menuCaption, optionsCaption, battleCaption, puzzlesCaption, lessonsCaption;
    std::array<Ref<engine::Label>, 2> rankNames, rankPoints, formatNames;
    std::array<Ref<engine::ProgressBar>, 2> rankGauges;
    std::array<Ref<engine::Picture>, 2> rankIcons;
    Ref<engine::Picture> emblem;
    Ref<engine::Button> cards, decks, menu, options, battle, puzzles, lessons;
    // The group of icons now held, which must be released exactly once. It's empty until the first
    // load has finished.
    std::vector<std::string> rankBundles_;
    // Kept so that a new opening or a new reply can stop the routine before it.
    engine::RunningRoutine ready_, notice_;
    Ref<NotificatonAnimation> strip_;
};
}  // namespace

// MyPageUI is local to this file, so other code can refer to the screen only through this type.
const engine::ComponentType& MyPageType() { return engine::TypeOf<MyPageUI>(); }
}  // namespace quivel

// A run against bosses: the next boss, the player's remaining life and abilities, and the reward box at the end. The
// server stores the run, so the screen always continues from there.
#include "engine/core/templates.h"
#include "engine/tween/tween.h"
#include "framework/assets/asset_paths.h"
#include "game/decks/class_chara_prm.h"
#include "game/decks/last_deck.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/panels/reward_base.h"
#include "game/panels/treasure_box.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/battle_chart.h"
#include "game/widgets/grouped_number.h"
#include "net/ask_server.h"
#include "net/requests/decks/deck_tasks.h"
#include "net/requests/home/rewards_to_show.h"
#include "screens/boss_rush/boss_rush.h"
#include "screens/cards/ui_card_list.h"
#include "screens/decks/confirm/deck_decide_dialogs.h"
#include "screens/home/my_page_menu.h"
#include "screens/other/event_notice.h"
#include "screens/quests/quest_page.h"
#include "screens/quests/quest_start.h"
#include "screens/shared/answered_screen.h"
#include "screens/shared/dressed_screen.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/purchase_reward_dialog.h"

namespace quivel {
using engine::Ref, engine::Vec3;
using Status = BossRushLobbyData::BossRushStatus;

namespace {
std::string Ground(bool isFetch) { return GetAssetTypePath("bg_boss_rush", AssetLoadPathType::Background, isFetch); }
std::string LeaderPicture(const DeckData& deck, bool isFetch) {
    return GetAssetTypePath(std::to_string(deck.GetSkinId(false)), AssetLoadPathType::ClassCharaBase, isFetch);
}
// The common way out: it is used after a finished or retired run and also when the lobby's data
// cannot be had.
void BackToQuests() { UiHost::Get().ChangeViewScene(ViewScene::QuestSelectionPage); }

// The lobby of one run. Ask requests the run, AddFiles names the pictures it needs, and Show fills
// the screen. If an ability is still to be chosen, a panel takes the lobby's place until the
// server has accepted the choice. What the large button does depends on the status of the run.
class BossRushLobby : public AnsweredScreen {
public:
    void Fields(engine::Binder& b) override {
        b("ground", _bgTexture), b("lobby", lobby_), b("run", _animationFromLeft), b("leader", leader_);
        b("life", _lifeLabel), b("maxLife", _maxLifeLabel), b("winCount", _winCountLabel), b("orbs", _orbGrid);
        b("nextBattle", _nextBattleLabel), b("bossPanel", _bossPanel), b("bossPicture", bossPicture_);
        b("bossName", bossName_), b("bossLife", bossLife_), b("bossClass", bossClass_), b("box", _treasureBox);
        b("boxNote", boxNote_), b("rewardPreview", _rewardPreviewButton);
        b("battleButton", _battleButton), b("retire", _retireButton), b("deck", _deckViewButton);
        b("abilityButton", _skillDetailViewButton), b("stage", _stageSelectButton), b("detail", _detailButton);
    }
    void onFirstStart() override {
        IsShowFooterMenu = true;
        Ui().CreateTopBar(gameObject(), Text("BossRush_0001"), ViewScene::QuestSelectionPage, false);
        // Adds the usual sound to a button's action. The battle button is not set up here, because
        // ShowRun gives it a new action for each status.
        auto const onTap = [](engine::Button& button, std::function<void()> run) {
            button.onClick.Set([run = std::move(run)] {
                Ui().PlaySe(SeType::SYS_BTN_DECIDE);
                run();
            });
        };
        onTap(*_deckViewButton, [this] { ShowDeckCards(); });
        onTap(*_skillDetailViewButton, [this] { ShowAbilities(); });
        onTap(*_retireButton, [this] { AskToRetire(); });
        // The handlers call Run() at the time of the tap. They must not keep a reference from now,
        // since base_ is replaced when a new answer arrives.
        onTap(*_bossPanel, [this] { BossRushBossDetailDialog::Create(Run().CurrentBattleBossData()); });
        onTap(*_stageSelectButton, [] { StageSelect::CreateStageSelectDialog(); });
        onTap(*_detailButton, [this] { OpenEventNotice(Run().AnnounceId); });
        onTap(*_rewardPreviewButton, [this] { ShowRewards(); });
        UIBase::onFirstStart();
    }
    void onOpen() override {
        AnsweredScreen::onOpen();
        // Actions that succeed leave the flag set while the screen changes. Without this reset the
        // battle button would stay dead when the lobby is opened again.
        isAsking_ = false;
        // Has its counterpart in onClose, which takes the look off again.
        DressInWood(gameObject());
    }
    // Changes the colours of button texts in dialogs above the lobby, because the buttons look different here.
    void LateUpdate() override {
        // Dialogs can appear at any moment, so the colouring is repeated after each frame, but
        // only while the lobby is open.
        if (!IsOpen()) return;
        for (auto const layer : {UiHost::Layer::Front, UiHost::Layer::System}) ColourPaper(Ui().GetLayer(layer));
    }
    void onClose() override {
        AnsweredScreen::onClose();
        UndressScreen(gameObject());
    }

private:
    // Keeps the task in base_ and hands the same one to the base class, so its answer can be read
    // through Run().
    std::vector<TaskPtr> Ask() override { return {base_ = BossRushLobbyInfoTask()}; }
    // Refers into the answer that base_ holds now, so a reference must not be kept beyond a change
    // of base_.
    const BossRushLobbyData& Run() const { return base_->answer; }
    void GiveUp() override { BackToQuests(); }
    // The same three helpers are called here with false and in Show and ShowBoss with true. A
    // picture added to the screen needs both steps.
    void AddFiles(Names& files) override {
        files = {Ground(false), LeaderPicture(*Run().Deck, false), BossPicture(Run().CurrentBattleBossData(), false)};
    }
    void Show() override {
        if (auto* footer = Ui().Footer()) footer->UpdateCurrentIndex(MyPageMenu::STORY_INDEX);
        _bgTexture->mainTexture = GameAssets::Load<engine::Texture>(Ground(true));
        leader_->mainTexture = GameAssets::Load<engine::Texture>(LeaderPicture(*Run().Deck, true));
        ShowRun();
        // The lobby has been filled by now in either case. With a choice pending it is hidden
        // behind the panel, otherwise it flies in.
        if (Run().NeedAbilityDecideFinish)
            SelectAbility();
        else
            StartRoutine(StartAnimationUI(Ref(*this)));
    }
    // Brings the whole lobby in line with Run(). It is called again after an ability has been
    // chosen, so every part has to be set for each status, including the parts that are empty or
    // grey.
    void ShowRun() {
        auto const& run = Run();
        _lifeLabel->text = Text("BossRush_0020", {run.CurrentLife});
        _maxLifeLabel->text = "/" + std::to_string(run.MaxLife);
        _winCountLabel->text = Text("BossRush_Wins", {run.WinCount});
        // One entry for each battle fought. Two wins and then a defeat give true, true, false. Two
        // wins in a run that goes on give only true, true.
        std::vector<bool> results(std::size_t(run.WinCount), true);
        if (run.Status == Status::FINISH_LOSE) results.push_back(false);
        _orbGrid->Show(int(run.BossDataList.size()), results, run.Status == Status::BATTLE);
        ShowBoss(run.CurrentBattleBossData());
        _nextBattleLabel->text = run.Status == Status::BATTLE ? Text("BossRush_0002", {run.NextBattleCount}) : "";
        _treasureBox->Show(run.TreasureBoxGrade, run.IsAlreadyGetReward);
        boxNote_->text =
            run.IsAlreadyGetReward ? Text("BossRush_BoxTaken") : Text("BossRush_0006", {int(run.BossDataList.size())});
        // Pairs the label of the large button with its action, so the two cannot drift apart when
        // a status is added.
        struct Way {
            std::string text;
            void (BossRushLobby::*go)();
        };
        // Any status other than BATTLE and FINISH_LOSE is treated as a finished run with a reward.
        // Both of these cases lead to ReceiveReward, which itself handles a box that has already
        // been emptied.
        Way const way = run.Status == Status::BATTLE
                            ? Way{Text("BossRush_0017", {run.NextBattleCount}), &BossRushLobby::Fight}
                        : run.Status == Status::FINISH_LOSE ? Way{Text("BossRush_Close"), &BossRushLobby::EndLost}
                        : run.IsAlreadyGetReward            ? Way{Text("BossRush_0019"), &BossRushLobby::ReceiveReward}
                                                            : Way{Text("BossRush_0018"), &BossRushLobby::ReceiveReward};
        _battleButton->gameObject().GetComponentInChildren<engine::Label>(true)->text = way.text;
        // The flag is taken before the action runs, so a second tap does nothing. Fight, EndLost
        // and ReceiveReward rely on this and do not test it. They pass Asked() on, which frees the
        // button again after a failure.
        _battleButton->onClick.Set([this, go = way.go] {
            if (!std::exchange(isAsking_, true)) (this->*go)();
        });
        // Only a run that is still going on can be given up.
        UIManager::SetObjectToGrey(_retireButton->gameObject(), run.Status != Status::BATTLE);
        ColourPaper(gameObject());
    }
    // Takes the picture at once, so its file has to be loaded already, which AddFiles takes care
    // of.
    void ShowBoss(const BossRushLobbyBossData& boss) {
        bossName_->text = boss.Name;
        ClassCharaPrm::SetClassLabelSetting(*bossName_, boss.Class);
        bossLife_->text = std::to_string(boss.Life);
        bossClass_->spriteName = ClassCharaPrm::GetIconSpriteName(boss.Class);
        bossPicture_->mainTexture = GameAssets::Load<engine::Texture>(BossPicture(boss, true));
    }
    // The parts fly in when the screen has faded in.
    static engine::Routine StartAnimationUI(Ref<BossRushLobby> self) {
        // Hidden during the fade, so the parts are not seen in their final places before they fly
        // in.
        self->lobby_->SetActive(false);
        while (Ui().isFading()) co_await engine::NextFrame();
        // Must be active again before FlyIn starts the movements of its parts.
        self->lobby_->SetActive(true);
        self->FlyIn();
    }
    // Each part starts beside its place and moves to where the layout has it. Each takes half a
    // second, with delays that let them overlap: the leader arrives after 0.5 seconds, the run's
    // panel after 0.7 and the battle button after 1.
    void FlyIn() {
        Ui().PlaySe(SeType::SYS_WINDOW_MOVE);
        struct Part {
            engine::GameObject& object;
            float from, delay;
        };
        for (auto const& [object, from, delay] :
             {Part{leader_->gameObject(), 1500, 0}, Part{*_animationFromLeft, -900, 0.2f},
              Part{_battleButton->gameObject(), 500, 0.5f}})
            engine::tween::MoveFrom(
                object,
                {.vector = object.LocalPosition() + Vec3(from, 0, 0), .time = 0.5f, .delay = delay, .isLocal = true});
    }

    // ---- choosing an ability before the next battle
    void SelectAbility() {
        // Stays hidden until StartAnimationUI shows it again after the choice.
        lobby_->SetActive(false);
        auto& panel = engine::MakeTemplate("UI/BossRush/AbilitySelect", &gameObject());
        panel.SetLayer(gameObject().layer, true);
        panel.SetActive(true);
        // Kept so that TakeAbility can remove the panel.
        choice_ = panel;
        auto& choice = panel.NeedComponent<QuestBossRushAbilitySelect>();
        // The panel's two buttons open the same dialogs as those of the lobby, which cannot be
        // reached meanwhile.
        choice.SetButtonCallBack([this] { ShowDeckCards(); }, [this] { ShowAbilities(); });
        // The last argument runs after the server has accepted the ability, not at the tap.
        choice.Init(Run(), [this] { TakeAbility(); });
    }
    // The choice has changed the run on the server, so the run is requested again instead of being
    // changed here. If that fails, the screen is left, since it would show old data.
    void TakeAbility() {
        if (choice_) choice_->Destroy();
        auto const task = BossRushLobbyInfoTask();
        AskServer(
            task,
            [self = Ref(*this), task = std::weak_ptr(task)] {
                // The lobby may be gone by the time the answer comes. The task is held weakly, so
                // the callback does not keep it alive.
                auto const answered = task.lock();
                if (!self || !answered) return;
                // Must come before ShowRun, which reads the new run through base_.
                self->base_ = answered;
                self->ShowRun();
                self->StartRoutine(StartAnimationUI(self));
            },
            BackToQuests);
    }

    // ---- the battle
    void Fight() {
        // Collects everything the battle needs from the run, stores it in the data manager, and
        // then starts the battle against the boss. The order matters, because the start hands over
        // only the boss's AI and class.
        Ui().PlaySe(SeType::SYS_BTN_DECIDE_TRANS);
        auto const& run = Run();
        auto const& boss = run.CurrentBattleBossData();
        // The deck is the one stored with the run, so the player does not choose one here.
        TakeIntoBattle(*run.Deck, DataMgr::BattleType::BossRushQuest);
        auto battle = std::make_shared<BossRushBattleData>();
        battle->QuestStageId = boss.QuestStageId;
        battle->Battle3dFieldID = boss.Battle3dFieldId;
        battle->BgmId = boss.BgmId;
        battle->CharaId = boss.CharacterId;
        battle->EnemyAiId = boss.AI;
        battle->EmblemId = boss.EmblemId;
        battle->DegreeId = int(boss.DegreeId);
        battle->RecoveryPointWhenFinish = boss.RecoveryPoint;
        // The ids of the player's abilities, gathered here for the opponent's AI and used in the
        // start callback below.
        std::vector<int> known;
        for (auto const& one : run.AbilityList) {
            battle->PlayerSkillList.push_back({one.DisplayCardId, one.Name, one.Skill, one.SkillDescText, one.IsFoil});
            known.push_back(one.DisplayCardId);
        }
        // The boss's skill belongs to no card, so it has -1 where the player's abilities have
        // their DisplayCardId.
        battle->EnemySkill = BossRushSpecialSkill{-1, boss.Name, boss.Skill, boss.SkillDescText, false};
        // The number of bosses and the wins so far tell the battle where in the run it stands.
        // With 5 bosses and 2 wins it is the third battle.
        battle->MaxBattleCount = int(run.BossDataList.size());
        battle->CurrentWinCount = run.WinCount;
        // Gives the object away, so battle must not be used after this line.
        Game().GetDataMgr().PrepareBossRush(std::move(battle));
        // The function passed in sets the opponent's values and returns the request that starts
        // the battle. It holds copies of the run and the ids, because it may run when base_ has
        // already changed.
        PlayAgainstQuestOpponent(
            boss.AI, boss.Class,
            [run, known = std::move(known)] {
                auto& next = Game().GetDataMgr().Next;
                // Both places need the boss's life, which comes from the server and not from the
                // class.
                next.Opponent.maxLife = next.Enemy.MaxLife = run.CurrentBattleBossData().Life;
                next.Opponent.specialAbilityIdList = known;  // the AI must take the player's abilities into account
                return BossRushStartTask(run);
            },
            Asked());
    }
    // Makes the failure callback for the requests: it releases the flag so that the buttons work
    // again. It holds a Ref because the lobby may be closed before the request fails.
    std::function<void()> Asked() {
        return [self = Ref(*this)] {
            if (self) self->isAsking_ = false;
        };
    }

    // ---- the end of a run
    void EndLost() {
        // A lost run has no reward to show, so the lobby is left as soon as the server has closed
        // the run.
        Ui().PlaySe(SeType::SYS_BTN_DECIDE);
        AskServer(BossRushLoseFinishTask(), BackToQuests, Asked());
    }
    // Does not take the flag yet, because the player may still cancel. Retire takes it when the
    // red button is pushed.
    void AskToRetire() {
        Ui().OpenDialog({.title = Text("Common_0051"),
                         .text = Text("BossRush_0027"),
                         .isWrapText = true,
                         .layout = DialogButtonLayout::RedBtn_CancelBtn,
                         .button1 = Text("Common_0051"),
                         .onPushButton1 = [self = Ref(*this)] {
                             if (self) self->Retire();
                         }});
    }
    void Retire() {
        // This path does not go through the battle button, so it has to test and take the flag
        // itself.
        if (std::exchange(isAsking_, true)) return;
        AskServer(
            BossRushRetireTask(),
            [] {
                // Uses nothing of the lobby, so it works even if that is already gone. The quests
                // follow when the message is closed, or at once if there is no dialog to wait for.
                auto* const dialog = Ui().CreateConfirmationDialog(Text("BossRush_0030"));
                if (dialog)
                    dialog->OnClose.Add(BackToQuests);
                else
                    BackToQuests();
            },
            Asked());
    }
    // Serves both an unopened box and one that was emptied earlier. The server is asked in both
    // cases, and the callback decides what there is to show.
    void ReceiveReward() {
        Ui().PlaySe(SeType::SYS_BTN_DECIDE);
        auto const task = BossRushReceiveRewardTask();
        AskServer(
            task,
            [self = Ref(*this), raw = task.get()] {
                if (!self) return;
                // The box opens only for new rewards. If they were received before, or the answer
                // is empty, the player goes straight back.
                if (self->Run().IsAlreadyGetReward || raw->answer.empty()) return BackToQuests();
                // The list is built now and copied into the callback, because the box calls back
                // later, when the answer may have been released.
                self->_treasureBox->Open([rewards = RewardsToShow(raw->answer)] {
                    // Leaving is tied to closing this dialog. Without a dialog it happens
                    // immediately, so the player is not left with an opened box.
                    auto* const dialog = RewardBase::CreateDialog(Text("Mail_0021"), rewards);
                    if (dialog)
                        dialog->OnClose.Add(BackToQuests);
                    else
                        BackToQuests();
                });
            },
            Asked());
    }

    // ---- dialogs
    void ShowDeckCards() { UICardList::Open(Run().Deck, {.customize = std::mem_fn(&UICardList::ShowCardsAlone)}); }
    void ShowAbilities() {
        // The number of bosses sets how many slots are shown at least, so empty frames stand for
        // abilities still to be won.
        BossRushLobbyAbilityDetailDialog::Create(Run().AbilityList, int(Run().BossDataList.size()));
    }
    void ShowRewards() {
        std::vector<PurchaseRewardInfo> rewards;
        // Each reward becomes an entry of its own, with its name and number as the heading and a
        // list that holds just this reward. IsGet marks those already received.
        for (auto const& one : Run().RewardList) {
            auto const name = UserGoods::getUserGoodsName(UserGoods::Type(one.Type), one.UserGoodsId);
            rewards.push_back({.PurchaseNthText = Text("Shop_0121", {name, GroupedNumber(one.Num)}),
                               .RewardInfoList = {one},
                               .IsGet = one.IsAlreadyGet});
        }
        PurchaseRewardDialog::Create(
            std::move(rewards),
            {.layout = PurchaseRewardOptions::Layout::TITLE_BOTTOM_LARGE_FONT, .title = Text("MyPage_0081")});
    }

    // Has the exact type of the request, so Run() can read the typed answer without a cast, while
    // Ask returns it as a plain TaskPtr.
    decltype(BossRushLobbyInfoTask()) base_;
    // True while a request that changes the run is under way. The battle button and Retire share
    // it, so a run cannot be given up while its battle is being started.
    bool isAsking_ = false;
    // choice_ is the only one of these not bound in Fields. It is empty until SelectAbility
    // creates the panel.
    Ref<engine::GameObject> choice_, lobby_, _animationFromLeft;
    Ref<engine::Picture> _bgTexture, leader_, bossPicture_;
    Ref<engine::Label> _lifeLabel, _maxLifeLabel, _winCountLabel, _nextBattleLabel, bossName_, bossLife_, boxNote_;
    Ref<engine::Sprite> bossClass_;
    Ref<BattleChartUI> _orbGrid;
    Ref<TreasureBox> _treasureBox;
    Ref<engine::Button> _bossPanel, _battleButton, _retireButton, _deckViewButton, _skillDetailViewButton,
        _stageSelectButton, _detailButton, _rewardPreviewButton;
};

// ---- choosing the deck
void ConfirmDeck(DeckListDialog list, const DeckPtr& deck) {
    // A deck that is not ready ends here, before any confirmation opens.
    if (!IsDeckReady(list, deck)) return;
    auto const shown = CompleteDeckDecideDialog::CreateForSingleDeck(std::move(list), deck, true, [deck] {
        // Runs when the player confirms. The deck is registered for the run first, and only an
        // accepted registration opens the lobby, which needs the deck for its leader picture.
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        AskServer(
            QuestBossRushRegisterDeckTask(deck->GetDeckID(), deck->Format),
            [] { UiHost::Get().ChangeViewScene(ViewScene::BossRushLobby); }, [] {});
    });
    // DecisionUI can be missing, and then there is nothing to adapt.
    if (shown.DecisionUI) shown.DecisionUI->ShowVariant("UI/DeckList/DeckDecisionQuestBossRush");
}
}  // namespace

// With a registered deck the lobby opens directly and done is not called. Otherwise the decks are
// requested, and done is called once the list has been opened or the request has failed.
void EnterBossRush(bool isDeckRegistered, std::function<void()> done) {
    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE_TRANS);
    if (isDeckRegistered) return UiHost::Get().ChangeViewScene(ViewScene::BossRushLobby);
    auto const task = DeckInfoTask(Format::All);
    AskServer(
        task,
        [raw = task.get(), done] {
            // The request covers the decks of all formats, and the list starts with Rotation.
            // Selecting a deck leads to ConfirmDeck, so the run does not begin before the player
            // has confirmed.
            DeckSelectUIDialog::Create(Text("BossRush_0001"), raw->answer, Format::Rotation,
                                       DeckSelectUIDialog::eFormatChangeUIType::UseOtherCategory, true,
                                       [](DialogBase& list, DeckPtr deck) { ConfirmDeck(list, deck); }, {});
            done();
        },
        done);
}

ScreenRows BossRushRows() {
    // Starts from the rows of the ability panels and adds the lobby, so one call registers every
    // screen and dialog of the boss rush.
    auto rows = AbilityRows();
    rows.templates.push_back({"UI/BossRushLobby", &engine::TypeOf<BossRushLobby>()});
    return rows;
}
}  // namespace quivel

// The lobby of a run, for all modes of the arena. It shows the battles, the deck, the leader and the box that gets
// better with each win. One button continues: to the next battle, or at the end to the rewards.
//     auto& lobby = ArenaCommonLobby::Make(gameObject());
//     lobby.Init({.Deck = deck, .BattleResultList = {true, false}, .BattleButtonClickCallback = …, …});
//     lobby.AddButton("retire", Text("Common_0051"), [this] { … });
// The results don't change while the lobby is shown. To update them, make a new lobby, as the screens do whenever they
// open.
#pragma once
#include <functional>
#include <optional>
#include <vector>

#include "engine/ui/controls.h"
#include "framework/assets/resources_manager.h"
#include "game/decks/deck_data.h"
#include "game/panels/treasure_box.h"
#include "game/widgets/battle_chart.h"
#include "net/requests/decks/deck_tasks.h"
#include "net/requests/home/received_reward.h"

namespace quivel {
struct ArenaCommonLobbyInitParam {
    DeckPtr Deck;  // also gives the class and the leader
    int BattleMaxNum = 5;
    std::vector<bool> BattleResultList;               // one for each battle played
    std::function<void()> BattleButtonClickCallback;  // called while battles remain
    std::function<void()> RewardReceiveButtonClickCallback;
    std::optional<int> BattleMaintenanceType;  // the type of maintenance that closes the battles
    bool IsOver = false;                       // the run has ended early, because the player retired or lost too often
    std::vector<int> BoxGradeList;             // starting with 0 wins; if empty, the box gets better with each win
    std::string OwnBoxText, NextBoxText;       // captions of the current box, and of the next one while battles remain
    std::string BattleButtonText;              // if "", the button shows the number of the next battle
    int BattleWinNum() const;
    bool IsBattleLeft() const { return !IsOver && int(BattleResultList.size()) < BattleMaxNum; }
};

class ArenaCommonLobby : public engine::Component {  // "UI/layoutParts/Arena/Lobby"
public:
    static ArenaCommonLobby& Make(engine::GameObject& screen);
    void Init(ArenaCommonLobbyInitParam);
    bool IsReady() const { return isReady_; }  // everything is loaded; until then, an opening screen stays covered

    // For the mode's own buttons. They stand in a row above the leader, starting at the right.
    engine::Button& AddButton(std::string_view name, std::string_view text, std::function<void()> onClick);
    // Adds a button to view the deck and one to share it, and returns the second. code: needed if the deck code isn't
    // made from the deck's own cards.
    engine::Button& AddDeckButtons(std::optional<DeckCodeParam> code = {});
    void SetDecisionButtonToDark(bool isDark);  // disables battles with this deck
    BattleChartUI& Chart() const { return *_battleInfo; }
    TreasureBox& Box() const { return *_treasureBoxInfo; }
    // Opens the box, shows the rewards, and calls `then`. Without `then`, it goes home.
    void ReceiveRewards(std::vector<ReceivedReward>, std::function<void()> then = {});
    // Shows the rewards of a box that is already open.
    static void ShowRewards(std::vector<ReceivedReward>, std::function<void()> then = {});
    static void OpenRetireConfirmDialog(std::function<void()> onRetire);

    void OnDestroy() override { ReleaseLock(); }
    void Fields(engine::Binder&) override;

private:
    void ShowSteps();
    void ShowDeck();
    void ShowLoaded();
    void OnClickDecision();
    void AppearAnimation();
    void ReleaseLock();
    ArenaCommonLobbyInitParam param_;
    engine::Ref<engine::Picture> _charaTexture;
    engine::Ref<engine::GameObject> _mainObjectRoot, _buttonsRoot, cards_;
    engine::Ref<BattleChartUI> _battleInfo;
    engine::Ref<TreasureBox> _treasureBoxInfo;
    engine::Ref<engine::GameObject> step_, buttonOriginal_, winsPlate_, light_;
    engine::Ref<engine::Label> winsLabel_, ownCaption_, _decisionButtonLabel;
    engine::Ref<engine::Button> _decisionButton;
    AssetGroup files_;
    std::optional<int> lock_;
    int buttons_ = 0;
    bool isReady_ = false;
};
}  // namespace quivel

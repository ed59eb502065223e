// The lobby of a run, for every mode of the arena: its battles, the box that grows with each win, the deck, the leader,
// and the one button that leads on: to the next battle, and in the end to what is in the box.
//     auto& lobby = ArenaCommonLobby::Make(gameObject());
//     lobby.Init({.Deck = deck, .BattleResultList = {true, false}, .BattleButtonClickCallback = …, …});
//     lobby.AddButton("retire", Text("Common_0051"), [this] { … });
// Its results don't change while it is shown: make another one, as a screen does whenever it opens.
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
    DeckPtr Deck;  // its class and leader, and its cards along the foot
    int BattleMaxNum = 5;
    std::vector<bool> BattleResultList;               // of those played
    std::function<void()> BattleButtonClickCallback;  // while battles remain
    std::function<void()> RewardReceiveButtonClickCallback;
    std::optional<int> BattleMaintenanceType;  // closes its battles
    bool IsOver = false;                       // although battles remain: he has retired, or lost too often
    std::vector<int> BoxGradeList;             // from 0 wins on; none: a finer box for each win
    std::string OwnBoxText, NextBoxText;       // above his box, and above that of one more win while battles remain
    std::string BattleButtonText;              // "": the number of the next battle
    int BattleWinNum() const;
    bool IsBattleLeft() const { return !IsOver && int(BattleResultList.size()) < BattleMaxNum; }
};

class ArenaCommonLobby : public engine::Component {  // "UI/layoutParts/Arena/Lobby"
public:
    static ArenaCommonLobby& Make(engine::GameObject& screen);
    void Init(ArenaCommonLobbyInitParam);
    bool IsReady() const { return isReady_; }  // all of it can be seen; a screen that opens stays covered until then

    // Of the mode itself: they stand side by side above the leader, the first one at the right.
    engine::Button& AddButton(std::string_view name, std::string_view text, std::function<void()> onClick);
    // To look at the deck, and to pass it on: the latter is returned. code: where it isn't made of the deck's own cards.
    engine::Button& AddDeckButtons(std::optional<DeckCodeParam> code = {});
    void SetDecisionButtonToDark(bool isDark);  // no battle with this deck
    BattleChartUI& Chart() const { return *_battleInfo; }
    TreasureBox& Box() const { return *_treasureBoxInfo; }
    // Opens it, shows what was in it, and goes on; home, if nothing else is said.
    void ReceiveRewards(std::vector<ReceivedReward>, std::function<void()> then = {});
    // Only that: the box is open already.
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

// The battle log's window: events, played and destroyed cards, and statistics. Its rows only exist while it is open. No
// card can be touched meanwhile. Statistics are implemented in battle_information.cpp.
#pragma once
#include <map>
#include <vector>

#include "battle/log/battle_log_manager.h"
#include "battle/show/vfx_mgr.h"
#include "engine/ui/controls.h"
#include "engine/ui/scroll_view.h"
#include "engine/ui/widget.h"
#include "framework/assets/resources_manager.h"
#include "game/widgets/page_flick.h"

namespace battle {
class ShownBattle;

enum class BattleLogType : std::uint8_t { Battle, PlayCardLog, Destruction, Information };

struct CardHeader {  // the small picture of a card
    std::string bundle, texture;
    static CardHeader Of(int cardId, bool isUnit, bool isEvolved);
};

std::string FrameOfKind(LogFrame, const char* side);  // name of the sprite; side: "player" or "enemy"

class BattleLogWindow : public engine::Component {  // the layout "Prefab/UI/Log/BattleLog"
public:
    void SetUp(ShownBattle&);
    void ShowLog(BattleLogType = BattleLogType::Battle);
    void HideLog();
    bool IsOpen() const { return isOpen_; }
    void SetActiveShowButton(bool isActive);
    void SetShowButtonEnabled(bool isOn);
    engine::GameObject* ShowButton() const { return showButton_.Get(); }
    void SetChoosing(bool isChoosing);  // hides the button, because the acting card covers its place
    // Move the selected line by `number` lines.
    void KeyboardSelectNext(int number) { KeyboardSelectNumber(number); }
    void KeyboardSelectBack(int number) { KeyboardSelectNumber(-number); }
    void Update() override;
    void OnDestroy() override { _canNotTouchCardVfx = nullptr; }
    void Fields(engine::Binder&) override;

private:
    using Object = engine::GameObject;
    using Key = std::pair<int, int>;  // identifies a row on its page, also after the rows were made again
    static constexpr Key NONE{-1, -1};
    void ChangePage(int page);
    void ChangePlayer(bool isPlayer);
    void LiftQuestion(bool isAbove) const;
    bool& IsPlayerShown() {  // of the current page; ChangePlayer sets it
        return isPlayerShown_[std::size_t(_battleLogType)];
    }
    void KeyboardSelectNumber(int number);
    void KeyboardUpdateScrollView(const Object& row);

    // ---- dragging: sideways changes the page, up and down scrolls
    enum class DRAG_DIRECTION : std::uint8_t { NONE, VERTICAL, HORIZONTAL };
    void SetSwipeEvent(Object&);
    void LogOnDrag(engine::Vec2 way);

    // ---- rows, from top to bottom
    void Build(bool isNews = false);  // makes all rows again; isNews: the log has new lines, so it stays where it is
    void NamePage();                  // title, mark of the page, and buttons of the two players
    void AddRows();
    void LoadRowPictures();
    float Scrolled() const;  // distance from the top
    void AddLine(const LogLine&, Key);
    void AddCards(BattleLogList);
    void AddInformation();  // implemented in battle_information.cpp
    void AddFusions();
    void AddNumber(std::string_view text, int value);
    engine::Label& AddHead(std::string_view text);
    Object& AddRow(Object& original, float height);
    void AddCard(const BattleCardBase&, std::string_view name, int count, Key);
    void ShowPicture(Object& row, const LogPicture&, LogFrame);
    void MakeSelectable(Object& row, const BattleCardBase&, LogFrame, int pictureId, Key);
    void Select(Key);

    ShownBattle* battle_ = nullptr;
    BattleLogType _battleLogType = BattleLogType::Battle;
    std::array<bool, 4> isPlayerShown_{true, true, true, true};  // which player's lists each page shows
    bool isOpen_ = false, isStale_ = false;
    DRAG_DIRECTION _dragDirection = DRAG_DIRECTION::NONE;
    quivel::PageFlick flick_;
    engine::Vec3 place_{0};
    // height_: of all rows; top_: position of the scroll view when the first row is visible
    float height_ = 0, top_ = 0;
    // for each fused card, which rows of the table applied to it when the page first showed it
    std::map<int, std::vector<bool>> _cacheFusionConditions;
    std::shared_ptr<TouchLock> _canNotTouchCardVfx;
    struct RowPicture {
        engine::Ref<engine::Picture> picture;
        std::string bundle, texture;
    };
    std::vector<RowPicture> rowPictures_;
    struct Row {
        engine::Ref<Object> object;
        const BattleCardBase* card;
        int pictureId;
        Key key;
    };
    std::vector<Row> rows_;  // rows that can be selected
    Key selectedKey_ = NONE;
    std::vector<std::pair<int, float>> blockEnds_;  // for each block its number and its lower edge
    quivel::AssetGroup pictures_;
    engine::Ref<Object> showButton_;

    engine::Ref<engine::Panel> MainPanel;
    engine::Ref<engine::Label> MainPanelTitle, EmptyText, PlayerCaption, EnemyCaption, Counter;
    engine::Ref<engine::Button> CloseButton, BG, LeftArrow, RightArrow, PlayerButton, EnemyButton;
    engine::Ref<engine::ScrollView> LogScroll;
    engine::Ref<Object> Content, LineRow, HeadRow, NumberRow;
    std::array<engine::Ref<engine::Sprite>, 4> RadioIcons;
};
}  // namespace battle

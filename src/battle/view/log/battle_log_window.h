// The battle log on the screen: what has happened, which cards were played and lost, and numbers about the battle. Its
// rows exist only while it is open. No card can be touched meanwhile. Bodies: battle_log_window.cpp, the numbers
// battle_information.cpp.
#pragma once
#include <map>
#include <vector>

#include "battle/log/battle_log_manager.h"
#include "battle/show/vfx_mgr.h"
#include "engine/ui/controls.h"
#include "engine/ui/scroll_view.h"
#include "engine/ui/widget.h"
#include "framework/assets/resources_manager.h"

namespace battle {
class ShownBattle;

enum class BattleLogType : std::uint8_t { Battle, PlayCardLog, Destruction, Information };

struct CardHeader {  // the flat picture of a card
    std::string bundle, texture;
    static CardHeader Of(int cardId, bool isUnit, bool isEvolved);
};

class BattleLogWindow : public engine::Component {  // "Prefab/UI/Log/BattleLog"
public:
    void SetUp(ShownBattle&);
    void ShowLog(BattleLogType = BattleLogType::Battle);
    void HideLog();
    bool IsOpen() const { return isOpen_; }
    void SetActiveShowButton(bool isActive);
    void Update() override;
    void OnDestroy() override { _canNotTouchCardVfx = nullptr; }
    void Fields(engine::Binder&) override;

private:
    using Object = engine::GameObject;
    void ChangePage(int page);
    void ChangePlayer(bool isPlayer);
    void Swipe(engine::Vec2 way);

    // ---- rows, from top to bottom
    void Build();
    void AddLine(const LogLine&);
    void AddCards(BattleLogList);
    void AddInformation();  // battle_information.cpp
    void AddFusions();
    void AddNumber(std::string_view text, int value);
    void AddHead(std::string_view text);
    Object& AddRow(Object& original, float height);
    void AddCard(const BattleCardBase&, std::string_view name, int count);
    void ShowPicture(Object& row, const LogPicture&, LogFrame);
    void Select(Object& row, const BattleCardBase&, BattleLogType page, int pictureId);

    ShownBattle* battle_ = nullptr;
    BattleLogType _battleLogType = BattleLogType::Battle;
    bool _isPlayer = true;  // whose lists are shown
    bool isOpen_ = false, isStale_ = false;
    int _keyboardSelectLogNumber = -1;
    float height_ = 0;
    std::map<int, std::vector<bool>> _cacheFusionConditions;  // what has held for a fused card goes on being told
    std::shared_ptr<TouchLock> _canNotTouchCardVfx;
    struct RowPicture {
        engine::Ref<engine::Picture> picture;
        std::string bundle, texture;
    };
    std::vector<RowPicture> rowPictures_;
    quivel::AssetGroup pictures_;
    engine::Ref<Object> selected_, showButton_;

    engine::Ref<engine::Panel> MainPanel;
    engine::Ref<engine::Label> MainPanelTitle, EmptyText, PlayerCaption, EnemyCaption, Counter;
    engine::Ref<engine::Button> CloseButton, BG, LeftArrow, RightArrow, PlayerButton, EnemyButton;
    engine::Ref<engine::ScrollView> LogScroll;
    engine::Ref<Object> Content, LineRow, HeadRow, NumberRow;
    std::array<engine::Ref<engine::Sprite>, 4> RadioIcons;
};
}  // namespace battle

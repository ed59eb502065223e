// The entries in the list of quests: opponents, puzzles, a story and the boss rush. Each entry draws itself, and says
// what the screen shows while it is selected.
#pragma once
#include <functional>
#include <string>

#include "engine/tween/tweener.h"
#include "engine/ui/controls.h"
#include "engine/ui/lists.h"
#include "net/requests/quest/quest_info.h"
#include "screens/rows.h"

namespace quivel {
// What the screen shows for the selected entry.
struct QuestChoice {
    std::string picture;       // of the character
    std::string decideTextId;  // for the button that continues
    bool isStartable = true;
    const QuestOpponentData* opponent = nullptr;
};

class QuestSelectionButtonBase : public engine::Component {
public:
    enum class ButtonType { QUEST, PUZZLE, EVENT_STORY, BOSS_RUSH, None = 99 };
    virtual void Show(const QuestInfo&) = 0;
    virtual QuestChoice Choice(const QuestInfo&) const = 0;
    void SetActiveSelectSprite(bool isSelected);
    void OnClick(std::function<void()> run);
    static std::string PicturePath(std::string_view id, bool isFetch);  // the picture behind the entry's texts
    void Fields(engine::Binder&) override;

protected:
    void SetTexture(std::string_view id);
    void SetButtonRootToGrey();
    static void Write(const engine::Ref<engine::Label>&, std::string_view text);  // an empty text hides the label
    engine::Ref<engine::Label> _nameLabel, kindLabel_, _clearLabel, _noticeLabel, _statusLabel;

private:
    engine::Ref<engine::Picture> _texture;
    engine::Ref<engine::GameObject> _questButtonRoot;
    engine::Ref<engine::AlphaTween> _selectSpriteTween;
};

class QuestClassSelectionButton final : public QuestSelectionButtonBase {
public:
    void SetOpponent(std::size_t index) { index_ = index; }  // call this before Show
    void Show(const QuestInfo&) override;
    QuestChoice Choice(const QuestInfo&) const override;
    void Fields(engine::Binder&) override;

private:
    void ShowStars(const QuestOpponentData&);
    void ShowBonus(const QuestOpponentData&);
    std::size_t index_ = 0;
    engine::Ref<engine::Label> _extraLabel;
    engine::Ref<engine::Grid> _starTable, bonuses_;
    engine::Ref<engine::GameObject> _starOriginal, _bonusRoot, bonusOriginal_, _winBonusObj;
};
ScreenRows QuestPlateRows();
}  // namespace quivel

// The game's options, in four categories. Some options are hidden during battles or in rooms.
#pragma once
#include "game/settings/setting_base.h"

namespace quivel {
void ShowFrames(bool isFast);  // 60 or 30 frames per second

class OptionSettingWindow : public Dialog::Setting::SettingBase {
public:
    enum class Category { SOUND_VISUAL, BATTLE, STAGE, OTHER, Count };
    enum class Shortcut { Off, RightClick, DoubleClick, MiddleClick };
    enum class ShortcutDetail { RightClick, MiddleClick, LongPress, Auto, DoubleClick };

    void ChangeCategory(Category category, bool playSE);

    // Mouse buttons in battles, and the size of card details there.
    static Shortcut ShortcutPlay();
    static Shortcut ShortcutEvolution();
    static ShortcutDetail ShortcutDetailPanel();
    static void SetShortcutPlay(Shortcut);
    static void SetShortcutEvolution(Shortcut);
    static void SetShortcutDetailPanel(ShortcutDetail);
    static int GetBattleDetailPanelSizePercent();

    void Update() override;
    void OnDestroy() override;
    void Fields(engine::Binder&) override;

protected:
    void Create() override;

private:
    enum class Scene { Normal, Battle, Room, Count };
    struct Row;
    static std::span<const Row> Rows(Category);
    static Scene SceneNow();
    engine::Button* CategoryButton(Category) const;
    void CreateRows(Category);
    void CreateStageItem();
    void UpdateStageSettingView();
    void CreateStageChoiceWindow();

    static constexpr float STAGE_SELECT_LABEL_POSITION_X = -5, STAGE_SELECT_SPRITE_POSITION_X = 205;
    std::array<engine::Ref<GameObject>, int(Category::Count)> roots_;
    std::array<engine::Ref<GameObject>, int(Scene::Count)> sceneRoots_;
    std::array<std::array<engine::Ref<engine::Button>, int(Category::Count)>, int(Scene::Count)> buttons_;
    engine::Ref<GameObject> _activeStageSelectWindow;
    Category _currentCategory = Category::SOUND_VISUAL;
    Scene scene_ = Scene::Normal;
    std::array<bool, 4> startFlags_{};  // the player's flags when the window was opened
};
}  // namespace quivel

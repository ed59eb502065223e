// Lets the player choose which of the available battlefields can appear in battles. There are nine on a page, and each
// can be switched on or off.
#pragma once
#include "engine/ui/controls.h"
#include "engine/ui/lists.h"

namespace quivel {
class BattleStageChoiceObject : public engine::Component {
public:
    engine::Event<void()> _onButton;
    void Init() {
        _button->onClick.Set([this] { _onButton(); });
    }
    void SettingOffSelect(bool isOff) { _offObject->SetActive(isOff); }
    void SettingTexture(engine::Texture* texture) { _texture->mainTexture = texture; }
    engine::GameObject& Touched() const { return _button->gameObject(); }
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Button> _button;
    engine::Ref<engine::Picture> _texture;
    engine::Ref<engine::GameObject> _offObject;
};

class BattleStageChoiceWindow : public engine::Component {
public:
    static constexpr int MAXNUM_STAGE_PER_TABLE = 9;
    engine::Event<void(bool isAllOff)> OnAllOff;  // called after each change

    void LoadResource(std::function<void()> onLoadEnd);  // onLoadEnd is always called
    void Initialize();
    void SaveSetting();

    void Update() override;
    void OnDestroy() override;
    void Fields(engine::Binder&) override;

private:
    using Flags = std::vector<bool>;  // true means off; in the order of the available battlefields
    static Flags ConvertSaveDataToStageIndexList();
    void AddStageTable(int first, int count);
    void CreateStageFrame(engine::Grid& page, int index, std::string_view stageId);
    void Turn(std::size_t index);
    void TurnAll();
    bool IsAllOff() const;
    void Show();
    void OnDragPanel(engine::Vec2 moved);
    void ChangePage(int by);
    void UpdateRadioButtonView();
    engine::Ref<engine::Button> _leftButton, _rightButton, _allOffButton;
    engine::Ref<engine::GameObject> _flickCollider, _deckTableRoot, _deckTableOriginal, _battleTageSelectOriginal,
        _radioIconOriginal, _allOnLabel, _allOffLabel;
    engine::Ref<engine::Grid> _radioIconsGrid;
    std::vector<engine::Ref<engine::GameObject>> pages_;
    std::vector<engine::Ref<engine::Sprite>> _radioIconClones;
    std::vector<engine::Ref<BattleStageChoiceObject>> stages_;
    Flags SettingOffStageIndexs;
    int _currentPage = 0;
    float _timeChangePage = 0;
    bool _initializeEnd = false, _isChangePage = false;
    std::vector<std::string> _loadedResourceList;
};
}  // namespace quivel

// The list in a settings dialog. Each item stores its setting at once, so closing the dialog keeps all changes:
//     Dialog::Setting::SettingBase::CreateDialog(SettingBase::Type::NORMAL);
#pragma once
#include <map>

#include "game/dialog/dialog_base.h"
#include "game/settings/setting_items.h"

// clang-format off
// All settings. Their objects and icons have the same names.
#define QUIVEL_SETTINGS(X) \
    X(SOUND) X(BGM) X(SE) X(VOICE) X(MOVIE_SUBTITLES) X(BATTLE_EFFECT_DISPLAY) X(LEADER_ANIMATION_DISPLAY) \
    X(PREDICTION_ICONS_DISPLAY) X(TURN_END_CONFIRM) X(EVOLVE_CONFIRM) X(FIXEDUSE_COST_INFO) \
    X(OPPONENT_MESSAGE_DISPLAY) X(OPPONENT_SHOW_DEFAULT_SKIN) X(SHOW_FOIL_CARD_ANIMATION) X(SELECT_WSS) \
    X(SELECT_IPV6) X(PURCHASE_ALERT) X(SCREEN_FIX) X(FULLSCREEN) X(INVITATION_FRIEND_ROOM) X(INVITATION_IN_BATTLE) \
    X(INVITATION_IN_OFFLINE) X(RECEIVED_FRIEND_APPLY) X(SHOW_PANEL_ALWAYS) X(SHOW_SIDE_LOG) \
    X(SHOW_FUSION_CARD_PLAY_DIALOG) X(AUTO_MESSAGE) X(SIMPLE_STAGE) X(USE_STAGE_SELECT) X(STAGE_SELECT) X(FPS) \
    X(QRCode) X(PLAY_BGM_ON_OTHER_BGM) X(BATTLE_PASS_SHOW_RESULT) X(RECORD_MODE) X(PUBLISH_MODE) \
    X(ENEMYNAME_DISPLAY) X(RECORD_FACECAMERA) X(RECORD_MICROPHONE) X(RECORD_PAUSE_IN_MENU) X(RECORD_MICROPHONE_GAIN) \
    X(RECORD_BUTTON_GRID) X(RECORD_PAUSE) X(RECORD_STOP)
// clang-format on

namespace quivel {
class SoundMgr;
}  // namespace quivel

namespace quivel::Dialog::Setting {
class SettingBase : public engine::Component {
public:
    using GameObject = engine::GameObject;
    enum class Type {
        NORMAL,
        SCENARIO,
        VIDEOHOSTING_SETTING_RECORD,
        VIDEOHOSTING_SETTING_PUBLISH,
        VIDEOHOSTING_MENU_RECORD,
        VIDEOHOSTING_MENU_PUBLISH
    };
    enum class ID {
#define QUIVEL_ROW(name) name,
        QUIVEL_SETTINGS(QUIVEL_ROW)
#undef QUIVEL_ROW
            Count
    };
    static constexpr std::string_view VOICE_NAME = "vo_test_01";
    static constexpr engine::Vec3 CHILD_STATE_LABEL_POS{-297, 0, 0};  // for an option that depends on the one above

    static DialogBase* CreateDialog(Type);  // null while a blocking error is open
    void SettingDialogObject(DialogBase* dialog) { _dialogObject = dialog; }
    void Create(Type);
    GameObject& SingleTabRoot() const { return *m_scrollView; }
    void ResetScroll();
    Item* FindItem(ID) const;

    // ---- creates an item of this type, in the list or below another parent. Each id can be used once.
    ItemToggle& CreateToggle(ID id, bool isDispSeparatorLine, GameObject* parent = nullptr) {
        return Add<ItemToggle>(*m_itemToggle, id, isDispSeparatorLine, parent);
    }
    ItemSlider& CreateSlider(ID id, bool isDispSeparatorLine, GameObject* parent = nullptr) {
        return Add<ItemSlider>(*m_itemSlider, id, isDispSeparatorLine, parent);
    }
    ItemSelect& CreateSelect(ID id, bool isDispSeparatorLine, GameObject* parent = nullptr) {
        return Add<ItemSelect>(*_itemSelect, id, isDispSeparatorLine, parent);
    }
    ItemButton& CreateButton(ID id, bool isDispSeparatorLine, GameObject* parent = nullptr) {
        return Add<ItemButton>(*m_itemButton, id, isDispSeparatorLine, parent);
    }
    ItemGrid& CreateGrid(ID id, bool isDispSeparatorLine, GameObject* parent = nullptr) {
        return Add<ItemGrid>(*m_itemGrid, id, isDispSeparatorLine, parent);
    }
    ItemLabel& CreateLabel(ID id, bool isDispSeparatorLine) {
        return Add<ItemLabel>(*m_itemLabel, id, isDispSeparatorLine, nullptr);
    }

    // ---- items for certain settings
    ItemToggle& CreateToggle_Sound(bool isDispSeparatorLine, GameObject* parent);
    ItemSlider& AddSlider_BGM(bool isDispSeparatorLine, GameObject* parent);
    ItemSlider& AddSlider_SE(bool isDispSeparatorLine, GameObject* parent);
    ItemSlider& AddSlider_Voice(bool isDispSeparatorLine, GameObject* parent);
    ItemToggle& CreateToggle_MovieSubtitles(bool isDispSeparatorLine, GameObject* parent);
    ItemToggle& CreateToggle_ScreenFix(bool isDispSeparatorLine, GameObject* parent);
    ItemToggle& CreateToggle_AutoMessage(bool isDispSeparatorLine);
    void CreateSoundItem(GameObject* parent);

    void Start() override;
    void OnDestroy() override;
    void Fields(engine::Binder&) override;

protected:
    virtual void Create() {}
    static SoundMgr& Sound();
    // Creates a toggle with a title. `value` is the stored setting, and onChange stores a new one.
    ItemToggle& CreateStoredToggle(ID, std::string_view titleKey, bool isDispSeparatorLine, GameObject* parent,
                                   bool value, std::function<void(bool)> onChange);
    ItemSlider& CreateVolume(ID, std::string_view titleKey, bool isDispSeparatorLine, GameObject* parent, float value,
                             std::function<void(float)> onChange);
    void _SetItemToggleLooks(ID, bool isNormal);
    engine::Ref<DialogBase> _dialogObject;
    Type m_type = Type::NORMAL;

private:
    template <class T>
    T& Add(GameObject& original, ID id, bool isDispSeparatorLine, GameObject* parent) {
        auto& item = *AddObject(original, id, parent).template GetComponent<T>();
        File(item, id, isDispSeparatorLine);
        return item;
    }
    GameObject& AddObject(GameObject& original, ID, GameObject* parent);
    void File(Item&, ID, bool isDispSeparatorLine);
    engine::Ref<GameObject> m_scrollView, m_itemToggle, m_itemSlider, m_itemGrid, m_itemLabel, m_itemButton,
        _itemSelect;
    std::map<ID, engine::Ref<Item>> m_dicItems;
    bool isVoiceLoaded_ = false;
};
}  // namespace quivel::Dialog::Setting

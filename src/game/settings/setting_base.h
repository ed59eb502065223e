// The list in a settings dialog. Each item stores its setting at once, so closing the dialog keeps all changes:
//     Dialog::Setting::SettingBase::CreateDialog(SettingBase::Type::NORMAL);
#pragma once
#include <map>

#include "game/dialog/dialog_base.h"
#include "game/settings/setting_items.h"

// clang-format off
// Items that code refers to. An option that only stores its value needs no entry here.
#define QUIVEL_SETTINGS(X) \
    X(SOUND) X(BGM) X(SE) X(VOICE) X(MOVIE_SUBTITLES) X(PREDICTION_ICONS_DISPLAY) X(OPPONENT_MESSAGE_DISPLAY) \
    X(SCREEN_FIX) X(FULLSCREEN) X(INVITATION_FRIEND_ROOM) X(INVITATION_IN_BATTLE) X(INVITATION_IN_OFFLINE) \
    X(AUTO_MESSAGE) X(SIMPLE_STAGE) X(USE_STAGE_SELECT) X(STAGE_SELECT) X(BATTLE_PASS_SHOW_RESULT) X(RECORD_MODE) \
    X(PUBLISH_MODE) X(ENEMYNAME_DISPLAY) X(RECORD_FACECAMERA) X(RECORD_MICROPHONE) X(RECORD_PAUSE_IN_MENU) \
    X(RECORD_MICROPHONE_GAIN) X(RECORD_BUTTON_GRID) X(RECORD_PAUSE) X(RECORD_STOP)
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
    // Names an item, its object and its icon.
    struct Name {
        constexpr Name(ID id) : text(Known[int(id)]) {}
        constexpr Name(const char* name) : text(name) {}
        bool operator==(const Name&) const = default;
        std::string_view text;

    private:
        static constexpr std::string_view Known[] = {
#define QUIVEL_ROW(name) #name,
            QUIVEL_SETTINGS(QUIVEL_ROW)
#undef QUIVEL_ROW
        };
    };
    static constexpr std::string_view VOICE_NAME = "vo_test_01";
    static constexpr engine::Vec3 CHILD_STATE_LABEL_POS{-297, 0, 0};  // for an option that depends on the one above

    static DialogBase* CreateDialog(Type);  // null while a blocking error is open
    void SettingDialogObject(DialogBase* dialog) { _dialogObject = dialog; }
    void Create(Type);
    GameObject& SingleTabRoot() const { return *m_scrollView; }
    void ResetScroll();
    Item* FindItem(Name) const;

    // ---- creates an item of this type, in the list or below another parent. Each name can be used once.
    ItemToggle& CreateToggle(Name name, bool isDispSeparatorLine, GameObject* parent = nullptr) {
        return Add<ItemToggle>(*m_itemToggle, name, isDispSeparatorLine, parent);
    }
    ItemSlider& CreateSlider(Name name, bool isDispSeparatorLine, GameObject* parent = nullptr) {
        return Add<ItemSlider>(*m_itemSlider, name, isDispSeparatorLine, parent);
    }
    ItemSelect& CreateSelect(Name name, bool isDispSeparatorLine, GameObject* parent = nullptr) {
        return Add<ItemSelect>(*_itemSelect, name, isDispSeparatorLine, parent);
    }
    ItemButton& CreateButton(Name name, bool isDispSeparatorLine, GameObject* parent = nullptr) {
        return Add<ItemButton>(*m_itemButton, name, isDispSeparatorLine, parent);
    }
    ItemGrid& CreateGrid(Name name, bool isDispSeparatorLine, GameObject* parent = nullptr) {
        return Add<ItemGrid>(*m_itemGrid, name, isDispSeparatorLine, parent);
    }
    ItemLabel& CreateLabel(Name name, bool isDispSeparatorLine) {
        return Add<ItemLabel>(*m_itemLabel, name, isDispSeparatorLine, nullptr);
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
    ItemToggle& CreateStoredToggle(Name, std::string_view titleKey, bool isDispSeparatorLine, GameObject* parent,
                                   bool value, std::function<void(bool)> onChange);
    ItemSlider& CreateVolume(Name, std::string_view titleKey, bool isDispSeparatorLine, GameObject* parent, float value,
                             std::function<void(float)> onChange);
    void _SetItemToggleLooks(Name, bool isNormal);
    engine::Ref<DialogBase> _dialogObject;
    Type m_type = Type::NORMAL;

private:
    template <class T>
    T& Add(GameObject& original, Name name, bool isDispSeparatorLine, GameObject* parent) {
        auto& item = *AddObject(original, name, parent).template GetComponent<T>();
        File(item, name, isDispSeparatorLine);
        return item;
    }
    GameObject& AddObject(GameObject& original, Name, GameObject* parent);
    void File(Item&, Name, bool isDispSeparatorLine);
    engine::Ref<GameObject> m_scrollView, m_itemToggle, m_itemSlider, m_itemGrid, m_itemLabel, m_itemButton,
        _itemSelect;
    std::map<std::string_view, engine::Ref<Item>> m_dicItems;
    bool isVoiceLoaded_ = false;
};
}  // namespace quivel::Dialog::Setting

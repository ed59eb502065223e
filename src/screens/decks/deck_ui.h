// A plate that shows a deck, an empty place or a new deck. Lists of decks show nine on a page.
#pragma once
#include <functional>

#include "engine/ui/controls.h"
#include "game/decks/deck_groups.h"
#include "game/formats/class_info.h"
#include "game/formats/my_rotation_parts.h"

namespace quivel {
class DeckUI : public engine::PointerTarget {
public:
    static constexpr float LONG_PRESS_TIME_SECOND = 1;
    enum class eViewType { Normal, Empty, CreateNew };
    struct DeckViewData {
        eViewType ViewType = eViewType::Normal;
        DeckPtr Deck;
        // The first empty place of the player's own decks becomes the button for a new deck.
        static std::vector<DeckViewData> CreateDeckViewList(const std::vector<DeckPtr>&, bool isVisibleCreateNew);
    };
    // The files that the plates of these decks need.
    static std::vector<std::string> FilesOf(const std::vector<DeckPtr>&, bool withClassLeaders);

    void Initialize(std::function<void(DeckUI&)> onClick, std::function<void(DeckUI&)> onLongPress = {});
    void UpdateView(DeckViewData, bool canUseNonPossessionCard);
    struct Warning {
        std::string_view plate, title, text;
    };  // text ids, for the plate and for a dialog
    static const Warning& GetDeckUnusableReason(DeckData::UnusableReason);

    const DeckPtr& Deck() const { return view_.Deck; }
    eViewType ViewType() const { return view_.ViewType; }
    bool IsCheckeMark() const { return isMarked_; }
    void SetVisibleCheckMark(bool isVisible);
    void SetSelectable(bool);
    void SetColorToGrey(bool);
    void HideWarning();  // for decks of others, which the player needn't be able to use
    void SetTextCenterLabe(std::string_view text) { Write(_centerLabel, text); }
    void SetTextAppealLabelLeft(std::string_view text) { Write(_appealLabelLeft, text); }
    void SetTextAppealLabelRight(std::string_view text) { Write(_appealLabelRight, text); }
    void ClearLongPress() { pressedFor_ = -1; }

    void Awake() override;
    void Update() override;
    void OnPress(bool) override;
    void OnClick() override;
    void Fields(engine::Binder&) override;

private:
    static void Write(const engine::Ref<engine::Label>&, std::string_view text);  // an empty text hides the label
    void ShowDeck(bool canUseNonPossessionCard);
    engine::Ref<engine::GameObject> _rootNormalDeckView, _rootEmptyDeckView, _rootCreateNewDeckView, _checkMark,
        _skinRandomIcon;
    engine::Ref<engine::Picture> _classTexture, _sleeve;
    engine::Ref<engine::Label> _deckName, _warningLabel, _centerLabel, _appealLabelLeft, _appealLabelRight;
    engine::Ref<engine::Sprite> _warningSprite;
    engine::Ref<ClassInfoParts> _classInfoParts;
    engine::Ref<MyRotationParts> myRotation;
    std::function<void(DeckUI&)> onClick_, onLongPress_;
    DeckViewData view_;
    bool isSelectable_ = true, isMarked_ = false;
    float pressedFor_ = -1;                      // seconds; negative if it isn't pressed
    std::optional<engine::Color> warningColor_;  // the plate's normal colour, while it isn't grey
};
}  // namespace quivel

// The screen of the first download. While the gauge fills, the player can look at cards, classes or pages of a story.
#pragma once
#include <array>

#include "engine/tween/tweener.h"
#include "engine/ui/wexel_objs.h"
#include "game/ui/ui_host.h"
#include "loading_base.h"
#include "masterdata/cards/card_base_prm.h"

namespace quivel {
class LoadingDownLoadCardView;
class LoadingDownLoadStoryView;

class LoadingDownLoad : public LoadingBase {
public:
    using eType = DownloadViewType;
    enum class eSide { Left, Right };
    static constexpr float CHARACTER_TWEEN_TIME = 0.1f;
    static constexpr int CHARACTER_ID_START = 1, CHARACTER_ID_END = ClassCount;
    static constexpr float FlickDistance = 70;  // horizontal distance of one swipe

    eType LoadingDownLoadImageType = eType::CardDetail;  // what the server wants to show
    eType Type() const { return type_; }                 // what is shown; always the classes during the tutorial

    void ChangeInfoView(eSide);
    void OnDrag(engine::Vec2 delta);
    void OnDragEnd() { _canFlick = true; }  // each drag turns one page only
    int SelectedCharacter() const { return m_SelectCharacterIndex; }

    void Start() override;
    void fadeOutLoading() override;
    float CalculateProgress() const override;
    void Fields(engine::Binder&) override;

private:
    void InitializeCharacterView();
    void SetCharacterDisp();
    engine::Routine ChangeCharacterAnm(bool isRight);

    std::vector<engine::Ref<engine::BoxCollider>> _flickColliderArray;
    engine::Ref<LoadingDownLoadCardView> _cardView;
    engine::Ref<LoadingDownLoadStoryView> _storyView;
    engine::Ref<engine::UiObjs> CharacterDetailObjs;    // its first texture is the portrait
    engine::Ref<engine::UiObjs> CharacterSelectCircle;  // a mark for each class
    engine::Ref<engine::PositionTween> TweenPosCloseUpTexture;
    engine::Ref<engine::AlphaTween> TweenAlphaName, TweenAlphaDescription;
    engine::Ref<engine::Label> LabelClassName, LabelClassDesc;
    std::vector<engine::Ref<engine::Button>> CursorButton;  // left, right
    eType type_ = eType::CardDetail;
    int m_SelectCharacterIndex = CHARACTER_ID_START;
    bool _isAnimatingNowCharacterView = false, _canFlick = true;
};
}  // namespace quivel

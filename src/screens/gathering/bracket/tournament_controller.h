// One bracket, with a column for each round. It shows the selected round and its neighbours. Arrows or a swipe select
// another round, and the cells move together or apart around the middle one. All columns scroll together.
#pragma once
#include "engine/ui/controls.h"
#include "engine/ui/scroll_view.h"
#include "net/requests/gathering/gathering_info.h"
#include "screens/gathering/bracket/cell_layout.h"

namespace quivel {
class TournamentCell : public engine::Component {
public:
    void Setup(const TournamentCellData&);
    const TournamentCellData& Data() const { return *data_; }
    void SetYouMarkVisible(bool);
    // Draws a line to the winner's next cell or, before an extra match, to the opponent's cell.
    void LeadTo(TournamentCell* end) { end_ = end; }
    void UpdateLine();
    void Fields(engine::Binder&) override;

private:
    void SetupLineVisible();
    engine::Vec3 PointIn(const engine::GameObject& space, bool isRight) const;
    engine::Ref<engine::Picture> _emblemTexture;
    engine::Ref<engine::Label> _nameLabel, _isFinalMatchResetLabel;
    engine::Ref<engine::GameObject> _activePlate, _winPlate, _losePlate, _loseByDefaultPlate, _championPlate, _youMark,
        _leftConnectorTransform, _rightConnectorTransform;
    engine::Ref<engine::Sprite> _lineDownSprite, _lineUpSprite;
    const TournamentCellData* data_ = nullptr;
    engine::Ref<TournamentCell> end_;
};

class TournamentController : public engine::Component {
public:
    static constexpr float ROUND_OFFSET_X = -16, ROUND_WIDTH = 240, CHANGE_SELECT_ROUND_DURATION = 0.15f,
                           CURTAIN_ALPHA_MAX = 0.5f, CHANGE_SELECT_ROUND_DRAG_THRESHOLD_X = 45.5f,
                           CHANGE_SELECT_ROUND_DRAG_NG_THRESHOLD_Y = 16.25f;
    // current: the cell at which the bracket opens; null opens it at the first round.
    void Setup(TournamentPtr owner, const TournamentData&, const TournamentCellData* current, GatheringPtr);
    void SetVisible(bool isVisible) { _tournamentRoot->SetActive(isVisible); }
    void MarkOwnCell(const TournamentCellData*);
    void ChangeSelectRoundToPrevious() { ChangeSelectRoundIndex(_selectRoundIndex - 1); }
    void ChangeSelectRoundToNext() { ChangeSelectRoundIndex(_selectRoundIndex + 1); }
    void OnDrag(engine::Vec2 pixels);

    void Update() override;
    void Fields(engine::Binder&) override;

private:
    struct Watch {
        engine::Ref<engine::GameObject> button;
        engine::Ref<TournamentCell> first, second;
    };
    struct Round {
        engine::Ref<engine::Widget> column;
        engine::Ref<engine::Label> name;
        std::vector<engine::Ref<TournamentCell>> cells;
        std::vector<Watch> watches;
    };
    void AddRound(const TournamentRoundData&);
    void AddWatch(Round&, const TournamentWatchData&);
    void SetupCellLineEnd();
    void ChangeSelectRoundIndex(int);  // ignored during the animation
    void Begin(int index);             // calculates the new positions and starts the animation
    void AdjustCellPositionToFocusCell(int index);
    void Apply(float part);  // part: progress of the animation, from 0 to 1
    void End();
    void UpdateMarks();
    void FocusCell(const TournamentCellData&);
    TournamentCell* Find(const TournamentCellData*) const;
    engine::Ref<engine::GameObject> _tournamentRoot, _roundsRoot, _originalRound, cellOriginal_, watchOriginal_,
        _radioIconGrid, _originalRadioIconObj, names_, nameOriginal_;
    engine::Ref<engine::ScrollView> scroll_;
    engine::Ref<engine::Button> _prevButton, _nextButton;
    engine::Ref<engine::Sprite> _leftCurtainSprite, _rightCurtainSprite;
    std::vector<engine::Ref<engine::Sprite>> _radioIcons;
    std::vector<Round> _rounds;
    int _selectRoundIndex = 0, former_ = 0;
    bool isMoving_ = false;
    float time_ = 0;
    CellPositions from_, to_;
    const TournamentData* data_ = nullptr;
    TournamentPtr owner_;
    GatheringPtr info_;
};

// The area for touches: vertical drags scroll, and a quick horizontal swipe changes the round.
class TournamentDrag : public engine::PointerTarget {
public:
    void OnPress(bool isPressed) override { scroll_->Press(isPressed); }
    void OnDrag(engine::Vec2 pixels) override;
    void OnScroll(float delta) override { scroll_->Scroll(delta); }
    void Fields(engine::Binder& b) override { b("scroll", scroll_); }

private:
    engine::Ref<engine::ScrollView> scroll_;
};
}  // namespace quivel

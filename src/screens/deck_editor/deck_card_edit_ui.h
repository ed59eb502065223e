// The deck editor.
#pragma once
#include "game/cardlists/cost_curve.h"
#include "game/decks/deck_edit.h"
#include "game/formats/my_rotation_parts.h"
#include "screens/deck_editor/areas/card_select_list.h"
#include "screens/deck_editor/deck_areas.h"

namespace quivel {
// The methods work on one deck, reached through Deck(), and share the labels and flags at the end
// of the class. A change to the deck's cards therefore also has to reach the counts, the cost
// curve and the button for missing cards. ChangedBy does this for a change of one card.
class DeckCardEditUI : public CardSelectListUIBase {
public:
    // The old number is gone after 0.2 s and the new one is complete after 0.3 s, so the label
    // takes over the new number at the end of the longer fade.
    static constexpr float FadeOutTime = 0.2f, FadeInTime = 0.3f;  // for the animation of changed numbers
    bool IsUseCommonBackground() override { return true; }
    bool IsEnableSwipeAutoSameBasicCardAdd() const override { return true; }
    int GetSameKindNumMaxInFormat(int cardId) const override;
    bool IsOffered(int cardId) const override {
        // While all packs are visible, a card counts as offered even with a limit of 0 copies, and
        // the limit isn't looked up.
        return _myRotationAllPackVisible || GetSameKindNumMaxInFormat(cardId) > 0;
    }
    bool IsGetOutOfScene(std::function<void()> backupExec) override;
    void onFirstStart() override;
    void AccordCardInfo() override;
    void SetAllDeckCards(std::vector<int> ids);  // replaces all cards of the deck
    void Fields(engine::Binder&) override;

protected:
    void OnFinishFadeIn() override;
    void OnCreatePagingSleeve() override;
    void OnLiquefy(int cardId) override;

private:
    // The cast isn't checked at run time: Areas() has to be a CardBundleController, or using the
    // result is undefined behavior.
    CardBundleController& Deck() const { return static_cast<CardBundleController&>(Areas()); }
    // This refers to the deck's own rules and isn't a copy, so callers see swapped classes at
    // once.
    const DeckRules& Rules() const { return Deck().deck.rules; }

    // ---- setting up
    void WireButtons();
    void InitFormatDependency();
    static engine::Routine Setup(engine::Ref<DeckCardEditUI> ui);
    std::vector<int> SetupDeckProperty(CardBundleController::Deck& deck);  // returns the deck's first cards
    void SetupDeckViewerAndText();
    void TellAfterFadeIn();
    void StartFilters();

    // ---- counts (deck_counts.cpp)
    void CountDeckCardNum();
    // Fades to the new counts after a small change. CountDeckCardNum instead sets them at once and
    // also rebuilds the cost curve, which this method leaves to its caller.
    void DeckCardNumAnim();
    void ShowKinds();
    bool IsDeckCardNumToRed(int num) const;
    void PlayCardNumAnimation(engine::Label& label, int num, bool isRed);
    // Call it after the selection list has changed, because the totals are read back from that
    // list and not worked out from `copies`.
    void ChangedBy(int cardId, int copies);
    void InitUseSubClassDisplay();
    void OnClickSwapClassButton();
    void SwapClass();

    // ---- the deck's custom rotation (rotation/rotation_controls.cpp)
    void InitializeMyRotation();
    void OnClickMyRotationChangeButton();
    void OnChangeMyRotationAllPackVisible();
    void UpdateMyRotationInfo(std::shared_ptr<const quivel::MyRotationInfo> info, bool isChangeAllCardView);
    void ShowMyRotation();
    MyRotationFilterType MyRotationFilterTypeCardPool() const;

    // ---- actions of buttons (deck_actions.cpp)
    void ShowCraftMode(bool isCraft);
    void ChangeCraftMode(bool isCraft);
    void ShowDeckViewer();
    DeckPtr CreateDeckData() const;
    void OnClickAutoDeckBtn();
    bool CanAutoCreateCrossoverDeck() const;
    void CreateAutoDeck(bool forceClear);
    void OnCreateAutoDeck(bool isBuilt);
    void SaveDeck();
    void OnSaved(bool isUsable, const AchievedInfo&);
    void ChangeSceneToBattle();
    void AskForBattleRetry(std::function<void()> onCloseDialog);
    void AskForSave(std::function<void()> onCloseDialog);

    // ---- missing cards (copies/shortage.cpp)
    std::vector<int> MissingCopies() const;
    void UpdateCraftShortageButton();
    void OnClickCraftShortageCardButton();
    // An empty std::function throws when called, so the default onClose has to be tested first.
    void ShowShortageCardViewer(std::function<void()> onClose = {});
    void RecreateDeck(const std::vector<int>& made, const std::vector<int>& liquefied);
    void ReplaceLiquefiedCardInSelectionArea(int cardId);

    // The count labels that fade are found again through their object names, so those under one
    // parent need different names.
    engine::Ref<engine::Label> labelDeckName, labelClassName, labelDeckCardNum, _labelDeckCardMaxNum, labelCharCardNum,
        labelSpellCardNum, labelFieldCardNum, redetherNum, _formatName, _mainClassCardNumLabel, _subClassCardNumLabel;
    engine::Ref<engine::Sprite> _formatIcon, _mainClassIconSprite, _subClassIconSprite;
    engine::Ref<engine::GameObject> _useSubClassRoot, redetherRoot;
    engine::Ref<CostCurveUI> costCurve;
    engine::Ref<engine::Button> craftOnBtn, craftOffBtn, saveButton, autoCreateButton, deckViewerButton,
        _craftShortageCardButton, _swapClassButton, selectFilterButton, ownFilterButton, _myRotationChangeButton,
        _myRotationAllPackVisibleToggle;
    engine::Ref<engine::GameObject> _myRotationRoot;
    engine::Ref<engine::Sprite> _myRotationClassIcon;
    engine::Ref<engine::Picture> stage, banner, leader, wagon;  // each class has its own
    engine::Ref<MyRotationParts> _myRotationInfoParts;
    // SwapClass also writes the swapped classes here, to keep them equal to those in the deck's
    // rules.
    DeckEdit edit_;  // the parameters with which the editor was opened
    std::vector<std::string> _otherDeckNames;
    std::vector<int> _shortageIdList;  // copies that the player can still make
    AssetGroup sleeveFile_;
    engine::RunningRoutine setup_;
    // _needsClearSkin flips with each swap of the classes, while _hasChanged stays set after a
    // swap back.
    bool _hasChanged = false, _needsClearSkin = false, _fadeInFinish = false, isCreatingAuto_ = false,
         hasUnusableCopies_ = false, _myRotationAllPackVisible = false;
};
}  // namespace quivel

// One detail panel: the card's picture, name, values and texts, buttons for possible actions, and a list of what has
// changed the card. Buttons are implemented in detail_buttons.cpp, the list in detail_buffs.cpp.
#pragma once
#include "battle/log/buff_list.h"
#include "battle/view/detail/detail_mgr.h"
#include "framework/assets/resources_manager.h"
#include "game/cardlists/card_detail_base.h"
#include "game/formats/my_rotation_parts.h"

namespace battle {
class DetailPanelControl : public quivel::CardDetailBase {  // the layout "Prefab/UI/DetailPanel"
public:
    using Card = BattleCardBase;
    void SetUp(ShownBattle&);
    void Show(Card&, const DetailRequest&);  // waits for the picture; replaces the card that was shown
    void Hide();
    Card* GetCard() const { return _card.Get(); }
    ShowRequest GetRequest() const { return request_.Request; }
    engine::GameObject* EvolutionButtonObject() const { return &EvolutionButton->gameObject(); }
    void SetSize(float percent);
    void PlaceBelow(const DetailPanelControl& above) { above_ = above; }
    void UpdateBuffInfo();
    void UpdateCardDescription();  // updates everything that a move may have changed

    void Update() override;
    void Fields(engine::Binder&) override;

private:
    // ---- showing a card
    void ShowNow();
    void MarkAttackFinished(bool isOpen);
    void Fill(bool isNew);  // isNew: otherwise the scroll position is kept
    void ShowHeader(quivel::DetailPanelInfo&, const quivel::CardParameter&);
    void ShowTexts(bool resetScrollPosition);
    void Arrange();
    int Bottom() const;  // lower edge of the visible parts
    engine::Vec3 GetShowPos() const;
    const quivel::CardParameter& BaseParameter() const;  // the card that the log shows, or the card itself
    std::string PicturePath(bool isFetch) const;

    // ---- buttons
    void WireButtons();
    void EvolutionConfigSetup();

    // ---- list of changes
    struct ItemCursor {  // position of the next row
        static constexpr float ITEM_MARGIN = 3;
        float Height = 0;
        float Add(float height) { return -(std::exchange(Height, Height + height + 2 * ITEM_MARGIN) + ITEM_MARGIN); }
    };
    struct Listed {
        std::vector<const BuffInfo*> buffs;
        int givers = 0;  // number of cards that allow evolving without points
        std::string summary;
        bool operator==(const Listed&) const = default;
    };
    Listed WhatChangedIt() const;
    bool ListsBuffs() const;
    void SetupBuffContent();
    engine::GameObject& AddRow(engine::GameObject& original, float height, ItemCursor&);
    void AddCardRow(Card&, const BuffInfo*, ItemCursor&);
    void AddHeadline(std::string_view textId, ItemCursor&);
    void AddMyRotationBonuses(ItemCursor&);
    void AddBossSkill(const quivel::BossRushSpecialSkill&, ItemCursor&);
    void LoadRowPictures();  // also makes new rows belong to the panel
    void FitBuffPanel();

    ShownBattle* _battleMgr = nullptr;
    Ptr<Card> _card;
    DetailRequest request_;
    quivel::AssetGroup picture_, rowPictures_;  // a new request cancels older ones
    engine::Ref<const DetailPanelControl> above_;
    bool isShown_ = false;
    std::optional<double> _predictionWaitTime;  // when the player began to press the evolve button
    float buffHeight_ = 0;
    Listed listed_;
    bool isListNew_ = false;
    struct RowPicture {
        engine::Ref<engine::Picture> picture;
        std::string bundle, texture;
    };
    std::vector<RowPicture> rows_;

    engine::Ref<engine::Panel> MainPanel;
    engine::Ref<quivel::MyRotationParts> _myRotationInfo;
    engine::Ref<quivel::MyRotationPeriodSelectSkillDetail> MyRotationBonusItem;
    engine::Ref<engine::GameObject> ButtonRow, _buffRoot, BuffRow, BuffHeadline, BuffText, _buffContentsParent;
    engine::Ref<engine::Button> EvolutionButton, FusionButton;
    engine::Ref<engine::Label> EvolutionComment, _buffTitleLabel;
    engine::Ref<engine::Sprite> _buffPanelSprite;
    engine::Ref<engine::ScrollView> buffView;
};
}  // namespace battle

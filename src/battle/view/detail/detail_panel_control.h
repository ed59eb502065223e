// The panel itself: the card's picture, names and values, its texts, buttons for what can be done with it, and below
// all that a list of what has changed it. Bodies: detail_panel_control.cpp (showing), detail_buttons.cpp,
// detail_buffs.cpp.
#pragma once
#include "battle/log/buff_list.h"
#include "battle/view/detail/detail_mgr.h"
#include "framework/assets/resources_manager.h"
#include "game/cardlists/card_detail_base.h"
#include "game/formats/my_rotation_parts.h"

namespace battle {
class DetailPanelControl : public quivel::CardDetailBase {  // "Prefab/UI/DetailPanel"
public:
    using Card = BattleCardBase;
    void SetUp(ShownBattle&);
    void Show(Card&, const DetailRequest&);  // as soon as its picture is there; in place of another card
    void Hide();
    Card* GetCard() const { return _card.Get(); }
    ShowRequest GetRequest() const { return request_.Request; }
    engine::GameObject* EvolutionButtonObject() const { return &EvolutionButton->gameObject(); }
    void SetSize(float percent);
    void PlaceBelow(const DetailPanelControl& above) { above_ = above; }
    void UpdateBuffInfo();
    void UpdateCardDescription();  // and all else that a move may have changed

    void Update() override;
    void Fields(engine::Binder&) override;

private:
    // ---- showing
    void ShowNow();
    void MarkAttackFinished(bool isShown);
    void Fill(bool isNew);  // else what is scrolled stays where it is
    void ShowHeader(quivel::DetailPanelInfo&, const quivel::CardParameter&);
    void ShowTexts(bool resetScrollPosition);
    void Arrange();
    int Bottom() const;  // of all that is shown
    engine::Vec3 GetShowPos() const;
    const quivel::CardParameter& BaseParameter() const;  // as the log names it
    std::string PicturePath(bool isFetch) const;

    // ---- buttons
    void WireButtons();
    void EvolutionConfigSetup();

    // ---- what has changed it
    struct ItemCursor {  // down the list
        static constexpr float ITEM_MARGIN = 3;
        float Height = 0;
        float Add(float height) { return -(std::exchange(Height, Height + height + 2 * ITEM_MARGIN) + ITEM_MARGIN); }
    };
    struct Listed {
        std::vector<const BuffInfo*> buffs;
        int givers = 0;  // of evolutions without points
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
    void FitBuffPanel();

    ShownBattle* _battleMgr = nullptr;
    Ptr<Card> _card;
    DetailRequest request_;
    quivel::AssetGroup picture_, rowPictures_;  // a newer show drops what an older one has asked for
    engine::Ref<const DetailPanelControl> above_;
    bool isShown_ = false;
    std::optional<double> _predictionWaitTime;  // since when the evolve button is pressed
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

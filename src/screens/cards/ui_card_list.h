// The deck viewer: each card of a deck once, with its number of copies, and totals by type and cost. Call Open, or load
// the viewer's files before you show it.
#pragma once
#include <functional>
#include <map>
#include <optional>

#include "engine/ui/lists.h"
#include "framework/assets/resources_manager.h"
#include "game/cardlists/card_list_template.h"
#include "game/cardlists/cost_curve.h"
#include "game/formats/class_info.h"
#include "game/formats/format_behavior.h"
#include "screens/cards/front_window.h"

namespace quivel {
class DialogBase;
class MyRotationParts;
struct CardDetailOptions;

class UICardList : public engine::Component {
public:
    static constexpr float CardSizeScale = 0.7f;

    // Shows a deck in its own window above the screen. Returns null if the player sees a blocking error instead.
    struct Viewer {
        std::function<void()> onClose;
        std::function<void(UICardList&)> customize;  // called before the cards are created
        std::shared_ptr<ConventionDeckList> conventionDeckList;
        bool canShowQRCode = true;
    };
    static UICardList* Open(DeckPtr deck, Viewer);
    static UICardList* Open(DeckPtr deck, std::function<void()> onClose = {}) {
        return Open(std::move(deck), Viewer{std::move(onClose), {}, {}});
    }

    void Init(std::string_view deckName, std::function<void()> closeButtonEvent, std::optional<int> clan,
              int maxCardNum);
    std::vector<std::string> GetLoadFileList(std::span<const int> cardIds) const;
    void SetDeck(DeckPtr deck, std::shared_ptr<ConventionDeckList> = nullptr, bool isSortIdList = false);
    void addScrollItem(int cardId);
    void SetFormat(Format, std::shared_ptr<ConventionDeckList> = nullptr);
    void SetClan(std::optional<int> clan);
    void SetClassSet(ClassSet);
    void SetDeckName(std::string_view name);
    void SetMaxCardNum(int num);

    // ---- sharing; only for complete decks that follow their format's rules
    void SetShareButtonUse(bool isUse);
    // Offers the QR code, or shows it at once if the player has set that. Grey if the deck can't have one.
    void SetQRSmallTexture();
    bool IsShowQRCode() const;
    bool CanShowQRCodeUseSubclass() const;
    bool IsAllCardCorrectMyRotation() const;

    void SetActive(bool isActive);
    void ResetScroll();
    void RemoveData();
    void Close() { closeButton->onClick(); }  // as if the player had pressed the button
    int getCardNum() const { return int(PlayerDataIds.size()); }

    // ---- two buttons that the caller can use
    void SetEnableBlueButton(bool isEnable, std::string_view label = {}, std::function<void()> onClick = {});
    void SetRedButtonOnClickCallBack(std::string_view text, std::function<void()> onClick);
    void SetEnableRedButton(bool isEnable) { _redUtilButton->gameObject().SetActive(isEnable); }

    engine::Event<void()> OnCardDetailOpen, OnCardDetailClose, OnSetDeck;  // OnSetDeck: called when the cards are shown
    std::function<void(CardDetailOptions&)> CardDetailCustomize;  // called for each card that is opened in detail
    void ShowCardsAlone();                                        // opens cards without their stories and evolved forms
    SubmitDeckType submitDeckType = SubmitDeckType::NORMAL;
    const DeckPtr& Deck() const { return _deck; }
    const IFormatBehavior& FormatBehavior() const { return *_formatBehavior; }
    const std::map<int, engine::Ref<CardListTemplate>>& Cards() const { return PlayerDataIdDict; }  // by card id

    void Awake() override;
    void OnDestroy() override;
    void Fields(engine::Binder&) override;

private:
    void UpdateDeckInfo();
    void ShowClass();
    void ShowDetail(CardListTemplate&);
    bool IsRuleKept() const;
    int CountOfClass(int clan) const;
    ClassSet Classes() const { return _classSet.value_or(ClassSet{_clanType.value_or(0)}); }
    void Share();
    void ShowQRCode();
    void OpenLargeQRCode(const std::string& text);
    engine::Ref<engine::Grid> GridBase;
    engine::Ref<engine::ScrollView> scrollView;
    engine::Ref<CostCurveUI> CostCurve;
    engine::Ref<engine::Button> closeButton, _redUtilButton, _blueUtilButton, _shareButton, _showQRCodeButton;
    engine::Ref<engine::Label> DeckNameLabel, _deckClassLabel, _deckNumLabel, _deckDenoNumLabel, _deckFollowerNumLabel,
        _deckSpellNumLabel, _deckAmuletNumLabel, _redUtilButtonLabel, _blueUtilButtonLabel;
    engine::Ref<engine::Sprite> _formatIcon;
    engine::Ref<MyRotationParts> _myRotationInfo;  // the card sets of a custom rotation, and its ability
    engine::Ref<engine::GameObject> _qrCodeRoot, _qrCodeMaintenance;
    engine::Ref<engine::Picture> _qrCodeSmallTexture;
    std::shared_ptr<engine::Texture> qrSmall_;
    engine::Ref<DialogBase> _qrCodeDialog;
    bool _isShareButtonUse = false;
    std::vector<int> PlayerDataIds;  // one entry per copy
    std::map<int, engine::Ref<CardListTemplate>> PlayerDataIdDict;
    int _followerNum = 0, _spellNum = 0, _amuletNum = 0, _maxCardNum = 40;
    DeckPtr _deck;
    std::shared_ptr<const IFormatBehavior> _formatBehavior = FormatBehaviorManager::Create(Format::None);
    std::optional<int> _clanType;
    std::optional<ClassSet> _classSet;
    AssetGroup files_;               // used by Open
    FrontWindow place_;              // used by Open
    std::shared_ptr<void> loading_;  // shows the indicator until the cards are loaded
};
}  // namespace quivel

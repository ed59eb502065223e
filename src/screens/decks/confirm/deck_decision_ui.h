// Shows a deck in a dialog before it is used: a short text, the deck's plate, a button to view its cards, and a toggle
// for the simple battlefield. Set all options when you open the dialog, because they are read when the panel appears.
#pragma once
#include <functional>
#include <string>

#include "engine/ui/controls.h"
#include "framework/assets/resources_manager.h"
#include "game/decks/convention_decks.h"
#include "game/settings/setting_items.h"

namespace quivel {
class DeckUI;
class DialogBase;
class UICardList;

class DeckDecisionUI : public engine::Component {
public:
    void SetDeckData(DeckPtr deck, std::shared_ptr<ConventionDeckList> convention = nullptr);
    void SetText(std::string_view descText, std::string_view deckNameText);  // replaces the default texts
    void ShowVariant(std::string_view layout);  // replaces texts and toggle by a DeckDecisionVariant
    const DeckPtr& Deck() const { return deck_; }
    engine::Label& OptionLabel() const { return *_optionLabel; }  // for free use by the dialog
    std::string DeckName;
    bool IsShowSimpleStageOption = false, IsCanShowQRCode = true;
    std::function<void(UICardList&)> CardListCustomize;  // called whenever the deck's cards are shown
    void OnClickCreateCardList();

    void Start() override;
    void Fields(engine::Binder&) override;

protected:
    void SettingToggle_SimpleStage(bool isDispSeparatorLine);

private:
    void ShowPlate();
    engine::Ref<DeckUI> plate_;
    AssetGroup files_;
    engine::Ref<engine::Label> _textForOneLine, _descTextLabel, _deckNameTextLabel, _optionLabel;
    engine::Ref<engine::GameObject> texts, textsWithoutOption;  // textsWithoutOption: their position without a toggle
    engine::Ref<Dialog::Setting::ItemToggle> m_simpleStageToggle;
    DeckPtr deck_;
    std::shared_ptr<ConventionDeckList> conventionDeckList;
    bool _textSetEnd = false;
};

// Shows only the toggle for the simple battlefield, in a dialog of its own.
class StageSelect final : public DeckDecisionUI {
public:
    static DialogBase* CreateStageSelectDialog();
    void Start() override { SettingToggle_SimpleStage(false); }
};

// For arenas and series of battles, which have longer texts. DeckDecisionUI::ShowVariant opens it above that panel,
// whose button shows the cards. Some modes also ask whether the deck may be published.
class DeckDecisionVariant : public engine::Component {
public:
    void Init(const DeckData& deck);
    void SetToggleActive(bool isActive) { _toggle->gameObject().SetActive(isActive); }
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Label> _descTextLabel, _deckNameTextLabel, _descText2Label;
    engine::Ref<Dialog::Setting::ItemToggle> _toggle;
    enum class Asks { Nothing, Colosseum, Competition } asks = Asks::Nothing;  // each mode stores its own answer
};
}  // namespace quivel

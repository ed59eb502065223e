// What a dialog shows of a deck before it is used: a short text and its plate, on request its cards, and whether the
// battle is to take the plain stage. Whoever opens the dialog says all of it at once; it is read when the panel is
// seen.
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
    void SetText(std::string_view descText, std::string_view deckNameText);  // in place of the usual ones
    const DeckPtr& Deck() const { return deck_; }
    engine::Label& OptionLabel() const { return *_optionLabel; }  // free for whoever opens the dialog
    std::string DeckName;
    bool IsShowSimpleStageOption = false, IsCanShowQRCode = true;
    std::function<void(UICardList&)> CardListCustomize;  // of the deck's cards, each time they are shown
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
    engine::Ref<engine::GameObject> texts, textsWithoutOption;  // where the texts stand without the switch below them
    engine::Ref<Dialog::Setting::ItemToggle> m_simpleStageToggle;
    DeckPtr deck_;
    std::shared_ptr<ConventionDeckList> conventionDeckList;
    bool _textSetEnd = false;
};

// Only the switch of the plain stage, in a dialog of its own.
class StageSelect final : public DeckDecisionUI {
public:
    static DialogBase* CreateStageSelectDialog();
    void Start() override { SettingToggle_SimpleStage(false); }
};

// Arenas and series of battles say more, in place of the panel above, whose cards they still offer. Some ask whether
// the deck may be published.
class DeckDecisionVariant : public engine::Component {
public:
    void Init(const DeckData& deck);
    void SetToggleActive(bool isActive) { _toggle->gameObject().SetActive(isActive); }
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Label> _descTextLabel, _deckNameTextLabel, _descText2Label;
    engine::Ref<Dialog::Setting::ItemToggle> _toggle;
    enum class Asks { Nothing, Colosseum, Competition } asks = Asks::Nothing;  // each keeps its answer
};
}  // namespace quivel

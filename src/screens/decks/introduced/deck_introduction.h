// Recommended decks, in series. Each format and class has a list, which also says who plays the deck. A tap shows the
// cards, and the player can copy the deck.
#pragma once
#include <map>
#include <vector>

#include "engine/ui/controls.h"
#include "engine/ui/lists.h"
#include "framework/assets/resources_manager.h"
#include "game/cardlists/cost_curve.h"
#include "game/formats/class_info.h"
#include "game/formats/format_change_ui.h"
#include "game/widgets/tab_list.h"
#include "net/requests/decks/deck_tasks.h"

namespace quivel {
class DialogBase;

class DeckIntroductionItem : public engine::Component {
public:
    using Data = IntroducedDecks::IntroductionData;
    void Initialize(const Data&, std::function<void(const Data&)> OnClick);
    static std::string GetBattleLogTexturePath(int cardId, bool isFetch);
    void Fields(engine::Binder&) override;

private:
    engine::Ref<CostCurveUI> _costCurve;
    engine::Ref<engine::Label> _deckName, _playerName, _deckDetail, _followerCount, _amuletCount, _spellCount;
    engine::Ref<engine::Sprite> _formatIcon;
    engine::Ref<ClassInfoParts> _classInfoParts;
    engine::Ref<engine::Picture> _cardTexture;
};

class DeckIntroduction : public engine::Component {
public:
    static constexpr int LATEST_SERIES_ID = IntroducedSeries::LATEST_SERIES_ID;
    static constexpr int MAX_WIDTH_ANNOTATION_LABEL = 210;
    // Format::None opens the format that the server suggests. The dialog opens when the decks are loaded.
    static void Create(int seriesId, Format);
    void Fields(engine::Binder&) override;

private:
    using Category = FormatChangeUI::FormatCategory;
    void Open(DialogBase& dialog, IntroducedDecks decks, Format format);
    void CreateSelectSeriesIdDialog();
    void ChangeDeckIntroductionSeries(int seriesId);
    void UpdateFormatChangeUI(bool isOtherSeries);
    void OnClickFormatBtn(Category);
    void UpdateClassTab();
    void ChangePage(int classId);
    void ShowAnnotation();
    void InitDeckList();
    void ShowDeckView(const DeckData&);

    engine::Ref<TabList> _tabList;
    engine::Ref<engine::Picture> _classCharaTexture, classBackground_;
    engine::Ref<engine::Label> _className, _labelAnnotation;
    engine::Ref<engine::GameObject> formats;
    engine::Ref<engine::Grid> _deckListGrid;
    engine::Ref<engine::ScrollView> _scrollView;
    engine::Ref<DeckIntroductionItem> _itemOriginal;
    engine::Ref<DialogBase> _dialog;
    engine::Ref<FormatChangeUI> _formatChangeUI;
    IntroducedDecks answer_;
    Format _formatState = Format::Rotation;
    int _classType = 0;  // 0: not chosen yet
    std::vector<engine::Ref<DeckIntroductionItem>> _deckIntroductionItem;
    AssetGroup classPictures_, topCards_;
};
}  // namespace quivel

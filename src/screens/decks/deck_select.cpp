#include "screens/decks/deck_select.h"

#include <algorithm>

#include "engine/core/templates.h"
#include "engine/tween/tween.h"
#include "engine/ui/lists.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/dialog/dialog_base.h"
#include "game/formats/format_behavior.h"
#include "game/ui/label_define.h"
#include "game/ui/ui_manager.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::GameObject;
using engine::Ref;
using Prefs = PlayerPrefsWrapper;

// ---- pages
void DeckSelectUI::Initialize(DeckGroups groups, Format format, bool isVisibleCreateNew,
                              std::function<void(DeckPtr)> onSelectDeck, std::function<void(Format)> onChangePage,
                              std::function<void()> onInitializeFinish, InitOptions options) {
    options_ = std::move(options);
    OnSelectDeck = std::move(onSelectDeck);
    OnChangePage = std::move(onChangePage);
    auto const flickable = [this](GameObject& object) {
        engine::EventListener::Get(object).onDrag.Add([this](GameObject&, engine::Vec2 way) {
            if (way.x >= DRAG_DEGREE)
                PrevPage();
            else if (way.x <= -DRAG_DEGREE)
                NextPage();
        });
    };
    flickable(*_flickCollider);
    _rightButton->onClick.Add([this] { NextPage(); });
    _leftButton->onClick.Add([this] { PrevPage(); });
    for (std::size_t table = 0; table < tables_.size(); ++table) {
        auto& [object, decks] = tables_[table];
        object = _deckTableGrids[table];
        for (int i = 0; i < PageData::MAXNUM_DECK_PER_TABLE; ++i) {
            auto& plate = engine::AddChild(*object, *_deckFrameOriginal);
            plate.name = "deck" + std::to_string(i);
            plate.SetActive(true);
            flickable(plate);
            decks.emplace_back(*plate.GetComponent<DeckUI>())->Initialize([this](DeckUI& deck) {
                UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
                if (OnSelectDeck) OnSelectDeck(deck.Deck());
            });
        }
        object->NeedComponent<engine::Grid>().Reposition();
        object->SetActive(false);
    }
    ShowCautionText("");
    UpdateDeckView(std::move(groups), format, isVisibleCreateNew, std::move(onInitializeFinish),
                   options_.PrimaryFirstDisplayDeck, options_.FirstDisplayPageIndexGetter);
}
void DeckSelectUI::ShowCautionText(std::string_view text) {
    _cautionLabel->gameObject().SetActive(!text.empty());
    _cautionLabel->text = text;
}
void DeckSelectUI::UpdateDeckView(DeckGroups groups, Format format, bool isVisibleCreateNew,
                                  std::function<void()> onFinish, DeckPtr primary, Getter getter) {
    std::vector<DeckPtr> decks;
    for (auto const& group : groups) decks.insert(decks.end(), group.DeckDataList.begin(), group.DeckDataList.end());
    UiHost::Get().LoadingViews().CreateInSceneCenter({.force = true});
    files_.Load(DeckUI::FilesOf(decks, false), [=, this, self = Ref(this), load = ++load_, groups = std::move(groups)] {
        if (!self || load != load_) return;  // a newer call closes the indicator
        UiHost::Get().LoadingViews().CloseInSceneCenter(true, false);
        ShowPages(format, isVisibleCreateNew, groups, primary, getter);
        if (onFinish) onFinish();
    });
}
void DeckSelectUI::OnDestroy() {  // otherwise the indicator would stay open
    if (auto* const host = UiHost::Find(); host && files_.IsLoading())
        host->LoadingViews().CloseInSceneCenter(true, false);
}
void DeckSelectUI::ShowPages(Format format, bool isVisibleCreateNew, const DeckGroups& groups, const DeckPtr& primary,
                             const Getter& getter) {
    _pageList = PageData::CreatePageList(groups, isVisibleCreateNew);
    bool const isAny = !_pageList.empty();
    _noDeckText->SetActive(!isAny);
    for (auto* object : {&_titleLabel->gameObject(), &pageNumber->gameObject(), _flickCollider.Get()})
        object->SetActive(isAny);
    for (auto& table : tables_) {
        engine::tween::Stop(*table.Obj);
        table.Obj->SetActive(false);
    }
    IsPageMoving = false;
    if (!isAny) {
        _leftButton->gameObject().SetActive(false);
        _rightButton->gameObject().SetActive(false);
        if (OnChangePage) OnChangePage(format);
        return;
    }
    DeckSelect::FirstDisplayPageIndexGetter::DefaultFirstDisplayPageIndexGetter const usual;
    ChangePage((getter ? *getter : usual).Get(_pageList, format, primary, options_.CanUseNonPossessionCard),
               ChangeMoveDirection::NONE);
}

void DeckSelectUI::Turn(int by) {
    if (_pageList.size() > 1)
        ChangePage(_currentPageIndex + by, by > 0 ? ChangeMoveDirection::RIGHT : ChangeMoveDirection::LEFT);
}
void DeckSelectUI::ChangePage(int next, ChangeMoveDirection direction) {
    if (IsPageMoving || !IsValidPageIndex(next)) return;
    _currentPageIndex = next;
    auto const& page = _pageList[std::size_t(next)];
    _titleLabel->text = page.GroupName;
    auto& leaving = tables_[std::size_t(shown_)];
    auto& coming = tables_[std::size_t(shown_ = 1 - shown_)];
    Draw(coming);
    if (direction == ChangeMoveDirection::NONE) {
        leaving.Obj->SetActive(false);
        coming.Obj->SetActive(true);
        coming.Obj->SetLocalPosition(engine::Vec3(0));
    } else {
        float const side = direction == ChangeMoveDirection::RIGHT ? float(PAGE_INTERVAL) : -float(PAGE_INTERVAL);
        IsPageMoving = true;
        Slide(leaving, 0, -side, true);
        Slide(coming, side, 0, false);
        UiHost::Get().PlaySe(SeType::SYS_SLIDE_BTN);
    }
    int const count = int(_pageList.size());
    pageNumber->text = count > 1 ? Text("Card_0053", {next + 1, count}) : "";
    _leftButton->gameObject().SetActive(next > 0);
    _rightButton->gameObject().SetActive(next < count - 1);
    if (OnChangePage) OnChangePage(page.Format);
}
void DeckSelectUI::Slide(DeckTable& table, float from, float to, bool isLeaving) {
    auto& object = *table.Obj;
    object.SetActive(true);
    object.SetLocalPosition({from, 0, 0});
    engine::tween::Stop(object);
    engine::tween::MoveTo(object, {.vector = {to, 0, 0},
                                   .time = MOVE_PAGE_DURATION,
                                   .ease = engine::Ease::OutQuad,
                                   .isLocal = true,
                                   .onComplete = [this, isLeaving, object = Ref(object)] {
                                       if (isLeaving)
                                           object->SetActive(false);
                                       else
                                           IsPageMoving = false;
                                   }});
}
void DeckSelectUI::Draw(DeckTable& table) {
    if (!IsValidPageIndex(_currentPageIndex)) return;
    auto const& views = _pageList[std::size_t(_currentPageIndex)].DeckViewList;
    for (std::size_t i = 0; i < table.decks.size(); ++i) {
        auto& plate = *table.decks[i];
        plate.gameObject().SetActive(i < views.size());
        if (i >= views.size()) continue;
        plate.UpdateView(views[i], options_.CanUseNonPossessionCard);
        if (options_.OnUpdateDeckUICustomize) options_.OnUpdateDeckUICustomize(plate);
    }
}
void DeckSelectUI::Fields(engine::Binder& b) {
    b.Template("deckFrameOriginal", _deckFrameOriginal);
    b("flickCollider", _flickCollider), b("noDeckText", _noDeckText), b("deckTableGrids", _deckTableGrids);
    b("titleLabel", _titleLabel), b("cautionLabel", _cautionLabel), b("pageNumber", pageNumber);
    b("leftButton", _leftButton), b("rightButton", _rightButton);
}

// ---- the dialog
using Category = FormatChangeUI::FormatCategory;
namespace {
constexpr Format OTHER_CATEGORY_FORMATS[] = {Format::Crossover, Format::PreRotation, Format::MyRotation, Format::None};
constexpr std::pair<Category, Format> FORMAT_CATEGORY_TO_FORMAT[] = {{Category::Rotation, Format::Rotation},
                                                                     {Category::Unlimited, Format::Unlimited},
                                                                     {Category::PreRotation, Format::PreRotation},
                                                                     {Category::Crossover, Format::Crossover},
                                                                     {Category::Other, Format::None},
                                                                     {Category::Hof, Format::Hof},
                                                                     {Category::Windfall, Format::Windfall},
                                                                     {Category::MyRotation, Format::MyRotation}};
struct FormatLook {
    Format format;
    engine::Color color;
};
constexpr FormatLook looks[] = {{Format::Rotation, Rgba(52, 125, 149)},
                                {Format::Unlimited, Rgba(125, 60, 37)},
                                {Format::PreRotation, Rgba(23, 111, 40)},
                                {Format::MyRotation, Rgba(184, 25, 70)},
                                {Format::Crossover, Rgba(156, 55, 140)}};
}  // namespace

bool DeckSelectUIDialog::IsIncludeInOtherCategory(Format format) {
    return std::ranges::count(OTHER_CATEGORY_FORMATS, format);
}
Category DeckSelectUIDialog::GetFormatCategoryByFormat(Format format, bool useOtherCategory) {
    if (useOtherCategory && IsIncludeInOtherCategory(format)) return Category::Other;
    for (auto const& [category, its] : FORMAT_CATEGORY_TO_FORMAT)
        if (its == format) return category;
    return Category::Invalid;
}
Format DeckSelectUIDialog::GetFormatByFormatCategory(Category category) {
    for (auto const& [its, format] : FORMAT_CATEGORY_TO_FORMAT)
        if (its == category) return format;
    return Format::None;
}
DeckGroups DeckSelectUIDialog::GetDeckGroupList(Category category) const {
    DeckGroups groups;
    auto const add = [&](Format format) {
        for (auto const* group : groups_.SelectDeckGroupList(format)) groups.push_back(*group);
    };
    if (category == Category::Other)
        for (auto const format : OTHER_CATEGORY_FORMATS) add(format);
    else
        add(GetFormatByFormatCategory(category));
    return groups;
}

static Format FirstFormat(const DeckGroupListData& decks, Format format, DeckSelectUIDialog::eFormatChangeUIType type) {
    using Type = DeckSelectUIDialog::eFormatChangeUIType;
    if (format == Format::All) format = Format(Prefs::GetValue(Prefs::LAST_SELECT_DECK_FORMAT));
    if (type == Type::UseOtherCategory && DeckSelectUIDialog::IsIncludeInOtherCategory(format)) {
        bool const wasLent =
            Prefs::GetValue(Prefs::LAST_BATTLE_IS_TRIALDECK) || Prefs::GetValue(Prefs::LAST_BATTLE_IS_DEFDECK);
        auto const* other =
            std::ranges::find_if(OTHER_CATEGORY_FORMATS, [&](Format f) { return decks.IsExistDeckListByFormat(f); });
        format = wasLent || other == std::end(OTHER_CATEGORY_FORMATS) ? Format::None : *other;
    }
    if (type == Type::SingleFormat || decks.IsExistDeckListByFormat(format)) return format;
    for (auto const& group : decks.DeckGroupList)  // skips formats that aren't available now
        if (decks.IsExistDeckListByFormat(group.DeckFormat)) return group.DeckFormat;
    return Format::Rotation;
}
static Category ThirdTab(DeckSelectUIDialog::eFormatChangeUIType type) {
    using Type = DeckSelectUIDialog::eFormatChangeUIType;
    switch (type) {
        case Type::WithPrerotation:
            return Category::PreRotation;
        case Type::WithCrossover:
            return Category::Crossover;
        case Type::WithMyRotation:
            return Category::MyRotation;
        case Type::UseOtherCategory:
            return Category::Other;
        default:
            return Category::Invalid;
    }
}

std::shared_ptr<DeckSelectUIDialog> DeckSelectUIDialog::Create(std::string_view dialogTitle, DeckGroupListData decks,
                                                               Format format, eFormatChangeUIType type,
                                                               bool isVisibleCreateNew, OnSelect onSelect,
                                                               DeckSelectUI::InitOptions options) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return nullptr;
    auto const self = std::make_shared<DeckSelectUIDialog>();
    format = FirstFormat(decks, format, type);
    self->Dialog = dialog;
    self->groups_ = std::move(decks);
    self->isVisibleCreateNew_ = isVisibleCreateNew;
    dialog->SetSize(DialogSize::XL);
    dialog->SetButtonLayout(DialogButtonLayout::NONE);
    dialog->SetDisp(false);

    auto& title = engine::MakeTemplate("UI/DeckList/DeckSelectUI/DeckSelectUIDialogTitle", &dialog->gameObject());
    title.At("deckListTitleLabel").GetComponent<engine::Label>()->text = dialogTitle;
    dialog->AttachObjToTitleLabel(title, engine::Vec3(0));
    dialog->SetTitleLabel(dialogTitle);  // sets the width of the header
    dialog->SetTitleLabelActive(false);
    title.SetLayer(dialog->gameObject().layer, true);
    title.SetActive(true);
    self->title_ = title;
    self->ShowFormat(format);

    auto const category = GetFormatCategoryByFormat(format, type == eFormatChangeUIType::UseOtherCategory);
    auto& content = engine::MakeTemplate("UI/DeckList/DeckSelectUI/DeckSelectUI", &dialog->gameObject());
    dialog->SetObj(content);
    content.SetActive(true);
    auto& picker = *content.GetComponent<DeckSelectUI>();
    self->Picker = picker;
    // The dialog owns what these functions use.
    auto const select = [self, onSelect = std::move(onSelect)](DeckPtr deck) {
        if (self->Dialog) onSelect(*self->Dialog, std::move(deck));
    };
    picker.Initialize(
        self->GetDeckGroupList(category), format, isVisibleCreateNew, select,
        [self](Format shown) { self->ShowFormat(shown); },
        [self] {
            if (self->Dialog) self->Dialog->SetDisp(true);
        },
        std::move(options));
    if (type == eFormatChangeUIType::SingleFormat) return self;
    auto* const tabs = FormatChangeUI::Create(title, category, ThirdTab(type), [self](Category chosen) {
        if (!self->Picker) return;
        auto& shown = self->Picker->gameObject();
        shown.SetActive(false);
        self->Picker->UpdateDeckView(self->GetDeckGroupList(chosen), GetFormatByFormatCategory(chosen),
                                     self->isVisibleCreateNew_, [self] {
                                         if (self->Picker) self->Picker->gameObject().SetActive(true);
                                     });
    });
    tabs->gameObject().SetLocalPosition(title.FindOrCreate("tabs").LocalPosition());
    return self;
}
void DeckSelectUIDialog::ShowFormat(Format format) {
    if (!title_) return;
    auto const* look = std::ranges::find(looks, format, &FormatLook::format);
    bool const isKnown = look != std::end(looks);
    for (auto const* part : {"formatIcon", "formatLabel", "formatDecorationSprite"})
        title_->FindOrCreate(part).SetActive(isKnown);
    if (!isKnown) return;
    auto const& rules = FormatBehaviorManager::GetDefaultBehaviour(format);
    title_->At("formatIcon").GetComponent<engine::Sprite>()->spriteName = rules.SmallIconSpriteName();
    title_->At("formatLabel").GetComponent<engine::Label>()->text = rules.Name();
    title_->At("formatDecorationSprite").GetComponent<engine::Sprite>()->color = look->color;
}
void DeckSelectUIDialog::Close() {
    if (Dialog) Dialog->Close();
}
}  // namespace quivel

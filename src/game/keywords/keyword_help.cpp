/*
 * Lists explanations of keywords in a dialog, and finds and colours the keyword under a touch. The
 * pointer leads to a character box of the label, the box to a range of its text, and the range to
 * a word; CreateKeyPanel then builds the dialog, fills the list and scrolls to that word's row.
 * Explanations that contain keywords get the same listeners, so one panel can open the next.
 * Layout and scrolling wait for the frame after the rows are added.
 */
#include "game/keywords/keyword_help.h"

#include <algorithm>

#include "engine/core/templates.h"
#include "engine/input/picking.h"
#include "engine/render/text_layout.h"
#include "engine/text/pattern.h"
#include "framework/util/system_text.h"
#include "game/dialog/dialog_base.h"
#include "game/global/texts.h"
#include "game/keywords/keyword_texts.h"
#include "game/ui/label_define.h"
#include "game/ui/ui_host.h"
#include "masterdata/master_texts.h"

namespace quivel {
using engine::GameObject;
using engine::Label;
using engine::Ref;

static std::string_view TitleOf(std::string_view word) {
    return MasterTexts::Current().BattleKeywordReplaceDic.Get(word, word);
}

// ---- the rows
void BattleKeywordInfoListMgr::SetKeywordInfos(const std::vector<std::string>& currentWords, MasterId masterId) {
    std::vector<std::string> titles;
    for (auto const& word : currentWords) {
        auto const said = keywords::GetKeywordData(TitleOf(word), masterId);
        // Compares titles rather than words, since different words can lead to the same title.
        // Words without data get no row.
        if (!said || std::ranges::count(titles, said->title)) continue;
        titles.push_back(said->title);
        AddKeywordInfo(said->title, said->text, LabelDefine::TEXT_COLOR_KEYWORD, masterId);
    }
    StartRoutine(RepositionTable());
}
void BattleKeywordInfoListMgr::SetBuffInfos(const std::vector<int>& baseCardID, const std::vector<std::string>& buff) {
    auto const master = CardMaster::GetInstanceForBattle();
    // The lists belong together by index; with 3 ids and 2 texts, the third id is ignored.
    for (std::size_t i = 0; i < std::min(baseCardID.size(), buff.size()); ++i) {
        auto const* card = master ? master->GetCardParameterFromId(baseCardID[i]) : nullptr;
        // A missing card or an empty name falls back to a system text, so the buff's text still
        // gets its row.
        bool const isNamed = card && !card->CardName().empty();
        AddKeywordInfo(isNamed ? card->CardName() : SystemText::Current().Get("BattleLog_0097"), buff[i],
                       LabelDefine::TEXT_COLOR_NORMAL, CardMaster::BatttleCardMasterId());
    }
    StartRoutine(RepositionTable());
}
void BattleKeywordInfoListMgr::AddKeywordInfo(std::string_view keyword, std::string_view desc, engine::Color colour,
                                              MasterId masterId) {
    static const engine::Pattern counter(R"(<<\{me.hand_self.count\}\+\d\?\?>>)");
    auto& row = engine::AddChild(_table->gameObject(), *SkillInfo);
    // Taken before the row is stored, so the names count from 0.
    row.name = std::to_string(SkillInfoList.size());
    row.SetActive(true);
    auto& title = *row.At("title").GetComponent<Label>();
    title.text = counter.Replace(keyword, "");
    title.color = colour;
    auto& text = *row.At("desc").GetComponent<Label>();
    text.text = desc;
    SkillInfoList.push_back({row, title.text});

    auto& box = text.gameObject().NeedComponent<engine::BoxCollider>();
    auto const area = text.LocalRect();
    // The box covers the label's area so that touches on the text hit it: an area at x 10 with
    // width 100 gives a centre of 60.
    box.center = {area.x + area.width / 2, area.y + area.height / 2, 0}, box.size = {area.width, area.height, 0};
    if (auto words = keywords::GetKeywords(desc); !words.empty()) {  // explanations can contain keywords, too
        KeywordHelp::SetKeyWordColor(text);
        // The listener outlives this call, so it holds its own copy of the words and a reference
        // to the label.
        engine::EventListener::Get(text.gameObject()).onClick.Add([words, masterId, label = Ref(text)](GameObject&) {
            UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
            KeywordHelp::CreateKeyPanel(words, label.Get(), masterId);
        });
    }
    // This is null if SetScrollView hasn't run yet; that method then sets the view in the rows
    // made so far.
    text.gameObject().NeedComponent<engine::DragScrollView>().scrollView = view_;
}
std::vector<std::string> BattleKeywordInfoListMgr::GetKeyWordNameList() const {
    std::vector<std::string> titles;
    for (auto const& row : SkillInfoList) titles.push_back(row.title);
    return titles;
}
void BattleKeywordInfoListMgr::SetScrollView(DialogBase& dialog) {
    view_ = dialog.ScrollView();
    view_->contentPivot = engine::Pivot::Top;
    for (auto const& row : SkillInfoList)
        row.object->FindOrCreate("desc").NeedComponent<engine::DragScrollView>().scrollView = view_;
}
// The height of a label is only known in the next frame.
engine::Routine BattleKeywordInfoListMgr::RepositionTable() {
    co_await engine::NextFrame();
    _table->Reposition();
    if (!view_) co_return;
    // Starts from the top, where the list stays if the target is missing or is the first row.
    view_->ResetPosition();
    // The target is read only after the wait, so it can still be set in the frame that adds the
    // rows.
    auto const row = std::ranges::find(SkillInfoList, target_, &Row::title);
    if (row == SkillInfoList.end() || row == SkillInfoList.begin()) co_return;
    // The drag amount is a share of the hidden height: content of 900 in a view of 500 hides 400,
    // so a row 100 below the first gives 0.25, and one 600 below is capped at 1. If everything
    // fits, there is no scrolling and no division by zero.
    float const hidden = view_->Bounds().Size().y - view_->ViewRect().height;
    float const below = SkillInfoList.front().object->LocalPosition().y - row->object->LocalPosition().y;
    if (hidden > 0) view_->SetDragAmount(0, std::min(1.0f, below / hidden));
}
void BattleKeywordInfoListMgr::Fields(engine::Binder& b) {
    b("table", _table);
    b.Template("SkillInfo", SkillInfo);
}

// ---- the dialog
DialogBase* KeywordHelp::CreateKeyPanel(std::string_view skillDescription, const Label* label, MasterId masterId) {
    return CreateKeyPanel(keywords::GetKeywords(skillDescription), label, masterId);
}
DialogBase* KeywordHelp::CreateKeyPanel(const std::vector<std::string>& keywordList, const Label* label,
                                        MasterId masterId) {
    // Stays empty without a label or when the pointer is beside its keywords; the list then opens
    // at the top.
    auto const touched = label ? TouchedWord(*label) : std::nullopt;
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return nullptr;
    dialog->SetSize(DialogSize::S);
    dialog->SetTitleLabel(SystemText::Current().Get("Common_0119"));
    dialog->SetTextActive(false);
    auto& content = engine::MakeTemplate("Prefab/UI/SkillInfo/SkillInfoList");
    content.SetLayer(dialog->gameObject().layer, true);
    auto& list = *content.GetComponent<BattleKeywordInfoListMgr>();
    dialog->AttachToScrollView(content);
    content.SetActive(true);
    // Comes before the rows are added, so that they get the scroll view as they are made.
    list.SetScrollView(*dialog);
    list.SetKeywordInfos(keywordList, masterId);
    if (touched) list.ScrollTo(TitleOf(*touched));
    return dialog;
}

// ---- touched words
static std::optional<keywords::Range> RangeUnderPointer(const Label& label) {
    auto const at = engine::ScreenToLocal(label.gameObject(), engine::Input::Get().position);
    // Ranges and box offsets are both positions in the label's text, so they can be compared. The
    // end is exclusive: a range from 3 to 7 holds the offsets 3 to 6.
    auto const ranges = keywords::GetKeyWordIndexList(label.text);
    for (auto const& box : label.Layout().boxes)
        if (box.rect.Contains(at))
            for (auto const& range : ranges)
                if (box.offset >= range.from && box.offset < range.to) return range;
    return {};
}
std::optional<std::string> KeywordHelp::TouchedWord(const Label& label) {
    auto const range = RangeUnderPointer(label);
    if (!range) return {};
    // Taking the front relies on the range holding a keyword, as it comes from the keyword index
    // of the same text.
    return keywords::GetKeyWordList(std::string_view(label.text).substr(range->from, range->to - range->from)).front();
}
void KeywordHelp::SetKeyWordColor(Label& label) {
    auto& listener = engine::EventListener::Get(label.gameObject());
    struct Kept {
        std::string before, pressed;
    };
    // Shared by the press and drag listeners, which outlive this call. An empty pressed text means
    // that no word is coloured.
    auto const kept = std::make_shared<Kept>();
    auto const release = [label = Ref(label), kept] {  // restores the text, unless it has changed in the meantime
        if (label && !kept->pressed.empty() && label->text == kept->pressed) label->text = kept->before;
        kept->pressed.clear();
    };
    listener.onPress.Add([label = Ref(label), kept, release](GameObject&, bool isPressed) {
        // Runs on press and release alike, so a second press starts from the uncoloured text.
        release();
        auto const range = isPressed && label ? RangeUnderPointer(*label) : std::nullopt;
        if (!range) return;
        kept->before = label->text;
        auto const length = range->to - range->from;
        // Colours just the touched word and leaves the label's other keywords as they are.
        label->text.replace(range->from, length, keywords::WithColour(kept->before.substr(range->from, length), true));
        kept->pressed = label->text;
    });
    // Once a drag starts, the touch no longer picks a word, so the colour goes.
    listener.onDragStart.Add([release](GameObject&) { release(); });
}
// Unlike SetKeyWordColor, this passes the label's whole text through WithColour at each event and
// keeps no copy to restore. The touched object can be another one than the label, hence the check
// that the label still exists.
void KeywordHelp::SetLabelColorEvent(Label& label, GameObject& inClickObject) {
    auto& listener = engine::EventListener::Get(inClickObject);
    auto const show = [label = Ref(label)](bool isPressed) {
        if (label) label->text = keywords::WithColour(label->text, isPressed);
    };
    listener.onPress.Add([show](GameObject&, bool isPressed) { show(isPressed); });
    listener.onDragStart.Add([show](GameObject&) { show(false); });
}
}  // namespace quivel

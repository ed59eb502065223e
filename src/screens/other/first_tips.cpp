/*
 * Shows the pages of tips for one or more types and stores which types are done. CreateTips loads
 * the table, ReadPages picks the pages and loads their files, and ShowPage then shows one page for
 * each tap until the last tap starts the fade-out. Both loads finish later, so the window stays
 * transparent and ignores taps until the second one is done. Every way out that ReadPages and
 * CloseLater take goes through End, which destroys the window and calls onFinish; OnDestroy gives
 * back the files and the back key.
 */
#include "screens/other/first_tips.h"

#include <algorithm>
#include <charconv>

#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/render/particles.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/csv.h"
#include "framework/data/numbers.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/global/texts.h"
#include "game/input_mgr.h"
#include "screens/shared/texts.h"

namespace quivel {
using Prefs = PlayerPrefsWrapper;

static constexpr float TWEEN_ALPHA_TIME = 0.5f;

// ---- stored state: one bit for each type
std::int64_t FirstTips::Record() {
    auto const text = Prefs::GetValue(Prefs::FIRST_TIPS);
    std::int64_t record = 0;
    if (std::from_chars(text.data(), text.data() + text.size(), record).ec != std::errc()) return 0;
    if (record >= 0) return record;
    // The sign would otherwise fill bits 32 to 63, and types from 32 on would count as seen.
    // -2147483648 becomes 2147483648, which has only bit 31 set.
    record &= 0xFFFFFFFF;  // older versions stored a signed 32-bit number
    Prefs::SetValue(Prefs::FIRST_TIPS, std::to_string(record));
    return record;
}
bool FirstTips::IsUnseen(int type) {
    // Type 4 is seen if the record contains 16. ColosseumInfo counts as unseen even after its bit
    // was stored.
    return IsAllwaysDispaly(type) || type == ColosseumInfo || !(Record() & (std::int64_t{1} << type));
}
void FirstTips::SaveFinishFirstTips(int type) {
    if (!IsAllwaysDispaly(type))
        Prefs::SetValue(Prefs::FIRST_TIPS, std::to_string(Record() | (std::int64_t{1} << type)));
}
void FirstTips::ClearTipsFlag() { Prefs::SetValue(Prefs::FIRST_TIPS, "0"); }

// ---- the window
static std::string TipsPath(std::string_view name, bool isFetch) {
    return GetAssetTypePath(std::string(name), AssetLoadPathType::FirstTips, isFetch);
}
static void EnableBackKey(bool isEnabled) {
    if (auto* game = GameMgr::GetIns(); game && game->IsReady()) game->GetInputMgr().isBackKeyEnable = isEnabled;
}

void FirstTips::CreateTips(const std::vector<int>& types, std::function<void()> onFinish) {
    _onFinish = std::move(onFinish);
    _tipsTypes = types;
    // ShowPage moves the label to the origin for pages with text only and needs this position to
    // bring it back.
    textPlace_ = m_WindowLabel->gameObject().LocalPosition();
    gameObject().NeedComponent<engine::Panel>().alpha = 0;
    m_TweenAlpha->SetEnabled(false);
    // Stays off while the tips are open; OnDestroy turns it on again, unless IsEnableBackKeyChange
    // is false.
    EnableBackKey(false);
    engine::EventListener::Get(*touchArea).onClick.Set([this](engine::GameObject&) { TipsClickCallBack(); });
    std::vector<std::string> const table{GetAssetTypePath("firsttips", AssetLoadPathType::Master, false)};
    GameAssets::LoadGroup(
        table,
        [self = engine::Ref(this), table] {
            // The window was destroyed during loading. Its OnDestroy didn't have this group in
            // m_AssetFileList yet, so the group is released here.
            if (!self) return GameAssets::RemoveGroup(table);
            self->m_AssetFileList = table;
            self->ReadPages();
        },
        true);
}
void FirstTips::ReadPages() {
    auto* const text = GameAssets::Load<engine::TextAsset>("etc/firsttips");
    auto const rows = text ? CsvTable::Tolerant(text->text, true, "firsttips") : CsvTable();
    if (rows.empty()) {  // the next visit explains it
        engine::LogError("the first tips can't be read");
        // Nothing is saved, so the types stay unseen.
        return End();
    }
    std::vector<std::string> files;
    // On a first visit, pages are left out that another first visit has already shown.
    auto const isKnown = [&rows](int type, std::string_view text) {
        // A type that is already seen keeps all its pages. TipsButton relies on this: it saves the
        // type before it opens the tips.
        if (IsAllwaysDispaly(type) || !IsUnseen(type)) return false;
        for (std::size_t i = 0; i < rows.size(); ++i)
            if (auto const other = ParseInt(rows[i][0]);
                other && rows[i].size() > 1 && rows[i][1] == text && !IsUnseen(*other))
                return true;
        return false;
    };
    // The pages follow the order of the requested types, and within a type the order of the table.
    for (int const type : _tipsTypes)
        for (std::size_t i = 0; i < rows.size(); ++i) {
            auto const row = rows[i];
            // Short rows are skipped before the columns up to row[4] are read. A first column that
            // is no number equals no type.
            if (row.size() < 5 || ParseInt(row[0]) != type || isKnown(type, row[1])) continue;
            pages_.push_back({std::string(row[1]), std::string(row[3]), std::string(row[4]), row[2] == "1"});
            // Pages may share a picture or layout, so each path is listed once.
            for (auto const name : {row[4], row[3]})
                if (auto path = name.empty() ? std::string() : TipsPath(name, false);
                    !path.empty() && !std::ranges::count(files, path))
                    files.push_back(std::move(path));
        }
    if (pages_.empty()) {  // there is nothing new to explain
        // Without this, these types would stay unseen and each visit would load the table again
        // just to find no page.
        for (int const type : _tipsTypes) SaveFinishFirstTips(type);
        return End();
    }
    GameAssets::LoadGroup(
        files,
        [self = engine::Ref(this), files] {
            if (!self) return GameAssets::RemoveGroup(files);
            self->m_AssetFileList.insert(self->m_AssetFileList.end(), files.begin(), files.end());
            // From here on TipsClickCallBack accepts taps; before, the files of the pages weren't
            // ready.
            self->_isResourceLoadFinish = true;
            self->m_TweenAlpha->SetEnabled(true);
            self->m_TweenAlpha->PlayForward();
            self->ShowPage(0);
        },
        true);
}
void FirstTips::ShowPage(std::size_t index) {
    m_PageNo = index;
    auto const& page = pages_[index];
    m_WindowLabel->text = Global::GetConvertWrapText(*m_WindowLabel, Text(page.text));
    m_NextTextMarkObject->SetActive(pages_.size() != 1);
    m_MaskObject->SetActive(page.hasMask);
    if (!page.picture.empty())
        m_ImageTex->mainTexture = GameAssets::Load<engine::Texture>(TipsPath(page.picture, true));
    m_ImageTex->alpha = m_ImageTex->mainTexture ? 1 : 0;
    // Depends on the texture set above, so this must come after the picture was assigned.
    bool const isTextOnly = !m_ImageTex->mainTexture && page.layout.empty();
    m_WindowLabel->gameObject().SetLocalPosition(isTextOnly ? engine::Vec3(0) : textPlace_);
    // The layout belongs to one page, so the old one goes before the early return for pages
    // without a layout.
    if (m_TipsPrefab) m_TipsPrefab->Destroy();
    m_TipsPrefab = nullptr;
    if (page.layout.empty()) return;
    auto const& picture = m_ImageTex->gameObject();  // not inside the picture, because it would fade with it
    m_TipsPrefab = engine::MakeEffect(TipsPath(page.layout, true), picture.Parent());
    m_TipsPrefab->SetLocalPosition(picture.LocalPosition());
    m_TipsPrefab->SetLayer(m_ImageTex->gameObject().layer, true);
    m_TipsPrefab->SetActive(true);
}
void FirstTips::TipsClickCallBack() {
    // m_DestoryFlg ignores taps during the fade-out, which would otherwise start CloseLater again.
    if (!_isResourceLoadFinish || m_DestoryFlg) return;
    auto& host = UiHost::Get();
    if (m_PageNo + 1 < pages_.size()) {
        host.PlaySe(SeType::SYS_FEED_TEXT);
        return ShowPage(m_PageNo + 1);
    }
    host.PlaySe(SeType::SYS_BTN_CANCEL);
    m_TweenAlpha->PlayReverse();
    m_DestoryFlg = true;
    StartRoutine(CloseLater());
}
engine::Routine FirstTips::CloseLater() {
    // Leaves PlayReverse time to fade the window out before End destroys it.
    co_await engine::Seconds(TWEEN_ALPHA_TIME);
    for (int const type : _tipsTypes) SaveFinishFirstTips(type);
    End();
}
void FirstTips::End() {
    // The callback is moved into a local first, so it can still be called after the window was
    // told to destroy itself, and a second End would find it empty.
    auto const finished = std::exchange(_onFinish, {});
    gameObject().Destroy();
    if (finished) finished();
}
void FirstTips::OnDestroy() {
    GameAssets::RemoveGroup(m_AssetFileList);
    if (IsEnableBackKeyChange) EnableBackKey(true);
}
void FirstTips::Fields(engine::Binder& b) {
    b("ImageTex", m_ImageTex), b("WindowLabel", m_WindowLabel), b("NextTextMarkObject", m_NextTextMarkObject);
    b("MaskObject", m_MaskObject), b("touchArea", touchArea), b("TweenAlpha", m_TweenAlpha);
}
}  // namespace quivel

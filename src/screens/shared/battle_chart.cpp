/*
 * Builds a row of matches by copying a template object, and keeps the parts of each copy in
 * m_matchArray, which SetMatch and SetCurrent index from 0. Until Create has run, that array is
 * empty: SetMatch does nothing and SetCurrent only hides the marker.
 */
#include "screens/shared/battle_chart.h"

#include <algorithm>

#include "game/ui/ui_manager.h"
#include "screens/shared/texts.h"

namespace quivel {
void BattleChartUI::Create() {
    for (auto const& match : m_matchArray)
        if (match.Parent) match.Parent->Destroy();
    m_matchArray.clear();
    auto const start = m_line->gameObject().LocalPosition();
    // Spreads the matches over the whole line: with a width of 400 and 5 matches, the step is 100
    // and the last one stands at start.x + 400. A single match takes 0, which avoids a division by
    // zero.
    int const step = MatchCount > 1 ? m_line->width / (MatchCount - 1) : 0;
    for (int i = 0; i < MatchCount; ++i) {
        auto& match = engine::Instantiate(*m_matchOriginal, m_matchOriginal->Parent());
        match.SetLocalPosition({start.x + float(i * step), start.y, start.z});
        match.SetActive(true);
        // The template's part only supplies its name and type here; the returned reference belongs
        // to the copy.
        auto const part = [&]<class T>(const engine::Ref<T>& original) {
            return engine::Ref<T>(match.Need(original->gameObject().name).template NeedComponent<T>());
        };
        part(number)->text = Text("Battle_0209", {i + 1});
        m_matchArray.push_back({match, part(orb), part(winLabel), part(loseLabel)});
        SetMatch(i, eRESULT::EMPTY);
    }
    m_selecterOriginal->SetActive(false);
    if (auto* const ui = UIManager::GetInstance()) ui->AttachAtlas(gameObject(), true);
}
void BattleChartUI::SetMatch(int matchNum, eRESULT result) {
    if (matchNum < 0 || matchNum >= int(m_matchArray.size())) return;
    // Indexed by the value of eRESULT, so both must keep the same order.
    constexpr std::string_view sprites[] = {"orb_empty", "orb_win", "orb_lose"};
    auto const& match = m_matchArray[std::size_t(matchNum)];
    match.Orb->spriteName = sprites[int(result)];
    match.WinLabel->gameObject().SetActive(result == eRESULT::WIN);
    match.LoseLabel->gameObject().SetActive(result == eRESULT::LOSE);
}
void BattleChartUI::SetCurrent(int matchNum) {
    constexpr float coming = 0.32f;
    m_selecterOriginal->SetActive(matchNum >= 0 && matchNum < int(m_matchArray.size()));
    // With matchNum 2 of 5, match 2 gets the marker and 3 and 4 shrink. A negative number empties
    // and shrinks all of them.
    for (int i = std::max(0, matchNum); i < int(m_matchArray.size()); ++i) {
        SetMatch(i, eRESULT::EMPTY);
        auto const& match = m_matchArray[std::size_t(i)];
        if (i > matchNum) {
            match.Orb->gameObject().SetLocalScale(engine::Vec3(coming));
            continue;
        }
        auto at = m_selecterOriginal->LocalPosition();
        at.x = match.Parent->LocalPosition().x;
        m_selecterOriginal->SetLocalPosition(at);
    }
}
void BattleChartUI::Fields(engine::Binder& b) {
    b.Template("match", m_matchOriginal), b("selecter", m_selecterOriginal), b("line", m_line);
    b("matchNumber", number), b("matchOrb", orb), b("matchWin", winLabel), b("matchLose", loseLabel);
}
}  // namespace quivel

#include "battle/view/opponent/ai_emote_query.h"

#include <algorithm>

namespace battle {
std::optional<AIEmoteCmd> AIEmoteQuery::SearchEmoteAtRandom(int emoteKey, bool isAlly) {
    // Without built-in emotes, the first possible key is 1001, although 1000 isn't a built-in one.
    if (IsSilent() || !_emotePermission || (!_useInnerEmote && emoteKey <= 1000)) return {};
    auto& said = isAlly ? _previousEmoteQueue : _previousPlayerEmoteQueue;
    std::vector<const ai::AIEmoteDataAsset*> candidates;
    for (auto const& line : *_curEmoteSet)
        if (line.Category == emoteKey && (std::ranges::find(said, line.ID) == said.end() || AIStableRandom() % 4 == 0))
            candidates.push_back(&line);
    if (candidates.empty()) return {};
    auto const& chosen = *candidates[candidates.size() == 1 ? 0 : std::size_t(AIStableRandom()) % candidates.size()];
    if (said.size() == EMOTE_QUEUE_LENGTH) said.pop_front();
    said.push_back(chosen.ID);
    return AIEmoteCmd{chosen, isAlly};
}
int AIEmoteQuery::GetCategoryInterval(int emoteKey) const {
    auto const found = _categoryIntervalDic.find(emoteKey);
    return found == _categoryIntervalDic.end() ? 0 : found->second;
}
void AIEmoteQuery::UpdateCategoryInterval() {
    for (auto& [key, turns] : _categoryIntervalDic) turns -= turns > 0;
}
}  // namespace battle

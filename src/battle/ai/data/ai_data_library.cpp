/*
 * Builds the tables of card data, styles and emotes that the AI looks things up in. Card rows
 * become AICardData, take over tags or values from a more general table while they are registered,
 * and are then sorted into views. Policies go into styles, where priority decides which of them
 * remain under a key. AIDataLibrary owns the tables by name, and merging looks only at what is
 * already registered, so the general tables have to be filled before those that build on them.
 */
#include "battle/ai/data/ai_data_library.h"

#include "battle/ai/ai_console.h"
#include "battle/ai/effects/effects.h"

namespace battle::ai {
// ---- cards
void AISharedTags::Add(const AIPlayTag& tag) {
    // Tags without a family are left out, so even the view All may hold fewer tags than TagList.
    // Only the pointer is kept, so the tag must outlive the view.
    if (FamilyOf(tag.Type) == AITagFamily::None) return;
    Tags.push_back(&tag);
    Types.Add(tag.Type);
}

// The result is shared and constant, so a card that takes over another's values can use the same
// compiled expression.
static std::shared_ptr<const AIPolishConvertedExpression> Compile(const std::string& text) {
    return std::make_shared<AIPolishConvertedExpression>(text);
}
// The expressions are compiled from the members, not from the asset, so the text members must be
// declared before them in the class.
AICardData::AICardData(const AICardDataAsset& asset)
    : CardID(asset.CardID),
      CardNum(asset.CardNum),
      BattleBonus(asset.BattleBonus),
      PlayBonus(asset.PlayBonus),
      Priority(asset.Priority),
      BattleBonusExpr(Compile(BattleBonus)),
      PlayBonusExpr(Compile(PlayBonus)),
      PriorityExpr(Compile(Priority)) {
    // Texts for which MakePlayTag gives null are skipped.
    for (auto const& text : asset.TagList)
        if (auto const* tag = MakePlayTag(text)) TagList.push_back(tag);
}
// The other card's tags go in front of the card's own. The views aren't rebuilt here, so
// UpdateViews must run afterwards.
void AICardData::MergeTagFromAnotherData(const AICardData& data) {
    TagList.insert(TagList.begin(), data.TagList.begin(), data.TagList.end());
}
// Both bonuses are replaced even if the card has its own, while its Priority is replaced only if
// empty. Each text moves together with its expression, so that the two still agree.
void AICardData::MergeCardData(const AICardData& data) {
    BattleBonus = data.BattleBonus;
    BattleBonusExpr = data.BattleBonusExpr;
    PlayBonus = data.PlayBonus;
    PlayBonusExpr = data.PlayBonusExpr;
    if (Priority.empty()) {
        Priority = data.Priority;
        PriorityExpr = data.PriorityExpr;
    }
    MergeTagFromAnotherData(data);
}
void AICardData::UpdateViews() {
    using enum AIPlayTagType;
    static constexpr AIPlayTagTypes EnemyHandTypes{
        TurnEndAttachTag, Enhance,          Accelerate,      Crystalize,        ChoiceTransform,
        GenerateTag,      PlayCopyTag,      FanfareCopyTag,  PlayAttachTag,     FanfareAttachTag,
        PlaySelect,       FanfareSelect,    PlayHandSelect,  FanfareHandSelect, FanfareAttachStyle,
        PlayReanimate,    FanfareReanimate, PlayRemoveSkill, FanfareRemoveSkill};
    // Starts from empty views, so that a repeated call doesn't list tags twice.
    Views = {};
    auto const view = [&](AITagView which) -> AISharedTags& { return Views[std::size_t(which)]; };
    // The countdown tag comes before the card's own tags and exists in this view only.
    if (auto const* tick = CreateTurnStartSubtractCountdownTagForCountdownAmulet())
        view(AITagView::CountdownAmulet).Add(*tick);
    for (auto const* tag : TagList) {
        view(AITagView::All).Add(*tag);
        view(AITagView::CountdownAmulet).Add(*tag);
        if (!LastwordTagTypes.Has(tag->Type)) view(AITagView::WithoutLastwords).Add(*tag);
        if (EnemyHandTypes.Has(tag->Type)) view(AITagView::EnemyHand).Add(*tag);
    }
}
const AISharedTags& AICardData::TagsFor(AITagView which) const { return Views[std::size_t(which)]; }

bool AIDeckData::RegisterCardData(const AICardDataAsset& asset, const AICardData* mergeData,
                                  bool isMergeDefaultParameter) {
    // The first entry for an ID stays; a later one is refused before anything is parsed.
    if (byId_.contains(asset.CardID)) return false;
    auto data = std::make_unique<AICardData>(asset);
    // With the flag, the card takes over values and tags, otherwise only tags. The views are built
    // after this, because they must include the merged tags.
    if (mergeData)
        isMergeDefaultParameter ? data->MergeCardData(*mergeData) : data->MergeTagFromAnotherData(*mergeData);
    data->UpdateViews();
    // The index points to the object that the unique_ptr owns, so it stays valid when the vector
    // grows.
    byId_.emplace(asset.CardID, data.get());
    cards_.push_back(std::move(data));
    return true;
}
const AICardData* AIDeckData::SearchCardData(int cardId) const {
    auto const found = byId_.find(cardId);
    return found == byId_.end() ? nullptr : found->second;
}
// An enemy card is looked up in the common table only. An ally's card is looked up in its deck
// first, then in the common table for allies.
const AICardData* AIDeckAcccessor::SearchCardData(int cardId, bool isAlly) const {
    if (!isAlly) return commonDic ? commonDic->SearchCardData(cardId) : nullptr;
    auto const* own = curDic ? curDic->SearchCardData(cardId) : nullptr;
    return own || !allyCommonDic ? own : allyCommonDic->SearchCardData(cardId);
}

// ---- styles
void AIStyleData::CreateFromAsset(const std::vector<AIPolicyDataAsset>& rows) {
    for (auto const& row : rows) {
        auto policy = std::make_shared<const AIPolicyData>(row);
        // The key is read before the policy is moved away in the next step.
        AIStyleKey const key{policy->Category, policy->PolicyType};
        MixInPolicy(key, std::move(policy));
    }
}
bool AIStyleData::MixInPolicy(const AIStyleKey& key, std::shared_ptr<const AIPolicyData> policy) {
    // An empty filter accepts every category.
    if (!categoryFilter.empty() &&
        std::find(categoryFilter.begin(), categoryFilter.end(), key.category) == categoryFilter.end())
        return false;
    auto const found =
        std::find_if(policyDic.begin(), policyDic.end(), [&](auto const& entry) { return entry.first == key; });
    if (found == policyDic.end()) {
        policyDic.push_back({key, {std::move(policy)}});
        return true;
    }
    auto& known = found->second;
    // All policies under one key have the same priority, so the first one stands for them all.
    // Lower ones are refused, equal ones are added, and a higher one replaces the list: priorities
    // 1, 3, 3, 2 leave the two with 3.
    if (known.front()->Priority > policy->Priority) return false;
    if (known.front()->Priority < policy->Priority) known.clear();
    known.push_back(std::move(policy));
    return true;
}
void AIStyleData::MixInStyle(const AIStyleData& other) {
    for (auto const& [key, policies] : other.policyDic)
        for (auto const& policy : policies) MixInPolicy(key, policy);
}
// The order is that in which the keys first appeared; a policy that replaced others keeps the
// place of its key.
AIPolicies AIStyleData::ConvertToPolicyList() const {
    AIPolicies all;
    for (auto const& [key, policies] : policyDic) all.insert(all.end(), policies.begin(), policies.end());
    return all;
}

// ---- the library; Clear() creates new tables, because battles may still use the old ones
void AIDataLibrary::Clear() {
    // Taken out first, because the assignment below replaces every member.
    auto setUp = std::move(setupInfoBuf);
    *this = AIDataLibrary();
    setupInfoBuf = std::move(setUp);
}
void AIDataLibrary::RegisterBasicData(const AICardDataAsset& asset) { _basicDic->RegisterCardData(asset); }
bool AIDataLibrary::RegisterCommonData(const AICardDataAsset& asset) {
    // If the basic table doesn't know the card yet, nothing is merged, and registering it there
    // later doesn't change this entry.
    return _commonDic->RegisterCardData(asset, _basicDic->SearchCardData(asset.CardID));
}
bool AIDataLibrary::RegisterAllyCommonData(const AICardDataAsset& asset) {
    return _allyCommonDic->RegisterCardData(asset, _basicDic->SearchCardData(asset.CardID));
}
void AIDataLibrary::RegisterDeckToDeckDic(const std::string& deckName, const std::vector<AICardDataAsset>& rows) {
    if (_deckDic.contains(deckName)) return;
    auto deck = std::make_shared<AIDeckData>();
    // A row with UseCommon builds on the allies' common card, including its values; any other
    // takes only the tags of the basic card. If an ID occurs twice, the first row counts.
    for (auto const& row : rows)
        deck->RegisterCardData(row, (row.UseCommon ? _allyCommonDic : _basicDic)->SearchCardData(row.CardID),
                               row.UseCommon);
    _deckDic.emplace(deckName, std::move(deck));
}
void AIDataLibrary::RegisterCommonStyle(const std::vector<AIPolicyDataAsset>& rows) {
    // Repeated calls add to the same style, with priority deciding as usual, whereas a deck style
    // can be registered only once per name.
    _commonStyle.CreateFromAsset(rows);
}
bool AIDataLibrary::RegisterDeckStyle(const std::string& styleName, const std::vector<AIPolicyDataAsset>& rows) {
    if (_deckStyleDic.contains(styleName)) return false;
    auto style = std::make_shared<AIStyleData>();
    style->CreateFromAsset(rows);
    _deckStyleDic.emplace(styleName, std::move(style));
    return true;
}
bool AIDataLibrary::RegisterEmoteSet(const std::string& name, AIEmoteSet set) {
    return !emoteDic.contains(name) && emoteDic.emplace(name, std::make_shared<AIEmoteSet>(std::move(set))).second;
}
// The caller shares ownership, so a deck that was found stays usable after Clear.
AIDeck AIDataLibrary::SearchDeckData(const std::string& name) const {
    auto const found = _deckDic.find(name);
    return found == _deckDic.end() ? nullptr : found->second;
}
std::shared_ptr<const AIStyleData> AIDataLibrary::SearchDeckStyle(const std::string& name) const {
    auto const found = _deckStyleDic.find(name);
    return found == _deckStyleDic.end() ? nullptr : found->second;
}
std::shared_ptr<const AIEmoteSet> AIDataLibrary::SearchEmoteSet(const std::string& name) const {
    auto const found = emoteDic.find(name);
    return found == emoteDic.end() ? nullptr : found->second;
}
AIStyleData AIDataLibrary::CreateStyle(int enemyClassID, const AIStyleData* deckStyle) const {
    AIStyleData style;
    // The filter must be set before mixing, because it is checked only when a policy is added.
    style.categoryFilter = {AICategory::ALL, AIPolicyData::ConvertClassIDToCategory(enemyClassID)};
    style.MixInStyle(_commonStyle);
    // A deck policy doesn't win by coming later: it displaces a common one only with a higher
    // priority, and with an equal one both remain.
    if (deckStyle) style.MixInStyle(*deckStyle);
    return style;
}
std::vector<int> AIDataLibrary::GetAIDeckCardList(const std::string& deckName) const {
    std::vector<int> cards;
    // Repeats each ID CardNum times: card 7 with CardNum 3 gives 7, 7, 7. A negative number counts
    // as 0, since the cast would turn it into a huge size. An unknown deck gives an empty list.
    if (auto const deck = SearchDeckData(deckName))
        for (auto const& card : deck->CardDic())
            cards.insert(cards.end(), std::size_t(std::max(0, card->CardNum)), card->CardID);
    return cards;
}
}  // namespace battle::ai

#include "game/decks/deck_groups.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/data/json.h"
#include "game/player/player_holdings.h"
#include "masterdata/cards/card_rules.h"
#include "masterdata/master.h"

namespace quivel {
namespace {
auto FindGroup(DeckGroups& groups, Format format, DeckAttributeType type) {
    return std::find_if(groups.begin(), groups.end(),
                        [&](auto& group) { return group.DeckFormat == format && group.AttributeType == type; });
}
struct GroupRow {
    const char* key;
    Format format;
};
constexpr GroupRow ownDecks[] = {{"user_deck_rotation", Format::Rotation},
                                 {"user_deck_unlimited", Format::Unlimited},
                                 {"user_deck_pre_rotation", Format::PreRotation},
                                 {"user_deck_crossover", Format::Crossover},
                                 {"user_deck_my_rotation", Format::MyRotation}};
}  // namespace

DeckGroups& DeckListUtility::DeckGroupDataBase() {
    static DeckGroups groups;
    return groups;
}

DeckGroupListData& DeckListUtility::CurrentDeckListParamData() {
    static DeckGroupListData data;
    return data;
}

DeckGroup DeckListUtility::CreateDeckGroup(const engine::Json& deckList, Format format, DeckAttributeType type) {
    std::vector<DeckPtr> decks;
    for (auto& row : deckList.Items()) try {
            auto deck = std::make_shared<DeckData>(format, type);
            deck->Initialize(row);
            decks.push_back(std::move(deck));
        } catch (const std::exception& error) { engine::LogError("A deck is left out: " + std::string(error.what())); }
    return {std::move(decks), format, type};
}

void DeckListUtility::DeckListUpdate(DeckGroup received) {
    auto& groups = DeckGroupDataBase();
    auto const former = FindGroup(groups, received.DeckFormat, received.AttributeType);
    if (received.DeckDataList.empty()) {
        if (former != groups.end()) former->MaintenanceCardCheack();
        return;
    }
    if (former != groups.end()) {
        for (auto& deck : received.DeckDataList)
            for (auto& known : former->DeckDataList)
                if (known->GetDeckID() == deck->GetDeckID()) {
                    *known = std::move(*deck);
                    deck = known;
                    break;
                }
        groups.erase(former);
    }
    groups.push_back(std::move(received));
}

void DeckListUtility::RemoveDeckListGroup(DeckGroups& groups, Format format, DeckAttributeType type) {
    if (auto const group = FindGroup(groups, format, type); group != groups.end()) groups.erase(group);
}

DeckGroups DeckListUtility::ParseDeckInfoResponceData(const engine::Json& data, Format requestFormat) {
    using enum DeckAttributeType;
    if (auto* const settings = data.Find("user_leader_skin_setting_list")) SetLeaderSkinSetting(*settings);
    DeckGroups result;
    if (requestFormat == Format::All) {
        for (auto& row : ownDecks)
            if (auto* const decks = data.Find(row.key)) DeckListUpdate(CreateDeckGroup(*decks, row.format, CustomDeck));
        result = DeckGroupDataBase();
        for (auto& row : ownDecks)
            if ((row.format == Format::Crossover || row.format == Format::MyRotation) && !data.Has(row.key))
                RemoveDeckListGroup(result, row.format, CustomDeck);
    } else if (auto* const decks = data.Find("user_deck_list")) {
        DeckListUpdate(CreateDeckGroup(*decks, requestFormat, CustomDeck));
        result = DeckGroupDataBase();
    }
    auto const add = [&](const char* key, Format format, DeckAttributeType type) {
        if (auto* const decks = data.Find(key)) result.push_back(CreateDeckGroup(*decks, format, type));
    };
    add("trial_deck_list", requestFormat == Format::Rotation ? Format::Rotation : Format::None, TrialDeck);
    add("crossover_trial_deck_list", Format::Crossover, SampleDeck);
    add("build_deck_list", Format::None, BuildDeck);
    add("default_deck_list", requestFormat == Format::All ? Format::None : requestFormat, DefaultDeck);
    return result;
}

void DeckListUtility::DeckUpdate(const engine::Json& row, Format format, DeckAttributeType type) {
    DeckData deck(format, type);
    deck.Initialize(row);
    auto& groups = DeckGroupDataBase();
    if (auto const group = FindGroup(groups, format, type); group != groups.end())
        for (auto& former : group->DeckDataList)
            if (former->GetDeckID() == deck.GetDeckID()) {
                *former = std::move(deck);
                return;
            }
    engine::LogError("更新対象デッキがありません");
}

void DeckListUtility::SetLeaderSkinSetting(const engine::Json& settings) {
    auto& classes = PlayerHoldings::Current().GetClassPrmDictionary();
    for (auto& row : settings.Items()) {
        auto const prm = classes.find(row["class_id"].ToInt());
        if (prm == classes.end()) continue;
        prm->second.IsRandomLeaderSkin = row["is_random_leader_skin"].ToBool();
        auto const master = Master::Current();
        if (auto* const skin = master->GetCharaPrmBySkinId(row["leader_skin_id"].ToInt()))
            prm->second.currentCharaId = skin->chara_id;
    }
}

// ---- decks for story battles

DeckGroups DeckListUtility::ConvertSkinOverrideDeckGroupList(const DeckGroups& groups,
                                                             const std::map<int, int>& skinOfClass) {
    auto converted = groups;
    for (auto& group : converted)
        for (auto& deck : group.DeckDataList) {
            deck = std::make_shared<DeckData>(deck->Clone());
            if (deck->IsNoCard()) continue;
            auto const skin = skinOfClass.find(deck->GetDeckClassID());
            if (skin != skinOfClass.end()) deck->SetSkinId(skin->second);
            deck->IsReplaceDeckSkin = true;
        }
    return converted;
}
DeckGroups DeckListUtility::StoryDeckSelectClass(const DeckGroups& groups, int classId) {
    auto selected = groups;
    for (auto& group : selected)
        if (group.AttributeType == DeckAttributeType::BuildDeck || group.AttributeType == DeckAttributeType::TrialDeck)
            std::erase_if(group.DeckDataList,
                          [&](auto& deck) { return !deck->IsNoCard() && deck->GetDeckClassID() != classId; });
    return selected;
}

// ---- groups for a screen

DeckGroupListData::DeckGroupListData(DeckGroups groups) : DeckGroupList(std::move(groups)) {
    auto& next = CardRules::Current().prerelease;
    VisiblePreRotation = next && next->isPreRotation;
}

bool DeckGroupListData::IsSelected(const DeckGroup& group, Format format) const {
    if (group.DeckFormat == Format::PreRotation && !VisiblePreRotation) return false;
    if (format == Format::All) return true;
    if (format == Format::MyRotation && group.AttributeType == DeckAttributeType::DefaultDeck) return false;
    return group.DeckFormat == format;
}
std::vector<const DeckGroup*> DeckGroupListData::SelectDeckGroupList(Format format) const {
    std::vector<const DeckGroup*> selected;
    for (auto& group : DeckGroupList)
        if (IsSelected(group, format)) selected.push_back(&group);
    return selected;
}
std::vector<DeckPtr> DeckGroupListData::GetDeckListByFormat(Format format) const {
    std::vector<DeckPtr> decks;
    for (auto* group : SelectDeckGroupList(format))
        for (auto& deck : group->DeckDataList) decks.push_back(deck);
    return decks;
}
std::vector<DeckPtr> DeckGroupListData::GetDeckListByAttribute(DeckAttributeType type, Format format) const {
    auto decks = GetDeckListByFormat(format);
    std::erase_if(decks, [&](auto& deck) { return deck->DeckAttributeType != type; });
    return decks;
}
DeckPtr DeckGroupListData::GetDeckByAttribute(DeckAttributeType type, int deckId, Format format) const {
    for (auto& deck : GetDeckListByAttribute(type, format))
        if (deck->GetDeckID() == deckId) return deck;
    return nullptr;
}
bool DeckGroupListData::IsExistDeckListByFormat(Format format) const {
    auto const decks = GetDeckListByFormat(format);
    return std::any_of(decks.begin(), decks.end(), [](auto& deck) { return !deck->IsNoCard(); });
}
void DeckGroupListData::RemoveUseSubClassDeckList() {
    std::erase_if(DeckGroupList, [](auto& group) { return DeckData::UseSubClass(group.DeckFormat); });
}
void DeckGroupListData::RemoveFormat(Format format) {
    std::erase_if(DeckGroupList, [&](auto& group) { return group.DeckFormat == format; });
}
}  // namespace quivel

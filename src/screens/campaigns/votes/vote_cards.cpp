/*
 * Holds what the leader and neutral votes share: their differences as a table, the list of files
 * to load, the cell that shows a card, and the summary of all choices. KindOf selects a row of the
 * table, and the other functions take that row to decide on paths, sizes and layouts. AddFiles
 * must have had its files loaded before cells and summaries are shown, since these fetch their
 * thumbnails at once. The card's full face is different: each cell loads its files itself.
 */
#include "screens/campaigns/votes/vote_cards.h"

#include "engine/core/templates.h"
#include "engine/ui/lists.h"
#include "game/decks/class_chara_prm.h"
#include "game/game_assets.h"
#include "game/sound/sound_mgr.h"
#include "masterdata/cards/card_master.h"
#include "screens/other/first_tips.h"
#include "screens/shared/texts.h"

namespace quivel::PopularityVote {
const VoteKind& KindOf(bool isNeutral) {
    using Prefs = PlayerPrefsWrapper;
    using enum AssetLoadPathType;
    // Static, because callers get a reference to a row. The leader vote must stay first, as
    // isNeutral serves as the index: false is 0 and true is 1.
    static VoteKind const kinds[] = {
        {false, "LeaderVote_Header", "LeaderVote_ConfirmDialog_Title", "LeaderVote_CompleteDialog_Title",
         "LeaderVote_TweetText", DialogSize::XL, FirstTips::LeaderPopularityVote,
         Prefs::FIRST_TIPS_LEADER_POPULARITY_VOTE_CAMPAIGN_ID, LeaderVote, LeaderVoteThumbnail_S,
         "UI/Votes/LeaderResults"},
        {true, "NeutralVote_Header", "NeutralVote_ConfirmDialog_Title", "NeutralVote_CompleteDialog_Title",
         "NeutralVote_TweetText", DialogSize::M, FirstTips::NeutralPopularityVote,
         Prefs::FIRST_TIPS_NEUTRAL_POPULARITY_VOTE_CAMPAIGN_ID, NeutralVote, NeutralVoteThumbnail_S,
         "UI/Votes/NeutralResults"}};
    return kinds[isNeutral];
}
// Finds the premium or normal version of the card that was sent. If that version is unknown, the
// card as sent is used; if the sent id itself is unknown, the result is null.
const CardParameter* CardOf(const CardInfo& card, bool isPremium) {
    auto const master = CardMaster::GetInstance(CardMaster::CardMasterId::Default);
    auto const* const sent = master->GetCardParameterFromId(card.CardId);
    auto const* const shown =
        sent ? master->GetCardParameterFromId(isPremium ? sent->FoilCardId : sent->NormalCardId) : nullptr;
    return shown ? shown : sent;
}
// A null card stands for an empty place and gives the picture "empty".
static std::string ThumbnailPath(const VoteKind& kind, const CardPtr& card, bool isMedium, bool isFetch) {
    return GetAssetTypePath(card ? std::to_string(card->CardId) : "empty",
                            isMedium ? AssetLoadPathType::NeutralVoteThumbnail_M : kind.thumbnails, isFetch);
}
void AddFiles(const VoteKind& kind, const SceneInfo& vote, AssetGroup::Names& files) {
    // The empty picture is listed in the small size only. VoteCell::Show therefore asks for the
    // medium size only when it has a card.
    files.push_back(ThumbnailPath(kind, nullptr, false, false));
    files.push_back(GetAssetTypePath("tweet_base", kind.pictures, false));
    if (!kind.isNeutral)
        for (auto const ground : {VoteResults::Ground::Medium, VoteResults::Ground::Large})
            files.push_back(VoteResults::GroundPath(ground, false));
    for (auto const& group : vote.Candidates)
        for (auto const& card : group.CardInfos) {
            files.push_back(ThumbnailPath(kind, card, false, false));
            // Medium thumbnails and voices are used by the neutral vote alone.
            if (!kind.isNeutral) continue;
            files.push_back(ThumbnailPath(kind, card, true, false));
            if (!card->VoiceSheet.empty()) files.push_back(SoundMgr::GetVoiceLoadPath(card->VoiceSheet));
        }
}

// ---- a card
void VoteCell::Show(const VoteKind& kind, const CardPtr& card, int place, bool isPremium) {
    // Null empties the cell. Parts that the layout didn't bind are skipped.
    card_ = card;
    // place is read as a class here and as a rank below, so a layout should bind the part that
    // suits its vote.
    if (_classIconSprite) _classIconSprite->spriteName = ClassCharaPrm::GetIconSpriteName(place);
    if (_rankIcon) _rankIcon->text = std::to_string(place);
    if (_thumbnailTexture)
        _thumbnailTexture->mainTexture =
            GameAssets::Load<engine::Texture>(ThumbnailPath(kind, card, isMedium_ && card, true));
    if (voicePlayButton) voicePlayButton->gameObject().SetActive(card && !card->VoiceId.empty());
    // Can be null even with a card, if the card master doesn't know its id; the cell then has no
    // face.
    auto const* const shown = card ? CardOf(*card, isPremium) : nullptr;
    std::string name = card ? card->Name : "";  // leaders' cards come without a name
    if (name.empty() && shown) name = shown->CardName();
    if (_cardNameLabel) _cardNameLabel->text = std::move(name);
    if (_characterVoiceLabel) {
        // Without a speaker the whole line stays empty, so that its heading doesn't stand alone.
        auto const speaker = shown ? std::string(shown->CardVoice()) : "";
        _characterVoiceLabel->text = speaker.empty() ? "" : Text("Card_0149") + " " + speaker;
    }
    if (!_cardRoot) return;
    // The face is made once and reused for later cards. The tap handler is attached only at this
    // moment, so an onCardTapped set later has no effect if it was empty before.
    if (!face_) {
        face_ = CardListTemplate::Make(*_cardRoot);
        face_->gameObject().SetLocalScale(engine::Vec3(1));
        face_->HideNum();
        // The face shows the name itself only if the cell has no label for it; otherwise the name
        // would appear twice.
        face_->ShowName(!_cardNameLabel);
        if (onCardTapped)
            face_->AddColliderToFrame(1).onClick.Add([this](engine::GameObject&) {
                if (card_) onCardTapped(face_->GetId());
            });
    }
    // Hidden until the new files are loaded, so the previous card isn't seen beside the new name.
    // Without a card, names stay empty and the face remains hidden.
    face_->gameObject().SetActive(false);
    AssetGroup::Names files;
    if (shown) CardListTemplate::AddFiles(*shown, files);
    faceFiles_.Load(std::move(files), [this, shown] {
        face_->gameObject().SetActive(shown);
        if (shown) face_->Show(*shown);
    });
}
// A rank of 0 means none and clears the label. Show doesn't touch these marks, so a caller that
// changes the card must also update them.
void VoteCell::Mark(bool isMarked, int rank) const {
    if (selectedMark_) selectedMark_->SetActive(isMarked);
    if (markRank_) markRank_->text = rank ? std::to_string(rank) : "";
    if (buttonLabel_) buttonLabel_->text = Text(isMarked ? "Vote_TakeBack" : "Vote_Choose");
}
void VoteCell::Fields(engine::Binder& b) {
    // Only isMedium is required. The other parts may be missing from a layout, hence the checks in
    // Show and Mark.
    b("isMedium", isMedium_), b.Optional("button", button), b.Optional("buttonLabel", buttonLabel_);
    b.Optional("voicePlayButton", voicePlayButton);
    b.Optional("cardRoot", _cardRoot), b.Optional("selectedMark", selectedMark_), b.Optional("markRank", markRank_);
    b.Optional("thumbnailTexture", _thumbnailTexture), b.Optional("cardNameLabel", _cardNameLabel);
    b.Optional("characterVoiceLabel", _characterVoiceLabel), b.Optional("rankIcon", _rankIcon);
    b.Optional("classIconSprite", _classIconSprite);
}

// ---- the whole vote
std::string VoteResults::GroundPath(Ground ground, bool isFetch) {
    // Any ground but Large gives the medium picture, even None, so Make tests for None first.
    return GetAssetTypePath(ground == Ground::Large ? "class_bg_l" : "class_bg_m", AssetLoadPathType::LeaderVote,
                            isFetch);
}
// Builds the summary in the order of choices, with one cell for each. The background and grid are
// set before the cells are added, and the result has no parent yet.
VoteResults& VoteResults::Make(const VoteKind& kind, const std::vector<Choice>& choices, bool isPremium, Ground ground,
                               std::function<void(int)> onCardTapped) {
    auto& results = engine::MakeTemplate(kind.results).NeedComponent<VoteResults>();
    results.gameObject().SetActive(true);
    if (auto const& picture = results._classBgTexture) {
        picture->mainTexture =
            ground == Ground::None ? nullptr : GameAssets::Load<engine::Texture>(GroundPath(ground, true));
        if (picture->mainTexture) {  // a background with four places above and four below
            // Comes before the cells are measured, because it can change the picture's size. A
            // picture of 800 by 400 then gives cells of 200 by 200.
            picture->MakePixelPerfect();
            results._resultItemGrid->cellWidth = float(picture->width) / 4;
            results._resultItemGrid->cellHeight = float(picture->height) / 2;
        }
        // Without a texture the background is hidden and the grid keeps the cell size of its
        // layout.
        picture->gameObject().SetActive(bool(picture->mainTexture));
    }
    int rank = 0;
    for (auto const& [classId, card] : choices) {
        auto& item = engine::AddChild(results._resultItemGrid->gameObject(), *results._resultItemTemplate);
        item.SetActive(true);
        auto& cell = item.NeedComponent<VoteCell>();
        // Must come before Show, which attaches the tap handler when it makes the face.
        cell.onCardTapped = onCardTapped;
        // Neutral choices are numbered 1, 2, 3 in their order, while leaders are shown by class,
        // which picks the icon.
        cell.Show(kind, card, kind.isNeutral ? ++rank : classId, isPremium);
    }
    results._resultItemGrid->Reposition();
    results.letsShareText->gameObject().SetActive(false);
    return results;
}
void VoteResults::Fields(engine::Binder& b) {
    b("resultItemGrid", _resultItemGrid), b("letsShareText", letsShareText);
    b.Template("resultItemTemplate", _resultItemTemplate), b.Optional("classBgTexture", _classBgTexture);
}
}  // namespace quivel::PopularityVote

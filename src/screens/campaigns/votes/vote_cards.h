// How both votes show their cards, and in what the two votes differ.
#pragma once
#include "engine/ui/controls.h"
#include "engine/ui/lists.h"
#include "framework/assets/asset_paths.h"
#include "framework/assets/resources_manager.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/cardlists/card_list_template.h"
#include "game/dialog/dialog_types.h"
#include "net/requests/campaigns/vote_tasks.h"

namespace quivel::PopularityVote {
struct VoteKind {
    bool isNeutral;
    const char *header, *confirm, *complete, *tweet;  // text ids
    DialogSize dialogSize;
    int tips;                                      // FirstTips::TipsType
    const PlayerPrefsWrapper::IntEntry& tipsSeen;  // for the current campaign
    AssetLoadPathType pictures, thumbnails;
    const char* results;  // the layout of the vote's summary
};
const VoteKind& KindOf(bool isNeutral);
const CardParameter* CardOf(const CardInfo&, bool isPremium);
void AddFiles(const VoteKind&, const SceneInfo&, AssetGroup::Names&);  // adds all files that the vote's screen needs

// A card in a vote: a candidate, one of the player's choices, or a part of the summary. A layout binds only the parts
// that it needs.
class VoteCell : public engine::Component {
public:
    // place: a class, or a rank starting at 1.
    void Show(const VoteKind&, const CardPtr&, int place, bool isPremium = false);
    void Mark(bool isMarked, int rank = 0) const;
    const CardPtr& LinkedCardInfo() const { return card_; }
    bool IsWhole() const { return !faceFiles_.IsLoading(); }  // the card's files are loaded
    void Fields(engine::Binder&) override;
    engine::Ref<engine::Button> button, voicePlayButton;
    std::function<void(int cardId)> onCardTapped;  // set this before the first card is shown

private:
    CardPtr card_;
    engine::Ref<CardListTemplate> face_;
    AssetGroup faceFiles_;
    engine::Ref<engine::GameObject> _cardRoot, selectedMark_;
    engine::Ref<engine::Picture> _thumbnailTexture;
    engine::Ref<engine::Label> _cardNameLabel, _characterVoiceLabel, _rankIcon, markRank_, buttonLabel_;
    engine::Ref<engine::Sprite> _classIconSprite;
    bool isMedium_ = false;  // size of the thumbnail
};

// A summary of the vote: each place and its card.
class VoteResults : public engine::Component {
public:
    enum class Ground { None, Medium, Large };  // the background, with a place for each class
    // Makes and fills the layout for this vote. The caller must set its parent.
    static VoteResults& Make(const VoteKind&, const std::vector<Choice>&, bool isPremium, Ground,
                             std::function<void(int cardId)> onCardTapped = {});
    static std::string GroundPath(Ground, bool isFetch);
    engine::Ref<engine::Label> letsShareText;  // hidden until the player is invited to share the vote
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Grid> _resultItemGrid;
    engine::Ref<engine::GameObject> _resultItemTemplate;
    engine::Ref<engine::Picture> _classBgTexture;
};

// Makes a picture of the vote and shares it. Ends when the picture was passed on, or when an error was shown.
engine::Routine Share(VoteKind, std::vector<Choice>, bool isPremium);
}  // namespace quivel::PopularityVote

// What both votes show of their cards, and where they differ.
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
    const char *header, *confirm, *complete, *tweet;  // texts
    DialogSize dialogSize;
    int tips;                                      // FirstTips::TipsType
    const PlayerPrefsWrapper::IntEntry& tipsSeen;  // of which campaign
    AssetLoadPathType pictures, thumbnails;
    const char* results;  // the layout that shows what was chosen
};
const VoteKind& KindOf(bool isNeutral);
const CardParameter* CardOf(const CardInfo&, bool isPremium);
void AddFiles(const VoteKind&, const SceneInfo&, AssetGroup::Names&);  // all that its screen shows

// A card on its place: a candidate, a slot or a part of the result. Layouts place what they want of it.
class VoteCell : public engine::Component {
public:
    // place: a class, or a rank from 1 on.
    void Show(const VoteKind&, const CardPtr&, int place, bool isPremium = false);
    void Mark(bool isMarked, int rank = 0) const;
    const CardPtr& LinkedCardInfo() const { return card_; }
    bool IsWhole() const { return !faceFiles_.IsLoading(); }  // its card comes when it is shown
    void Fields(engine::Binder&) override;
    engine::Ref<engine::Button> button, voicePlayButton;
    std::function<void(int cardId)> onCardTapped;  // set it before the first card

private:
    CardPtr card_;
    engine::Ref<CardListTemplate> face_;
    AssetGroup faceFiles_;
    engine::Ref<engine::GameObject> _cardRoot, selectedMark_;
    engine::Ref<engine::Picture> _thumbnailTexture;
    engine::Ref<engine::Label> _cardNameLabel, _characterVoiceLabel, _rankIcon, markRank_, buttonLabel_;
    engine::Ref<engine::Sprite> _classIconSprite;
    bool isMedium_ = false;  // the thumbnail
};

// What was chosen, place by place.
class VoteResults : public engine::Component {
public:
    enum class Ground { None, Medium, Large };  // behind the leaders: a stall for each class
    // The layout of that kind, filled. It still needs a parent.
    static VoteResults& Make(const VoteKind&, const std::vector<Choice>&, bool isPremium, Ground,
                             std::function<void(int cardId)> onCardTapped = {});
    static std::string GroundPath(Ground, bool isFetch);
    engine::Ref<engine::Label> letsShareText;  // hidden until somebody invites to that
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Grid> _resultItemGrid;
    engine::Ref<engine::GameObject> _resultItemTemplate;
    engine::Ref<engine::Picture> _classBgTexture;
};

// Puts the vote into a picture and offers it to other programs. Over when it was handed on, or when he knows that it
// can't be.
engine::Routine Share(const VoteKind&, std::vector<Choice>, bool isPremium);
}  // namespace quivel::PopularityVote

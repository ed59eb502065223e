// Shows cards of a new set, one at a time, during the download. Their texts and pictures are part of the application,
// and carry the number of the set.
#pragma once
#include "engine/render/particles.h"
#include "engine/tween/tweener.h"
#include "engine/ui/controls.h"
#include "engine/ui/scroll_view.h"
#include "game/ui/text_line_creater.h"

namespace quivel {
struct LoadSceneCardData {
    enum eCardTextType { FOLLOWER, SPELL, AMULET };
    LoadSceneCardData(int index, int viewId);
    eCardTextType CardTextType = FOLLOWER;
    std::string CardName, ImageName, CardNormalAtk, CardNormalLife, CardNormalDesc;
    std::string CardEvolAtk, CardEvolLife, CardEvolDesc;  // followers only
    engine::Color CardEffectColor;                        // white if the card has none
};

class LoadingDownLoadCardView : public engine::Component {
public:
    static constexpr int DEFAULT_CARD_NUM = 8;
    bool IsAnimatingNow = false;
    void Initialize();
    void Change(bool isRight);  // takes effect at once, even during another change
    void Next() { Change(true); }
    void Prev() { Change(false); }
    void FadeOutLoading();
    const LoadSceneCardData& CurrentCardData() const { return cards_[std::size_t(index_)]; }
    int CardNum() const { return int(cards_.size()); }
    void Fields(engine::Binder&) override;

private:
    void ChangeLoadCardInfo();
    void SetCardName(std::string_view name);
    void SetDetail(const LoadSceneCardData&);
    void StopIdle(bool stop);
    engine::Routine ChangeCardAnm(bool isRight);

    std::vector<LoadSceneCardData> cards_;
    int index_ = 0;
    engine::RunningRoutine change_;
    engine::Vec3 restPosition_{0}, restAngles_{0};

    engine::Ref<engine::Widget> CardObjectTransform;  // picture and name
    engine::Ref<engine::Picture> _cardPicture;
    engine::Ref<engine::Label> _cardObjectNameLabel;
    // 0 and 1 glow in the card's colour, and 1 is hidden while a card leaves. 2 plays when a card leaves, 3 and 4 when
    // one arrives.
    std::vector<engine::Ref<engine::ParticleSystem>> LoadingEffects;
    engine::Ref<engine::ScrollView> _cardDetailScrollView;
    engine::Ref<engine::Label> _cardNameLabel, _cardTypeLabel;
    engine::Ref<engine::GameObject> _followerDetailObjctRoot, _spellOrAmuletDetailObjctRoot, _followerEvoTopRootObj;
    engine::Ref<engine::Label> _followerNormalSkillLabel, _followerNormalAtkLabel, _followerNormalLifeLabel,
        _followerEvoSkillLabel, _followerEvoAtkLabel, _followerEvoLifeLabel, _spellOrAmuletSkillLabel;
    engine::Ref<TextLineCreater> _normalTextLineCreater, _evoTextLineCreater, _spellOrAmuletSkillTextLineCreater;
    engine::Ref<engine::Toggle> indicatorBase;  // original of all marks
    std::vector<engine::Ref<engine::Toggle>> _indicatorList;
};
}  // namespace quivel

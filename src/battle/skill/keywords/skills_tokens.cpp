// New cards for the hand.
#include <algorithm>

#include "battle/model/card/card_creator.h"
#include "battle/model/card/class_basic_cards.h"
#include "battle/moves/drawing.h"
#include "battle/moves/turn_flow.h"
#include "battle/skill/keywords/skills.h"
#include "battle/skill/run/skill_processor.h"

namespace battle {
namespace {
using enum ContentKeyword;

// They are drawn like any card: what a full hand can't take goes to the cemetery.
struct DrawsTokens : SkillBase {
    bool IsVisibleTarget() const override { return isVisible_; }

protected:
    Drawn DrawThem(CallParameter& parameter, BattlePlayerBase& side, const CardList& cards, bool isOpen) {
        auto& result = parameter.calledSkillResultInfo;
        for (auto& card : cards) card.IsOnDraw = true;
        auto drawn = DrawCards(side, cards, parameter.skillProcessor,
                               {.isOpen = isOpen,
                                .isToken = true,
                                .isSkillDraw = true,
                                .skill = this,
                                .skillResultInfo = &result,
                                .tokenDrawSkillId = OptionValue().GetInt(turn_token_draw_skill_id, -1)});
        for (auto& card : drawn.Cards)
            if (card.IsInHand()) OwnerCard->SkillApplyInformation.Remember().SkillDrewCardList.Add(card);
        return drawn;
    }
    void TellLog(const CardList& drawn, bool isOpen) const {
        auto* log = Log();
        if (!log) return;
        CardList kept = drawn, over = drawn;
        kept.Keep([](const BattleCardBase& card) { return card.IsInHand(); });
        over.Keep([](const BattleCardBase& card) { return !card.IsInHand(); });
        if (!kept.Empty()) log->AddLogSkillDrawToken(kept, *this, isOpen, false);
        if (!over.Empty()) log->AddLogSkillDrawToken(over, *this, isOpen, true);
    }
    static Vfx Arrived(const CardList& drawn, BattlePlayerBase& self) {  // from now on they can be played
        return InstantVfx::Create([drawn, self = Ptr<BattlePlayerBase>(self)] {
            for (auto& card : drawn) card.IsOnDraw = false;
            UpdateHandCardsPlayability(*self);
        });
    }
    bool isVisible_ = false;
};

struct Skill_token_draw final : DrawsTokens {
    VfxWithLoading Start(CallParameter& parameter) override {
        picks_ = -1;
        auto const ids = Ids(parameter.targetCards);
        if (ids.empty()) {
            parameter.calledSkillResultInfo.drawCards = {};
            return {};
        }
        auto const word = GetOption(player_side, "me");
        Sequence all;
        if (word == "both") {
            all = DrawFor(OwnerCard->Self(), ids, parameter);
            all.Add(DrawFor(OwnerCard->Opponent(), ids, parameter));
        } else {
            all = DrawFor(word == "me" ? OwnerCard->Self() : OwnerCard->Opponent(), ids, parameter);
        }
        return all;
    }
    BuffInfo* AddIndividualIdSkillBuffLog(BattleCardBase& target) override {
        return AddReservedTokenLine(*this, target, token_draw);
    }

private:
    struct Id {
        int card, from;  // the number of the card that it copies; -1: none
    };
    std::vector<Id> Ids(const CardList& targets) {
        auto const options = OptionValue();
        auto const text = options.GetString(token_draw, SkillOptionValue::OPTION_NULL);
        std::vector<int> ids;
        if (text.find("basic_card") != text.npos) {
            auto const pieces = Split(text, ':');
            picks_ = options.ParseInt(WithoutParentheses(pieces.back()));
            int const clan = targets.Empty() ? 0 : int(targets[targets.Count() - 1].Self().Class().Clan());
            for (int const id : GetRandomBasicCardId(clan)) ids.push_back(id);
        } else if (!targets.Empty()) {
            for (auto& card : targets) ids.push_back(NormalOrFoilId(card, false));
        } else if (text != SkillOptionValue::OPTION_NULL) {
            ids = SkillOptionValue::ParseOptionTokenID(text);
            auto const plain = WithoutParentheses(text);
            if (auto const at = plain.rfind('?'); at != plain.npos) picks_ = options.ParseInt(plain.substr(at + 1));
        }
        if (picks_ != -1) {
            if (GetOption(is_random_distinct) == "true") WithoutPickedBefore(*this, ids);
            ids = RandomSelect(std::min(picks_, MaxMade), ids, GetOption(duplication) != "true", GetBattle());
        }
        if (int const most = options.GetInt(limit_upper_count, -1);
            options.GetString(type) == "oldest" && most != -1 && most < int(ids.size()))
            ids.resize(std::size_t(std::max(most, 0)));
        if (int const repeat = options.GetInt(repeat_count, -1); repeat != -1) {
            auto const once = ids;
            ids.clear();
            for (int i = 0; i < repeat && int(ids.size()) < MaxMade; ++i) ids.insert(ids.end(), once.begin(), once.end());
        }
        std::vector<Id> all;
        for (std::size_t i = 0; i < ids.size(); ++i) {
            int const from = targets.Empty() ? -1 : targets[int(i) < targets.Count() ? int(i) : 0].Index;
            all.push_back({ids[i], from});
            if (auto const* more = GetTokenDrawModifier(Self().Class(), ids[i]))
                for (int k = 1; k < std::min(more->MultiplyCount, MaxMade); ++k) all.push_back({ids[i], -1});
        }
        return all;
    }
    static std::string WithoutParentheses(std::string_view text) {
        std::string plain;
        for (char const c : text)
            if (c != '(' && c != ')') plain += c;
        return plain;
    }
    bool IsCopyOfHidden(const CardList& targets) const {
        return !targets.Empty() && AnyTargetFilter(Declaration(), [](auto& filter) {
            return filter.Is(hand_other_self) || filter.Is(hand) || filter.Is(deck) || filter.Is(chosen_cards) ||
                   filter.Is(discard_this_turn_card_list);
        });
    }
    Vfx DrawFor(BattlePlayerBase& side, const std::vector<Id>& ids, CallParameter& parameter) {
        auto const& targets = parameter.targetCards;
        auto const& apply = Declaration().ApplyFilterCollection;
        bool const isCopy = apply.BattlePlayerFilter != BattlePlayerFilter::Opponent && IsCopyOfHidden(targets);
        CardList cards;
        for (auto const& id : ids) {
            IndexInfo index;
            index.IsSkillCopy = isCopy && id.from != -1;
            index.CopySkillSelectIndex = id.from;
            int const card = IsMakeFoil() ? FoilIdOf(GetBattle(), id.card) : id.card;
            if (auto* made = CreateTokenCard(*this, side, card, NetworkCardPlaceState::Hand, index)) cards.Add(*made);
        }
        if (cards.Empty()) return {};
        auto& context = *GetBattle().context;
        auto const drawn = DrawThem(parameter, side, cards, true).Cards;
        if (targets.Empty()) AddLastTarget(parameter, drawn);
        bool const isOpponentsHand = apply.BattlePlayerFilter == BattlePlayerFilter::Opponent && apply.TargetFilter.Is(hand);
        isVisible_ = Self().IsPlayer || context.IsAdminWatch() || targets.Empty() || !IsCopyOfHidden(targets);
        if (GetOption(is_open, "true") == "false" && !side.IsPlayer) isVisible_ = false;
        if (isOpponentsHand) isVisible_ = true;
        TellLog(drawn, isVisible_);
        if (picks_ > 0)
            for (auto& card : drawn) OwnerCard->SkillApplyInformation.Remember().RandomSelectedCardList.Add(card);
        context.events.player.OnTokenDrawCards(side, *OwnerCard, drawn, targets, isVisible_, false);
        Sequence all;
        if (context.IsShowBattleEffect()) all.Add(CreateSkillEffect(targets));
        auto shown = context.VfxCreator(side).CreateTokenDraw(side, *this, drawn, isVisible_);
        all.Add(std::move(shown.loading));
        all.Add(std::move(shown.main));
        all.Add(Arrived(drawn, Self()));
        return all;
    }
    int picks_ = -1;
};

// Seen as other cards first.
struct Skill_special_token_draw final : DrawsTokens {
    VfxWithLoading Start(CallParameter& parameter) override {
        auto const options = OptionValue();
        auto const before = SkillOptionValue::ParseOptionTokenID(options.GetString(before_transform_token_draw));
        auto const after = SkillOptionValue::ParseOptionTokenID(options.GetString(after_transform_token_draw));
        auto& side = OwnerCard->Self();
        if (before.empty() || after.empty()) {
            parameter.calledSkillResultInfo.drawCards = {};
            return {};
        }
        int const index = side.cardTotalNum++;
        auto const make = [&](const std::vector<int>& ids) {
            CardList cards;
            for (int const id : ids)
                if (auto* card = CreateCard(side, IsMakeFoil() ? FoilIdOf(GetBattle(), id) : id, index)) cards.Add(*card);
            return cards;
        };
        auto const first = make(before);
        auto const drawn = DrawThem(parameter, side, make(after), false).Cards;
        AddLastTarget(parameter, drawn);
        TellLog(drawn, true);
        auto& context = *GetBattle().context;
        Sequence all;
        if (context.IsShowBattleEffect()) all.Add(CreateSkillEffect(parameter.targetCards));
        auto shown = context.VfxCreator(side).CreateSpecialTokenDraw(side, *this, first, drawn);
        all.Add(std::move(shown.loading));
        all.Add(std::move(shown.main));
        all.Add(Arrived(drawn, Self()));
        return all;
    }
};

// Tokens of these ids come in greater numbers, for as long as the skill lasts.
struct Skill_token_draw_modifier final : SkillBase {
    VfxWithLoading Start(CallParameter& parameter) override {
        auto const options = OptionValue();
        int const count = options.GetInt(multiply_count, 1);
        for (auto& card : parameter.targetCards) {
            BuffInfo* line = nullptr;
            for (int const id : SkillOptionValue::ParseOptionTokenID(options.GetString(card_id))) {
                auto& info = GetBattle().Make<TokenDrawModifier>();
                info.OwnerCard = OwnerCard;
                info.Skill = *this;
                info.CardId = id;
                info.MultiplyCount = count;
                Give(card, Ability::TokenDrawModifier, &info);
                auto& container = line ? AddContainer(card) : AddBuffInfo(card);
                line = container.Buff ? container.Buff.Get() : line;
                container.Grant = info;
            }
        }
        if (auto* log = Log()) log->AddTokenDrawModifier(parameter.targetCards, *this);
        OwnerCard->OnLoseSkillOneTime.Once<&Skill_token_draw_modifier::LostWithSkills>(*this);
        return CreateSkillEffect(parameter.targetCards);
    }
    VfxWithLoading Stop(SkillProcessor* queue) override {
        while (!BuffInfoContainers.Empty()) {
            auto& container = BuffInfoContainers[0];
            Deprive(*container.TargetCard, Ability::TokenDrawModifier, container.Grant);
            Forget(container);
        }
        return SkillBase::Stop(queue);
    }

private:
    Vfx LostWithSkills(SkillBase*, SkillProcessor* queue, BattleCardBase&) { return Stop(queue).main; }
};
}  // namespace

std::span<const SkillRow> TokenSkills() {
    static constexpr SkillRow rows[] = {
        {SkillKeyword::token_draw,
         MakeSkill<Skill_token_draw>,
         {.isTargetIndicate = false, .isAllowDestroyTarget = true}},
        {SkillKeyword::special_token_draw,
         MakeSkill<Skill_special_token_draw>,
         {.isTargetIndicate = false, .isAllowDestroyTarget = true}},
        {SkillKeyword::token_draw_modifier, MakeSkill<Skill_token_draw_modifier>},
    };
    return rows;
}
}  // namespace battle

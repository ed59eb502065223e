// The panel with which the player narrows a list of cards. Whoever shows one makes it, puts it into a dialog and asks
// it for its parameter whenever it says that something has changed. It stands behind a template: without one there is
// none.
#pragma once
#include "engine/core/component.h"
#include "engine/core/event.h"
#include "screens/cards/filter/filter_parameter.h"

namespace engine {
class Button;
}

namespace quivel {
enum class MyRotationFilterType { None, DECK, CARD_POOL_SELECT_ONLY, CARD_POOL_ALL_PACK };

class FilterController : public engine::Component {
public:
    static FilterController* Make(engine::GameObject& parent);  // hidden; none while there is no such panel

    virtual void InitializeFilterForAllCardList(std::shared_ptr<const IFormatBehavior>,
                                                std::shared_ptr<const MyRotationInfo> = nullptr) = 0;
    virtual void InitializeFilterForDeckEdit(std::shared_ptr<const IFormatBehavior>, ClassSet, Format,
                                             std::shared_ptr<const MyRotationInfo> = nullptr,
                                             MyRotationFilterType = MyRotationFilterType::None) = 0;
    virtual void SetMyRotationData(std::shared_ptr<const MyRotationInfo>, MyRotationFilterType,
                                   bool isAllPackVisible) = 0;
    virtual void Show() = 0;
    virtual void Hide() = 0;
    virtual bool IsShow() const = 0;
    virtual void Reset(bool isEnableValidateCall) = 0;
    virtual void GetFilterParameter(FilterParameter&) const = 0;  // leaves alone what it has no control for
    engine::Event<void()> OnValidate;                             // the player has changed something
    bool IsAbleFormatFilter = true;

    // The button that opens the panel: grey without one, and lit while something is left out. After the panel's start.
    static void ConnectButton(engine::Button&, FilterController*);

    // A rotation's own pool of cards.
    static void SetMyRotationFilterParam(FilterParameter&, MyRotationFilterType, const MyRotationInfo&);
};
}  // namespace quivel

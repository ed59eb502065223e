// The interface of the panel that filters a list of cards. A screen makes the panel, puts it into a dialog, and reads
// the filter after each OnValidate. Only the template knows the panel's class.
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
    static FilterController* Make(engine::GameObject& parent);  // hidden at first; null if the template is missing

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
    virtual void GetFilterParameter(FilterParameter&) const = 0;  // members without a control don't change
    engine::Event<void()> OnValidate;                             // called when the player has changed something
    bool IsAbleFormatFilter = true;

    // Connects the button that opens the panel. It is grey if there is no panel, and lit while a filter is set. Call
    // this after the panel's start.
    static void ConnectButton(engine::Button&, FilterController*);

    // Limits the filter to the card pool of a custom rotation.
    static void SetMyRotationFilterParam(FilterParameter&, MyRotationFilterType, const MyRotationInfo&);
};
}  // namespace quivel

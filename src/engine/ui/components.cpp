// The UI components that layouts can use, and the look of stand-ins.
#include "curve_label.h"
#include "engine/core/templates.h"
#include "engine/tween/tweener.h"
#include "layout.h"
#include "lists.h"
#include "text_input.h"
#include "wexel_objs.h"

namespace engine {
namespace {
constexpr int Width = 240, Height = 28, FontSize = 18, RowsInColumn = 16;

// Arranges the parts of a template in columns over the whole screen. Parts of a part are below it.
void Dress(GameObject& object, const ComponentType*, std::string_view name) {
    auto* parent = object.Parent();
    const int place = parent ? object.SiblingIndex() : 0;
    const bool isPart = parent && (parent->GetComponent<Widget>() || parent->GetComponent<PointerTarget>());
    const Vec2 from = isPart ? Vec2(20, -Height - 4) : Vec2(-440, 270);
    object.SetLocalPosition(
        {from.x + float(place / RowsInColumn * (Width + 12)), from.y - float(place % RowsInColumn * (Height + 4)), 0});

    auto* const label = object.GetComponent<Label>();
    auto* const widget = object.GetComponent<Widget>();
    const bool isTarget = object.GetComponent<PointerTarget>() || object.GetComponent<EventListener>();
    if (isTarget) object.NeedComponent<BoxCollider>().size = {Width, Height, 0};
    if (widget) widget->width = Width, widget->height = Height;
    if (label) {
        label->text = name;
        label->fontSize = FontSize;
    }
    if (label || (!widget && !isTarget) || object.Find("stand-in")) return;
    if (isTarget) {
        auto& back = GameObject::Create("back", &object).AddComponent<Picture>();
        back.MakePlain();
        back.width = Width, back.height = Height;
        back.color = {0.3f, 0.38f, 0.55f, 1};
    }
    auto& caption = GameObject::Create("stand-in", &object).AddComponent<Label>();
    caption.text = name;
    caption.supportEncoding = false;
    caption.width = Width, caption.height = Height, caption.fontSize = FontSize, caption.depth = 1;
    if (!isTarget) caption.color.a = 0.4f;  // stands for a picture that doesn't exist yet
}
}  // namespace

// If code listens to a stand-in, players must be able to touch it.
void EventListener::Start() {
    auto& object = gameObject();
    if (object.GetComponent<BoxCollider>()) return;
    if (object.Components().size() == 1 && object.ChildCount() == 0) Dress(object, nullptr, object.name);
    if (object.Find("stand-in")) object.NeedComponent<BoxCollider>();
}

void AddUiComponents() {
    static const ComponentRow rows[] = {
        {"Widget", &TypeOf<Widget>()},
        {"Sprite", &TypeOf<Sprite>()},
        {"Picture", &TypeOf<Picture>()},
        {"Label", &TypeOf<Label>()},
        {"Panel", &TypeOf<Panel>()},
        {"BoxCollider", &TypeOf<BoxCollider>()},
        {"UICurveLabel", &TypeOf<UICurveLabel>()},
        {"EventListener", &TypeOf<EventListener>()},
        {"Button", &TypeOf<Button>()},
        {"Toggle", &TypeOf<Toggle>()},
        {"Slider", &TypeOf<Slider>()},
        {"ScrollBar", &TypeOf<ScrollBar>()},
        {"TextInput", &TypeOf<TextInput>()},
        {"DragDropItem", &TypeOf<DragDropItem>()},
        {"Grid", &TypeOf<Grid>()},
        {"Table", &TypeOf<Table>()},
        {"ScrollView", &TypeOf<ScrollView>()},
        {"DragScrollView", &TypeOf<DragScrollView>()},
        {"SpringPanel", &TypeOf<SpringPanel>()},
        {"WrapList", &TypeOf<WrapList>()},
        {"CenterOnChild", &TypeOf<CenterOnChild>()},
        {"WexelObjs", &TypeOf<WexelObjs>()},
        {"UiRoot", &TypeOf<UiRoot>()},
        {"Anchor", &TypeOf<Anchor>()},
        {"ScreenAnchor", &TypeOf<ScreenAnchor>()},
        {"Stretch", &TypeOf<Stretch>()},
        {"AlphaTween", &TypeOf<AlphaTween>()},
        {"ColorTween", &TypeOf<ColorTween>()},
        {"PositionTween", &TypeOf<PositionTween>()},
        {"RotationTween", &TypeOf<RotationTween>()},
        {"ScaleTween", &TypeOf<ScaleTween>()},
    };
    AddComponentRows(rows);
    SetStandInDresser(Dress);
}
}  // namespace engine

// What layout files may name of the interface, and how stand-ins look.
#include "engine/core/templates.h"
#include "engine/tween/tweener.h"
#include "layout.h"
#include "lists.h"
#include "text_input.h"
#include "wexel_objs.h"

namespace engine {
namespace {
constexpr int Width = 240, Height = 28, RowsInColumn = 16;

// Columns over the whole screen for the parts of a template; what belongs to a part stands below it.
void Dress(GameObject& object, const ComponentType*, std::string_view name) {
    auto* parent = object.Parent();
    const int place = parent ? parent->ChildCount() - 1 : 0;
    const bool isPart = parent && (parent->GetComponent<Widget>() || parent->GetComponent<PointerTarget>());
    const Vec2 from = isPart ? Vec2(20, -Height - 4) : Vec2(-440, 270);
    object.SetLocalPosition(
        {from.x + float(place / RowsInColumn * (Width + 12)), from.y - float(place % RowsInColumn * (Height + 4)), 0});

    const std::string caption(name);
    if (auto* label = object.GetComponent<Label>()) {
        label->text = caption;
        label->width = Width, label->height = Height, label->fontSize = 18;
    } else if (auto* widget = object.GetComponent<Widget>()) {
        widget->width = Width, widget->height = Height;
        widget->color = Color{0.35f, 0.4f, 0.5f, 0.6f};
    }
    if (!object.GetComponent<PointerTarget>()) return;
    object.NeedComponent<BoxCollider>().size = {Width, Height, 0};
    if (object.GetComponent<Widget>() || object.Find("caption")) return;
    auto& text = GameObject::Create("caption", &object).AddComponent<Label>();
    text.text = "[" + caption + "]";
    text.supportEncoding = false;
    text.width = Width, text.height = Height, text.fontSize = 18;
    text.depth = 1;
}
}  // namespace

void AddUiComponents() {
    static const ComponentRow rows[] = {
        {"Widget", &TypeOf<Widget>()},
        {"Sprite", &TypeOf<Sprite>()},
        {"Picture", &TypeOf<Picture>()},
        {"Label", &TypeOf<Label>()},
        {"Panel", &TypeOf<Panel>()},
        {"BoxCollider", &TypeOf<BoxCollider>()},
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

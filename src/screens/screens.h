// Every screen by its template.
#pragma once
namespace quivel {
void AddScreens();
}

// Registers all screens with their templates.
#pragma once
namespace quivel {
void AddScreens();
}

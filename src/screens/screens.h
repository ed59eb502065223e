// Every screen by its template. A screen that nobody else talks to lives whole in its .cpp and only tells its kind.
#pragma once
namespace quivel {
void AddScreens();
}

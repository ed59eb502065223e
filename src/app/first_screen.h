// What the program shows first.
#pragma once
namespace quivel {
void MakeFirstScreen();
}

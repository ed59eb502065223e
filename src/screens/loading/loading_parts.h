#pragma once

namespace quivel {
void AddLoadingParts();  // all that layouts may name of the loading views, and their templates
}

/*
 * Fixes the payload of the generic event channel to int, adding no members of its own.
 */
using Game.Core;

namespace Game.Extras;

public sealed class IntEventChannel : EventChannel<int>;

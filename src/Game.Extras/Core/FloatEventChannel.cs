/*
 * Closes the generic event channel over float, adding no behaviour.
 */
using Game.Core;

namespace Game.Extras;

public sealed class FloatEventChannel : EventChannel<float>;

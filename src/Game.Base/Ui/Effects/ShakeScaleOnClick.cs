/*
 * Applies the click shake to the button's scale, with a default strength of 1.
 */
using Engine;

namespace Game.Ui;

public sealed class ShakeScaleOnClick() : ShakeOnClick(TransformChannel.Scale, 1);

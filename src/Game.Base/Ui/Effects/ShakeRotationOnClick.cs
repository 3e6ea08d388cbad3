/*
 * Applies the click shake to the button's rotation, with a default strength of 90.
 */
using Engine;

namespace Game.Ui;

public sealed class ShakeRotationOnClick() : ShakeOnClick(TransformChannel.Rotation, 90);

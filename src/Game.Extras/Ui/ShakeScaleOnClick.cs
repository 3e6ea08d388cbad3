using Engine;
using Game.Ui;

namespace Game.Extras;

public sealed class ShakeScaleOnClick() : ShakeOnClick(TransformChannel.Scale, 1);

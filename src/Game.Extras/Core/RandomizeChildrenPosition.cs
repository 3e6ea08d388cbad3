using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Extras;

/// <summary>Moves its object's children to random positions within a box.</summary>
public sealed class RandomizeChildrenPosition : Component
{
    public Vector3 Range { get; set; } = new(10, 0, 50);

    public void RandomizePositions()
    {
        foreach (var child in Object.Children)
        {
            child.LocalPosition = (Range * 0.5f).CenteredRandomRange();
        }
    }
}

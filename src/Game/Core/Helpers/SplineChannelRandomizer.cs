using Engine;

namespace Game;

/// <summary>Scatters the models along each copy of a road piece in its own way.</summary>
public sealed class SplineChannelRandomizer : Component
{
    /// <summary>All strips of the object share one seed.</summary>
    public void SetRandomSeed()
    {
        int seed = Dice.Shared.Below(int.MaxValue);
        foreach (var component in Object.Components)
        {
            if (component is StripView strip)
            {
                strip.Seed = seed;
            }
        }
    }

    protected override void OnCreated() => SetRandomSeed();
}

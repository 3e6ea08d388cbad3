using Engine;

namespace Game.Extras;

/// <summary>Gives each road segment instance its own random placement of models.</summary>
public sealed class SplineChannelRandomizer : Component
{
    /// <summary>Assigns one new seed to all of the object's strips.</summary>
    public void SetRandomSeed()
    {
        int seed = Rng.Shared.NextInt(int.MaxValue);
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

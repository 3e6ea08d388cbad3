using System.Numerics;
using Engine;
using Game.Player;

namespace Game.Levels;

public static class GatePairs
{
    private const float ProbeHeight = 2, ProbeRadius = 1;

    private static readonly PerHost<List<Collider>> _found = new(static () => new(capacity: 128));

    /// <summary>Finds the gate half a road's width to the right or left.</summary>
    public static BaseGate? FindTwin(BaseGate gate)
    {
        float width = MathF.Abs(PlayerMovementSettings.Current.data.bounds.X);
        var found = _found.Value;
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            var place = gate.WorldPosition + new Vector3(side * width, 0, 0);
            Contacts.Overlap(new Capsule(place, place with { Y = ProbeHeight }, ProbeRadius), Layers.Hittable, found); // both may still be coming out of the ground
            foreach (var collider in found)
            {
                if (collider.Owner is BaseGate twin && twin != gate)
                {
                    found.Clear(); // the list outlives the level
                    return twin;
                }
            }

            found.Clear();
        }

        return null;
    }
}

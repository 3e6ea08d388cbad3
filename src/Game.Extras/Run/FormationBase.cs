using System.Numerics;
using Engine;

namespace Game.Extras;

/// <summary>Generates local positions for a group of units.</summary>
public abstract class FormationBase
{
    public int Count = 1;

    /// <summary>Distance of each position's random offset, in metres.</summary>
    public float Noise;
    public int NoiseSeed;
    public float Spread = 1;

    public abstract List<Vector3> CalculatePositions();

    /// <summary>Deterministic for a given position and seed. Uses its own generator, so the shared random sequence is unaffected.</summary>
    protected Vector3 GetNoise(Vector3 position)
    {
        if (Noise == 0)
        {
            return Vector3.Zero;
        }

        var direction = new Rng(NoiseSeed + (int)MathF.Round(position.X + position.Z)).InUnitSphere();
        direction = direction == Vector3.Zero ? direction : Vector3.Normalize(direction);
        return new(direction.X * Noise, 0, direction.Z * Noise);
    }
}

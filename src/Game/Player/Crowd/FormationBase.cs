using System.Numerics;
using Engine;

namespace Game;

/// <summary>Places for a number of fighters.</summary>
public abstract class FormationBase
{
    public int Count = 1;

    /// <summary>How far each one may stray from his place, and the seed that decides where.</summary>
    public float Noise;
    public int NoiseSeed;
    public float Spread = 1;

    public abstract List<Vector3> CalculatePositions();

    public void SetAmount(int amount) => Count = amount;

    /// <summary>The same place and seed always give the same noise. It has dice of its own, so that it disturbs no others.</summary>
    protected Vector3 GetNoise(Vector3 position)
    {
        if (Noise == 0)
        {
            return Vector3.Zero;
        }

        var way = new Dice(NoiseSeed + (int)MathF.Round(position.X + position.Z)).InSphere();
        way = way == Vector3.Zero ? way : Vector3.Normalize(way);
        return new(way.X * Noise, 0, way.Z * Noise);
    }
}

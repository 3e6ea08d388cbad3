using System.Numerics;
using System.Text.Json.Serialization;

namespace Game.Levels;

/// <summary>
/// One object in a level file, written with its class name as <c>$type</c>. <see cref="key"/> is the name of the <see cref="Spawnable"/> to create.
/// </summary>
[JsonPolymorphic]
public class SpawnData
{
    public string key = "";
    public Vector3 position;
    public Vector3 rotation;
    public Vector3 scale;
    public SpawnableMovementData spawnableMovementData = new();

    /// <summary>Applies a side mode's difficulty multiplier.</summary>
    public virtual void MultiplyHealth(float multiplier) { }
}

/// <summary>Movement settings of a road object.</summary>
public sealed class SpawnableMovementData
{
    public bool IsHorizontalMoving;
    public bool StartFromLeft;
    public float HorizontalMinDuration = 4;
    public float HorizontalMaxDuration = 7;

    /// <summary>True if the bounds are relative to the object's position; false to use the road's edges.</summary>
    public bool IsLocalBounds;
    public Vector2 HorizontalBounds;
    public bool MoveOnHit;

    /// <summary>Offset of the move on first hit: X is sideways, Y is forward.</summary>
    public Vector2 MoveOnHitPosition;
    public float VerticalMovementSpeed;
    public bool IsEmergeFromGround;
    public float DistanceToEmerge;
}

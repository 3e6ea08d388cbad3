using System.Numerics;
using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>
/// Leads the crowd into the middle of its lane, or half of its shots would go into another one, and lets it slide along the blocks beside,
/// so that only those in front of it cost warriors.
/// </summary>
public sealed class WallLanes(List<LevelEndLayer> layers) : SceneObject
{
    /// <summary>Between the crowd and the blocks that it slides along, in metres.</summary>
    private const float Gap = 0.03f;

    /// <summary>How far the crowd may still stray from its lane, for each metre before the next layer.</summary>
    private const float Taper = 0.6f;

    /// <summary>In metres a second; too slow to be felt as steering.</summary>
    private const float PullSpeed = 2;

    /// <summary>
    /// There is little time between the finish line and the wall, so that a crowd which is steered this far towards another lane is led
    /// there, instead of back.
    /// </summary>
    private const float ChangeDistance = 0.8f, ChangeSpeed = 7;

    private const float MinSteering = 0.1f;

    private float? _lastX;
    private float _steered;

    protected override void FixedUpdate()
    {
        if (LevelManager.Instance.CurrentLevel?.Player is { SectionType: SectionType.LevelEndShooter, IsKilled: false } player)
        {
            var runner = player.GetPlayerRunnerController();
            var crowd = player.GetCrowdController();
            PullToLane(runner);
            float rear = crowd.WorldPosition.Z + crowd.GetRear() - WarriorBase.BodyRadius;
            float front = crowd.WorldPosition.Z + crowd.GetFront() + WarriorBase.BodyRadius;
            MarkBlocksAhead(crowd.WorldPosition.X, rear, front);
            runner.Passage = FindPassage(crowd.WorldPosition.X, crowd.GetHalfWidth() + Gap, rear, front);
            runner.StayInBounds();
            _lastX = runner.Object.WorldPosition.X;
        }
    }

    private void PullToLane(PlayerRunnerController runner)
    {
        var position = runner.Object.WorldPosition;
        if (layers.Count > 0 && layers[0].FindNearest(FindAim(position.X, runner.Passage)) is { } block)
        {
            float step = (block == layers[0].FindNearest(position.X) ? PullSpeed : ChangeSpeed) * Time.Delta;
            runner.Object.WorldPosition = position with { X = position.X + Math.Clamp(block.WorldPosition.X - position.X, -step, step) };
        }
    }

    /// <summary>A place in the lane that the player steers to.</summary>
    private float FindAim(float x, Vector2 passage)
    {
        float moved = x - (_lastX ?? x);
        _steered = moved * _steered < 0 ? moved : _steered + moved;
        float laneWidth = layers[0].Hexagons.Count > 1 ? layers[0].Hexagons[1].WorldPosition.X - layers[0].Hexagons[0].WorldPosition.X : 0;
        float lead = MathF.Abs(_steered) > MinSteering ? MathF.CopySign(laneWidth / 2 - ChangeDistance, _steered) : 0;
        return passage.X < passage.Y ? Math.Clamp(x + lead, passage.X, passage.Y) : x;
    }

    private void MarkBlocksAhead(float x, float rear, float front)
    {
        foreach (var layer in layers)
        {
            float z = layer.WorldPosition.Z;
            if (z + Hexagon.Radius >= rear && layer.FindNearest(x) is { } own)
            {
                foreach (var block in layer.Hexagons)
                {
                    block.IsAhead = z - Hexagon.Radius > front || block == own;
                }
            }
        }
    }

    /// <summary>Where the crowd may be across the road, from X to Y.</summary>
    private Vector2 FindPassage(float x, float halfWidth, float rear, float front)
    {
        var (min, max) = (float.MinValue, float.MaxValue);
        foreach (var layer in layers)
        {
            float z = layer.WorldPosition.Z;
            float room = Taper * MathF.Max(0, z - Hexagon.Radius - front);
            if (z + Hexagon.Radius < rear || layer.FindNearest(x) is not { } own)
            {
                continue;
            }

            foreach (var block in layer.Hexagons)
            {
                if (block.IsKilled || block == own)
                {
                    continue;
                }

                if (block.WorldPosition.X > own.WorldPosition.X)
                {
                    max = MathF.Min(max, block.Edges.X - halfWidth + room);
                }
                else
                {
                    min = MathF.Max(min, block.Edges.Y + halfWidth - room);
                }
            }
        }

        return min <= max ? new Vector2(min, max) : new Vector2((min + max) / 2);
    }
}

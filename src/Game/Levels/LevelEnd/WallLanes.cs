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
    private const float Taper = 0.9f;

    /// <summary>In metres a second; too slow to be felt as steering.</summary>
    private const float PullSpeed = 2;

    /// <summary>
    /// There is little time between the finish line and the wall, so that a crowd which is steered this far towards another lane is led
    /// there, instead of back.
    /// </summary>
    private const float ChangeDistance = 0.8f, ChangeSpeed = 7;

    /// <summary>The crowd is where the player wants it once he hasn't steered for this long.</summary>
    private const float RestSeconds = 0.15f;

    private const float MinMovement = 0.002f; // in a step

    /// <summary>A finger that relaxes after a swipe doesn't steer back.</summary>
    private const float MinSteering = 0.3f;

    private const float LockSeconds = 1.2f;

    private float _x;
    private float? _laneX; // of the lane that the crowd is led to; null before the finish line

    // The current swipe to one side
    private float _steered;
    private float _homeX; // a place in the lane where it began
    private float _wantedX; // where steering alone would have brought the crowd
    private float _restSeconds;

    private double _lockEndTime;

    /// <summary>True while a text says that the crowd can't leave its lane.</summary>
    public bool IsShowingLock => Time.Game < _lockEndTime;

    protected override void FixedUpdate()
    {
        if (LevelManager.Instance.CurrentLevel?.Player is not { IsKilled: false } player)
        {
            return;
        }

        var runner = player.GetPlayerRunnerController();
        FollowSteering(runner.Object.WorldPosition.X);
        if (player.SectionType == SectionType.LevelEndShooter)
        {
            var crowd = player.GetCrowdController();
            PullToLane(runner);
            float rear = crowd.WorldPosition.Z + crowd.GetRear() - WarriorBase.BodyRadius;
            float front = crowd.WorldPosition.Z + crowd.GetFront() + WarriorBase.BodyRadius;
            MarkBlocksAhead(crowd.WorldPosition.X, rear, front);
            runner.Passage = FindPassage(crowd.WorldPosition.X, crowd.GetHalfWidth() + Gap, rear, front);
            runner.StayInBounds();
            if (runner.IsPushing && !IsShowingLock && IsSteeredAway(runner))
            {
                ShowLock(player, rear, front);
            }
        }

        _x = runner.Object.WorldPosition.X;
    }

    private void FollowSteering(float x)
    {
        float moved = x - _x;
        _restSeconds = MathF.Abs(moved) < MinMovement ? _restSeconds + Time.Delta : 0;
        if (moved * _steered < 0 || _restSeconds > RestSeconds)
        {
            (_steered, _homeX, _wantedX) = (0, _laneX ?? _x, _x);
        }

        _steered += moved;
        _wantedX += moved;
    }

    private void PullToLane(PlayerRunnerController runner)
    {
        if (layers.Count == 0)
        {
            return;
        }

        float x = runner.Object.WorldPosition.X;
        x = Math.Clamp(_wantedX, MathF.Min(_x, x), MathF.Max(_x, x)); // a crowd that has been led ahead of the finger waits for it
        var passage = runner.Passage;
        var block = layers[0].FindNearest(passage.X < passage.Y ? Math.Clamp(FindAim(), passage.X, passage.Y) : x)!;
        float step = (block == layers[0].FindNearest(x) ? PullSpeed : ChangeSpeed) * Time.Delta;
        _laneX = block.WorldPosition.X;
        if (IsSteeredAway(runner) && (_laneX - x) * runner.HeldSteering < 0)
        {
            return; // pulling it back would wear down what the player has asked for
        }

        runner.Object.WorldPosition = runner.Object.WorldPosition with { X = x + Math.Clamp(block.WorldPosition.X - x, -step, step) };
    }

    /// <summary>
    /// A place in the lane that the player steers to. It depends on the lane that he comes from: who goes a little too far wants the next
    /// lane, not the one after it.
    /// </summary>
    private float FindAim()
    {
        float home = layers[0].FindNearest(_homeX)!.WorldPosition.X;
        if (MathF.Abs(_steered) < MinSteering)
        {
            return home;
        }

        float laneWidth = layers[0].Hexagons.Count > 1 ? layers[0].Hexagons[1].WorldPosition.X - layers[0].Hexagons[0].WorldPosition.X : 0;
        float distance = (_wantedX - home) * MathF.Sign(_steered);
        return distance > ChangeDistance ? home + MathF.CopySign(MathF.Max(distance, laneWidth), _steered) : home;
    }

    /// <summary>True if the player has steered towards another lane, which is still closed.</summary>
    private bool IsSteeredAway(PlayerRunnerController runner) =>
        runner.HeldSteering != 0 && _laneX is { } laneX && MathF.Abs(runner.Object.WorldPosition.X + runner.HeldSteering - laneX) > ChangeDistance;

    /// <summary>Lets the player see why the crowd doesn't follow his finger. Stray shots may have broken the blocks beside it.</summary>
    private void ShowLock(PlayerManager player, float rear, float front)
    {
        float side = player.GetPlayerRunnerController().HeldSteering;
        bool isClosed = false;
        foreach (var layer in layers)
        {
            float z = layer.WorldPosition.Z;
            if (z + Hexagon.Radius < rear || z - 2 * Hexagon.Radius > front || layer.Parent is not WallStage { IsClosed: true })
            {
                continue;
            }

            isClosed = true;
            foreach (var block in layer.Hexagons)
            {
                if ((block.WorldPosition.X - _laneX) * side > 0)
                {
                    block.Shake();
                }
            }
        }

        if (isClosed)
        {
            _lockEndTime = Time.Game + LockSeconds;
            RunFloatingTexts.ShowLaneLocked(player);
        }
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

            bool isClosed = layer.Parent is WallStage { IsClosed: true };
            foreach (var block in layer.Hexagons)
            {
                if (block == own || !(block.IsStanding || isClosed))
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

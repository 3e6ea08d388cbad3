using System.Numerics;
using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>
/// Says at the feet of an enemy in the crowd's way how many warriors he will take. Above him, it would hide the gates. The first of a
/// group speaks for all whom the crowd would meet, because he hides those behind him.
/// </summary>
public sealed class StrikeLabel : SceneObject
{
    private const float FontSize = 76, Reach = 0.5f, GroupDepth = 4;

    private static readonly Vector3 _beforeFeet = new(0, 0.3f, 0.7f);
    private static readonly PerHost<List<StrikeLabel>> _all = new(static () => new(capacity: 256));

    private readonly RoadEnemyWarrior _enemy;
    private readonly Label _text;
    private int _shownCount;

    public StrikeLabel(RoadEnemyWarrior enemy)
    {
        _enemy = enemy;
        LocalScale = Vector3.Zero; // not inactive, so that its mesh is built with the level
        LocalPosition = _beforeFeet;
        Children = [WorldLabel.Create(out _text, default, FontSize, tilt: 35, width: 200)];
        _text.Color = RunFloatingTexts.Loss.Color;
        _text.Write($"-{88}"); // as long as the text gets, so that no change in mid-run allocates
    }

    protected override void OnEnabled() => _all.Value.Add(this);

    protected override void OnDisabled() => _all.Value.Remove(this);

    protected override void Update()
    {
        var player = GameManager.Exists && GameManager.Instance.IsRunning ? GameManager.Instance.PlayerManager : null; // not in the dungeon
        bool isNear = player != null && (_enemy.IsCharging || WorldPosition.Z - player.WorldPosition.Z < ChosenFrame.Distance);
        int count = isNear ? CountVictims(player!) : 0;
        LocalScale = count > 0 ? Vector3.One : Vector3.Zero;
        if (count > 0 && count != _shownCount)
        {
            _shownCount = count;
            _text.Write($"-{count}");
        }
    }

    /// <summary>Faces the camera when the enemy turns.</summary>
    protected override void LateUpdate() => WorldRotation = Quaternion.Identity;

    /// <returns>0 if the enemy isn't in the way, or if another stands before him.</returns>
    private int CountVictims(PlayerManager player)
    {
        int count = 0;
        if (IsInWayOf(player))
        {
            foreach (var other in _all.Value)
            {
                if (MathF.Abs(other.WorldPosition.Z - WorldPosition.Z) < GroupDepth && other.IsInWayOf(player))
                {
                    if (other.IsBefore(this, player))
                    {
                        return 0;
                    }

                    count += other._enemy.CountVictims(player);
                }
            }
        }

        return Math.Min(count, player.GetCrowdController().GetAliveWarriorCount());
    }

    private bool IsInWayOf(PlayerManager player)
    {
        var distance = WorldPosition - player.WorldPosition;
        return distance.Z > 0 && (_enemy.IsCharging || MathF.Abs(distance.X) < player.GetColliderRadius() + Reach);
    }

    /// <summary>Of those in one row, the one nearest to the crowd's middle is the first.</summary>
    private bool IsBefore(StrikeLabel other, PlayerManager player)
    {
        float x = player.WorldPosition.X;
        var (own, others) = (WorldPosition, other.WorldPosition);
        return (own.Z, MathF.Abs(own.X - x)).CompareTo((others.Z, MathF.Abs(others.X - x))) < 0;
    }
}

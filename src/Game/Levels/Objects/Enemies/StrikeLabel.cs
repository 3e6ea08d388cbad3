using System.Numerics;
using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>
/// Says at the feet of an enemy how many warriors he will take of a crowd that runs at him, if it can't shoot him in time. The first of a group
/// speaks for all, because he hides those behind him. A wave is too many to be shot in time, so its groups on the left, in the middle and on the
/// right say what they take if they aren't shot, to tell where to aim.
/// </summary>
public sealed class StrikeLabel : LossLabel
{
    private const float Reach = 0.5f, GroupDepth = 4, GroupWidth = 2.5f, WaveGroupWidth = 3;
    private const float RefreshInterval = 0.2f; // in seconds, so that the number doesn't flicker

    private static readonly Vector3 _beforeFeet = new(0, 0.3f, 0.7f), _onBomb = new(0, 2.2f, 0.6f);
    private static readonly PerHost<List<StrikeLabel>> _all = new(static () => new(capacity: 256));

    private readonly RoadEnemyWarrior _enemy;
    private readonly GroupUnderFire _group;
    private double _nextRefresh;

    public StrikeLabel(RoadEnemyWarrior enemy)
    {
        (_enemy, _group) = (enemy, new GroupUnderFire(enemy));
        LocalPosition = enemy.LeadsGroup ? _onBomb : _beforeFeet;
    }

    /// <summary>Left, middle or right.</summary>
    private float WaveGroup => MathF.Round(WorldPosition.X / WaveGroupWidth);

    protected override void OnEnabled() => _all.Value.Add(this);

    protected override void OnDisabled() => _all.Value.Remove(this);

    protected override void Update()
    {
        if (Time.Game < _nextRefresh)
        {
            return;
        }

        _nextRefresh = Time.Game + RefreshInterval;
        var player = GameManager.Exists && GameManager.Instance.IsRunning ? GameManager.Instance.PlayerManager : null; // not in the dungeon
        float way = player == null ? 0 : GetWay(player);
        Show(player != null && way > 0 && way < _enemy.WarningDistance ? CountVictims(player) : 0, way);
    }

    /// <summary>Faces the camera when the enemy turns.</summary>
    protected override void LateUpdate() => WorldRotation = Quaternion.Identity;

    /// <returns>0 if another speaks for him, or if the crowd shoots the group in time.</returns>
    private int CountVictims(PlayerManager player)
    {
        float health = 0;
        int struck = 0;
        var (left, right) = (float.MaxValue, float.MinValue);
        foreach (var other in _all.Value)
        {
            if (IsGroupedWith(other, player))
            {
                if (other.IsBefore(this, player))
                {
                    return 0;
                }

                health += other._enemy.Health;
                struck += other._enemy.CountVictims(player);
                (left, right) = (MathF.Min(left, other.WorldPosition.X), MathF.Max(right, other.WorldPosition.X));
            }
        }

        float way = GetWay(player);
        float damage = _enemy.IsInWave ? 0 : _group.GetDamage(player, way, left, right, IsInWayOf(player) && !_enemy.IsCharging);
        int count = (int)MathF.Ceiling(struck * MathF.Max(0, 1 - damage / health)) + CountShot(player, way * MathF.Min(1, health / MathF.Max(float.Epsilon, damage)));
        return Math.Min(count, player.GetCrowdController().GetAliveWarriorCount());
    }

    private int CountShot(PlayerManager player, float way)
    {
        int count = 0;
        foreach (var other in _all.Value)
        {
            if (IsGroupedWith(other, player))
            {
                count += other._enemy.CountShot(player, way);
            }
        }

        return count;
    }

    /// <summary>True for himself, too. The crowd meets those in its way; of a group beside it, it would meet all.</summary>
    private bool IsGroupedWith(StrikeLabel other, PlayerManager player)
    {
        var distance = Vector3.Abs(other.WorldPosition - WorldPosition);
        return distance.Z < GroupDepth && other.IsAheadOf(player)
            && (_enemy.IsInWave ? other.WaveGroup == WaveGroup : IsInWayOf(player) ? other.IsInWayOf(player) : distance.X < GroupWidth);
    }

    private bool IsAheadOf(PlayerManager player) => GetWay(player) > 0;

    /// <summary>How far the crowd still runs until it meets him, in metres.</summary>
    private float GetWay(PlayerManager player) => WorldPosition.Z - player.WorldPosition.Z - player.GetColliderRadius();

    private bool IsInWayOf(PlayerManager player) =>
        _enemy.IsCharging || MathF.Abs(WorldPosition.X - player.WorldPosition.X) < player.GetColliderRadius() + Reach;

    private bool IsBefore(StrikeLabel other, PlayerManager player) => GetOrder(player).CompareTo(other.GetOrder(player)) < 0;

    /// <summary>
    /// Those in the crowd's way come first; of those in one row, the one nearest to its middle. In a wave, it is the middle one of the group, or the
    /// numbers of two groups could touch.
    /// </summary>
    private (bool, bool, float, float) GetOrder(PlayerManager player)
    {
        var position = WorldPosition;
        float row = _enemy.IsInWave ? MathF.Abs(position.X - WaveGroup * WaveGroupWidth) : position.Z;
        return (!_enemy.LeadsGroup, !IsInWayOf(player), row, MathF.Abs(position.X - player.WorldPosition.X));
    }
}

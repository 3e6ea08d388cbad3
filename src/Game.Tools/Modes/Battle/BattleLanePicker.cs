using Game.Levels;
using Game.Modes;
using Game.Player;

namespace Game.Tools;

/// <summary>
/// Steers through a battle: shoots at a barrel that it can break, swings over to the better gate at the last moment, and defends
/// itself against enemies who have come close.
/// </summary>
internal sealed class BattleLanePicker(BattleLevelManager manager, bool isCareless)
{
    private const float Sight = 27, CarelessSight = 9, DangerDistance = 12, FireHalfWidth = 1.6f, LaneChangeCost = 0.1f;
    private const float RangeWorth = 0.5f; // compared with as much fire rate
    private const float SwingSpeed = 9, SwingMargin = 1.5f, SafeDistance = 6;
    private const float PassingDepth = 2; // behind a barrel's middle, where the crowd still runs into it
    private const float HitShare = 0.8f; // of the crowd's shots that meet what it aims at

    private readonly List<Spawnable> _objects = [.. manager.CurrentLevel.Children.OfType<Spawnable>()];
    private readonly float _sight = isCareless ? CarelessSight : Sight;

    private CrowdController Crowd => manager.BattlePlayer.GetCrowdController();

    private static float Speed => BattleConfig.Current.MovementSpeed;

    private float DamagePerSecond => HitShare * Crowd.Power * manager.BattlePlayer.GetCrowdController().CrowdStatsController.FireRate;

    public float PickX()
    {
        float x = Crowd.WorldPosition.X;
        var row = FindNextRow();
        float distance = row.Count > 0 ? row.Min(GetZ) : _sight;
        var gate = PickGate(row, x);
        var barrel = row.OfType<BarrelGate>().FirstOrDefault() is { } first && ShouldShoot(first, distance) ? first : null;
        if (barrel == null && distance < GetSwingDistance(gate, x))
        {
            return gate?.WorldPosition.X ?? FindWayPast(row);
        }

        var enemies = _objects.FindAll(enemy => IsEnemy(enemy) && GetZ(enemy) < _sight);
        bool isInDanger = enemies.Exists(enemy => GetZ(enemy) < MathF.Min(distance, DangerDistance));
        if (isInDanger || (barrel == null && enemies.Count > 0))
        {
            return FindBulk(enemies, x);
        }

        return (barrel ?? gate)?.WorldPosition.X ?? x;
    }

    /// <summary>The nearest gates and barrels, side by side.</summary>
    private List<Spawnable> FindNextRow()
    {
        var ahead = _objects.FindAll(item => item.WorldPosition.Z > (item is BarrelGate ? -PassingDepth : 0) && item.WorldPosition.Z < _sight && IsOpen(item));
        float distance = ahead.Count > 0 ? ahead.Min(GetZ) : 0;
        return ahead.FindAll(item => item.WorldPosition.Z <= distance + 1);
    }

    /// <summary>A careless player takes the nearest gate.</summary>
    private Spawnable? PickGate(List<Spawnable> row, float x) =>
        row.Where(static item => item is not BarrelGate).MaxBy(item => isCareless ? -MathF.Abs(item.WorldPosition.X - x) : GetWorth(item));

    /// <summary>Between two barrels, or on the other side of one.</summary>
    private static float FindWayPast(List<Spawnable> barrels) => barrels.Count > 1 ? 0 : -barrels[0].WorldPosition.X;

    /// <summary>How near the crowd lets a row come before it steers to the gate, or past the barrels if there is none.</summary>
    private static float GetSwingDistance(Spawnable? gate, float x) =>
        gate == null ? SafeDistance : SwingMargin + Speed * MathF.Abs(gate.WorldPosition.X - x) / SwingSpeed;

    /// <summary>Close to a barrel, only one that is about to break is worth the risk.</summary>
    private bool ShouldShoot(BarrelGate barrel, float distance) =>
        distance > SafeDistance || barrel.Barrel.Health < DamagePerSecond * (distance - SwingMargin) / Speed;

    /// <summary>The share by which a gate makes the crowd stronger.</summary>
    private float GetWorth(Spawnable gate) => gate switch
    {
        BattleCrowdCountGate crowd => crowd.Value / (Crowd.Warriors.Count + 3f),
        BattleUpgradeGate upgrade => upgrade.Value / manager.Battle.GateData.dividers[upgrade.UpgradeType] *
            (upgrade.UpgradeType == UpgradeType.Range ? RangeWorth : 1),
        _ => 0,
    };

    /// <summary>The lane where shots meet most enemies, above all near ones.</summary>
    private static float FindBulk(List<Spawnable> enemies, float x)
    {
        float best = x;
        float highest = 0;
        for (float lane = -3; lane <= 3; lane++)
        {
            float score = enemies.Sum(enemy => MathF.Abs(GetX(enemy) - lane) < FireHalfWidth ? 1 / (3 + GetZ(enemy)) : 0) / (1 + LaneChangeCost * MathF.Abs(lane - x));
            if (score > highest)
            {
                (best, highest) = (lane, score);
            }
        }

        return best;
    }

    private static float GetX(Spawnable item) => item is BattleEnemy { Warrior: { } warrior } ? warrior.WorldPosition.X : item.WorldPosition.X;

    private static float GetZ(Spawnable item) => item is BattleEnemy { Warrior: { } warrior } ? warrior.WorldPosition.Z : item.WorldPosition.Z;

    private static bool IsEnemy(Spawnable item) => item is BattleBoss or BattleEnemy { Warrior.IsKilled: false };

    private static bool IsOpen(Spawnable item) => item.Active && item switch
    {
        BattleCrowdCountGate gate => gate.IsOpen,
        BattleUpgradeGate gate => gate.IsHittable(),
        BarrelGate gate => gate.Barrel.Health > 0,
        _ => false,
    };
}

using Engine;
using Game.Data;
using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>What an attentive player sees of the crowd and the road ahead, and what it is worth to them.</summary>
internal sealed class RoadView(IPlayer player)
{
    /// <summary>In metres.</summary>
    public const int Sight = 30;

    /// <summary>How far behind its last member the crowd still takes harm; they follow late when it changes lanes.</summary>
    public const float RearDistance = 2;

    private const float RecruitShare = 0.7f; // of a warrior's strength, because the crowd goes on growing
    private const float IncomeShare = 0.7f; // of what the same share of the fire rate or range is worth; nothing near the portal
    private const float PickupWorth = 0.01f;
    private const float MachinesToCome = 4, MaxBars = 1.5f; // that an XP station fills
    private const float LockSeconds = 1; // of the crowd's fire
    private const int NewWarriorLevel = 3; // of those whom an XP station adds

    private float _strength, _fullDamagePerSecond, _shotsPerSecond;

    /// <summary>The nearest first.</summary>
    public List<RoadItem> Items { get; } = [];

    public List<Wall> Walls { get; } = [];

    /// <summary>The hero and the champions, with their shares of the crowd's damage.</summary>
    public List<(float X, float Z, float Share)> Elites { get; } = [];

    /// <summary>Where the crowd is. Its members' places count from there.</summary>
    public float X { get; private set; }

    /// <inheritdoc cref="X"/>
    public float Z { get; private set; }

    public float Front { get; private set; }

    public float Rear { get; private set; }

    public float Radius { get; private set; }

    /// <summary>How far its shots go, in metres.</summary>
    public float Reach { get; private set; }

    public float DamagePerSecond { get; private set; }

    public int Warriors { get; private set; }

    public void Look(List<SceneObject> objects)
    {
        LookAtCrowd();
        LookAhead(objects);
    }

    /// <summary>As a share of the crowd's strength.</summary>
    /// <param name="fire">For how many seconds the crowd will have shot at it.</param>
    public float GetWorth(SceneObject item, float fire) => item switch
    {
        TimeMachine machine => RecruitShare * machine.Crowd.Count / _strength
            * Types.GetWarriorTypeDamage((int)machine.ForeseeLevel(fire * _fullDamagePerSecond))
            * (machine.IsLocked() ? MathF.Min(1, fire / LockSeconds) : 1),
        BaseGate gate => GetWorth(gate, fire),
        XpStation when LevelManager.Instance.CurrentLevel?.TimeMachineManager is { AreMachinesFull: false } machines =>
            RecruitShare * MachinesToCome * Types.GetWarriorTypeDamage(NewWarriorLevel - 1) / _strength * MathF.Min(MaxBars, fire * DamagePerSecond / machines.Threshold),
        DoubleShotGate gate => 0.7f * player.GetPlayerShooterController().GetShotCountGain(gate.ShotCount),
        CoinStack or DiamondOre or FrozenKey => PickupWorth,
        _ => 0,
    };

    private static WarriorTypeData Types => GameplayRuntimeConfig.Instance.CurrentEra.WarriorTypeData;

    /// <summary>Or there is none: a wave is to be beaten.</summary>
    private static bool IsPortalNear => HexagonLevelEndController.Current is not { } wall || LanePicker.IsPortalNear(wall);

    private float GetWorth(BaseGate gate, float fire)
    {
        var shooter = player.GetPlayerShooterController();
        float gain = ForeseeValue(gate, fire) / GameplayRuntimeConfig.Instance.CurrentEra.GateData.dividers.GetValueOrDefault(gate.UpgradeType, 1);
        return gate.UpgradeType switch
        {
            UpgradeType.Income => IsPortalNear ? 0 : IncomeShare * gain / MathF.Max(0.01f, CurrencyManager.Instance.GetIncomeMultiplier(GameplayRuntimeConfig.Instance.CurrentEra.IdleCurrencyType)),
            UpgradeType.FireRate => gain / (StatsCalculator.Instance.GetBaseStat(StatType.FireRate) * (1 + shooter.FireRateGain)),
            _ => gain / (PlayerData.Current.GetRangeInEra() * (1 + shooter.RangeGain)),
        };
    }

    public float ForeseeValue(BaseGate gate, float fire) => gate switch
    {
        StandardGate { IsLocked: true } => gate.Value,
        LockedGate { WallHealth: > 0 } locked => fire * _shotsPerSecond > locked.WallHealth ? gate.Value : -0.02f * GameplayRuntimeConfig.Instance.CurrentEra.GateData.dividers.GetValueOrDefault(gate.UpgradeType, 1),
        _ => gate.Value + fire * _fullDamagePerSecond,
    };

    private void LookAtCrowd()
    {
        var crowd = player.GetCrowdController();
        var shooter = player.GetPlayerShooterController();
        (X, Z) = (crowd.WorldPosition.X, crowd.WorldPosition.Z);
        (Radius, Reach) = (player.GetColliderRadius(), shooter.Reach);
        DamagePerSecond = shooter.DamagePerSecond;
        (_fullDamagePerSecond, _shotsPerSecond) = (shooter.GetAverageDamagePerSecond(), shooter.GetShotsPerSecond());
        Warriors = Math.Max(1, crowd.GetAliveWarriorCount());
        (Front, Rear, _strength) = (crowd.GetFront(), MathF.Min(0, crowd.GetRear()), 1);
        foreach (var warrior in crowd.Warriors)
        {
            _strength += Types.GetWarriorTypeDamage(warrior.Level - 1);
        }

        float total = crowd.Power;
        Elites.Clear();
        foreach (var elite in crowd.Elites)
        {
            Elites.Add((elite.LocalPosition.X, elite.LocalPosition.Z, elite.Damage / total));
        }
    }

    private void LookAhead(List<SceneObject> objects)
    {
        Items.Clear();
        Walls.Clear();
        foreach (var item in objects)
        {
            float distance = item.IsAlive() && item.ActiveInScene ? item.WorldPosition.Z - Z : float.MaxValue;
            if (distance >= Sight)
            {
                continue;
            }

            if (item is Wall wall)
            {
                Walls.Add(wall);
            }
            else if (distance > Rear - RearDistance && (item is not IHittable hittable || hittable.IsHittable()))
            {
                AddItem(item, distance);
            }
        }

        Items.Sort(static (a, b) => (a.Distance, a.X).CompareTo((b.Distance, b.X)));
        Items.RemoveRange(Math.Min(Items.Count, RunPlan.MaxItems), Math.Max(0, Items.Count - RunPlan.MaxItems));
    }

    private void AddItem(SceneObject item, float distance)
    {
        float halfWidth = item switch
        {
            TimeMachine => 1.7f,
            BaseGate => 2.5f * item.LocalScale.X, // so that a pair leaves no gap
            Obstacle obstacle => obstacle.Width / 2,
            CollectCrowdGate => 5,
            XpStation => 3 * item.LocalScale.X,
            HexOnWay or DiamondOre or FrozenKey => 1,
            RoadEnemyWarrior or CoinStack or DoubleShotGate => 0.5f,
            _ => 0,
        };
        if (halfWidth > 0)
        {
            Items.Add(new(item, item.WorldPosition.X, distance, halfWidth));
        }
    }
}

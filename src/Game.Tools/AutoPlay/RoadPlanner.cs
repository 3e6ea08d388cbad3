using Engine;
using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>
/// Steers as an attentive player does: runs the next metres in the mind, in many ways, and takes the one that makes the crowd strongest.
/// Values are shares of the crowd's present strength.
/// </summary>
internal sealed class RoadPlanner(IPlayer player)
{
    private const int Sight = 30; // in metres
    private const int OuterLane = 3, LaneCount = 2 * OuterLane + 1; // a metre apart
    private const float CrowdHalfWidth = 1.8f;
    private const float RearDistance = 2; // the last ranks follow late when the crowd changes lanes

    private const float RecruitShare = 0.6f; // of a warrior's strength, because the crowd goes on growing
    private const float RangeShare = 0.15f, IncomeShare = 0.15f; // of what the same share of the fire rate is worth
    private const float DoubleShotWorth = 0.47f, PickupWorth = 0.01f;
    private const float PromiseShare = 0.9f; // of what shots have added to something that isn't collected yet
    private const float MachinesToCome = 4, NewWarriorLevel = 3, MaxBars = 1.5f; // that an XP station fills
    private const float LockSeconds = 1; // of the crowd's fire
    private const float StrikeShare = 0.07f, StrikeReach = 0.6f;
    private const float SawShare = 0.05f, EliteShare = 0.4f; // for each metre beside the blade
    private const float BumpCost = 0.05f, LaneChangeCost = 0.002f;

    private readonly List<RoadItem> _items = [];
    private readonly List<Wall> _walls = [];
    private readonly List<(float X, float Z, float Share)> _elites = [];
    private RunPlan[] _plans = CreatePlans(), _next = CreatePlans();
    private RunPlan _candidate = new();
    private float _z, _front, _rear, _radius, _reach;
    private float _damage, _fireRate, _strength;
    private int _warriors;

    public float PickX(List<SceneObject> objects)
    {
        LookAtCrowd();
        LookAhead(objects);
        int lane = Math.Clamp((int)MathF.Round(player.GetCrowdController().WorldPosition.X), -OuterLane, OuterLane);
        Array.ForEach(_plans, static plan => plan.Score = null);
        _plans[lane + OuterLane].Start(lane);
        for (int metre = 1; metre <= Sight; metre++)
        {
            Advance(metre);
        }

        return _plans.MaxBy(static plan => plan.Score)!.FirstLane;
    }

    private static RunPlan[] CreatePlans() => [.. Enumerable.Range(0, LaneCount).Select(static _ => new RunPlan())];

    private void LookAtCrowd()
    {
        var crowd = player.GetCrowdController();
        var shooter = player.GetPlayerShooterController();
        (_z, _radius, _reach) = (crowd.WorldPosition.Z, player.GetColliderRadius(), shooter.Reach);
        (_damage, _fireRate) = (shooter.DamagePerSecond, 1 + shooter.FireRateGain);
        _warriors = Math.Max(1, crowd.GetAliveWarriorCount());
        (_front, _rear, _strength) = (0, 0, 1);
        foreach (var warrior in crowd.Warriors)
        {
            float z = warrior.LocalPosition.Z;
            (_front, _rear) = (MathF.Max(_front, z), MathF.Min(_rear, z));
            _strength += GetDamage(warrior.Level);
        }

        float total = crowd.CrowdStatsController.GetTotalDamage(crowd.ShotCount);
        _elites.Clear();
        foreach (var elite in crowd.Elites)
        {
            _elites.Add((elite.LocalPosition.X, elite.LocalPosition.Z, elite.Damage / total));
            _rear = MathF.Min(_rear, elite.LocalPosition.Z);
        }
    }

    private void LookAhead(List<SceneObject> objects)
    {
        _items.Clear();
        _walls.Clear();
        foreach (var item in objects)
        {
            float distance = item.IsAlive() && item.ActiveInScene ? item.WorldPosition.Z - _z : float.MaxValue;
            if (distance >= Sight)
            {
                continue;
            }

            if (item is Wall wall)
            {
                _walls.Add(wall);
            }
            else if (distance > _rear - RearDistance && (item is not IHittable hittable || hittable.IsHittable()))
            {
                AddItem(item, distance);
            }
        }

        _items.Sort(static (a, b) => (a.Distance, a.X).CompareTo((b.Distance, b.X)));
        _items.RemoveRange(Math.Min(_items.Count, RunPlan.MaxItems), Math.Max(0, _items.Count - RunPlan.MaxItems));
    }

    private void AddItem(SceneObject item, float distance)
    {
        float halfWidth = item switch
        {
            TimeMachine => 1.7f,
            BaseGate or DoubleShotGate => 2.5f * item.LocalScale.X, // so that a pair leaves no gap
            Obstacle obstacle => obstacle.Width / 2,
            CollectCrowdGate => 5,
            XpStation => 3 * item.LocalScale.X,
            HexOnWay or DiamondOre or FrozenKey => 1,
            RoadEnemyWarrior or CoinStack => 0.5f,
            _ => 0,
        };
        if (halfWidth > 0)
        {
            _items.Add(new(item, item.WorldPosition.X, distance, halfWidth));
        }
    }

    /// <summary>Lets the crowd run a metre, from each lane to each, and keeps the best way into each.</summary>
    private void Advance(int metre)
    {
        Array.ForEach(_next, static plan => plan.Score = null);
        for (int from = -OuterLane; from <= OuterLane; from++)
        {
            for (int to = -OuterLane; to <= OuterLane; to++)
            {
                if (_plans[from + OuterLane].Score == null || IsWalled(metre, from, to))
                {
                    continue;
                }

                _candidate.CopyFrom(_plans[from + OuterLane]);
                if (metre == 1)
                {
                    _candidate.FirstLane = to;
                }

                Run(_candidate, metre, from, to);
                if (!(_candidate.Score <= _next[to + OuterLane].Score))
                {
                    (_candidate, _next[to + OuterLane]) = (_next[to + OuterLane], _candidate);
                }
            }
        }

        (_plans, _next) = (_next, _plans);
    }

    private bool IsWalled(int metre, int from, int to)
    {
        foreach (var wall in _walls)
        {
            float x = wall.WorldPosition.X, start = wall.WorldPosition.Z - _z;
            if (metre > start - 1 && metre < start + wall.Length && Math.Min(from, to) < x + 0.5f && Math.Max(from, to) > x - 0.5f)
            {
                return metre > start + 1 || MathF.Abs(to - x) < 0.5f;
            }
        }

        return false;
    }

    private void Run(RunPlan plan, int metre, int from, int to)
    {
        Shoot(plan, metre, (from + to) / 2f);
        plan.Gain -= LaneChangeCost * Math.Abs(to - from);
        for (int i = 0; i < _items.Count; i++)
        {
            float distance = _items[i].Distance - metre;
            if (distance > _front + 1)
            {
                break;
            }

            if (distance > _rear - RearDistance && !plan.IsGone(i))
            {
                Meet(plan, i, distance, from, to);
            }
        }

        plan.Score = plan.Gain;
        for (int i = 0; i < _items.Count; i++)
        {
            if (plan.GetFire(i) > 0 && !plan.IsGone(i) && _items[i].Distance > metre - 1)
            {
                plan.Score += PromiseShare * (GetWorth(_items[i].Object, plan.GetFire(i)) - GetWorth(_items[i].Object, 0));
            }
        }
    }

    /// <summary>Spreads the crowd's shots over what stands in front of its files.</summary>
    private void Shoot(RunPlan plan, int metre, float x)
    {
        float secondsPerMetre = 1 / PlayerMovementSettings.Instance.data.playerSpeed;
        float shots = 1;
        for (int i = 0; i < _items.Count && _items[i].Distance - metre < _reach; i++)
        {
            var item = _items[i];
            if (item.Distance - metre < 0.5f || plan.IsGone(i) || item.Object is Obstacle or CoinStack)
            {
                continue;
            }

            float width = MathF.Min(x + CrowdHalfWidth, item.X + item.HalfWidth) - MathF.Max(x - CrowdHalfWidth, item.X - item.HalfWidth);
            float share = Math.Clamp(width / (2 * CrowdHalfWidth), 0, shots);
            shots -= share;
            plan.AddFire(i, share * secondsPerMetre);
            if (item.Object is XpStation)
            {
                plan.Gain += GetWorth(item.Object, plan.GetFire(i)) - GetWorth(item.Object, plan.GetFire(i) - share * secondsPerMetre);
            }
            else if (item.Object is RoadEnemyWarrior enemy && plan.GetFire(i) * _damage > enemy.GetMaxHealth())
            {
                plan.Remove(i);
            }
        }
    }

    /// <param name="distance">At the end of the metre, in which the crowd moves across the road.</param>
    private void Meet(RunPlan plan, int index, float distance, int from, int to)
    {
        var item = _items[index];
        float offset = MathF.Abs(item.X - to);
        float nearest = MathF.Abs(item.X - Math.Clamp(item.X, Math.Min(from, to), Math.Max(from, to)));
        float gap = MathF.Abs(Math.Clamp(0, distance, distance + 1));
        switch (item.Object)
        {
            case Obstacle { IsLethal: true }:
                plan.Gain -= GetSawLoss(item, distance, from, to, nearest);
                break;
            case Obstacle or HexOnWay when gap < 1 && nearest < item.HalfWidth + _radius:
                plan.Gain -= BumpCost;
                plan.Remove(index);
                break;
            case RoadEnemyWarrior when gap * gap + nearest * nearest < (_radius + StrikeReach) * (_radius + StrikeReach):
                plan.Gain -= MathF.Max(1f / _warriors, StrikeShare);
                plan.Remove(index);
                break;
            case BaseGate when distance < _front && distance > -0.5f && MathF.Max(offset, MathF.Abs(item.X - from)) <= item.HalfWidth:
                Collect(plan, index);
                RemoveTwin(plan, index);
                break;
            case TimeMachine or DoubleShotGate or CoinStack or DiamondOre or FrozenKey when MathF.Abs(distance) < 1 && offset < item.HalfWidth + _radius:
                Collect(plan, index);
                break;
            default:
                break;
        }
    }

    private void Collect(RunPlan plan, int index)
    {
        plan.Gain += GetWorth(_items[index].Object, plan.GetFire(index));
        plan.Remove(index);
    }

    private void RemoveTwin(RunPlan plan, int index)
    {
        for (int i = 0; i < _items.Count; i++)
        {
            if (_items[i].Object is BaseGate && MathF.Abs(_items[i].Distance - _items[index].Distance) < 1.5f)
            {
                plan.Remove(i);
            }
        }
    }

    private float GetSawLoss(RoadItem saw, float distance, int from, int to, float nearest)
    {
        float overlap = saw.HalfWidth + CrowdHalfWidth + 0.3f - nearest;
        float loss = overlap > 0 && distance < _front + 0.5f && distance > _rear - 1 ? SawShare * MathF.Min(1, 0.3f + overlap / 2) : 0;
        foreach (var (eliteX, eliteZ, share) in _elites)
        {
            float x = saw.X - eliteX;
            float side = MathF.Abs(x - Math.Clamp(x, Math.Min(from, to), Math.Max(from, to)));
            float gap = MathF.Abs(eliteZ - Math.Clamp(eliteZ, distance, distance + 1));
            loss += side < saw.HalfWidth + 0.8f && gap < 1.5f ? EliteShare * share : 0;
        }

        return loss;
    }

    /// <param name="fire">For how many seconds the crowd will have shot at it.</param>
    private float GetWorth(SceneObject item, float fire) => item switch
    {
        TimeMachine machine => RecruitShare * machine.Crowd.Count * GetDamage(GetLevel(machine, fire)) / _strength
            * (machine.IsLocked() ? MathF.Min(1, fire / LockSeconds) : 1),
        BaseGate gate => GetWorth(gate, fire),
        XpStation when LevelManager.Instance.CurrentLevel?.TimeMachineManager is { AreMachinesFull: false } machines =>
            RecruitShare * MachinesToCome * GetDamage(NewWarriorLevel) / _strength * MathF.Min(MaxBars, fire * _damage / machines.Threshold),
        DoubleShotGate => DoubleShotWorth,
        CoinStack or DiamondOre or FrozenKey => PickupWorth,
        _ => 0,
    };

    private float GetWorth(BaseGate gate, float fire)
    {
        float points = gate.Value + (gate is StandardGate { IsLocked: true } ? 0 : BaseGate.PointsPerSecond * fire);
        float gain = points / GameplayRuntimeConfig.Instance.CurrentEra.GateData.dividers.GetValueOrDefault(gate.UpgradeType, 1);
        return gate.UpgradeType switch
        {
            UpgradeType.FireRate => gain / _fireRate,
            UpgradeType.Range => RangeShare * gain,
            _ => IncomeShare * gain,
        };
    }

    private float GetLevel(TimeMachine machine, float fire)
    {
        float damage = fire * _damage;
        for (int level = machine.WarriorLevel; ; level++)
        {
            float needed = machine.TimeMachineData.GetTimeMachineThresholdForWarriorIndex(level - 1);
            if (damage < needed)
            {
                return level + damage / needed;
            }

            damage -= needed;
        }
    }

    private static float GetDamage(float level)
    {
        var types = GameplayRuntimeConfig.Instance.CurrentEra.WarriorTypeData;
        int index = (int)level - 1;
        return float.Lerp(types.GetWarriorTypeDamage(index), types.GetWarriorTypeDamage(index + 1), level - 1 - index);
    }
}

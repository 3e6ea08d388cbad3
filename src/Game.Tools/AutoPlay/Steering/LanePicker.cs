using Engine;
using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>Decides where across the road the automatic player wants to be, by scoring a few lanes against the objects ahead.</summary>
/// <param name="isCareless">True to prefer the worse gate, and to ignore loot, hazards and enemies.</param>
internal sealed class LanePicker(SceneObject level, PlayerManager player, bool isCareless)
{
    private const float LookAhead = 24;
    private const float CrowdDepth = 4; // a hazard is dangerous until the last rank has passed it
    private const float NearDistance = 3;
    private const float AimReach = 3.6f;
    private const float HazardReach = 6;
    private const float HitShare = 0.6f; // of the crowd's shots that reach a gate it aims at
    private const float MaxFiringSeconds = 1.5f;
    private const float GoodGate = 100; // a number worth turning aside for, in the first era
    private const float LaneChangeCost = 0.0002f;
    private const int FramesPerDecision = 6;

    private static readonly float[] _lanes = [0, -1.25f, 1.25f, -2.5f, 2.5f, -3.75f, 3.75f];

    private readonly List<SceneObject> _objects = [];
    private readonly float[] _scores = new float[_lanes.Length];
    private float _x;
    private int _frame;

    public float PickX()
    {
        if (_frame == 0)
        {
            level.FindAllInTree(_objects, includeInactive: true);
            _objects.RemoveAll(static item => item is not (Spawnable or EnemyWarriorBase));
        }

        if (_frame++ % FramesPerDecision == 0)
        {
            _x = player.SectionType == SectionType.LevelEndShooter && HexagonLevelEndController.Current is { } wall ? PickColumn(wall) : FindBestLane();
        }

        return _x;
    }

    /// <summary>Digs into the wall's middle column, where the whole crowd fits. The next era's stands elsewhere.</summary>
    private float PickColumn(HexagonLevelEndController wall)
    {
        var layer = isCareless ? null : wall.Layers.FirstOrDefault(layer => layer.WorldPosition.Z > player.WorldPosition.Z);
        return layer?.Hexagons.Select(static block => block.WorldPosition.X).MinBy(MathF.Abs) ?? _x;
    }

    private float FindBestLane()
    {
        for (int i = 0; i < _lanes.Length; i++)
        {
            _scores[i] = -LaneChangeCost * MathF.Abs(_lanes[i] - _x);
        }

        float z = player.GetCrowdController().WorldPosition.Z;
        foreach (var item in _objects)
        {
            if (item.IsAlive() && item.ActiveInScene && item.WorldPosition.Z - z is > -CrowdDepth and < LookAhead and var distance)
            {
                Score(item, distance);
            }
        }

        return _lanes[Array.IndexOf(_scores, _scores.Max())];
    }

    private void Score(SceneObject item, float distance)
    {
        float value = ValueOf(item, distance);
        if (value == 0 || (distance < 0 && item is not (Obstacle or StandingWarrior)))
        {
            return;
        }

        float weight = value / MathF.Pow(NearDistance + MathF.Max(0, distance), 2);
        float reach = item is Obstacle ? HazardReach : AimReach;
        for (int i = 0; i < _lanes.Length; i++)
        {
            _scores[i] += weight * MathF.Max(0, 1 - MathF.Abs(_lanes[i] - item.WorldPosition.X) / reach);
        }
    }

    private float ValueOf(SceneObject item, float distance) => item switch
    {
        IHittable hittable when !hittable.IsHittable() => 0,
        TimeMachine machine => machine.IsLocked() ? 8 : 10,
        BaseGate gate => ValueOf(gate, distance),
        XpStation => 7,
        _ when isCareless => 0,
        DoubleShotGate => 14,
        CoinStack => 1,
        DiamondOre or FrozenKey => 4,
        ChargingWarrior => 3, // aiming at enemies destroys them before they arrive
        StandingWarrior or EnemyWarrior => -8,
        EnemyWarriorBase => 2,
        Obstacle { IsLethal: true } => -20,
        _ => 0,
    };

    /// <summary>Judges a gate by the number that it will show once the crowd has shot at it all the way.</summary>
    private float ValueOf(BaseGate gate, float distance)
    {
        float seconds = MathF.Min(MaxFiringSeconds, distance / PlayerMovementSettings.Current.data.playerSpeed);
        float damagePerSecond = player.GetCrowdController().GetTotalDamage() * player.GetCrowdController().CrowdStatsController.FireRate;
        float gain = (gate.Value + HitShare * damagePerSecond * seconds) / (GoodGate * GameplayRuntimeConfig.CurrentEra.Strength);
        float value = gain <= 0 ? -6 : 3 + MathF.Min(5, 3 * gain);
        return isCareless ? (9 - value) / 2 : value;
    }
}

using Engine;
using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>
/// Decides where across the road the automatic player wants to be, by what the crowd would touch and shoot in each of a few lanes.
/// </summary>
/// <param name="isCareless">
/// True for a person who collects warriors and coins, but neither reads gates and walls nor looks far ahead.
/// </param>
internal sealed class LanePicker(SceneObject level, IPlayer player, bool isCareless)
{
    private const float LookAhead = 26, CarelessLookAhead = 9;
    private const float CarelessDepth = 4, RearDistance = 1; // a hazard is dangerous until the last rank and the hero behind it have passed
    private const float NearDistance = 3;
    private const float BodyReach = 0.5f; // the outer files stand beyond the radius within which the crowd picks things up
    private const float AimShare = 0.4f; // of an object's value, for meeting it head-on
    private const float PullShare = 0.15f; // of an object's value, in the lanes that don't reach it
    private const float RoadWidth = 10;
    private const float LaneFireShare = 0.25f; // of the crowd's shots that meet an enemy straight ahead
    private const float HitShare = 0.6f; // of the crowd's shots that reach a gate it aims at
    private const float WallFireShare = 0.65f; // of the crowd's shots that meet the wall's blocks before they are passed
    private const int PortalLayers = 5; // before the portal, no money is worth turning aside
    private const float WorthwhileGain = 1.4f; // in coins, for breaking fewer layers
    private const float MaxFiringSeconds = 1.5f;
    private const float LaneChangeCost = 0.0002f;
    private const int FramesPerDecision = 6;

    private static readonly float[] _lanes = [0, -1, 1, -2, 2, -3, 3];

    private readonly List<SceneObject> _objects = [];
    private readonly float[] _scores = new float[_lanes.Length];
    private readonly float _sight = isCareless ? CarelessLookAhead : LookAhead;
    private float _x;
    private int _frame;
    private float? _wallLane;

    public float PickX()
    {
        if (_frame == 0)
        {
            level.FindAllInTree(_objects, includeInactive: true);
            _objects.RemoveAll(static item => item is not (Spawnable or RoadEnemyWarrior));
        }

        if (player is PlayerManager { SectionType: SectionType.LevelEndShooter } &&
            GameplayRuntimeConfig.Instance.CurrentEra.EraDifficulty.LevelEndController is HexagonLevelEndController wall)
        {
            return _wallLane ??= PickWallLane(wall);
        }

        if (_frame++ % FramesPerDecision == 0)
        {
            _x = FindBestLane();
        }

        return _x;
    }

    /// <summary>
    /// The weakest lane if it leads to a new best or near the portal, otherwise the one that pays most if it is worth the layers; a
    /// careless player takes the nearest. Changing it beside the wall would cost the last ranks.
    /// </summary>
    private float PickWallLane(HexagonLevelEndController wall)
    {
        var blocks = wall.Layers[^1].Hexagons;
        if (isCareless)
        {
            float x = player.GetCrowdController().WorldPosition.X;
            return wall.Layers[^1].FindNearest(x)!.WorldPosition.X;
        }

        var weakest = blocks.MinBy(static block => block.HexHealth)!;
        int best = wall.BestLayers ?? 0;
        bool goesFar = best >= wall.Layers.Count - PortalLayers || Foresee(wall, blocks.IndexOf(weakest)).Layers > best;
        var richest = blocks.MaxBy(block => Foresee(wall, blocks.IndexOf(block)).Coins)!;
        bool isWorthIt = Foresee(wall, blocks.IndexOf(richest)).Coins > WorthwhileGain * Foresee(wall, blocks.IndexOf(weakest)).Coins;
        return (isWorthIt && !goesFar ? richest : weakest).WorldPosition.X;
    }

    /// <summary>How many layers the crowd will break in a lane, and what they pay.</summary>
    private (int Layers, float Coins) Foresee(HexagonLevelEndController wall, int lane)
    {
        float z = player.GetCrowdController().WorldPosition.Z;
        float damagePerMetre = WallFireShare * player.GetPlayerShooterController().DamagePerSecond / PlayerMovementSettings.Instance.data.playerSpeed;
        var (layers, coins, health) = (0, 0f, 0f);
        foreach (var layer in wall.Layers)
        {
            var block = layer.Hexagons[lane];
            health += block.HexHealth;
            if (health > damagePerMetre * (layer.WorldPosition.Z - z))
            {
                break;
            }

            layers++;
            coins += block.Value;
        }

        return (layers, coins);
    }

    private float FindBestLane()
    {
        for (int i = 0; i < _lanes.Length; i++)
        {
            _scores[i] = -LaneChangeCost * MathF.Abs(_lanes[i] - _x);
        }

        float z = player.GetCrowdController().WorldPosition.Z;
        float depth = isCareless ? CarelessDepth : GetDepth();
        foreach (var item in _objects)
        {
            if (item.IsAlive() && item.ActiveInScene && item.WorldPosition.Z - z is var distance && distance > -depth && distance < _sight)
            {
                Score(item, distance);
            }
        }

        return _lanes[Array.IndexOf(_scores, _scores.Max())];
    }

    private float GetDepth()
    {
        float rear = 0;
        foreach (var member in player.GetCrowdController().Children)
        {
            rear = MathF.Min(rear, member is WarriorBase ? member.LocalPosition.Z : 0);
        }

        return RearDistance - rear;
    }

    private void Score(SceneObject item, float distance)
    {
        float value = ValueOf(item, distance);
        if (value == 0 || (distance < 0 && item is not Obstacle))
        {
            return;
        }

        float weight = value / MathF.Pow(NearDistance + MathF.Max(0, distance), 2);
        float reach = player.GetColliderRadius() + HalfWidthOf(item) + (value < 0 ? BodyReach : 0);
        for (int i = 0; i < _lanes.Length; i++)
        {
            float offset = MathF.Abs(_lanes[i] - item.WorldPosition.X);
            _scores[i] += weight * (offset < reach ? 1 - AimShare * offset / reach : PullShare * (1 - offset / RoadWidth));
        }
    }

    private static float HalfWidthOf(SceneObject item) => item switch
    {
        TimeMachine => 1.5f,
        BaseGate gate => 2.3f * gate.LocalScale.X,
        Obstacle obstacle => obstacle.Width / 2,
        HexOnWay or XpStation => 0.9f,
        _ => 0.5f,
    };

    private float ValueOf(SceneObject item, float distance) => item switch
    {
        IHittable hittable when !hittable.IsHittable() => 0,
        TimeMachine machine => (machine.IsLocked() ? 6 : 10) + machine.WarriorLevel,
        BaseGate gate => isCareless ? 3 : ValueOf(gate, distance),
        XpStation => 7,
        CoinStack or DiamondOre or FrozenKey => 3,
        Obstacle { IsLethal: true } => -20,
        Obstacle => -4,
        _ when isCareless => 0,
        DoubleShotGate => 35,
        ChargingWarrior => 3, // aiming at enemies destroys them before they arrive
        RoadEnemyWarrior enemy => CanKillBeforeContact(enemy, distance) ? 2 : -8,
        _ => 0,
    };

    private bool CanKillBeforeContact(RoadEnemyWarrior enemy, float distance)
    {
        float damagePerSecond = player.GetPlayerShooterController().DamagePerSecond;
        return enemy.GetMaxHealth() < LaneFireShare * damagePerSecond * distance / PlayerMovementSettings.Instance.data.playerSpeed;
    }

    /// <summary>Judges a gate by the value it will have once the crowd has shot at it all the way.</summary>
    private float ValueOf(BaseGate gate, float distance)
    {
        float seconds = gate is StandardGate { IsLocked: true }
            ? 0
            : MathF.Min(MaxFiringSeconds, distance / PlayerMovementSettings.Instance.data.playerSpeed);
        float value = gate.Value + HitShare * StandardGate.PointsPerSecond * seconds;
        return gate.UpgradeType == UpgradeType.FireRate ? Math.Clamp(value, -12, 12) : Math.Clamp(value / 2, -6, 4);
    }
}

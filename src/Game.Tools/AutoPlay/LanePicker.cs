using Engine;
using Game.Levels;

namespace Game.Tools;

/// <summary>Decides where across the road the automatic player wants to be, by scoring a few lanes against the objects ahead.</summary>
/// <param name="isCareless">True to prefer the worse gate, and to ignore hazards and enemies.</param>
internal sealed class LanePicker(SceneObject level, IPlayer player, bool isCareless)
{
    private const float LookAhead = 24;
    private const float NearDistance = 3;
    private const float ShotSpread = 0.6f;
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
            _objects.RemoveAll(static item => item is not (Spawnable or RoadEnemyWarrior or Hexagon));
        }
        if (_frame++ % FramesPerDecision == 0)
        {
            _x = FindBestLane();
        }
        return _x;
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
            if (item.IsAlive() && item.ActiveInScene && item.WorldPosition.Z - z is > -3 and < LookAhead and var distance)
            {
                Score(item, distance);
            }
        }
        return _lanes[Array.IndexOf(_scores, _scores.Max())];
    }

    private void Score(SceneObject item, float distance)
    {
        float value = ValueOf(item);
        if (value == 0 || (distance < 0 && item is not Obstacle))
        {
            return;
        }
        float weight = value / MathF.Pow(NearDistance + MathF.Max(0, distance), 2);
        float reach = item is Obstacle ? 6 : 3 + ShotSpread;
        for (int i = 0; i < _lanes.Length; i++)
        {
            _scores[i] += weight * MathF.Max(0, 1 - MathF.Abs(_lanes[i] - item.WorldPosition.X) / reach);
        }
    }

    private float ValueOf(SceneObject item) => item switch
    {
        IHittable hittable when !hittable.IsHittable() => 0,
        TimeMachine => 10,
        BaseGate gate => (isCareless ? -1 : 1) * ValueOf(gate),
        CoinStack => 3,
        _ when isCareless => 0,
        DoubleShotGate => 14,
        XpStation => 6,
        DiamondOre or FrozenKey => 4,
        RoadEnemyWarrior => 3, // aiming at enemies destroys them before the crowd arrives
        Obstacle { IsLethal: true } => -20,
        _ => 0,
    };

    private static float ValueOf(BaseGate gate) => gate.Value > 0 ? 6 : -6;
}

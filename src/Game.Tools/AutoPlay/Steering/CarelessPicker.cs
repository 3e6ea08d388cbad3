using Engine;
using Game.Levels;

namespace Game.Tools;

/// <summary>Steers as a person who collects warriors and coins, but neither reads gates nor looks far ahead.</summary>
internal sealed class CarelessPicker(IPlayer player)
{
    private const float Sight = 9, CrowdDepth = 4;
    private const float NearDistance = 3;
    private const float BodyReach = 0.5f; // the outer files stand beyond the radius within which the crowd picks things up
    private const float AimShare = 0.4f; // of an object's value, for meeting it head-on
    private const float PullShare = 0.15f; // of an object's value, in the lanes that don't reach it
    private const float RoadWidth = 10;
    private const float LaneChangeCost = 0.0002f;

    private static readonly float[] _lanes = [0, -1, 1, -2, 2, -3, 3];

    private readonly float[] _scores = new float[_lanes.Length];
    private float _x;

    public float PickX(List<SceneObject> objects)
    {
        for (int i = 0; i < _lanes.Length; i++)
        {
            _scores[i] = -LaneChangeCost * MathF.Abs(_lanes[i] - _x);
        }

        float z = player.GetCrowdController().WorldPosition.Z;
        foreach (var item in objects)
        {
            if (item.IsAlive() && item.ActiveInScene && item.WorldPosition.Z - z is var distance && distance > -CrowdDepth && distance < Sight)
            {
                Score(item, distance);
            }
        }

        return _x = _lanes[Array.IndexOf(_scores, _scores.Max())];
    }

    private void Score(SceneObject item, float distance)
    {
        float value = GetValue(item);
        if (value == 0 || (distance < 0 && item is not Obstacle))
        {
            return;
        }

        float weight = value / MathF.Pow(NearDistance + MathF.Max(0, distance), 2);
        float reach = player.GetColliderRadius() + GetHalfWidth(item) + (value < 0 ? BodyReach : 0);
        for (int i = 0; i < _lanes.Length; i++)
        {
            float offset = MathF.Abs(_lanes[i] - item.WorldPosition.X);
            _scores[i] += weight * (offset < reach ? 1 - AimShare * offset / reach : PullShare * (1 - offset / RoadWidth));
        }
    }

    private static float GetHalfWidth(SceneObject item) => item switch
    {
        TimeMachine => 1.5f,
        BaseGate gate => 2.3f * gate.LocalScale.X,
        Obstacle obstacle => obstacle.Width / 2,
        XpStation => 0.9f,
        _ => 0.5f,
    };

    private static float GetValue(SceneObject item) => item switch
    {
        IHittable hittable when !hittable.IsHittable() => 0,
        TimeMachine machine => (machine.IsLocked() ? 6 : 10) + machine.WarriorLevel,
        XpStation => 7,
        BaseGate or CoinStack or DiamondOre or FrozenKey => 3,
        Obstacle { IsLethal: true } => -20,
        Obstacle => -4,
        _ => 0,
    };
}

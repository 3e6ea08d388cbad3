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
    private const int OuterLane = 3, LaneCount = 2 * OuterLane + 1; // a metre apart
    private const int MaxLaneChange = 2; // lanes per metre of road; the crowd follows no faster
    private const float CrowdHalfWidth = 1.8f;
    private const float PromiseShare = 0.9f; // of what shots have added to something that isn't collected yet
    private const float StrikeReach = 0.6f;
    private const float ShotRange = 15, ShotLosses = 0.1f; // warriors for each metre in front of an enemy
    private const float SawShare = 0.12f, EliteShare = 0.4f; // for each metre beside the blade
    private const float BumpCost = 0.05f, LaneChangeCost = 0.002f;

    private readonly RoadView _view = new(player);
    private RunPlan[] _plans = CreatePlans(), _next = CreatePlans();
    private RunPlan _candidate = new();

    public float PickX(List<SceneObject> objects)
    {
        _view.Look(objects);
        int lane = Math.Clamp((int)MathF.Round(_view.X), -OuterLane, OuterLane);
        Array.ForEach(_plans, static plan => plan.Score = null);
        _plans[lane + OuterLane].Start(lane);
        for (int metre = 1; metre <= RoadView.Sight; metre++)
        {
            Advance(metre);
        }

        return _plans.MaxBy(static plan => plan.Score)!.FirstLane;
    }

    private static RunPlan[] CreatePlans() => [.. Enumerable.Range(0, LaneCount).Select(static _ => new RunPlan())];

    /// <summary>Lets the crowd run a metre, from each lane to each, and keeps the best way into each.</summary>
    private void Advance(int metre)
    {
        Array.ForEach(_next, static plan => plan.Score = null);
        for (int from = -OuterLane; from <= OuterLane; from++)
        {
            for (int to = Math.Max(-OuterLane, from - MaxLaneChange); to <= Math.Min(OuterLane, from + MaxLaneChange); to++)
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
        foreach (var wall in _view.Walls)
        {
            float x = wall.WorldPosition.X, start = wall.WorldPosition.Z - _view.Z;
            if (metre > start - 1 && metre < start + wall.Length && Math.Min(from, to) < x + 0.5f && Math.Max(from, to) > x - 0.5f)
            {
                return metre > start + 1 ? from != to : MathF.Abs(to - x) < 0.5f;
            }
        }

        return false;
    }

    private void Run(RunPlan plan, int metre, int from, int to)
    {
        float reach = _view.Radius + 1.5f;
        Shoot(plan, metre, (from + to) / 2f);
        plan.Gain -= LaneChangeCost * Math.Abs(to - from);
        for (int i = 0; i < _view.Items.Count; i++)
        {
            float distance = _view.Items[i].Distance - metre;
            if (distance > reach)
            {
                break;
            }

            if (distance > _view.Rear - RoadView.RearDistance && !plan.IsGone(i))
            {
                Meet(plan, i, distance, from, to);
            }
        }

        plan.Score = plan.Gain;
        for (int i = 0; i < _view.Items.Count; i++)
        {
            if (plan.GetFire(i) > 0 && !plan.IsGone(i) && _view.Items[i].Distance > metre - 1 && _view.Items[i].Object is not XpStation)
            {
                plan.Score += PromiseShare * (_view.GetWorth(_view.Items[i].Object, plan.GetFire(i)) - _view.GetWorth(_view.Items[i].Object, 0));
            }
        }
    }

    /// <summary>Spreads the crowd's shots over what stands in front of its files.</summary>
    private void Shoot(RunPlan plan, int metre, float x)
    {
        float secondsPerMetre = 1 / PlayerMovementSettings.Current.data.playerSpeed;
        float shots = 1;
        for (int i = 0; i < _view.Items.Count && _view.Items[i].Distance - metre < _view.Reach; i++)
        {
            var item = _view.Items[i];
            if (item.Distance - metre < 0.5f || plan.IsGone(i) || item.Object is Obstacle or CoinStack)
            {
                continue;
            }

            float width = MathF.Min(x + CrowdHalfWidth, item.X + item.HalfWidth) - MathF.Max(x - CrowdHalfWidth, item.X - item.HalfWidth);
            float share = Math.Clamp(width / (2 * CrowdHalfWidth), 0, shots);
            if (item.Object is EnemyWarrior && width > 0 && item.Distance - metre < ShotRange)
            {
                plan.Gain -= ShotLosses / _view.Warriors;
            }

            shots -= share;
            plan.AddFire(i, share * secondsPerMetre);
            if (item.Object is XpStation)
            {
                plan.Gain += _view.GetWorth(item.Object, plan.GetFire(i)) - _view.GetWorth(item.Object, plan.GetFire(i) - share * secondsPerMetre);
            }
            else if (item.Object is RoadEnemyWarrior enemy && plan.GetFire(i) * _view.DamagePerSecond > enemy.GetMaxHealth())
            {
                plan.Remove(i);
            }
        }
    }

    /// <param name="distance">At the end of the metre, in which the crowd moves across the road.</param>
    private void Meet(RunPlan plan, int index, float distance, int from, int to)
    {
        var item = _view.Items[index];
        float offset = MathF.Abs(item.X - to);
        float nearest = MathF.Abs(item.X - Math.Clamp(item.X, Math.Min(from, to), Math.Max(from, to)));
        float gap = MathF.Abs(Math.Clamp(0, distance, distance + 1));
        switch (item.Object)
        {
            case Obstacle { IsLethal: true }:
                plan.Gain -= GetSawLoss(item, distance, from, to, nearest);
                break;
            case Obstacle or HexOnWay when gap < 1 && nearest < item.HalfWidth + _view.Radius:
                plan.Gain -= BumpCost;
                plan.Remove(index);
                break;
            case RoadEnemyWarrior enemy when gap * gap + nearest * nearest < (_view.Radius + StrikeReach) * (_view.Radius + StrikeReach):
                plan.Gain -= enemy.CountVictims(player) / (float)_view.Warriors;
                plan.Remove(index);
                break;
            case BaseGate gate:
                MeetGate(plan, index, distance, to, gate);
                break;
            case TimeMachine or DoubleShotGate or CoinStack or DiamondOre or FrozenKey when MathF.Abs(distance) < 1 && offset < item.HalfWidth + _view.Radius:
                Collect(plan, index);
                break;
            default:
                break;
        }
    }

    /// <summary>A crowd that touches both gates of a pair may get either.</summary>
    private void MeetGate(RunPlan plan, int index, float distance, int x, BaseGate gate)
    {
        if (MathF.Abs(distance) > _view.Radius + 0.25f || !Touches(index, x))
        {
            return;
        }

        float worth = _view.GetWorth(gate, plan.GetFire(index));
        for (int i = 0; i < _view.Items.Count; i++)
        {
            if (!plan.IsGone(i) && i != index && _view.Items[i].Object == gate.CheckDoubleGate())
            {
                worth = Touches(i, x) ? MathF.Min(worth, _view.GetWorth(_view.Items[i].Object, plan.GetFire(i))) : worth;
                plan.Remove(i);
            }
        }

        plan.Remove(index);
        plan.Gain += worth;
    }

    private bool Touches(int index, int x) => MathF.Abs(_view.Items[index].X - x) < 2.3f * _view.Items[index].Object.LocalScale.X + _view.Radius;

    private void Collect(RunPlan plan, int index)
    {
        plan.Gain += _view.GetWorth(_view.Items[index].Object, plan.GetFire(index));
        plan.Remove(index);
    }

    private float GetSawLoss(RoadItem saw, float distance, int from, int to, float nearest)
    {
        float overlap = saw.HalfWidth + CrowdHalfWidth + 0.3f - nearest;
        float loss = overlap > 0 && distance < _view.Front + 0.5f && distance > _view.Rear - 1 ? SawShare * MathF.Min(1, 0.3f + overlap / 2) : 0;
        foreach (var (eliteX, eliteZ, share) in _view.Elites)
        {
            float x = saw.X - eliteX;
            float side = MathF.Abs(x - Math.Clamp(x, Math.Min(from, to), Math.Max(from, to)));
            float gap = MathF.Abs(eliteZ - Math.Clamp(eliteZ, distance, distance + 1));
            loss += side < saw.HalfWidth + 0.8f && gap < 1.5f ? EliteShare * share : 0;
        }

        return loss;
    }
}

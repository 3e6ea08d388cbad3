/*
 * Chooses the x the bot should steer to, once per PickX call. FindTarget proposes a lane,
 * AddDanger collects the lanes that traps in sight threaten, and PickX samples the road's width
 * for the cheapest spot between the two. The level's spawnables are listed once, at construction,
 * so a picker belongs to one level and must be created after that level has its objects.
 */
using Engine;
using Game.Levels;
using Game.Modes;
using Game.Player;

namespace Game.Tools;

/// <summary>Steers through a dungeon by what a player can see: away from the nearest trap, otherwise towards the best target.</summary>
internal sealed class DungeonLanePicker(SceneObject level, IPlayer player, bool isCareless)
{
    private const float TrapSight = 7, TargetSight = 24, LaneStep = 0.25f, BodyRadius = 0.5f;

    /// <summary>
    /// Keeps objects that have since been destroyed, which is why FindTarget tests IsAlive.
    /// </summary>
    private readonly List<Spawnable> _objects = [.. level.Children.OfType<Spawnable>()];
    private readonly List<(float Centre, float Reach)> _dangers = [];

    private CrowdController Crowd => player.GetCrowdController();

    public float PickX()
    {
        var bounds = player.GetPlayerRunnerController().MovementBounds;
        // Without a target the crowd's own x is the goal, so it moves only to avoid traps.
        float target = FindTarget() ?? Crowd.WorldPosition.X;
        _dangers.Clear();
        _objects.ForEach(AddDanger);
        float best = 0f;
        float lowestCost = float.MaxValue;
        for (float x = bounds.X; x <= bounds.Y; x += LaneStep)
        {
            float cost = MathF.Abs(x - target);
            foreach (var (centre, reach) in _dangers)
            {
                // Each unit of overlap with a danger outweighs 100 units of detour. With the
                // target at 2 and a danger centred there with reach 1.5, x 2 costs 150, x 0.75
                // costs 26.25 and x 0.5 only 1.5. A careless player gets the opposite sign and
                // heads into the trap.
                cost += (isCareless ? -100 : 100) * MathF.Max(0, reach - MathF.Abs(x - centre));
            }

            // On equal cost the lower x wins, because it is sampled first.
            if (cost < lowestCost)
            {
                best = x;
                lowestCost = cost;
            }
        }

        return best;
    }

    private float DistanceTo(SceneObject target) => target.WorldPosition.Z - Crowd.WorldPosition.Z;

    /// <summary>Notes the lanes in which a trap in sight would catch a part of the crowd.</summary>
    private void AddDanger(Spawnable trap)
    {
        // Spikes at rest and untriggered minefields fall through to radius 0 and are ignored. A
        // hammer threatens the lane of its HitPosition, not the one it stands in.
        var (centre, radius) = trap switch
        {
            HammerObstacle hammer => (hammer.HitPosition.X, HammerObstacle.HitRadius),
            RollerObstacle => (trap.WorldPosition.X, RollerObstacle.Radius + 1),
            SpikeObstacle { IsStriking: true } when DistanceTo(trap) > -1.5f => (trap.WorldPosition.X, SpikeObstacle.Width / 2 + BodyRadius),
            Minefield { IsTriggered: true } field => (trap.WorldPosition.X, field.Radius),
            _ => (0, 0),
        };
        if (radius > 0 && DistanceTo(trap) <= TrapSight && DistanceTo(trap) >= -player.GetColliderRadius() - 1.5f)
        {
            _dangers.Add((centre, radius + player.GetColliderRadius()));
        }
    }

    private float? FindTarget()
    {
        // The first match in list order decides, not the nearest object. Objects that match no
        // case are passed over.
        foreach (var target in _objects)
        {
            if (!target.IsAlive() || DistanceTo(target) is < 0 or > TargetSight)
            {
                continue;
            }

            switch (target)
            {
                case TimeMachineGate platform:
                    // Heads for the count gate until it is at its maximum, then for the evolve
                    // gate.
                    return (platform.CountGate.IsMaxMode ? platform.EvolveGate : platform.CountGate).WorldPosition.X;
                case ExplosiveBarrel barrel when barrel.IsHittable():
                    return barrel.WorldPosition.X;
                case SidestepEnemy or KamikazeEnemy when target.FindInTree<EnemyWarriorBase>() is { IsKilled: false } enemy:
                    return enemy.WorldPosition.X;
                case StandingEnemy:
                    return null; // a line is broken by keeping the fire on one spot
            }
        }

        return null;
    }
}

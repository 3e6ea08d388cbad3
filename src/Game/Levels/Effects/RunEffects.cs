using System.Numerics;
using Engine;
using Game.Core;
using Game.Player;

namespace Game.Levels;

/// <summary>The particle effects used during a run.</summary>
public sealed class RunEffects
{
    private static readonly PerHost<RunEffects> _current = new(static () => new RunEffects());

    public static RunEffects Current => _current.Value;

    public Effect MuzzleFlash { get; } = Assets.Get<Effect>("muzzle");

    public Effect CriticalHit { get; } = Assets.Get<Effect>("hit_critical");

    public Effect WarriorDied { get; } = Assets.Get<Effect>("warrior_die");

    /// <summary>Larger, so that the loss of one of the few stands out in the crowd.</summary>
    public Effect EliteDied { get; } = Assets.Get<Effect>("elite_die");

    public Effect EnemyDied { get; } = Assets.Get<Effect>("enemy_die");

    public Effect LevelUp { get; } = Assets.Get<Effect>("level_up");

    /// <summary>A small burst for gate and weapon upgrades.</summary>
    public Effect Upgrade { get; } = Assets.Get<Effect>("gate_upgrade");

    public Effect TimeMachineHit { get; } = Assets.Get<Effect>("time_machine_hit");

    public Effect PositiveGate { get; } = Assets.Get<Effect>("gate_good");

    public Effect NegativeGate { get; } = Assets.Get<Effect>("gate_bad");

    public Effect Diamond { get; } = Assets.Get<Effect>("diamond");

    public Effect BlockBroken { get; } = Assets.Get<Effect>("block_break");

    public Effect IceBroken { get; } = Assets.Get<Effect>("ice_break");

    public Effect ChainBroken { get; } = Assets.Get<Effect>("chain_break");

    public Effect Explosion { get; } = Assets.Get<Effect>("explosion");

    /// <summary>A fireball with its ground wave and sound.</summary>
    public void Explode(Vector3 position)
    {
        Explosion.Take(position);
        GroundWave.Show(position, 4, GroundWave.Blast);
        RunSounds.Current.Explosion.Play();
    }

    /// <summary>Arrows over the whole crowd tell whether a gate made it stronger or weaker.</summary>
    public void PassGate(CrowdController crowd, bool isGain) =>
        (isGain ? PositiveGate : NegativeGate).Take(crowd.WorldPosition + new Vector3(0, 2.3f, 0), parent: crowd);

    /// <summary>A block of the given colour falls to pieces.</summary>
    public void BreakBlock(Vector3 position, Color color)
    {
        RunSounds.Current.BlockBroken.Play();
        if (BlockBroken.Take(position + Vector3.UnitY) is { } effect)
        {
            effect.Tint = color;
        }
    }

    /// <summary>Registers the pool sizes of everything that a run takes from pools, for prewarming.</summary>
    internal void RegisterPools(ObjectPoolData pools)
    {
        pools.Add(Bullet.Template, 800);
        pools.Add(XpCube.Template, 150);
        pools.Add(MuzzleFlash, 60, shouldExpand: false); // capped: more at once would be indistinguishable
        foreach (var bullet in BulletCatalog.Current.Types.Values)
        {
            pools.Add(bullet.HitEffect, 40, shouldExpand: false);
        }

        pools.Add(GroundWave.Template, 12, shouldExpand: false);
        pools.Add(CriticalHit, 60);
        pools.Add(WarriorDied, 20);
        pools.Add(EliteDied, 4);
        pools.Add(EnemyDied, 10);
        pools.Add(LevelUp, 30);
        pools.Add(Upgrade, 50);
        pools.Add(TimeMachineHit, 4);
        pools.Add(PositiveGate, 2);
        pools.Add(NegativeGate, 2);
        pools.Add(Diamond, 6);
        pools.Add(BlockBroken, 20);
        pools.Add(IceBroken, 2);
        pools.Add(ChainBroken, 2);
        pools.Add(Explosion, 4);
    }
}

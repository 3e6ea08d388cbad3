using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Levels;

/// <summary>Grants currency collected during a run, then animates it flying to its counter.</summary>
public static class RunRewards
{
    /// <summary>A random spawn point for reward particles.</summary>
    public static Vector3 RandomPointAbove(SceneObject source) =>
        source.WorldPosition + new Vector3(Rng.Shared.Range(-0.1f, 0.1f), Rng.Shared.Range(2, 3), Rng.Shared.Range(-0.1f, 0.1f));

    /// <returns>The amount credited, including the income multiplier.</returns>
    public static float Grant(CurrencyType currencyType, float amount, Vector3 from, CurrencyParticleType particleType)
    {
        float credited = currencyType.Receive(amount, GameMode.MainGame, CurrencyActionSource.InLevel);
        CurrencyManager.Instance.ShowCollected(new(currencyType, credited, from, particleType));
        return credited;
    }

    /// <summary>Grants a diamond drop, which may be doubled.</summary>
    /// <param name="getPoint">Where each part of it starts to fly.</param>
    public static void GrantDiamonds(float amount, Func<Vector3> getPoint)
    {
        Grant(CurrencyType.Diamond, amount, getPoint(), CurrencyParticleType.WorldPositionSingle3D);
        if (StatsCalculator.Instance.RollChance(StatType.DiamondDoubleDropChance))
        {
            Grant(CurrencyType.Diamond, amount, getPoint(), CurrencyParticleType.WorldPositionSingle3D);
            RunFloatingTexts.ShowDoubled(getPoint());
        }
    }
}

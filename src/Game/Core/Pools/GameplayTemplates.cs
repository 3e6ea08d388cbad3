namespace Game;

/// <summary>What runs are full of: made before the first one, taken back after each.</summary>
internal static class GameplayTemplates
{
    public static void AddTo(ObjectPoolData pools)
    {
        pools.Add(Bullet.Template, 200);
        pools.Add(RunEffects.Hit, 40);
        pools.Add(RunEffects.CriticalHit, 20);
        pools.Add(RunEffects.Blood, 20);
        pools.Add(RunEffects.LevelUp, 20);
        pools.Add(RunEffects.FireRate, 20);
        pools.Add(RunEffects.Upgrade, 4);
        pools.Add(RunEffects.GatePassed, 4);
        pools.Add(FinishLineShockWaveParticle.Template, 1);
    }
}

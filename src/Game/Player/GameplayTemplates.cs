using Game.Core;
using Game.Levels;
using Game.Pets;

namespace Game.Player;

/// <summary>Lists the pooled gameplay templates and their prewarm counts.</summary>
internal static class GameplayTemplates
{
    public static void AddTo(ObjectPoolData pools)
    {
        pools.Add(Bullet.Template, 800);
        pools.Add(PetProjectile.Template, 24);
        pools.Add(XpCube.Template, 150);
        pools.Add(FinishLineShockWaveParticle.Template, 1);
        RunEffects.Current.RegisterPools(pools);
    }
}

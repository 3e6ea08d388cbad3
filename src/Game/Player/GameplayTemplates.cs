using Game.Core;
using Game.Levels;

namespace Game.Player;

/// <summary>Lists the pooled gameplay templates and their prewarm counts.</summary>
internal static class GameplayTemplates
{
    public static void AddTo(ObjectPoolData pools)
    {
        pools.Add(Bullet.Template, 800);
        pools.Add(XpCube.Template, 150);
        RunEffects.Current.RegisterPools(pools);
    }
}

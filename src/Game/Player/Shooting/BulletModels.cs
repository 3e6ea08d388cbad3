using Engine;
using Game.Core;

namespace Game.Player;

/// <summary>Caches the model of each bullet type.</summary>
internal static class BulletModels
{
    private static readonly PerHost<Dictionary<BulletType, Model>> _models = new(() => []);

    /// <summary>All enemies share one model, so hostile bullets are easy to recognize.</summary>
    public static Model EnemyBullet => Assets.Get<Model>("shot_enemy");

    public static Model Get(BulletType type)
    {
        var models = _models.Value;
        if (!models.TryGetValue(type, out var model))
        {
            string name = "shot_" + type.ToString().ToLowerInvariant();
            if (!Assets.Has<Model>(name))
            {
                VaskLogger.Log($"Couldn't find {type} in bullet variants", LogCategoryType.Player);
                name = "shot_stone";
            }

            models[type] = model = Assets.Get<Model>(name);
        }

        return model;
    }
}

using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Extras;

/// <summary>More of <see cref="PoolHelper"/>.</summary>
public static class PoolExtras
{
    extension(PoolHelper)
    {
        public static bool TryGetPooledObject<T>(Template<T> template, [NotNullWhen(true)] out T? instance)
            where T : SceneObject =>
            (instance = PoolHelper.GetPooledObject(template)) != null;

        public static bool TryGetPooledObject<T>(
            Template<T> template, Vector3 position, Quaternion rotation, [NotNullWhen(true)] out T? instance)
            where T : SceneObject =>
            (instance = PoolHelper.GetPooledObject(template, position, rotation)) != null;

        /// <summary>Returns null if the pool is empty and cannot grow.</summary>
        public static T? GetPooledObject<T>(Template<T> template)
            where T : SceneObject =>
            template.Take();

        public static T? GetPooledObject<T>(Template<T> template, SceneObject parent, bool worldPositionStays = false)
            where T : SceneObject
        {
            var instance = PoolHelper.GetPooledObject(template);
            instance?.SetParent(parent, worldPositionStays);
            return instance;
        }

        public static T? GetPooledObject<T>(Template<T> template, Vector3 position, Quaternion rotation, SceneObject? parent = null)
            where T : SceneObject
        {
            var instance = PoolHelper.GetPooledObject(template);
            if (instance != null)
            {
                instance.WorldPosition = position;
                instance.WorldRotation = rotation;
                if (parent != null)
                {
                    instance.SetParent(parent);
                }
            }

            return instance;
        }

        /// <summary>Returns true if every instance is in use and the pool cannot grow.</summary>
        public static bool IsPoolFull(Template template) => template.Pool is { IdleCount: 0, CanGrow: false };

        /// <summary>Returns the object to its pool, or destroys it if it is not pooled. Safe to call twice.</summary>
        public static void ReturnToPool(SceneObject instance) => instance.Return();

        public static bool IsInPool(SceneObject instance) => instance.IsIdle;
    }
}

using System.Reflection;
using Engine;
using Game.Core;

namespace Game.Levels;

/// <summary>Creates road objects from the keys used in level files, which are the names of their classes.</summary>
public static class SpawnablesData
{
    private static readonly Dictionary<string, Type> _classes =
        ReflectionUtils.FindSubClassesOf<Spawnable>().Where(static type => !type.IsAbstract).ToDictionary(static type => type.Name);

    public static IReadOnlyCollection<string> Keys => _classes.Keys;

    public static Spawnable CreateSpawnableObject(string key)
    {
        if (!_classes.TryGetValue(key, out var type))
        {
            throw new KeyNotFoundException($"{key} is not found");
        }

        return (Spawnable)Activator.CreateInstance(type, BindingFlags.Instance | BindingFlags.Public | BindingFlags.DoNotWrapExceptions, null, null, null)!;
    }

    /// <summary>Creates a level's road objects. An invalid record is logged and skipped, so the level stays playable.</summary>
    public static void Spawn(SceneObject parent, List<SpawnData> records)
    {
        foreach (var record in records)
        {
            Spawnable? spawnable = null;
            try
            {
                spawnable = parent.Add(CreateSpawnableObject(record.key));
                spawnable.Setup(record);
            }
            catch (Exception exception) when (exception is KeyNotFoundException or InvalidCastException or InvalidDataException)
            {
                Log.Write($"{record.key} at {record.position} was skipped: {exception.Message}");
                spawnable?.DestroyNow();
            }
        }
    }

    /// <summary>Starts a level's active road objects and their movements. One whose record is invalid is logged and removed.</summary>
    public static void Init(SceneObject level)
    {
        var spawnables = new List<Spawnable>();
        level.FindAllInTree(spawnables);
        foreach (var spawnable in spawnables)
        {
            try
            {
                spawnable.Init();
                spawnable.Movement.Init();
            }
            catch (InvalidDataException exception)
            {
                Log.Write($"{spawnable.GetType().Name} at {spawnable.WorldPosition} was skipped: {exception.Message}");
                spawnable.DestroyNow(); // immediately, so no search finds a half-initialized object
            }
        }
    }
}

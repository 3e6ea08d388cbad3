using System.Numerics;

namespace Engine;

/// <summary>An object pool for one template. Instances are reused last in, first out.</summary>
public sealed class Pool
{
    private static readonly HostEvent<Action<Pool>> _exhausted = new();

    private readonly Template _template;
    private readonly Stack<SceneObject> _idle = new();
    private readonly List<SceneObject> _taken = [];
    private readonly SceneObject _container;

    internal Pool(Template template, Host host)
    {
        (_template, Host) = (template, host);
        _container = new SceneObject { Name = template.Name + "_Pool", KeepAcrossScenes = true };
        host.AddRoot(_container);
    }

    /// <summary>Raised after each take from an empty pool, whether the pool grew or refused.</summary>
    public static event Action<Pool> Exhausted { add => _exhausted.Add(value); remove => _exhausted.Remove(value); }

    public string Name => _template.Name;

    /// <summary>The total number of instances created, including destroyed ones.</summary>
    public int CreatedCount { get; private set; }

    /// <summary>The number of takes refused because the pool was empty and could not grow.</summary>
    public int RefusedCount { get; private set; }

    public int PrewarmedCount { get; private set; }

    public int IdleCount => _idle.Count;

    /// <summary>The instances in use.</summary>
    public IReadOnlyList<SceneObject> Taken => _taken;

    public bool CanGrow { get; set; } = true;

    internal Host Host { get; }

    /// <summary>Creates idle instances in advance.</summary>
    public void Prewarm(int count)
    {
        PrewarmedCount += count;
        for (int number = count - 1; number >= 0; number--)
        {
            var obj = CreateObject();
            obj.Name = $"{_template.Name}_{number}";
            _idle.Push(obj);
        }
    }

    /// <summary>Returns every instance that is in use.</summary>
    public void ReturnAll()
    {
        for (int i = _taken.Count - 1; i >= 0; i--)
        {
            if (i < _taken.Count)
            {
                Return(_taken[i]);
            }
        }
    }

    internal SceneObject? Take()
    {
        SceneObject? obj = null;
        bool wasEmpty = _idle.Count == 0;
        while (obj == null && _idle.TryPop(out var next))
        {
            obj = next.IsDestroyed ? null : next;
        }

        if (obj == null)
        {
            if (wasEmpty && !CanGrow)
            {
                RefusedCount++;
                _exhausted.Listeners?.Invoke(this);
                return null;
            }

            obj = CreateObject();
        }

        var entry = obj.PoolEntry!;
        entry.IsIdle = false;
        entry.TakenIndex = _taken.Count;
        _taken.Add(obj);
        entry.Notify(static listener => listener.OnTakeFromPool());
        obj.Active = true;
        if (wasEmpty)
        {
            _exhausted.Listeners?.Invoke(this);
        }

        return obj;
    }

    internal void Return(SceneObject obj)
    {
        var entry = obj.PoolEntry!;
        if (entry.IsIdle || obj.IsDestroyed)
        {
            return;
        }

        entry.IsIdle = true;
        Untrack(entry);
        entry.Notify(static listener => listener.OnReturnedToPool());
        obj.Active = false;
        Host.Tweens.KillTree(obj);
        if (obj.Parent != _container)
        {
            obj.SetParent(_container, keepWorldTransform: obj is not Element);
        }

        entry.Restore();
        _idle.Push(obj);
    }

    internal void Untrack(Entry entry)
    {
        if (entry.TakenIndex < 0)
        {
            return;
        }

        var last = _taken[^1];
        _taken[entry.TakenIndex] = last;
        last.PoolEntry!.TakenIndex = entry.TakenIndex;
        _taken.RemoveAt(_taken.Count - 1);
        entry.TakenIndex = -1;
    }

    private SceneObject CreateObject()
    {
        var obj = _template.CreateInstance();
        obj.Active = false;
        var listeners = new List<IPoolable>();
        obj.FindAllInTree(listeners, includeInactive: true);
        obj.PoolEntry = new Entry(this, obj, [.. listeners]);
        obj.Name = _template.Name;
        _container.Add(obj);
        CreatedCount++;
        _taken.EnsureCapacity(CreatedCount); // grow only with the pool, so that reusing objects never allocates
        _idle.EnsureCapacity(CreatedCount);
        obj.PoolEntry.Notify(static listener => listener.OnCreatePoolObject());
        return obj;
    }

    /// <summary>The pool's bookkeeping for one instance.</summary>
    internal sealed class Entry(Pool pool, SceneObject obj, IPoolable[] listeners)
    {
        public readonly Pool Pool = pool;
        public bool IsIdle = true;
        public int TakenIndex = -1;
        private readonly (Quaternion Rotation, Vector3 Scale) _initialTransform = (obj.LocalRotation, obj.LocalScale);
        private readonly (Anchor, Vector2, Vector2, Vector2) _placement = (obj as Element)?.Placement ?? default;

        /// <summary>Restores the template's rotation, scale and UI placement, which layouts and tweens may have changed.</summary>
        public void Restore()
        {
            (obj.LocalRotation, obj.LocalScale) = _initialTransform;
            if (obj is Element element)
            {
                element.Placement = _placement;
            }
        }

        /// <summary>Calls every listener. Exceptions are reported, not thrown, so that the pool never loses the instance.</summary>
        public void Notify(Action<IPoolable> call)
        {
            foreach (var listener in listeners)
            {
                try
                {
                    call(listener);
                }
                catch (Exception exception)
                {
                    Pool.Host.ReportError(exception);
                }
            }
        }
    }
}

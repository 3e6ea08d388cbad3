using System.Numerics;

namespace Engine;

/// <summary>An object pool for one template. Instances are reused last in, first out.</summary>
public sealed class Pool
{
    private readonly Template template;
    private readonly Stack<SceneObject> idle = new();
    private readonly List<SceneObject> taken = [];
    private readonly SceneObject container;

    internal Pool(Template template, Host host)
    {
        (this.template, Host) = (template, host);
        container = new SceneObject { Name = template.Name + "_Pool", KeepAcrossScenes = true };
        host.AddRoot(container);
    }

    /// <summary>Raised after each take from an empty pool, whether the pool grew or refused.</summary>
    public static Action<Pool>? RanOut
    {
        get => Host.Current.PoolRanOut;
        set => Host.Current.PoolRanOut = value;
    }

    public string Name => template.Name;

    /// <summary>The total number of instances created, including destroyed ones.</summary>
    public int Made { get; private set; }

    /// <summary>The number of takes refused because the pool was empty and could not grow.</summary>
    public int Refused { get; private set; }

    public int Filled { get; private set; }

    public int IdleCount => idle.Count;

    public bool MayGrow { get; set; } = true;

    internal Host Host { get; }

    /// <summary>Creates idle instances in advance.</summary>
    public void Fill(int count)
    {
        Filled += count;
        for (int number = count - 1; number >= 0; number--)
        {
            var obj = CreateObject();
            obj.Name = $"{template.Name}_{number}";
            idle.Push(obj);
        }
    }

    /// <summary>Returns every instance that is in use.</summary>
    public void ReturnAll()
    {
        for (int i = taken.Count - 1; i >= 0; i--)
        {
            if (i < taken.Count)
            {
                Return(taken[i]);
            }
        }
    }

    internal SceneObject? Take()
    {
        SceneObject? obj = null;
        bool wasEmpty = idle.Count == 0;
        while (obj == null && idle.TryPop(out var next))
        {
            obj = next.IsDestroyed ? null : next;
        }

        if (obj == null)
        {
            if (wasEmpty && !MayGrow)
            {
                Refused++;
                Host.PoolRanOut?.Invoke(this);
                return null;
            }

            obj = CreateObject();
        }

        var entry = obj.PoolEntry!;
        (entry.IsIdle, entry.TakenIndex) = (false, taken.Count);
        taken.Add(obj);
        entry.Tell(static listener => listener.OnTakeFromPool());
        obj.Active = true;
        if (wasEmpty)
        {
            Host.PoolRanOut?.Invoke(this);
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
        Forget(entry);
        entry.Tell(static listener => listener.OnReturnedToPool());
        obj.Active = false;
        Host.Tweens.ForgetTree(obj);
        if (obj.Parent != container)
        {
            obj.SetParent(container, keepWorldPlace: obj is not Element);
        }

        entry.Restore();
        idle.Push(obj);
    }

    internal void Forget(Entry entry)
    {
        if (entry.TakenIndex < 0)
        {
            return;
        }

        var last = taken[^1];
        taken[entry.TakenIndex] = last;
        last.PoolEntry!.TakenIndex = entry.TakenIndex;
        taken.RemoveAt(taken.Count - 1);
        entry.TakenIndex = -1;
    }

    private SceneObject CreateObject()
    {
        var obj = template.Make();
        obj.Active = false;
        var listeners = new List<IPoolable>();
        obj.FindAllBelow(listeners, alsoInactive: true);
        obj.PoolEntry = new Entry(this, obj, [.. listeners]);
        obj.Name = template.Name;
        container.Add(obj);
        Made++;
        obj.PoolEntry.Tell(static listener => listener.OnCreatePoolObject());
        return obj;
    }

    /// <summary>The pool's bookkeeping for one instance.</summary>
    internal sealed class Entry(Pool pool, SceneObject obj, IPoolable[] listeners)
    {
        public readonly Pool Pool = pool;
        public bool IsIdle = true;
        public int TakenIndex = -1;
        private readonly (Quaternion Rotation, Vector3 Scale) initialTransform = (obj.LocalRotation, obj.LocalScale);
        private readonly (Pin, Vector2, Vector2, Vector2) placement = (obj as Element)?.Placement ?? default;

        /// <summary>Restores the template's rotation, scale and UI placement, which layouts and tweens may have changed.</summary>
        public void Restore()
        {
            (obj.LocalRotation, obj.LocalScale) = initialTransform;
            if (obj is Element element)
            {
                element.Placement = placement;
            }
        }

        /// <summary>Calls every listener. Exceptions are reported, not thrown, so that the pool never loses the instance.</summary>
        public void Tell(Action<IPoolable> call)
        {
            foreach (var listener in listeners)
            {
                try
                {
                    call(listener);
                }
                catch (Exception exception)
                {
                    Pool.Host.Report(exception);
                }
            }
        }
    }
}

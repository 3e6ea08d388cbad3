using System.Numerics;

namespace Engine;

/// <summary>Keeps the things of one template for their next use. The last one back is the first one out.</summary>
public sealed class Pool
{
    private readonly Template template;
    private readonly Stack<SceneObject> idle = new();
    private readonly List<SceneObject> taken = [];
    private readonly SceneObject home;

    internal Pool(Template template, Host host)
    {
        (this.template, Host) = (template, host);
        home = new SceneObject { Name = template.Name + "_Pool", KeepAcrossScenes = true };
        host.AddRoot(home);
    }

    /// <summary>Hears of every take that found a pool empty: it made another thing or, if it may not grow, refused.</summary>
    public static Action<Pool>? RanOut
    {
        get => Host.Current.PoolRanOut;
        set => Host.Current.PoolRanOut = value;
    }

    public string Name => template.Name;

    /// <summary>Things made so far. It never falls.</summary>
    public int Made { get; private set; }

    /// <summary>How often it had to say no.</summary>
    public int Refused { get; private set; }

    /// <summary>Things made in advance.</summary>
    public int Filled { get; private set; }

    public int IdleCount => idle.Count;

    public bool MayGrow { get; set; } = true;

    internal Host Host { get; }

    /// <summary>Make things in advance.</summary>
    public void Fill(int count)
    {
        Filled += count;
        for (int number = count - 1; number >= 0; number--)
        {
            var thing = Make();
            thing.Name = $"{template.Name}_{number}";
            idle.Push(thing);
        }
    }

    /// <summary>Take back everything that is out.</summary>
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
        SceneObject? thing = null;
        bool wasEmpty = idle.Count == 0;
        while (thing == null && idle.TryPop(out var next))
        {
            thing = next.IsDestroyed ? null : next;
        }

        if (thing == null)
        {
            if (wasEmpty && !MayGrow)
            {
                Refused++;
                Host.PoolRanOut?.Invoke(this);
                return null;
            }

            thing = Make();
        }

        var entry = thing.PoolEntry!;
        (entry.IsIdle, entry.TakenIndex) = (false, taken.Count);
        taken.Add(thing);
        entry.Tell(static listener => listener.OnTakeFromPool());
        thing.Active = true;
        if (wasEmpty)
        {
            Host.PoolRanOut?.Invoke(this);
        }

        return thing;
    }

    internal void Return(SceneObject thing)
    {
        var entry = thing.PoolEntry!;
        if (entry.IsIdle || thing.IsDestroyed)
        {
            return;
        }

        entry.IsIdle = true;
        Forget(entry);
        entry.Tell(static listener => listener.OnReturnedToPool());
        thing.Active = false;
        Host.Tweens.ForgetTree(thing);
        if (thing.Parent != home)
        {
            thing.SetParent(home, keepWorldPlace: thing is not Element);
        }

        entry.Restore();
        idle.Push(thing);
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

    private SceneObject Make()
    {
        var thing = template.Make();
        thing.Active = false;
        var listeners = new List<IPoolable>();
        thing.FindAllBelow(listeners, alsoInactive: true);
        thing.PoolEntry = new Entry(this, thing, [.. listeners]);
        thing.Name = template.Name;
        home.Add(thing);
        Made++;
        thing.PoolEntry.Tell(static listener => listener.OnCreatePoolObject());
        return thing;
    }

    /// <summary>What a pool knows of one of its things.</summary>
    internal sealed class Entry(Pool pool, SceneObject thing, IPoolable[] listeners)
    {
        public readonly Pool Pool = pool;
        public bool IsIdle = true;
        public int TakenIndex = -1;
        private readonly (Quaternion Rotation, Vector3 Scale) written = (thing.LocalRotation, thing.LocalScale);
        private readonly (Pin, Vector2, Vector2, Vector2) placement = (thing as Element)?.Placement ?? default;

        /// <summary>Back to how the template wrote it: layouts and tweens have changed that.</summary>
        public void Restore()
        {
            (thing.LocalRotation, thing.LocalScale) = written;
            if (thing is Element element)
            {
                element.Placement = placement;
            }
        }

        /// <summary>A fault of one listener must not cost the pool its thing.</summary>
        public void Tell(Action<IPoolable> call)
        {
            foreach (var listener in listeners)
            {
                try
                {
                    call(listener);
                }
                catch (Exception problem)
                {
                    Pool.Host.Report(problem);
                }
            }
        }
    }
}

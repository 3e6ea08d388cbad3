namespace Engine;

/// <summary>Updates and pools a host's tweens and sequences.</summary>
internal sealed class TweenRunner(Host host)
{
    private readonly Dictionary<Type, Stack<Tweener>> _freeLists = [];
    private readonly List<Tweener> _running = [];

    /// <summary>Starts a pooled tweener. Returns null if the target is destroyed or not in the scene.</summary>
    public static T? Start<T>(object target, float seconds)
        where T : Tweener, new()
    {
        if (target is not SceneItem item)
        {
            return Host.Current.Tweens.Take<T>(target, seconds);
        }

        if (item.Host == null || item.IsDestroyed)
        {
            Log.Write($"Cannot start a tween on {item}: it is destroyed or not in the scene.");
            return null;
        }

        item.HasTweens = true;
        return item.Host.Tweens.Take<T>(target, seconds);
    }

    public void SetCapacity(int count) => _running.EnsureCapacity(count);

    /// <summary>Advances all tweens. Tweens started during the pass begin in the next one.</summary>
    public void Step(float delta)
    {
        for (int i = 0, end = _running.Count; i < end; i++)
        {
            var tweener = _running[i];
            if (!tweener.IsAlive || tweener.IsInSequence)
            {
                continue;
            }

            try
            {
                tweener.Advance(delta);
            }
            catch (Exception exception)
            {
                tweener.Kill();
                host.ReportError(exception);
            }
        }

        RecycleEnded();
    }

    public void KillAll(object target, bool complete)
    {
        for (int i = 0, end = _running.Count; i < end; i++)
        {
            if (!_running[i].IsAlive || _running[i].Target != target)
            {
                continue;
            }

            if (complete)
            {
                _running[i].Complete();
            }
            else
            {
                _running[i].Kill();
            }
        }
    }

    /// <summary>Kills an item's tweens without calling their callbacks.</summary>
    public void KillOwned(SceneItem target)
    {
        if (target.HasTweens)
        {
            target.HasTweens = false;
            KillAll(target, complete: false);
        }
    }

    /// <summary>Kills the tweens of a whole hierarchy, so that none affects a pooled object after reuse.</summary>
    public void KillTree(SceneItem target)
    {
        KillOwned(target);
        for (int i = 0; target.GetChildItem(i) is { } item; i++)
        {
            KillTree(item);
        }
    }

    private T Take<T>(object target, float seconds)
        where T : Tweener, new()
    {
        if (!_freeLists.TryGetValue(typeof(T), out var freeList))
        {
            _freeLists[typeof(T)] = freeList = [];
        }

        var tweener = freeList.TryPop(out var used) ? (T)used : new T { FreeList = freeList };
        tweener.Prepare(target, seconds);
        _running.Add(tweener);
        return tweener;
    }

    /// <summary>Runs only after the update pass, when no ended tweener can still be on the call stack.</summary>
    private void RecycleEnded()
    {
        int kept = 0;
        for (int i = 0; i < _running.Count; i++)
        {
            var tweener = _running[i];
            if (tweener.IsAlive)
            {
                _running[kept++] = tweener;
            }
            else
            {
                tweener.Clear();
                tweener.FreeList.Push(tweener);
            }
        }

        _running.RemoveRange(kept, _running.Count - kept);
    }
}

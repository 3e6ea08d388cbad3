namespace Engine;

/// <summary>All tweens and sequences of a host.</summary>
internal sealed class TweenRunner(Host host)
{
    private readonly Dictionary<Type, Stack<Motion>> idle = [];
    private readonly List<Motion> running = [];

    /// <summary>A motion for a target, or null where nothing may move any more or yet.</summary>
    public static T? Start<T>(object target, float seconds)
        where T : Motion, new()
    {
        if (target is not SceneItem item)
        {
            return Host.Current.Tweens.Take<T>(target, seconds);
        }

        if (item.Host == null || item.IsDestroyed)
        {
            Log.Write($"{item} does not live and starts no tween.");
            return null;
        }

        item.HasTweens = true;
        return item.Host.Tweens.Take<T>(target, seconds);
    }

    public void SetCapacity(int count) => running.EnsureCapacity(count);

    /// <summary>Move everything. What is started meanwhile begins in the next step.</summary>
    public void Step(float delta)
    {
        for (int i = 0, end = running.Count; i < end; i++)
        {
            var motion = running[i];
            if (!motion.IsAlive || motion.IsInSequence)
            {
                continue;
            }

            try
            {
                motion.Advance(delta);
            }
            catch (Exception fault)
            {
                motion.Kill();
                host.Report(fault);
            }
        }

        Tidy();
    }

    public void KillAll(object target, bool complete)
    {
        for (int i = 0, end = running.Count; i < end; i++)
        {
            if (!running[i].IsAlive || running[i].Target != target)
            {
                continue;
            }

            if (complete)
            {
                running[i].Complete();
            }
            else
            {
                running[i].Kill();
            }
        }
    }

    /// <summary>A thing was destroyed: its tweens end silently.</summary>
    public void Forget(SceneItem target)
    {
        if (target.HasTweens)
        {
            target.HasTweens = false;
            KillAll(target, complete: false);
        }
    }

    /// <summary>A pooled thing goes idle: no tween of it or of anything below may reach its next user.</summary>
    public void ForgetTree(SceneItem target)
    {
        Forget(target);
        for (int i = 0; target.Below(i) is { } item; i++)
        {
            ForgetTree(item);
        }
    }

    private T Take<T>(object target, float seconds)
        where T : Motion, new()
    {
        if (!idle.TryGetValue(typeof(T), out var home))
        {
            idle[typeof(T)] = home = [];
        }

        var motion = home.TryPop(out var used) ? (T)used : new T { Home = home };
        motion.Prepare(target, seconds);
        running.Add(motion);
        return motion;
    }

    /// <summary>Only here do ended motions become free for others: nobody is in the middle of one now.</summary>
    private void Tidy()
    {
        int kept = 0;
        for (int i = 0; i < running.Count; i++)
        {
            var motion = running[i];
            if (motion.IsAlive)
            {
                running[kept++] = motion;
            }
            else
            {
                motion.Clear();
                motion.Home.Push(motion);
            }
        }

        running.RemoveRange(kept, running.Count - kept);
    }
}

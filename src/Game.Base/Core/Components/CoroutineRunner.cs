using Engine;

namespace Game.Core;

/// <summary>Runs coroutines that are not tied to a scene object.</summary>
public static class CoroutineRunner
{
    public static Coroutine StartCoroutine(IEnumerator<Wait> routine) => Host.Current.Run(routine);

    public static void StopCoroutine(Coroutine handle) => handle.Stop();

    /// <summary>Stops the coroutine and resets the handle.</summary>
    public static void StopCoroutine(ref Coroutine handle)
    {
        handle.Stop();
        handle = default;
    }
}

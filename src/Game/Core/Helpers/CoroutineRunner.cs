using Engine;

namespace Game;

/// <summary>Runs steps that belong to nobody.</summary>
public static class CoroutineRunner
{
    public static Routine StartCoroutine(IEnumerator<Wait> routine) => Host.Current.Run(routine);

    public static void StopCoroutine(Routine handle) => handle.Stop();

    /// <summary>Stop them and empty the handle.</summary>
    public static void StopCoroutine(ref Routine handle)
    {
        handle.Stop();
        handle = default;
    }
}

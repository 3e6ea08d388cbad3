using Engine;

namespace Game;

/// <summary>Runs steps that belong to nobody.</summary>
public static class CoroutineRunner
{
    public static Routine StartCoroutine(IEnumerator<Wait> routine) => Host.Current.Run(routine);

    /// <summary>Stop them and empty the handle.</summary>
    public static void StopCoroutine(ref Routine handle)
    {
        handle.Stop();
        handle = default;
    }
}

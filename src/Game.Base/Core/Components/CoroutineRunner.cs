using Engine;

namespace Game.Core;

/// <summary>Runs coroutines that are not tied to a scene object.</summary>
public static class CoroutineRunner
{
    public static Coroutine StartCoroutine(IEnumerator<Wait> routine) => Host.Current.Run(routine);
}

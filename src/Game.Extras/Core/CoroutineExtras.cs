using Engine;
using Game.Core;

namespace Game.Extras;

/// <summary>More of <see cref="CoroutineRunner"/>.</summary>
public static class CoroutineExtras
{
    extension(CoroutineRunner)
    {
        public static void StopCoroutine(Coroutine handle) => handle.Stop();

        /// <summary>Stops the coroutine and resets the handle.</summary>
        public static void StopCoroutine(ref Coroutine handle)
        {
            handle.Stop();
            handle = default;
        }
    }
}

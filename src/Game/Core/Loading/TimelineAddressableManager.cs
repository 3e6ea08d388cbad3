/*
 * Init only hands on the controller's coroutine; nothing loads until the caller runs it.
 */
using Engine;

namespace Game.Core;

/// <summary>Owns the era asset loader.</summary>
public sealed class TimelineAddressableManager : Singleton<TimelineAddressableManager>
{
    public TimelineAddressableController Controller { get; } = new();

    public IEnumerator<Wait> Init() => Controller.Init();
}

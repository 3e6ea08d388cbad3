using Engine;
using Game.Core;

namespace Game.Levels;

/// <summary>Owns the era asset loader.</summary>
public sealed class TimelineAddressableManager : Singleton<TimelineAddressableManager>
{
    public TimelineAddressableController Controller { get; } = new();

    public IEnumerator<Wait> Init() => Controller.Init();
}

using Engine;

namespace Game;

/// <summary>Has the models of the eras loaded.</summary>
public sealed class TimelineAddressableManager : Singleton<TimelineAddressableManager>
{
    public TimelineAddressableController Controller { get; } = new();

    public IEnumerator<Wait> Init() => Controller.Init();
}

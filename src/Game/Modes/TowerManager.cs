using Game.Core;

namespace Game.Modes;

/// <summary>Entry point of the boss tower and its fund.</summary>
public sealed class TowerManager : Singleton<TowerManager>
{
    public void Init() { }
}

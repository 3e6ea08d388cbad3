using Game.Core;

namespace Game.Modes;

/// <summary>Battle level flow. No levels exist yet, so it returns to the main game.</summary>
public sealed class BattleLevelManager : Singleton<BattleLevelManager>
{
    public void Init() { }

    public void LoadNextLevel() => Object.Add(new ReturnToMainGame());
}

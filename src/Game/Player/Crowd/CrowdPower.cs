using Game.Levels;

namespace Game.Player;

/// <summary>The player's power, as the home screen shows it.</summary>
public static class CrowdPower
{
    /// <returns>0 while there is no crowd.</returns>
    public static float Calculate() => GameManager.Instance.PlayerManager?.GetCrowdController().Power ?? 0;
}

using Engine;
using Game.Core;
using Game.Player;

namespace Game.Levels;

/// <summary>The player in any game mode, as seen by road objects.</summary>
public interface IPlayer : IDestroyable
{
    GameMode GameMode { get; }

    bool IsKilled { get; }

    PlayerRunnerController GetPlayerRunnerController();

    CrowdController GetCrowdController();

    float GetColliderRadius();

    void Upgrade(float value, UpgradeType upgradeType);

    /// <summary>Knocks the player back.</summary>
    void Bump();

    void ChangeSection(SectionType sectionType);
}

using Engine;
using Game.Core;
using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>The player in any game mode, as seen by road objects.</summary>
public interface IPlayer : IDestroyable
{
    StatSourceFlag StatSourceFlag { get; }

    GameMode GameMode { get; }

    bool IsKilled { get; }

    /// <summary>True if the player has no forward speed, so warriors use the sidestep animation.</summary>
    bool IsSideStep => GetPlayerRunnerController().PlayerMovementSettings.data.playerSpeed < float.Epsilon;

    void StartPlaying();

    void StopPlaying();

    int GetWarriorSpawnLevel();

    int GetBaseCrowdCount();

    PlayerShooterController GetPlayerShooterController();

    PlayerRunnerController GetPlayerRunnerController();

    CrowdController GetCrowdController();

    void Upgrade(float value, UpgradeType upgradeType);

    void Kill();

    void SetColliderRadius(float radius);

    float GetColliderRadius();

    /// <summary>Knocks the player back.</summary>
    /// <returns>The knockback's duration in seconds.</returns>
    float Bump(float distance);

    float Bump();

    float GetSideStepSensitivity();

    void ChangeSection(SectionType sectionType);

    bool IsLastWarriorInvincible();

    void InvincibleWarriorSavedFromDeath();

    ReformationDistance GetReformationDistance();
}

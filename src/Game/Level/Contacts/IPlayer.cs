using Engine;

namespace Game;

/// <summary>The runner of any game mode, as road objects know him.</summary>
public interface IPlayer : ILiving
{
    StatSourceFlag StatSourceFlag { get; }

    GameMode GameMode { get; }

    bool IsKilled { get; }

    /// <summary>He does not run forward, so his warriors show sideways steps.</summary>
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

    /// <summary>Thrown back by an obstacle.</summary>
    /// <returns>How long it takes.</returns>
    float Bump(float distance);

    float Bump();

    float GetSideStepSensitivity() => 1;

    void ChangeSection(SectionType sectionType);

    bool IsLastWarriorInvincible();

    void InvincibleWarriorSavedFromDeath();

    ReformationDistance GetReformationDistance() => new(5, IsDurationBased: false);
}

using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>
/// A level end with an enemy wave. Defeating the wave wins the level, or opens the way to the era gate on an era's last
/// level.
/// </summary>
public sealed class EnemyWaveLevelEndController : LevelEndController
{
    private const float LevelEndPlayerMovementSpeed = 2;
    private const float ExplosionDelay = 0.2f;

    private bool _isEraLastLevel;

    public EnemyWavePortal Portal { get; private set; } = null!;

    /// <summary>Each joins when its <see cref="LevelEndEnemy"/> is ready.</summary>
    public List<LevelEndEnemyWarrior> Warriors { get; } = [];

    /// <summary>Includes enemies still inside the portal.</summary>
    public int AliveEnemyCount => Warriors.Count(static warrior => !warrior.IsKilled);

    private static PlayerManager Player => GameManager.Instance.PlayerManager!;

    public override void Init(Road road)
    {
        var era = GameplayRuntimeConfig.CurrentEra;
        _isEraLastLevel = era.LevelSettings.IsLastLevel(LevelData.Current.currentLevelIndex);
        road.LevelEndEraGate!.Active = _isEraLastLevel;
        Portal = Add(new EnemyWavePortal(this, Assets.Get<Model>(era.Theme.PortalPart)));
        Portal.WorldPosition = road.LastSection.NodeEnd.WorldPosition - new Vector3(0, 0, _isEraLastLevel ? 5 : 1);
    }

    public void PortalExploded()
    {
        if (!_isEraLastLevel)
        {
            GameManager.Instance.EndGame(RunResult.LevelCompleted, 1);
        }
    }

    protected override void OnEnabled()
    {
        EventChannels.GameContinued.OnValueChanged += OnGameContinued;
        PlayerManager.PlayerSectionChanged += OnPlayerSectionChanged;
        LevelEndEnemyWarrior.LevelEndEnemyWarriorDied += OnLevelEndEnemyWarriorDied;
    }

    protected override void OnDisabled()
    {
        EventChannels.GameContinued.OnValueChanged -= OnGameContinued;
        PlayerManager.PlayerSectionChanged -= OnPlayerSectionChanged;
        LevelEndEnemyWarrior.LevelEndEnemyWarriorDied -= OnLevelEndEnemyWarriorDied;
    }

    private void OnPlayerSectionChanged(SectionType section)
    {
        if (section == SectionType.LevelEndShooter)
        {
            var runner = Player.GetPlayerRunnerController();
            runner.DefaultVerticalMovementSpeed = LevelEndPlayerMovementSpeed;
            runner.SetToDefault();
        }
    }

    private void OnLevelEndEnemyWarriorDied(LevelEndEnemyType type) => EndWaveIfDefeated();

    private void OnGameContinued() => Run(EndWaveAfterRevive());

    /// <summary>The last enemy may have died together with the crowd, and a revive removes the enemies behind the player without a death.</summary>
    private IEnumerator<Wait> EndWaveAfterRevive()
    {
        yield return Wait.Frame;
        EndWaveIfDefeated();
    }

    private void EndWaveIfDefeated()
    {
        if (Warriors.Count > 0 && AliveEnemyCount == 0)
        {
            Player.GetPlayerRunnerController().SetToConfig();
            Portal.Explode(Player, ExplosionDelay);
        }
    }
}

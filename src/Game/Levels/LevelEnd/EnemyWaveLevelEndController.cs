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
    private const float LevelEndEnemyMovementSpeed = 5;
    private const float LevelEndEnemyDetectionRange = 10;
    private const float ExplosionDelay = 0.2f;

    private EnemyWavePortal? _portal;
    private bool _isEraLastLevel;

    /// <summary>Includes enemies still inside the portal.</summary>
    public int AliveEnemyCount { get; private set; }

    private static Era Era => GameplayRuntimeConfig.CurrentEra;

    private static PlayerManager Player => GameManager.Instance.PlayerManager!;

    public override void Init(Road road, SceneObject parent)
    {
        _isEraLastLevel = LevelData.Current.displayLevelIndex >= Era.LevelSettings.LevelCount;
        if (!_isEraLastLevel)
        {
            road.LevelEndEraGate?.Active = false;
        }

        _portal = parent.Add(new EnemyWavePortal(this, Assets.Get<Model>(Era.Theme.PortalPart)));
        _portal.WorldPosition = road.LastSection.NodeEnd.WorldPosition - new Vector3(0, 0, _isEraLastLevel ? 5 : 1);
        EventChannels.GameInitialized.OnValueChanged += ConfigureLevelEndEnemies;
        EventChannels.LevelCompleted.OnValueChanged += OnLevelCompleted;
        EventChannels.GameContinued.OnValueChanged += OnGameContinued;
        PlayerManager.PlayerSectionChanged += OnPlayerSectionChanged;
        LevelEndEnemyWarrior.LevelEndEnemyWarriorDied += OnLevelEndEnemyWarriorDied;
    }

    public override void Exit()
    {
        EventChannels.GameInitialized.OnValueChanged -= ConfigureLevelEndEnemies;
        EventChannels.LevelCompleted.OnValueChanged -= OnLevelCompleted;
        EventChannels.GameContinued.OnValueChanged -= OnGameContinued;
        PlayerManager.PlayerSectionChanged -= OnPlayerSectionChanged;
        LevelEndEnemyWarrior.LevelEndEnemyWarriorDied -= OnLevelEndEnemyWarriorDied;
        _portal = null;
    }

    public void PortalExploded()
    {
        if (!_isEraLastLevel)
        {
            GameManager.Instance.EndGame(GameManager.Instance.GoalController.LevelCompletedActions(), 1);
        }
    }

    private void ConfigureLevelEndEnemies()
    {
        var enemies = new List<LevelEndEnemy>();
        LevelManager.Instance.CurrentLevel!.FindAllInTree(enemies);
        foreach (var enemy in enemies)
        {
            enemy.InitWarrior(Era, _portal!, LevelEndEnemyDetectionRange, LevelEndEnemyMovementSpeed);
        }

        AliveEnemyCount = enemies.Count;
    }

    /// <summary>Slows the player down past the finish line.</summary>
    private void OnPlayerSectionChanged(SectionType section)
    {
        if (section == SectionType.LevelEndShooter)
        {
            var runner = Player.GetPlayerRunnerController();
            runner.DefaultVerticalMovementSpeed = LevelEndPlayerMovementSpeed;
            runner.SetToDefault();
        }
    }

    private void OnLevelEndEnemyWarriorDied(LevelEndEnemyType type)
    {
        if (--AliveEnemyCount == 0)
        {
            EndWave();
        }
    }

    private void OnGameContinued() => _portal!.Run(RecountAfterRevive());

    /// <summary>The last enemy may have died together with the crowd, and a revive removes the enemies behind the player without a death.</summary>
    private IEnumerator<Wait> RecountAfterRevive()
    {
        yield return Wait.Frame;
        var warriors = new List<LevelEndEnemyWarrior>();
        LevelManager.Instance.CurrentLevel!.FindAllInTree(warriors, includeInactive: true);
        AliveEnemyCount = warriors.Count(static warrior => !warrior.IsKilled);
        if (AliveEnemyCount == 0 && warriors.Count > 0)
        {
            EndWave();
        }
    }

    private void EndWave()
    {
        Player.GetPlayerRunnerController().SetToConfig();
        _portal?.Explode(Player, ExplosionDelay);
    }

    private void OnLevelCompleted(bool status) => Exit();
}

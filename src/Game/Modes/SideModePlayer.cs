using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Player;

namespace Game.Modes;

/// <summary>The player of a side mode. It starts with one warrior plus stat bonuses, and starts and stops with its run.</summary>
public abstract class SideModePlayer(GameMode gameMode, PlayerMovementSettings movement)
    : PlayerBase(gameMode, new PlayerRunnerController { PlayerMovementSettings = movement })
{
    public const int DefaultWarriorSpawnLevel = 1, DefaultWarriorCount = 1;

    public void Init(Era era, ChallengeRun run)
    {
        Crowd.Init(GetRules(era));
        Crowd.TryToRefreshCrowdLevel(DefaultWarriorSpawnLevel + (int)MathF.Round(GetBonus(StatType.WarriorUpgrade)));
        Crowd.RefreshBaseCrowdCount(DefaultWarriorCount + (int)MathF.Round(GetBonus(StatType.AddWarrior)));
        run.Started += StartPlaying;
        run.Ended += OnRunEnded;
    }

    public override void Kill()
    {
        if (!IsKilled)
        {
            IsKilled = true;
            Crowd.KillAll(playFeedback: true);
            OnKilled();
        }
    }

    /// <summary>Called once, when the crowd is gone; fails the level.</summary>
    protected abstract void OnKilled();

    protected virtual CrowdRules GetRules(Era era) => new(GameMode, era);

    /// <summary>What the player brings beyond the first warrior. The stat's saved base is left out: the upgrades of the home screen don't count here.</summary>
    protected virtual float GetBonus(StatType stat) => StatsCalculator.Instance.GetStatMultiplier(stat, StatSourceFlag.CrowdOnly);

    private void OnRunEnded(bool isWon)
    {
        StopPlaying();
        if (isWon)
        {
            foreach (var fighter in Crowd.Fighters)
            {
                fighter.ToggleInvincibility(true); // the traps go on
            }

            Crowd.CrowdAnimationController.PlayVictoryAnimation();
        }
    }
}

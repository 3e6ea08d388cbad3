using Engine;
using Game.Core;

namespace Game.Modes.Screens;

/// <summary>The battle's screen: the shared challenge screen with the boss's health or the horde's count.</summary>
public sealed class BattleUI : SceneObject
{
    private ChallengeProgressBar? _hordeBar;
    private int _enemiesLeft;

    public void Init(BattleLevelManager manager)
    {
        var ui = Add(new ChallengeUI());
        ui.Init(manager.ChallengeRun, manager.StartLevel);
        manager.ChallengeRun.Ready += () => InitProgressBar(ui.Hud, manager.BattleBoss, manager.AliveEnemyCount);
    }

    protected override void OnDestroyed() => EventChannels.EnemyKilled.OnValueChanged -= EnemyKilled;

    private void InitProgressBar(Element hud, BattleBoss? boss, int enemyCount)
    {
        if (boss != null)
        {
            var bar = hud.Add(new ChallengeProgressBar());
            bar.Init(boss.MaxHealth, $"Kill the <b>{boss.BossName}</b> boss!");
            boss.OnBattleBossHit += bar.Refresh;
            return;
        }

        _hordeBar = hud.Add(new ChallengeProgressBar("battle"));
        _enemiesLeft = enemyCount;
        _hordeBar.Init(enemyCount, $"Overcome all <b>{enemyCount}</b> enemies!");
        EventChannels.EnemyKilled.OnValueChanged += EnemyKilled;
    }

    private void EnemyKilled() => _hordeBar!.Refresh(--_enemiesLeft);
}

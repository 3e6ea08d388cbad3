using Engine;
using Game.Champions.Screens;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>The tower scene's root: builds the floor, then its screen.</summary>
public sealed class TowerInitializer : SceneObject
{
    private readonly TowerGameplayController _controller = new();
    private readonly ChallengeUI _ui = new(new TowerRewardDisplayContainer());

    public TowerInitializer() => Children = [_controller, _ui];

    protected override void OnFirstFrame() => RunWhileAlive(LoadingPanel.Instance.RunOrShowFailure(Load()));

    private IEnumerator<Wait> Load()
    {
        CurrencyManager.Instance.ResetIncomeMultipliers(CurrencyType.Coin);
        yield return Wait.For(_controller.Init());
        _ui.Hud.Add(new ChampionsSkillsLabel()).Setup();
        _ui.Init(_controller.ChallengeRun, _controller.StartLevel);
        var bar = _ui.Hud.Add(new ChallengeProgressBar { CountsDown = true });
        bar.Init(_controller.Boss.MaxHealth, $"Floor : {TowerManager.FloorIndex + 1}");
        _controller.Boss.OnDamageTaken += bar.Refresh;
        UIManager.Instance.EnterTowerMenuState();
        _controller.ChallengeRun.SetReady();
    }
}

using Engine;
using Game.Core;
using Game.Data;
using Game.Screens;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>Shows a won side-mode level's rewards. Claiming pays them and leads back to the main game.</summary>
public sealed class ChallengeWinPanel : ChallengeEndPanel
{
    private const float ExitDelay = 0.2f;

    private readonly RewardDisplayContainer _rewards;
    private readonly CurrencyLabelsContainer _labels = new(inOneRow: true);
    private ChallengeRun _run = null!;

    public ChallengeWinPanel(RewardDisplayContainer rewards)
        : base(UIColor.Orange, "VICTORY", UIColor.Green, "CLAIM")
    {
        _rewards = rewards;
        rewards.Position = new(0, -180);
        rewards.Size = new(940, 250);
        AddContent(
            new Kit.Spotlight(Kit.Spotlight.Violet, 270),
            new Kit.Glow(820, 0.8f) { Position = new(0, 270), Color = Kit.Gold },
            new Kit.Icon("challenges", 400) { Position = new(0, 270), Components = [new ScaleUpAndDown()] },
            rewards);
        Add(_labels);
    }

    public void Init(ChallengeRun run)
    {
        _run = run;
        Show(AudioTypes.BattleWin, Claim);
        UpdateReward();
        _labels.Setup([.. run.Rewards.Select(static reward => reward.CurrencyType)]);
        _labels.Init();
    }

    public void UpdateReward() => _rewards.Init(_run.Rewards);

    private void Claim()
    {
        _run.TryClaim();
        Button.ScaleTo(0, 0.25f).Ease(Ease.InBack);
        foreach (var reward in _run.Rewards)
        {
            if (_rewards.RewardDisplayViews.TryGetValue(reward.CurrencyType, out var view))
            {
                UIManager.Instance.CurrencyUIController.CollectViaParticle(reward.CurrencyType, reward.Value, view.WorldPosition);
            }
        }

        Run(ExitAfterFlights());
    }

    private IEnumerator<Wait> ExitAfterFlights()
    {
        while (UIManager.Instance.CurrencyUIController.IsAnyCurrencyAnimationLabelsActive)
        {
            yield return Wait.Frame;
        }

        yield return Wait.Seconds(ExitDelay);
        _labels.Exit();
        _rewards.Exit();
        SceneFlowManager.Instance.EnterMainGameFlow();
    }
}

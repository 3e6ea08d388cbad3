using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>Base class of the notices that refund a feature that was switched off: an explanation, the rewards and a claim button.</summary>
public abstract class CompensationPopup : Popup
{
    private readonly RewardGrid _rewards = new();

    protected CompensationPopup(string title, string message)
        : base(title, UIColor.Purple, 900, 920)
    {
        Window.Body.Add(new Kit.Paragraph(message, 40).At(10, 24, 800, 190));
        Window.Body.Add(new Kit.Showcase(820, 340) { Children = { _rewards.Inset(30, 30, 30, 30), new Kit.Sparkles(760, 280) } }.At(0, 226, 820, 340));
        Window.Body.Add(ClaimButton = new Kit.Button(UIColor.Green, "CLAIM", 66) { OnClick = OnClaimButtonClicked, Children = { new Kit.Shine() } }.At(130, 598, 560, 150));
    }

    public Button ClaimButton { get; }

    /// <summary>The window, for tutorials that highlight it.</summary>
    public Element PanelArea => Window.Frame;

    /// <summary>False to close without flying the rewards to their counters.</summary>
    protected bool FliesRewards { get; init; } = true;

    /// <summary>Closes at once if there is nothing to refund.</summary>
    public override void Init()
    {
        var rewards = GetRewards();
        base.Init();
        _rewards.Show(rewards.Select(static reward => (reward.Currency.AsRewardType(), reward.Amount)), popIn: false);
        if (rewards.Count == 0)
        {
            Exit();
        }
    }

    public override void Exit()
    {
        _rewards.Clear();
        base.Exit();
    }

    protected abstract List<(CurrencyType Currency, float Amount)> GetRewards();

    /// <summary>Pays the refund and marks it as paid. The game is saved afterwards.</summary>
    protected abstract void Claim();

    /// <summary>Credits <see cref="GetRewards"/> without income multipliers.</summary>
    protected void CreditRewards()
    {
        foreach (var (currency, amount) in GetRewards())
        {
            currency.Credit(amount, Core.GameMode.Unknown, CurrencyActionSource.Compensation);
        }
    }

    private void OnClaimButtonClicked()
    {
        RewardGranter.Grant(Claim);
        foreach (var view in FliesRewards ? _rewards.Views : [])
        {
            UIManager.Instance.CurrencyUIController.CollectViaParticle(view.RewardType.AsCurrencyType(), view.Amount, view.WorldPosition);
        }

        Exit();
    }
}

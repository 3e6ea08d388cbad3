using Engine;
using Game.Core;
using Game.Data;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>The tower's funds, each with the pet that completing it earns.</summary>
public sealed class TowerFundDialog : FundDialog
{
    private const float PetHeight = 250;

    private readonly Kit.Stage _petStage = new(280, 280);

    public TowerFundDialog()
        : base("TOWER FUND", UIColor.Orange, stepPostfix: "", stepPrefix: "floor")
    {
        SetHeader(new Kit.Showcase(950, PetHeight) { Children = { _petStage } });
        SetFooter(CompleteReward);
        CompleteReward.Clicked += () => OnActivateFundButtonClick();
        CompleteReward.ClaimButton.Clicked += ClaimCompleteReward;
    }

    public TowerFundCompleteRewardView CompleteReward { get; } = new();

    protected override TowerFundController Fund => TowerManager.Instance.FundController!;

    protected override void OpenOffer(int fundIndex) => UIManager.Instance.GetDialog<TowerFundIAPDialog>().Init(fundIndex);

    protected override void OnFundShown(int fundIndex)
    {
        var reward = Fund.GetCompleteReward(fundIndex);
        var status = Fund.GetCompleteRewardStatus(fundIndex);
        CompleteReward.Show(reward, status switch
        {
            StepStatus.Claimed => $"<size=140%>{"tick".SpriteName()} CLAIMED",
            _ => Fund.IsPremiumUser(fundIndex) ? null : "Activate and Complete Tower Fund\nto Claim",
        });
        CompleteReward.ClaimButton.LooksDisabled = status != StepStatus.Claimable;
        _petStage.Active = CompleteReward.Active;
        if (reward?.Pet is { } pet)
        {
            _petStage.Pedestals[0].Show(Assets.Get<Model>(pet.ModelAsset), hover: pet.IsFlying ? 0.25f : 0);
        }
    }

    private void ClaimCompleteReward()
    {
        if (Fund.TryClaimCompleteReward(ActiveFundIndex))
        {
            OnFundShown(ActiveFundIndex);
        }
        else
        {
            string note = Fund.IsPremiumUser(ActiveFundIndex) ? "Complete Tower Fund steps to Claim!" : "Activate Tower Fund to Claim!";
            UIManager.Instance.NotificationBoxController.DisplayNotification(note, CompleteReward);
        }
    }
}

using Engine;
using Game.Data;
using Game.Offers.Screens;

namespace Game.Modes.Screens;

/// <summary>Sells a tower fund's premium lane, with its complete reward below the totals.</summary>
public sealed class TowerFundIAPDialog : FundIAPDialog
{
    private readonly TowerFundCompleteRewardView _pet = new() { Anchor = Anchor.FillTop, Position = new(0, -8), HitTest = HitTestMode.None };

    public TowerFundIAPDialog()
        : base("TOWER FUND", UIColor.Orange, "tower", extraHeight: TowerFundCompleteRewardView.Height) => Extra.Add(_pet);

    protected override TowerFundController Fund => TowerManager.Instance.FundController!;

    public override void Init(int fundIndex)
    {
        base.Init(fundIndex);
        _pet.Show(Fund.GetCompleteReward(fundIndex), "Activate and Complete Tower Fund to Claim");
        _pet.ScaleTo(1, 0.4f).From(0).Ease(Ease.OutBack);
    }
}

/*
 * Lets the player finish a running research for diamonds, or buy skip tickets instead. Setup
 * creates one offer for each ticket product, and the base class keeps the price current and closes
 * the dialog when the research ends. Buying tickets leads on to the speed-up dialog.
 */
using Game.Data;
using Game.Offers;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>Finishes a research for diamonds, and sells skip tickets.</summary>
public sealed class TalentCompleteWithDiamondDialog : RunningResearchDialog
{
    private readonly List<SingleIAPProductUIElement> _offers = [];

    public TalentCompleteWithDiamondDialog()
        : base("FINISH NOW", 776)
    {
        AcceptButton = new(UIColor.Green, size: 68) { Confirmed = OnAcceptButtonClicked };
        Window.Body.Add(AcceptButton.At(130, 24, 540, 150));
        ShowBalance(CurrencyType.Diamond);
    }

    public Kit.CostButton AcceptButton { get; }

    public override void Setup()
    {
        base.Setup();
        foreach (var (index, id) in Manager.TalentSystemConfig.SkipTicketProductIds.Index())
        {
            // The centres lie 270 apart, so three offers stand at 130, 400 and 670.
            _offers.Add(Window.Body.Add(new SingleIAPProductUIElement("frame_blue", TicketTimeText).CenterAt(130 + index * 270, 404)));
            _offers[index].SetIAPProduct(PurchaseFlow.GetProduct(id)!);
        }

        PurchaseFlow.OnPurchaseCompleted += OnIAPCompleted;
    }

    public override void Init(Talent talent)
    {
        _offers.ForEach(static offer => offer.Init());
        base.Init(talent);
    }

    protected override void RefreshView() => AcceptButton.SetCost(CurrencyType.Diamond, Manager.GetDiamondPrice(Talent));

    /// <summary>
    /// Doesn't close the dialog itself; the base class exits once the talent's research is no
    /// longer active.
    /// </summary>
    private void OnAcceptButtonClicked() => Manager.TryCompleteTalentResearchWithDiamond(Talent);

    private void OnIAPCompleted(string productId, bool isPurchased)
    {
        // The subscription outlasts a single opening, so purchases made while this dialog is
        // closed are ignored.
        if (IsEnabled && isPurchased && Manager.TalentSystemConfig.SkipTicketProductIds.Contains(productId))
        {
            Exit();
            // The tab picks the dialog by usable tickets, so the new ones can be spent right away.
            TalentsTab.Current.OpenSpeedUpDialog(Talent);
        }
    }
}

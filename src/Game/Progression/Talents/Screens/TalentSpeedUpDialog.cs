/*
 * Lets the player choose how many skip tickets to spend on a running research. The selector's
 * changes and the base class's updates both run RefreshView, which shows the time the chosen
 * tickets cover and the ticket balance.
 */
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>Spends skip tickets on a running research.</summary>
public sealed class TalentSpeedUpDialog : RunningResearchDialog
{
    private readonly QuantitySelector _quantitySelector = new();
    private readonly Kit.RewardView _tickets = new(UIColor.Blue, "skip_ticket", "", 220);
    private readonly Kit.Paragraph _infoLabel = new(size: 42);

    public TalentSpeedUpDialog()
        : base("SPEED UP", 870)
    {
        _tickets.Add(new Kit.Tag(UIColor.Orange, TicketTimeText).CenterAt(110, 4));
        _quantitySelector.OnValueChanged += RefreshView;
        Window.Body.Add(_tickets.CenterAt(400, 160));
        Window.Body.Add(_quantitySelector.CenterAt(400, 360));
        Window.Body.Add(_infoLabel.At(0, 436, 800, 70));
        Window.Body.Add(new Kit.Button(UIColor.Green, "USE TICKETS", 58) { OnClick = OnSpeedUpButtonClicked }.At(130, 532, 540, 156));
    }

    public override void Init(Talent talent)
    {
        int count = Manager.GetUsableTicketCount(talent);
        // Comes before base.Init, which refreshes the view and so reads the selector's value. The
        // range from 1 needs at least one usable ticket, which the tab checks before it opens this
        // dialog.
        _quantitySelector.Init(min: 1, max: count, start: count);
        base.Init(talent);
    }

    protected override void RefreshView()
    {
        // Three tickets of 300 seconds each show 900 seconds.
        _infoLabel.Text = "Can speed up to: " + BonusText.FormatSeconds(Manager.TalentSystemConfig.TimeAmountPerSpeedUpTicket * _quantitySelector.CurrentValue);
        // This is the whole balance, which can exceed the count usable on this research.
        _tickets.AmountLabel.Text = BalanceFormatter.FormatCurrency(CurrencyType.ResearchSkipTicket.Balance());
    }

    private void OnSpeedUpButtonClicked()
    {
        AudioManager.Instance.PlayAudio(AudioTypes.TimeMachineUpgrade);
        Manager.SpeedUpResearchWithTickets(Talent, _quantitySelector.CurrentValue);
        Exit();
    }
}

using Engine;
using Game.Core;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>The blessings of this run beside its number, and for how many runs they still last.</summary>
[UIScreen(ScreenLayer.Hud, State.InGame)]
public sealed class ActiveBlessingsLabel : StateUIElement
{
    private const float Left = 258, CellWidth = 124, Height = 116;

    private static readonly string _lastRun = "last run".Color(Kit.Gold);

    private readonly List<(Blessing Blessing, Element Cell, Kit.Text RunsLeft)> _cells = [];
    private readonly Kit.Panel _plate = new("shade");
    private Tween _appearance;

    public ActiveBlessingsLabel()
    {
        Anchor = Anchor.Fill;
        HitTest = HitTestMode.None;
        Add(_plate);
        foreach (var blessing in Offer.Config.Blessings)
        {
            var runsLeft = new Kit.Text(size: 30);
            var cell = _plate.Add(new Element { Children = [new Kit.Icon(blessing.Icon.Name, 66).CenterAt(CellWidth / 2, 40), runsLeft.CenterAt(CellWidth / 2, 90, CellWidth - 8, 36)] });
            _cells.Add((blessing, cell, runsLeft));
        }
    }

    private static BlessingsOffer Offer => OfferManager.Instance.GetOffer<BlessingsOffer>();

    public override void Init()
    {
        int count = 0;
        foreach (var (blessing, cell, runsLeft) in _cells)
        {
            cell.Active = Offer.IsBlessingActive(blessing);
            if (cell.Active)
            {
                cell.At(count++ * CellWidth, 0, CellWidth, Height);
                runsLeft.Text = DescribeRunsLeft(Offer.CountRunsLeft(blessing));
            }
        }

        Active = count > 0;
        _plate.At(Left, 24, count * CellWidth, Height);
        _appearance.Kill();
        _appearance = _plate.ScaleTo(1, 0.2f).From(0).Ease(Ease.OutBack).Delay(EnergyLabelAnimation.Seconds);
    }

    public override void Exit() => Active = false;

    internal static string DescribeRunsLeft(int count) => Offer.IsAutoBlessingActive() ? "auto" : count == 1 ? _lastRun : RecurringText.Of($"{count} runs");
}

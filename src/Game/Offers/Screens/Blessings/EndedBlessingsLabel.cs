using Game.Levels.Screens;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>Tells on the results screen which blessings have ended, so that the player can renew them before the next run.</summary>
public sealed class EndedBlessingsLabel : ResultsSection
{
    private readonly Kit.Text _text = new(size: 40) { Size = new(940, 52), Color = BrokenLayersView.ShortColor };

    public EndedBlessingsLabel()
    {
        Size = _text.Size;
        Add(_text);
    }

    private static BlessingsOffer Offer => OfferManager.Instance.GetOffer<BlessingsOffer>();

    public override void Init()
    {
        Active = Offer.EndedBlessings.Count > 0;
        _text.Text = TakeNotice(Offer);
    }

    /// <summary>Each blessing's end is told only once.</summary>
    internal static string TakeNotice(BlessingsOffer offer)
    {
        var ended = offer.EndedBlessings;
        string notice = $"{(ended.Count == 1 ? "Blessing" : "Blessings")} ended: {string.Join(", ", ended.Select(GetBonusText))}";
        ended.Clear();
        return notice;

        string GetBonusText(Blessing blessing) =>
            StatsDisplayConfig.Current.GetStatText(blessing.StatType, blessing.GetBonus(offer.GetBlessingData(blessing).BlessingLevel), StatDisplayType.TextOnly);
    }
}

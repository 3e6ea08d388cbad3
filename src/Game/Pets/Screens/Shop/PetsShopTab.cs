/*
 * Build lays out the sections once, passing a running y through AddSection, and later changes only
 * refresh the cards and countdowns that exist. The tab listens to the shop's events while it is
 * shown, and OnShown refreshes at once to catch up with what it missed.
 */
using Engine;
using Game.Core;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>A section for each restock period, with its offers and the time until it restocks.</summary>
public sealed class PetsShopTab(string name, Func<ShopReplenishType, List<PetsShopElement>> getElements) : TabBase(name)
{
    private const int Columns = 3;
    private const float Margin = 24, Width = 1032, Gap = 14, HeaderHeight = 80;

    private readonly Dictionary<ShopReplenishType, Kit.Countdown> _timers = [];
    private readonly ScrollView _scrollView = new() { Anchor = Anchor.Fill, Content = new Element { Anchor = Anchor.FillTop } };

    public List<PetsShopElementView> Views { get; } = [];

    /// <summary>
    /// The y starts at Gap, each section returns where the next begins, and the last result is the
    /// height of the scrolled content.
    /// </summary>
    protected override void Build() =>
        Content.Add(_scrollView).Content.Size = new(0, PetsShopController.ShopReplenishTypes.Aggregate(Gap, AddSection));

    protected override void OnShown()
    {
        PetsShopController.OnShopReplenished += OnReplenished;
        PetsShopController.OnPetsShopElementPurchased += OnPurchased;
        _scrollView.FocusOnTop();
        Refresh();
    }

    /// <summary>
    /// The events are static and outlive the tab, so each subscription in OnShown needs its
    /// counterpart here, or showing it again would refresh twice.
    /// </summary>
    protected override void OnHidden()
    {
        PetsShopController.OnShopReplenished -= OnReplenished;
        PetsShopController.OnPetsShopElementPurchased -= OnPurchased;
    }

    /// <summary>Returns the y below the section.</summary>
    private float AddSection(float y, ShopReplenishType period)
    {
        var header = _scrollView.Content.Add(new Kit.SectionHeader($"{period} packs".ToUpperInvariant()).At(Margin, y, Width, HeaderHeight));
        _timers[period] = header.Add(new Kit.Countdown("Refresh Time: ", 32) { HasSmallCapitals = true, Align = Anchor.Right, Color = Kit.PaleBlue }.Inset(500, 0, 32, 8));
        y += HeaderHeight + Gap;
        // Seven offers make rows of 3, 3 and 1, and the single one gets the wide layout.
        foreach (var row in getElements(period).Chunk(Columns))
        {
            // One gap is added before dividing because each card gives one up: two cards get 1046
            // / 2 - 14 = 509 each and together fill 1032.
            float share = (Width + Gap) / row.Length;
            foreach (var (index, element) in row.Index())
            {
                Views.Add(_scrollView.Content.Add(new PetsShopElementView(element, period, isWide: row.Length == 1).At(Margin + index * share, y, share - Gap, PetsShopElementView.Height)));
            }

            y += PetsShopElementView.Height + Gap;
        }

        // The last row has already added one gap, so sections stand two apart.
        return y + Gap;
    }

    private void OnReplenished(ShopReplenishType period) => Refresh();

    private void OnPurchased(PetsShopElement element, ShopReplenishType period) => Refresh();

    private void Refresh()
    {
        Views.ForEach(static view => view.RefreshView());
        foreach (var (period, timer) in _timers)
        {
            timer.CountFor(PetShortcuts.Shop.GetShopReplenishTimeRemaining(period));
        }
    }
}

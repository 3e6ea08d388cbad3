/*
 * Lays out a card for the common and one for the rare chest, and puts the buttons on the layer
 * that AddCard returns. The constructor builds everything and binds the purchase buttons to their
 * chests, while Init prepares only the rewarded ad button. Key changes from either purchase button
 * leave through the one KeysChanged event.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>Both chests side by side, with what they hold and cost.</summary>
public sealed class ChestContainer : Element
{
    public const float Height = 620;
    private const float CardWidth = 508;


    public ChestContainer()
    {
        Size = new(ShopItem.FullWidth, Height);
        var common = AddCard(ChestData.Common, 0);
        // The button scales to fit this place, so it follows when LeaveRoomForFreeChest resizes
        // it.
        var chestButtonPlace = common.Add(new Element { Children = [CommonChestButton.ScaleToFitInParent()] });
        common.Add(FreeChestButton.At(284, 470, 200, 124));
        AddCard(ChestData.Rare, ShopItem.FullWidth - CardWidth).Add(RareChestButton.At(24, 470, 460, 124));
        CommonChestButton.Init(ChestData.Common);
        RareChestButton.Init(ChestData.Rare);
        // The lambda reads KeysChanged when it runs, so handlers added after construction are
        // reached too.
        CommonChestButton.KeysChanged += () => KeysChanged?.Invoke();
        RareChestButton.KeysChanged += () => KeysChanged?.Invoke();
        // Later changes come through the event, and the direct call below sets the present state.
        // With the ad button shown, the place spans 24 to 274 and ends 10 short of it; without, it
        // reaches 484, where the ad button would end.
        FreeChestButton.ViewUpdated += LeaveRoomForFreeChest;
        LeaveRoomForFreeChest();

        // Moves the place, because a tutorial may have lifted the button out of it.
        void LeaveRoomForFreeChest() => chestButtonPlace.At(24, 470, FreeChestButton.Active ? 250 : 460, 124);
    }

    public PurchaseChestButton CommonChestButton { get; } = new();

    public PurchaseChestButton RareChestButton { get; } = new();

    public CommonChestRwButton FreeChestButton { get; } = new(38);

    public event Action? KeysChanged;

    public static UIColor GetColor(ChestData chest) => chest.RelatedKeyType == KeyType.Rare ? UIColor.Blue : UIColor.Grey;

    /// <summary>Call when the screen opens.</summary>
    public void Init() => FreeChestButton.Init();

    private static string DescribeRarities(ChestData chest) => string.Join(", ", chest.RaritySet.WeightedRarities.Select(static entry => entry.Rarity)
        .OrderBy(static rarity => rarity.Quality).Select(static rarity => rarity.Name.Color(Color.Lerp(rarity.Color, Color.White, 0.45f))));

    /// <returns>The layer for the card's buttons.</returns>
    private Element AddCard(ChestData chest, float x)
    {
        var card = Add(new Kit.Panel("row_dark").At(x, 0, CardWidth, Height));
        var showcase = card.Add(new Kit.Showcase(CardWidth - 32, 290).At(16, 60, CardWidth - 32, 290));
        // The glow takes the colour of the last listed rarity, so the set needs at least one entry
        // and its order matters.
        showcase.Add(new Kit.Glow(290, 0.9f) { Color = chest.RaritySet.WeightedRarities[^1].Rarity.Color });
        showcase.Add(new Kit.Icon(chest.Asset, 270) { Position = new(-10, -14) });
        showcase.Add(new Kit.Icon(chest.RelatedKeyType == KeyType.Rare ? "rare_key" : "common_key", 110) { Position = new(164, -80) });
        card.Add(new Kit.Ribbon(GetColor(chest), chest.Name.ToUpperInvariant(), 42).At(14, 12, CardWidth - 28, 88));
        card.Add(new Kit.Text(DescribeRarities(chest), 38) { WordWrap = true }.At(20, 362, CardWidth - 40, 96));
        // Added last, so that the buttons come after the card's pictures and text.
        return card.Add(new Element { Anchor = Anchor.Fill });
    }
}

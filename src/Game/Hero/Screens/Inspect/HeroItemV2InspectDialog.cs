/*
 * Shows one item at one quality and lets the player wear it, take it off or move on to its set.
 * Init stores the pair together with the worn state of the tapped tile, reports the inspection to
 * ItemsV2, and then fills the title, the rarity rows and the buttons. The stored worn state sets
 * the equip button's caption and later decides whether a tap changes anything.
 */
using Game.Core;
using Game.Data;
using Game.Screens;
using Game.Ui;

namespace Game.Hero.Screens;

using static Game.Hero.Screens.HeroShortcuts;
/// <summary>One item at one quality: its base stat, the bonus of every rarity, its set, and the button to wear it.</summary>
public sealed class HeroItemV2InspectDialog : InspectDialog
{
    private const float BodyWidth = 880, RowsTop = 500, RowsHeight = 450;

    private readonly Kit.Icon _icon = new("plus_mark", 290);
    private readonly StatView _baseStat = new StatView().At(0, 394, BodyWidth, 92);
    private readonly List<RarityStatLabel> _rarityStatLabels;
    private readonly Kit.Button _itemSetButton = new Kit.Button(UIColor.Blue, size: 42).At(0, 968, 400, 140);

    private HeroTabV2Controller _controller = null!;
    private ItemQualityPair _pair;
    private bool _equippedViewStatus;

    public HeroItemV2InspectDialog()
        : base(960, 1280, new Kit.Showcase(BodyWidth, 360).CenterAt(BodyWidth / 2, 202))
    {
        Showcase.AddChildren(_icon, RarityLabel);
        // One row per configured rarity is built once and refilled for every inspected item.
        _rarityStatLabels = RarityVisualsConfig.Current.Rarities.ConvertAll(static rarity => new RarityStatLabel(rarity));
        EquipButton = new Kit.Button(UIColor.Green, size: 58) { OnClick = ToggleEquipItem }.At(420, 968, 460, 140);
        // The set can't be null here, because RefreshButtons hides this button for an item without
        // one.
        _itemSetButton.Clicked += () => _controller.InitItemSetInspector(_pair.Item.HeroItemSet!);
        Window.Body.AddChildren([_baseStat, .. _rarityStatLabels, _itemSetButton, EquipButton]);
    }

    public Kit.Button EquipButton { get; }

    /// <param name="equippedViewStatus">True if the tapped tile showed the pair as worn.</param>
    public void Init(HeroTabV2Controller controller, ItemQualityPair pair, bool equippedViewStatus)
    {
        (_controller, _pair, _equippedViewStatus) = (controller, pair, equippedViewStatus);
        Init();
        ItemsV2.Inspected(pair);
        RefreshItem();
        RefreshRarityStats();
        RefreshButtons();
    }

    private void RefreshItem()
    {
        var item = _pair.Item;
        ShowTitle(item.ItemName, _pair.Rarity);
        _icon.SetSprite(item.ItemSprite);
        _baseStat.Setup(item.BaseStatType);
        _baseStat.Init(_pair.BaseStatValue);
    }

    private void RefreshRarityStats()
    {
        _rarityStatLabels.ForEach(label => label.Init(_pair));
        // Relies on Init having just set Active on each row; rows without a bonus take up no
        // space.
        var shown = _rarityStatLabels.FindAll(static label => label.Active);
        // Dividing by at least 5 keeps a few rows from growing tall: 3 rows get a pitch of 450 / 5
        // = 90 and a height of 84, and 6 rows get 75 and 69.
        float pitch = RowsHeight / Math.Max(5, shown.Count);
        foreach (var (index, label) in shown.Index())
        {
            label.At(0, RowsTop + index * pitch, BodyWidth, pitch - 6);
        }
    }

    private void RefreshButtons()
    {
        (EquipButton.Text, EquipButton.ColorVariant) = _equippedViewStatus ? ("UNEQUIP", UIColor.Blue) : ("EQUIP", UIColor.Green);
        _itemSetButton.Active = _pair.Item.HeroItemSet != null;
        if (_pair.Item.HeroItemSet is { } set)
        {
            var (worn, needed) = ItemSets.GetItemSetProgress(set);
            _itemSetButton.Text = $"{"Info".SpriteName()} {worn}/{needed} {set.Name}";
        }
    }

    /// <summary>
    /// Acts only if the tile's state matches the real one: false with false puts the item on, true
    /// with true takes it off, and a mismatch only closes the dialog.
    /// </summary>
    private void ToggleEquipItem()
    {
        // A spare copy of the worn pair offers "EQUIP", which must not take the item off.
        if (ItemsV2.IsEquipped(_pair) == _equippedViewStatus)
        {
            ItemsV2.ToggleEquipped(_pair);
            // The flag still holds the state before the toggle, so false means that the item was
            // just put on.
            if (!_equippedViewStatus)
            {
                _controller.Display.Celebrate(_pair.Rarity);
            }
        }

        Exit();
    }
}

using Engine;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>The tile of one rarity item at one quality.</summary>
public sealed class InventoryItemView : Element
{
    public const float Side = 192;

    private readonly Kit.NewDot _newUnlockIndicator = new() { Active = false };
    private Sequence _initAnimation;

    public InventoryItemView(float side = Side)
    {
        Size = new(side);
        Button = Add(new Kit.ItemTile(side) { OnClick = OnButtonClick });
        Button.Add(_newUnlockIndicator);
    }

    public Kit.ItemTile Button { get; }

    /// <summary>Null while the tile is a placeholder.</summary>
    public ItemQualityPair? ItemQualityPair { get; private set; }

    /// <summary>Raised by a tap, with the pair and whether this tile shows it as worn.</summary>
    public Action<ItemQualityPair, bool>? Picked { get; init; }

    public bool IsEquippedViewStatus { get; private set; }

    public void SetView(ItemQualityPair pair, bool isEquipped = false, bool indicatorStatus = false)
    {
        ItemQualityPair = pair;
        Button.Show(pair.Rarity.UiColor, pair.Item.ItemSprite);
        ToggleEquippedIndicator(isEquipped);
        ToggleNewIndicator(indicatorStatus);
    }

    /// <param name="hint">Drawn faded, for what belongs here.</param>
    public void ShowPlaceholder(Sprite? hint)
    {
        ItemQualityPair = null;
        IsEquippedViewStatus = false;
        Button.ShowEmpty(hint);
        ToggleNewIndicator(false);
    }

    public void ToggleEquippedIndicator(bool status) => Button.IsEquipped = IsEquippedViewStatus = status;

    public void ToggleNewIndicator(bool isNew) => _newUnlockIndicator.Active = isNew;

    /// <param name="index">The tile's place in a list whose tiles rise one after another.</param>
    public void PlayInitAnimation(int index = 0)
    {
        _initAnimation.Kill();
        _initAnimation = CardEntrance.Play(Button, index);
    }

    protected override void OnDisabled()
    {
        _initAnimation.Kill();
        Button.Position = default;
        Button.Alpha = 1;
    }

    private void OnButtonClick()
    {
        if (ItemQualityPair is { } pair)
        {
            Picked?.Invoke(pair, IsEquippedViewStatus);
        }
    }
}

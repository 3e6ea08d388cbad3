/*
 * Shows one levelled item in a window and carries out the two actions on it. Init stores the item
 * with its saved record and draws them through RefreshVisuals; LevelUpItem draws them again in
 * place, while ToggleEquipItem closes the dialog. Both actions go through Items, and the equipped
 * and upgradeable states are read back from it rather than tracked here.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Hero.Screens;

using static Game.Hero.Screens.HeroShortcuts;
/// <summary>A levelled item with its boosts, and the buttons to wear it and to level it up.</summary>
public sealed class HeroItemInspectDialog : InspectDialog
{
    private const float BodyWidth = 880;

    private readonly HeroItemView _itemView = new() { HitTest = HitTestMode.ChildrenOnly };
    private readonly Kit.Text _activeBuffsText = new Kit.Text(size: 40) { Align = Anchor.TopLeft }.At(30, 544, 820, 110);
    private readonly Kit.Text _passiveBuffsText = new Kit.Text(size: 40) { Align = Anchor.TopLeft }.At(30, 746, 820, 110);
    /// <summary>
    /// Null until Init(item, record), which must run before RefreshVisuals or a button handler.
    /// </summary>
    private HeroItem _item = null!;
    private ItemSavedData _record = null!;

    public HeroItemInspectDialog()
        : base(960, 1180, new Kit.Showcase(BodyWidth, 420).CenterAt(BodyWidth / 2, 232))
    {
        Showcase.AddChildren(_itemView, RarityLabel);
        Window.Body.AddChildren(
            new Kit.SectionHeader("HERO BOOST", "While equipped").At(0, 456, BodyWidth, 72),
            _activeBuffsText,
            new Kit.SectionHeader("CROWD BOOST", "While owned").At(0, 658, BodyWidth, 72),
            _passiveBuffsText,
            EquipButton = new Kit.Button(UIColor.Blue, size: 54) { OnClick = ToggleEquipItem }.At(0, 868, 430, 140),
            LevelUpButton = new Kit.Button(UIColor.Green, size: 54) { OnClick = LevelUpItem }.At(450, 868, 430, 140));
    }

    public Kit.Button EquipButton { get; }

    public Kit.Button LevelUpButton { get; }

    public void Init(HeroItem item, ItemSavedData record)
    {
        (_item, _record) = (item, record);
        Init();
        ShowTitle(item.ItemName, item.Rarity);
        RefreshVisuals();
    }

    private void RefreshVisuals()
    {
        bool isUpgradeable = Items.IsUpgradeable(_item);
        bool isMaxLevel = _item.IsMaxLevel(_record.Level);
        _itemView.Init(_item, _record);
        _activeBuffsText.Text = _item.GetBuffsDescription(_record.Level, isUpgradeable, isMaxLevel, Kit.Lime);
        _passiveBuffsText.Text = _item.GetPassiveBuffsDescription(_record.Level, isUpgradeable, isMaxLevel, Kit.Lime);
        (EquipButton.Text, EquipButton.ColorVariant) = Items.IsEquipped(_item) ? ("UNEQUIP", UIColor.Blue) : ("EQUIP", UIColor.Green);
        LevelUpButton.Text = isMaxLevel ? "MAX LEVEL" : "UPGRADE";
        LevelUpButton.Interactable = isUpgradeable;
    }

    /// <summary>
    /// The outcome of the attempt is not looked at: animation and sound follow in any case, which
    /// relies on the button being interactable only while the item is upgradeable. RefreshVisuals
    /// reads the record kept here again, so the new level shows only if Items updates that same
    /// object.
    /// </summary>
    private void LevelUpItem()
    {
        Items.TryToIncreaseLevel(_item);
        RefreshVisuals();
        _itemView.PlayLevelUpAnimation();
        AudioManager.Instance.PlayAudio(AudioTypes.CardUpgrade);
    }

    private void ToggleEquipItem()
    {
        Items.ToggleEquipped(_item);
        // Asked after the toggle, so only putting the item on is celebrated; the dialog closes
        // either way.
        if (Items.IsEquipped(_item))
        {
            Tab.Controller.Display.Celebrate(_item.Rarity);
        }

        Exit();
    }
}

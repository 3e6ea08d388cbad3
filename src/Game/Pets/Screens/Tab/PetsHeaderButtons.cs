/*
 * Builds a row of two or three buttons, each of which opens a dialog over the tab. AddButton
 * records every button with its dot and a test for news; the constructor sizes the row from that
 * list once it is complete, and Refresh runs the tests again to switch the dots. The build button
 * stays clickable while locked, in order to explain itself.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Modes;
using Game.Modes.Screens;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>The ways from the pets tab to the pet shop, the tower fund and the pet build.</summary>
public sealed class PetsHeaderButtons : Element
{
    private const float Width = 1032, Gap = 12;

    private readonly PetsTab _tab;
    private readonly List<(Kit.Button Button, Kit.NotificationDot Dot, Func<bool> HasNews)> _buttons = [];

    public PetsHeaderButtons(PetsTab tab)
    {
        _tab = tab;
        ShopButton = AddButton(UIColor.Orange, "shop", "SHOP", OpenPetsShopDialog, PetShortcuts.Shop.IsAnyRwElementClaimable);
        // Checked only here, so the row keeps the same buttons for as long as this element exists.
        if (TowerManager.Instance.FundController is { } fund)
        {
            FundButton = AddButton(UIColor.Blue, "tower", "FUND", OpenTowerFundDialog, () => fund.IsAnyRewardClaimable());
        }

        BuildButton = AddButton(UIColor.Purple, "pet_build_token", "BUILD", OpenPetBuildDialog, CanReroll);
        // The last button has no gap after it, so one Gap is added before dividing: three buttons
        // get shares of 348 and are 336 wide, two get 522 and are 510 wide.
        float share = (Width + Gap) / _buttons.Count;
        foreach (var (index, entry) in _buttons.Index())
        {
            entry.Button.At(index * share, 0, share - Gap, 112);
        }
    }

    public Kit.Button ShopButton { get; }

    /// <summary>Null while the tower is switched off.</summary>
    public Kit.Button? FundButton { get; }

    public Kit.Button BuildButton { get; }

    private static bool CanReroll() => PetShortcuts.Build.IsPetBuildUnlocked() && PetShortcuts.Config.IsPetBuildRerollAffordable(PetShortcuts.Build);

    public void Refresh()
    {
        _buttons.ForEach(static entry => entry.Dot.Active = entry.HasNews());
        // It only looks disabled, so that a click still reaches OpenPetBuildDialog, which names
        // the floor to beat.
        BuildButton.LooksDisabled = !PetShortcuts.Build.IsPetBuildUnlocked();
    }

    private Kit.Button AddButton(UIColor color, string icon, string text, Action onClick, Func<bool> hasNews)
    {
        var button = Add(new Kit.Button(color, $"{icon.SpriteName().SizeByPercentage(135)} {text}") { OnClick = onClick });
        // The order of the calls is the order from left to right, since the index in this list
        // gives the position.
        _buttons.Add((button, button.Add(new Kit.NotificationDot()), hasNews));
        return button;
    }

    private void OpenPetsShopDialog()
    {
        _tab.GetCoveringDialog<PetsShopDialog>().Init();
        OmbreluxLogger.Current.PetShopClicked();
    }

    private void OpenTowerFundDialog()
    {
        _tab.GetCoveringDialog<TowerFundDialog>().Init();
        OmbreluxLogger.Current.TowerFundClicked();
    }

    private void OpenPetBuildDialog()
    {
        if (PetShortcuts.Build.IsPetBuildUnlocked())
        {
            _tab.GetCoveringDialog<PetBuildDialog>().Init();
            OmbreluxLogger.Current.PetBuildTabClicked();
        }
        else
        {
            PetShortcuts.Notify($"Beat tower floor {PetsManager.PetBuildUnlockFloor} to unlock!", BuildButton, 35, 0.6f);
        }
    }
}

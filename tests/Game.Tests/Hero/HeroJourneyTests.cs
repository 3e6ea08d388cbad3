/*
 * Plays a new hero's progress through the real screens: the tutorial, chests, merging, then
 * wearing a full set. Each step goes through Tap, and the helpers OpenChests and Merge start from
 * the hero tab and close their modals at the end, so they can follow one another in any screen
 * state. The steps of the test build on each other, since later ones need the items that earlier
 * chests gave.
 */
using Engine;
using Game.Data;
using Game.Hero;
using Game.Hero.Screens;
using Game.Player;
using Game.Tools;
using Game.Ui;

namespace Game.Tests.Hero;

/// <summary>A new hero's way to his first set, by taps alone.</summary>
public sealed class HeroJourneyTests : IDisposable
{
    private readonly TestGame _game = TestGame.Start(era: 2, tutorial: TutorialType.HeroWithInventory);

    private static HeroManager Heroes => HeroManager.Instance;

    private static HeroTab Tab => UIManager.Instance.Navigation.GetTab<HeroTab>()!;

    private static HeroInventoryContainer Inventory => ((HeroTabV2Controller)Tab.Controller).Inventory;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TheTutorialChestsAndMergesLeadToASetThatShowsEverywhere()
    {
        _game.Play(TutorialFollower.WaitForStart());
        _game.Play(Bot.Settle());
        // HeroWindBlade is the bullet of the Swift weapon, so the tutorial must have put that
        // weapon on already.
        Assert.Equal(BulletType.HeroWindBlade, _game.Crowd.Heroes[0].WarriorShooterController.WeaponDefinition!.BulletType);

        OpenChests(5);
        Assert.True(Tab.Panel.MenuButton.Dot.Active); // the third ring can be merged
        Merge(static dialog => dialog.RevealGroup(0)!);
        var ring = Heroes.ItemConfig.HeroItemsV2.Single(static item => item.ItemName == "Swift Band");
        Assert.Equal(RarityQuality.Uncommon, Heroes.ItemV2SaveController.GetHighestUnlockedRarityQuality(ring.ItemKey));

        // Enough chests to find the remaining Swift pieces; one key opens one common chest.
        OpenChests(100);
        Merge(static dialog => dialog.MergeAllButton);
        Assert.False(Heroes.ItemV2Controller.IsAnyItemMergeable());

        // Only three slots are filled here, because the weapon worn since the tutorial is the
        // fourth piece behind "4/4".
        foreach (var slot in (HeroItemSlotType[])[HeroItemSlotType.Helmet, HeroItemSlotType.Armor, HeroItemSlotType.Boot])
        {
            Tap(Tab.Controller.Display.ItemSlots[slot].Button);
            // Cards that cannot be tapped at the moment are passed over, and First throws if no
            // Swift card is left for the slot.
            Tap(Inventory.List.Children.OfType<InventoryItemView>()
                .First(static card => card.ItemQualityPair?.Item.HeroItemSet?.Name == "Swift" && Bot.CanTap(card.Button)).Button);
            Tap(Tab.GetDialog<HeroItemV2InspectDialog>().EquipButton);
        }

        Assert.Equal(5, Scenes.Find<HeroModelToRawTextureRenderer>()!.FindInTree<Pedestal>()!.View.Attachments.Count);
        Tap(_game.Find<ItemSetLabel>());
        Assert.Contains(_game.VisibleTexts, static text => text.StartsWith("4/4", StringComparison.Ordinal));
        _game.Play(Bot.Settle());
        Assert.Contains("Swift Active", _game.VisibleTexts);
        Assert.Equal(5, _game.Crowd.Heroes[0].WarriorVisualsController.View.Attachments.Count);
    }

    private void OpenChests(int keys)
    {
        _game.SetBalance(CurrencyType.CommonKey, keys);
        _game.Play(AutoNavigator.GoTo<HeroTab>());
        Tap(Inventory.GoToChestsButton);
        Tap(_game.Find<ChestContainer>().CommonChestButton);
        // The button exists before it can be used, so the tap has to wait for IsAvailable.
        var openAll = UIManager.Instance.GetDialog<HeroChestOpeningPanel>().OpenAllButton;
        _game.WaitUntil(() => openAll.IsAvailable);
        Tap(openAll);
        _game.Play(Bot.CloseModals());
    }

    private void Merge(Func<HeroItemV2MergeDialog, Element> control)
    {
        _game.Play(AutoNavigator.GoTo<HeroTab>());
        Tap(Inventory.MergeButton);
        Tap(control(Tab.GetDialog<HeroItemV2MergeDialog>()));
        _game.Play(Bot.CloseModals());
    }

    /// <summary>
    /// The wait after the tap gives a dialog time to open before the next step looks for its
    /// buttons.
    /// </summary>
    private void Tap(Element element)
    {
        _game.Play(Bot.Tap(element));
        _game.Wait(1);
    }
}

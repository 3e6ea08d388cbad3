/*
 * Tells the player that ore is missing and offers one button, which closes the talent dialogs and
 * enters the mine.
 */
using Game.Core;
using Game.Data;
using Game.Mine;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>Shows that ore is missing, and leads to where it is found.</summary>
public sealed class NotEnoughTalentTicketDialog : DialogBase
{
    private readonly Kit.Button _goToMineButton;

    public NotEnoughTalentTicketDialog()
        : base("NOT ENOUGH ORE", UIColor.Orange, 840, 680) => Window.Body.AddChildren(
        new Kit.Showcase(760, 300)
        {
            Children = { new Kit.Icon("coal", 150) { Position = new(-220, -20) }, new Kit.Icon("pickaxe", 220), new Kit.Icon("ruby", 150) { Position = new(220, -20) } },
        }.At(0, 24, 760, 300),
        _goToMineButton = new Kit.Button(UIColor.Green, "GO TO MINE", 58) { OnClick = OnGoToMineButtonClicked }.At(110, 350, 540, 156));

    public override void Init()
    {
        base.Init();
        // Checked at each opening, since the mine can become available in between. The mine must
        // be active and its navigation state unlocked.
        _goToMineButton.Interactable = MineManager.Instance.IsActive && !FeatureUnlockRemoteConfig.Current.IsNavigationStateLocked(NavigationState.Mine);
    }

    private void OnGoToMineButtonClicked()
    {
        // The inspect dialog is closed along with this one, so neither is left open when the mine
        // is entered.
        TalentsTab.Current.TalentInspectDialog.Exit();
        Exit();
        MineManager.Instance.EnterMineEnvironment();
    }
}

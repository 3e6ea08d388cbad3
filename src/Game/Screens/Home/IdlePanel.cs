/*
 * Lays out the six upgrade buttons in two rows of three and passes its own Init and Exit on to
 * them, which starts and stops their event subscriptions.
 */
using Engine;
using Game.Core;
using Game.Ui;

namespace Game.Screens;

/// <summary>The six idle upgrade buttons at the bottom of the home screen.</summary>
[UIScreen(ScreenLayer.Home, State.Menu)]
public sealed class IdlePanel : StateUIElement, IPanel
{
    private const float CellWidth = 340, CellHeight = 186, Gap = 8;

    /// <summary>
    /// The order sets the place in the grid: the first three form one row, the last three the
    /// other.
    /// </summary>
    private readonly UpgradeButton[] _upgradeButtons =
    [
        new FireRateUpgradeButton(), new RangeUpgradeButton(), new IncomeUpgradeButton(),
        new TimeMachineUpgradeButton(), new AddWarriorUpgradeButton(), new EvolveUpgradeButton(),
    ];

    public IdlePanel()
    {
        Anchor = Anchor.Bottom;
        Size = new(Screen.Width, HomeLayout.UpgradesHeight);
        Position = new(0, HomeLayout.Bottom);
        HitTest = HitTestMode.Block; // a tap between the buttons must not start the run
        for (int i = 0; i < _upgradeButtons.Length; i++)
        {
            float left = (Screen.Width - 3 * CellWidth - 2 * Gap) / 2;
            // At a screen width of 1080, left is 22, so index 4 (column 1, row 1) lands at 370,
            // 202. Two rows with three gaps take 396, which equals UpgradesHeight.
            Add(_upgradeButtons[i].At(left + i % 3 * (CellWidth + Gap), Gap + i / 3 * (CellHeight + Gap), CellWidth, CellHeight));
        }
    }

    public IReadOnlyList<UpgradeButton> UpgradeButtons => _upgradeButtons;

    public override void Init()
    {
        Active = true;
        foreach (var button in _upgradeButtons)
        {
            button.Init();
        }
    }

    public override void Exit()
    {
        foreach (var button in _upgradeButtons)
        {
            button.Exit();
        }

        Active = false;
    }
}

/*
 * Drives reward claims through simulated touches and checks that a claim pays once, is saved
 * before it is shown, and pays nothing when its list is invalid. A TestGame starts for each test
 * case and ends in Dispose, and the static properties look up the managers' state whenever they
 * are read. The input tests open a dialog or popup, run frames on the host, send taps or a
 * DoubleClick, then compare balances, counters or UI state.
 */
using System.Numerics;
using Engine;
using Game.App.Screens;
using Game.Core;
using Game.Data;
using Game.Screens;
using Game.Ui;

namespace Game.Tests.Ui;

public sealed class RewardClaimTests : IDisposable
{
    private readonly TestGame _game = TestGame.Start();

    private static UIManager UI => UIManager.Instance;

    private static RewardDisplayDialog Rewards => UI.RewardDisplayController.DefaultRewardDisplayDialog;

    private static float Diamonds => CurrencyManager.Instance.GetCurrencyAmount(CurrencyType.Diamond);

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(0, true)]
    [InlineData(0.1f, true)]
    [InlineData(0, false)]
    [InlineData(0.1f, false)]
    public void DoubleClickPaysOnce(float secondsApart, bool closes)
    {
        float before = Diamonds;
        var dialog = UI.GetDialog<GiftDialog>();
        dialog.Claim.Clicked += () =>
        {
            RewardGranter.Grant([new RewardInfo(RewardType.Diamond, 10)], RewardSource.Unset);
            // When closes is false the dialog stays open, so the second click has to be ignored
            // while the button is still there.
            if (closes)
            {
                dialog.Exit();
            }
        };
        dialog.Init();
        _game.Host.Run(0.5f);
        DoubleClick(dialog.Claim, secondsApart);
        Assert.Equal(before + 10, Diamonds);
    }

    [Fact]
    public void ClosingDialogTakesNoInputUntilReopened()
    {
        int presses = 0, clicks = 0;
        var dialog = UI.GetDialog<GiftDialog>();
        dialog.Claim.Pressed += _ => presses++;
        dialog.Claim.Clicked += () => clicks++;
        dialog.Init();
        _game.Host.Run(0.5f);
        dialog.Exit();
        // No frames are run after Exit, so this tap arrives while the dialog is closing.
        // State.Menu in the next check also shows that the tap did not start a run behind it.
        _game.Host.Tap(dialog.Claim);
        Assert.Equal((0, 0, State.Menu), (presses, clicks, UI.CurrentState));

        UI.GetDialog<SettingsDialog>().Init();
        dialog.Init(); // built first, but opened last and so on top
        _game.Host.Run(0.5f);
        _game.Host.Tap(dialog.Claim);
        Assert.Equal((1, 1), (presses, clicks));
    }

    [Fact]
    public void DoubleClickThatClosesAPopupDoesNotStartTheRunBehindIt()
    {
        var popup = UI.PopupController.GetPopupByType(PopupType.PurchaseEnergy)!;
        UI.PopupController.TriggerPopup(popup);
        _game.Host.Run(1);
        DoubleClick(popup.ExitButton, 0.1f);
        Assert.Equal((false, State.Menu), (popup.Active, UI.CurrentState));

        // Tapping the starter itself does start a run, so the State.Menu above was not due to a
        // dead button.
        _game.Host.Tap(UI.LevelStarterButton);
        Assert.Equal(State.InGame, UI.CurrentState);
    }

    [Fact]
    public void RewardAndClaimAreSavedBeforeTheyAreShown()
    {
        string savedWhenShown = "";
        // The handler reads storage at the moment the dialog opens; reading it after the grant
        // would not prove the order.
        Rewards.OnInit += () => savedWhenShown = Preferences.Get(OmbreluxConstants.STORAGE_LOCAL, "");
        // From zero, the grant makes the balance exactly 654321, digits that can be searched for
        // in the saved text.
        _game.SetBalance(CurrencyType.Coin, 0);
        RewardGranter.GrantAndShow(() => RewardGranter.Grant(
            [new(RewardType.Coin, 654321), new(RewardType.Energy, 2)], RewardSource.Unset, claim: () => _game.PlayerData.rangeLevel = 987123));
        Assert.Contains("654321", savedWhenShown);
        Assert.Contains("987123", savedWhenShown);
        Assert.Equal([RewardType.Coin, RewardType.Energy], Rewards.Views.Select(static view => view.RewardType));
    }

    [Fact]
    public void InvalidRewardLeavesTheWholeListUnclaimed()
    {
        (float before, bool isClaimed) = (Diamonds, false);
        // The valid diamond entry comes first, so paying entries one by one before checking them
        // all would leave 5 diamonds behind.
        Assert.Throws<InvalidOperationException>(() =>
            RewardGranter.Grant([new(RewardType.Diamond, 5), new(RewardType.None, 1)], RewardSource.Unset, () => isClaimed = true));
        Assert.Equal((before, false), (Diamonds, isClaimed));
    }

    [Fact]
    public void ScreensAreBuiltWhenFirstShownAndKeepTheirDrawingOrder()
    {
        // Inactive elements are searched too, so a panel that was built and merely hidden would
        // fail here.
        Assert.Null(UI.MainCanvas.FindInTree<LevelEndPanel>(includeInactive: true));
        UI.DialogLocator.ForEach(static dialog => Assert.Fail($"{dialog} is already built."));
        UI.ChangeState(State.LevelSuccess);
        var panel = UI.MainCanvas.FindInTree<LevelEndPanel>()!;
        // Being built late must not put the panel on top: its index has to lie between those of
        // the idle panel and the energy label.
        Assert.InRange(panel.SiblingIndex, UI.IdlePanel.SiblingIndex, UI.GetScreen<EnergyLabel>().SiblingIndex);
    }

    /// <summary>Two clicks within one frame take two fingers: one finger's release is never in the frame of its press.</summary>
    private void DoubleClick(Button button, float secondsApart)
    {
        var host = _game.Host;
        var position = new Vector2(button.WorldPosition.X, button.WorldPosition.Y);
        if (secondsApart == 0)
        {
            host.Press(position, finger: 0);
            host.Press(position, finger: 1);
            // Both presses come before this step and both releases after it, so the two clicks
            // overlap.
            host.Step();
            host.Release(finger: 0);
            host.Release(finger: 1);
        }
        else
        {
            host.Press(position);
            host.Release();
            host.Run(secondsApart);
            host.Press(position);
            host.Release();
        }

        host.Run(0.5f);
    }

    private sealed class GiftDialog : DialogBase
    {
        public GiftDialog()
            : base("GIFT", UIColor.Blue, 800, 600) => Claim = Window.Body.Add(new Kit.Button(UIColor.Green, "CLAIM") { Size = new(400, 150) });

        public Kit.Button Claim { get; }
    }
}

/*
 * Checks the reward dialog, custom reward displays, notifications and tooltips on a host with the
 * managers added, without starting a TestGame. The host is made by a field initialiser, so it
 * exists when the constructor adds the managers and keeps the UIManager. Each test calls Init on
 * the manager itself, which lets the first one try a reward before that call.
 */
using System.Numerics;
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Tests.Ui;

public sealed class RewardDisplayTests : IDisposable
{
    private readonly Host _host = new(new HostOptions());
    private readonly UIManager _manager;

    public RewardDisplayTests()
    {
        TestGame.AddManagers();
        _manager = UIManager.Instance;
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void RewardsAreShownUntilTheScreenIsTapped()
    {
        var dialog = _manager.RewardDisplayController.DefaultRewardDisplayDialog;
        // A reward sent before Init must not open the dialog.
        _manager.RewardDisplayController.DisplayReward(RewardType.Diamond, 5);
        Assert.False(dialog.Active);
        _manager.Init();

        // Both entries are dropped, one for its zero amount and one for its None type, and an
        // empty result opens nothing.
        _manager.RewardDisplayController.DisplayRewards([(RewardType.Coin, 0), (RewardType.None, 3)]);
        Assert.False(dialog.Active);
        _manager.RewardDisplayController.DisplayRewards([(RewardType.Diamond, 50), (RewardType.Coin, 0), (RewardType.PetFood, 3)]);
        Assert.Equal([RewardType.Diamond, RewardType.PetFood], dialog.Views.Select(static view => view.RewardType));
        _host.Run(5);
        Assert.True(dialog.Active);
        _host.Press(new Vector2(540, 100));
        _host.Release();
        _host.Run(0.3f);
        Assert.False(dialog.Active);
        Assert.Empty(dialog.Views);
    }

    [Fact]
    public void ASingleRewardUsesItsRegisteredCustomDisplay()
    {
        _manager.Init();
        var own = new Displayer();
        var late = new Displayer();
        var controller = _manager.RewardDisplayController;
        controller.RegisterCustomRewardDisplay(RewardType.PetFood, own);
        // The type already has a displayer, so this second registration must change nothing.
        controller.RegisterCustomRewardDisplay(RewardType.PetFood, late);
        controller.DisplayRewards([(RewardType.PetFood, 3)]);
        // Of the three calls just the first reaches own: this one forces the default display, and
        // the next holds two rewards.
        controller.DisplayReward(RewardType.PetFood, 4, forceDefaultRewardDisplayer: true);
        controller.DisplayRewards([(RewardType.PetFood, 5), (RewardType.Coin, 5)]);
        Assert.Equal([3f], own.Amounts);
        Assert.Empty(late.Amounts);
    }

    [Fact]
    public void ASixthNotificationReplacesTheOldest()
    {
        _manager.Init();
        var button = _manager.MainCanvas.Add(new Button { Size = new(100), Anchor = Anchor.BottomLeft, Position = new(0, 400) });
        for (int i = 1; i <= 6; i++)
        {
            _manager.NotificationBoxController.DisplayNotification($"{i}", button, NotificationBoxAnchor.Top, 50, 5);
        }

        _host.Run(0.5f);
        var labels = _manager.NotificationBoxController.Children.Cast<NotificationBoxLabel>().ToList();
        Assert.Equal(["2", "3", "4", "5", "6"], labels.Select(static label => label.Text));
        // Half of the button's height of 100, plus the distance of 50 passed to
        // DisplayNotification.
        float bottom = button.WorldPosition.Y + 50 + 50;
        Assert.All(labels, label => Assert.InRange(label.Position.Y - label.Size.Y / 2, bottom, bottom + 20)); // clear of the button
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ATouchAnywhereOrEscapeClosesTheTooltip(bool byKey)
    {
        _manager.Init();
        // The point is 80 from the right and 20 from the top of the 1080 by 1920 area asserted
        // below, so the tooltip has to be kept inside it.
        _manager.TooltipController.DisplayTooltip("Coins", "They buy upgrades.", new(1000, 1900));
        _host.Run(0.4f);
        var tooltip = _manager.TooltipController.FindInTree<RewardTooltip>()!;
        Assert.InRange(tooltip.GetCorner(2).X, 900, 1080);
        Assert.InRange(tooltip.GetCorner(2).Y, 1500, 1920);
        if (byKey)
        {
            _host.Press(Key.Escape);
        }
        else
        {
            _host.Press(new Vector2(100, 100));
            _host.Release();
        }

        _host.Run(0.5f);
        Assert.False(tooltip.Active);
    }

    private sealed class Displayer : IRewardDisplayer
    {
        /// <summary>
        /// Keeps the amounts in call order, so a test can tell which calls were routed here.
        /// </summary>
        public List<float> Amounts { get; } = [];

        public void DisplayReward(
            RewardType rewardType, float changeAmount, List<RewardType>? excludeFromExitParticles, List<RewardType>? includeToExitParticles) =>
            Amounts.Add(changeAmount);
    }
}

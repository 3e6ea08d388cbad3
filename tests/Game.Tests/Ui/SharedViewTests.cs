/*
 * Exercises shared widgets, such as cost buttons, countdowns, reward tracks, card grids and stat
 * views, inside a running game. A test passes a new widget to Show, which adds it to the dialogs'
 * parent and steps one frame, then drives it by tapping, dragging or moving time on, and reads
 * back its text or counters. The test for empty lists opens whole dialogs instead.
 */
using System.Numerics;
using Engine;
using Game.Data;
using Game.Hero;
using Game.Hero.Screens;
using Game.Offers.Screens;
using Game.Progression.Screens;
using Game.Screens;
using Game.Ui;

namespace Game.Tests.Ui;

public sealed class SharedViewTests : IDisposable
{
    private readonly TestGame _game = TestGame.Start(era: 2);

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(1200, true)]
    [InlineData(100, false)]
    public void ACostButtonConfirmsOrOffersTheMissingDiamonds(float diamonds, bool isConfirmed)
    {
        int confirmations = 0;
        var button = Show(new Kit.CostButton(UIColor.Green) { Size = new(500, 150), Confirmed = () => confirmations++ });
        button.SetCost((CurrencyType.Coin, 10), (CurrencyType.Diamond, 1200));
        // Exactly enough coins, so the diamonds alone decide. Setting the balances after SetCost
        // also checks that the button follows later changes.
        _game.SetBalance(CurrencyType.Coin, 10);
        _game.SetBalance(CurrencyType.Diamond, diamonds);
        Assert.Equal(!isConfirmed, button.LooksDisabled);

        _game.Tap(button);
        _game.Wait(0.5f);
        Assert.Equal(isConfirmed ? 1 : 0, confirmations);
        Assert.Equal(!isConfirmed, UIManager.Instance.GetDialog<QuickIAPProductDialog>().Active);
        // The shortfall is 1200 - 100 = 1100, written as 1.1K.
        Assert.Equal(!isConfirmed, _game.VisibleTexts.Exists(static text => text.StartsWith("You need 1.1K")));
    }

    [Fact]
    public void AListWithNothingInItShowsADash()
    {
        foreach (var open in (Action[])
        [
            static () => UIManager.Instance.GetDialog<TalentStatsInfoDialog>().Init(),
            static () => UIManager.Instance.GetDialog<HeroItemInventoryDialog>().Init(HeroItemSlotType.Ring),
        ])
        {
            open();
            _game.Wait(0.5f);
            Assert.Contains("-", _game.VisibleTexts);
            // Closed before the next dialog opens, or its dash could satisfy the next check and
            // Find could meet two dialogs.
            _game.Find<DialogBase>().Exit();
            _game.Wait(0.5f);
        }
    }

    [Fact]
    public void ACountdownShortensItsUnitsAndFinishesOnce()
    {
        int finishes = 0;
        var countdown = Show(new Kit.Countdown { Size = new(400, 80), Finished = () => finishes++ });
        // 51.495 hours are 2 days, 3 hours and 29.7 minutes. The advances below add up: after 48
        // hours 3h 29m are left, after 3 more 29m, and the last hour passes the end.
        countdown.CountFor(TimeSpan.FromHours(51.495));
        Assert.Equal("2d 3h", countdown.Text);
        foreach (var (hours, text) in new[] { (48, "3h "), (3, "29m "), (1, "0m 0s") })
        {
            _game.AdvanceClock(TimeSpan.FromHours(hours));
            _game.Wait(2);
            Assert.StartsWith(text, countdown.Text);
        }

        // Frames went on for two seconds after the end, so a Finished call per frame would have
        // shown here.
        Assert.Equal(1, finishes);
    }

    [Fact]
    public void ATrackOpensAtItsFirstClaimableStepAndReportsTheLaneThatWasTapped()
    {
        List<(int Step, bool IsPremium)> claims = [];
        var track = Show(new RewardTrackView { Size = new(900, 1000), ClaimClicked = (step, isPremium) => claims.Add((step.index, isPremium)) });
        track.Show([.. Enumerable.Range(0, 40).Select(Step)]);
        _game.Wait(0.5f);
        foreach (bool isPremium in new[] { false, true })
        {
            // Single throws unless exactly one active row holds step 25, which proves that the
            // track opened there without being scrolled. Last picks the second of the two premium
            // rewards, so the lane must be reported from there too.
            var lane = track.List.Content.Children.OfType<RewardStepView>().Single(static row => row.Active && row.StepData?.index == 25)
                .RewardContainers.Last(container => container.IsPremium == isPremium);
            _game.Tap(lane.ClaimButton);
        }

        Assert.Equal([(25, false), (25, true)], claims);

        static RewardStepData Step(int index)
        {
            var status = index < 25 ? StepStatus.Claimed : index == 25 ? StepStatus.Claimable : StepStatus.Locked;
            RewardInfo reward = new(RewardType.Diamond, 5);
            return new(index, new() { FreeRewards = [reward], PremiumRewards = [reward, reward] }, status, status);
        }
    }

    [Fact]
    public void AGridRevealsTheCellOfAnyEntry()
    {
        var grid = Show(new Kit.CardGrid<Kit.Text>(4, new(200, 300), static () => new(), static (cell, index) => cell.Text = $"{index}") { Size = new(900, 700) });
        grid.Show(50);
        // Fifty entries in 4 columns make 13 rows, the last holding 48 and 49. The order jumps
        // from the end to the start, the middle and the end again.
        Assert.All([49, 0, 22, 48], index => Assert.Equal($"{index}", grid.Reveal(index)!.Text));
        Assert.Null(grid.Reveal(50));
    }

    [Fact]
    public void AnInterruptedRollEndsOnTheLastValueInTheUsualColour()
    {
        var view = Show(new StatView { Size = new(800, 90) });
        view.Setup(StatType.Damage);
        view.Init(0.1f);
        var color = view.ValueLabel.Color;
        view.ChangeValue(0.9f);
        _game.Wait(0.5f);
        // Half a second in, the roll is still between 0.1 and 0.9, so the next change interrupts
        // it.
        Assert.InRange(view.Value, 0.11f, 0.89f);

        view.ChangeValue(0.2f);
        _game.Wait(2);
        Assert.Equal(("+20%", color), (view.ValueLabel.Text, view.ValueLabel.Color));
    }

    [Fact]
    public void ADraggedModelTurnsAndComesBack()
    {
        var rotator = Show(new Kit.Stage(600, 600)).GetOrAdd<DisplayRotator>();
        _game.Host.Press(Screen.Size / 2);
        for (int i = 1; i <= 5; i++)
        {
            // A frame before each move spreads the drag of 150 to the right over several frames;
            // it must turn the model by a negative angle.
            _game.Host.Step();
            _game.Host.Move(Screen.Size / 2 + new Vector2(30 * i, 0));
        }

        _game.Host.Release();
        _game.Wait(0.2f);
        Assert.InRange(rotator.Turn, -180, -20);
        _game.Wait(2);
        Assert.Equal(0, rotator.Turn, 0.01f);
    }

    private T Show<T>(T view)
        where T : Element
    {
        UIManager.Instance.DialogsParent.Add(view);
        _game.Host.Step();
        return view;
    }
}

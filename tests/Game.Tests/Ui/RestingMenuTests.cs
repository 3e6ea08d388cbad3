using Game.Data;
using Game.Ui;

namespace Game.Tests.Ui;

public sealed class RestingMenuTests
{
    /// <summary>One game per panel, so that the periodic save stays outside the measured frames.</summary>
    [Theory]
    [InlineData(NavigationState.Home)]
    [InlineData(NavigationState.Shop)]
    public void ARestingPanelAllocatesNothingWhileEnergyCountsDown(NavigationState panel)
    {
        using var game = TestGame.Start(timeline: 2, era: 4, level: 7, isPlayedByHand: true);
        game.Wait(1);
        EnergyManager.Instance.EnergyController.DecrementEnergy();
        UIManager.Instance.Navigation.SlideTo(panel);
        game.Wait(6);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int frame = 0; frame < 300; frame++)
        {
            game.Host.Step();
        }

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}

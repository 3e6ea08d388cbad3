using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Tests;

public sealed class TestGameTests
{
    [Fact]
    public void SavedStateRemoteValuesAndClockReachTheGame()
    {
        using var game = TestGame.Start(era: 2, save: data => data.PlayerData.Diamond = 7, remote: new() { ["max_energy"] = "20" });
        Assert.Equal((1, 7, 20), (game.LevelData.eraIndex, game.PlayerData.Diamond, EnergyManager.Instance.EnergyController.MaxEnergy));

        game.AdvanceClock(TimeSpan.FromHours(2));
        game.Restart(closedFor: TimeSpan.FromHours(1));
        var expected = TestGame.StartTime.AddHours(3);
        Assert.Equal((expected.UtcDateTime, expected, expected), (AppManager.Instance.TimeService.GetTimeUtc, Time.UtcNow, Time.LocalNow));
        Assert.Equal(20, EnergyManager.Instance.EnergyController.MaxEnergy);
    }

    [Fact]
    public void UnsavedChangesSurviveACleanRestartButNotAKill()
    {
        using var game = TestGame.Start();
        game.PlayerData.Diamond = 5;
        game.Restart();
        game.PlayerData.Diamond += 1;
        game.RestartAfterKill();
        Assert.Equal(5, game.PlayerData.Diamond);
    }

    [Fact]
    public void TapByTextIgnoresLabelsBehindADialog()
    {
        using var game = TestGame.Start(save: data => data.PlayerData.money = 1000);
        AppManager.Instance.AppManagerUIController.ShowMessage("Title", "Message");
        game.Wait(0.5f);
        Assert.DoesNotContain("Range", game.VisibleTexts);
        game.Tap("OK");
        game.Wait(0.5f);
        game.Tap("Range");
        Assert.True(game.PlayerData.rangeLevel > 1);
    }
}

using Game.Levels.Screens;
using Game.Player;
using Game.Progression;
using Game.Ui;

namespace Game.Tests.Ui;

/// <summary>The game played by hand, which ignores taps on what has just appeared or moved.</summary>
public sealed class QuickTapTests
{
    [Fact]
    public void QuickTapsOnWhatThePlayerSeesAllCount()
    {
        using var game = TestGame.Start(era: 4, isPlayedByHand: true, save: static data => (data.PlayerData.money, data.PlayerData.Diamond) = (1e8f, 1000));
        game.Wait(1);
        List<UpgradeButton> upgrades = [];
        UIManager.Instance.IdlePanel.FindAllInTree(upgrades);
        upgrades.RemoveAll(static button => button.UpgradeType == UpgradeType.Evolve); // three of them make a level
        int[] levels = Levels();
        foreach (var button in upgrades.Concat(upgrades))
        {
            game.Tap(button);
            game.Wait(0.1f);
        }

        Assert.Equal(levels.Select(static level => level + 2), Levels());

        game.Tap("Cards");
        game.Wait(Modal.AppearSeconds);
        game.Tap("1 CARD");
        Assert.Single(CardManager.Instance.SaveController.GetAllCardData());

        int[] Levels() => [.. upgrades.Select(static button => int.Parse(button.LevelText.Split(' ')[1]))];
    }
}

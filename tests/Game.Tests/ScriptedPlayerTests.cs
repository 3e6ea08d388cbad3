using Engine;
using Game.Data;
using Game.Screens;
using Game.Tools;
using Game.Ui;

namespace Game.Tests;

public sealed class ScriptedPlayerTests
{
    [Fact]
    public void TheAutomaticPlayerClosesWhatIsOpenAndComesBackLaterForEnergy()
    {
        using var game = TestGame.Start(era: 2);
        var energy = EnergyManager.Instance.EnergyController;
        while (energy.GetCurrentEnergy() > 0)
        {
            energy.DecrementEnergy();
        }

        UIManager.Instance.PopupController.TriggerPopupByType(PopupType.PurchaseEnergy);
        UIManager.Instance.GetDialog<TimelineShowcaseContainer>().Init();
        var lines = new List<string>();
        var play = game.Host.Run(AutoPlayer.Play(1, lines.Add));
        game.WaitUntil(() => play.IsDone, timeout: 200);

        Assert.StartsWith("day=1 timeline=1 era=2", Assert.Single(lines, static line => line.Contains(" level=")));
        Assert.Equal(20, Time.UtcNow.Hour);
    }

    [Theory]
    [InlineData("log", "Broken icon")]
    [InlineData("balance", "balance is -")]
    [InlineData("dead end", "a way back to the home screen")]
    public void TheMonkeyNoticesFaults(string fault, string expected)
    {
        using var game = TestGame.Start(era: 2);
        var play = game.Host.Run(new Monkey(static _ => { }).Play(1));
        switch (fault)
        {
            case "log":
                Log.Write("Broken icon");
                break;
            case "balance":
                game.PlayerData.Diamond = -100;
                break;
            default:
                Scenes.Add(new Canvas { Order = CanvasOrder.Dialogs, Children = [new Image { Anchor = Anchor.Fill }] });
                break;
        }

        Assert.Contains(expected, Assert.ThrowsAny<Exception>(() => game.WaitUntil(() => play.IsDone, timeout: 300)).Message);
    }

    [Fact]
    public void TheMonkeyNoticesThatTheFirstLevelNeverStarts()
    {
        using var game = TestGame.Start(level: 1);
        var cover = UIManager.Instance.LevelStarterButton.Add(new Element { Anchor = Anchor.Fill, HitTest = HitTestMode.Block });
        cover.Selected += static () => { };
        var play = game.Host.Run(new Monkey(static _ => { }).Play(60));
        Assert.Contains("Only 2 controls", Assert.ThrowsAny<Exception>(() => game.WaitUntil(() => play.IsDone, timeout: 100)).Message);
    }

    [Fact]
    public void TheMonkeyKeepsNoClosedScreenInMemory()
    {
        using var game = TestGame.Start(era: 2);
        game.Host.Run(new Monkey(static _ => { }).Play(100));
        var closed = TapAndClose();
        game.Wait(10);
        GC.Collect();
        Assert.False(closed.IsAlive);

        WeakReference TapAndClose()
        {
            int taps = 0;
            var screen = Scenes.Add(new Canvas { Order = CanvasOrder.Dialogs, Children = [new Button { Anchor = Anchor.Fill, OnClick = () => taps++ }] });
            game.WaitUntil(() => taps > 3);
            screen.Destroy();
            return new(screen);
        }
    }
}

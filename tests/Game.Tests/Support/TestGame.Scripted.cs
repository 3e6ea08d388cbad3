using Engine;
using Game.Data;

namespace Game.Tests;

// Helpers for tests that let a scripted player play.
internal sealed partial class TestGame
{
    /// <summary>Boots a game in which every feature is open and has something to spend.</summary>
    public static TestGame StartLate(Dictionary<string, string>? remote = null, int seed = 1, bool logsDebugLines = true) =>
        Start(level: 3, era: 2, timeline: 6, remote: remote, seed: seed, logsDebugLines: logsDebugLines, save: static data => data.HeroesData.UnlockHero())
            .Prepare(static game => game.FillBalances());

    /// <summary>Gives enough of everything to use each feature a few times; a scripted player spends all that it has.</summary>
    public void FillBalances()
    {
        foreach (var currency in CurrencyManager.Instance.Currencies.Keys)
        {
            SetBalance(currency, currency switch
            {
                CurrencyType.Coin or CurrencyType.Diamond => 5000,
                CurrencyType.BattleTicket or CurrencyType.DungeonTicket or CurrencyType.TowerTicket => 1,
                CurrencyType.Pickaxe or CurrencyType.Drill or CurrencyType.Dynamite or CurrencyType.CardPack => 3,
                _ => 40,
            });
        }
    }

    /// <summary>Runs a script to its end and fails if it throws. The default limit of four hours of game time catches a script that goes in circles.</summary>
    public void Play(IEnumerator<Wait> script, float timeout = 4 * 3600)
    {
        var routine = Host.Run(script);
        WaitUntil(() => routine.IsDone, timeout);
        Assert.Null(routine.Error);
    }

    /// <summary>Closes the game as a player would, and starts it with other remote values.</summary>
    public void RestartWith(Dictionary<string, string> remote)
    {
        Preferences.Delete(OmbreluxConstants.REMOTE_CONFIG_FILE); // cached keys would outlive the new values
        SetRemote(remote);
        Restart();
    }
}

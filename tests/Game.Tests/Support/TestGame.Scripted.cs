using Engine;
using Game.Integration;
using Game.Tools;

namespace Game.Tests;

// Helpers for tests that let a scripted player play.
internal sealed partial class TestGame
{
    /// <summary>Boots a game in which every feature is open and every currency is plentiful.</summary>
    public static TestGame StartLate(Dictionary<string, string>? remote = null, int seed = 1) =>
        Start(level: 3, era: 2, timeline: 6, remote: remote, seed: seed).Prepare(static _ => LateGame.FillBalances());

    /// <summary>Runs a script to its end. Scripts have time-outs of their own.</summary>
    public void Play(IEnumerator<Wait> script)
    {
        var routine = Host.Run(script);
        WaitUntil(() => routine.IsDone, float.MaxValue);
    }

    /// <summary>Closes the game as a player would, and starts it with other remote values.</summary>
    public void RestartWith(Dictionary<string, string> remote)
    {
        Preferences.Delete(OmbreluxConstants.REMOTE_CONFIG_FILE); // cached keys would outlive the new values
        SetRemote(remote);
        Restart();
    }
}

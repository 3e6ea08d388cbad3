using Engine;
using Game.Debugging.Screens;

namespace Game.Tools;

internal sealed class DebugPages : IGalleryPages
{
    public IEnumerable<GalleryPage> Pages =>
    [
        Console("level", "*Level"),
        Console("currency", "*Currency"),
        Console("folded", "Logging"),
        Console("log", "Stats", "Stats", "LogAllStats", "LogPlayerRating"),
        Console("restart", "*Data", "ResetPlayerData"),
    ];

    /// <summary>Opens the console at a category and taps the named options.</summary>
    private static GalleryPage Console(string name, string category, params string[] options) => new("debug-" + name)
    {
        Remote = new() { ["debugger_enabled"] = "true" },
        Script = () => Open(category, options),
        Ready = GalleryPage.Shows<DebugPanel>,
    };

    private static IEnumerator<Wait> Open(string category, string[] options)
    {
        Host.Current.Press(Key.F1);
        Host.Current.Release(Key.F1);
        yield return Wait.For(Bot.Tap(category));
        foreach (string option in options)
        {
            List<OptionRow> rows = [];
            Scenes.Find<DebugPanel>()!.FindAllInTree(rows);
            yield return Wait.For(Bot.Tap(rows.First(row => row.Name == option).FindInTree<Button>()!));
        }
    }
}

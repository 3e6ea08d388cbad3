using Engine;
using Game.Core;
using Game.Debugging.Screens;
using Game.Ui;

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
        new("debug-atlas-showcase") { Standalone = Showcase, Open = static () => Scenes.Find<ShowcaseManager>()!.SetupShowcase() },
    ];

    /// <summary>The cells of the icon atlas, with the software cursor.</summary>
    private static SceneObject Showcase()
    {
        var hand = Assets.Get<Sprite>("hand");
        var quad = new Model("Atlas cell", [Corner(0, 0), Corner(1, 0), Corner(1, 1), Corner(0, 1)], [0, 1, 2, 0, 2, 3]) { Texture = hand.Texture };
        var showcase = new ShowcaseManager(() => new SceneObject { Components = [new ModelView { Model = quad }] }) { ObjectOffset = 1.1f };
        return new SceneObject { Children = [new Camera { OrthographicHeight = 9, LocalPosition = new(0, 0, -10) }, showcase, new CursorManager(hand)] };

        static ModelVertex Corner(int x, int y) => new(new(x - 0.5f, y - 0.5f, 0), Color.White.Packed, 0, new(x / 16f, (1 - y) / 16f));
    }

    /// <summary>Opens the console at a category and taps the named options.</summary>
    private static GalleryPage Console(string name, string category, params string[] options) => new("debug-" + name)
    {
        Remote = new() { ["debugger_enabled"] = "true" },
        Script = () => Open(category, options),
        Ready = GalleryPage.Shows<DebugPanel>,
    };

    /// <summary>Scrolls the category's button into view.</summary>
    private static bool Reveal(string category)
    {
        List<Kit.Button> buttons = [];
        Scenes.Find<DebugPanel>()?.FindAllInTree(buttons);
        var button = buttons.Find(button => button.Text == category);
        button?.FindInParents<ScrollView>()?.FocusOnItem(button);
        return Bot.CanTap(button);
    }

    private static IEnumerator<Wait> Open(string category, string[] options)
    {
        Host.Current.Press(Key.F1);
        Host.Current.Release(Key.F1);
        yield return Wait.For(Bot.WaitFor(() => Reveal(category), $"the category {category}"));
        yield return Wait.For(Bot.Tap(category));
        foreach (string option in options)
        {
            List<OptionRow> rows = [];
            Scenes.Find<DebugPanel>()!.FindAllInTree(rows);
            yield return Wait.For(Bot.Tap(rows.First(row => row.Name == option).FindInTree<Button>()!));
        }
    }
}

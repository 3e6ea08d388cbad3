using Engine;

namespace Game;

/// <summary>Every screen, dialog and road object alone, to be looked at. Each feature adds its pages.</summary>
public static class Gallery
{
    /// <summary>What a page shows, by its name, such as <c>hero-inspect</c>. The things are made when the page is opened.</summary>
    public static SortedDictionary<string, Func<SceneObject>> Pages { get; } = new(StringComparer.Ordinal)
    {
        ["kit"] = GalleryKit.Parts,
        ["kit-window"] = GalleryKit.Window,
    };

    /// <summary>Show one page in a scene of its own.</summary>
    public static void Open(string page) => Scenes.Load(new PageScene(Pages[page]));

    private sealed class PageScene(Func<SceneObject> make) : Scene
    {
        protected override void Build() => Scenes.Add(make());
    }
}

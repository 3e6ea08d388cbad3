/*
 * Keeps a table from page name to a factory, and opens one page by wrapping its factory in a
 * scene. Small parts stand on a canvas or a backdrop, while states of the game such as home or run
 * are reached through GalleryGame with an era and a level. Names are compared ordinally, so case
 * counts, and the pages are listed in that order and not as written here. Open indexes the table
 * directly, so an unknown name throws KeyNotFoundException before a scene is loaded.
 */
using Engine;

namespace Game;

/// <summary>Every screen, dialog and road object alone, to be looked at. Each feature adds its pages.</summary>
public static class Gallery
{
    /// <summary>What a page shows, by its name, such as <c>hero-inspect</c>. The things are made when the page is opened.</summary>
    public static SortedDictionary<string, Func<SceneObject>> Pages { get; } = new(StringComparer.Ordinal)
    {
        ["effects"] = GalleryWorld.Effects,
        ["models"] = GalleryWorld.Models,
        ["clips"] = GalleryWorld.Clips,
        ["sample-home"] = static () => new GalleryBackdrop(new SampleHome()),
        ["sample-cards"] = static () => new Canvas { Children = [new SampleCards()] },
        ["sample-energy"] = static () => new GalleryBackdrop(new SampleHome(), new SampleEnergy()),
        ["elements"] = GalleryElements.Controls,
        ["layouts"] = GalleryElements.Layouts,
        ["texts"] = GalleryTexts.Page,
        ["tweens"] = GalleryTweens.Page,
        ["flying-coins"] = static () => new GalleryParticles(),
        ["kit"] = GalleryKit.Parts,
        ["rewards"] = GalleryNotes.Rewards,
        ["notifications"] = GalleryNotes.Notifications,
        ["tooltip"] = GalleryNotes.Tooltip,
        ["purchase-energy"] = static () => GalleryNotes.Popup(static () => new PurchaseEnergyPopup()),
        ["revive"] = static () => GalleryNotes.Popup(static () => new RevivePopup()),
        ["home"] = static () => new GalleryGame(State.Menu, era: 1, level: 6),
        ["run"] = static () => new GalleryGame(State.InGame, era: 1, level: 6),
        ["level-end"] = static () => new GalleryGame(State.LevelSuccess, era: 3, level: 6),
        ["era-unlocked"] = static () => new GalleryGame(State.EraUnlock, era: 2, level: 0),
        ["timeline-unlocked"] = static () => new GalleryGame(State.TimelineUnlock, era: 0, level: 0, timeline: 1),
        ["rewarded-video"] = static () => GalleryVideos.Press(isFree: false),
        ["rewarded-free"] = static () => GalleryVideos.Press(isFree: true),
        ["rewarded-buttons"] = static () => GalleryVideos.Buttons(used: 0),
        ["rewarded-buttons-used"] = static () => GalleryVideos.Buttons(used: 1),
        ["rewarded-buttons-closed"] = static () => GalleryVideos.Buttons(used: 9),
        ["no-video"] = GalleryVideos.NotReady,
        ["loading"] = static () => new SceneObject { Components = [new PageAction(static () => LoadingPanel.Instance.ShowLoadingPanel())] },
        ["app-info"] = static () => new SceneObject
        {
            Components = [new PageAction(static () => AppManager.Instance.AppManagerUIController.ShowNoInternetConnectionDialog())],
        },
        ["settings"] = static () => new GalleryBackdrop(new SampleHome(), new SettingsDialog { RestoreRequested = static () => { } }),
        ["loading-failed"] = static () => new SceneObject
        {
            Components = [new PageAction(static () => LoadingPanel.Instance.ShowFailure(new InvalidDataException("tables/eras.json: Rows[0].Look is missing")))],
        },
    };

    /// <summary>Show one page in a scene of its own.</summary>
    public static void Open(string page) => Scenes.Load(new PageScene(Pages[page]));

    /// <summary>
    /// Holds the factory and not its product, so nothing of the page exists until Build runs.
    /// Opening a page twice makes two scenes, and each calls the factory anew. A page may therefore
    /// change what it has made without spoiling the next visit, but what it changes in singletons
    /// such as LoadingPanel outlives this object.
    /// </summary>
    private sealed class PageScene(Func<SceneObject> make) : Scene
    {
        /// <summary>
        /// The factory runs here, inside the new scene's build, so an exception in a page's
        /// constructor surfaces at this call and not in Open.
        /// </summary>
        protected override void Build() => Scenes.Add(make());
    }
}

/*
 * Maps page names to factories and shows the chosen one in a new scene. Pages of plain parts build
 * their objects directly; the others start the game through GalleryGame and hand it a Then action,
 * which runs once the wanted state is reached. AtHome is the short form for those that need only
 * the menu. Names are compared ordinally, so case counts, and an unknown one makes Open throw
 * KeyNotFoundException before any scene is loaded.
 */
using Engine;

namespace Game;

/// <summary>Every screen, dialog and road object alone, to be looked at. Each feature adds its pages.</summary>
public static class Gallery
{
    /// <summary>What a page shows, by its name, such as <c>hero-inspect</c>. The things are made when the page is opened.</summary>
    public static SortedDictionary<string, Func<SceneObject>> Pages { get; } = new(StringComparer.Ordinal)
    {
        ["models"] = GalleryWorld.Models,
        ["clips"] = GalleryWorld.Clips,
        ["effects"] = GalleryWorld.Effects,
        ["kit"] = GalleryKit.Parts,
        ["elements"] = GalleryElements.Controls,
        ["layouts"] = GalleryElements.Layouts,
        ["tiles"] = static () => new GalleryTiles(),
        ["texts"] = GalleryTexts.Page,
        ["tweens"] = GalleryTweens.Page,
        ["sample-home"] = static () => new GalleryGame(State.Menu, era: 3) { Then = SampleHome.Open },
        ["sample-cards"] = static () => new Canvas { Children = [new SampleCards()] },
        ["sample-card"] = static () => new Canvas { Children = [new SampleCards { Opened = 1 }] },
        ["home"] = static () => new GalleryGame(State.Menu),
        ["road-gifts"] = static () => new GalleryGame(State.InGame, era: 4) { Then = GalleryRoad.Gifts },
        ["road-hindrances"] = static () => new GalleryGame(State.InGame, era: 4) { Then = GalleryRoad.Hindrances },
        ["road-gate"] = static () => new GalleryGame(State.InGame, era: 4) { Then = GalleryRoad.Gate },
        ["run"] = static () => new GalleryGame(State.InGame),
        ["level-end"] = static () => new GalleryGame(State.LevelSuccess, era: 3),
        ["era-unlocked"] = static () => new GalleryGame(State.EraUnlock, era: 2, level: 1),
        ["timeline-unlocked"] = static () => new GalleryGame(State.TimelineUnlock, era: 0, level: 1, timeline: 1),
        ["revive"] = static () => new GalleryGame(State.InGame) { Then = GalleryNotes.Revive },
        ["purchase-energy"] = AtHome(static () => UIManager.Instance.PopupController.TriggerPopupByType(PopupType.PurchaseEnergy)),
        ["settings"] = AtHome(GalleryNotes.Settings),
        ["rewards"] = AtHome(GalleryNotes.Rewards),
        ["flights"] = AtHome(GalleryNotes.Flights),
        ["notifications"] = AtHome(GalleryNotes.Notifications),
        ["tooltip"] = AtHome(static () => UIManager.Instance.TooltipController.DisplayTooltip(new RewardInfo(RewardType.IdleUpgradeToken, 1), new(950, 900))),
        ["rewarded-video"] = AtHome(static () => GalleryVideos.Press(isFree: false)),
        ["rewarded-free"] = AtHome(static () => GalleryVideos.Press(isFree: true)),
        ["rewarded-buttons"] = AtHome(static () => GalleryVideos.Buttons(used: 0)),
        ["rewarded-buttons-used"] = AtHome(static () => GalleryVideos.Buttons(used: 1)),
        ["rewarded-buttons-closed"] = AtHome(static () => GalleryVideos.Buttons(used: 9)),
        ["no-video"] = AtHome(static () => new RewardedAdUIManager().ShowAdsNotReadyText()),
        ["no-network"] = AtHome(static () => AppManager.Instance.AppManagerUIController.ShowNoInternetConnectionDialog()),
        ["loading"] = AtHome(static () => LoadingPanel.Instance.ShowLoadingPanel()),
        ["loading-failed"] = AtHome(static () => LoadingPanel.Instance.ShowFailure(new InvalidDataException("tables/eras.json: Rows[0].Look is missing"))),
    };

    /// <summary>Show one page in a scene of its own.</summary>
    public static void Open(string page) => Scenes.Load(new PageScene(Pages[page]));

    /// <summary>
    /// Wraps an action in a factory without running either. For the settings page,
    /// GalleryNotes.Settings is only stored when the table is filled; opening the page makes the
    /// GalleryGame, and the dialog comes up after the game has reached its menu. Actions that use
    /// UIManager or other singletons of the game need this delay, since those may not be there when
    /// the page is opened.
    /// </summary>
    private static Func<SceneObject> AtHome(Action then) => () => new GalleryGame(State.Menu) { Then = then };

    /// <summary>
    /// Carries the factory until the scene is built, so each opening gets objects of its own and
    /// filling the table costs no scene objects.
    /// </summary>
    private sealed class PageScene(Func<SceneObject> make) : Scene
    {
        /// <summary>
        /// For the GalleryGame pages this adds only the starter object; the game itself is loaded
        /// later, from that object's first frame.
        /// </summary>
        protected override void Build() => Scenes.Add(make());
    }
}

using Engine;

namespace Game.Tools;

/// <summary>
/// One screen, dialog or road object in one state. The game boots to the home screen with <see cref="Save"/> and <see cref="Remote"/>,
/// then <see cref="Open"/> and <see cref="Script"/> run. The page is captured <see cref="SettleSeconds"/> after <see cref="Ready"/> turns true.
/// </summary>
/// <param name="Name">Also the screenshot's file name: <c>feature-screen[-state]</c>.</param>
public sealed record GalleryPage(string Name)
{
    /// <summary>The player's progress; all three count from 1.</summary>
    public (int Timeline, int Era, int Level) Progress { get; init; } = (1, 2, 7);

    /// <summary>Edits the saved game before the boot. The save already holds <see cref="Progress"/>, a few coins and some upgrades.</summary>
    public Action<GallerySave>? Save { get; init; }

    /// <summary>Remote configuration values by key.</summary>
    public Dictionary<string, string> Remote { get; init; } = [];

    /// <summary>Builds a scene to show without booting the game, for pages that need no managers.</summary>
    public Func<SceneObject>? Standalone { get; init; }

    public Action? Open { get; init; }

    /// <summary>A coroutine that runs after <see cref="Open"/>, for pages that take several steps to reach.</summary>
    public Func<IEnumerator<Wait>>? Script { get; init; }

    /// <summary>True while the page shows its subject. The capture fails if this never turns true, or is false again after settling.</summary>
    public Func<bool> Ready { get; init; } = static () => true;

    /// <summary>Time for opening animations to finish.</summary>
    public float SettleSeconds { get; init; } = 1;

    /// <summary>Part of an error message that the page provokes on purpose. Any other logged error fails the capture.</summary>
    public string? ExpectedError { get; init; }

    /// <summary>A <see cref="Ready"/> condition: an active <typeparamref name="T"/> is in the scene.</summary>
    public static bool Shows<T>()
        where T : class =>
        Scenes.Find<T>() != null;
}

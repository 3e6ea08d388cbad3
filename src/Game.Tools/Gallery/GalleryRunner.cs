using System.Text.Json;
using Engine;
using Game.App;
using Game.Integration;
using Game.Ui;

namespace Game.Tools;

/// <summary>Shows a gallery page on a fresh host.</summary>
public static class GalleryRunner
{
    private const float TimeoutSeconds = 30;

    /// <summary>Opens the page and steps the host until the page is ready, then calls <paramref name="capture"/>.</summary>
    /// <returns>The exceptions thrown and errors logged on the way; empty on success.</returns>
    public static List<string> Capture(Host host, GalleryPage page, Action capture)
    {
        var errors = new List<string>();
        var previousLog = Log.Sink;
        Log.Sink = line =>
        {
            if (IsError(line, page))
            {
                errors.Add(line.Text);
            }
        };
        try
        {
            var opening = host.Run(Open(page));
            RunUntil(host, () => opening.IsDone, "did not finish opening");
            if (opening.Error is { } error)
            {
                return [.. errors, error.ToString()];
            }

            RunUntil(host, page.Ready, "did not become ready");
            host.Run(page.SettleSeconds);
            if (!page.Ready())
            {
                errors.Add($"The page is no longer ready after settling for {page.SettleSeconds} s.");
            }

            capture();
        }
        catch (Exception exception)
        {
            errors.Add(exception.ToString());
        }
        finally
        {
            Log.Sink = previousLog;
        }

        return errors;
    }

    /// <summary>Boots the game or builds the standalone scene, then runs the page's opening steps.</summary>
    public static IEnumerator<Wait> Open(GalleryPage page)
    {
        yield return page.Standalone is { } build ? Wait.For(Scenes.Load(new StandaloneScene(build))) : Wait.For(Boot(page));
        page.Open?.Invoke();
        if (page.Script != null)
        {
            yield return Wait.For(page.Script());
        }
    }

    private static IEnumerator<Wait> Boot(GalleryPage page)
    {
        ConfigurationManager.RegisterSettings(); // a page's saved game may depend on them
        var save = new GallerySave(page.Progress);
        page.Save?.Invoke(save);
        save.Store();
        if (page.Remote.Count > 0)
        {
            var remote = new { tag = "gallery", data = new { keys = page.Remote.Keys, values = page.Remote.Values } };
            Host.Current.Options.Store.Write(LocalPublisherBackend.RemoteConfigFile, JsonSerializer.Serialize(remote));
        }

        GameProgram.Start(Host.Current);
        yield return Wait.Until(static () => Scenes.Find<UIManager>() != null);
        UIManager.Instance.PopupController.ShowsOffers = false;
        yield return Wait.Until(static () => AutoPlayer.IsAtHome() && Scenes.Find<LoadingView>() == null);
    }

    private static void RunUntil(Host host, Func<bool> condition, string failure)
    {
        double deadline = Time.Real + TimeoutSeconds;
        host.RunUntil(() => condition() || (Time.Real > deadline ? throw new TimeoutException($"The page {failure} within {TimeoutSeconds} s.") : false), float.MaxValue);
    }

    private static bool IsError(LogLine line, GalleryPage page) =>
        !line.IsTrace && !(page.ExpectedError is { } expected && line.Text.Contains(expected, StringComparison.Ordinal));

    private sealed class StandaloneScene(Func<SceneObject> build) : Scene
    {
        protected override void Build() => Scenes.Add(build());
    }
}

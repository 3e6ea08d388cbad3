using System.Runtime.ExceptionServices;
using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;

namespace Game.App;

/// <summary>The game's startup and shutdown entry points.</summary>
public static class GameProgram
{
    private const int ShutdownTimeoutMilliseconds = 1000;

    /// <summary>Makes the features known to the base, which can't see them. Every program calls this first, and once.</summary>
    public static void Register() => ReflectionUtils.Register(typeof(GameProgram).Assembly);

    /// <summary>Loads the boot scene. The caller then runs the host's loop.</summary>
    public static void Start(Host host) => Scenes.Load(new BootScene());

    /// <summary>
    /// Call after the window closes. Saves the game, waits briefly for in-flight requests, which are never resent, and saves the pending ones.
    /// </summary>
    public static void Stop(Host host)
    {
        if (DataManager.Exists && DataManager.Instance.IsLoaded)
        {
            DataManager.Instance.Save(); // a window that is closed without the focus has not just saved
        }

        Preferences.Flush();
        long end = Environment.TickCount64 + ShutdownTimeoutMilliseconds;
        while (OmbreluxCore.Instance is { IsSending: true } && Environment.TickCount64 < end)
        {
            host.Step();
            Thread.Sleep(2);
        }

        OmbreluxCore.Instance?.SavePendingRequests();
    }

    /// <summary>Call after <see cref="Stop"/>, so that a run that failed to start or to save does not end as a success.</summary>
    public static void ThrowIfFailed(Host host)
    {
        if (Scenes.Find<LoadingPanel>()?.Failure is { } failure)
        {
            ExceptionDispatchInfo.Throw(failure);
        }

        if (!host.Options.Store.Flush())
        {
            throw new UserFacingException("The latest progress could not be saved: free some disk space, or make the folder of the saved game writable.");
        }
    }
}

using Engine;

namespace Game;

/// <summary>Where the program enters the game, and leaves it.</summary>
public static class GameProgram
{
    private const int FarewellMilliseconds = 1000;

    /// <summary>
    /// Read and write an empty saved game while the window opens: the first time costs a tenth of the whole start, for all that has to be compiled.
    /// </summary>
    public static void Prepare() => Task.Run(static () => VaskDB.CanRead(SavedGameJson.Write(new VaskDB())));

    /// <summary>Show the first scene. The host steps from then on.</summary>
    public static void Start(Host host) => Scenes.Load(new BootScene());

    /// <summary>The window is closed. What is on its way to the publisher gets a moment to arrive: nobody sends it again.</summary>
    public static void Stop(Host host)
    {
        long end = Environment.TickCount64 + FarewellMilliseconds;
        while (OmbreluxCore.Instance is { IsSending: true } && Environment.TickCount64 < end)
        {
            host.Step();
            Thread.Sleep(2);
        }

        OmbreluxCore.Instance?.KeepUnsent();
    }
}

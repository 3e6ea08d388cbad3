using System.Collections.Concurrent;
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.App;

/// <summary>
/// Prepares the serializers and the reflection caches on other cores while the window opens; that work is half of a cold boot.
/// Results are discarded: the boot reads everything again.
/// </summary>
public static class BootWarmUp
{
    private const int Workers = 3;

    /// <summary>Needs no host. An error is logged, because it would otherwise only show as a slower start.</summary>
    public static Task Start(string contentFolder)
    {
        var classes = new Lazy<ConcurrentQueue<(Type Type, WarmUpAttribute Attribute)>>(static () => new(ReflectionUtils.FindMarked<WarmUpAttribute>()));
        return Task.WhenAll(
        [
            Run(static () => SavedGameJson.Read<LevelData>(SavedGameJson.Write(new LevelData()))), // one section prepares most of the code
            Run(static () => _ = UICatalog.Screens),
            .. Enumerable.Repeat(() => Read(classes.Value, contentFolder), Workers).Select(Run),
        ]);
    }

    private static Task Run(Action work) => Task.Run(() =>
    {
        try
        {
            work();
        }
        catch (Exception exception)
        {
            Log.Write($"The warm-up failed: {exception}");
        }
    });

    private static void Read(ConcurrentQueue<(Type Type, WarmUpAttribute Attribute)> classes, string contentFolder)
    {
        while (classes.TryDequeue(out var next))
        {
            if (next.Attribute.Table == "")
            {
                FlatJson.WarmUp(next.Type);
            }
            else
            {
                Tables.WarmUp(contentFolder, next.Type, next.Attribute.Table);
            }
        }
    }
}

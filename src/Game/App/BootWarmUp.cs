using System.Collections.Concurrent;
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.App;

/// <summary>
/// Prepares the serializers and the reflection caches on other cores while the window opens; that work is half of a cold boot.
/// Results and errors are discarded: the boot reads everything again, and reports what is wrong.
/// </summary>
public static class BootWarmUp
{
    private const int Workers = 3;

    public static void Start(string contentFolder)
    {
        Task.Run(() =>
        {
            var classes = new ConcurrentQueue<(Type Type, WarmUpAttribute Attribute)>(ReflectionUtils.FindMarked<WarmUpAttribute>());
            for (int i = 0; i < Workers; i++)
            {
                Task.Run(() => Read(classes, contentFolder));
            }

            _ = UICatalog.Screens;
        });
    }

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

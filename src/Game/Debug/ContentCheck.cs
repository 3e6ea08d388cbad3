using System.Reflection;
using System.Text.Json;
using Engine;

namespace Game;

/// <summary>Reads all of the content and names every mistake in it, before a player finds it.</summary>
public static class ContentCheck
{
    /// <summary>Rules that span several files. Each gives the mistakes it found, naming file and field.</summary>
    public static List<Func<IEnumerable<string>>> Rules { get; } = [DataContentRules.Check, LevelContentRules.Check, AdContentRules.Check];

    public static IEnumerable<string> Run() =>
        [.. Assets<Model>(), .. Assets<Effect>(), .. Assets<Sound>(), .. Assets<Font>(), .. Icons(), .. TableFiles(), .. Tables(), .. Rules.SelectMany(rule => rule())];

    private static IEnumerable<string> Assets<T>()
        where T : class =>
        Engine.Assets.NamesOf<T>().Select(name => MistakeOf(() => Engine.Assets.Get<T>(name))).OfType<string>();

    private static IEnumerable<string> Icons() => MistakeOf(() => _ = Sprite.White) is { } mistake ? [mistake] : [];

    /// <summary>Every table has to be sound JSON, whoever reads it.</summary>
    private static IEnumerable<string> TableFiles()
    {
        string folder = Path.Combine(Host.Current.Options.Content, "tables");
        var options = new JsonDocumentOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };
        foreach (string file in Directory.Exists(folder) ? Directory.EnumerateFiles(folder, "*.json", SearchOption.AllDirectories) : [])
        {
            if (MistakeOf(() => JsonDocument.Parse(File.ReadAllText(file), options).Dispose()) is { } mistake)
            {
                yield return $"tables/{Path.GetRelativePath(folder, file)}: {mistake}";
            }
        }
    }

    /// <summary>Tables that the game shares are read where their class offers them, so that also their references are checked.</summary>
    private static IEnumerable<string> Tables()
    {
        foreach (var type in typeof(ContentCheck).Assembly.GetTypes())
        {
            if (typeof(SceneItem).IsAssignableFrom(type) || type.IsGenericTypeDefinition || type.GetConstructor([]) == null)
            {
                continue;
            }

            var shared = type.GetProperty("Instance", type) ?? type.GetProperty("Current", type);
            if (shared?.GetMethod is { IsStatic: true } && MistakeOf(() => shared.GetValue(null)) is { } mistake)
            {
                yield return mistake;
            }
        }
    }

    private static string? MistakeOf(Action read)
    {
        try
        {
            read();
            return null;
        }
        catch (TargetInvocationException problem) when (problem.InnerException != null)
        {
            return problem.InnerException.Message;
        }
        catch (Exception problem)
        {
            return problem.Message;
        }
    }
}

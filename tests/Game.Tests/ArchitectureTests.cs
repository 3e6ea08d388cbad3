using System.Reflection;
using Engine;
using Game.App;
using NetArchTest.Rules;

namespace Game.Tests;

public sealed class ArchitectureTests
{
    private const string ScreenNamespaces = @"^Game\.(Ui|\w+\.Screens)(\.|$)";

    [Fact]
    public void TheEngineKnowsNothingOfTheGame()
    {
        var result = Types.InAssembly(typeof(Host).Assembly).ShouldNot().HaveDependencyOnAny("Game", "Vask").GetResult();
        Assert.Empty(result.FailingTypes.Select(static type => type.FullName));
    }

    /// <summary>Each feature's test folder may hold a ScreenUsers.txt that names its exceptions, one <c>Type: reason</c> per line.</summary>
    [Fact]
    public void OnlyTheListedRulesDependOnScreens()
    {
        var game = typeof(GameProgram).Assembly;
        string[] screens = [.. Types.InAssembly(game).That().ResideInNamespaceMatching(ScreenNamespaces).GetTypes().Select(static type => type.FullName)];
        var actual = Types.InAssembly(game).That()
            .ResideInNamespace("Game").And().DoNotResideInNamespace("Game.App").And().DoNotResideInNamespaceMatching(ScreenNamespaces)
            .And().HaveDependencyOnAny(screens)
            .GetTypes().Select(static type => OutermostName(type.ReflectionType)).ToHashSet();
        var listed = Directory.EnumerateFiles(AppContext.BaseDirectory, "ScreenUsers.txt", SearchOption.AllDirectories)
            .SelectMany(File.ReadLines).Where(static line => line.Length > 0).Select(static line => line.Split(':')[0]).ToHashSet();

        Assert.True(actual.IsSubsetOf(listed), "These rules depend on screens: " + string.Join(", ", actual.Except(listed)));
        Assert.True(listed.IsSubsetOf(actual), "These exceptions are no longer needed: " + string.Join(", ", listed.Except(actual)));
    }

    /// <summary>Games run side by side on different threads, so a static variable would mix them up. Use <see cref="HostEvent{T}"/> or <see cref="PerHost{T}"/>.</summary>
    [Fact]
    public void StateBelongsToTheHost()
    {
        string[] allowed = ["Host._slotCount", "DebuggerController.<IsAlwaysEnabled>k__BackingField"];
        var variables = typeof(ArchitectureTests).Assembly.GetReferencedAssemblies()
            .Where(static name => name.Name!.StartsWith("Engine", StringComparison.Ordinal) || name.Name.StartsWith("Game", StringComparison.Ordinal))
            .SelectMany(static name => Assembly.Load(name).GetTypes())
            .Where(static type => !type.Name.StartsWith('<')) // the compiler's caches of delegates
            .SelectMany(static type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            .Where(static field => field is { IsInitOnly: false, IsLiteral: false } && !field.IsDefined(typeof(ThreadStaticAttribute)))
            .Select(static field => $"{field.DeclaringType!.Name}.{field.Name}");
        Assert.Equal(allowed.Order(), variables.Order());
    }

    private static string OutermostName(Type type) => type.DeclaringType is { } outer ? OutermostName(outer) : type.Name.Split('`')[0];
}

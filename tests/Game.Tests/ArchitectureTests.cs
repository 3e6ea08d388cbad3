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

    private static string OutermostName(Type type) => type.DeclaringType is { } outer ? OutermostName(outer) : type.Name.Split('`')[0];
}

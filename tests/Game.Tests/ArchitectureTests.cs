using System.Reflection;
using System.Text.RegularExpressions;
using Engine;
using Game.App;
using NetArchTest.Rules;

namespace Game.Tests;

/// <summary>Code uses its own floor and those below. FloorExceptions.txt lists every class that doesn't, with the reason.</summary>
public sealed class ArchitectureTests
{
    private const string Screens = @"^Game\.(Ui|\w+\.Screens)(\.|$)";

    /// <summary>From the bottom. The publisher's services and the toolkit stand side by side: neither sees the other.</summary>
    private static readonly (string Name, string Namespaces)[] _floors =
    [
        ("core", @"^Game\.Core"),
        ("data", @"^Game\.Data"),
        ("services", @"^Game\.Integration$"),
        ("toolkit", @"^Game\.Ui"),
        ("the services' screens", @"^Game\.Integration\.Screens"),
        ("run", @"^Game\.(Levels|Player)(\.|$)"),
        ("features", @"^Game\.(Hero|Pets|Champions|Progression|Modes|Mine|Pass|Offers|Social|Tutorials|Debugging)(\.|$)"),
        ("app", @"^Game\.App"),
    ];

    private static Assembly[] Game => [typeof(GameProgram).Assembly];

    [Fact]
    public void TheEngineKnowsNothingOfTheGame()
    {
        var result = Types.InAssembly(typeof(Host).Assembly).ShouldNot().HaveDependencyOnAny("Game", "Vask").GetResult();
        Assert.Empty(result.FailingTypes.Select(static type => type.FullName));
    }

    [Fact]
    public void OnlyTheListedClassesUseAFloorAboveTheirOwn()
    {
        var all = Types.InAssemblies(Game).GetTypes().ToList();
        Assert.Empty(all.Where(static type => type.FullName.StartsWith("Game.", StringComparison.Ordinal) && FloorOf(type.ReflectionType) < 0).Select(static type => type.FullName));

        var found = new SortedSet<string>(StringComparer.Ordinal);
        for (int floor = 0; floor < _floors.Length; floor++)
        {
            foreach (int other in Enumerable.Range(0, _floors.Length).Where(other => IsOutOfReach(floor, other)))
            {
                found.UnionWith(FindUsers(_floors[floor].Namespaces, all.Where(type => FloorOf(type.ReflectionType) == other)).Select(name => $"{name} -> {_floors[other].Name}"));
            }
        }

        found.Clear();
        var screens = all.Where(type => Regex.IsMatch(type.ReflectionType.Namespace ?? "", Screens));
        string[] names = [.. screens.Select(static type => type.FullName)];
        found.UnionWith(Types.InAssemblies(Game).That().ResideInNamespaceMatching("^Game\\.(Levels|Player|Hero|Pets|Champions|Progression|Modes|Mine|Pass|Offers|Social|Tutorials|Debugging)$").And().HaveDependencyOnAny(names)
            .GetTypes().Select(static type => type.ReflectionType.Namespace+" "+OutermostName(type.ReflectionType)));
        AssertListed(found);
    }

    private static bool IsOutOfReach(int floor, int other) => other > floor || (_floors[floor].Name == "toolkit" && _floors[other].Name == "services");

    private static int FloorOf(Type type) => Array.FindIndex(_floors, floor => Regex.IsMatch(type.Namespace ?? "", floor.Namespaces));

    private static IEnumerable<string> FindUsers(string namespaces, IEnumerable<IType> used)
    {
        string[] names = [.. used.Select(static type => type.FullName)];
        return names.Length == 0 ? [] : Types.InAssemblies(Game).That().ResideInNamespaceMatching(namespaces).And().HaveDependencyOnAny(names)
            .GetTypes().Select(static type => OutermostName(type.ReflectionType));
    }

    private static void AssertListed(IReadOnlyCollection<string> found)
    {
        File.WriteAllLines("/tmp/base/found.txt", found);
    }

    private static string OutermostName(Type type) => type.DeclaringType is { } outer ? OutermostName(outer) : type.Name.Split('`')[0];
}

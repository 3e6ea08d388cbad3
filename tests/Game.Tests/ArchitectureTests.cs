using System.Reflection;
using System.Runtime.CompilerServices;
using Engine;
using Game.App;
using Game.Core;
using Game.Debugging;
using Game.Extras;
using Mono.Cecil;
using NetArchTest.Rules;

namespace Game.Tests;

/// <summary>Code uses its own floor and those below, and code that decides something uses no screen.</summary>
public sealed class ArchitectureTests
{
    /// <summary>From the bottom. Every other folder is a feature; features stand between the shared screens and the app.</summary>
    private static readonly string[][] _floors = [["Core"], ["Data"], ["Ui"], ["Integration"], ["Levels", "Player"], ["Screens"], [], ["App"]];

    private static readonly List<Type> _types =
    [
        .. Types.InAssemblies([typeof(Settings).Assembly, typeof(GameProgram).Assembly]).GetTypes().Select(static type => type.ReflectionType)
            .Where(static type => type.Namespace?.StartsWith("Game.", StringComparison.Ordinal) == true),
    ];

    [Fact]
    public void TheEngineKnowsNothingOfTheGame()
    {
        var result = Types.InAssembly(typeof(Host).Assembly).ShouldNot().HaveDependencyOnAny("Game", "Vask").GetResult();
        Assert.Empty(result.FailingTypes.Select(static type => type.FullName));
    }

    [Fact]
    public void NothingUsesAFloorAboveItsOwnOrAScreen()
    {
        var found = new List<string>();
        foreach (var place in _types.GroupBy(static type => (Floor: FloorOf(type), IsScreen: IsScreen(type))))
        {
            string[] forbidden = [.. _types.Where(type => FloorOf(type) > place.Key.Floor || (IsScreen(type) && !place.Key.IsScreen)).Select(static type => type.FullName!)];
            var result = Types.InAssemblies([typeof(Settings).Assembly, typeof(GameProgram).Assembly]).That().MeetCustomRule(new IsOneOf(place))
                .ShouldNot().HaveDependencyOnAny(forbidden).GetResult();
            found.AddRange(result.FailingTypes.Select(static type => $"{type.FullName}: {type.Explanation}"));
        }

        Assert.True(found.Count == 0, string.Join('\n', found));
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

    /// <summary>Features use <see cref="GameClock"/>, which may follow the server's time. A new game is created before it.</summary>
    [Fact]
    public void EveryFeatureUsesTheGameClock()
    {
        string[] clocks = ["Engine.Time::get_UtcNow", "Engine.Time::get_LocalNow", "System.DateTime::get_Now", "System.DateTime::get_UtcNow", "System.DateTime::get_Today"];
        using var game = ModuleDefinition.ReadModule(typeof(GameProgram).Assembly.Location);
        var readers = game.GetTypes().Where(static type => !type.FullName.StartsWith("Game.Debugging.", StringComparison.Ordinal))
            .SelectMany(static type => type.Methods).Where(static method => method.HasBody)
            .Where(method => method.Body.Instructions.Any(line => line.Operand is MethodReference called && clocks.Contains($"{called.DeclaringType.FullName}::{called.Name}")))
            .Select(static method => $"{method.DeclaringType.Name}.{method.Name}");
        Assert.Equal(["PetsShopPersistentData.GetFirstReplenishTime"], readers);
    }

    /// <summary>One "=" on a delegate that anyone can set drops all other listeners. Use an event, or a callback that is only set on construction.</summary>
    [Fact]
    public void ListenersAreOnlyAddedAndRemoved()
    {
        string[] withOneOwner = ["FloatingTexts.Formatter", "Host.ErrorHandler", "ListView.CellAt", "ListView.Count", "ListView.SizeOf", "Log.Sink"];
        var types = _types.Concat(typeof(NetworkService).Assembly.GetTypes()).Concat(typeof(Host).Assembly.GetTypes()).Where(static type => type.IsVisible);
        var settable = types.SelectMany(static type => type.GetProperties().Where(IsSettable)
            .Concat<MemberInfo>(type.GetFields().Where(static field => !field.IsInitOnly && IsDelegate(field.FieldType))));
        Assert.Equal(withOneOwner, settable.Select(static member => $"{member.DeclaringType!.Name}.{member.Name}").Distinct().Order());

        static bool IsDelegate(Type type) => type.IsAssignableTo(typeof(Delegate));

        static bool IsSettable(PropertyInfo property) => IsDelegate(property.PropertyType) &&
            property.SetMethod is { IsPublic: true } setter && !setter.ReturnParameter.GetRequiredCustomModifiers().Contains(typeof(IsExternalInit));
    }

    private static int FloorOf(Type type)
    {
        string folder = type.Namespace!.Split('.')[1];
        int floor = Array.FindIndex(_floors, floor => floor.Contains(folder));
        return floor >= 0 ? floor : Array.FindIndex(_floors, static floor => floor.Length == 0);
    }

    /// <summary>Tutorials lead over the screens, the debug console opens any, and the app puts rules and screens together.</summary>
    private static bool IsScreen(Type type) =>
        type.Namespace!.Split('.') is [_, "Ui" or "Screens" or "Tutorials" or "Debugging" or "App", ..] or [_, _, "Screens", ..] || type.IsAssignableTo(typeof(VaskOptions));

    private sealed class IsOneOf(IEnumerable<Type> types) : ICustomRule
    {
        private readonly HashSet<string?> _names = [.. types.Select(static type => type.FullName)];

        public bool MeetsRule(TypeDefinition type) => _names.Contains(type.FullName.Replace('/', '+'));
    }
}

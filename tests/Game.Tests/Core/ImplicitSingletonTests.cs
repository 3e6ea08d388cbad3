/*
 * Watches the log for singletons that were created implicitly, first for one service and then
 * through a full boot and shutdown in each mode. The constructor replaces the global log sink with
 * a filter on the message text, and Dispose puts the previous sink back.
 */
using Engine;
using Game.App;
using Game.Core;
using Game.Levels;
using Game.Ui;

namespace Game.Tests.Core;

public sealed class ImplicitSingletonTests : IDisposable
{
    private readonly Action<LogLine>? _previousLog = Log.Sink;
    private readonly List<string> _warnings = [];

    public ImplicitSingletonTests() => Log.Sink = line =>
    {
        if (line.Text.Contains("created implicitly"))
        {
            _warnings.Add(line.Text);
        }
    };

    public void Dispose() => Log.Sink = _previousLog;

    [Fact]
    public void ImplicitCreationLogsOneWarningNamingTheType()
    {
        using var host = new Host(new HostOptions());

        // Both operands read Instance, so the second read must find the first object and add no
        // warning.
        Assert.Same(Service.Instance, Service.Instance);

        Assert.Contains(nameof(Service), Assert.Single(_warnings));
    }

    [Theory]
    [InlineData(InitializationMode.Main)]
    [InlineData(InitializationMode.Battle)]
    [InlineData(InitializationMode.Dungeon)]
    public void BootAndShutdownCreateNoSingletonImplicitly(InitializationMode mode)
    {
        // The block disposes the host before the assertion, so warnings raised during shutdown
        // count too.
        using (var host = new Host(new HostOptions { GameAssembly = typeof(BootScene).Assembly }))
        {
            Scenes.Load(new BootScene(mode));
            host.RunUntil(() => mode == InitializationMode.Main
                ? Scenes.Find<GameManager>() != null && UIManager.Instance.CurrentState == State.Menu
                : Game.Modes.ChallengeRun.Current is { IsReady: true });
            host.Run(1);
        }

        Assert.Empty(_warnings);
    }

    private sealed class Service : Singleton<Service>;
}

/*
 * Checks the exact log lines an EventDebugger writes for raised events, in a game that is not
 * booted, so the test initialises the event bus itself before creating the debugger.
 */
using Game.Core;
using Game.Debugging;
using Game.Levels;
using Game.Progression;

namespace Game.Tests.Debugging;

public sealed class EventDebuggerTests : IDisposable
{
    private readonly TestGame _game = TestGame.WithoutBoot();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void LogsEventsUnlessTheCategoryIsDisabled()
    {
        EventBusManager.Instance.Init();
        _ = new EventDebugger();
        // Anything logged during setup is dropped, because the assertion compares the whole log.
        _game.LogLines.Clear();
        EventBusManager.Raise(new CardEventContext(GameMode.Any, CardOperation.Collect));
        EventBusManager.Raise(new KillEventContext(GameMode.MainGame, null, null));
        VaskLogger.ToggleLogCategoryType(LogCategoryType.EventBus, false);
        // Raised with the category off, so it must add no third line.
        EventBusManager.Raise<CardEventContext>(default);

        Assert.Equal(
            [
                "<color=teal><b>[EventBus]</b></color>[Message:CardEventContext \n Game Mode: Any \n Card Operation: Collect],[Time:0]",
                "<color=teal><b>[EventBus]</b></color>[Message:KillEventContext \n GameMode: MainGame, Killer: , Victim: ],[Time:0]",
            ],
            _game.LogLines);
    }
}

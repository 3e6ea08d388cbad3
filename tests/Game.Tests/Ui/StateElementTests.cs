/*
 * Checks the order in which UIManager.ChangeState calls Exit and Init on state elements. The
 * constructor adds three Recorded elements, which append their name with a plus or minus to one
 * shared list, and Init on the manager enters the first state. Take returns the calls since the
 * last Take and clears the list, so each assertion sees a single change.
 */
using Engine;
using Game.Core;
using Game.Ui;

namespace Game.Tests.Ui;

public sealed class StateElementTests : IDisposable
{
    private readonly Host _host = new(new HostOptions());
    private readonly UIManager _manager;
    private readonly List<string> _calls = [];

    public StateElementTests()
    {
        TestGame.AddManagers();
        _manager = UIManager.Instance;
        // The parent is inactive, yet a must still receive state changes.
        _manager.MainCanvas.Add(new Element { Active = false, Children = [new Recorded("a", _calls, State.BattleMenu, State.TowerMenu)] });
        _manager.MainCanvas.Add(new Recorded("b", _calls, State.BattleMenu));
        _manager.MainCanvas.Add(new Recorded("c", _calls, State.Loading));
        _manager.Init();
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void EachElementExitsAndEntersBeforeTheNextElement()
    {
        Assert.Equal("+c", Take());
        _manager.ChangeState(State.BattleMenu);
        Assert.Equal("+a +b -c", Take());
        _manager.ChangeState(State.BattleMenu);
        Assert.Equal("-a +a -b +b", Take());
        _manager.ChangeState(State.TowerMenu);
        // TowerMenu belongs to a as well, so a leaves and enters again while b just leaves.
        Assert.Equal("-a +a -b", Take());
    }

    [Fact]
    public void ADestroyedElementGetsNoStateChanges()
    {
        // This finds c, the element entered at the start; if it still took part, the result would
        // end in -c.
        _manager.MainCanvas.FindInTree<Recorded>()!.DestroyNow();
        Take();
        _manager.ChangeState(State.BattleMenu);
        Assert.Equal("+a +b", Take());
    }

    private string Take()
    {
        string calls = string.Join(' ', _calls);
        _calls.Clear();
        return calls;
    }

    private sealed class Recorded(string name, List<string> calls, params State[] states) : StateUIElement(states)
    {
        public override void Init()
        {
            Active = true;
            calls.Add("+" + name);
        }

        public override void Exit()
        {
            Active = false;
            calls.Add("-" + name);
        }
    }
}

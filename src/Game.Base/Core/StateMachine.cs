namespace Game.Core;

/// <summary>A finite state machine. Transitions are evaluated on each <see cref="Tick"/>.</summary>
public sealed class StateMachine
{
    private static readonly List<Transition> _emptyTransitions = [];

    private readonly Dictionary<Type, List<Transition>> _transitions = [];
    private readonly List<Transition> _anyTransitions = [];
    private List<Transition> _currentTransitions = [];
    private IState? _currentState;

    /// <summary>Takes at most one transition, then ticks the current state.</summary>
    public void Tick()
    {
        if ((FindTriggeredTransition(_anyTransitions) ?? FindTriggeredTransition(_currentTransitions)) is { } transition)
        {
            SetState(transition.To);
        }

        _currentState?.Tick();
    }

    public void SetState(IState state)
    {
        if (state == _currentState)
        {
            return;
        }

        _currentState?.OnExit();
        _currentState = state;
        _currentTransitions = _transitions.GetValueOrDefault(state.GetType(), _emptyTransitions);
        state.OnEnter();
    }

    /// <summary>Transitions are keyed by the source state's type, so instances of one class share them.</summary>
    public void AddTransition(IState from, IState to, Func<bool> predicate)
    {
        if (!_transitions.TryGetValue(from.GetType(), out var transitions))
        {
            _transitions[from.GetType()] = transitions = [];
        }

        transitions.Add(new Transition(to, predicate));
    }

    /// <summary>Adds a transition from any state. These take priority over regular transitions.</summary>
    public void AddAnyTransition(IState state, Func<bool> predicate) => _anyTransitions.Add(new Transition(state, predicate));

    private static Transition? FindTriggeredTransition(List<Transition> transitions)
    {
        foreach (var transition in transitions)
        {
            if (transition.Condition())
            {
                return transition;
            }
        }

        return null;
    }

    private sealed record Transition(IState To, Func<bool> Condition);
}

using Engine;

namespace Game;

/// <summary>A part of the screen that is there only in some states. It begins hidden and is told when to come and go.</summary>
public abstract class StateUIElement(params State[] registeredStates) : Element
{
    private UIManager? _manager;
    private bool _isInitialized;

    /// <summary>Take part in the changes of state. Done by the root for all it finds when the game starts; who makes one later calls it.</summary>
    public virtual void Setup()
    {
        _manager = UIManager.Instance;
        _manager.OnStateChanged += OnStateChange;
        Active = false;
    }

    /// <summary>Show it, filled with what is true now.</summary>
    public abstract void Init();

    public abstract void Exit();

    protected override void OnDestroyed()
    {
        if (_manager != null)
        {
            _manager.OnStateChanged -= OnStateChange;
        }
    }

    /// <summary>Also when the same state is entered again: then it leaves and comes anew.</summary>
    private void OnStateChange()
    {
        if (_isInitialized)
        {
            Exit();
            _isInitialized = false;
        }

        if (registeredStates.Contains(_manager!.CurrentState))
        {
            Init();
            _isInitialized = true;
        }
    }
}

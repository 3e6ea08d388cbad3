using System.Reflection;
using Engine;
using Game.Core;

namespace Game.Ui;

/// <summary>An element that is shown only in certain UI states. Mark a top-level screen with <see cref="UIScreenAttribute"/>.</summary>
public abstract class StateUIElement : Element
{
    private readonly State[] _registeredStates;
    private UIManager? _manager;
    private bool _isInitialized;

    /// <param name="registeredStates">For nested elements; a top-level screen takes its states from its attribute.</param>
    protected StateUIElement(params State[] registeredStates) =>
        _registeredStates = GetType().GetCustomAttribute<UIScreenAttribute>()?.States ?? registeredStates;

    /// <summary>True if the screen registry passes state changes to this element, which then must not subscribe to them.</summary>
    internal bool IsInRegistry { get; set; }

    /// <summary>
    /// Hides the element and makes it follow state changes. Called automatically for a screen and the elements that its
    /// constructor adds; the creator of a later element must call it.
    /// </summary>
    public virtual void Setup()
    {
        _manager = UIManager.Instance;
        if (!IsInRegistry)
        {
            _manager.OnStateChanged += OnStateChange;
        }

        Active = false;
    }

    /// <summary>Shows the element and fills it with current data.</summary>
    public abstract void Init();

    public abstract void Exit();

    /// <summary>Re-entering the current state exits the element and initializes it again.</summary>
    internal void OnStateChange()
    {
        if (_isInitialized)
        {
            Exit();
            _isInitialized = false;
        }

        if (_registeredStates.Contains(_manager!.CurrentState))
        {
            Init();
            _isInitialized = true;
        }
    }

    protected override void OnDestroyed()
    {
        if (_manager != null)
        {
            _manager.OnStateChanged -= OnStateChange;
        }
    }
}

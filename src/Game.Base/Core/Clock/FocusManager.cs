using Engine;

namespace Game.Core;

/// <summary>Notifies listeners when the window gains or loses focus. Changes before <see cref="Init"/> are ignored.</summary>
public sealed class FocusManager : Singleton<FocusManager>
{
    private readonly List<IApplicationFocusListener> _applicationFocusListeners = [];
    private bool _initialized;

    public void Init() => _initialized = true;

    public void RegisterApplicationFocusListener(IApplicationFocusListener listener)
    {
        if (!_applicationFocusListeners.Contains(listener))
        {
            _applicationFocusListeners.Add(listener);
        }
    }

    public void UnregisterApplicationFocusListener(IApplicationFocusListener listener) => _applicationFocusListeners.Remove(listener);

    protected override void OnEnabled() => Desktop.FocusChanged += OnApplicationFocus;

    protected override void OnDisabled() => Desktop.FocusChanged -= OnApplicationFocus;

    private void OnApplicationFocus(bool hasFocus)
    {
        if (!_initialized)
        {
            return;
        }

        foreach (var listener in _applicationFocusListeners.ToArray())
        {
            if (hasFocus)
            {
                listener.OnApplicationFocusGained();
            }
            else
            {
                listener.OnApplicationFocusLost();
            }
        }

        VaskLogger.Log($"On Application Focus called: Has Focus: {hasFocus}", LogCategoryType.App);
    }
}

using Engine;
using Game.Core;

namespace Game.Ui;

/// <summary>Shows the loading view while <see cref="LoadingPanel"/> is shown.</summary>
public sealed class LoadingScreen : Component
{
    private LoadingView? _view;

    protected override void OnEnabled() => LoadingPanel.Instance.VisibilityChanged += Refresh;

    private void Refresh()
    {
        if (LoadingPanel.Instance.IsShown)
        {
            _view ??= Object.Add(new LoadingView());
            _view.Show();
        }
        else
        {
            _view?.Hide();
        }
    }
}

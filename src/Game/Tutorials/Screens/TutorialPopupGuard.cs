using Game.Ui;

namespace Game.Tutorials.Screens;

/// <summary>Holds popups back while a tutorial is running or due.</summary>
public sealed class TutorialPopupGuard : IPopupGuard
{
    public bool InterruptsMenuPopups => TutorialManager.Instance.ActiveTutorial != null || IsTutorialDue;

    public bool IsTutorialDue => TutorialManagerConfig.Current.IsAnyTutorialWillRun(out _);
}

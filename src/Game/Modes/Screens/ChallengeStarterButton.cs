using Engine;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>Covers the screen until a side-mode level starts. The touch that starts the level also steers.</summary>
public sealed class ChallengeStarterButton : Element
{
    public ChallengeStarterButton()
    {
        Anchor = Anchor.Fill;
        HitTest = HitTestMode.Block;
        Active = false;
        Children = [new Kit.Prompt("TAP TO START", 88) { Anchor = Anchor.At(0.5f, 0.17f).WithCenterPivot(), Size = new(980, 116) }];
    }

    /// <summary>Call once.</summary>
    public void Init(Action start)
    {
        Active = true;
        Selected += () => start();
    }

    public void Exit() => Active = false;
}

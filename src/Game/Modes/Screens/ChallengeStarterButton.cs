using Engine;
using Game.Core;
using Game.Levels.Screens;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>Covers the screen until a side-mode level starts. The touch that starts the level also steers.</summary>
public sealed class ChallengeStarterButton : Element
{
    private readonly DraggingHand _hand = new() { Anchor = Anchor.At(0.5f, 0.1f).WithCenterPivot() };

    public ChallengeStarterButton()
    {
        Anchor = Anchor.Fill;
        HitTest = HitTestMode.Block;
        Active = false;
        Children =
        [
            new Kit.Prompt("TAP TO START", 88) { Anchor = Anchor.At(0.5f, 0.17f).WithCenterPivot(), Size = new(980, 116) },
            _hand,
        ];
    }

    /// <summary>Call once.</summary>
    /// <param name="canSteer">False if the crowd only stands.</param>
    public void Init(bool canSteer, Action start)
    {
        Active = true;
        _hand.Active = canSteer;
        Selected += () =>
        {
            start();
            FeedbackManager.Instance.GenerateHaptic(HapticType.Success, isAvailableInAndroid: false);
        };
    }

    public void Exit() => Active = false;
}

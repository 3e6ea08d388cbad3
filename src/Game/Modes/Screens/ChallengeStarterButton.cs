using Engine;
using Game.Core;
using Game.Levels.Screens;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>Covers the screen until a side-mode level starts. The touch that starts the level also steers.</summary>
public sealed class ChallengeStarterButton : Element
{
    private readonly Kit.Title _title = new(size: 92) { Anchor = Anchor.Top, Position = new(0, -30), Size = new(960, 120) };
    private readonly Kit.Text _subtitle = new(size: 48) { Anchor = Anchor.Top, Position = new(0, -140), Size = new(960, 64), Color = Kit.Gold };

    public ChallengeStarterButton()
    {
        Anchor = Anchor.Fill;
        HitTest = HitTestMode.Block;
        Active = false;
        Children =
        [
            _title,
            _subtitle,
            new Kit.Prompt("TAP TO START", 88) { Anchor = Anchor.At(0.5f, 0.17f).WithCenterPivot(), Size = new(980, 116) },
            new DraggingHand { Anchor = Anchor.At(0.5f, 0.1f).WithCenterPivot() },
        ];
    }

    /// <summary>Call once.</summary>
    public void Init(string title, string subtitle, Action start)
    {
        Active = true;
        _title.Text = title;
        _subtitle.Text = subtitle;
        Selected += () =>
        {
            start();
            FeedbackManager.Instance.GenerateHaptic(HapticType.Success, isAvailableInAndroid: false);
        };
    }

    public void Exit() => Active = false;
}

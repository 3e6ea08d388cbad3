using Engine;

namespace Game;

/// <summary>What a run brought, and the way to the next one.</summary>
public sealed class LevelEndPanel : StateUIElement
{
    private readonly ContinueButton _continueButton = new();

    public LevelEndPanel()
        : base(State.LevelSuccess, State.LevelFail, State.EraUnlock, State.TimelineUnlock)
    {
        (Pin, Touches) = (Pin.Fill, Touches.Catch);
        Children =
        [
            new Image { Pin = Pin.Fill, Size = new(2000), Color = Kit.Dim },
            new Kit.Ribbon(Tone.Orange, "RESULTS") { Pin = Pin.Top with { Pivot = new(0.5f) }, Position = new(0, -230) },
            _continueButton,
        ];
    }

    public override void Init()
    {
        Active = true;
        _continueButton.Init(static () => LevelManager.Instance.LoadNextLevel());
    }

    public override void Exit()
    {
        _continueButton.Exit();
        Active = false;
    }
}

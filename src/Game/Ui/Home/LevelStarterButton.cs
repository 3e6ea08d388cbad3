using Engine;

namespace Game;

/// <summary>The open road above the upgrades: a touch there starts the run, and the same touch steers already.</summary>
public sealed class LevelStarterButton : StateUIElement
{
    private readonly Kit.Call _tapToStartText = MakeCall("TAP TO START", 100, 0.45f);
    private readonly Kit.Call _tapToStartTextTutorial = MakeCall("TAP AND DRAG TO PLAY", 82, 0.57f);
    private readonly DraggingHand _hand = new() { Pin = Pin.At(0.5f, 0.2f) with { Pivot = new(0.5f) } };
    private (Pin Pin, System.Numerics.Vector2 Position, System.Numerics.Vector2 Size) _initial;

    public LevelStarterButton()
        : base(State.Menu)
    {
        this.Inside(0, 0, 0, HomeLayout.StartAreaBottom);
        Touches = Touches.Catch;
        Selected = OnSelect;
        Children = [_tapToStartText, _tapToStartTextTutorial, _hand];
    }

    /// <summary>The wording of the very first level is shown.</summary>
    public bool IsTutorial => _tapToStartTextTutorial.Active;

    public override void Init()
    {
        (Pin, Position, Size) = _initial;
        ShowTutorial(false);
        Active = true;
    }

    public override void Exit() => Active = false;

    /// <summary>Cover everything: in the very first level there is nothing else to touch.</summary>
    public void MaximizeScreen() => (Pin, Position, Size) = (Pin.BottomLeft, default, Screen.Size);

    public void SetTapToStartPosition() => ShowTutorial(true);

    protected override void OnCreated() => _initial = (Pin, Position, Size);

    private static Kit.Call MakeCall(string text, float size, float height) => new(text, size)
    {
        Pin = Pin.At(0.5f, height) with { Pivot = new(0.5f) },
        Size = new(980, size * 1.3f),
    };

    private void ShowTutorial(bool isOn)
    {
        _tapToStartText.Active = !isOn;
        _tapToStartTextTutorial.Active = _hand.Active = isOn;
    }

    /// <summary>Whether a run may start is for the game to say.</summary>
    private void OnSelect()
    {
        GameManager.Instance.StartGame();
        FeedbackManager.Instance.GenerateHaptic(HapticType.Success, isAvailableInAndroid: false);
    }
}

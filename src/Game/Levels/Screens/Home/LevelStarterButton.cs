using System.Numerics;
using Engine;
using Game.Core;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>The tap-to-start area above the upgrades. The touch that starts the run also steers.</summary>
[UIScreen(ScreenLayer.StartArea, State.Menu)]
public sealed class LevelStarterButton : StateUIElement
{
    /// <summary>Players who tap through the results or close a window go on tapping at the same place for longer than one reaction.</summary>
    private const float ReactionsToContinue = 2;

    /// <summary>Who has moved the pointer this far since then wants to start. In canvas units.</summary>
    private const float AimingDistance = 100;

    /// <summary>Longer than a tap. Whoever presses too early and still holds after this time wants to steer.</summary>
    private const float HoldSeconds = 0.3f;

    /// <summary>A tap this close to a control was meant for it. In canvas units.</summary>
    private const float ControlMargin = 50;

    private readonly Kit.Prompt _tapToStartText = CreatePrompt("TAP TO START", 72, 0.412f);
    private readonly Kit.Prompt _tapToStartTextTutorial = CreatePrompt("TAP AND DRAG TO PLAY", 82, 0.57f);
    private readonly DraggingHand _hand = new() { Anchor = Anchor.At(0.5f, 0.2f).WithCenterPivot() };
    private double _uncoveredTime;
    private Vector2 _uncoveringPointer;
    private double _pressTime = double.PositiveInfinity;
    private (Anchor Pin, Vector2 Position, Vector2 Size) _initialLayout;

    public LevelStarterButton()
    {
        this.Inset(0, 0, 0, HomeLayout.StartAreaBottom);
        HitTest = HitTestMode.Block;
        Selected += OnSelect;
        Pressed += touch => _pressTime = IsBesideControl(touch.Position) ? double.PositiveInfinity : Time.Real;
        Released += _ => _pressTime = double.PositiveInfinity;
        Children = [_tapToStartText, _tapToStartTextTutorial, _hand];
    }

    /// <summary>True while the tutorial prompt is shown.</summary>
    public bool IsTutorial => _tapToStartTextTutorial.Active;

    public override void Init()
    {
        (Anchor, Position, Size) = _initialLayout;
        ShowTutorial(false);
        Active = true;
        NoteUncovering();
        _pressTime = double.PositiveInfinity;
    }

    public override void Exit() => Active = false;

    /// <summary>Covers the whole screen, for the tutorial level, which has no other controls.</summary>
    public void MaximizeScreen()
    {
        Anchor = Anchor.BottomLeft;
        Position = default;
        Size = Screen.Size;
    }

    public void SetTapToStartPosition() => ShowTutorial(true);

    protected override void Update()
    {
        if (IsCovered())
        {
            NoteUncovering();
        }

        if (Time.Real >= _pressTime + HoldSeconds && MayStart())
        {
            StartRun();
        }
    }

    protected override void OnCreated() => _initialLayout = (Anchor, Position, Size);

    private static bool IsCovered() => UIManager.Instance.DialogsParent.FindInTree<Modal>() != null || UIManager.Instance.PopupController.IsAnyPopupActive;

    private static Kit.Prompt CreatePrompt(string text, float size, float height) => new(text, size)
    {
        Anchor = Anchor.At(0.5f, height).WithCenterPivot(),
        Size = new(980, size * 1.3f),
    };

    private void ShowTutorial(bool isOn)
    {
        _tapToStartText.Active = !isOn;
        _tapToStartTextTutorial.Active = _hand.Active = isOn;
    }

    private bool IsBesideControl(Vector2 point)
    {
        const int Directions = 8;
        for (int i = 0; i < Directions; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Directions);
            if (Input.HitTest(point + ControlMargin * new Vector2(cos, sin)) is { } neighbour && neighbour != this)
            {
                return true;
            }
        }

        return false;
    }

    private void NoteUncovering() => (_uncoveredTime, _uncoveringPointer) = (Time.Real, Input.Pointer.Position);

    private bool MayStart()
    {
        bool isAimed = Vector2.Distance(Input.Pointer.Position, _uncoveringPointer) > AimingDistance;
        return Time.Real >= _uncoveredTime + (isAimed ? 1 : ReactionsToContinue) * Host.Current.Options.ReactionSeconds;
    }

    private void OnSelect()
    {
        if (MayStart() && !IsBesideControl(Input.Pointer.Position))
        {
            StartRun();
        }
        else
        {
            Input.ClearSelection(); // otherwise the next tap would select nothing new
        }
    }

    /// <summary>The game manager decides whether the run may start.</summary>
    private void StartRun()
    {
        _pressTime = double.PositiveInfinity;
        GameManager.Instance.StartGame();
        FeedbackManager.Instance.GenerateHaptic(HapticType.Success, isAvailableInAndroid: false);
    }
}

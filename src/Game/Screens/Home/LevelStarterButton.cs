using System.Numerics;
using Engine;
using Game.Core;
using Game.Levels;
using Game.Ui;

namespace Game.Screens;

/// <summary>The tap-to-start area above the upgrades. The touch that starts the run also steers.</summary>
[UIScreen(ScreenLayer.StartArea, State.Menu)]
public sealed class LevelStarterButton : StateUIElement
{
    private readonly Kit.Prompt _tapToStartText = CreatePrompt("TAP TO START", 72, 0.412f);
    private readonly Kit.Prompt _tapToStartTextTutorial = CreatePrompt("TAP AND DRAG TO PLAY", 82, 0.57f);
    private (Anchor Pin, Vector2 Position, Vector2 Size) _initialLayout;

    public LevelStarterButton()
    {
        this.Inset(0, 0, 0, HomeLayout.StartAreaBottom);
        HitTest = HitTestMode.Block;
        Selected += OnSelect;
        Children = [_tapToStartText, _tapToStartTextTutorial];
    }

    /// <summary>True while the tutorial prompt is shown.</summary>
    public bool IsTutorial => _tapToStartTextTutorial.Active;

    public override void Init()
    {
        (Anchor, Position, Size) = _initialLayout;
        ShowTutorial(false);
        Active = true;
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

    protected override void OnCreated() => _initialLayout = (Anchor, Position, Size);

    private static Kit.Prompt CreatePrompt(string text, float size, float height) => new(text, size)
    {
        Anchor = Anchor.At(0.5f, height).WithCenterPivot(),
        Size = new(980, size * 1.3f),
    };

    private void ShowTutorial(bool isOn)
    {
        _tapToStartText.Active = !isOn;
        _tapToStartTextTutorial.Active = isOn;
    }

    /// <summary>The game manager decides whether the run may start.</summary>
    private static void OnSelect() => GameManager.Instance.StartGame();
}

using Engine;
using Game.Core;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>The screen of a side mode's scene. It follows the run: starter button, then the win or the lose panel.</summary>
/// <param name="rewards">Replaces the win panel's plain reward container.</param>
public sealed class ChallengeUI(RewardDisplayContainer? rewards = null) : SceneObject
{
    private readonly Canvas _canvas = new() { Name = "Challenge", Order = CanvasOrder.Screens + 1 };

    /// <summary>Parent of the mode's bars; hidden when the level ends.</summary>
    public Element Hud { get; } = new() { Anchor = Anchor.Fill, HitTest = HitTestMode.None };

    public ChallengeStarterButton StarterButton { get; } = new();

    /// <summary>The panel that the level ended with; null before the end.</summary>
    public ChallengeEndPanel? EndPanel { get; private set; }

    /// <summary>Call before the run is ready.</summary>
    public void Init(ChallengeRun run, Action start)
    {
        run.Ready += () =>
        {
            StarterButton.Init(start);
            LoadingPanel.Instance.HideLoadingPanel();
        };
        run.Started += StarterButton.Exit;
        run.Ended += _ => OpenLevelCompletedPanel(run);
    }

    protected override void OnCreated()
    {
        _canvas.Add(Hud);
        _canvas.Add(StarterButton);
        Add(_canvas);
    }

    private void OpenLevelCompletedPanel(ChallengeRun run)
    {
        StarterButton.Exit();
        Hud.Active = false;
        if (run.IsWon)
        {
            var panel = _canvas.Add(new ChallengeWinPanel(rewards ?? new RewardDisplayContainer()));
            panel.Init(run);
            EndPanel = panel;
        }
        else
        {
            var panel = _canvas.Add(new ChallengeLosePanel());
            panel.Init();
            EndPanel = panel;
        }
    }
}

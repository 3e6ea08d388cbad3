using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Screens;
using Game.Tutorials.Screens;
using Game.Ui;

namespace Game.Tutorials;

/// <summary>Finds every <see cref="BaseTutorial"/> class of the game and starts the next due tutorial on the home screen.</summary>
public sealed class TutorialManager : Singleton<TutorialManager>
{
    private static readonly List<Type> _classes = ReflectionUtils.FindSubClassesOf<BaseTutorial>().FindAll(static type => !type.IsAbstract);

    private readonly List<BaseTutorial> _tutorials = CreateTutorials();
    private TutorialOverlay? _overlay;
    private Coroutine _postponedStart;
    private long _levelLoadFrame;

    public FirstLevelTutorial FirstLevelTutorial { get; } = new();

    /// <summary>The tutorials of the features that are switched on.</summary>
    public IEnumerable<BaseTutorial> RegisteredTutorials => _tutorials.Where(static tutorial => tutorial.IsFeatureActive);

    /// <summary>Null if no tutorial is running.</summary>
    public BaseTutorial? ActiveTutorial => _tutorials.Find(static tutorial => tutorial.IsActive);

    /// <summary>The blocker, highlight, hand and speech bubble; built on first use.</summary>
    public TutorialOverlay Overlay => _overlay ??= Object.Add(new TutorialOverlay());

    /// <summary>True while only the highlighted control may be used. Keyboard shortcuts must respect this too.</summary>
    public bool IsBlockingInput => _overlay is { IsBlocking: true };

    /// <summary>True while a due tutorial will start without any input: just after a level has loaded, or behind a greeting.</summary>
    internal bool IsAboutToStart => _postponedStart.IsDone ? HasJustLoadedLevel : FindCover() is not Modal;

    private bool HasJustLoadedLevel =>
        _levelLoadFrame > 0 && Host.Current.FrameNumber <= _levelLoadFrame + 2 && TutorialManagerConfig.Current.IsAnyTutorialWillRun(out _);

    public void Init()
    {
        BaseTutorial.OnTutorialComplete += OnTutorialComplete;
        LevelManager.OnLevelConstructed += () => RunWhileAlive(StartTutorials());
    }

    /// <summary>For tutorials outside the game's assembly; the game's own are found by reflection.</summary>
    public void RegisterTutorial(BaseTutorial tutorial) => _tutorials.Add(tutorial);

    public void TryStartFirstLevelTutorial()
    {
        _levelLoadFrame = Host.Current.FrameNumber;
        if (LevelData.Current.IsTutorialLevel())
        {
            FirstLevelTutorial.StartTutorial();
        }
    }

    /// <summary>
    /// Starts the first due tutorial that can start, once no dialog, popup or greeting covers the screens that it leads through.
    /// Does nothing outside the menus, as when a run has just begun.
    /// </summary>
    public void TryStartTutorial()
    {
        if (UIManager.Instance.CurrentState != State.Menu || !TutorialManagerConfig.Current.IsAnyTutorialWillRun(out _))
        {
            return;
        }

        _postponedStart.Stop();
        if (FindCover() is { } cover)
        {
            _postponedStart = RunWhileAlive(StartWhenClosed(cover));
            return;
        }

        foreach (var tutorial in TutorialManagerConfig.Current.GetDueTutorials())
        {
            if (ActiveTutorial == null)
            {
                tutorial.TryStartTutorial();
            }
        }
    }

    /// <summary>New instances of all tutorial classes, whether their features are switched on or not.</summary>
    internal static List<BaseTutorial> CreateTutorials() =>
    [
        .. _classes.Select(static type => (BaseTutorial)Activator.CreateInstance(type)!).OrderBy(static tutorial => tutorial.TutorialType.GetOrder()),
    ];

    private static Element? FindCover()
    {
        List<Modal> modals = [];
        UIManager.Instance.Object.FindAllInTree(modals);
        return modals.Find(static modal => modal.IsOpen) ?? (Element?)UIManager.Instance.MainCanvas.FindInTree<HardEraWelcomePanel>();
    }

    private IEnumerator<Wait> StartTutorials()
    {
        TryStartFirstLevelTutorial();
        yield return Wait.Frame;
        yield return Wait.Frame;
        TryStartTutorial();
    }

    private IEnumerator<Wait> StartWhenClosed(Element cover)
    {
        yield return Wait.Until(() => cover is Modal { IsOpen: false } or { ActiveInScene: false });
        _postponedStart = default;
        TryStartTutorial();
    }

    private void OnTutorialComplete(TutorialType tutorialType)
    {
        if (RegisteredTutorials.Any(tutorial => tutorial.TutorialType == tutorialType && tutorial.IsConsecutiveTutorialCompatible))
        {
            TryStartTutorial();
        }
    }
}

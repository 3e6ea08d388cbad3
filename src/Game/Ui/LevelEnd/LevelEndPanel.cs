/*
 * Presents the results of a run, won or lost, and leads on to the next level. Init starts the Open
 * routine, which lays out the title, the wall and the currency rows, waits, and only then brings
 * in the continue button with Leave as its action. Exit stops that routine and closes what it
 * opened.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Levels;

namespace Game.Ui;

/// <summary>The results screen: the run's earnings, the progress on the end wall, and the continue button.</summary>
[UIScreen(ScreenLayer.Panels, State.LevelSuccess, State.LevelFail)]
public sealed class LevelEndPanel : StateUIElement
{
    private const float ButtonDelay = 0.5f, TitleY = 690, FirstRow = -190, RowStep = -128, DropWithoutWall = -400;

    private readonly Kit.Ribbon _title = new(UIColor.Orange, "RESULTS", 92) { Size = new(880, 166) };
    private readonly BrokenLayersView _brokenLayers = new() { Position = new(0, -20) };
    private readonly CurrencyContainer[] _currencyContainers =
    [
        new(CurrencyType.Coin, "coin", Kit.Gold),
        new(CurrencyType.Diamond, "diamond", Color.FromHex("#8FE6FF")),
    ];

    private readonly ContinueButton _continueButton = new();
    private Coroutine _openRoutine;

    public LevelEndPanel()
    {
        (Anchor, HitTest) = (Anchor.Fill, HitTestMode.Block);
        Children =
        [
            new Image { Anchor = Anchor.Fill, Size = new(2000), Color = Kit.DimColor },
            new Kit.Rays(1900, 0.2f) { Position = new(0, -20) },
            _title,
            _brokenLayers,
            .. _currencyContainers,
            _continueButton,
        ];
    }

    public override void Init()
    {
        Active = true;
        _openRoutine = Run(Open());
    }

    public override void Exit()
    {
        // Stopped first, since a routine still waiting would bring the button back after the panel
        // has closed.
        _openRoutine.Stop();
        _continueButton.Exit();
        foreach (var container in _currencyContainers)
        {
            container.Exit();
        }

        Active = false;
    }

    private static void Leave()
    {
        AdManager.Instance.InterstitialService.Trigger();
        FeedbackManager.Instance.GenerateHaptic(HapticType.SoftImpact, isAvailableInAndroid: false);
        LevelManager.Instance.LoadNextLevel();
    }

    /// <summary>Stacks the currency rows below the title.</summary>
    private void ShowEarnings(Vector2 title)
    {
        // With the wall shown the title is at 690, so the first row is at 500 and the second at
        // 372; without it the title is at 290 and the rows at 100 and -28.
        float y = title.Y + FirstRow;
        foreach (var container in _currencyContainers)
        {
            container.Init(CurrencyManager.Instance.GetCollectedAmountInLevel(container.CurrencyType));
            container.Position = new(0, y);
            // Read after Init, which can change it. A hidden row takes no space, so the next one
            // moves up into its place.
            y += container.Active ? RowStep : 0;
        }
    }

    private IEnumerator<Wait> Open()
    {
        // Hides the button and drops its click action until the delay is over.
        _continueButton.Exit();
        _title.ScaleTo(1, 0.3f).From(0.5f).Ease(Ease.OutBack);
        _brokenLayers.Init();
        // The wall's Init must run before this, because its Active decides how high the title
        // stands; the rows are then measured from the title.
        ShowEarnings(_title.Position = new(0, _brokenLayers.Active ? TitleY : TitleY + DropWithoutWall));
        AudioManager.Instance.PlayAudio(AudioTypes.LevelComplete);
        yield return Wait.Seconds(ButtonDelay);
        _continueButton.Init(Leave);
    }
}

using Engine;

namespace Game;

/// <summary>What a run brought, how far the wall is broken, and the way to the next run.</summary>
public sealed class LevelEndPanel : StateUIElement
{
    private const float ButtonDelay = 0.5f;

    private readonly Kit.Ribbon _title = new(UIColor.Orange, "RESULTS", 92) { Position = new(0, 690), Size = new(880, 166) };
    private readonly BrokenLayersView _brokenLayers = new() { Position = new(0, -20) };
    private readonly CurrencyContainer[] _currencyContainers =
    [
        new(CurrencyType.Coin, "coin", Kit.Gold) { Position = new(0, 500) },
        new(CurrencyType.Diamond, "diamond", Color.Hex("#8FE6FF")) { Position = new(0, 372) },
    ];

    private readonly ContinueButton _continueButton = new();
    private Routine _opening;

    public LevelEndPanel()
        : base(State.LevelSuccess, State.LevelFail)
    {
        (Pin, Touches) = (Pin.Fill, Touches.Catch);
        Children =
        [
            new Image { Pin = Pin.Fill, Size = new(2000), Color = Kit.Dim },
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
        _opening = Run(Open());
    }

    public override void Exit()
    {
        _opening.Stop();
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

    private IEnumerator<Wait> Open()
    {
        _continueButton.Exit();
        _title.ScaleTo(1, 0.3f).From(0.5f).Ease(Ease.OutBack);
        _brokenLayers.Init();
        foreach (var container in _currencyContainers)
        {
            container.Init(CurrencyManager.Instance.GetCollectedAmountInLevel(container.CurrencyType));
        }

        AudioManager.Instance.PlayAudio(AudioTypes.LevelComplete);
        yield return Wait.Seconds(ButtonDelay);
        _continueButton.Init(Leave);
    }
}

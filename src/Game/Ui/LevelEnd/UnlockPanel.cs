/*
 * Runs the unlock screens, while subclasses supply only the completed era, the subtitle and the
 * labels for logging. Init freezes the diamond label, fills the three era cards, credits the
 * rewards and starts Open, which reveals the reward tiles and then the continue button. Pressing
 * that starts Leave, which flies the rewards to their counters, lifts the freeze and loads the
 * next level. The _rewards list links these steps: EarnRewards fills it, and Open and Leave walk
 * it.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Levels;

namespace Game.Ui;

/// <summary>Base class of the era and timeline unlock screens: presents the new era and pays the rewards of the completed one.</summary>
public abstract class UnlockPanel : StateUIElement
{
    private const float RewardDelay = 0.5f, RewardStep = 0.08f, RewardSize = 204, Gap = 24, RewardsY = -350, CardsY = 70;
    private const int ConfettiCount = 14;

    private static readonly string[] _confettiColors = ["#FFD75E", "#4CC35A", "#3E8EF0", "#E5484D", "#9B5DE5"];

    private readonly Kit.Ribbon _title;
    private readonly Kit.Text _subtitle = new(size: 48) { Color = Kit.PaleBlue, Position = new(0, 444), Size = new(700, 70) };
    private readonly EraCard _past = new(256, 336) { Position = new(-400, CardsY) };
    private readonly EraCard _current = new(452, 592) { Position = new(0, CardsY) };
    private readonly EraCard _next = new(256, 336) { Position = new(400, CardsY) };
    private readonly Element _rewardContainer = new() { Position = new(0, RewardsY) };
    private readonly List<Reward> _rewards = [];
    /// <summary>
    /// The effect has one emitter for each colour, alike in all but that colour.
    /// </summary>
    private readonly ScreenParticles _confettiParticle = new()
    {
        Effect = new Effect("confetti", Array.ConvertAll(_confettiColors, static color => new Emitter
        {
            Lifetime = new(1.2f, 2.2f), Speed = new(500, 1500), Spread = 70, Gravity = 900, Drag = 1.6f, Size = new(16, 34), AngularSpeed = 500,
            StartColor = Color.FromHex(color), EndColor = Color.FromHex(color), SizeOverLife = new(1, 1, 0.4f),
        })),
    };

    private readonly CurrencyLabelsContainer _currencyLabelsContainer = new();
    private readonly ContinueButton _continueButton = new();
    /// <summary>
    /// Holds Open and later Leave, so that Exit stops whichever of them is running.
    /// </summary>
    private Coroutine _routine;

    protected UnlockPanel(string title)
    {
        (Anchor, HitTest) = (Anchor.Fill, HitTestMode.Block);
        _title = new(UIColor.Orange, title, 104) { Position = new(0, 588), Size = new(940, 187) };
        Children =
        [
            new Image { Anchor = Anchor.Fill, Size = new(2000), Color = Kit.DimColor },
            new Kit.Rays(1900, 0.22f) { Position = new(0, CardsY) },
            _past, _next, _current,
            _title, _subtitle, _rewardContainer, _continueButton, _confettiParticle, _currencyLabelsContainer,
        ];
    }

    protected static GameplayRuntimeConfig RuntimeConfig => GameplayRuntimeConfig.Instance;

    protected static LevelData LevelData => DataManager.Instance.GetSaveableData<LevelData>();

    /// <summary>The era whose rewards are paid.</summary>
    protected abstract Era CompletedEra { get; }

    protected abstract string Subtitle { get; }

    /// <summary>The reward's name in analytics events.</summary>
    protected abstract string RewardName { get; }

    protected abstract EnergySource EnergySource { get; }

    /// <summary>
    /// Looked up at each use, and null when the container has no diamond label, hence the null
    /// checks at its callers.
    /// </summary>
    private CurrencyLabel? DiamondLabel => _currencyLabelsContainer.GetLabel(CurrencyType.Diamond);

    public override void Setup()
    {
        base.Setup();
        _currencyLabelsContainer.Setup([CurrencyType.Coin, CurrencyType.Diamond]);
    }

    public override void Init()
    {
        Active = true;
        _currencyLabelsContainer.Init();
        DiamondLabel?.View.OverrideSetValueDelegate(static (_, _, _) => { }); // freeze the label until the diamonds fly in
        ShowEras();
        // Comes after the freeze, or the diamond label could show the new amount before the
        // diamonds fly. EarnRewards also builds the tiles that Open reveals.
        RewardGranter.Grant(EarnRewards);
        _routine = Run(Open());
    }

    public override void Exit()
    {
        _routine.Stop();
        _continueButton.Exit();
        // Leave lifts the freeze too, but the screen can close before Leave gets that far, and the
        // label must not stay frozen.
        DiamondLabel?.View.OverrideSetValueDelegate(null);
        _currencyLabelsContainer.Exit();
        Active = false;
    }

    private void ShowEras()
    {
        int era = LevelData.eraIndex;
        _subtitle.Text = Subtitle;
        // The index counts from zero, so it equals the number of the era before: at index 2 the
        // cards read 2, 3 and 4. At index 0 the completed era was the last of the previous
        // timeline, so its number is that timeline's era count.
        _past.Show(CompletedEra, era > 0 ? era : RuntimeConfig.LastCompletedTimeline.TotalEraCount, relativeIndex: -1);
        _current.Show(RuntimeConfig.CurrentEra, era + 1, relativeIndex: 0);
        // With no era ahead the card is hidden and keeps its old content.
        _next.Active = RuntimeConfig.TryGetEraByOffset(1, out var next);
        if (next != null)
        {
            _next.Show(next, era + 2, relativeIndex: 1);
        }
    }

    /// <summary>Credits the rewards before any animation, so that leaving the screen can't lose them.</summary>
    private void EarnRewards()
    {
        var era = CompletedEra;
        // The panel can be shown again, so tiles left from the last time are removed before new
        // ones are added.
        foreach (var reward in _rewards)
        {
            reward.View.Destroy();
        }

        _rewards.Clear();
        // The order of these calls is the order of the tiles from left to right, with energy last.
        Earn(CurrencyType.Diamond, era.GetDiamondReward(), UIColor.Blue);
        Earn(CurrencyType.CommonKey, era.GetCommonKeyReward(), UIColor.Orange);
        Earn(CurrencyType.RareKey, era.RareKeyReward, UIColor.Purple);
        var energy = EnergyManager.Instance.EnergyController;
        energy.IncrementEnergy(era.GetEnergyReward(), EnergySource);
        // Energy is credited in any case; only the tile depends on the system being enabled and
        // the amount being above zero.
        if (energy.IsEnergySystemEnabled() && era.GetEnergyReward() > 0)
        {
            // Energy is not a currency here, so None marks its tile, and Leave treats it apart.
            Show(CurrencyType.None, era.GetEnergyReward(), UIColor.Green, "energy");
        }

        for (int i = 0; i < _rewards.Count; i++)
        {
            // Centres the row around 0 with a step of 204 + 24 = 228: three tiles stand at -228, 0
            // and 228, two at -114 and 114.
            _rewards[i].View.Position = new((i - (_rewards.Count - 1) / 2f) * (RewardSize + Gap), 0);
        }

        OmbreluxIntegrationManager.Instance.OmbreluxLogger.DiamondEarned(RewardName, (int)era.GetDiamondReward());
    }

    private void Earn(CurrencyType currency, float amount, UIColor color)
    {
        CurrencyManager.Instance.IncreaseCurrencyNonMultiplier(
            new CurrencyOperationData(currency, amount, GameMode.MainGame, CurrencyActionSource.LevelComplete));
        // A reward of zero gets no tile, so the row closes up without a gap.
        if (amount > 0)
        {
            Show(currency, amount, color, CurrencyManager.Instance.Currencies[currency].SpriteName);
        }
    }

    /// <summary>
    /// The tile starts at scale zero, so it stays invisible until Open scales it up.
    /// </summary>
    private void Show(CurrencyType currency, float amount, UIColor color, string icon) => _rewards.Add(new(
        currency, amount, _rewardContainer.Add(new Kit.RewardView(color, icon, BalanceFormatter.FormatCurrency(amount), RewardSize) { LocalScale = Vector3.Zero })));

    private IEnumerator<Wait> Open()
    {
        _continueButton.Exit();
        _title.ScaleTo(1, 0.3f).From(0.5f).Ease(Ease.OutBack);
        _current.ScaleTo(1, 0.5f).From(0).Ease(Ease.OutBack.Overshoot(2.4f));
        AudioManager.Instance.PlayAudio(AudioTypes.BattleWin);
        yield return Wait.Seconds(0.15f);
        _confettiParticle.Emit(ConfettiCount, new(Screen.Width / 2, Screen.Size.Y / 2 + CardsY));
        yield return Wait.Seconds(RewardDelay);
        foreach (var reward in _rewards)
        {
            reward.View.ScaleTo(1, 0.3f).From(0).Ease(Ease.OutBack.Overshoot(3));
            // Staggers the tiles. The first starts after 0.15 + 0.5 = 0.65 seconds, and with four
            // of them the button follows at about 0.97.
            yield return Wait.Seconds(RewardStep);
        }

        // Replaces the finished Open routine in the field, so that Exit can also stop Leave.
        _continueButton.Init(() => _routine = Run(Leave()));
    }

    /// <summary>Flies the rewards to their counters, then loads the new era.</summary>
    private IEnumerator<Wait> Leave()
    {
        var currencyUI = UIManager.Instance.CurrencyUIController;
        FeedbackManager.Instance.GenerateHaptic(HapticType.SoftImpact, isAvailableInAndroid: false);
        // Only animation happens here, as the amounts were credited in EarnRewards; adding them
        // again would pay twice.
        foreach (var (currency, amount, view) in _rewards)
        {
            view.ScaleTo(0, 0.2f).Ease(Ease.InBack);
            if (currency == CurrencyType.None)
            {
                EnergyLabel.OnEnergyCollected?.Invoke(view.WorldPosition, (int)amount, true);
            }
            else
            {
                currencyUI.CollectViaParticle(currency, amount, view.WorldPosition, CurrencyParticleType.UIPosition, 0, null);
            }
        }

        // Holds the next level back until the counters have finished their animations.
        yield return Wait.Until(() => !currencyUI.IsAnyCurrencyAnimationLabelsActive);
        // The freeze must go before the refresh, which would otherwise still meet the delegate
        // that does nothing.
        DiamondLabel?.View.OverrideSetValueDelegate(null);
        DiamondLabel?.RefreshValue();
        yield return Wait.Seconds(0.2f);
        AdManager.Instance.InterstitialService.Trigger();
        LevelManager.Instance.LoadNextLevel();
    }

    private sealed record Reward(CurrencyType Currency, float Amount, Kit.RewardView View);
}

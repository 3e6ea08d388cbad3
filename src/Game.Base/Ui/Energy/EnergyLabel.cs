/*
 * Keeps an energy counter in step with the energy controller while letting earned energy arrive
 * visibly. EmitEnergy queues an amount and launches a particle; its arrival removes an amount from
 * the queue, and RefreshCounter shows the controller's energy minus what is still queued. Init
 * subscribes to the controller, the state changes and the collection event, and Exit undoes that.
 * The panel subscription is made in Setup and outlives Exit, so UpdateShowLogic decides on
 * visibility from both the listening flag and the active panel.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Ui;

/// <summary>Shows the player's energy and the time until the next unit. Earned energy flies here.</summary>
[UIScreen(ScreenLayer.Overlay, State.Menu, State.LevelSuccess, State.EraUnlock, State.TimelineUnlock)]
public sealed class EnergyLabel : StateUIElement
{
    private const float FromTop = 45, FromLeft = 30;

    private static readonly HostEvent<Action<Vector3, int, bool>> _energyCollected = new();

    private readonly Kit.Pressable _button;
    private readonly Kit.Text _energyAmountText, _counterText;
    private readonly Kit.Panel _counterBg;
    private readonly Kit.Icon _energyIcon, _addEnergyIcon, _boostIcon;
    /// <summary>
    /// One amount for each particle in flight, taken out in the order they were added. The sum is
    /// what the display holds back.
    /// </summary>
    private readonly Queue<int> _energyParticleValueStack = new();
    private readonly ScreenParticles _energyParticleSystem = new()
    {
        Effect = new Effect("energy", new Emitter
        {
            Sprite = Assets.Get<Sprite>("energy"),
            Lifetime = new(0.6f, 0.7f),
            Speed = new(250, 500),
            Drag = 3,
            Size = new(90, 100),
            SizeOverLife = new(0.7f, 1, 0.8f),
        }),
    };

    private Tween _energyImageScaleTween;
    /// <summary>
    /// True between Init and Exit if the energy system is enabled. It keeps a panel change outside
    /// that time from showing the label.
    /// </summary>
    private bool _isListening;
    /// <summary>
    /// The amount on display, which is below the real energy while particles are in flight.
    /// </summary>
    private int _shown;

    public EnergyLabel()
    {
        Anchor = Anchor.TopLeft;
        Size = new(188, 112);
        Children =
        [
            _button = new Kit.Pressable
            {
                Sprite = Assets.Get<Sprite>("pill"),
                Children =
                [
                    _energyAmountText = new Kit.Text(size: 40) { TabularDigits = true }.CenterAt(88, 36, 72, 50),
                    _energyIcon = new Kit.Icon("energy", 86).CenterAt(16, 36),
                    _boostIcon = new Kit.Icon("up", 40).CenterAt(42, 56),
                    _addEnergyIcon = new Kit.Icon("plus", 50).CenterAt(146, 36),
                    _counterBg = new Kit.Panel("shade").CenterAt(88, 88, 116, 40),
                    _counterText = new Kit.Text(size: 30) { TabularDigits = true }.CenterAt(88, 88, 106, 38),
                ],
            }.At(16, 0, 172, 72),
            _energyParticleSystem,
        ];
        _energyParticleSystem.Target = _energyIcon;
        _energyParticleSystem.Arrived += UpdateValue;
    }

    /// <summary>Raised with the start position, the amount, and true for a canvas position or false for a world position.</summary>
    public static event Action<Vector3, int, bool> OnEnergyCollected { add => _energyCollected.Add(value); remove => _energyCollected.Remove(value); }

    public string Text => _energyAmountText.Text;

    /// <summary>The displayed time until the next unit of energy.</summary>
    public string Counter => _counterText.Text;

    public bool IsCounting => _counterBg.Active;

    public bool IsBoostShown => _boostIcon.Active;

    public Button Button => _button;

    private static Vector3 PunchScale => new(0.25f);

    private static EnergyController Energy => EnergyManager.Instance.EnergyController;

    public static bool UseNewPopup => Energy.EnergyRemoteConfig.EnergyPopupRemoteConfig.data.UseNewPopup;

    private static bool IsEnergyCapBoostActive =>
        Energy.HasActiveEnergyCapBoost(EnergyCapBoostType.EnergyCapOffer, GameClock.Now);

    /// <summary>
    /// Null outside the menu state, where the label is therefore neither hidden nor shifted by a
    /// panel.
    /// </summary>
    private static SlidingPanelBase? ActivePanel =>
        UIManager.Instance.CurrentState == State.Menu ? UIManager.Instance.Navigation.ActivePanel : null;

    /// <summary>These panels need the corner for their own currencies.</summary>
    private static bool ShouldHide => ActivePanel?.NavigationState is NavigationState.Battle or NavigationState.Hero or NavigationState.Cards;

    /// <summary>Lets earned energy fly from an element to the label.</summary>
    public static void Collect(Vector3 from, int amount) => _energyCollected.Listeners?.Invoke(from, amount, true);

    public override void Setup()
    {
        base.Setup();
        SlidingPanelsController.OnPanelChanged += UpdateShowLogic;
    }

    public override void Init()
    {
        if (!Energy.IsEnergySystemEnabled())
        {
            return;
        }

        _isListening = true;
        UpdateShowLogic();
        UIManager.Instance.OnStateChanged += UpdateShowLogic; // the home widgets are initialized after this label
        // Amounts left from an earlier showing would otherwise be subtracted from the new display.
        _energyParticleValueStack.Clear();
        // Must follow the clearing, since UpdateShowLogic may have refreshed with the old amounts,
        // and precede SetCounterValue, which ignores the time while the shown amount is out of
        // date.
        RefreshCounter();
        SetCounterValue(Energy.GetCounterStringToNextEnergy());
        Energy.OnCounterChange += SetCounterValue;
        Energy.OnEnergyChanged += EnergyChanged;
        OnEnergyCollected += EmitEnergy;
        _button.Clicked += OnLabelClick;
        _addEnergyIcon.Active = UseNewPopup;
    }

    public override void Exit()
    {
        // Cleared because the panel subscription from Setup is still in place and could otherwise
        // activate the label again.
        _isListening = false;
        UIManager.Instance.OnStateChanged -= UpdateShowLogic;
        OnEnergyCollected -= EmitEnergy;
        Energy.OnCounterChange -= SetCounterValue;
        Energy.OnEnergyChanged -= EnergyChanged;
        _button.Clicked -= OnLabelClick;
        Active = false;
    }

    /// <summary>Follows the active panel. While hidden the label keeps listening, so it is current when it returns.</summary>
    public void UpdateShowLogic()
    {
        bool wasActive = Active;
        Active = _isListening && !ShouldHide;
        if (Active)
        {
            if (!wasActive)
            {
                RefreshCounter(); // no energy flies to a hidden label
            }

            // Starts to the right of the panel's own top-left content: a width of 100 gives x =
            // 130, and no panel gives 30.
            Position = new(FromLeft + (ActivePanel?.TopLeftWidth ?? 0), -FromTop);
        }
    }

    /// <summary>Shows the current energy minus the amount still in flight.</summary>
    public void RefreshCounter()
    {
        // With 20 energy and amounts of 5 and 3 in flight this shows 12, then 17 when the 5
        // arrives. The lower bound of 0 covers energy that is spent during the flight, such as 2
        // left with 5 still queued.
        _shown = Math.Max(Energy.GetCurrentEnergy() - _energyParticleValueStack.Sum(), 0);
        _energyAmountText.Text = BalanceFormatter.FormatAmount(_shown);
        var colors = EnergyManager.Instance.EnergySystemConfig;
        _boostIcon.Active = IsEnergyCapBoostActive;
        _energyAmountText.Color = _boostIcon.Active ? colors.EnergyCapBoostLabelTextColor : colors.EnergyDefaultLabelTextColor;
    }

    /// <summary>
    /// Updates the time and hides its background when the energy is full. A skipped time is not
    /// stored; the next counter change supplies a new one.
    /// </summary>
    public void SetCounterValue(ReadOnlySpan<char> counter)
    {
        if (_shown != Energy.GetCurrentEnergy())
        {
            return; // earned energy that hasn't arrived yet would call the old amount full
        }

        _counterText.Write($"{counter}");
        _counterBg.Active = !Energy.IsEnergyFull();
        if (IsBoostShown != IsEnergyCapBoostActive) // a boost runs out without any change of energy
        {
            RefreshCounter();
        }
    }

    /// <summary>Emits a particle whose value is added to the display when it arrives.</summary>
    public void EmitEnergy(Vector3 position, int value, bool isUIElement)
    {
        // Nothing is queued without a particle, because only an arrival takes an amount out again
        // and the display would stay too low.
        if (value > 0 && Active)
        {
            _energyParticleValueStack.Enqueue(value);
            // A world position is projected to the screen; without a main camera its x and y are
            // used as they are.
            var from = isUIElement || Camera.Main == null ? new(position.X, position.Y) : Camera.Main.ToScreen(position);
            _energyParticleSystem.Emit(1, from);
        }
    }

    private void EnergyChanged(int energy) => RefreshCounter();

    private void UpdateValue()
    {
        MenuSounds.Current.RewardArrived.Play();
        // Has to come before the refresh, so that the arrived amount is counted. The queue may be
        // empty here, as Init can clear it while particles are still flying, and TryDequeue then
        // does nothing.
        _energyParticleValueStack.TryDequeue(out _);
        RefreshCounter();
        // Ends a running punch first, so that quick arrivals do not start from an enlarged icon.
        _energyImageScaleTween.Complete();
        _energyImageScaleTween = _energyIcon.Punch(TransformChannel.Scale, PunchScale, 0.4f);
    }

    private void OnLabelClick()
    {
        var popups = UIManager.Instance.PopupController;
        // A click has no effect unless the new popup is switched on and the controller returns one
        // for energy purchases.
        if (UseNewPopup && popups.GetPopupByType(PopupType.PurchaseEnergy) is { } popup)
        {
            popup.SetHeaderText("PURCHASE");
            popups.TriggerPopup(popup);
        }
    }
}

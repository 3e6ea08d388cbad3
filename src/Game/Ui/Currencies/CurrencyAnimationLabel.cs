/*
 * Plays the flight of a collected currency to its counter and holds the shown number back until
 * the pieces land. Setup comes first, since it fixes the currency and the particle effect; each
 * Init then adds one Emission and queues one share of the amount per expected arrival. Update
 * launches emissions whose wait is over, thrown coins hand over to a screen particle through
 * EmitFromCoin, and each arrival takes one share off the queue. Once the queue is empty,
 * AllParticlesAttracted leads to Exit, which uncovers the hidden label and runs the callbacks.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>Stands before the label of a currency while something flies there, and counts up with each arrival.</summary>
public class CurrencyAnimationLabel : Element
{
    private const int Cycles = 3, CountPerCycle = 4;
    private const float Interval = 0.06f;

    private readonly ScreenParticles _particles = new();
    /// <summary>
    /// One share per expected arrival, over all flights. The oldest share leaves first, whichever
    /// particle lands, so flights may mix on the way, but the number is right once the queue is
    /// empty.
    /// </summary>
    private readonly Queue<float> _particleValueStack = new();
    private readonly List<(Action? OnComplete, CurrencyLabelView? Covered)> _oncompleteActions = [];
    private readonly List<Emission> _emissions = [];
    private readonly Action<Currency3DParticle> _coinLeft;
    private CurrencyType _currencyType;

    public CurrencyAnimationLabel()
    {
        _coinLeft = EmitFromCoin;
        _particles.Arrived = ParticleAttracted;
        _particles.Target = View.Icon;
        Children = [View, _particles];
        Touches = Touches.None;
        Active = false;
    }

    public CurrencyLabelView View { get; } = new();

    public bool IsActive { get; private set; }

    /// <summary>How many things have not arrived yet.</summary>
    public int FlyingCount => _particleValueStack.Count;

    public virtual void Setup(CurrencyType currencyType, bool isRightSide)
    {
        _currencyType = currencyType;
        View.Setup(currencyType, isRightSide);
        // Without a sprite for the currency the effect stays as it was.
        if (CurrencyLabelView.FindSprite(currencyType) is { } sprite)
        {
            _particles.Effect = new Effect($"{currencyType}_particle", new Emitter
            {
                Sprite = sprite, Life = new(0.55f, 0.75f), Speed = new(250, 700), Drag = 3, Size = new(64, 84), SizeOverLife = new(0.7f, 1, 0.8f),
            });
        }
    }

    /// <summary>Start a flight; others may be on their way still.</summary>
    /// <param name="covered">The label that this one stands before.</param>
    public virtual void Init(
        float increaseAmount,
        Vector3 labelPosition,
        Vector3 sourcePosition,
        CurrencyParticleType particleType,
        float delay,
        Action? onComplete,
        CurrencyLabelView? covered = null)
    {
        if (particleType == CurrencyParticleType.Unknown)
        {
            // Nothing will fly, so nothing would ever arrive to trigger the callback; it has to
            // run here.
            onComplete?.Invoke();
            return;
        }

        Active = IsActive = true;
        WorldPosition = labelPosition;
        _oncompleteActions.Add((onComplete, covered));
        // Takes the size of the covered label's parent, so that label must already sit in an
        // Element.
        if (covered != null)
        {
            (Size, covered.Visible) = (((Element)covered.Parent!).ActualSize, false);
        }

        var emission = new Emission(particleType, sourcePosition, increaseAmount, delay);
        for (int i = 0; i < emission.Left; i++)
        {
            // Queued before anything is launched, so the number is held back during the delay too.
            // There must be exactly one share per arrival: with one too many, FlyingCount would
            // not get back to zero and the label would stay.
            _particleValueStack.Enqueue(increaseAmount / emission.Left);
        }

        _emissions.Add(emission);
        RefreshValue();
    }

    /// <summary>What the player has, without what is still in the air.</summary>
    public void RefreshValue()
    {
        float flying = 0;
        foreach (float value in _particleValueStack)
        {
            flying += value;
        }

        // The balance counts as already credited: with 500 owned and 100 of it in the air, 400 is
        // shown. Where the credit is still to come, the floor keeps the number from going below
        // zero.
        View.SetValue(MathF.Max(CurrencyManager.Instance.GetCurrencyAmount(_currencyType) - flying, 0));
    }

    /// <summary>
    /// Ends all flights together, so an early flight's callback waits for later ones. The flags
    /// drop before the callbacks run; a callback that calls Init raises them again, and they stay
    /// up.
    /// </summary>
    public void Exit()
    {
        (Active, IsActive) = (false, false);
        View.CompletePunchTween();
        for (int finished = _oncompleteActions.Count; finished > 0; finished--) // what runs now may start the next flight
        {
            var (onComplete, covered) = _oncompleteActions[0];
            _oncompleteActions.RemoveAt(0);
            if (covered != null)
            {
                covered.Visible = true;
                covered.PlayPunchTween();
            }

            onComplete?.Invoke();
        }
    }

    /// <summary>
    /// A subclass can put a closing animation here, as long as it calls Exit at its end.
    /// </summary>
    protected virtual void AllParticlesAttracted() => Exit();

    protected override void Update()
    {
        for (int i = 0; i < _emissions.Count; i++)
        {
            var emission = _emissions[i];
            emission.Wait -= Time.Delta;
            // Emit adds the interval to Wait instead of resetting it, so a slow frame catches up.
            // With no delay and a frame of 0.1 s, Wait goes from -0.1 to -0.04 to 0.02, which
            // makes two bursts at once.
            while (emission.Left > 0 && emission.Wait <= 0)
            {
                Emit(ref emission);
            }

            // Emission is a struct and the local is a copy; without writing it back, Left and Wait
            // would start over in each frame.
            _emissions[i] = emission;
        }

        _emissions.RemoveAll(static emission => emission.Left == 0);
    }

    private void ParticleAttracted()
    {
        _particleValueStack.TryDequeue(out _);
        RefreshValue();
        View.PlayPunchTween();
        if (_particleValueStack.Count == 0)
        {
            AllParticlesAttracted();
        }
    }

    private void Emit(ref Emission emission)
    {
        switch (emission.Type)
        {
            case CurrencyParticleType.UIPosition:
                int count = Math.Min(emission.Left, emission.PerCycle);
                emission.Left -= count;
                emission.Wait += Interval;
                _particles.Emit(count, new(emission.From.X, emission.From.Y));
                break;
            case CurrencyParticleType.WorldPosition:
                emission.Left = 0;
                _particles.Emit(1, OnScreen(emission.From), fromRest: true);
                break;
            default:
                for (; emission.Left > 0; emission.Left--)
                {
                    // A thrown coin takes no share off the queue. Its share waits until the screen
                    // particle that EmitFromCoin starts for it has arrived.
                    Currency3DParticle.Template.Take(emission.From, RandomRotation())!.Init(_currencyType, emission.Amount, _coinLeft);
                }

                break;
        }
    }

    private void EmitFromCoin(Currency3DParticle coin) => _particles.Emit(1, OnScreen(coin.GetCurrencyModelPosition()), fromRest: true);

    private static Vector2 OnScreen(Vector3 world) => Camera.Main?.ToScreen(world) ?? new(world.X, world.Y);

    private static Quaternion RandomRotation() =>
        Angles.ToRotation(new(Dice.Shared.Between(0, 360), Dice.Shared.Between(0, 360), Dice.Shared.Between(0, 360)));

    /// <summary>Particles that still have to start.</summary>
    private struct Emission
    {
        private const int Maximum3DParticleCountPerThrow = CurrencyUIController.Maximum3DParticleCountPerThrow;

        public readonly CurrencyParticleType Type;
        public readonly Vector3 From;
        public readonly float Amount;
        public readonly int PerCycle;
        public int Left;
        public float Wait;

        /// <summary>
        /// Decides how many pieces stand for the amount. From a screen position, 100 is capped at
        /// 12 pieces in three bursts of 4, 7 gives 7 pieces in a single burst, and 0.3 rounds to 0
        /// but is raised to 1.
        /// </summary>
        public Emission(CurrencyParticleType type, Vector3 from, float amount, float delay)
        {
            (Type, From, Amount, Wait) = (type, from, amount, delay);
            int whole = (int)Math.Clamp(MathF.Round(amount), 1, Cycles * CountPerCycle); // even a crumb is seen
            bool isFew = amount < Cycles * CountPerCycle;
            PerCycle = isFew ? whole : CountPerCycle;
            Left = type switch
            {
                CurrencyParticleType.UIPosition => whole,
                CurrencyParticleType.WorldPositionMultiple3D => Math.Min(whole, Maximum3DParticleCountPerThrow),
                _ => 1,
            };
        }
    }
}

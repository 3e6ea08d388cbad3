/*
 * Stands in for a currency label while particles fly to its icon, and raises the shown amount with
 * each arrival. Init queues one value per particle and adds an Emission, which Update sends out
 * once its delay has passed: directly as screen particles, or as thrown 3D particles that turn
 * into screen particles when they exit. Each arrival removes one value, and the last one leads to
 * Exit, which uncovers the labels and runs the callbacks. The queue must hold exactly as many
 * values as particles will arrive, or the fly-in ends too early or not at all.
 */
using System.Numerics;
using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>Covers a currency label while particles fly to it, and counts up as each one arrives.</summary>
public class CurrencyAnimationLabel : Element
{
    private const int Cycles = 3, CountPerCycle = 4;
    private const float Interval = 0.06f;

    /// <summary>Two heaps of coins on the road; the lists must not grow in mid-run.</summary>
    private const int ExpectedCount = 40;

    private readonly ScreenParticles _particles = new();
    /// <summary>
    /// Works first in, first out. An arrival removes the oldest value, whichever particle landed,
    /// so overlapping fly-ins may swap shares but still end at the right total.
    /// </summary>
    private readonly Queue<float> _particleValueStack = new(ExpectedCount);
    private readonly List<(Action? OnComplete, CurrencyLabelView? Covered)> _oncompleteActions = new(ExpectedCount);
    private readonly List<Emission> _emissions = new(ExpectedCount);
    private readonly Action<Currency3DParticle> _onCoinExit;
    private CurrencyType _currencyType;

    public CurrencyAnimationLabel()
    {
        _onCoinExit = EmitFromCoin;
        _particles.Arrived += ParticleAttracted;
        _particles.Target = View.Icon;
        Children = [View, _particles];
        HitTest = HitTestMode.None;
        Active = false;
    }

    public CurrencyLabelView View { get; } = new();

    public bool IsActive { get; private set; }

    /// <summary>Number of particles that have not arrived yet.</summary>
    public int FlyingCount => _particleValueStack.Count;

    public virtual void Setup(CurrencyType currencyType, bool isRightSide)
    {
        _currencyType = currencyType;
        View.Setup(currencyType, isRightSide);
        if (CurrencyLabelView.FindSprite(currencyType) is { } sprite)
        {
            _particles.Effect = new Effect($"{currencyType}_particle", new Emitter
            {
                Sprite = sprite,
                Lifetime = new(0.55f, 0.75f),
                Speed = new(250, 700),
                Drag = 3,
                Size = new(64, 84),
                SizeOverLife = new(0.7f, 1, 0.8f),
            });
        }
    }

    /// <summary>Starts a fly-in; earlier ones may still be running.</summary>
    /// <param name="covered">The label to hide until the fly-in ends.</param>
    public virtual void Init(CollectedCurrency collected, Vector3 labelPosition, Action? onComplete, CurrencyLabelView? covered = null)
    {
        // There is nothing to animate for this type, so the callback runs at once and no label is
        // covered.
        if (collected.ParticleType == CurrencyParticleType.Unknown)
        {
            onComplete?.Invoke();
            return;
        }

        Active = IsActive = true;
        WorldPosition = labelPosition;
        _oncompleteActions.Add((onComplete, covered));
        if (covered != null)
        {
            // The covered label must already have a parent, whose size this element takes on.
            Size = ((Element)covered.Parent!).ActualSize;
            // Visible is used instead of Active because Update reads the covered label's
            // ActiveInScene to learn whether its screen is still open.
            covered.Visible = false;
        }

        var emission = new Emission(collected);
        for (int i = 0; i < emission.Remaining; i++)
        {
            // Each particle carries an equal share: an amount of 100 sent from a UI position makes
            // 12 particles of about 8.33 each.
            _particleValueStack.Enqueue(collected.Amount / emission.Remaining);
        }

        _emissions.Add(emission);
        // The balance may already include the reward, so the new shares are subtracted before the
        // first particle leaves.
        RefreshValue();
    }

    /// <summary>Shows the balance minus the amount withheld or still in flight.</summary>
    public void RefreshValue()
    {
        float flying = UIManager.Instance.CurrencyUIController.GetWithheldAmount(_currencyType);
        foreach (float value in _particleValueStack)
        {
            flying += value;
        }

        // The limit of 0 covers the case where more is in flight than the balance holds.
        View.SetValue(MathF.Max(_currencyType.WholeBalanceBefore(flying), 0));
    }

    /// <summary>
    /// The flags are cleared before the callbacks run, so that a callback can call Init and its new
    /// fly-in stays active.
    /// </summary>
    public void Exit()
    {
        Active = false;
        IsActive = false;
        View.CompletePunchTween();
        for (int finished = _oncompleteActions.Count; finished > 0; finished--) // a callback may start the next fly-in
        {
            var (onComplete, covered) = _oncompleteActions[0];
            // Removed before its callback runs, so that a fly-in started there is added behind the
            // entries still to be finished and is left for a later Exit.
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
    /// An override can delay the end, but must call Exit at some point: until then the covered
    /// labels stay hidden and the callbacks wait.
    /// </summary>
    protected virtual void AllParticlesAttracted() => Exit();

    protected override void Update()
    {
        // The covered label's screen may close mid-flight, and the next one may show another currency in its place.
        View.Visible = _oncompleteActions is not [.., (_, { ActiveInScene: false })];
        for (int i = 0; i < _emissions.Count; i++)
        {
            var emission = _emissions[i];
            emission.Delay -= Time.Delta;
            // The loop catches up after a long frame. With a delay of 0 and a frame of 0.13 s, the
            // delay goes from -0.13 to -0.07, -0.01 and 0.05, so three cycles leave in that frame.
            while (emission.Remaining > 0 && emission.Delay <= 0)
            {
                Emit(ref emission);
            }

            // Emission is a struct, so the changed copy has to be stored back.
            _emissions[i] = emission;
        }

        _emissions.RemoveAll(static emission => emission.Remaining == 0);
    }

    private void ParticleAttracted()
    {
        // The value is removed before the refresh, which makes the shown amount rise by this
        // particle's share.
        _particleValueStack.TryDequeue(out _);
        RefreshValue();
        View.PlayPunchTween();
        MenuSounds.Current.RewardArrived.Play();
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
                int count = Math.Min(emission.Remaining, emission.PerCycle);
                emission.Remaining -= count;
                emission.Delay += Interval;
                _particles.Emit(count, new(emission.From.X, emission.From.Y));
                break;
            case CurrencyParticleType.WorldPosition:
                emission.Remaining = 0;
                _particles.Emit(1, WorldToScreen(emission.From), fromRest: true);
                break;
            default:
                // Thrown particles leave together and do not count as arrivals yet. Each one emits
                // a single screen particle through _onCoinExit when it returns to its pool, which
                // keeps arrivals in step with the queue.
                for (; emission.Remaining > 0; emission.Remaining--)
                {
                    Currency3DParticle.Template.Take(emission.From, RandomRotation())!.Init(_currencyType, emission.Amount, _onCoinExit);
                }

                break;
        }
    }

    private void EmitFromCoin(Currency3DParticle coin) => _particles.Emit(1, WorldToScreen(coin.GetCurrencyModelPosition()), fromRest: true);

    /// <summary>
    /// Without a main camera, the world X and Y are used as the screen position.
    /// </summary>
    private static Vector2 WorldToScreen(Vector3 world) => Camera.Main?.ToScreen(world) ?? new(world.X, world.Y);

    private static Quaternion RandomRotation() =>
        Angles.ToRotation(new(Rng.Shared.Range(0, 360), Rng.Shared.Range(0, 360), Rng.Shared.Range(0, 360)));

    /// <summary>A batch of particles waiting to be emitted.</summary>
    private struct Emission
    {
        private const int Maximum3DParticleCountPerThrow = CurrencyUIController.Maximum3DParticleCountPerThrow;

        public readonly CurrencyParticleType Type;
        public readonly Vector3 From;
        public readonly float Amount;
        public readonly int PerCycle;
        public int Remaining;
        public float Delay;

        public Emission(CollectedCurrency collected)
        {
            (_, Amount, From, Type, Delay) = collected;
            int particleCount = (int)Math.Clamp(MathF.Round(Amount), 1, Cycles * CountPerCycle); // at least one particle, even for tiny amounts
            // Amounts below 12 leave in a single burst, larger ones in three cycles of four: 7
            // gives 7 particles at once, while 50 gives 12 particles in groups 0.06 s apart.
            bool isFew = Amount < Cycles * CountPerCycle;
            PerCycle = isFew ? particleCount : CountPerCycle;
            Remaining = Type switch
            {
                CurrencyParticleType.UIPosition => particleCount,
                CurrencyParticleType.WorldPositionMultiple3D => Math.Min(particleCount, Maximum3DParticleCountPerThrow),
                _ => 1,
            };
        }
    }
}

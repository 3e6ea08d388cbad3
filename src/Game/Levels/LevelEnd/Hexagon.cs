using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>A block of the level-end wall. Pays its prize when destroyed and kills warriors on contact.</summary>
public sealed class Hexagon : SceneObject, IHittable
{
    /// <summary>Half its depth along the road.</summary>
    public const float Radius = 0.9f;

    /// <summary>Metres from the camera within which the health label grows in. Further away, only the front row has room for them.</summary>
    private const float LabelDistance = 38, FrontLabelDistance = 90, LabelGrowDistance = 3;

    /// <summary>How much larger its number gets when the crowd runs into it.</summary>
    private const float HeldScale = 1.6f;

    /// <summary>How much of a promised block each warrior breaks who runs into it, at least.</summary>
    private const float SacrificeShare = 0.15f;

    /// <summary>The last block gives way in the same manner once this much of it is broken, so that no run misses the next era by a hair.</summary>
    private const float GivingWayShare = 0.8f;

    private const float MinHealthShare = 0.1f;

    /// <summary>In metres.</summary>
    private const float SinkingDepth = 3;

    private static readonly Vector3 _punchScale = new(0.08f);

    private readonly Model _damagedModel = Assets.Get<Model>("hex_block_damaged"); // loaded with the level, not in mid-run
    private readonly ModelView _view = new() { Model = Assets.Get<Model>("hex_block") };
    private readonly SceneObject _meshParent;
    private readonly CapsuleCollider _capsuleCollider = new() { Axis = 0, Radius = Radius, Height = 3.4f, Center = new(0, 1, 0) };
    private readonly Label _hexHealthText;
    private readonly Canvas _labelCanvas;
    private readonly HitFlash _flash;
    private float _hexHealth;
    private float _hexMaxHealth;
    private float _largestInLayer;
    private Tween _scaleTween;

    public Hexagon()
    {
        Layer = Layers.Hazard;
        _flash = new HitFlash(_view);
        Components = [_capsuleCollider];
        Children =
        [
            _meshParent = new SceneObject { Name = "Mesh", Components = [_view] },
            Prize,
            _labelCanvas = WorldLabel.Create(out _hexHealthText, new Vector3(0, 2.55f, -0.35f), 130, tilt: 55, width: 270),
        ];
        _labelCanvas.IsInFront = true; // of the coins on the nearer blocks
    }

    /// <summary>How much of its health the player's bonuses leave to a block. They could add up to more than all of it.</summary>
    public static float HealthShare =>
        MathF.Max(MinHealthShare, 1 - StatsCalculator.Instance.GetStat(StatType.HexagonWeakeningPercentage, StatSourceFlag.All));

    public bool IsKilled { get; private set; }

    /// <summary>False once it is broken, or has given way.</summary>
    public bool IsStanding => _capsuleCollider.Active;

    public Color Color => _view.Tint;

    public HexagonPrize Prize { get; } = new();

    /// <summary>True once the crowd has run into it.</summary>
    public bool HasHeld { get; private set; }

    /// <summary>True if the sign of its lane has said that this crowd breaks it.</summary>
    public bool IsPromised { get; set; }

    /// <summary>True if the sign has promised the next era: the few who are left break enough to get there.</summary>
    public bool IsOnWayToNextEra { get; set; }

    /// <summary>How many warriors must still run into it. The last of its health, a point for each, is theirs to break.</summary>
    public int Toll
    {
        get;
        set
        {
            if (field != value && IsStanding)
            {
                field = value;
                HexHealth = MathF.Max(HexHealth, value);
            }
        }
    }

    /// <summary>The next one towards the crowd.</summary>
    public Hexagon? InFront { get; private set; }

    /// <summary>The next one in the same lane of its <see cref="WallStage"/>.</summary>
    public Hexagon? Behind { get; private set; }

    /// <summary>False once the crowd runs beside it, where its number would only be in the way.</summary>
    public bool IsAhead
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                _labelCanvas.FadeTo(value ? 1 : 0, 0.15f);
            }
        }
    } = true;

    public SceneObject Transform => this;

    /// <summary>Where it begins (X) and ends (Y) across the road.</summary>
    public Vector2 Edges => new Vector2(WorldPosition.X + _capsuleCollider.Center.X) + new Vector2(-0.5f, 0.5f) * _capsuleCollider.Height;

    public bool ShowsOwnValue => true;

    /// <summary>True in the layer that unlocks the next era.</summary>
    public bool IsLast => HexagonLevelEndController.Current is { Layers: [.., var last] } && last == Parent;

    /// <summary>How much of it is broken, from 0 to 1.</summary>
    public float BrokenShare => IsKilled ? 1 : 1 - _hexHealth / InitialHealth;

    /// <summary>At the start of the run.</summary>
    public float InitialHealth { get; private set; }

    public float HexHealth
    {
        get => _hexHealth;
        private set
        {
            _hexHealth = value;
            if (Toll > 0)
            {
                _hexHealthText.Write($"-{Toll}");
                _hexHealthText.Color = RunFloatingTexts.Loss.Color;
            }
            else
            {
                _hexHealthText.WriteNumber(MathF.Max(0, value), largest: value < InitialHealth ? value : _largestInLayer);
            }
        }
    }

    /// <param name="largestInLayer">
    /// The health of the layer's strongest block, which gives the unit of all its numbers. Under fire a number has its own unit, or it
    /// would stand still at "0.1K" through the last hits.
    /// </param>
    public void Init(float health, Color color, int hexagonIndex, float largestInLayer = 0)
    {
        (_hexMaxHealth, _largestInLayer) = (health, largestInLayer);
        _view.Tint = color;
        RefreshHealth();

        // Extend the outer hexagons' colliders to the road's edges.
        if (hexagonIndex is 0 or 2)
        {
            _capsuleCollider.Height *= 2;
            _capsuleCollider.Center = _capsuleCollider.Center with { X = hexagonIndex == 0 ? -2 : 2 };
        }
    }

    /// <param name="remainingHealth">As a share of the full health.</param>
    public void Crack(float remainingHealth)
    {
        _hexMaxHealth = MathF.Max(1, MathF.Round(_hexMaxHealth * remainingHealth));
        _largestInLayer *= remainingHealth;
        if (remainingHealth < 1)
        {
            _view.Model = _damagedModel;
        }

        RefreshHealth();
    }

    /// <param name="isSameStage">False if there is a free road between them.</param>
    public void StandBehind(Hexagon other, bool isSameStage)
    {
        InFront = other;
        other.Behind = isSameStage ? this : null;
    }

    /// <summary>Marks the lane that is easiest to break.</summary>
    public void ShowAsWeakest() => _hexHealthText.Color = RunFloatingTexts.Gain.Color;

    public void Hit(HitInfo hitInfo) => Hit(hitInfo, punchMultiplier: 1);

    public void Hit(HitInfo hitInfo, float punchMultiplier)
    {
        if (!IsStanding)
        {
            return;
        }

        Shake(punchMultiplier);
        HexHealth = MathF.Max(HexHealth - hitInfo.Damage, Toll);
        if (HexHealth < 1)
        {
            Kill(hitInfo);
        }
        else if (HexHealth < _hexMaxHealth / 2)
        {
            _view.Model = _damagedModel;
        }
    }

    public bool IsHittable() => IsStanding;

    public void Shake(float strength = 1)
    {
        _scaleTween.Complete();
        _scaleTween = _meshParent.Punch(TransformChannel.Scale, _punchScale * strength, 0.4f, vibrato: 1);
        _flash.Play();
    }

    /// <summary>Sinks into the road if it still stands there. Nobody has broken it, so it pays nothing.</summary>
    public void GiveWay(float delay)
    {
        if (IsStanding)
        {
            _capsuleCollider.Active = false;
            _labelCanvas.Active = Prize.Active = false;
            this.MoveTo(WorldPosition.WithAddY(-SinkingDepth), 0.35f).Delay(delay).Ease(Ease.InBack);
        }
    }

    /// <summary>Call when a warrior runs into it: its number shows at what the crowd falls.</summary>
    public void Hold()
    {
        if (Toll > 0)
        {
            Toll--;
            Hit(Toll == 0 && IsPromised ? HitInfo.Lethal(null) : new HitInfo(1, null)); // no more than its lane's sign has said
            return;
        }

        if (!HasHeld)
        {
            HasHeld = true;
            _hexHealthText.Color = RunFloatingTexts.Loss.Color;
            _labelCanvas.ScaleTo(_labelCanvas.LocalScale * HeldScale, 0.2f).Ease(Ease.OutBack);
        }

        if (IsPromised || (IsLast && BrokenShare >= GivingWayShare))
        {
            Hit(new HitInfo(MathF.Max(SacrificeShare, IsOnWayToNextEra ? GetShareOfHeldLayers() : 0) * InitialHealth, null));
        }
    }

    /// <summary>What each of those who are left must break so that no layer that the forecast has held stops them all.</summary>
    private static float GetShareOfHeldLayers() =>
        (WallForecast.HeldLayers + 1f) / Math.Max(1, LevelManager.Instance.CurrentLevel!.Player.GetCrowdController().GetAliveWarriorCount());

    protected override void OnEnabled() => StatsCalculator.OnStatChange += StatChanged;

    protected override void OnDisabled() => StatsCalculator.OnStatChange -= StatChanged;

    protected override void Update()
    {
        float distance = WorldPosition.Z - (Camera.Main?.WorldPosition.Z ?? 0);
        var scale = new Vector3(Math.Clamp(((InFront is { IsStanding: true } ? LabelDistance : FrontLabelDistance) - distance) / LabelGrowDistance, 0, 1));
        _labelCanvas.Active = IsStanding && scale.X > 0;
        if (_labelCanvas.Active && _hexHealthText.LocalScale != scale)
        {
            _hexHealthText.LocalScale = scale;
        }
    }

    private void StatChanged(StatChangeParams change)
    {
        if (change.StatType == StatType.HexagonWeakeningPercentage && !IsKilled)
        {
            RefreshHealth();
        }
    }

    private void RefreshHealth() => HexHealth = InitialHealth = _hexMaxHealth * HealthShare;

    private void Kill(HitInfo hitInfo)
    {
        IsKilled = true;
        _capsuleCollider.Active = false;
        FeedbackManager.Instance.GenerateHaptic(HapticType.Success, isAvailableInAndroid: false);
        _meshParent.Active = false;
        _labelCanvas.Active = false;
        Prize.EarnAll();
        EventBusManager.Instance.GetEventBus<KillEventContext>().Raise(new KillEventContext(GameMode.MainGame, hitInfo.Source, this));
        RunSounds.Current.BlockBroken.Play();
        CameraManager.Shake(0.08f);
        if (RunEffects.Current.BlockBroken.Take(WorldPosition + Vector3.UnitY) is { } effect)
        {
            effect.Tint = _view.Tint;
        }
    }
}

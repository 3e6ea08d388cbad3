using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>A block of the level-end wall. Pays coins when destroyed and kills warriors on contact.</summary>
public sealed class Hexagon : SceneObject, IHittable, IInteractable
{
    private static readonly Vector3 _punchScale = new(0.08f);

    private readonly ModelView _view = new() { Model = Assets.Get<Model>("hex_block") };
    private readonly SceneObject _meshParent;
    private readonly SceneObject _diamond;
    private readonly CapsuleCollider _capsuleCollider = new() { Axis = 0, Radius = 0.9f, Height = 2.9f, Center = new(0, 1, 0) };
    private readonly Label _hexHealthText;
    private readonly Canvas _labelCanvas;
    private float _value;
    private float _hexHealth;
    private float _hexMaxHealth;
    private int _layerIndex;
    private Tween _scaleTween;

    public Hexagon()
    {
        Layer = Layers.Hazard;
        Components = [_capsuleCollider];
        Children =
        [
            _meshParent = new SceneObject { Name = "Mesh", LocalScale = new(0.85f, 1, 0.65f), Components = [_view] }, // about as wide and deep as the collider
            _diamond = new SceneObject
            {
                Name = "Diamond",
                Active = false,
                LocalPosition = new(0, 0.9f, -1.3f), // on the front, below the number; higher up, it would seem to belong to the block behind
                LocalScale = new(1.4f),
                Components = [new ModelView { Model = Assets.Get<Model>("diamond") }],
            },
            _labelCanvas = WorldLabel.Create(out _hexHealthText, new Vector3(0, 2.55f, -0.35f), 115, tilt: 55, width: 270),
        ];
    }

    public bool IsKilled { get; private set; }

    public float HexHealth
    {
        get => _hexHealth;
        private set
        {
            _hexHealth = value;
            _hexHealthText.WriteNumber(MathF.Max(0, value));
        }
    }

    /// <param name="edge">-1 for the layer's first block and 1 for its last, whose colliders reach the road's edges.</param>
    public void Init(float health, float reward, int layerIndex, Color color, int edge)
    {
        (_hexMaxHealth, _value, _layerIndex) = (health, MathF.Round(reward), layerIndex);
        _view.Tint = color;
        RefreshHealth();
        _capsuleCollider.Center = _capsuleCollider.Center with { X = edge * _capsuleCollider.Height / 2 };
        _capsuleCollider.Height *= edge == 0 ? 1 : 2;
    }

    public void EnableDiamond() => _diamond.Active = true;

    public void Hit(HitInfo hitInfo) => Hit(hitInfo, punchMultiplier: 1);

    public void Hit(HitInfo hitInfo, float punchMultiplier)
    {
        if (IsKilled)
        {
            return;
        }

        _scaleTween.Complete();
        _scaleTween = _meshParent.Punch(TransformChannel.Scale, _punchScale * punchMultiplier, 0.4f, vibrato: 1);
        HexHealth -= hitInfo.Damage;
        if (HexHealth < 1)
        {
            Kill(hitInfo);
        }
    }

    public bool IsHittable() => !IsKilled;

    /// <summary>Updates the high score with the last layer passed. The previous era's layers count too, though each era's are numbered from 1.</summary>
    public void Interact(IPlayer player) => PlayerData.Current.highScore = Math.Max(PlayerData.Current.highScore, _layerIndex - 1);

    protected override void OnContact(Contact contact)
    {
        if (!IsKilled && contact.Is<WarriorBase>(out var warrior))
        {
            warrior.Die(HitInfo.Lethal(this), playFeedback: true);
        }
    }

    protected override void OnEnabled() => StatsCalculator.OnStatChange += StatChanged;

    protected override void OnDisabled() => StatsCalculator.OnStatChange -= StatChanged;

    private void StatChanged(StatChangeParams change)
    {
        if (change.StatType == StatType.HexagonWeakeningPercentage && !IsKilled)
        {
            RefreshHealth();
        }
    }

    /// <summary>However strong the player's bonuses, a twentieth remains.</summary>
    private void RefreshHealth() =>
        HexHealth = _hexMaxHealth * MathF.Max(0.05f, 1 - StatsCalculator.Instance.GetStat(StatType.HexagonWeakeningPercentage, StatSourceFlag.All));

    private void Kill(HitInfo hitInfo)
    {
        IsKilled = true;
        if (_diamond.Active)
        {
            _diamond.Active = false;
            RunRewards.GrantDiamonds(1, () => _diamond.WorldPosition);
        }

        _capsuleCollider.Active = false;
        _meshParent.Active = _labelCanvas.Active = false;
        RunRewards.Grant(CurrencyType.Coin, _value, RunRewards.RandomPointAbove(this), CurrencyParticleType.WorldPositionMultiple3D);
        EventBusManager.Raise(new KillEventContext(GameMode.MainGame, hitInfo.Source, this));
        RunEffects.Current.BreakBlock(WorldPosition, _view.Tint);
    }
}

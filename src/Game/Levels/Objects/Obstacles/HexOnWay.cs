using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>A block that loses one health per hit, regardless of damage. Destroying the block frees the object on top.</summary>
public sealed class HexOnWay : Spawnable<HexOnWaySpawnData>, IHittable, IInteractable
{
    private const float Radius = 0.9f;

    private readonly ModelView _view = new() { Model = Assets.Get<Model>("hex_small") };
    private readonly SceneObject _visualsParent;
    private readonly Canvas _healthCanvas;
    private readonly Label _healthText;
    private float _initialHeight, _height;
    private int _health;
    private bool _isBumped;
    private Spawnable? _spawnableOnTop;
    private Tween _heightTween;

    public HexOnWay()
    {
        Layer = Layers.Hittable;
        Components = [new CapsuleCollider { Radius = Radius, Height = 3, Center = new(0, 1, 0) }];
        Children =
        [
            _visualsParent = new SceneObject { Name = "Visuals", Components = [_view] },
            _healthCanvas = WorldLabel.Create(out _healthText, new Vector3(0, 1, -1.3f), 110, tilt: 30, width: 250),
        ];
    }

    public override void Init()
    {
        var settings = RoadObjectSettings.Current.HexOnWay;
        _health = Data.Health;
        _initialHeight = settings.InitialHexagonHeight + settings.HexagonHeightIncreasePerLevel * (_health - 1);
        _view.Tint = settings.GetHexOnWayType(_health).Color;
        PickUp();
        SetHeight(_initialHeight);
        _healthText.Write($"{_health}");
    }

    public bool IsHittable() => _health > 0;

    public void Hit(HitInfo hitInfo)
    {
        if (!IsHittable())
        {
            return;
        }

        _health--;
        _heightTween.Complete();
        _heightTween = Tween.To(
            this, static block => block._height, static (block, height) => block.SetHeight(height), _initialHeight * _health / Data.Health, 0.15f).Ease(Ease.InBack);
        _healthText.Write($"{_health}");
        if (_health == 0)
        {
            Die();
        }
    }

    /// <summary>Knocks the crowd back once. If it runs on, the block breaks with all that it carries, which only shots can free.</summary>
    public void Interact(IPlayer player)
    {
        if (!_isBumped)
        {
            _isBumped = true;
            player.Bump();
            return;
        }

        _health = 0;
        _spawnableOnTop?.Active = false;
        Die();
    }

    /// <summary>Carries the road object that stands in the block's place, if there is one. Nobody can touch it up there.</summary>
    private void PickUp()
    {
        _spawnableOnTop = Parent!.Children.OfType<Spawnable>()
            .FirstOrDefault(other => other is { Active: true } and not HexOnWay && Vector3.Distance(other.WorldPosition, WorldPosition) < Radius);
        if (_spawnableOnTop != null)
        {
            _spawnableOnTop.WorldPosition = WorldPosition;
            _spawnableOnTop.Find<Collider>()?.Active = false;
        }
    }

    private void SetHeight(float height)
    {
        _height = height;
        _visualsParent.LocalScale = new Vector3(1, height, 1);
        float top = height * _view.Model!.Bounds.Max.Y;
        _healthCanvas.LocalPosition = _healthCanvas.LocalPosition with { Y = MathF.Max(0.5f, top * 0.6f) };
        if (_spawnableOnTop.IsAlive())
        {
            _spawnableOnTop.WorldPosition = _spawnableOnTop.WorldPosition with { Y = WorldPosition.Y + top };
        }
    }

    private void Die()
    {
        _heightTween.Kill();
        SetHeight(0);
        if (_spawnableOnTop.IsAlive())
        {
            _spawnableOnTop.Find<Collider>()?.Active = true;
            (_spawnableOnTop as CashStack)?.JumpToPosition(_spawnableOnTop.WorldPosition, 2, 0.5f);
        }

        RunEffects.Current.BreakBlock(WorldPosition, _view.Tint);
        Active = false;
    }
}

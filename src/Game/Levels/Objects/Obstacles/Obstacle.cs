using System.Numerics;
using Engine;
using Game.Core;
using Game.Player;

namespace Game.Levels;

/// <summary>
/// A saw blade sliding along a bar. Lethal obstacles kill every warrior whom the blade touches; others knock the player back until they break.
/// </summary>
public sealed class Obstacle : Spawnable<ObstacleSpawnData>
{
    private const float SawBladeMovementSpeed = 5;
    private const float RoadPadding = 0.75f;

    private readonly ModelView _bar = new() { Model = Assets.Get<Model>("obstacle_bar") };
    private readonly ObstacleSawBlade _sawBlade;
    private float _width;
    private int _hitCount;

    public Obstacle()
    {
        Components = [_bar];
        Children = [_sawBlade = new ObstacleSawBlade(this)];
    }

    public bool IsLethal => Data.IsLethal;

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        if (IsLethal)
        {
            _bar.Model = Assets.Get<Model>("obstacle_bar_lethal");
        }

        _sawBlade.SetModel(IsLethal);
    }

    public override void Init()
    {
        if (!Data.OverrideRoadWidth)
        {
            WorldPosition = WorldPosition with { X = 0 };
        }

        SetWidth(Data.OverrideRoadWidth ? Data.Width : 2 * Road.HalfWidth - RoadPadding);
        float end = (Data.OverrideRoadWidth ? Data.Width * 0.5f : Road.HalfWidth) - 1;
        _sawBlade.LocalPosition = _sawBlade.LocalPosition with { X = -end };
        _sawBlade.RotateBy(new Vector3(0, -180, 0), 0.3f).Ease(Ease.Linear).Loop(-1, LoopMode.Incremental);
        _sawBlade.MoveLocalTo(_sawBlade.LocalPosition with { X = end }, 1)
            .AtSpeed(SawBladeMovementSpeed).Ease(Ease.InOutQuad).Loop(-1, LoopMode.Yoyo);
    }

    public void Interact(IPlayer player)
    {
        if (IsLethal)
        {
            return;
        }

        player.Bump();
        FeedbackManager.Instance.GenerateHaptic(HapticType.MediumImpact, isAvailableInAndroid: true);
        if (++_hitCount >= Data.Health)
        {
            Break();
        }
    }

    private void Break()
    {
        _sawBlade.Active = false;
        Tween.To(this, static obstacle => obstacle._width, static (obstacle, width) => obstacle.SetWidth(width), 0, 0.2f).Ease(Ease.InBack);
    }

    private void SetWidth(float width)
    {
        _width = width;
        _bar.Active = width > 0; // its ends don't shrink
        var size = _bar.Model!.Bounds.Size;
        _bar.Stretch = size with { X = MathF.Max(0, width) };
    }
}

/// <summary>The blade of an <see cref="Obstacle"/>. Blocks bullets.</summary>
public sealed class ObstacleSawBlade : SceneObject, IInteractable, IUnhittable
{
    private readonly Obstacle _obstacle;
    private readonly ModelView _view = new();

    public ObstacleSawBlade(Obstacle obstacle)
    {
        _obstacle = obstacle;
        Layer = Layers.Hazard;
        LocalPosition = new Vector3(0, 0.45f, 0);
        Components = [new SphereCollider { Radius = 0.8f }, _view];
    }

    public void SetModel(bool isLethal) => _view.Model = Assets.Get<Model>(isLethal ? "saw_blade_lethal" : "saw_blade");

    public void Interact(IPlayer player) => _obstacle.Interact(player);

    protected override void OnDisabled() => Tween.KillAll(this);

    protected override void OnContact(Contact contact)
    {
        if (_obstacle.IsLethal && contact.Is<WarriorBase>(out var warrior))
        {
            warrior.Hit(HitInfo.Lethal(_obstacle));
        }
    }
}

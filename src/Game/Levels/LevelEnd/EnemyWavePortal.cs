using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>The spawn point of an enemy wave. Explodes when the wave is defeated or the player reaches it.</summary>
public sealed class EnemyWavePortal : SceneObject, IInteractable, IUnhittable
{
    private const int PartCount = 11;
    private const float RingRadius = 3.4f;

    private readonly List<SceneObject> _parts = [];
    private readonly EnemyWaveLevelEndController _controller;
    private readonly BoxCollider _boxCollider = new() { Size = new(10, 6, 1), Center = new(0, 3, 0) };
    private readonly SceneObject _vortex;
    private Tween _scaleTween;

    public EnemyWavePortal(EnemyWaveLevelEndController controller, Model part)
    {
        _controller = controller;
        Layer = Layers.Hittable;
        Components = [_boxCollider];
        Children =
        [
            _vortex = new SceneObject { Name = "Vortex", LocalPosition = new(0, 3.4f, 0.2f), Components = [new ModelView { Model = Assets.Get<Model>("portal_enemy") }] },
        ];
        for (int i = 0; i < PartCount; i++)
        {
            float degrees = 25 * (i - PartCount / 2);
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
            _parts.Add(Add(new SceneObject
            {
                Name = "Part",
                LocalPosition = new Vector3(sin, 1 + cos, 0) * RingRadius,
                LocalAngles = new Vector3(0, 0, -degrees),
                Components = [new ModelView { Model = part }, new DebrisBody { Kinematic = true, FloorHeight = 0.6f }],
            }));
        }
    }

    public bool IsExploded { get; private set; }

    public void SpawnedWarrior()
    {
        _scaleTween.Complete();
        _scaleTween = this.Punch(TransformChannel.Scale, new Vector3(0.05f), 0.2f, vibrato: 1);
    }

    public void Explode(IPlayer player, float delay) => Run(ExplodeAfterDelay(player, delay));

    public void Interact(IPlayer player) => Explode();

    protected override void OnEnabled() => _vortex.RotateBy(new Vector3(0, 0, -360), 4).Ease(Ease.Linear).Loop(-1, LoopMode.Incremental);

    private static void Scatter(SceneObject part)
    {
        var body = part.Get<DebrisBody>();
        var rng = Rng.Shared;
        body.Kinematic = false;
        body.Velocity = new Vector3(rng.Range(-2f, 2), rng.Range(1f, 2), rng.Range(-2f, 2));
        body.AngularVelocity = rng.InUnitSphere() * 400;
        part.ScaleTo(0, 0.5f).Delay(1).Ease(Ease.OutSine).OnComplete(() => part.Active = false);
    }

    private void Explode()
    {
        if (IsExploded)
        {
            return;
        }

        _scaleTween.Complete();
        IsExploded = true;
        _boxCollider.Active = false;
        RunEffects.Current.Explode(WorldPosition + new Vector3(0, 3, -1));
        _vortex.Active = false;
        _parts.ForEach(Scatter);
        _controller.PortalExploded();
    }

    private IEnumerator<Wait> ExplodeAfterDelay(IPlayer player, float delay)
    {
        yield return Wait.Seconds(delay);
        if (!player.IsKilled)
        {
            Explode();
        }
    }
}

using System.Numerics;
using Engine;
using Game.Core;
using Game.Player;

namespace Game.Levels;

/// <summary>The spawn point of an enemy wave. Explodes when the wave is defeated or the player reaches it.</summary>
public sealed class EnemyWavePortal : SceneObject, IInteractable, IUnhittable
{
    private readonly EnemyWaveLevelEndController _controller;
    private readonly BoxCollider _boxCollider = new() { Size = new(10, 6, 1), Center = new(0, 3, 0) };
    private readonly SceneObject _vortex;
    private Tween _scaleTween;

    public EnemyWavePortal(EnemyWaveLevelEndController controller)
    {
        (_controller, Layer) = (controller, Layers.Hittable);
        Components = [_boxCollider, new ModelView { Model = Assets.Get<Model>("portal_frame") }];
        Children =
        [
            _vortex = new SceneObject { Name = "Vortex", LocalPosition = new(0, 3.4f, 0.2f), Components = [new ModelView { Model = Assets.Get<Model>("portal_enemy") }] },
        ];
    }

    public bool IsExploded { get; private set; }

    /// <summary>Plays the portal's spawn animation.</summary>
    public void SpawnedWarrior()
    {
        _scaleTween.Complete();
        _scaleTween = this.Punch(TransformChannel.Scale, new Vector3(0.05f), 0.2f, vibrato: 1);
    }

    public void Explode(IPlayer player, float delay) => Run(ExplodeAfterDelay(player, delay));

    public void Interact(IPlayer player)
    {
        if (!IsExploded)
        {
            Explode();
        }
    }

    public void Exit(IPlayer player) { }

    protected override void OnEnabled() => _vortex.RotateBy(new Vector3(0, 0, -360), 4).Ease(Ease.Linear).Loop(-1, LoopMode.Incremental);

    private void Explode()
    {
        _scaleTween.Complete();
        IsExploded = true;
        _boxCollider.Active = false;
        foreach (float x in (ReadOnlySpan<float>)[-2, 0, 2])
        {
            RunEffects.Current.Explosion.Take(WorldPosition + new Vector3(x, 3, -1));
        }

        this.PlayInteractAnimation(0.4f);
        _controller.PortalExploded();
    }

    private IEnumerator<Wait> ExplodeAfterDelay(IPlayer player, float delay)
    {
        yield return Wait.Seconds(delay);
        if (!player.IsKilled && !IsExploded)
        {
            Explode();
        }
    }
}

using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>A decorative stack of bills that disappears on contact and grants nothing.</summary>
public sealed class CashStack : Spawnable, IInteractable
{
    private Tween _jumpTween;

    public CashStack()
    {
        Layer = Layers.Trigger;
        Components =
        [
            new CapsuleCollider { Radius = 0.8f, Height = 2, Center = new(0, 0.6f, 0) },
            new ModelView { Model = Assets.Get<Model>("cash_stack"), ShadowRadius = 0.6f },
        ];
    }

    public void JumpToPosition(Vector3 position, float jumpPower, float duration) => _jumpTween = JumpTo(position, jumpPower, duration);

    public void Interact(IPlayer player)
    {
        _jumpTween.Kill();
        Active = false;
    }
}

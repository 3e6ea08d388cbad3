/*
 * Flies forward at 20 units a second in fixed steps until it touches an enemy, which it hits for 1
 * before it returns to the pool of its shared template.
 */
namespace Engine.Tests.Examples;

public sealed class Bullet : SceneObject
{
    public static readonly Template<Bullet> Template = new(() => new Bullet());

    public Bullet()
    {
        Layer = Layer.Named("Bullet");
        Interpolate = true;
        Components = [new SphereCollider { Radius = 0.1f, Swept = true }];
    }

    protected override void FixedUpdate() => LocalPosition += Forward * (20 * Host.FixedSeconds);

    protected override void OnContact(Contact contact)
    {
        if (contact.Is<Enemy>(out var enemy))
        {
            enemy.Hit(1);
            Return();
        }
    }
}

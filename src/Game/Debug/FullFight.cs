using System.Numerics;
using Engine;

namespace Game;

/// <summary>The heaviest moment of a run, to be measured: 45 warriors, 25 enemies, 600 bullets and 40 numbers.</summary>
public sealed class FullFight : Scene
{
    private const int Warriors = 45, Enemies = 25, Bullets = 600, Numbers = 40;

    private static readonly Layer warriorLayer = Layer.Named("FullFightWarrior");
    private static readonly Layer bulletLayer = Layer.Named("FullFightBullet");
    private static readonly Layer enemyLayer = Layer.Named("FullFightEnemy");

    protected override void Build()
    {
        Contacts.Let(bulletLayer, enemyLayer);
        Scenes.Add(new Camera { LocalPosition = new(0, 9, -8), LocalAngles = new(38, 0, 0) });
        for (int i = 0; i < 12; i++)
        {
            Scenes.Add(new SceneObject { LocalPosition = new(0, 0, i * 6 - 6), Components = [new ModelView { Model = Assets.Get<Model>("road") }] });
        }

        for (int i = 0; i < Warriors; i++)
        {
            // Sunflower seeds lie like this: evenly, without rows.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            Scenes.Add(new Fighter("archer", new Vector3(cos, 0, sin) * 0.31f * MathF.Sqrt(i + 1), 0, 0.62f, warriorLayer));
        }

        for (int i = 0; i < Enemies; i++)
        {
            Scenes.Add(new Fighter("caveman", new(i % 5 - 2, 0, 9 + i / 5 * 0.8f), 180, 0.75f, enemyLayer));
        }

        for (int i = 0; i < Bullets; i++)
        {
            Scenes.Add(new Bullet(new((i * 7 % 13 - 6) * 0.3f, 0.6f, i % 100 * 0.14f)));
        }

        Scenes.Add(new SceneObject { Components = [new Damage()] });
    }

    private sealed class Fighter : SceneObject
    {
        private readonly Animator animator = new();

        public Fighter(string model, Vector3 at, float turn, float size, Layer layer)
        {
            (LocalPosition, LocalAngles, LocalScale, Layer) = (at, new(0, turn, 0), new(size), layer);
            Components = [new ModelView { Model = Assets.Get<Model>(model), Shadow = 0.3f }, animator, new CapsuleCollider { Radius = 0.3f, Height = 1.6f, Center = new(0, 0.8f, 0) }];
        }

        protected override void OnEnabled()
        {
            animator.Play("run", from: Dice.Shared.Unit());
            animator.Play("attack", layer: 1, from: Dice.Shared.Unit());
        }
    }

    private sealed class Bullet : SceneObject
    {
        private const float Speed = 14, Range = 14;

        public Bullet(Vector3 at)
        {
            (LocalPosition, LocalScale, Layer, Smooth) = (at, new(0.15f), bulletLayer, true);
            Components = [new ModelView { Model = Assets.Get<Model>("diamond") }, new SphereCollider { Radius = 0.1f, Swept = true }];
        }

        protected override void FixedUpdate()
        {
            var next = LocalPosition + new Vector3(0, 0, Speed * Host.FixedSeconds);
            LocalPosition = next.Z > Range ? next with { Z = next.Z - Range } : next;
        }
    }

    private sealed class Damage : Component
    {
        protected override void Update()
        {
            while (FloatingTexts.Count < Numbers)
            {
                int enemy = Dice.Shared.Below(Enemies);
                FloatingTexts.Show(FloatingStyle.Damage, new(enemy % 5 - 2, 1.4f, 9 + enemy / 5 * 0.8f), Dice.Shared.Below(90) + 10);
            }
        }
    }
}

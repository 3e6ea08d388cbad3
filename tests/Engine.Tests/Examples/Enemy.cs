namespace Engine.Tests.Examples;

/// <summary>A table row; its fields are deserialised from the table file.</summary>
public sealed class EnemyKind
{
    public string Name = "";
    public float Health = 4, ShotsPerSecond = 2;
    public Model Model = null!; // referenced by name; loading fails if the model is missing

    public Template<Enemy> Template => field ??= new(() => new Enemy(this), Name);
}

public sealed class Enemy : SceneObject, IPoolable
{
    private readonly EnemyKind kind;
    private readonly Animator animator = new();
    private float health;

    public Enemy(EnemyKind kind)
    {
        (this.kind, Layer) = (kind, Layer.Named("Enemy"));
        Components = [new ModelView { Model = kind.Model }, animator, new CapsuleCollider { Radius = 0.4f, Height = 1.8f }];
        animator.On("shoot", _ => Shots++);
    }

    public int Shots { get; private set; }

    public void OnTakeFromPool() => health = kind.Health;

    public void Hit(float damage)
    {
        health -= damage;
        if (health <= 0)
        {
            Return();
        }
    }

    protected override void OnEnabled()
    {
        animator.SetSpeed("AttackSpeed", kind.ShotsPerSecond * kind.Model["attack"].Length);
        animator.Play("attack", layer: 1);
    }
}

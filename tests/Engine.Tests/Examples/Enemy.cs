/*
 * Defines an enemy and the table row it is made from. The row creates a template that passes
 * itself to each new enemy, and the enemy reads its health, model and firing rate from it.
 */
namespace Engine.Tests.Examples;

/// <summary>A table row; its fields are deserialised from the table file.</summary>
public sealed class EnemyKind
{
    public string Name = "";
    public float Health = 4, ShotsPerSecond = 2;
    public Model Model = null!; // referenced by name; loading fails if the model is missing

    /// <summary>
    /// Created on first use and then kept, so enemies of one kind share a pool.
    /// </summary>
    public Template<Enemy> Template => field ??= new(() => new Enemy(this), Name);
}

public sealed class Enemy : SceneObject, IPoolable
{
    private readonly EnemyKind _kind;
    private readonly Animator _animator = new();
    private float _health;

    public Enemy(EnemyKind kind)
    {
        _kind = kind;
        Layer = Layer.Named("Enemy");
        Components = [new ModelView { Model = kind.Model }, _animator, new CapsuleCollider { Radius = 0.4f, Height = 1.8f }];
        _animator.On("shoot", _ => Shots++);
    }

    public int Shots { get; private set; }

    /// <summary>
    /// Health is set here and not in the constructor, because a pooled enemy is used again after it
    /// died.
    /// </summary>
    public void OnTakeFromPool() => _health = _kind.Health;

    public void Hit(float damage)
    {
        _health -= damage;
        if (_health <= 0)
        {
            Return();
        }
    }

    protected override void OnEnabled()
    {
        // Fits one attack into the time between shots: a clip of 1.5 s at 2 shots a second plays
        // at speed 3.
        _animator.SetSpeed("AttackSpeed", _kind.ShotsPerSecond * _kind.Model["attack"].Length);
        _animator.Play("attack", layer: 1);
    }
}

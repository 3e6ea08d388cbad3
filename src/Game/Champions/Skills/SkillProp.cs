using System.Numerics;
using Engine;

namespace Game.Champions;

/// <summary>A pooled object that a cast puts into the scene. Props never become children of other objects, so none is destroyed with one.</summary>
public class SkillProp : SceneObject
{
    public static readonly Template<SkillProp> Template = new(static () => new SkillProp());

    private const float TrailEffectInterval = 0.06f;

    private readonly TrailView _trail = new() { Seconds = 0.22f };
    private float _nextTrailEffect;

    protected SkillProp()
    {
        Body = Add(new SceneObject { Name = "Body", Components = [View] });
        Add(_trail);
    }

    public ModelView View { get; } = new();

    /// <summary>The model's size as a fraction of its look's scale.</summary>
    public float Size
    {
        set => Body.LocalScale = new Vector3(Look.Scale * MathF.Max(value, 0.001f));
    }

    public SceneObject Body { get; }

    protected SkillCast Cast { get; private set; } = null!;

    protected SkillLook Look { get; private set; } = null!;

    /// <summary>Seconds in the scene.</summary>
    protected float Age { get; set; }

    /// <summary>False stops the trail effect and the spin, as for an arrow that has landed.</summary>
    protected bool IsFlying { get; set; }

    /// <summary>False holds back the trail effect, as for a meteor that waits for its turn.</summary>
    protected bool IsTrailing { get; set; }

    public virtual void Dress(SkillCast cast, SkillLook look)
    {
        Cast = cast;
        Look = look;
        Age = 0;
        _nextTrailEffect = 0;
        IsFlying = true;
        IsTrailing = true;
        Size = 1;
        if (look.Model != "")
        {
            View.Model = Assets.Get<Model>(look.Model);
        }

        View.Tint = Color.White;
        View.Overlay = look.Glow;
        Body.Active = true;
        Body.LocalPosition = Vector3.Zero;
        Body.LocalRotation = Quaternion.Identity;
        _trail.Active = look.TrailWidth > 0;
        _trail.Width = look.TrailWidth;
        _trail.Color = look.Color;
        _trail.Clear();
    }

    /// <summary>Hides the prop until the cast ends.</summary>
    public void Hide()
    {
        Body.Active = false;
        IsFlying = false;
    }

    protected sealed override void Update()
    {
        Age += Time.Delta;
        if (IsFlying && Look.Spin != Vector3.Zero)
        {
            Body.LocalAngles = Look.Spin * Age;
        }

        if (IsFlying && IsTrailing && Look.TrailEffect != null && (_nextTrailEffect -= Time.Delta) <= 0)
        {
            _nextTrailEffect = TrailEffectInterval;
            Look.TrailEffect.Take(WorldPosition);
        }

        Move();
    }

    protected virtual void Move() { }

    protected void MoveFacing(Vector3 position)
    {
        if (Vector3.DistanceSquared(position, WorldPosition) > 1e-8f)
        {
            LookAt(position);
        }

        WorldPosition = position;
    }

    /// <summary>Leaves the prop stuck for a moment, then shrinks and releases it.</summary>
    /// <param name="seconds">Since it landed.</param>
    protected void Linger(float seconds)
    {
        const float Delay = 0.6f, Shrink = 0.3f;
        Size = 1 - Math.Clamp((seconds - Delay) / Shrink, 0, 1);
        if (seconds >= Delay + Shrink)
        {
            Cast.Release(this);
        }
    }
}

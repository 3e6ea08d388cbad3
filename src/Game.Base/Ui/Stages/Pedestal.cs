using System.Numerics;
using Engine;

namespace Game.Ui;

/// <summary>A round platform of radius 1 on which a model faces the camera and plays its idle clip.</summary>
public sealed class Pedestal : SceneObject
{
    private const float PopSeconds = 0.3f, MaxModelWidth = 2.1f;
    private const string IdleClip = "idle";

    private readonly SceneObject _model;
    private Tween _pop;
    private Coroutine _returnToIdle;

    public Pedestal()
    {
        Add(new SceneObject { Components = [new ModelView { Model = Assets.Get<Model>("pedestal") }] });
        Add(Turntable = new SceneObject { LocalAngles = new(0, 180, 0) });
        Turntable.Add(_model = new SceneObject { Components = [View, Animator] });
    }

    /// <summary>The model's parent, which dragging turns. A feature's own model object can go here instead.</summary>
    public SceneObject Turntable { get; }

    public ModelView View { get; } = new();

    public Animator Animator { get; } = new();

    /// <summary>Pops a model in, scaled to a height in metres unless that would make it wider than the platform.</summary>
    /// <param name="hover">The distance above the platform, for flying models.</param>
    public void Show(Model model, float height = 2.2f, float hover = 0)
    {
        if (View.Model == model)
        {
            return;
        }

        var bounds = model.Bounds;
        float scale = MathF.Min(height / bounds.Size.Y, MaxModelWidth / bounds.Size.X);
        View.Model = model;
        _model.LocalPosition = new(0, hover - bounds.Min.Y * scale, 0);
        _pop.Kill();
        _model.LocalScale = new(scale);
        _pop = ActiveInScene ? _model.ScaleTo(scale, PopSeconds).From(Vector3.Zero).Ease(Ease.OutBack) : default;
        Play(IdleClip);
    }

    /// <summary>Leaves the platform empty.</summary>
    public void Clear() => View.Model = null;

    /// <summary>Plays a clip once, such as "cheer" after an upgrade. Does nothing if the model lacks the clip.</summary>
    public void Play(string clip)
    {
        if (ActiveInScene && View.Model?.Find(clip) is { } found)
        {
            _returnToIdle.Stop();
            Animator.Play(clip);
            _returnToIdle = clip == IdleClip ? default : Run(ReturnToIdle(found.Length));
        }
    }

    protected override void OnEnabled() => Play(IdleClip);

    private IEnumerator<Wait> ReturnToIdle(float seconds)
    {
        yield return Wait.Seconds(seconds);
        _returnToIdle = default;
        Play(IdleClip);
    }
}

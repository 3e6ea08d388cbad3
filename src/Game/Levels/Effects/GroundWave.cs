using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>A ring that spreads over the road and fades, to give weight to an event.</summary>
public sealed class GroundWave : SceneObject
{
    public static readonly Template<GroundWave> Template = new(static () => new GroundWave());
    public static readonly Color Blast = Color.FromHex("#FF8A2E");

    private const float Seconds = 0.45f;

    private readonly ModelView _view = new() { Model = Assets.Get<Model>("ring") };
    private float _radius;
    private float _age;
    private Color _color;

    private GroundWave() => Components = [_view];

    public static void Show(Vector3 position, float radius, Color color)
    {
        if (Template.Take(position with { Y = 0 }) is { } wave)
        {
            wave._radius = radius;
            wave._color = color;
            wave._age = 0;
            wave.Update();
        }
    }

    protected override void Update()
    {
        _age += Time.Delta;
        float progress = MathF.Min(1, _age / Seconds);
        float radius = _radius * Ease.OutCubic.Evaluate(progress);
        LocalScale = new Vector3(radius, 2, radius);
        _view.Tint = _color.Fade(0.9f * (1 - progress * progress));
        if (progress >= 1)
        {
            Return();
        }
    }
}

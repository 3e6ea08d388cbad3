using System.Numerics;
using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>
/// Stripes on the road before a lethal saw, as wide as it reaches, because the signs and the crowd's hats may hide the saw itself. They light up
/// as long as some of the crowd is in its way.
/// </summary>
public sealed class SawWarning : SceneObject
{
    private const float Height = 0.05f, FirstStripe = 1.4f, StripeDistance = 2.1f, StripeDepth = 0.8f;
    private const float CalmAlpha = 0.3f, AlarmAlpha = 0.9f, FadeSeconds = 0.15f;
    private const int Stripes = 4;
    private const int UnitsPerMetre = 100;

    private static readonly Color _color = Color.FromHex("#FF2A3A");

    private readonly Element _stripes = new() { Alpha = CalmAlpha };
    private Tween _fade;

    /// <param name="width">In metres, as the length of each stripe.</param>
    public SawWarning(float width)
    {
        for (int i = 0; i < Stripes; i++)
        {
            _stripes.Add(new Image
            {
                Size = new Vector2(width, StripeDepth * (Stripes - i) / Stripes) * UnitsPerMetre,
                Position = new Vector2(0, -(FirstStripe + i * StripeDistance) * UnitsPerMetre),
                Color = _color,
            });
        }

        LocalPosition = new Vector3(0, Height, 0);
        Children = [new Canvas { IsWorldSpace = true, Size = new Vector2(width, 1) * UnitsPerMetre, LocalAngles = new Vector3(90, 0, 0), Children = [_stripes] }];
    }

    public bool IsLit { get; private set; }

    /// <param name="reach">How far from its middle the saw hurts, in metres.</param>
    public void Watch(PlayerManager player, float reach)
    {
        var distance = WorldPosition - player.WorldPosition;
        bool isInWay = distance.Z < 2 * ChosenFrame.Distance && MathF.Abs(distance.X) < reach + player.GetColliderRadius();
        if (IsLit != isInWay)
        {
            IsLit = isInWay;
            _fade.Kill();
            _fade = _stripes.FadeTo(isInWay ? AlarmAlpha : CalmAlpha, FadeSeconds);
        }
    }
}

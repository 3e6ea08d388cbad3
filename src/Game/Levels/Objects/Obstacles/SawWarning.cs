using System.Numerics;
using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>
/// Marks the road before a lethal saw, as wide as it reaches, because the signs, the shots and the crowd's hats may hide the saw itself.
/// As long as some of the crowd is in its way, the mark lights up, and a sign that no model hides follows the blade.
/// </summary>
public sealed class SawWarning : SceneObject
{
    private const float Height = 0.05f, FirstStripe = 1.4f, StripeDistance = 2.1f, StripeDepth = 0.8f;
    private const float CalmAlpha = 0.3f, AlarmAlpha = 0.9f, GroundAlpha = 0.45f, FadeSeconds = 0.15f;
    private const float SignHeight = 1.4f, SignSize = 140;

    /// <summary>In metres to the crowd. Further away, the number of victims keeps its size on the screen.</summary>
    private const float FullSizeDistance = 18;

    private const float CameraDistance = 20; // behind the crowd

    private const int Stripes = 4;
    private const int UnitsPerMetre = 100;

    private static readonly Color _color = Color.FromHex("#FF2A3A");

    private readonly Element _mark = new() { Alpha = CalmAlpha };
    private readonly Canvas _sign = new()
    {
        IsWorldSpace = true,
        YieldsToNearer = true,
        IsInFront = true,
        IsProminent = true,
        HasBackground = true,
        Size = new(SignSize),
        Alpha = 0,
        Children = [new Image { Anchor = Anchor.Fill, Sprite = Assets.Get<Sprite>("danger") }],
    };

    private readonly LossLabel _victims = new() { LocalPosition = new Vector3(0, 0.3f, -0.9f) };
    private bool _isSignShown;
    private Tween _markFade, _signFade;

    /// <param name="width">In metres, across the road.</param>
    public SawWarning(float width)
    {
        AddStripe(width, center: Stripes * StripeDistance / 2, depth: Stripes * StripeDistance, _color.Fade(GroundAlpha));
        for (int i = 0; i < Stripes; i++)
        {
            AddStripe(width, FirstStripe + i * StripeDistance, StripeDepth * (Stripes - i) / Stripes, _color);
        }

        LocalPosition = new Vector3(0, Height, 0);
        Children =
        [
            new Canvas { IsWorldSpace = true, Size = new Vector2(width, 1) * UnitsPerMetre, LocalAngles = new Vector3(90, 0, 0), Children = [_mark] },
            _sign,
            _victims,
        ];
    }

    public bool IsLit { get; private set; }

    /// <param name="reach">How far from its middle the saw hurts, in metres.</param>
    /// <param name="bladeX">Where the blade is on its bar.</param>
    /// <param name="mostVictims">How many warriors it can take.</param>
    public void Watch(PlayerManager player, float reach, float bladeX, int mostVictims)
    {
        var distance = WorldPosition - player.WorldPosition;
        bool isInSight = GameManager.Instance.IsRunning && distance.Z < LossLabel.Distance;
        _victims.Show(isInSight ? mostVictims : 0, distance.Z, scale: MathF.Max(1, (CameraDistance + distance.Z) / (CameraDistance + FullSizeDistance)));
        bool isInWay = distance.Z < 2 * ChosenFrame.Distance && MathF.Abs(distance.X) < reach + player.GetColliderRadius();
        if (IsLit != isInWay)
        {
            IsLit = isInWay;
            _markFade.Kill();
            _markFade = _mark.FadeTo(isInWay ? AlarmAlpha : CalmAlpha, FadeSeconds);
        }

        ShowSign(isInWay && distance.Z < ChosenFrame.Distance + player.GetCrowdController().GetFront());
        if (_isSignShown)
        {
            _sign.LocalPosition = new(bladeX, SignHeight, 0);
        }
    }

    private void ShowSign(bool isShown)
    {
        if (_isSignShown != isShown)
        {
            _isSignShown = isShown;
            _signFade.Kill();
            _signFade = _sign.FadeTo(isShown ? 1 : 0, FadeSeconds);
        }
    }

    /// <param name="center">In metres before the saw.</param>
    private void AddStripe(float width, float center, float depth, Color color) => _mark.Add(new Image
    {
        Size = new Vector2(width, depth) * UnitsPerMetre,
        Position = new Vector2(0, -center * UnitsPerMetre),
        Color = color,
    });
}

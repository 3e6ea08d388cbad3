using System.Numerics;
using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>The head of an offer: its icon between two unfolding wings, among floating decorations, over a title ribbon if it has a title.</summary>
public sealed class OfferPopupHeader : Element
{
    private const float WingDelay = 0.2f, WingSeconds = 0.8f, FoldedAngle = 135;

    private static readonly Vector2 _offsetRange = new(20, 60);
    private static readonly Vector2 _durationRange = new(3, 6);
    private static readonly Vector2[] _decorationPositions = [new(-370, 110), new(380, 90), new(-250, 170), new(260, 160), new(-400, -20), new(405, -30)];

    private readonly Dictionary<Element, float> _floatingVisuals = [];
    private readonly Element _leftWing = CreateWing(-1);
    private readonly Element _rightWing = CreateWing(1);

    /// <param name="decorations">Icon names, repeated to fill six places.</param>
    public OfferPopupHeader(string title, UIColor color, string icon, params string[] decorations)
    {
        Size = new(900, 440);
        HitTest = HitTestMode.None;
        Children = [new Kit.Glow(560, 0.6f) { Position = new(0, 50) }, _leftWing, _rightWing];
        for (int i = 0; i < _decorationPositions.Length && decorations.Length > 0; i++)
        {
            var position = _decorationPositions[i];
            var decoration = new Kit.Icon(decorations[i % decorations.Length], 96 - i * 6) { Position = position, LocalAngles = new(0, 0, -position.X / 22) };
            _floatingVisuals[Add(decoration)] = position.Y;
        }

        Add(Icon = new Kit.Icon(icon, 280) { Position = new(0, 60) });
        if (title != "")
        {
            Add(new Kit.Ribbon(color, title, 64) { Anchor = Anchor.Bottom });
        }
    }

    public Kit.Icon Icon { get; }

    public bool HasWings
    {
        set => _leftWing.Active = _rightWing.Active = value;
    }

    public void Init()
    {
        Exit();
        foreach (var (decoration, restingY) in _floatingVisuals)
        {
            var top = decoration.Position with { Y = restingY + Rng.Shared.Range(_offsetRange.X, _offsetRange.Y) };
            decoration.SlideTo(top, Rng.Shared.Range(_durationRange.X, _durationRange.Y)).Ease(Ease.InOutSine).Loop(-1, LoopMode.Yoyo);
        }

        Unfold(_leftWing, -1);
        Unfold(_rightWing, 1);
    }

    public void Exit()
    {
        foreach (var (decoration, restingY) in _floatingVisuals)
        {
            Tween.KillAll(decoration);
            decoration.Position = decoration.Position with { Y = restingY };
        }
    }

    /// <summary>The sprite points right; the left wing is mirrored by its scale.</summary>
    private static Element CreateWing(int side) => new()
    {
        Position = new(side * 60, 10),
        LocalScale = new(side, 1, 1),
        Children = [new Kit.Icon("wing", 236) { Pivot = new(0.06f, 0.2f) }],
    };

    private static void Unfold(Element wing, int side)
    {
        Tween.KillAll(wing, complete: true);
        wing.ScaleTo(new Vector3(side, 1, 1), WingSeconds * 0.9f).From(Vector3.Zero).Delay(WingDelay).Ease(Ease.OutBack);
        Tween.To(wing, static _ => 0f, static (element, angle) => element.LocalAngles = new(0, 0, angle), 0f, WingSeconds)
            .From(side * FoldedAngle).Delay(WingDelay).Ease(Ease.OutBack);
    }
}

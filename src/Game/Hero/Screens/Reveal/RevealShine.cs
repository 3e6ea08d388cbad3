/*
 * Layers a light, a flash and sparks, all scaled by rarity. Hide collapses the light and clears
 * the flash, and Burst plays them from the start. Both first kill the sequence held in _burst,
 * because an old one would go on writing the same scale and alpha.
 */
using System.Numerics;
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>The light behind a revealed item, in its rarity's colour. The rarer the item, the more sparks fly.</summary>
public sealed class RevealShine : Element
{
    private readonly Element _light;
    private readonly Kit.Rays _rays = new(1500);
    private readonly Kit.Glow _glow = new(1200, 1);
    private readonly Kit.Glow _flash = new(2600, 0);
    private readonly SparkBurst _sparks = new();
    private Sequence _burst;

    public RevealShine()
    {
        _light = new Element { Children = [_glow, _rays, new Kit.Glow(700, 0.6f), new Kit.Sparkles(760, 700)] };
        Children = [_light, _flash, _sparks];
    }

    public void Hide()
    {
        _burst.Kill();
        _light.LocalScale = Vector3.Zero;
        _flash.Alpha = 0;
    }

    public void Burst(Rarity rarity)
    {
        // The quality's enum number sets the strength, so the enum's order matters here: rank 3
        // gives a flash of 0.8 s and 48 sparks, rank 0 one of 0.35 s and 18 sparks.
        int rank = (int)rarity.Quality;
        _burst.Kill();
        _glow.Color = rarity.Color;
        _rays.Color = Color.Lerp(rarity.Color, Color.White, 0.35f).Fade(0.5f + 0.08f * rank);
        _burst = Sequence.Of(this)
            .Append(_light.ScaleTo(1, 0.5f).From(Vector3.Zero).Ease(Ease.OutCubic))
            .Join(_flash.FadeTo(0, 0.35f + 0.15f * rank).From(1));
        _sparks.Emit(18 + 10 * rank, 700 + 90 * rank, rarity.Color);
    }
}

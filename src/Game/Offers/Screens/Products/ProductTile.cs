/*
 * Arranges a glow, a picture, an amount and a header line around a button that the caller
 * supplies. The constructor places everything once, and Show can then be called repeatedly to
 * change the picture and amount. Clicks are left to the button and its owner.
 */
using System.Numerics;
using Engine;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>The card of a single product or free reward: picture, amount and button. It fills its parent.</summary>
public sealed class ProductTile : Kit.Panel
{
    public static readonly Vector2 DefaultSize = new(248, 376);

    private const float PictureSize = 208;

    private readonly Kit.Icon _picture;
    private readonly Kit.Text _amount;

    /// <param name="header">A line above the picture.</param>
    public ProductTile(Kit.Button button, string background = "row", string header = "")
        : base(background)
    {
        Anchor = Anchor.Fill;
        // With a centre pivot, Position gives the picture's middle, so the scaling in Show keeps
        // it in place before the glow.
        var pictureAnchor = Anchor.Top.WithCenterPivot();
        Children =
        [
            Halo = new Kit.Glow(260, 0.8f) { Anchor = pictureAnchor, Position = new(0, -122) },
            _picture = new Kit.Icon("diamond", PictureSize) { Anchor = pictureAnchor, Position = new(0, -110) },
            _amount = new Kit.Text(size: 56) { Anchor = Anchor.FillBottom, Position = new(0, 114), Size = new(-24, 64) },
            new Kit.Text(header, 32) { Anchor = Anchor.FillTop, Position = new(0, -10), Size = new(-24, 42) },
            button,
        ];
        // This replaces the anchor, position and size the caller's button came with, stretching it
        // along the bottom of the card, 26 narrower than the card.
        button.Anchor = Anchor.FillBottom;
        button.Position = new(0, 18);
        button.Size = new(-26, 88);
    }

    /// <summary>The glow behind the picture.</summary>
    public Kit.Glow Halo { get; }

    public void Show(Sprite picture, string amount, float pictureScale = 1)
    {
        _picture.SetSprite(picture);
        // The scale is set on each call, so one passed for an earlier picture doesn't carry over.
        _picture.LocalScale = new(pictureScale);
        _amount.Text = amount;
    }
}

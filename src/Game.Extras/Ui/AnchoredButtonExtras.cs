/*
 * Adds chainable layout helpers to AnchoredButton, each translating its arguments into the
 * button's own pivot, anchor, offset or fitter and returning a button for the next call.
 */
using System.Numerics;
using Engine;
using Game.Ui;

namespace Game.Extras;

/// <summary>More of <see cref="AnchoredButton"/>.</summary>
public static class AnchoredButtonExtras
{
    extension(AnchoredButton button)
    {
        public AnchoredButton WithPivot(Anchor anchor, Vector2 offset) => button.WithPivot(anchor.Pivot + offset);

        // Insets both ends by a fraction: 0.1 gives anchors (0, 0.1) and (1, 0.9), so the full
        // width and the middle 80% of the height.
        public AnchoredButton WithFromScaleToFitVerticalAnchorOffset(float offset) => button.WithAnchor(new(0, offset), new(1, 1 - offset));

        public AnchoredButton WithFromScaleToFitHorizontalAnchorOffset(float offset) => button.WithAnchor(new(offset, 0), new(1 - offset, 1));

        public AnchoredButton WithPadding(float left, float right, float top, float bottom) => button.WithOffset(left, right, top, bottom);

        /// <param name="isHeightControlled">True to derive the width from the height.</param>
        public AnchoredButton WithAspectRatio(bool isHeightControlled, float ratio)
        {
            button.Fitter = new AspectFitter(ratio, fromWidth: !isHeightControlled);
            return button;
        }
    }
}

using System.Numerics;
using Engine;
using Game.Data;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>A horizontal progress bar with a text on it.</summary>
    public class ProgressBar : Panel
    {
        private const float Edge = 5;

        /// <summary>Minimum width of the fill, in bar heights; a narrower fill would lose its rounded ends.</summary>
        private const float MinFillAspect = 0.8f;

        private readonly Panel _fill;
        private readonly Text _label;
        private Panel? _leadingFill;

        public ProgressBar(UIColor color, string text = "", float size = 32)
            : base("bar") => Children =
            [
                new Element { Children = [_fill = new Panel(ColoredSprite("fill", color))] }.Inset(Edge, Edge, Edge, Edge),
                _label = new Text(text, size) { Anchor = Anchor.Fill, Size = new(-20, 0) },
            ];

        public string Text
        {
            get => _label.Text;
            set => _label.Text = value;
        }

        /// <summary>The label itself, for writing numbers without allocating.</summary>
        public Text TextLabel => _label;

        public UIColor ColorVariant
        {
            set => _fill.Sprite = ColoredSprite("fill", value);
        }

        /// <summary>From 0 to 1.</summary>
        public float Progress
        {
            get;
            set
            {
                field = Math.Clamp(value, 0, 1);
                SetFill(_fill, field);
            }
        }

        /// <summary>From 0 to 1: a pale fill that runs ahead of the main one to announce a gain.</summary>
        public float LeadingProgress
        {
            get;
            set
            {
                field = Math.Clamp(value, 0, 1);
                if (_leadingFill == null)
                {
                    _leadingFill = _fill.Parent!.Add(new Panel(ColoredSprite("fill", UIColor.Grey)));
                    _leadingFill.SiblingIndex = 0;
                }

                SetFill(_leadingFill, field);
            }
        }

        private void SetFill(Panel fill, float progress)
        {
            fill.Visible = progress > 0;
            float minProgress = ActualSize is { X: > 0 } size ? MathF.Min(1, MinFillAspect * size.Y / size.X) : 0;
            fill.Anchor = Anchor.FillLeft with { AnchorMax = new(MathF.Max(progress, minProgress), 1) };
            fill.Size = Vector2.Zero;
        }
    }
}

using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>A page-sized preview of a feature that cannot be used yet.</summary>
public sealed class LockedView : Element
{
    private readonly Kit.Text _hint = new(size: 54) { Color = Kit.Gold };

    public LockedView(string icon)
    {
        Anchor = Anchor.Fill;
        Children =
        [
            new Kit.Rays(1000, 0.22f) { Position = new(0, 220) },
            new Kit.Glow(720, 0.5f) { Position = new(0, 220) },
            new Kit.Panel(Kit.ColoredSprite("frame", UIColor.Purple))
            {
                Position = new(0, 220),
                Size = new(400),
                Children = [new Kit.Glow(380, 0.6f), new Kit.Icon(icon, 280) { Position = new(0, 14), Components = [new ScaleUpAndDown()] }],
            },
            new Kit.Panel("panel_dark")
            {
                Position = new(0, -215),
                Size = new(900, 220),
                Children = [_hint.CenterAt(450, 130, 820, 76)],
            },
            new Kit.Icon("lock", 190) { Position = new(0, -100) },
        ];
    }

    public string Hint
    {
        get => _hint.Text;
        set => _hint.Text = value;
    }
}

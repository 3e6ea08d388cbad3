using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Extras;

/// <summary>A level number on a coloured badge, which can be clickable.</summary>
public sealed class RadialLevelLabel : Kit.Pressable
{
    private readonly Kit.Text _levelText;

    public RadialLevelLabel(float size = 64)
    {
        Size = new(size);
        _levelText = Add(new Kit.Text(size: size * 0.56f) { Anchor = Anchor.Fill, Size = new(-size / 6, 0) });
    }

    public int Level { get; private set; }

    /// <summary>Call once.</summary>
    /// <param name="onClick">Null to let touches pass through.</param>
    /// <param name="isMaskable">False to stay visible outside a clipping parent.</param>
    public void Setup(Action<RadialLevelLabel>? onClick, bool isMaskable, UIColor color)
    {
        HitTest = onClick == null ? HitTestMode.None : HitTestMode.Block;
        Clicked += () => onClick?.Invoke(this);
        IgnoresClip = !isMaskable;
        SetBackgroundColor(color);
        Active = false;
    }

    public void Init(int level, UIColor color)
    {
        SetLevel(level);
        SetBackgroundColor(color);
        Active = true;
    }

    public void Exit() => Active = false;

    public void SetLevel(int level)
    {
        Level = level;
        _levelText.Write($"{level}");
    }

    public void SetBackgroundColor(UIColor color) => Sprite = GenericUIAssets.GetSwitchSprite(color);
}

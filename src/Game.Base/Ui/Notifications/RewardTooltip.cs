using System.Numerics;
using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>Describes a reward next to its icon, opening towards the centre of the screen.</summary>
public sealed class RewardTooltip : Element
{
    private const float ScaleSeconds = 0.3f, ScreenMargin = 24;

    private readonly Kit.Text _headerText;
    private readonly Kit.Paragraph _tooltipText;
    private Tween _scaleTween;

    public RewardTooltip()
    {
        Size = new(470, 210);
        HitTest = HitTestMode.None;
        Add(new Kit.Panel("tooltip") { Anchor = Anchor.Fill });
        Add(_headerText = new Kit.Text(size: 42).CenterAt(235, 44, 420, 56));
        Add(_tooltipText = new Kit.Paragraph(size: 32).Inset(30, 76, 30, 24));
    }

    /// <summary>Shows nothing for a reward type without a description.</summary>
    public void Init(RewardInfo rewardInfo, Vector2 position)
    {
        if (RewardInfoAssetConfig.Current.TryGetValue(rewardInfo.RewardType, out var assets))
        {
            Init(assets.Name, assets.Description, position);
        }
    }

    /// <param name="position">In canvas coordinates.</param>
    public void Init(string title, string description, Vector2 position)
    {
        _headerText.Text = title;
        _tooltipText.Text = description;
        bool isRight = position.X > Screen.Size.X / 2;

        // Pivot on the target so that the tooltip grows out of it, and clamp to the screen.
        Anchor = Anchor.BottomLeft with { Pivot = new(isRight ? 1 : 0, 0) };
        Position = new(
            isRight ? MathF.Max(position.X, Size.X + ScreenMargin) : MathF.Min(position.X, Screen.Size.X - Size.X - ScreenMargin),
            MathF.Min(position.Y, Screen.Size.Y - Size.Y - ScreenMargin));
        _scaleTween.Kill();
        Active = true;
        _scaleTween = ScaleTo(1, ScaleSeconds).From(0).Ease(Ease.OutBack);
    }

    public void Hide()
    {
        _scaleTween.Kill();
        _scaleTween = ScaleTo(0, ScaleSeconds).Ease(Ease.OutSine).OnComplete(HideImmediate);
    }

    public void HideImmediate()
    {
        _scaleTween.Kill();
        Active = false;
    }
}

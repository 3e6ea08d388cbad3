using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Ui;

/// <summary>The icon and amount of a reward on a track; a tap asks for its tooltip.</summary>
public sealed class RewardInfoUIElement : Kit.Pressable
{
    private readonly Kit.Icon _rewardImage = new("coin", 112);
    private readonly Kit.Glow _glow = new(170, 0.5f);
    private readonly Kit.Text _rewardAmountText = new(size: 54);
    private RewardInfo _rewardInfo = new();

    public RewardInfoUIElement()
    {
        Anchor = Anchor.Fill;
        Color = Color.Clear;
        Clicked += RaiseClick;
        Children = [_glow, _rewardImage, _rewardAmountText];
    }

    /// <summary>Receives the reward and its position on the canvas.</summary>
    public Action<RewardInfo, Vector2>? IconClicked { get; init; }

    public void Init(RewardInfo rewardInfo, Sprite rewardSprite)
    {
        _rewardInfo = rewardInfo;
        _rewardImage.SetSprite(rewardSprite);
        _rewardAmountText.Text = BalanceFormatter.FormatCurrency(rewardInfo.Amount);
    }

    /// <param name="isNarrow">True to put the amount under the icon instead of beside it.</param>
    /// <param name="isClaimable">True to leave room for the claim button.</param>
    public void Arrange(bool isNarrow, bool isClaimable)
    {
        float width = ActualSize.X;
        var (icon, iconScale, text, textSize) = (isNarrow, isClaimable) switch
        {
            (true, true) => (new Vector2(-width * 0.2f, 30), 0.62f, new Vector2(width * 0.22f, 30), new Vector2(width * 0.42f, 52)),
            (true, false) => (new(0, 24), 0.78f, new(0, -42), new(width - 24, 52)),
            _ => (new(-width * 0.27f, 3), 1, new(width * 0.19f, isClaimable ? 38 : 0), new(width * 0.44f, isClaimable ? 56 : 72)),
        };
        _glow.Position = icon;
        _rewardImage.Position = icon;
        _rewardImage.LocalScale = new(iconScale);
        _rewardAmountText.Position = text;
        _rewardAmountText.Size = textSize;
    }

    private void RaiseClick() => IconClicked?.Invoke(_rewardInfo, _rewardImage.WorldPosition.AsVector2());
}

using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>A row with a fund's complete reward: the pet's eggs, and how to get them or the button that claims them.</summary>
public sealed class TowerFundCompleteRewardView : Button
{
    public const float Height = 170;

    private readonly Kit.Showcase _background = new(880, Height) { Anchor = Anchor.Fill, Size = default };
    private readonly Kit.Icon _portrait = new("tower", 130);
    private readonly Kit.Text _name = new(size: 44) { Align = Anchor.Left };
    private readonly Kit.Text _amount = new(size: 50) { Align = Anchor.Left };
    private readonly Kit.Text _status = new(size: 32) { Anchor = Anchor.Right, Position = new(-24, 0), Size = new(400, 120), WordWrap = true };

    public TowerFundCompleteRewardView()
    {
        Size = new(0, Height);
        Children = [_background, _portrait.CenterAt(100, Height / 2), _name.At(184, 24, 290, 60), _amount.At(184, 84, 290, 64), _status, ClaimButton];
    }

    public Kit.Button ClaimButton { get; } = new(UIColor.Green, "CLAIM") { Anchor = Anchor.Right, Position = new(-24, 0), Size = new(280, 116) };

    /// <param name="status">Shown in place of the claim button; null to show the button.</param>
    public void Show(FundCompleteReward? reward, string? status)
    {
        Active = reward?.Pet != null;
        if (reward?.Pet is not { } pet)
        {
            return;
        }

        _background.ColorVariant = pet.Rarity.UiColor;
        _portrait.Sprite = pet.Sprite;
        _name.Text = pet.Name;
        _amount.Text = $"{BalanceFormatter.FormatCurrency(reward.EggAmount)} {pet.PetEggType.InlineIcon()}  <size=64%>{pet.Rarity.Name}";
        _status.Text = status ?? "";
        ClaimButton.Active = status == null;
    }
}

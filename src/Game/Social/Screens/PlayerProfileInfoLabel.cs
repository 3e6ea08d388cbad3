using Engine;
using Game.Ui;

namespace Game.Social.Screens;

/// <summary>A labelled value of the profile, with an icon if a tap does something.</summary>
public sealed class PlayerProfileInfoLabel : Kit.Pressable
{
    /// <summary>Plain text, since a player's name must never be read as tags.</summary>
    private readonly Kit.Paragraph _labelValueText = new(size: 40) { RichText = false, WordWrap = false, Align = Anchor.Left };

    public PlayerProfileInfoLabel(string labelName, string? icon = null, Action? onClicked = null)
    {
        Sprite = Assets.Get<Sprite>("row");
        Clicked += onClicked;
        Add(new Kit.Paragraph(labelName, 24) { Align = Anchor.Left, Alpha = 0.6f }.At(26, 8, 300, 30));
        Add(_labelValueText.Inset(26, 34, icon == null ? 26 : 96, 14));
        if (icon != null)
        {
            Add(new Kit.Icon(icon, 64) { Anchor = Anchor.Right, Position = new(-20, 3) });
        }
    }

    public string Value
    {
        get => _labelValueText.Text;
        set => _labelValueText.Text = value;
    }
}

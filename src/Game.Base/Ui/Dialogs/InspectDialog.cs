using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>Base class of the dialogs that show one item, pet or champion in a showcase, in the colour of its rarity.</summary>
public abstract class InspectDialog : DialogBase
{
    protected InspectDialog(float width, float height, Kit.Showcase showcase)
        : base("", UIColor.Grey, width, height) => Showcase = Window.Body.Add(showcase);

    protected Kit.Showcase Showcase { get; }

    /// <summary>Add it to <see cref="Showcase"/> after the picture, so that it is drawn on top.</summary>
    protected HeaderRarityLabel RarityLabel { get; } = new() { Anchor = Anchor.TopLeft, Position = new(28, -28) };

    protected void ShowTitle(string name, Rarity rarity)
    {
        Window.Title.Text = name.ToUpperInvariant();
        Window.ColorVariant = rarity.UiColor;
        Showcase.ColorVariant = rarity.UiColor;
        RarityLabel.SetView(rarity);
    }
}

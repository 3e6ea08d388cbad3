using Engine;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>A section of the inspect dialog, whose heading explains itself in a tooltip.</summary>
public abstract class PetEffectsLabel : Element
{
    protected const float HeadingHeight = 72;

    protected PetEffectsLabel(string title, string description)
    {
        Add(new Kit.Paragraph(title, 36) { Align = Anchor.Left }.At(74, 8, 700, 56));
        var info = Add(new Kit.IconButton("info", 56).CenterAt(34, 36));
        info.Clicked += () => UIManager.Instance.TooltipController.DisplayTooltip(title, description, new(WorldPosition.X, info.WorldPosition.Y));
    }
}

using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>One page of a <see cref="RevealDialog"/>. Give it a model or an icon.</summary>
/// <param name="Headline">The ribbon's text, such as "NEW PET!".</param>
public sealed record RevealItem(string Headline, string Name, Rarity Rarity)
{
    public Model? Model { get; init; }

    public Sprite? Icon { get; init; }

    /// <summary>Rich text; usually the bonus.</summary>
    public string Description { get; init; } = "";
}

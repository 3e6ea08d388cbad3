using Game.Player;

namespace Game.Pets;

/// <summary>The equipped pets in a crowd.</summary>
public sealed class PetLineup : CrowdLineup<PetType, Pet>
{
    protected override IEnumerable<PetType> ChosenTypes => [];

    protected override Pet? Create(PetType type) => null;
}

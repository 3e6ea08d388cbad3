using Game.Pets;

namespace Game.Modes;

/// <summary>The eggs for reaching every step of a tower fund with its premium lane.</summary>
public sealed class FundCompleteReward
{
    public PetType PetType;
    public float EggAmount;

    /// <summary>Null if the pet has no configuration.</summary>
    public PetConfig? Pet => PetsConfig.Current.TryGetPetConfig(PetType, out var pet) ? pet : null;
}

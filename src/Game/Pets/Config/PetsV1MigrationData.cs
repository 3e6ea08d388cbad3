namespace Game.Pets;

/// <summary>The level-up costs of the first generation of pets, from which their refund is computed.</summary>
public sealed class PetsV1MigrationData
{
    public float PetFoodMigrationMultiplier = 1;
    public List<PetLevelUpCostConfig> LevelUpCostConfigs = [];
}

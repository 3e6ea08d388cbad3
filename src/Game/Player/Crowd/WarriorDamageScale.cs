namespace Game.Player;

/// <summary>The damage of a crowd's warriors by level, without bonuses.</summary>
/// <param name="types">The crowd's era.</param>
/// <param name="initialLevel">The level at which a run begins.</param>
/// <param name="initialDamage">At that level; a third of the warriors, or two, may already be a level ahead.</param>
/// <param name="trainingGain">
/// How much of it each level adds that a warrior has gained beyond, so that evolving the crowd makes those from time machines
/// stronger by the same share. 0 takes their damage from the table of the era.
/// </param>
public readonly struct WarriorDamageScale(WarriorTypeData types, int initialLevel, float initialDamage, float trainingGain)
{
    public float GetDamage(int level) => trainingGain <= 0 || level <= initialLevel + 1
        ? types.GetWarriorTypeDamage(level - 1)
        : initialDamage * GetTrainingFactor(level - initialLevel);

    public float GetTrainingFactor(int levels) => 1 + trainingGain * levels;

    /// <summary>How many warriors who set out the crowd is worth.</summary>
    public float GetStrength(List<Warrior> crowd)
    {
        float damage = 0;
        foreach (var warrior in crowd)
        {
            damage += GetDamage(warrior.Level);
        }

        return damage / initialDamage;
    }
}

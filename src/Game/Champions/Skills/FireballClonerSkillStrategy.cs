namespace Game.Champions;

/// <summary>The champion and a clone merge their fireballs into one.</summary>
public sealed class FireballClonerSkillStrategy : FireballSkillStrategy
{
    protected override int CloneCount => 1;
}

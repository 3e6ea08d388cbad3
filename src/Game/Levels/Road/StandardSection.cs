namespace Game.Levels;

/// <summary>A regular road section.</summary>
public sealed class StandardSection(SectionType sectionType) : Section
{
    public override SectionType SectionType => sectionType;
}

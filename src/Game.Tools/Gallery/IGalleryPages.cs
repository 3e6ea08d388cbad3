namespace Game.Tools;

/// <summary>A set of gallery pages. Implementations in this assembly are found by reflection.</summary>
internal interface IGalleryPages
{
    /// <summary>Read before any host exists, so only the pages' delegates may touch the game or its content.</summary>
    IEnumerable<GalleryPage> Pages { get; }
}

using System.IO.Enumeration;

namespace Game.Tools;

/// <summary>The pages of every <see cref="IGalleryPages"/> class, sorted by name.</summary>
public static class GalleryCatalog
{
    /// <exception cref="InvalidOperationException">Two pages have the same name.</exception>
    public static List<GalleryPage> All()
    {
        var pages = new SortedDictionary<string, GalleryPage>(StringComparer.Ordinal);
        foreach (var page in Discovery.CreateAll<IGalleryPages>().SelectMany(static set => set.Pages))
        {
            if (!pages.TryAdd(page.Name, page))
            {
                throw new InvalidOperationException($"Two gallery pages are named '{page.Name}'.");
            }
        }

        return [.. pages.Values];
    }

    /// <param name="pattern">A page name, a name with <c>*</c> wildcards, several of these separated by commas, or <c>all</c>.</param>
    public static List<GalleryPage> Find(string pattern) =>
        All().FindAll(page => pattern == "all" || pattern.Split(',').Any(part => FileSystemName.MatchesSimpleExpression(part, page.Name)));
}

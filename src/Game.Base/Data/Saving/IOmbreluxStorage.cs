namespace Game.Data;

/// <summary>The save root. Its class names every section, so only the composition root knows it.</summary>
public interface IOmbreluxStorage
{
    /// <summary>All sections, in the order in which they are written and migrated.</summary>
    List<SaveableData> GetSaveableDatas();
}

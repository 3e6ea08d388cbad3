using System.Reflection;

namespace Game.Data;

/// <summary>
/// One feature's section of the saved game. Public fields are serialized by name,
/// and their initializers are the new-game defaults. Every section has a static Current, by which the rest of the game reaches it.
/// </summary>
public abstract class SaveableData
{
    /// <summary>The section's identifier, originally the name of its own save file.</summary>
    public abstract string DataKey { get; }

    /// <summary>Resets all fields to their new-game defaults.</summary>
    public virtual void CreateDefault()
    {
        object fresh = Activator.CreateInstance(GetType())!;
        foreach (var field in GetType().GetFields(BindingFlags.Instance | BindingFlags.Public))
        {
            field.SetValue(this, field.GetValue(fresh));
        }
    }

    /// <summary>
    /// Repairs what no attribute can express: rules between fields, limits from tables, duplicate or orphaned entries.
    /// Runs on every load, after each single value was checked (see <see cref="ValidRangeAttribute"/>) and before <see cref="Migrate"/>.
    /// Tables are available; remote values and managers are not.
    /// </summary>
    public virtual void Repair(RepairLog log)
    {
    }

    /// <summary>Upgrades data saved by an older version. Runs before the time service exists, so only device time is available.</summary>
    public virtual void Migrate(Version pastVersion)
    {
    }

    internal void RepairAll()
    {
        var log = new RepairLog(GetType().Name);
        ValueRepair.RepairSaved(this, log);
        Repair(log);
    }
}

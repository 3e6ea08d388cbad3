using System.Reflection;

namespace Game;

/// <summary>
/// One feature's part of the saved game. Its public fields are saved under their names;
/// the values they are written with in the class are those of a new game.
/// </summary>
public abstract class SaveableData
{
    /// <summary>The section's name in the days when each had a file of its own.</summary>
    public abstract string DataKey { get; }

    /// <summary>Back to a new game.</summary>
    public virtual void CreateDefault()
    {
        object fresh = Activator.CreateInstance(GetType())!;
        foreach (var field in GetType().GetFields(BindingFlags.Instance | BindingFlags.Public))
        {
            field.SetValue(this, field.GetValue(fresh));
        }
    }

    /// <summary>Adapt what an older version of the game saved. Only the device's clock exists by then.</summary>
    public virtual void Migrate(Version pastVersion)
    {
    }
}

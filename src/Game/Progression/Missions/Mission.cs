using System.Text.Json.Serialization;
using Game.Core;
using Game.Data;

namespace Game.Progression;

/// <summary>A goal whose progress is worked out from the state of the game. A table names the subclass in <see cref="Kind"/>.</summary>
[JsonConverter(typeof(KindConverter<Mission>))]
public abstract class Mission
{
    public string Kind = "";

    /// <summary>The name by which tables refer to the mission.</summary>
    public string Id = "";

    public SerializableGuid Key;
    public string Name = "";
    public bool ShouldShowMissionName = true;

    /// <summary>An amount, or the 0-based index of the battle, dungeon or timeline to reach.</summary>
    public int Target = 1;

    public bool IsComplete => Data.progress >= 1;

    public bool IsActive => Data.isActive;

    /// <summary>The name, followed by the progress if the mission counts something.</summary>
    public string Description => !ShouldShowMissionName ? "" : GetProgressString() is { Length: > 0 } progress ? $"{Name} ({progress})" : Name;

    internal MissionData Data => MissionPersistent.Current.GetMissionData(Key);

    protected static Currency Diamonds => CurrencyManager.Instance.Currencies[CurrencyType.Diamond];

    /// <summary>Stores the value from which the progress is counted.</summary>
    public virtual void SetStartValue()
    {
    }

    /// <summary>Subscribes to whatever the mission counts.</summary>
    public virtual void Initialize()
    {
    }

    public virtual void Cleanup()
    {
    }

    public virtual string GetProgressString() => "";

    /// <summary>Stores the current progress. Returns true if that completes the mission, which happens only once.</summary>
    public bool TryCompleteMission()
    {
        if (IsComplete || (Data.progress = CalculateProgression()) < 1)
        {
            return false;
        }

        MissionManager.Instance.ReportCompleted(this);
        Cleanup();
        return true;
    }

    /// <summary>1 or more when the mission is done.</summary>
    protected abstract float CalculateProgression();
}

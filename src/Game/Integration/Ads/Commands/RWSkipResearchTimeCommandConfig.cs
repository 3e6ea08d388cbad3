/*
 * Makes a command that shortens the research of one talent; TalentKey must be set before
 * GetCommand is called.
 */
using System.Text.Json.Serialization;
using Engine;

namespace Game;

/// <summary>Takes time off a research.</summary>
public sealed class RWSkipResearchTimeCommandConfig : RwAdCommandConfig
{
    /// <summary>Set by the button of the talent.</summary>
    [JsonIgnore]
    public SerializableGuid TalentKey { get; set; }

    public override IRwCommand GetCommand(Element? sourceRect)
    {
        // Copied, so the command keeps its talent even if TalentKey is changed before it runs.
        var key = TalentKey;
        return new RwActionCommand(RwAdType.SkipResearchTime, () => SpeedUp(key), RewardType.ResearchSkipTicket);
    }

    private static void SpeedUp(SerializableGuid talentKey)
    {
        var talents = TalentManager.Instance;
        // With no research under this key, the command changes nothing.
        if (talents.ResearchController.TryGetResearch(talentKey, out var research))
        {
            talents.ResearchController.SpeedUpResearch(research, talents.TalentSystemConfig.RwSkipResearchTime);
        }
    }
}

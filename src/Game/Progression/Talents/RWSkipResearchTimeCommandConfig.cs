/*
 * Builds a rewarded ad command whose action shortens one talent's research through TalentManager.
 */
using System.Text.Json.Serialization;
using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;

namespace Game.Progression;

/// <summary>Shortens a running talent research.</summary>
public sealed class RWSkipResearchTimeCommandConfig : RwAdCommandConfig
{
    /// <summary>Set by the talent's button before the video starts.</summary>
    [JsonIgnore]
    public SerializableGuid TalentKey { get; set; }

    public override IRwCommand GetCommand(Element? sourceRect)
    {
        // The key is copied now, so the reward goes to the talent that was chosen when the command
        // was made, even if TalentKey changes before the action runs.
        var key = TalentKey;
        return new RwActionCommand(RwAdType.SkipResearchTime, () => SpeedUp(key), RewardType.ResearchSkipTicket);
    }

    private static void SpeedUp(SerializableGuid talentKey)
    {
        var talents = TalentManager.Instance;
        // If the key no longer finds a talent, nothing happens.
        if (talents.GetTalent(talentKey) is { } talent)
        {
            talents.SpeedUpResearch(talent, talents.TalentSystemConfig.RwSkipResearchTime);
        }
    }
}

using Engine;
using Game.Core;

namespace Game.Progression;

[Table]
[WarmUp("progression/talents")]
public sealed class TalentSystemConfig
{
    /// <summary>From the top of the tree.</summary>
    public List<TalentChunkConfig> TalentChunkConfigs = [];

    /// <summary>The price of finishing a research, per whole second left.</summary>
    public float DiamondAmountPerSecond;

    /// <summary>Seconds of research skipped by one ticket.</summary>
    public float TimeAmountPerSpeedUpTicket = 60;

    /// <summary>Seconds of research skipped by one rewarded ad.</summary>
    public float RwSkipResearchTime = 15;

    public string SecondResearchQueueProductId = "";
    public List<string> SkipTicketProductIds = [];

    public static TalentSystemConfig Current => Tables.Get<TalentSystemConfig>("progression/talents");

    public List<TalentConfig> GetAllTalentConfigs() => [.. TalentChunkConfigs.SelectMany(static chunk => chunk.Talents)];

    public TalentConfig? GetTalentConfig(SerializableGuid key) => GetAllTalentConfigs().Find(talent => talent.Key == key);

    /// <summary>The talent's place for analytics: "2-3" is the third talent of the second chunk.</summary>
    public string GetTalentChunkIndex(SerializableGuid key)
    {
        foreach (var (index, chunk) in TalentChunkConfigs.Index())
        {
            if (chunk.Talents.FindIndex(talent => talent.Key == key) is >= 0 and var position)
            {
                return $"{index + 1}-{position + 1}";
            }
        }

        return "Unknown";
    }
}

using System.Text.Json.Serialization;
using Engine;
using Game.Integration;

namespace Game.Pass;

/// <summary>Replaces a quest with a new one.</summary>
public sealed class RwQuestRerollCommandConfig : RwAdCommandConfig
{
    /// <summary>The quest to replace; set before the video starts.</summary>
    [JsonIgnore]
    public Quest? InputQuest { get; set; }

    /// <summary>The replacement quest; set when the reward is granted.</summary>
    [JsonIgnore]
    public Quest? OutputQuest { get; private set; }

    public override IRwCommand GetCommand(Element? sourceRect)
    {
        var quest = InputQuest;
        return new RwActionCommand(RwAdType.Reroll, () => OutputQuest = TimelinePassManager.Instance.QuestManager.RerollQuest(quest));
    }
}

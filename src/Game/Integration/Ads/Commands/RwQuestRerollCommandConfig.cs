using System.Text.Json.Serialization;
using Engine;

namespace Game;

/// <summary>Puts another quest in the place of one.</summary>
public sealed class RwQuestRerollCommandConfig : RwAdCommandConfig
{
    /// <summary>Set when the player asks for it.</summary>
    [JsonIgnore]
    public Quest? InputQuest { get; set; }

    /// <summary>The new one, after the video.</summary>
    [JsonIgnore]
    public Quest? OutputQuest { get; private set; }

    public override IRwCommand GetCommand(Element? sourceRect)
    {
        var quest = InputQuest;
        return new RwActionCommand(RwAdType.Reroll, () => OutputQuest = TimelinePassManager.Instance.QuestManager.RerollQuest(quest));
    }
}

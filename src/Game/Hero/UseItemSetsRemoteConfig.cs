namespace Game;

/// <summary>Which of the two kinds of equipment the hero has: items that are merged, or items that grow.</summary>
public sealed class UseItemSetsRemoteConfig
{
    public bool UseItemSets;

    public void Init() => UseItemSets = RemoteConfig.GetBool("use_item_sets", false);
}

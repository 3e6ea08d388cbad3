using Game.Data;

namespace Game.Hero;

/// <summary>Selects the hero equipment system: mergeable item sets or upgradable items.</summary>
public sealed class UseItemSetsRemoteConfig
{
    public bool UseItemSets;

    public void Init() => UseItemSets = RemoteConfig.GetBool("use_item_sets", false);
}

using Engine;

namespace Game;

/// <summary>One step of a feature's explanation.</summary>
public sealed class FeatureViewData
{
    public string Info = "";
    public Sprite Icon = null!;
}

/// <summary>Steps that stand side by side.</summary>
public sealed class FeatureViewGroup
{
    public List<FeatureViewData> ViewDatas = [];
}

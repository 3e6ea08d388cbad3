using Engine;

namespace Game.Ui;

/// <summary>One step of a feature info dialog.</summary>
public sealed class FeatureViewData
{
    public string Info = "";
    public Sprite Icon = null!;
}

/// <summary>Steps shown in one row.</summary>
public sealed class FeatureViewGroup
{
    public List<FeatureViewData> ViewDatas = [];
}

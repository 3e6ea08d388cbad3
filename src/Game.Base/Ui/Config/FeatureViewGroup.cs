namespace Game.Ui;

/// <summary>The steps in one row of a feature info dialog.</summary>
public sealed record FeatureViewGroup(params List<FeatureViewData> ViewDatas);

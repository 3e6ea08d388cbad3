namespace Game.Integration;

/// <summary>Revenue data of one ad impression.</summary>
public sealed class ImpressionData
{
    public string adNetwork = "";
    public string instanceName = "";
    public string adUnit = "";

    /// <summary>In dollars; null if the network doesn't report revenue.</summary>
    public double? revenue;
    public string precision = "";
}

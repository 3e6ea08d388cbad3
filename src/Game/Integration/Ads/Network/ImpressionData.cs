namespace Game;

/// <summary>What an advertisement brought that was seen.</summary>
public sealed class ImpressionData
{
    public string adNetwork = "";
    public string instanceName = "";
    public string adUnit = "";

    /// <summary>In dollars; null when the network doesn't tell.</summary>
    public double? revenue;
    public string precision = "";
}

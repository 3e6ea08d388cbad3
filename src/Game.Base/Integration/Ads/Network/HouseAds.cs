using Engine;
using Game.Integration.Screens;

namespace Game.Integration;

/// <summary>Slides shown by <see cref="HouseAdNetwork"/>.</summary>
[Table]
public sealed class HouseAds
{
    public List<HouseAd> Slides = [];

    public static HouseAds Current => Tables.Get<HouseAds>("house_ads");
}

public sealed class HouseAd
{
    public string Title = "";
    public string Text = "";

    /// <summary>Models of the running warriors; the first is placed in front.</summary>
    public List<string> Models = [];
}

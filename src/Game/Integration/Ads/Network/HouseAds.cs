using Engine;

namespace Game;

/// <summary>What the game's own advertisements show.</summary>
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

    /// <summary>Who runs, the first one in front.</summary>
    public List<string> Models = [];
}

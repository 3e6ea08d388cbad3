using System.Globalization;

namespace Game.Ui;

/// <summary>Formats real-money prices.</summary>
public static class CurrencyUtils
{
    /// <summary>Returns the ISO code itself if it has no known symbol.</summary>
    public static string GetCurrencySymbol(string? code) => code switch
    {
        null or "" => "",
        "EUR" => "€",
        "USD" => "$",
        "GBP" => "£",
        "TRY" => "₺",
        "JPY" => "¥",
        _ => code,
    };

    public static string GetLocalPrice(float price, string? isoCode) => GetCurrencySymbol(isoCode) + price.ToString(CultureInfo.CurrentCulture);
}

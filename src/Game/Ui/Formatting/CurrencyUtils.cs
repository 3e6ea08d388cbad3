using System.Globalization;

namespace Game;

/// <summary>Prices in real money.</summary>
public static class CurrencyUtils
{
    /// <summary>A code without a symbol stands for itself.</summary>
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
